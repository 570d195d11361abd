#pragma once
#include "engine/base/Retained.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"

// All characters.
class RoleCollection : public engine::Ref {
public:
    void InitGameRoles() {
        game_player_ = GamePlayer::Create();
        management_collection_.InitManagementGuest();
    }
    void ClearGameRoles() {
        game_player_ = nullptr;
        management_collection_.ClearManagementGuest();
    }

    GamePlayer* game_player() const { return game_player_; }
    ManagementCollection* management_collection() { return &management_collection_; }

private:
    engine::Retained<GamePlayer> game_player_;
    ManagementCollection management_collection_;
};
