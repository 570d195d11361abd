#pragma once
#include "Implementary/GameObject/Role/GameRole.h"

class GamePlayer : public GameRole {
public:
    static GamePlayer* Create() { return engine::MakeAutoreleased<GamePlayer>(); }
};
