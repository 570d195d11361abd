/*
 * Defines the tasks of the shop room as rows of a shared table, found by id. The process id tells
 * what kind of action a task counts, and the parameter list carries both the values that action
 * must match and the number of times it is needed.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Share and rate follow on from 5, so they are 6 and 7. The ProcessId column is stored as it is,
// so inserting a name between them would change what existing rows mean.
enum : EMissionProcessId { kProcessUseItem = 3, kProcessMoreGames = 5, kProcessShare, kProcessRate };

// A counted task of the shop room.
class StaticMission : public engine::Ref {
public:
    static StaticMission* Create(int id = 0) { return CreateRow<StaticMission>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EMissionProcessId process_id() const { return process_id_; }
    const std::vector<int>& parms() const { return parms_; }  // values to match, then the count
    float cool_down() const { return cool_down_; }            // seconds
    EGameRandomId random_id() const { return random_id_; }
    EGameEconomyId economy_id() const { return economy_id_; }
    ETextureId icon_id() const { return icon_id_; }

    int GetParm(int index) const;
    // Leaves out the count at the end: for 4, 2, 10 it returns 2, and GetParm(2) is the count 10.
    // An empty list gives -1, so use it as a loop bound and not as an index without a test.
    int GetCheckParmSize() const { return static_cast<int>(parms_.size()) - 1; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_process_id(EMissionProcessId id) { process_id_ = id; }
    void set_parms(std::vector<int> parms) { parms_ = std::move(parms); }
    void set_cool_down(float seconds) { cool_down_ = seconds; }
    void set_random_id(EGameRandomId id) { random_id_ = id; }
    void set_economy_id(EGameEconomyId id) { economy_id_ = id; }
    void set_icon_id(ETextureId id) { icon_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    EMissionProcessId process_id_ = 0;
    std::vector<int> parms_;
    float cool_down_ = 0;
    EGameRandomId random_id_ = 0;
    EGameEconomyId economy_id_ = 0;
    ETextureId icon_id_ = 0;
};

class StaticMissionTbl : public StaticData {
public:
    static StaticMissionTbl* SharedStaticMissionTbl();

    bool Load(const std::string& path);
    void Clear() { static_mission_tbl_.Clear(); }

    const StaticMission* static_mission(int id) const { return static_mission_tbl_.Find(id); }
    const RowMap<StaticMission>::ById& static_mission_tbl() const { return static_mission_tbl_.by_id(); }

private:
    RowMap<StaticMission> static_mission_tbl_;
};
