#pragma once
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"

class ClothInfo;
class MakeoverInfo;

// All that menu cells, model parts, orders and the mannequin have to do with the table editors.
// Each speaks to the editor of the present screen and does nothing on any other.

CellMenu EditorCellMenu(bool makeover_cell);
void TellEditor(ClothInfo* cloth, bool put_on);
void TellEditor(MakeoverInfo* makeover, bool put_on);
void RefreshEditorObjective();  // the order's value has changed
void TellEditorOfReset();       // the mannequin is back in its row's outfit
