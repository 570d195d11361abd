/*
 * Holds the state of one regular customer on top of her static row. Level and experience are
 * stored through Stored(), while the mission index and the position come back from the guest
 * records when ManagementList reads them.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"

class PerStoryInfo;
class Story;

// A kind of regular customer, which grows with good service.
class ManagementInfo : public RowInfo<StaticManagement> {
public:
    static ManagementInfo* Create(int id) { return CreateInfo<ManagementInfo>(id); }
    bool Init(int id);

    const StaticManagement* static_management() const { return row_or_null(); }
    int cur_level() const { return cur_level_; }
    void set_cur_level(int level) { cur_level_ = level; }
    int cur_exp() const { return cur_exp_; }
    void set_cur_exp(int exp) { cur_exp_ = exp; }
    int cur_mission_index() const { return cur_mission_index_; }
    void set_cur_mission_index(int index) { cur_mission_index_ = index; }
    ETessarayGuestPosType pos_type() const { return pos_type_; }
    void set_pos_type(ETessarayGuestPosType type) { pos_type_ = type; }

    // Levels count from 1 and the row's columns from 0, so level 3 reads column 2. A level of 0 or
    // less reads the first column too.
    int cur_level_index() const { return cur_level_ > 0 ? cur_level_ - 1 : 0; }
    int level_max() const;
    int exp_max() const;
    bool is_new() const { return cur_level_ == 1 && cur_exp_ == 0; }
    bool AddExp(int exp);     // true when a level was gained
    bool RemoveExp(int exp);  // true when a level was lost

    int GetNextRandomMissionId();  // of a customer who comes in
    bool ExistMission(int mission_id) const;

    // The current order
    int GetMissionId() const;
    int GetCharacterId() const;
    EStringId GetTipsId() const;
    int GetMissionObjective() const;
    int GetStorySize() const;
    bool GetPerStoryInfo(PerStoryInfo& line, int index) const;

    template <class Codec>
    bool Stored(Codec& codec) {
        // The order of the fields is the order in the record; swapping them would misread what
        // players have stored.
        return codec(cur_level_, cur_exp_);
    }

private:
    const Story* CurrentStory() const;

    int cur_level_ = 1;
    int cur_exp_ = 0;
    // -1 stands for no order.
    int cur_mission_index_ = -1;
    ETessarayGuestPosType pos_type_ = kGuestNowhere;
};
