/*
 * Plays the dialogue between the player and a customer or a level's visitor, one line at a time.
 * StartStory casts the two speakers and RefreshPerStory shows the line at line_index_. A touch
 * runs StepStory, which sends the speaker off and moves on, while the skip button jumps to the
 * end. Both ways meet in Finish and StoryComplete, which calls the callback given to StartStory.
 * Delayed steps hang on node_story_, so stopping that node cancels what is still pending.
 */
#include "Implementary/Screen/Play/Game/GameStory.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/GameTourist.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundSkip = 2, kSoundEnter = 506, kSoundExit = 507;
constexpr EStringId kStringPlayer = 213, kStringTouch = 215, kStringSkip = 283;
constexpr int kPlayerRoleId = 1;
constexpr float kSpeakerScale = 0.8f, kWingDistance = 300, kBannerLift = 90;
constexpr float kTextInTime = 0.2f, kStepTime = 0.5f, kEndPause = 1;

GameTourist* Visitor() {
    GameTourist* visitor = RuntimeInfo::SharedRoleCollection()->game_tourist();
    return GAME_CHECK(visitor) ? visitor : nullptr;
}

// False means that there is no role or that she could not be moved, and her scale is then left
// alone. CastVisitor takes it as the sign that a visitor must be built.
bool TakePlace(GameRole* role, const GameObject& place) {
    if (!role || !role->MigrateNodeEnter(place.node(), {})) return false;
    role->GoScale({kSpeakerScale, kSpeakerScale});
    return true;
}

void BuildVisitor(GameTourist& visitor, const LevelInfo& level, Node* place) {
    SkeletonNode* skeleton =
        visitor.CreateSpineAniForCharacter(level.static_level()->tourist_character_id(), place, false);
    if (!GAME_CHECK(skeleton)) return;
    skeleton->SetScale(kSpeakerScale);
    visitor.InitTourist(skeleton);
    visitor.RoleOnIdleWithExpression();
}

// This view outlives the level: left in her place, she would stand behind the next visitor.
void SendVisitorHome() {
    if (GameTourist* visitor = Visitor()) visitor->Clear();
}

bool IsFirstCustomer() {
    return UserInfo::SharedUserInfo()->IsCurTutor(kTutorCustomer);
}

}  // namespace

void GameStory::InitView(Node* root) {
    if (!GAME_CHECK(root)) return;
    node_story_.InitObj(GetChild<Node>(root, "Node_story"), true);
    node_player_.InitObj(GetChild<Node>(root, "Node_player"), true);
    node_actor_.InitObj(GetChild<Node>(root, "Node_role"), true);
    board_ = GetChild<ImageBox>(node_story_.node(), "Image_board");
    text_role_name_.InitObj(GetChild<Text>(board_, "Text_role_name"), false);
    text_story_.InitObj(GetChild<Text>(board_, "Text_story"), false);
    text_touch_.InitObj(GetChild<Text>(board_, "Text_touch"), false);
    img_skip_.InitObj(GetChild<ImageBox>(root, "Image_skip"), false);
}

void GameStory::RefreshData() {
    SetText(text_touch_.text_node(), kStringTouch);
    SetText(img_skip_.node(), "Text_words", kStringSkip);
    HideTalk();
    hide_node_story();
}

void GameStory::Open() {
    AddTouchListenerNormal(
        img_skip_.widget_node(), [this] { SkipStory(); }, true, kSoundSkip, 0);
    AddTouchListenerNormal(
        text_touch_.widget_node(), [this] { StepStory(); }, true, kNoSound, 0);
}

// Without a current order nothing changes and told is not kept. other_ and line_index_ are reset
// because the view is used again: if the casting then fails, other_.story stays empty and the
// first refresh goes straight to the end.
void GameStory::StartStory(Callback told) {
    GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    if (!order) return;
    show_node_story();
    HideTalk();
    show_text_touch();
    RefreshLayout();
    told_ = std::move(told);
    other_ = {};
    line_index_ = 0;
    is_level_ = order->mission_mode_type() == kDressModeLevel;

    TakePlace(RequiredPlayer(), node_player_);
    const bool may_skip = is_level_ ? CastVisitor(*order) : CastGuest(*order);
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(), [this, may_skip] {
        if (may_skip) show_img_skip();
        RefreshPerStory();
    });
    // For the first customer's tutorial the screen is unlocked while the story runs; EndStory
    // locks it again.
    if (IsFirstCustomer()) UnlockScreen();
}

void GameStory::EndStory() {
    HideTalk();
    hide_node_story();
    if (IsFirstCustomer()) LockScreen();
    // CastGuest scaled the background and CastVisitor did not, so only a customer's story has one
    // to reset.
    if (is_level_) return;
    if (auto* stage = RequiredView<GameContent>(kViewContent)) stage->ResetBg();
}

void GameStory::RefreshPerStory() {
    SetEnabled(text_touch_.widget_node(), true);
    // Catches an empty story, which the test in StepStory cannot do because it comes after the
    // first line.
    if (line_index_ >= other_.story.size()) return SkipStory();
    const PerStoryInfo& line = other_.story[line_index_];
    const bool is_player = line.role_id() == kPlayerRoleId;
    show_img_story_bg();
    hide_text_story();
    const std::string& player_name = UserInfo::SharedUserInfo()->GetPlayerInfo()->player_name();
    SetText(text_story_.text_node(),
            is_level_ ? GameStringTbl::SharedGameStringTbl()->sign_str(line.text_id(), player_name)
                      : TextOf(line.text_id()));
    SetText(text_role_name_.text_node(), is_player ? TextOf(kStringPlayer) : other_.name);
    SlideIn(speaker(is_player));
    AfterDelay(0, [this] {
        Common::SharedActionCollection()->FadeInNode(text_story_.node(), true, kTextInTime, nullptr, true);
    });
}

