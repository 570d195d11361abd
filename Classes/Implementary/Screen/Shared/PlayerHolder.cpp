/*
 * Moves the one shared player between the screens that show her, building her skeleton only when
 * there is none to carry over.
 */
#include "Implementary/Screen/Shared/PlayerHolder.h"

#include "engine/base/Check.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

GamePlayer* HoldPlayer(engine::Node* holder, EPlayerModeType mode) {
    GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player();
    if (!GAME_CHECK(player)) return nullptr;
    if (player->MigrateNodeEnter(holder, {}))
        player->ScaleFor(mode);
    else
        player->InitPlayer(holder, mode);
    // Needed on both paths, since a skeleton that was carried over may still show an earlier
    // outfit.
    player->UpdatePlayerMakeoverClothAni();
    player->UpdatePlayerComplexion();  // it may have been chosen on a screen without her
    player->HidePlayerTips();
    return player;
}

void ReleasePlayer() {
    if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player()) player->MigrateNodeExit();
}
