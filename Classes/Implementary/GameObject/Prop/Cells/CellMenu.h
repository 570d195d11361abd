#pragma once
#include <functional>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

namespace engine {
class ScrollView;
class Widget;
}  // namespace engine

class ViewLogic;

// Where the present screen shows the items of a menu cell. It holds for the moment: don't keep it.
struct CellMenu {
    enum Content { kOwnedClothes, kAllClothes, kMakeovers, kShelf };

    ViewLogic* view = nullptr;           // null: there is no such place
    engine::ScrollView* list = nullptr;  // a list view, but for a shelf
    engine::Widget* model = nullptr;     // the template of an item
    Content content = kOwnedClothes;
    std::function<void()> enter = {};  // brings the filled list into sight
    float scroll_delay = 0;            // from then until it scrolls to its top
    EClothShoppingType shelf = kShelfNone;

    engine::Widget* item(int position) const;  // null when it isn't listed
    void Mark(int position) const;             // that item alone
};

// By the play mode; a missing view is a failed check.
CellMenu FindCellMenu(bool makeover_cell);
void ReportCellSelected(EClothSubType slot);
