#pragma once
#include <vector>

#include "engine/base/Retained.h"
#include "engine/base/Weak.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"

using EManagementMissionGetStarType = int;  // the stars of a served customer, 0 to 3

constexpr EDressMissionType kNoDressMission = -1;

// The dress orders in play, and the run of good service that brings a special customer.
class DressMissionCollection : public engine::Ref {
public:
    bool InitDressMissions() { return true; }
    void ClearDressMissions();

    GameDressMission* AddMission(EDressMissionType type);
    void RemoveMission(GameDressMission* mission);  // it is not the current one afterwards
    GameDressMission* current_game_mission() const { return current_game_mission_; }  // null when none
    void set_current_game_mission(GameDressMission* mission) { current_game_mission_ = mission; }
    void GetGameMissions(std::vector<GameDressMission*>& missions) const;
    GameDressMission* game_mission(EDressMissionType type) const;  // the first, null when there is none

    // Special orders; kNoDressMission when there is none.
    EDressMissionType CheckHardMission() const;  // the one that the next customer brings
    EDressMissionType GetSpecialMission(EClothType cloth) const;
    EDressMissionType GetSpecialMissionForLockCloth() const;
    EDressMissionType GetSpecialMissionForAllClothes() const;

    // The star record. It is not saved.
    void RecordSpacialMissionCheckTypes(EManagementMissionGetStarType stars) {
        star_record_.push_back(stars);
    }
    void ResetSpacialMissionCheckTypes() { star_record_.clear(); }
    bool CheckSpacialMissionForType() const;

private:
    engine::Weak<GameDressMission> current_game_mission_;
    std::vector<engine::Retained<GameDressMission>> missions_;  // oldest first
    std::vector<EManagementMissionGetStarType> star_record_;
};
