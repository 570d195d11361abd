#pragma once
#include "engine/base/Ref.h"
#include "Implementary/GameObject/Prop/GameProp.h"

// The props of dressing; they are still to come.
class PropCollection : public engine::Ref {
public:
    GameProp* game_prop(EGamePropType type) const { return nullptr; }
    GameProp* GetCellPropForCloth(EClothSubType slot) const { return game_prop(slot); }
};
