/*
 * Keeps the pages side by side at the view's size and slides the container to one of them.
 * current_ is the truth: Goal turns it into a container position, and both the glide and the
 * layout go there. TurnTo changes it at once, while the listener hears of it in the next Animate.
 */
#include "engine/ui/PageView.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {
namespace {

constexpr float kTurnSeconds = 0.3f;
constexpr float kFlick = 400;  // points a second that turn the page, however short the way

}  // namespace

PageView::PageView() {
    ScrollView::SetDirection(Direction::kHorizontal);
    SetScrollBar(false);
}

Widget* PageView::page(int index) const {
    return index >= 0 && index < page_count() ? As<Widget>(children()[index]) : nullptr;
}

void PageView::TurnTo(int index) {
    if (index < 0 || index >= page_count()) return;
    // Turning to the current page tells nobody, but the glide still runs and brings a page that
    // was dragged aside back into place.
    if (index != current_) turn_due_ = true;
    current_ = index;
    ScrollToHorizontal(0, kTurnSeconds);  // to this view's own goal
}

void PageView::SetContentSize(Size size) {
    const Retained<PageView> alive(this);  // the listener hears that the container moves
    ScrollView::SetContentSize(size);
    LayOutPages();
}

void PageView::Animate(float delta) {
    ScrollView::Animate(delta);
    // The flag is cleared before the call, so a listener that turns again is called again in the
    // next frame. Several turns between two frames give one call.
    if (!std::exchange(turn_due_, false)) return;
    if (const auto turning = turning_) turning(*this);
}

void PageView::OnChildrenChanged() {
    ScrollView::OnChildrenChanged();
    current_ = std::clamp(current_, 0, std::max(0, page_count() - 1));
    LayOutPages();
}

void PageView::OnReleased(Vec2 speed) {
    const float width = content_size().width;
    if (width <= 0) return;
    // The container moves left as pages advance: at x = -460 and a width of 300 this is 1.53, so
    // page 2.
    int aim = static_cast<int>(std::lround(-inner_position().x / width));
    // A flick counts only if the nearest page is still the current one, so it can't add a page to
    // a long drag.
    if (aim == current_ && std::abs(speed.x) > kFlick) aim += speed.x < 0 ? 1 : -1;
    TurnTo(std::clamp(aim, 0, std::max(0, page_count() - 1)));
}

Vec2 PageView::Goal() const {
    return {-content_size().width * static_cast<float>(current_), 0};
}

void PageView::LayOutPages() {
    const Size size = content_size();
    float x = 0;
    for (const auto& page : children()) {
        if (page->content_size() != size) page->SetContentSize(size);
        page->SetPosition({x + size.width * page->anchor().x, size.height * page->anchor().y});
        x += size.width;
    }
    SetInnerSize({x, size.height});
    // A glide asks Goal at each step and finds the new place itself, and a drag settles in
    // OnReleased; only a resting view must be moved here.
    if (!gliding() && !dragging()) SetInnerPosition(Goal());
}

}  // namespace engine
