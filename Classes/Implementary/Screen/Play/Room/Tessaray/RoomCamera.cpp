/*
 * Scrolls the room to the player, to a customer's place or to a given node, and runs a callback
 * when the time of the move is up. All moves end in Move, which takes a percentage of the
 * horizontal scroll range or nothing. The places' values serve directly as indexes from 0, with
 * the player's sign put before theirs, hence the + 1 wherever a sign is looked up.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomCamera.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/ui/ScrollView.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"

using namespace engine;

namespace {

constexpr float kMoveTime = 0.5f;
constexpr float kPlayerPercent = 5, kPlacePercents[] = {30, 65, 100};
constexpr float kSwipeWay = 100;  // a longer one takes a customer's wishes away

bool IsPlace(ETessarayGuestPosType place) {
    return place >= kGuestLeft && place <= kGuestRight;
}

}  // namespace

RoomCamera::RoomCamera(GameTessaray& room, Node* root)
    : RoomSubject(room), scroller_(Child<ScrollView>(root, "ScrollView_tessaray")) {
    sign_group_.InitObj(Child<Node>(root, "Node_sign_pos"), true);
    for (size_t i = 0; i < signs_.size(); ++i)
        signs_[i] = Child<Widget>(sign_group_.node(), "Image_sign_pos" + std::to_string(i));
    if (scroller_) FitToScreen();
}

// The room covers the screen, and the scroller is cut to what the screen shows of it.
void RoomCamera::FitToScreen() {
    const Vec2 fit = Common::SharedFitResolution()->GetResolutionScale();
    // The larger factor leaves no bare edge, and the other side is then cut by it. With a fit of
    // 1.2 by 1 and a height of 600, the scroller gets the height 500, which is drawn as 600 again.
    const float scale = std::max(fit.x, fit.y);
    Size size = scroller_->content_size();
    (fit.x > fit.y ? size.height : size.width) /= scale;
    scroller_->SetScale(scale);
    scroller_->SetContentSize(size);
    scroller_->SetScrollBar(false);
}

void RoomCamera::Bind() {
    OnPress(signs_[0], [this] { MoveToPlayer({}); });
    for (const ETessarayGuestPosType place : {kGuestLeft, kGuestMiddle, kGuestRight})
        OnPress(signs_[place + 1], [this, place] { MoveToPlace(place, {}); });
    if (!scroller_) return;
    scroller_->SetTouchListener([this](Widget& scroller, TouchPhase phase) {
        // Measured from where the touch began, in either direction: from x 400 to 290 is 110 and
        // closes the wishes, to 310 is 90 and does not.
        const float way = std::abs(scroller.touch_point().x - scroller.touch_start().x);
        if (phase == TouchPhase::kMoved && way > kSwipeWay) room_.ExitGuestTips();
    });
}

void RoomCamera::MoveToPlayer(Callback done) {
    Move(kPlayerPercent, std::move(done));
}

void RoomCamera::MoveToPlace(ETessarayGuestPosType place, Callback done) {
    // A value that is no place gives no percentage, so nothing scrolls and kPlacePercents is not
    // read out of bounds; done still runs.
    Move(IsPlace(place) ? std::optional(kPlacePercents[place]) : std::nullopt, std::move(done));
}

void RoomCamera::MoveTo(const Node* thing, Callback done) {
    if (!GAME_CHECK(thing) || !scroller_) return Move({}, std::move(done));
    // The node's anchor is taken into the coordinates of the scrolled content, so the result does
    // not depend on the present scroll position. An x of 600 in a width of 2000 gives 30 percent.
    const float x = scroller_->inner()->ToLocal(thing->AnchorToWorld()).x;
    Move(std::abs(x / scroller_->inner_size().width) * 100, std::move(done));
}

void RoomCamera::Move(std::optional<float> percent, Callback done) {
    if (scroller_ && percent) scroller_->ScrollToHorizontal(*percent, kMoveTime);
    // Waits for the fixed time instead of asking the scroller, so done also comes after half a
    // second when there was nothing to scroll, and a chain of steps goes on.
    if (done) Later(kMoveTime, std::move(done));
}

void RoomCamera::SetSign(ETessarayGuestPosType place, bool on) {
    if (!IsPlace(place)) return;
    SetEnabled(signs_[place + 1], on);
    SetShown(Child<Node>(signs_[place + 1], "Image_sign"), on);
}

void RoomCamera::ShowSigns(bool shown) {
    for (Widget* sign : signs_)
        SetShown(sign, shown);
}

void RoomCamera::SetLocked(bool locked) {
    SetEnabled(scroller_, !locked);
}

bool RoomCamera::is_locked() const {
    // Without a scroller the answer is false, whatever SetLocked was given.
    return scroller_ && !scroller_->enabled();
}
