/*
 * Declares the owner of the game's characters. It keeps them in retained pointers between
 * InitGameRoles and ClearGameRoles and lends them out as plain ones, so a caller gets no
 * ownership. The update methods take any role, not just those held here.
 */
#pragma once
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"

class GameEditor;
class GamePlayer;
class GameRole;
class GameTourist;
class GameTrainer;

// All characters; null before InitGameRoles and after ClearGameRoles.
class RoleCollection : public engine::Ref {
public:
    RoleCollection();
    // Defined in the source file, since the character classes are only declared here and the
    // retained pointers need them complete to let go.
    ~RoleCollection() override;

    void InitGameRoles();
    void ClearGameRoles();

    GamePlayer* game_player() const { return game_player_.get(); }
    GameTourist* game_tourist() const { return game_tourist_.get(); }
    // The address of a member, so unlike the other getters it isn't null before InitGameRoles.
    ManagementCollection* management_collection() { return &management_collection_; }
    GameTrainer* game_trainer_left() const { return game_trainer_left_.get(); }
    GameTrainer* game_trainer_right() const { return game_trainer_right_.get(); }
    GameEditor* game_editor() const { return game_editor_.get(); }

    // The menu cells mark, and the model parts take, what the role wears.
    void UpdateRoleClothInfo2Prop(GameRole* role, bool unlocked_only);
    void UpdateRoleClothInfo2Monster(GameRole* role);
    void UpdateRoleMakeoverInfo2Prop(GameRole* role);
    void UpdateRoleMakeoverInfo2Monster(GameRole* role);

private:
    engine::Retained<GamePlayer> game_player_;
    engine::Retained<GameTourist> game_tourist_;
    ManagementCollection management_collection_;
    engine::Retained<GameTrainer> game_trainer_left_, game_trainer_right_;
    engine::Retained<GameEditor> game_editor_;
};