// The touch stays disabled until the next line, so one touch moves one line. StopAll comes before
// the new steps are queued, or it would drop them too. In a story of 3 lines the touch at index 2
// makes line_index_ 3, which is no longer below the size, and Finish follows.
void GameStory::StepStory() {
    SetEnabled(text_touch_.widget_node(), false);
    node_story_.StopAll();
    AfterDelay(0, [this] {
        // The visible node tells who is speaking, which works because SlideIn hides both before it
        // shows one.
        SlideOut(speaker(is_show_node_player()));
        Common::SharedActionCollection()->FadeOutNode(text_story_.node(), kStepTime, Hide(), true);
    });
    ++line_index_;
    AfterDelay(kStepTime, [this] { line_index_ < other_.story.size() ? RefreshPerStory() : Finish(); });
}

// Finish queues its pause on the node that StopAll clears, so turning the order round would lose
// StoryComplete.
void GameStory::SkipStory() {
    node_story_.StopAll();
    HideTalk();
    Finish();
}

void GameStory::StoryComplete() {
    if (is_level_) {
        if (GamePlayer* player = RequiredPlayer()) player->MigrateNodeExit();
        SendVisitorHome();
    } else if (GameGuest* guest = Dressing::guest()) {
        guest->MigrateNodeExit();
        if (auto* stage = RequiredView<GameContent>(kViewContent)) stage->RefreshMission();
    }
    // told_ is emptied before the call, so the callback runs at most once per story and may itself
    // start the next one.
    if (const Callback told = std::exchange(told_, nullptr)) told();
}

void GameStory::RefreshLayout() {
    BannerShift(node_story_, kBannerLift);
}

bool GameStory::CastGuest(GameDressMission& order) {
    if (GameGuest* guest = Dressing::guest()) {
        other_ = GuestCard::Of(*guest);
        if (TakePlace(guest, node_actor_)) order.InitSpineObj(guest->spine_ani(), true);
    }
    if (auto* stage = RequiredView<GameContent>(kViewContent)) stage->ScaleBg();
    return true;
}

// The result says whether the skip button appears: a level must already have a score, while
// CastGuest always allows it. A missing level or visitor allows it too, as there are no lines to
// hear.
bool GameStory::CastVisitor(GameDressMission& order) {
    const LevelInfo* level = Dressing::level();
    GameTourist* visitor = Visitor();
    if (!level || !visitor) return true;
    other_ = GuestCard::Of(*level);
    if (TakePlace(visitor, node_actor_))
        order.InitSpineObj(visitor->spine_ani(), true);
    else
        BuildVisitor(*visitor, *level, node_actor_.node());
    return level->IsHasScore();
}

// The two come from opposite sides, each 300 units from the resting place: a player who rests at x
// = 200 starts at -100, another speaker who rests at 700 starts at 1000.
GameStory::Speaker GameStory::speaker(bool is_player) {
    if (is_player)
        return {node_player_, RequiredPlayer(), node_player_.initial_pos() - Vec2{kWingDistance, 0}};
    GameRole* role = is_level_ ? static_cast<GameRole*>(Visitor()) : Dressing::guest();
    return {node_actor_, role, node_actor_.initial_pos() + Vec2{kWingDistance, 0}};
}

void GameStory::SlideIn(const Speaker& speaker) {
    hide_node_player();
    hide_node_actor();
    speaker.place.SetVisible(true);
    if (speaker.role) speaker.role->RoleIdleAniLoop();
    // The role is held weakly, for she may be gone before the slide ends.
    const auto talk = [role = Weak<GameRole>(speaker.role)] {
        if (role) role->RoleOnTalk({});
    };
    Common::SharedActionCollection()->NodeIn(speaker.place.node(), speaker.wing, speaker.place.initial_pos(),
                                             0, talk);
    PlaySound(kSoundEnter);
}

void GameStory::SlideOut(const Speaker& speaker) {
    if (speaker.role) speaker.role->RoleIdleAniLoop();
    // The Speaker is a temporary that does not last until the slide ends, so the lambda keeps the
    // address of the place and not of the Speaker.
    Common::SharedActionCollection()->NodeOut(speaker.place.node(), speaker.wing,
                                              [place = &speaker.place] { place->SetVisible(false); });
    PlaySound(kSoundExit);
}

void GameStory::HideTalk() {
    // A speaker who is still on her way in must not start to talk when nobody sees her.
    node_player_.StopAll();
    node_actor_.StopAll();
    hide_node_player();
    hide_node_actor();
    hide_img_story_bg();
    hide_img_skip();
}

void GameStory::Finish() {
    hide_img_story_bg();
    hide_img_skip();
    AfterDelay(kEndPause, [this] { StoryComplete(); });
}

// Such steps are dropped together by the next touch or a skip.
void GameStory::AfterDelay(float seconds, Callback step) {
    // The timer runs on node_story_ because StepStory and SkipStory stop that node; on another one
    // an old step could still run into the next line.
    Common::SharedActionCollection()->DelayTimeFunc(node_story_.node(), seconds, Call(std::move(step)));
}
