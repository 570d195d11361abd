/*
 * Finds props and model parts by their row ids, which count from 1, in the vectors of their
 * collections, which count from 0.
 */
#include "Implementary/GameObject/RowLookup.h"

#include "Implementary/Data/Static/StaticData.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

template <class T>
T* AtRow(const std::vector<engine::Retained<T>>& objects, int row_id) {
    // Row 1 is at index 0. Ids of 0 or less are turned away before the subtraction, ids past the
    // end by HasIndex, and an empty place in the vector gives null as well.
    return row_id > 0 && HasIndex(objects, row_id - 1) ? objects[row_id - 1].get() : nullptr;
}

}  // namespace

GameProp* FindPropOfRow(int row_id) {
    return AtRow(RuntimeInfo::SharedPropCollection()->game_props(), row_id);
}

GameMonster* FindMonsterOfRow(int row_id) {
    return AtRow(RuntimeInfo::SharedMonsterCollection()->game_monsters(), row_id);
}
