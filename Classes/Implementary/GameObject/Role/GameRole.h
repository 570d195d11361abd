#pragma once
#include "Implementary/GameObject/GameAniEventObject.h"

// A character. Its dressed skeleton is still to come.
class GameRole : public GameAniEventObject {
public:
    GameRole() { set_obj_type(kObjectRole); }
};
