/*
 * Finds the order, the guest or the level of the current dressing in the shared collections and
 * keeps nothing itself. Results are looked up on each call, so callers see a change of order at
 * once. In free dressing has_order() should be asked first, because order() treats a missing order
 * as a failed check.
 */
#include "Implementary/Screen/Play/Game/Dressing.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/DressMissionInfo.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/ScreenManager.h"

namespace Dressing {

bool has_order() {
    return PlayMode() == kPlayGuest || PlayMode() == kPlayLevel;
}

EScreenAppointStateType appointment() {
    return ScreenManager::SharedSceneManager()->screen_appoint_state().state_type;
}

GameDressMission* order() {
    GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    // Tests the whole chain down to the row, which is what lets row_of dereference it without
    // looking.
    return GAME_CHECK(order && order->mission_info() && order->mission_info()->has_row()) ? order : nullptr;
}

GameGuest* guest() {
    GameGuest* guest = RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest();
    return GAME_CHECK(guest) ? guest : nullptr;
}

LevelInfo* level() {
    LevelInfo* level = RequiredPlayer() ? RequiredPlayer()->cur_level_info() : nullptr;
    return GAME_CHECK(level && level->has_row()) ? level : nullptr;
}

// Relies on the checks in order(), so pass only an order that came from there.
const StaticDressMission& row_of(const GameDressMission& order) {
    return *order.mission_info()->static_dress_mission();
}

}  // namespace Dressing
