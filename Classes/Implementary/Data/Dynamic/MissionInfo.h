/*
 * Joins a mission's static row with its stage, its event counter and its rest timer. The methods
 * that change the stage set it without looking at the one before, so the owner has to ask the
 * matching query first and keep the order. Tick moves time only while the mission rests.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/MissionCoolingDownInfo.h"
#include "Implementary/Data/Dynamic/MissionProcessInfo.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticMissionTbl.h"

class EconomyInfo;

// A task of the shop room. Its owner takes it through its stages in order; each change is saved.
class MissionInfo : public RowInfo<StaticMission> {
public:
    // The numbers go into the record and are range checked from kReady to kCoolingDown on reading.
    // A new order would change the meaning of stored missions.
    enum State { kReady, kActive, kAccepted, kFulfilled, kCommitted, kCoolingDown };

    static MissionInfo* Create(int id) { return CreateInfo<MissionInfo>(id); }
    bool Init(int id);
    // Starts over with a count of zero, the target from the row and the full rest period.
    void Reset();  // not saved
    void Tick(float dt);

    const StaticMission* static_mission() const { return row_or_null(); }
    int current_mission_state_id() const { return current_mission_state_id_; }
    const MissionProcessInfo& process_info() const { return process_info_; }
    const MissionCoolingDownInfo& cooling_down_info() const { return cooling_down_info_; }
    EconomyInfo* GetEconomyInfo() const;  // its reward

    bool IsReady() const { return current_mission_state_id_ == kReady; }
    void Active();
    bool CanAccept() const { return current_mission_state_id_ == kActive; }
    void Accept();
    bool IsAccept() const { return current_mission_state_id_ == kAccepted; }
    // Counts an event that matches the row's parameters; -1 is no value.
    bool Handle(EMissionProcessId process_id, int a = -1, int b = -1, int c = -1);
    // Looks at the counter alone, whatever the stage.
    bool IsHandleFulfil() const { return process_info_.IsFulfil(); }
    void Fulfil();
    bool IsFulfil() const { return current_mission_state_id_ == kFulfilled; }
    void Commit();
    bool IsCommit() const { return current_mission_state_id_ == kCommitted; }
    void CoolingDown();
    // False also when the rest is over, so it isn't a plain test of the stage.
    bool IsCoolingDown() const;

    void ReadMissionInfo();
    void SaveMissionInfo();

private:
    void GoTo(State state);

    int current_mission_state_id_ = kReady;
    MissionProcessInfo process_info_;
    MissionCoolingDownInfo cooling_down_info_;
};
