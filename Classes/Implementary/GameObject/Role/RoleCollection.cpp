/*
 * Creates and drops the game's characters, and copies what a role wears to where it is shown. Menu
 * cells take a position in the player's lists, model parts take the row id itself, and -1 stands
 * for nothing worn in both. The four update methods walk the slots in the same way: the slot
 * number picks the cell or part, directly for clothes and from a first make-up number onwards for
 * make-up.
 */
#include "Implementary/GameObject/Role/RoleCollection.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/GameTourist.h"
#include "Implementary/GameObject/Role/GameTrainer.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

constexpr int kNothing = -1;

// Both false when there is no such thing.
bool MarkInCell(EGamePropType type, int position) {
    // The answer is the pointer turned into a bool, so it tells whether the cell was found, not
    // whether the position is a real one; -1 is passed on like any other.
    auto* cell = RuntimeInfo::SharedPropCollection()->game_prop_cast<GameCellsProp>(type);
    if (cell) cell->set_current_icon_index(position);
    return cell;
}

bool GiveToPart(EGameMonsterType type, int item_id) {
    const GameMonster* part = RuntimeInfo::SharedMonsterCollection()->game_monster(type);
    // A part without its info takes nothing but still counts as found.
    if (part && part->monster_info()) part->monster_info()->set_current_game_res_id(item_id);
    return part;
}

}  // namespace

RoleCollection::RoleCollection() = default;

// Defined here because destroying the retained characters needs their complete classes, which the
// header only declares.
RoleCollection::~RoleCollection() = default;

void RoleCollection::InitGameRoles() {
    game_player_ = GamePlayer::Create();
    management_collection_.InitManagementGuest();
    game_tourist_ = GameTourist::Create();
    game_trainer_left_ = GameTrainer::Create();
    game_trainer_right_ = GameTrainer::Create();
    game_editor_ = GameEditor::Create();
}

// The getters answer null from here on, so pointers taken from them earlier must not be relied on.
// The management collection itself remains and is only emptied.
void RoleCollection::ClearGameRoles() {
    game_player_ = nullptr;
    management_collection_.ClearManagementGuest();
    game_tourist_ = nullptr;
    game_trainer_left_ = nullptr;
    game_trainer_right_ = nullptr;
    game_editor_ = nullptr;
}

void RoleCollection::UpdateRoleClothInfo2Prop(GameRole* role, bool unlocked_only) {
    if (!GAME_CHECK(role)) return;
    const ClothList* clothes = UserInfo::SharedUserInfo()->GetClothList();
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot) {
        const int id = RowId(role->GetRoleClothInfo(slot), kNothing);
        // An empty slot marks -1 without a search in the list.
        const int position =
            id == kNothing ? kNothing : clothes->GetUnlockClothIndex(slot, id, unlocked_only);
        // A missing cell fails the check, and the walk goes on with the next slot.
        GAME_CHECK(MarkInCell(slot, position));
    }
}

void RoleCollection::UpdateRoleClothInfo2Monster(GameRole* role) {
    if (!GAME_CHECK(role)) return;
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        GAME_CHECK(GiveToPart(slot, RowId(role->GetRoleClothInfo(slot), kNothing)));
}

void RoleCollection::UpdateRoleMakeoverInfo2Prop(GameRole* role) {
    if (!GAME_CHECK(role)) return;
    const MakeoverList* makeovers = UserInfo::SharedUserInfo()->GetMakeoverList();
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot) {
        const int position =
            makeovers->GetMakeoverIndex(slot, RowId(role->GetRoleMakeoverInfo(slot), kNothing));
        // Make-up cells follow one another from kFirstMakeoverProp, so slot 2 marks the cell
        // kFirstMakeoverProp + 2. The slot order and the order of those props must stay in step.
        GAME_CHECK(MarkInCell(kFirstMakeoverProp + slot, position));
    }
}

void RoleCollection::UpdateRoleMakeoverInfo2Monster(GameRole* role) {
    if (!GAME_CHECK(role)) return;
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
        GAME_CHECK(
            GiveToPart(kFirstMakeoverMonster + slot, RowId(role->GetRoleMakeoverInfo(slot), kNothing)));
}
