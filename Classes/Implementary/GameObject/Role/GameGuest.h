#pragma once
#include "Implementary/GameObject/Role/GameRole.h"

class GameDressMission;

// A customer.
class GameGuest : public GameRole {
public:
    GameDressMission* current_mission() const { return current_mission_; }  // the order, null without one

private:
    GameDressMission* current_mission_ = nullptr;  // of the dress-mission collection
};
