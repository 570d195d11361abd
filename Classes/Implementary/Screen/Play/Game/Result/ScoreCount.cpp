/*
 * Counts a level's score up frame by frame and shows it as digits and as a bar with four marks.
 * Enter sets all of it to 0 and slides both panels in; each Step then raises the count, redraws
 * the digits, turns the count into a height in grades and fires the marks newly passed. Step
 * returns true once the outfit's score is reached, and Exit slides the panels out.
 */
#include "Implementary/Screen/Play/Game/Result/ScoreCount.h"

#include <algorithm>

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/GlyphText.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundBestMark = 903, kSoundMark = 904, kSoundCheer = 907;
constexpr float kCountTime = 3.5f, kExitTime = 0.4f;
constexpr Vec2 kDigitsWing{0, 200}, kBarWing{100, 0}, kWholeSize{1, 1};
constexpr const char* kMarkNames[] = {"Image_C", "Image_B", "Image_A", "Image_S"};
// In the order of the labels, the highest place first: the index here is the index in
// atlas_score_.
constexpr std::string (*kDigits[])(int) = {Utils::toStringFromInt00000Place, Utils::toStringFromInt0000Place,
                                           Utils::toStringFromInt000Place, Utils::toStringFromInt00Place,
                                           Utils::toStringFromInt0Place};

// The grade, and how much of the way to the next one.
float GradesOf(int value, ELevelScoreType grade, const StaticLevel& level) {
    // F has no threshold of its own and starts at 0; S has no next grade, so its span is 0 and the
    // bar stays full. With B at 200 and A at 300, a value of 250 is grade 2 and half of the way
    // on, which gives 2.5. The test for a span of 0 also covers two equal thresholds, which would
    // divide by zero.
    const int base = grade > kScoreF ? level.GetObjectiveScore(grade) : 0;
    const int span = grade < kScoreS ? level.GetObjectiveScore(grade + 1) - base : 0;
    return static_cast<float>(grade) +
           (span != 0 ? static_cast<float>(value - base) / static_cast<float>(span) : 0);
}

void SlideIn(GameObject& panel, Vec2 wing, Action* arrived) {
    Common::SharedActionCollection()->MenuIn(panel.node(), kWholeSize, panel.initial_pos() + wing, kWholeSize,
                                             panel.initial_pos(), arrived, 0);
}

void SlideOut(GameObject& panel, Vec2 wing, Action* gone) {
    Common::SharedActionCollection()->MenuOut(panel.node(), kWholeSize, panel.initial_pos(), kWholeSize,
                                              panel.initial_pos() + wing, gone, 0, true, kExitTime);
}

}  // namespace

// In single precision throughout, as the frame's time is: else 600 a second would be 9 a frame or 10 by
// chance.
int CountStep(int total, float seconds) {
    // The fraction is cut off, so a small total would never move without the minimum of 1. At 60
    // frames a second a total of 30 comes to 0.14 a frame and is raised to 1, which takes 30
    // frames; 2100 comes to 10 a frame.
    return std::max(1, static_cast<int>(static_cast<float>(total) / kCountTime * seconds));
}

void ScoreCount::Init(const Node* root) {
    node_score_.InitObj(ViewLogic::GetChild<Node>(root, "Node_score"), true);
    for (size_t place = 0; place < atlas_score_.size(); ++place)
        atlas_score_[place] = ViewLogic::GetChild2<DigitLabel>(
            node_score_.node(), "Image_bg", "AtlasLabel_score" + std::to_string(place + 1));
    node_progress_.InitObj(ViewLogic::GetChild<Node>(root, "Node_progress"), true);
    const Node* gauge = ViewLogic::GetChild<Node>(node_progress_.node(), "Image_bg");
    panel_clip_ = ViewLogic::GetChild<Node>(gauge, "Panel_clip");
    img_bar_ = ViewLogic::GetChild<Node>(panel_clip_, "Image_bar");
    effect_progress_light_ = ViewLogic::GetChild<Node>(gauge, "Particle_light");
    for (size_t index = 0; index < marks_.size(); ++index) {
        Node* image = ViewLogic::GetChild<Node>(gauge, kMarkNames[index]);
        marks_[index] = {image, ViewLogic::GetChild<ParticleSystem>(image, "Particle_effect")};
    }
}

void ScoreCount::Enter(Callback arrived) {
    score_count_ = 0;
    reached_ = kScoreF;
    ShowDigits();
    FillBar(0);
    SetShown(effect_progress_light_, false);
    for (const Mark& mark : marks_)
        SetShown(mark.image, false);
    SlideIn(node_score_, kDigitsWing, nullptr);
    // Both panels set off together, and only the bar's slide carries the callback, so it runs
    // once.
    SlideIn(node_progress_, kBarWing, Call(std::move(arrived)));
}

void ScoreCount::Exit(Callback gone) {
    // While the digits are away from their place, as during a slide, the call is dropped and the
    // callback with it.
    if (!node_score_.IsInitialPos()) return;
    SlideOut(node_score_, kDigitsWing, nullptr);
    SlideOut(node_progress_, kBarWing, Call(std::move(gone)));
}

bool ScoreCount::Step(const GameDressMission& order, const StaticLevel& level, float seconds) {
    const int earned = order.cur_mission_objective();
    // The cap keeps the last step from overshooting, and an outfit that earned 0 is finished in
    // its first frame.
    score_count_ = std::min(score_count_ + CountStep(earned, seconds), earned);
    ShowDigits();
    // The digits run on to all that was earned, but the bar and the grade stop at the mission's
    // objective.
    const int value = std::min(score_count_, order.mission_objective());
    const ELevelScoreType grade = std::clamp<int>(order.GetScoreType(value), kScoreF, kScoreS);
    FillBar(GradesOf(value, grade, level));
    // One long frame may pass several marks. From C to A, both B and A light up in turn and none
    // is left out.
    while (reached_ < grade)
        ReachMark(++reached_);
    return score_count_ >= earned;
}

void ScoreCount::ShowDigits() {
    for (size_t place = 0; place < atlas_score_.size(); ++place)
        if (atlas_score_[place]) atlas_score_[place]->SetText(kDigits[place](score_count_));
}

void ScoreCount::FillBar(float grades) {
    if (!img_bar_) return;
    const float segment = img_bar_->content_size().height / static_cast<float>(marks_.size());
    // The clip grows and the picture in it keeps its size. A bar 400 high has segments of 100, so
    // 2.5 grades uncover 250.
    panel_clip_->SetContentSize({panel_clip_->content_size().width, grades * segment});
}

void ScoreCount::ReachMark(ELevelScoreType grade) {
    const Mark& mark = marks_[grade - kScoreC];
    SetShown(mark.image, true);
    if (mark.burst) mark.burst->Restart();
    // The light and the marks hang under the same gauge, so a mark's height serves for the light
    // unchanged.
    if (effect_progress_light_ && mark.image) effect_progress_light_->SetPositionY(mark.image->position().y);
    PlaySound(grade == kScoreS ? kSoundBestMark : kSoundMark);
    if (grade == kScoreS) PlaySound(kSoundCheer);
}
