/*
 * Moves a container behind a clipping view. Fingers reach Drag through the view's own touch
 * methods or through FollowChildTouch; code starts a glide; a released drag leaves inertia.
 * Animate serves one of these a frame, the drag before the glide and the glide before inertia, and
 * they move the container through SetInnerPosition, which clamps and reports. Positions are of the
 * lower-left corner, so an axis runs from view size minus inner size, which is negative or 0, up
 * to 0.
 */
#include "engine/ui/ScrollView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/ui/DrawBox.h"

namespace engine {
namespace {

constexpr float kDragThreshold = 10;  // points that a finger moves before the scroller takes it
constexpr float kInertiaDecay = 4;    // share of its speed that the content loses a second
constexpr float kSlowest = 15;        // points a second, then it stands
constexpr float kBarWidth = 5, kBarMargin = 3, kShortestBar = 24;

}  // namespace

ScrollView::ScrollView() {
    auto inner = Make<Node>();
    inner->SetCascadeColor(true);
    AddOwnChild(inner, 0);
    // A plain pointer: it holds only as long as the container stays an own child.
    inner_ = inner;
    SetClips(true);
    SetAnimated(true);
    SetTouchEnabled(true);
}

void ScrollView::SetInnerSize(Size size) {
    const Size view = content_size(), before = inner_size();
    const Vec2 position = inner_position();
    const Size now{std::max(size.width, view.width), std::max(size.height, view.height)};
    if (now == before) return;
    inner_->SetContentSize(now);
    if (direction_ == Direction::kBoth && before.width > 0 && before.height > 0) {
        // A map that is zoomed: what is in the middle stays there.
        const Vec2 middle{view.width / 2, view.height / 2};
        // With a view 400 wide, an inner width going from 800 to 1600 and x = -200, this gives 200
        // - 400 * 2 = -600: the content's middle is in the view's middle before and after.
        SetInnerPosition({middle.x - (middle.x - position.x) * now.width / before.width,
                          middle.y - (middle.y - position.y) * now.height / before.height});
    } else {
        // Since y is measured from below, growth must push the container down: from 500 to 700
        // high, y goes from -200 to -400.
        SetInnerPosition({position.x, position.y + before.height - now.height});  // the top stays
    }
}

void ScrollView::SetInnerPosition(Vec2 position) {
    position = Clamp(position);
    // A move that the clamp swallows sends no event.
    if (position == inner_position()) return;
    inner_->SetPosition(position);
    Send(kMoved);
}

void ScrollView::ScrollToPercent(Vec2 percent, float seconds, bool decelerates) {
    Glide(percent.x, percent.y, seconds, decelerates);
}

void ScrollView::ScrollToVertical(float percent, float seconds, bool decelerates) {
    Glide({}, percent, seconds, decelerates);
}

void ScrollView::ScrollToHorizontal(float percent, float seconds, bool decelerates) {
    Glide(percent, {}, seconds, decelerates);
}

void ScrollView::StopScrolling() {
    glide_.reset();
    speed_ = {};
}

void ScrollView::Glide(std::optional<float> percent_x, std::optional<float> percent_y, float seconds,
                       bool decelerates) {
    StopScrolling();
    glide_ = {percent_x, percent_y, seconds, decelerates};
    // With no duration the first step is already the last one, so the container arrives before
    // this returns.
    if (seconds <= 0) StepGlide(0);
}

Vec2 ScrollView::Goal() const {
    const auto [view_width, view_height] = content_size();
    const auto [width, height] = inner_size();
    const auto share = [](float percent) { return std::clamp(percent, 0.0f, 100.0f) / 100; };
    Vec2 goal = inner_position();
    if (glide_ && glide_->percent_x) goal.x = (view_width - width) * share(*glide_->percent_x);
    // Percent counts from the top but y from below: view 300 and inner 500 give -200 at 0, -150 at
    // 25 and 0 at 100.
    if (glide_ && glide_->percent_y) goal.y = (view_height - height) * (1 - share(*glide_->percent_y));
    return goal;
}

void ScrollView::SetContentSize(Size size) {
    const float before = content_size().height;
    Panel::SetContentSize(size);
    const Vec2 position = inner_position();
    const Size inner = inner_size();
    const Size now{std::max(inner.width, size.width), std::max(inner.height, size.height)};
    inner_->SetContentSize(now);
    // Keeps the container's top at the same distance from the view's top: a view growing from 300
    // to 400 over an inner height of 500 takes y from -200 to -100.
    SetInnerPosition({position.x, position.y + size.height - before + inner.height - now.height});
}

void ScrollView::Animate(float delta) {
    if (dragging_) {
        // Smoothed: a finger's points come unevenly.
        if (delta > 0) speed_ = (speed_ + (inner_position() - last_position_) / delta) / 2;
        // Taken each frame, also when the finger rests; the speed then halves from frame to frame,
        // say 800, 400, 200, so a pause before letting go takes the swing out.
        last_position_ = inner_position();
    } else if (glide_) {
        StepGlide(delta);
    } else if (speed_ != Vec2{}) {
        StepInertia(delta);
    }
}

void ScrollView::StepGlide(float delta) {
    GlideState& glide = *glide_;
    // Taken at the first step rather than when asked, so a glide that had to wait starts from
    // where the container is by then.
    if (!glide.from) glide.from = inner_position();
    glide.elapsed += delta;
    const Vec2 goal = Goal(), from = *glide.from;
    const bool over = glide.elapsed >= glide.duration;
    if (over) {
        // After Goal, which reads glide_, and before the move, so that a listener sees the glide
        // as over and can start a new one that isn't wiped out. The reference above is dead from
        // here on.
        glide_.reset();
        SetInnerPosition(goal);
    } else {
        // The share of time left, cubed to slow down: halfway through, 0.5 becomes 0.125, so only
        // an eighth of the way remains.
        const float left = 1 - glide.elapsed / glide.duration;
        SetInnerPosition(goal + (from - goal) * (glide.decelerates ? left * left * left : left));
    }
    Send(kScrolling);
}

void ScrollView::StepInertia(float delta) {
    const Vec2 before = inner_position();
    const Vec2 aim = before + speed_ * delta;
    // An exponential makes the decay independent of the frame rate; half a second leaves exp(-2),
    // about 14 percent. It is set before the move, so a listener that stops the scrolling has the
    // last word.
    speed_ = speed_ * std::exp(-kInertiaDecay * delta);
    SetInnerPosition(aim);
    // No movement means the clamp holds the container at its edge.
    if (speed_.length() < kSlowest || inner_position() == before) speed_ = {};
    Send(kScrolling);
}

bool ScrollView::TouchBegan(const Touch& touch) {
    if (!Panel::TouchBegan(touch)) return false;
    if (follows(touch)) Drag(TouchPhase::kBegan, touch);
    return true;
}

void ScrollView::TouchMoved(const Touch& touch) {
    // Listeners called from Drag may drop the last reference, and Panel's part still has to run.
    const Retained<ScrollView> alive(this);
    if (follows(touch)) {
        RememberTouch(touch);
        Drag(TouchPhase::kMoved, touch);
    }
    Panel::TouchMoved(touch);
}

void ScrollView::TouchEnded(const Touch& touch) {
    const Retained<ScrollView> alive(this);
    if (follows(touch)) Drag(TouchPhase::kEnded, touch);
    Panel::TouchEnded(touch);
}

void ScrollView::TouchCancelled(const Touch& touch) {
    const Retained<ScrollView> alive(this);
    if (follows(touch)) Drag(TouchPhase::kCancelled, touch);
    Panel::TouchCancelled(touch);
}

void ScrollView::OnExit() {
    Panel::OnExit();
    // A drag broken off this way never gets to OnReleased; a glide is kept.
    following_ = dragging_ = false;
}

bool ScrollView::FollowChildTouch(TouchPhase phase, const Touch& touch) {
    const Retained<ScrollView> alive(this);
    RememberTouch(touch);
    Drag(phase, touch);
    if (propagates_touches()) PropagateTouch(phase, touch);
    // Drag clears dragging_ when the finger ends, so for that phase the answer rests on
    // taken_over() alone.
    return dragging_ || taken_over();
}

void ScrollView::Drag(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::kBegan) {
        // Decided once for the whole touch: disabling the view later doesn't break off a drag.
        following_ = enabled_in_tree();
        dragging_ = false;
        last_touch_ = ToLocal(touch.location);
        if (following_) StopScrolling();
        return;
    }
    if (!following_) return;
    if (phase != TouchPhase::kMoved) {
        following_ = false;
        if (!std::exchange(dragging_, false)) return;
        // Lifting and cancelling end a drag alike. speed_ is emptied as it is handed over, so an
        // override that doesn't store it leaves no inertia.
        OnReleased(std::exchange(speed_, {}));
        return;
    }
    if (!dragging_) {
        // Only the way along the direction counts: in a vertical view 30 points sideways and 8
        // down are 8, which isn't yet a drag.
        if (taken_over() || Along(touch.location - touch.start).length() <= kDragThreshold) return;
        dragging_ = true;
        // Without this the first speed would be measured from where an earlier drag left off.
        last_position_ = inner_position();
    }
    const Vec2 point = ToLocal(touch.location);
    // last_touch_ stays at the starting point until the threshold is passed, so the first step
    // makes up the whole way and the content is under the finger again.
    const Vec2 way = Along(point - std::exchange(last_touch_, point));
    SetInnerPosition(inner_position() + way);
    Send(kScrolling);
}

