/*
 * Shows a touched customer's facts on one card and hands the player's answer back through two
 * callbacks. Enter fills the card through Refresh every time, but plays the opening move just when
 * is_open_ was false, so a second customer can take over an open card. The opening move ends in
 * LeadToAccept, which offers the tutorial step for the yes button. Exit clears is_open_ before the
 * fade begins, so from then on the card counts as closed.
 */
#include "Implementary/Screen/Play/Room/Tessaray/WishesPanel.h"

#include "engine/action/Actions.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr EStringId kStringBudget = 170, kStringNew = 216, kStringAccept = 217, kStringRefuse = 218;
constexpr Vec2 kNewMargin{1.2f, 1.4f}, kNewPlace{0.45f, 0.6f};
constexpr ETextureId kRegularSign = 42, kSpecialSign = 43;
constexpr Color4 kRegularName{120, 120, 120, 255}, kSpecialName{255, 108, 0, 255};
constexpr Vec2 kHead{0, 500};  // above her feet
constexpr float kFadeTime = 0.2f, kTutorDelay = 1;

}  // namespace

WishesPanel::WishesPanel(GameTessaray& room, Node* root) : RoomSubject(room) {
    card_.InitObj(Child<Widget>(root, "Image_tips"), true);
}

void WishesPanel::Reset() {
    const Node* card = card_.node();
    SetText(card, "Text_budget", kStringBudget);
    ViewLogic::SetTextWith9SpirteParent(Child<Text>(card, "Image_new", "Text_new"), TextOf(kStringNew),
                                        kNewMargin, kNewPlace);
    SetText(Child<Text>(card, "Image_accept", "Text_accept"), kStringAccept);
    SetText(Child<Text>(card, "Image_leave", "Text_refuse"), kStringRefuse);
    // Hiding at once and clearing the flag together makes the next Enter go through the whole
    // opening move.
    card_.SetVisible(false);
    is_open_ = false;
}

void WishesPanel::Bind() {
    OnPress(
        Child<Widget>(card_.node(), "Image_close"), [this] { Exit(); }, kSoundPanelClose);
}

void WishesPanel::Enter(GameGuest& guest, Callback accept, Callback refuse) {
    // The content changes before the check for an open card, because an open one still has to take
    // the new customer and her callbacks.
    Refresh(guest, std::move(accept), std::move(refuse));
    Node* card = card_.node();
    // The exchange marks the card open and returns what it was before, so an open card stops here.
    // With no card the flag stays untouched.
    if (!card || std::exchange(is_open_, true)) return;
    card->SetOpacity(255);
    // The start point lies 500 above the customer's world position. It is turned into the space of
    // the card's parent, since that is where the card's own position counts.
    const Vec2 from = card->parent()->ToLocal(guest.GetWorldPos() + kHead);
    Common::SharedActionCollection()->MenuIn(card, {0, 0}, from, {1, 1}, card_.initial_pos(),
                                             Call([this] { LeadToAccept(); }), 0);
    PlaySound(kSoundPanelOpen);
}

void WishesPanel::LeadToAccept() {
    using namespace TutorChain;
    // The card is tested again after the one-second wait, because the player may have closed it in
    // the meantime.
    Run(&room_, kTutorCustomer,
        {Wait(kTutorDelay), Try([this] { return is_open_; }), Step(kStepAccept), Do([this] {
             // accept_ is read when this step runs, not when the chain is built, so a Refresh in
             // between makes it the newer customer's answer.
             if (accept_) accept_();
         })},
        [this] { room_.UnlockUI(); });
}

void WishesPanel::Exit() {
    if (!std::exchange(is_open_, false)) return;
    Common::SharedActionCollection()->FadeOutNode(card_.node(), kFadeTime, Hide(), true);
}

void WishesPanel::Refresh(GameGuest& guest, Callback accept, Callback refuse) {
    const Node* card = card_.node();
    const GuestCard facts = GuestCard::Of(guest);
    if (Text* name = Child<Text>(card, "Text_name")) {
        name->SetText(facts.name);
        name->SetTextColor(facts.is_special ? kSpecialName : kRegularName);
    }
    if (ImageBox* portrait = Child<ImageBox>(card, "Image_icon")) {
        SetPicture(portrait, facts.portrait);
        // A scale of -1 mirrors the portrait for the left and right places; at any other place it
        // is put back to 1, as the same picture box serves the next customer.
        portrait->SetScaleX(guest.pos_type() == kGuestLeft || guest.pos_type() == kGuestRight ? -1 : 1);
    }
    SetShown(Child<Node>(card, "Image_special"), facts.is_special);
    SetShown(Child<Node>(card, "Image_new"), facts.is_new);
    SetPicture(Child<ImageBox>(card, "Image_sign"), facts.is_special ? kSpecialSign : kRegularSign);
    // A new customer gets no marks whatever her level is. For others the level is capped: level 7
    // with a maximum of 5 shows 5.
    ShowLevelMarks(card, facts.is_new ? 0 : std::min(facts.level, facts.level_max));
    SetText(Child<Text>(card, "Image_coin", "Text_coin"), Utils::toStringFromIntForDigits(facts.budget, 3));
    SetText(Child<Text>(card, "Text_describe"), facts.description);

    // The tutorial and the button both need this callback, so it is copied here before the next
    // line moves it away.
    accept_ = accept;
    room_.AddTouchListener(Child<Widget>(card, "Image_accept"), std::move(accept), true, kSoundButton);
    room_.AddTouchListener(Child<Widget>(card, "Image_leave"), std::move(refuse), true, kSoundButton);
}
