#include "Implementary/GameObject/EditorLink.h"

// The editors' views are still to come.

CellMenu EditorCellMenu(bool makeover_cell) {
    return {};
}

void TellEditor(ClothInfo* cloth, bool put_on) {}

void TellEditor(MakeoverInfo* makeover, bool put_on) {}

void RefreshEditorObjective() {}
