#pragma once
#include <functional>

namespace engine {
class ListView;
class ScrollView;
class Widget;
}  // namespace engine

// Lists and grids made of clones of a template of the layout. What was there before goes, and the template is
// hidden afterwards. Clones have no armatures, particles or listeners: those are the filler's.
using CellFiller = std::function<void(int index, engine::Widget* cell)>;

struct GridShape {
    int columns;
    float gap;                // between cells, both ways, and above the first row
    float margin;             // left of the first column
    int min_cells;            // the grid is filled up with hidden cells
    float wider_columns = 0;  // added to the gap between columns
};

// Left to right, then top to bottom; then the view scrolls to its top.
void FillGrid(engine::ScrollView* view, engine::Widget* model, const GridShape& shape, int count,
              const CellFiller& fill);

// Appends one clone. For lists whose rows come from several templates, or that skip some.
engine::Widget* AppendCell(engine::ListView* list, engine::Widget* model);
// The cell stands in the list when it is filled. The list's margin and scrolling are the caller's.
void FillList(engine::ListView* list, engine::Widget* model, int count, const CellFiller& fill);
