/*
 * Treats three missions as a ring: missions_ keeps their order and middle_ says which one the
 * middle card shows. A turn only moves the card pictures; when it ends they jump back to their
 * places and are filled again from the shifted ring. phase_ decides which touches count, and the
 * delayed ends of opening, turning and squashing check that their phase still holds, so Exit can
 * cut in at any of them. Init comes before all else, and Deal supplies what RefreshCards shows.
 */
#include "Implementary/Screen/Play/Mission/MissionCarousel.h"

#include <string>
#include <utility>

#include "engine/ui/CheckBox.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using engine::Node;

namespace {

constexpr int kMiddle = 1;
constexpr float kPartDelay = 0.2f, kTouchDelay = 0.8f, kOpenTime = 1.5f, kTurnTime = 0.5f;
constexpr float kDotGap = 50, kCardGap = 290;

// Where a card goes in a turn: the one in front out of sight, the middle one aside, the last into the middle.
constexpr struct {
    int opacity;
    float scale, rise;
} kTurnEnds[] = {{0, 0.4f, 20}, {128, 0.7f, -20}, {255, 1, 20}};

// The right arrow is the left one in a shadow that is turned round, so both nod the same way.
constexpr engine::Vec2 kArrowNod{-20, 0};
constexpr float kShadowNod = 10, kArrowNodScale = 0.8f, kShadowNodScale = 0.9f;

}  // namespace

void MissionCarousel::Init(Node* menu, std::function<void(EGameMissionType)> chosen) {
    Bind(menu, "Node_mission");
    const Node* cards = ViewLogic::GetChild2<Node>(panel_.node(), "Image_mission_bg", "Panel_missions");
    for (int i = 0; i < kCards; ++i)
        cards_[i].Init(ViewLogic::GetChild<Node>(cards, "Image_mission_" + std::to_string(i + 1)));
    // The listener belongs to the middle card's place, not to a mission, so it looks up the
    // mission at the time of the touch. One that is gone by then is ignored.
    OnPress(cards_[kMiddle].content(), [this, chosen = std::move(chosen)] {
        if (phase_ == Phase::kOpen && missions_[middle_]) chosen(missions_[middle_]->mission_type());
    });

    const Node* front = ViewLogic::GetChild<Node>(panel_.node(), "Image_mission_fg");
    for (const auto& [arrow, name] :
         {std::pair{kLeft, "Image_arrow_left_shadow"}, {kRight, "Image_arrow_right_shadow"}}) {
        ArrowParts& parts = arrows_[arrow];
        parts.shadow.InitObj(ViewLogic::GetChild<Node>(front, name), true);
        parts.arrow.InitObj(ViewLogic::GetChild<Node>(parts.shadow.node(), "Image_arrow"), true);
        // side is a copy, because the pair that arrow is bound to is gone when the touch comes.
        OnPress(parts.arrow.widget_node(), [this, side = arrow] { onMissionCheckArrowBtnClick(side); });
    }
    title_.InitObj(ViewLogic::GetChild<Node>(front, "Image_title"), true);
    close_.InitObj(ViewLogic::GetChild<Node>(front, "Image_close"), true);
    OnPress(close_.widget_node(), [this] { onMissionCheckCloseBtnClick(); });
    dot_template_ = ViewLogic::GetChild<engine::CheckBox>(front, "CheckBox_dot_template");
}

void MissionCarousel::Reset() {
    Show(false);
    SetShown(dot_template_, false);
    phase_ = Phase::kClosed;
    // Callbacks still waiting for the list to leave are dropped without being run.
    when_gone_.clear();
}

void MissionCarousel::Enter(Callback done) {
    // A list that is still leaving counts as shown too; in both cases done is not run.
    if (is_shown()) return;
    phase_ = Phase::kOpening;
    Show(true);
    Pop(panel_, 0);
    Pop(title_, kPartDelay);
    Pop(close_, kPartDelay);
    for (MissionCard& card : cards_) {
        // Pop resets only the scale, but a turn cut short by closing leaves the cards moved and
        // faded as well.
        card.card().GoInitial();
        Pop(card.card(), kPartDelay);
    }
    // Touches count from 0.8 seconds on, before done runs at 1.5. If Exit came in between, the
    // phase is no longer kOpening and must not become kOpen.
    RunLater(this, kTouchDelay, [this] {
        if (phase_ == Phase::kOpening) phase_ = Phase::kOpen;
    });
    if (done) RunLater(this, kOpenTime, std::move(done));
    PlaySound(kSoundPanelOpen);
}

void MissionCarousel::Exit(Callback done) {
    if (done) when_gone_.push_back(std::move(done));
    // Only the first call starts the leaving; a later one during it just adds its callback to the
    // queue.
    if (std::exchange(phase_, Phase::kClosing) == Phase::kClosing) return;
    Vanish([this] {
        phase_ = Phase::kClosed;
        // The queue is emptied before the callbacks run, so one that opens or leaves the list
        // again adds to a fresh queue and not to the one being walked. The phase is already
        // kClosed for the same reason.
        for (const Callback& callback : std::exchange(when_gone_, {}))
            callback();
    });
}

