#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/SpacialManagementTbl.h"

class PerStoryInfo;
class Story;

// A special customer, who brings one sequence of orders.
class SpacialManagementInfo : public RowInfo<SpacialManagement> {
public:
    static SpacialManagementInfo* Create(int id) { return CreateInfo<SpacialManagementInfo>(id); }
    bool Init(int id);
    void Reset();

    const SpacialManagement* spacial_management() const { return row_or_null(); }
    int cur_mission_index() const { return cur_mission_index_; }
    void set_cur_mission_index(int index) { cur_mission_index_ = index; }
    ETessarayGuestPosType pos_type() const { return pos_type_; }
    void set_pos_type(ETessarayGuestPosType type) { pos_type_ = type; }
    int complete_mission_index() const { return complete_mission_index_; }
    void set_complete_mission_index(int index) { complete_mission_index_ = index; }

    bool CheckMission(int mission_id);  // makes it the current order when it is in the sequence
    bool ExistMission(int mission_id) const;
    int GetNextMissionId() const;  // 0 when all are done
    bool StepCompleteMissionId();  // true when that was the last one

    // The current order
    int GetMissionId() const;
    int GetCharacterId() const;
    EStringId GetTipsId() const;
    int GetMissionObjective() const;
    int GetStorySize() const;
    bool GetPerStoryInfo(PerStoryInfo& line, int index) const;

    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(complete_mission_index_);
    }

private:
    const Story* CurrentStory() const;

    int cur_mission_index_ = -1;
    ETessarayGuestPosType pos_type_ = kGuestNowhere;
    int complete_mission_index_ = 0;  // how many are done
};
