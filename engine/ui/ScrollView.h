#pragma once
#include <functional>
#include <optional>

#include "engine/ui/Panel.h"

namespace engine {

// A panel that shows a part of a larger inner container. Children and look-ups are those of the container,
// which is never smaller than the view and is kept inside its bounds.
class ScrollView : public Panel {
public:
    enum class Direction { kVertical, kHorizontal, kBoth };
    enum Event { kScrolling = 4, kMoved = 9 };

    static ScrollView* Create() { return MakeAutoreleased<ScrollView>(); }
    ScrollView();

    virtual void SetDirection(Direction direction) { direction_ = direction; }
    Direction direction() const { return direction_; }
    void SetInnerSize(Size size);
    Size inner_size() const { return inner_->content_size(); }
    Vec2 inner_position() const {  // of the container's lower-left corner in the view
        return inner_->position();
    }
    void SetInnerPosition(Vec2 position);
    Node* inner() const { return inner_; }

    // In some seconds; 0 is at once. Works while disabled; asked for off stage it is done on the stage.
    void ScrollToTop(float seconds, bool decelerates = true) { ScrollToVertical(0, seconds, decelerates); }
    void ScrollToBottom(float seconds, bool decelerates = true) {
        ScrollToVertical(100, seconds, decelerates);
    }
    void ScrollToLeft(float seconds, bool decelerates = true) { ScrollToHorizontal(0, seconds, decelerates); }
    void ScrollToRight(float seconds, bool decelerates = true) {
        ScrollToHorizontal(100, seconds, decelerates);
    }
    // Shares of inner size - view size: 0 is the top or the left, 100 the bottom or the right.
    void ScrollToPercent(Vec2 percent, float seconds, bool decelerates = true);
    void ScrollToVertical(float percent, float seconds, bool decelerates = true);
    void ScrollToHorizontal(float percent, float seconds, bool decelerates = true);
    void StopScrolling();

    void SetScrollListener(std::function<void(ScrollView&, Event)> listener) {
        scroll_listener_ = std::move(listener);
    }

    void SetScrollBar(bool shows) { scroll_bar_ = shows; }
    void SetScrollBarColor(Color3 color) { scroll_bar_color_ = color; }
    bool scroll_bar() const { return scroll_bar_; }

    void SetContentSize(Size size) override;
    void Animate(float delta) override;
    void Visit(Renderer& renderer, const DrawState& parent) override;
    bool TouchBegan(const Touch& touch) override;
    void TouchMoved(const Touch& touch) override;
    void TouchEnded(const Touch& touch) override;
    void TouchCancelled(const Touch& touch) override;
    void OnExit() override;
    // The finger of a widget inside: gives true once the scroller, or one above it, has taken it over.
    bool FollowChildTouch(TouchPhase phase, const Touch& touch);

protected:
    Node* container() const override { return inner_; }
    Widget* NewOfKind() const override { return new ScrollView; }
    void CopyFrom(const Widget& other) override;
    bool drags() const override { return dragging_; }

    virtual void OnReleased(Vec2 speed);  // the finger let go while it was dragging, points a second
    virtual Vec2 Goal() const;            // where the scroll by code that runs ends

    // By code, to the goal.
    void Glide(std::optional<float> percent_x, std::optional<float> percent_y, float seconds,
               bool decelerates);
    bool gliding() const { return glide_.has_value(); }
    bool dragging() const { return dragging_; }

private:
    struct GlideState {
        std::optional<float> percent_x, percent_y;  // an axis without one stays
        float duration = 0;
        bool decelerates = true;
        float elapsed = 0;
        std::optional<Vec2> from = {};  // known from the first step on
    };

    void Drag(TouchPhase phase, const Touch& touch);
    void StepGlide(float delta);
    void StepInertia(float delta);
    Vec2 Clamp(Vec2 position) const;
    Vec2 Along(Vec2 way) const;  // the part that the direction allows
    void Send(Event event);
    void DrawBars(Renderer& renderer, const DrawState& state) const;

    Node* inner_ = nullptr;  // the only own child beside the background
    Direction direction_ = Direction::kVertical;
    bool scroll_bar_ = true, following_ = false, dragging_ = false;
    Color3 scroll_bar_color_{150, 120, 135};
    std::function<void(ScrollView&, Event)> scroll_listener_;
    std::optional<GlideState> glide_;
    Vec2 last_touch_;     // own space
    Vec2 last_position_;  // of the container, a frame ago
    Vec2 speed_;          // points a second
};

}  // namespace engine