void ScrollView::OnReleased(Vec2 speed) {
    speed_ = speed;
}

void ScrollView::Visit(Renderer& renderer, const DrawState& parent) {
    Panel::Visit(renderer, parent);
    // Drawn after the panel's visit, so the bars lie above the content and outside the panel's
    // clip.
    if (scroll_bar_ && visible()) DrawBars(renderer, OwnState(parent));
}

void ScrollView::DrawBars(Renderer& renderer, const DrawState& state) const {
    const auto [view_width, view_height] = content_size();
    const auto [width, height] = inner_size();
    const auto draw = [&](const Rect& bar) { DrawBox(renderer, state, bar, {scroll_bar_color_, 160}); };
    // A container larger than the view also keeps the divisor below from being 0. View 200 and
    // inner 800 give a bar of 50, with its lower end at 150 for the top and at 0 for the bottom.
    if (direction_ != Direction::kHorizontal && height > view_height && view_height > kShortestBar) {
        const float length = std::max(kShortestBar, view_height * view_height / height);
        const float share = inner_position().y / (view_height - height);  // 1 at the top
        draw({view_width - kBarWidth - kBarMargin, (view_height - length) * share, kBarWidth, length});
    }
    if (direction_ != Direction::kVertical && width > view_width && view_width > kShortestBar) {
        const float length = std::max(kShortestBar, view_width * view_width / width);
        const float share = inner_position().x / (view_width - width);  // 1 at the right
        draw({(view_width - length) * share, kBarMargin, length, kBarWidth});
    }
}

