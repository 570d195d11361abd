#pragma once
#include "Implementary/GameObject/Role/GameRole.h"

class RoleCharacter;

// The mannequin of the table editors.
class GameEditor : public GameRole {
public:
    static GameEditor* Create() { return engine::MakeAutoreleased<GameEditor>(); }

    void InitEditor(int character_id, engine::Node* parent);

    // The skeleton alone.
    void ChangeCharacterClothMakeover(const RoleCharacter* character);
    void ChangeCharacterCloth(const RoleCharacter* character);
    // Cells, model parts and the editor's menu too.
    void ResetEditorClothMakeover(const RoleCharacter* character);
    void ResetEditorCloth(const RoleCharacter* character);
};
