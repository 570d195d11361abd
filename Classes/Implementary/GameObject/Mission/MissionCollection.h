#pragma once
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GameMission;

// The tasks of the shop room, by their type. The game itself has none.
class MissionCollection : public engine::Ref {
public:
    MissionCollection();
    ~MissionCollection() override;

    bool InitGameMissions();
    void ClearGameMissions();

    void UpdateMissionRecord();
    void MissionsTick(float dt);
    void MissionsReset();
    void MissionsClear();
    void HandleMissionProcess(EMissionProcessId process_id, int a, int b, int c);

    GameMission* game_mission(EGameMissionType type) const;
    bool HasMissionAccept() const;
    // Appends those under way, then draws ready ones up to that number; null where none is left.
    void GetDisplayMissions(std::vector<GameMission*>& missions, int number);
    GameMission* GetNextMission();  // of those that were ready then; it becomes active

    GameMission* current_game_mission() const { return current_game_mission_; }
    void set_current_game_mission(GameMission* mission) { current_game_mission_ = mission; }

private:
    GameMission* current_game_mission_ = nullptr;  // one of the list
    std::vector<engine::Retained<GameMission>> missions_;
    std::vector<int> ready_pool_;  // types
};