void ScrollView::CopyFrom(const Widget& other) {
    Panel::CopyFrom(other);
    const auto& from = static_cast<const ScrollView&>(other);
    direction_ = from.direction_;
    scroll_bar_ = from.scroll_bar_;
    scroll_bar_color_ = from.scroll_bar_color_;
    // Set on the node itself, so copying sends no events.
    inner_->SetContentSize(from.inner_size());
    inner_->SetPosition(from.inner_position());
}

Vec2 ScrollView::Clamp(Vec2 position) const {
    const auto [view_width, view_height] = content_size();
    const auto [width, height] = inner_size();
    // The lower bound is capped at 0 because std::clamp needs its bounds in order, even if the
    // container is smaller than the view.
    return {std::clamp(position.x, std::min(view_width - width, 0.0f), 0.0f),
            std::clamp(position.y, std::min(view_height - height, 0.0f), 0.0f)};
}

Vec2 ScrollView::Along(Vec2 way) const {
    return {direction_ == Direction::kVertical ? 0 : way.x, direction_ == Direction::kHorizontal ? 0 : way.y};
}

void ScrollView::Send(Event event) {
    // The listener is copied first, so that it may replace itself while it runs.
    if (const auto listener = scroll_listener_) listener(*this, event);
}

}  // namespace engine
