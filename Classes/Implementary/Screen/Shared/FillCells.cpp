/*
 * Clones a hidden template into a scroll view or a list and lets the caller's filler dress each
 * clone. FillGrid computes the positions itself, while FillList and AppendCell leave the placing
 * to the list.
 */
#include "Implementary/Screen/Shared/FillCells.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/ui/ListView.h"

using namespace engine;

namespace {

constexpr float kScrollTime = 0.2f;

// The template is hidden before it is cloned, so the clone has to be made visible itself.
Widget* ShownClone(const Widget& model) {
    Widget* cell = model.Clone();
    if (GAME_CHECK(cell)) cell->SetVisible(true);
    return cell;
}

}  // namespace

void FillGrid(ScrollView* view, Widget* model, const GridShape& shape, int count, const CellFiller& fill) {
    if (!view || !model) return;
    model->SetVisible(false);
    view->RemoveAllChildren();

    // Rounded up to whole rows: 7 items in 3 columns with min_cells 9 make 9 cells and 3 rows. The
    // columns must not be 0.
    const int cells = std::max(count, shape.min_cells);
    const int rows = (cells + shape.columns - 1) / shape.columns;
    const Size size = model->content_size();
    const Vec2 pitch{size.width + shape.gap + shape.wider_columns, size.height + shape.gap};
    // One row pitch more than the rows need. With cells 100 high, a gap of 10 and 3 rows that is
    // 440; the first row then spans 330 to 430, a gap below the top.
    view->SetInnerSize({view->content_size().width, (rows + 1) * pitch.y});
    // From the container as it is: it is never lower than the view.
    const Vec2 first{shape.margin + size.width * model->anchor().x,
                     view->inner_size().height - pitch.y + size.height * model->anchor().y};

    for (int i = 0; i < cells; ++i) {
        Widget* cell = ShownClone(*model);
        if (!cell) continue;
        const int column = i % shape.columns, row = i / shape.columns;
        cell->SetPosition({first.x + column * pitch.x, first.y - row * pitch.y});
        view->AddChild(cell);
        if (i < count)
            fill(i, cell);
        else
            cell->SetVisible(false);
    }
    view->ScrollToTop(kScrollTime, false);
}

Widget* AppendCell(ListView* list, Widget* model) {
    if (!list || !model) return nullptr;
    model->SetVisible(false);
    Widget* cell = ShownClone(*model);
    if (cell) list->AddItem(cell);
    return cell;
}

void FillList(ListView* list, Widget* model, int count, const CellFiller& fill) {
    if (!list || !model) return;
    model->SetVisible(false);
    list->RemoveAllItems();
    for (int i = 0; i < count; ++i)
        if (Widget* cell = AppendCell(list, model)) fill(i, cell);
}
