#pragma once
#include <functional>
#include <initializer_list>
#include <vector>

namespace engine {
class Node;
class Widget;
}  // namespace engine

class ViewLogic;

// The buttons that choose a slot of the clothes or of the make-up. Each is tagged with its slot.
class WardrobeSlots {
public:
    void Add(const engine::Node* row, std::initializer_list<const char*> names);  // the next slots, in order
    void BindTouches(ViewLogic& view, const std::function<void(engine::Node* button)>& touched) const;

    void Choose(const engine::Node* button);
    int chosen() const { return chosen_; }
    engine::Node* LastButton() const;  // the one chosen last, or else the first

private:
    static constexpr int kNoSlot = -1;

    std::vector<engine::Widget*> buttons_;  // owned by the layout
    int chosen_ = kNoSlot;
};
