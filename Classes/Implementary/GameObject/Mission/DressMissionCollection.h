#pragma once
#include "engine/base/Retained.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"

// The dress orders in play.
class DressMissionCollection : public engine::Ref {
public:
    void InitDressMissions() {}
    void ClearDressMissions() { current_game_mission_ = nullptr; }

    GameDressMission* current_game_mission() const { return current_game_mission_; }  // null when none
    void set_current_game_mission(GameDressMission* mission) { current_game_mission_ = mission; }

private:
    engine::Retained<GameDressMission> current_game_mission_;
};