void MissionCarousel::Deal(const std::vector<GameMission*>& missions) {
    // With fewer than three missions the remaining places become null, and their cards show
    // nothing.
    for (int i = 0; i < kCards; ++i)
        missions_[i] = GAME_CHECK(i < std::ssize(missions) && missions[i]) ? missions[i] : nullptr;
    middle_ = 0;
    RefreshCards();
}

void MissionCarousel::RefreshCards() {
    // With middle_ 0 the cards from left to right show missions 2, 0 and 1. Adding kCards keeps
    // the left one from becoming -1, which % would leave negative.
    for (int i = 0; i < kCards; ++i)
        cards_[i].Show(missions_[(middle_ + i - kMiddle + kCards) % kCards]);
    RefreshDots();
}

void MissionCarousel::RefreshDots() {
    if (!dot_template_) return;
    // The dots are cloned on the first call only; later calls just move the selection.
    while (std::ssize(dots_) < kCards) {
        auto* dot = static_cast<engine::CheckBox*>(dot_template_->Clone());
        dot->SetName("CheckBox_dot_" + std::to_string(dots_.size() + 1));
        // The three dots land at -50, 0 and 50 from the template's place, since dots_ doesn't hold
        // the new one yet.
        dot->SetPositionX(dot->position().x + kDotGap * static_cast<float>(std::ssize(dots_) - kMiddle));
        dot->SetVisible(true);
        dot_template_->parent()->AddChild(dot);
        dots_.push_back(dot);
    }
    for (int i = 0; i < kCards; ++i)
        dots_[i]->SetSelected(i == middle_);
}

// The right arrow moves the cards to the left.
void MissionCarousel::Turn(Arrow arrow) {
    if (phase_ != Phase::kOpen) return;
    phase_ = Phase::kTurning;
    const int step = arrow == kRight ? 1 : -1;
    for (int i = 0; i < kCards; ++i) {
        // For the right arrow cards 0, 1 and 2 take the ends 0, 1 and 2. For the left arrow the
        // order is mirrored: card 0 takes end 2 and comes into the middle, and card 2 fades out.
        const auto& end = kTurnEnds[kMiddle + step * (i - kMiddle)];
        GameObject& card = cards_[i].card();
        card.StopAll();
        card.GoInitial();
        card.RunAction(
            engine::Spawn({engine::FadeTo(kTurnTime, end.opacity), engine::ScaleTo(kTurnTime, end.scale),
                           engine::MoveBy(kTurnTime, {static_cast<float>(-step) * kCardGap, end.rise})}));
    }
    RunLater(this, kTurnTime, [this, step] {
        // When the list was closed during the turn, middle_ stays as it was and the cards are left
        // where they are until Enter resets them.
        if (phase_ != Phase::kTurning) return;
        phase_ = Phase::kOpen;
        for (MissionCard& card : cards_) {
            card.card().StopAll();
            card.card().GoInitial();
        }
        // From 2 a step to the right gives 6 % 3 = 0, and from 0 a step to the left gives 2 % 3 =
        // 2.
        middle_ = (middle_ + step + kCards) % kCards;
        RefreshCards();
    });
}

void MissionCarousel::onMissionCheckArrowBtnClick(Arrow arrow) {
    // Turn checks this too but doesn't report it; without the check here a refused touch would
    // still click and nod.
    if (phase_ != Phase::kOpen) return;
    PlaySound(kSoundButton);
    Turn(arrow);
    ArrowParts& parts = arrows_[arrow];
    parts.arrow.GoInitial();
    parts.shadow.GoInitial();
    ActionCollection* presets = Common::SharedActionCollection();
    presets->NodeArrow(parts.arrow.node(), kArrowNod, 1, kArrowNodScale, false);
    presets->NodeArrow(parts.shadow.node(), {arrow == kLeft ? -kShadowNod : kShadowNod, 0}, 1,
                       kShadowNodScale, false);
}

void MissionCarousel::onMissionCheckCloseBtnClick() {
    // Closing is allowed in the middle of a turn, but not while the list is opening. kSquashing
    // then blocks the arrows and the cards until the button's animation is through.
    if (phase_ != Phase::kOpen && phase_ != Phase::kTurning) return;
    phase_ = Phase::kSquashing;
    PlaySound(kSoundButton);
    Common::SharedActionCollection()->NodeCuteQuickly(close_.node(), [this] {
        // Exit may have been called from elsewhere during the squash, and the list must not vanish
        // a second time.
        if (phase_ == Phase::kSquashing) Exit({});
    });
}
