/*
 * Shows one colouring page in a scroll view, zooms it with a slider and passes taps on it to a
 * callback. Init comes first, because the other methods work on the nodes it finds and skip what
 * is null. Put only moves the slider back to zero; the panel gets its matching size and place in
 * UpdateScale.
 */
#include "Implementary/Screen/Play/Course/Easel.h"

#include <utility>

#include "Implementary/Data/Dynamic/ColorfyInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Custom/ImageDataGraphics.h"

using namespace engine;

namespace {

constexpr float kZoomRange = 2.4f;  // on top of scale 1
constexpr float kTapReach = 20;     // a finger that goes further pans

Vec2 Middle(Size size) {
    return {size.width / 2, size.height / 2};
}

}  // namespace

void Easel::Init(const Node* root) {
    stand_ = OptionalChild(root, "Image_easel");
    scroll_ = ViewLogic::GetChild<ScrollView>(root, "ScrollView_draw");
    panel_ = ViewLogic::GetChild<Panel>(scroll_, "Panel_draw");
    slider_ = ViewLogic::GetChild<Slider>(root, "Slider_scale");
    if (scroll_) scroll_->SetScrollBar(false);
}

void Easel::Listen(TapCallback tap, std::function<void()> zoom) {
    tap_ = std::move(tap);
    if (scroll_) scroll_->SetTouchListener([this](Widget&, TouchPhase phase) { OnTouch(phase); });
    if (slider_) slider_->SetChangeListener([zoom = std::move(zoom)](Slider&) { zoom(); });
}

void Easel::Put(const ColorfyInfo& page) {
    const StaticRes* picture = page.GetGraphicsRes();
    // A page that is already up stays: until TakeOff has cleared the pointer, a second Put adds no
    // picture.
    if (!cur_graphics_ && panel_ && GAME_CHECK(picture)) {
        cur_graphics_ = ImageDataGraphics::Create(picture->res_file(), page.GetGraphicsSaveFileName());
        cur_graphics_->SetPosition(Middle(panel_->content_size()));
        panel_->AddChild(cur_graphics_);
    }
    if (slider_) slider_->SetPercent(0);
}

void Easel::TakeOff() {
    // The member is null before the node leaves the panel, so cur_graphics() cannot hand out a
    // picture that is being removed.
    if (cur_graphics_) std::exchange(cur_graphics_, nullptr)->RemoveFromParent();
}

void Easel::UpdateScale() {
    if (!panel_ || !slider_) return;
    // Percent 0 gives scale 1, 50 gives 2.2 and 100 gives 3.4.
    const float scale = 1 + slider_->percent() / 100.0f * kZoomRange;
    panel_->SetScale(scale);
    scroll_->SetInnerSize(panel_->content_size() * scale);
    // Read after SetInnerSize, so that the panel is centred in the new area and not in the old
    // one.
    panel_->SetPosition(Middle(scroll_->inner_size()));
}

void Easel::OnTouch(TouchPhase phase) {
    const Vec2 start = scroll_->touch_start();
    if (phase == TouchPhase::kBegan) is_moved_ = false;
    // Once set, this holds until the next touch begins: a finger that goes 30 away and returns has
    // still panned. Exactly 20 is still a tap.
    if (start.distance(scroll_->touch_point()) > kTapReach) is_moved_ = true;
    if (phase == TouchPhase::kEnded && !is_moved_ && cur_graphics_ && scroll_->HitTest(start)) tap_(start);
}
