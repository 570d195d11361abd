#pragma once
#include "Implementary/GameObject/GamePositiveObject.h"

// A thing to dress with.
class GameProp : public GamePositiveObject {
public:
    GameProp() { set_obj_type(kObjectProp); }
};
