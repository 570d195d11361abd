/*
 * Binds the numbered dress slots to the menu cells that choose their items and to the model parts
 * that wear them. One table in slot order feeds the four span functions, and a view passes such a
 * span to BindCells or BindModelParts. The cells and parts themselves live in the shared
 * collections of RuntimeInfo, so every view works on the same ones, and the release functions
 * clear those collections for all of them.
 */
#include "Implementary/Screen/Shared/DressSlots.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Tools/SpineTextureCache.h"

namespace {

// The position in the table must equal the slot number, because the groups are cut out by offset:
// the accessories start at offset 6 and end with entry 11, "Image_shoushi".
constexpr DressSlot kSlots[] = {
    {0, "Image_hair"},      {1, "Image_cloth_up"}, {2, "Image_cloth_down"}, {3, "Image_dress"},
    {4, "Image_shoe"},      {5, "Image_bao"},      {6, "Image_toushi"},     {7, "Image_erhuan"},
    {8, "Image_xianglian"}, {9, "Image_wazi"},     {10, "Image_mojing"},    {11, "Image_shoushi"},
    {12, "Image_body"},     {13, "Image_brow"},    {14, "Image_eye_ball"},  {15, "Image_eye_shadow"},
    {16, "Image_nose"},     {17, "Image_mouth"},
};
constexpr size_t kSlotsInGroup = 6;

// Null after a failed check when the collection has no such cell, so callers test the result
// again.
GameCellsProp* CellOf(EGamePropType type) {
    auto* cell = RuntimeInfo::SharedPropCollection()->game_prop_cast<GameCellsProp>(type);
    GAME_CHECK(cell);
    return cell;
}

}  // namespace

std::span<const DressSlot> ClothSlots() {
    return AllSlots().subspan(kClothHair, kSlotsInGroup);
}

std::span<const DressSlot> AccessorySlots() {
    return AllSlots().subspan(kClothHeadOrnament, kSlotsInGroup);
}

std::span<const DressSlot> MakeoverSlots() {
    return AllSlots().subspan(kClothSlotCount, kSlotsInGroup);
}

std::span<const DressSlot> AllSlots() {
    return kSlots;
}

void BindCells(std::span<const DressSlot> slots, const engine::Node* group) {
    for (const DressSlot& slot : slots) {
        auto* image = ViewLogic::GetChild<engine::ImageBox>(group, slot.image);
        GameCellsProp* cell = CellOf(slot.cell);
        // A slot whose button is missing is passed over, and the rest of the group is still bound.
        if (cell && image) cell->InitProp(slot.cell, image, nullptr, true);
    }
}

void BindModelParts(std::span<const DressSlot> slots, engine::SkeletonNode* skeleton) {
    if (!GAME_CHECK(skeleton)) return;
    for (const DressSlot& slot : slots) {
        GameMonster* part = RuntimeInfo::SharedMonsterCollection()->game_monster(slot.cell);
        if (!GAME_CHECK(part)) continue;
        part->InitMonster(slot.cell, skeleton, true);
        part->GoActive();
    }
}

// Begin and end come as a pair, since the cell is driven through its own touch handlers.
void TapCell(EGamePropType type) {
    GameCellsProp* cell = CellOf(type);
    if (!cell) return;
    cell->UserTouchBegin(0, {});
    cell->UserTouchEnd(0, {});
}

GameCellsProp* TouchedCell() {
    return RuntimeInfo::SharedPropCollection()->current_cell();
}

void GreyForbiddenCells(const GameDressMission& order) {
    // Only the clothing slots are visited; the make-up cells stay as they are. Cells without a
    // node aren't bound to a button yet.
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot) {
        const GameCellsProp* cell = CellOf(slot);
        if (!cell || !cell->node()) continue;
        for (engine::Node* node : {cell->node(), cell->node()->ChildByName("Image_picture")})
            SetGrey(node, order.IsClothTypeLimit(slot));
    }
}

void ReleaseCells() {
    RuntimeInfo::SharedPropCollection()->set_current_game_prop(nullptr);
    RuntimeInfo::SharedPropCollection()->PropsClear();
}

void ReleaseModelParts() {
    RuntimeInfo::SharedMonsterCollection()->set_current_game_monster(nullptr);
    RuntimeInfo::SharedMonsterCollection()->MonstersClear();
    // Comes after the parts are cleared, so that pictures they let go of can leave in the same
    // sweep.
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
}

void CloseDressing() {
    ReleaseCells();
    ReleaseModelParts();
}
