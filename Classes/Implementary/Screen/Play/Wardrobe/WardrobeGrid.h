#pragma once
#include "Implementary/Screen/Play/Wardrobe/WardrobeListType.h"

namespace engine {
class Node;
class ScrollView;
class Widget;
}  // namespace engine

class WardrobeView;

// The pages of the wardrobe book: one card for each item of a slot.
class WardrobeGrid {
public:
    WardrobeGrid(WardrobeView& view, const engine::Node* book);

    void Fill(EWardrobeListType type, int slot);
    engine::Widget* cell_template() const { return cell_template_; }

private:
    WardrobeView& view_;
    engine::ScrollView* scroll_;  // owned by the layout, as the others
    engine::Widget* cell_template_;
    engine::Node* empty_note_;
};
