#pragma once

namespace engine {
class Widget;
}

class ClothInfo;
class MakeoverInfo;
class ViewLogic;

// What one item of a menu cell's list shows, but for its selection mark.

void ShowClothItem(engine::Widget* item, const ClothInfo* cloth);  // null: the empty item
void ShowMakeoverItem(ViewLogic& view, engine::Widget* item, const MakeoverInfo* makeover, int tone);
void ShowShelfItem(engine::Widget* item, const ClothInfo& cloth);

// After it was chosen, and perhaps bought on the way.
void ShowClothChosen(const engine::Widget* item, const ClothInfo& cloth);
void ShowShelfItemChosen(const engine::Widget* item, const ClothInfo& cloth);
