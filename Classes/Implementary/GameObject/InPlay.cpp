/*
 * Fetches the play mode, the guests, the orders and the player from RuntimeInfo anew on each call,
 * so nothing is cached here that could go stale.
 */
#include "Implementary/GameObject/InPlay.h"

#include "engine/base/Check.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"

EGamePlayMode PlayMode() {
    return RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode();
}

ManagementCollection& Guests() {
    // The collection has to exist already, since it is dereferenced unchecked.
    return *RuntimeInfo::SharedRoleCollection()->management_collection();
}

GameGuest* CurrentGuest() {
    return Guests().current_guest();
}

DressMissionCollection& Orders() {
    return *RuntimeInfo::SharedDressMissionCollection();
}

GamePlayer* RequiredPlayer() {
    GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player();
    return GAME_CHECK(player) ? player : nullptr;
}
