#pragma once
#include "Implementary/GameObject/GameAniEventObject.h"

class DressMissionInfo;

// The dress order of a customer or a level. What it judges is still to come.
class GameDressMission : public GameAniEventObject {
public:
    GameDressMission() { set_obj_type(kObjectMission); }

    const DressMissionInfo* mission_info() const { return mission_info_; }
    void set_mission_info(const DressMissionInfo* info) { mission_info_ = info; }
    EClothSubType GetTutor1stClothSubType() const { return kClothNone; }  // where a tutorial points first

private:
    const DressMissionInfo* mission_info_ = nullptr;  // of the save state
};
