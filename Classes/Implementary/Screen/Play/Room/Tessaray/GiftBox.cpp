/*
 * Shows the gift's chest according to the time that is left and hands out the gift when it is
 * touched. RefreshTime asks the user's state in every frame and goes on until the gift is due. A
 * touch on a due gift flies the chest to the middle and opens it before the gift is asked for,
 * while an earlier touch asks at once. When that request is done, PutBack starts the countdown
 * again.
 */
#include "Implementary/Screen/Play/Room/Tessaray/GiftBox.h"

#include "engine/action/Actions.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr ChestKind kBox{"gift_box", 229, 230, 231};
constexpr EAudioId kSoundDue = 310, kSoundOpens = 311;
constexpr int kCensusOpened = 218, kCensusAsked = 219, kCensusVideo = 222, kVideoForGift = 2;
constexpr Vec2 kOffCenter{-20, -50};  // where it opens
constexpr float kFlightTime = 0.8f;

}  // namespace

GiftBox::GiftBox(GameTessaray& room, Node* content) : RoomSubject(room) {
    const Node* place = Child<Node>(content, "Node_gift");
    box_.Init(Child<Armature>(place, "ani_gift"), kBox);
    box_.BindTouch([this] { Touched(); });
    bubble_ = Child<Node>(place, "Image_tips");
    countdown_ = Child<Text>(place, "Text_tips");
    OnPress(
        countdown_, [this] { Touched(); }, kSoundButton);
}

void GiftBox::Refresh() {
    const bool is_due = User().IsGiftComing();
    // Open leaves the chest away from its place. Its actions are stopped before it goes back, or a
    // flight still under way would carry it off again.
    box_.StopAll();
    box_.GoInitial();
    is_due ? box_.ShowReady() : box_.ShowClosed();
    box_.set_touchable(true);
    // Set both ways, so the grey of the countdown goes when the gift falls due.
    for (const char* bone : {"gift_cap", "gift_box"})
        SetGrey(box_.GetBone(bone), !is_due);
    if (is_due) PlaySound(kSoundDue);
}

void GiftBox::RefreshTime() {
    const bool is_due = User().IsGiftComing(), is_soon = !is_due && User().IsGiftComingSoon();
    // Refresh starts the chest from the beginning, so during the countdown it is called only in
    // the frame in which the chest comes into sight. For a due gift it may be called outright, as
    // the frames stop below. The test has to come before SetVisible, which would make the chest
    // look shown already.
    if (is_due || (is_soon && !IsShown(box()))) Refresh();
    box_.SetVisible(is_due || is_soon);
    SetShown(bubble_, is_soon);
    SetShown(countdown_, is_soon);
    if (is_soon) SetText(countdown_, User().GetGiftComingTime());
    if (is_due)
        frames_.Stop();
    else
        frames_.Next(room_.editor_root(), [this] { RefreshTime(); });
}

void GiftBox::Touched() {
    User().IsGiftComing() ? Open() : AskForGift();
    room_.hide_img_summon_bg();
}

void GiftBox::Open() {
    Node* node = box();
    // Tested before the lock, because without a chest no opening would end and unlock the screen.
    if (!node) return;
    LockScreen();
    frames_.Stop();  // touched in the very frame in which it fell due
    // A design size of 960 by 640 gives the middle 480, 320 and with the offset 460, 270.
    const Vec2 center = Vec2{room_.design_size().width, room_.design_size().height} / 2 + kOffCenter;
    // MoveBy counts in the parent's coordinates, so both points are converted before they are
    // subtracted; a scaled or scrolled parent would otherwise bend the flight.
    const Vec2 way = node->parent()->ToLocal(center) - node->parent()->ToLocal(box_.GetWorldPos());
    box_.RunAction(Eased(MoveBy(kFlightTime, way), Ease::kExponentialInOut));
    PlaySound(kSoundOpens);
    box_.PlayOpening([this] {
        // Hidden before RefreshTime, so that a chest which is to be seen again is set up anew and
        // not left open in the middle.
        AskForGift();
        box_.SetVisible(false);
        RefreshTime();
        UnlockScreen();
    });
    User().CensusEventTimes(kCensusOpened);
}

void GiftBox::AskForGift() {
    RuntimeInfo::SharedEconomyManager()->GetRegularGift(WhileHere([this] { PutBack(); }));
}

void GiftBox::PutBack() {
    box_.SetVisible(false);  // the countdown shows it anew, when it is to be seen
    RefreshTime();
    User().CensusEventTimesParms(kCensusAsked, 0);
    User().CensusEventTimesParms(kCensusVideo, kVideoForGift);
    room_.CheckSummonInfo();
}
