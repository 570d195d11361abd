#pragma once
#include <span>

#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Node;
class SkeletonNode;
}  // namespace engine

class GameCellsProp;
class GameDressMission;

// The 18 slots that can be dressed. A slot's number is also that of its menu cell and of its model part:
// first the twelve clothing slots in their own order, then the six of the make-up.
struct DressSlot {
    EGamePropType cell;
    const char* image;  // the name of its button in every layout
};

std::span<const DressSlot> ClothSlots();      // 0 to 5, below a "Node_main"
std::span<const DressSlot> AccessorySlots();  // 6 to 11, below a "Node_sub"
std::span<const DressSlot> MakeoverSlots();   // 12 to 17
std::span<const DressSlot> AllSlots();

// Hands each cell its button, a child of the group.
void BindCells(std::span<const DressSlot> slots, const engine::Node* group);
// Hands the model parts the skeleton that they dress, and activates them.
void BindModelParts(std::span<const DressSlot> slots, engine::SkeletonNode* skeleton);
// As if the player had touched the cell: it fills its list and opens it.
void TapCell(EGamePropType type);
GameCellsProp* TouchedCell();  // the one touched last, null when there is none
// The cells of the slots that the order forbids are drawn grey, the others as they are.
void GreyForbiddenCells(const GameDressMission& order);

// When a view that has bound them closes.
void ReleaseCells();
void ReleaseModelParts();  // and the pictures that no skeleton wears any more
void CloseDressing();      // both
