#pragma once
#include <functional>

#include "engine/ui/Panel.h"

namespace engine {

// A panel that shows a part of a larger inner container. Children and look-ups are those of the container,
// which is never smaller than the view and is kept inside its bounds.
class ScrollView : public Panel {
public:
    enum class Direction { kVertical, kHorizontal, kBoth };
    enum Event { kScrolling = 4, kMoved = 9 };

    static ScrollView* Create();
    ScrollView();

    void SetDirection(Direction direction) { direction_ = direction; }
    Direction direction() const { return direction_; }
    virtual void SetInnerSize(Size size);
    Size inner_size() const;
    Vec2 inner_position() const;  // of the container's lower-left corner in the view
    void SetInnerPosition(Vec2 position);
    Node* inner() const { return inner_; }

    // In some seconds; 0 is at once. Works while disabled; asked for off stage it is done on the stage.
    void ScrollToTop(float seconds, bool decelerates = true);
    void ScrollToBottom(float seconds, bool decelerates = true);
    void ScrollToLeft(float seconds, bool decelerates = true);
    void ScrollToRight(float seconds, bool decelerates = true);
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
    // The finger of a widget inside: gives true once the scroller has taken it over.
    virtual bool FollowChildTouch(TouchPhase phase, const Touch& touch);

protected:
    Node* container() const override { return inner_; }
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    Vec2 ClampInner(Vec2 position) const;
    void MoveInner(Vec2 position);

    Node* inner_ = nullptr;  // the only own child

private:
    Direction direction_ = Direction::kVertical;
    bool scroll_bar_ = true, dragging_ = false;
    Color3 scroll_bar_color_;
    std::function<void(ScrollView&, Event)> scroll_listener_;
    Vec2 from_, to_, speed_, last_touch_;
    float scroll_time_ = 0, scroll_duration_ = 0;
    bool scrolling_ = false, decelerates_ = true;
};

}  // namespace engine
