#pragma once
#include <functional>

namespace engine {
class Node;
class Widget;
}  // namespace engine

class ChapterInfo;

// The bar below the level pages. Its knob stands for the page shown, and can be dragged to another.
class ChapterBar {
public:
    using Callback = std::function<void()>;

    explicit ChapterBar(engine::Node* bar);

    // Dragged runs whenever the finger on the knob has moved, dropped a moment after it has let go.
    void BindKnob(Callback dragged, Callback dropped);
    bool is_dragged() const { return is_dragged_; }
    void SetEnabled(bool enabled);

    void ShowEnds(const ChapterInfo& chapter);
    void ShowHint(bool shown);  // that the player's own level lies further right
    void PutKnobOn(int page, int page_count);
    void PutKnobUnderFinger();
    int PageAtKnob(int page_count) const;

private:
    float Left() const;
    float Length() const;

    // Owned by the layout.
    engine::Node *start_, *end_;
    engine::Widget* knob_;
    engine::Node* hint_;
    bool is_dragged_ = false;
    int grabs_ = 0;  // a knob that is taken again doesn't settle under the finger
};
