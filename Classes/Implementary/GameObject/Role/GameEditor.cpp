/*
 * Builds the skeleton of one character and dresses it from rows of the character table. InitEditor
 * sets the figure up; after it, the four outfit methods take a row, let IsWearable refuse it, and
 * apply make-up before clothes where both are asked for.
 */
#include "Implementary/GameObject/Role/GameEditor.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/EditorLink.h"
#include "Implementary/GameObject/Role/OutfitReset.h"

namespace {

constexpr float kScale = 0.55f;

// Role ids count from 1 and the role list from 0, so role id 3 asks for entry 2. The check on the
// row stands first because the row is read right after it.
bool IsWearable(const RoleCharacter* character) {
    return GAME_CHECK(character) && UserInfo::SharedUserInfo()->GetRoleList()->role(character->role_id() - 1);
}

}  // namespace

void GameEditor::InitEditor(int character_id, engine::Node* parent) {
    engine::SkeletonNode* skeleton = CreateSpineAniForCharacter(character_id, parent, false);
    if (!GAME_CHECK(skeleton)) return;
    skeleton->SetScale(kScale);
    InitRole(kRoleTypeEditor, skeleton);
    Active();
}

void GameEditor::ChangeCharacterClothMakeover(const RoleCharacter* character) {
    if (!IsWearable(character)) return;
    WearMakeovers(character->makeover_ids());
    WearClothes(character->cloth_ids());
}

void GameEditor::ChangeCharacterCloth(const RoleCharacter* character) {
    if (IsWearable(character)) WearClothes(character->cloth_ids());
}

void GameEditor::ResetEditorClothMakeover(const RoleCharacter* character) {
    if (!IsWearable(character)) return;
    WearMakeovers(character->makeover_ids());
    ResetEditorCloth(character);
}

void GameEditor::ResetEditorCloth(const RoleCharacter* character) {
    if (!IsWearable(character)) return;
    ResetOutfit(*this, character->cloth_ids(), false);
    TellEditorOfReset();
}
