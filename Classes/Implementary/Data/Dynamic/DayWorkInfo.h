/*
 * Holds one day's state of a task beside its static row. Progress and the taken gift are stored,
 * while completeness is worked out from progress, so whoever loads a task must pass the loaded
 * progress through SetProgress.
 */
#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticDayWorkTbl.h"

// A daily task.
class DayWorkInfo : public RowInfo<StaticDayWork> {
public:
    static DayWorkInfo* Create(int id) { return CreateInfo<DayWorkInfo>(id); }
    bool Init(int id);
    void Reset();

    void SetProgress(int progress);
    bool UpdateProgress();  // one step; true when the task is complete
    void GetGift() { is_get_gift_ = true; }

    std::string GetDescribe() const;
    int GetPercent() const;
    std::string GetProgressStr() const;

    const StaticDayWork* static_day_work() const { return row_or_null(); }
    int progress() const { return progress_; }
    void set_progress(int progress) { progress_ = progress; }  // the task stays as complete as it was
    bool is_complete() const { return is_complete_; }
    bool is_get_gift() const { return is_get_gift_; }
    void set_is_get_gift(bool taken) { is_get_gift_ = taken; }

    // Reading and writing share this field order. is_complete_ is left out because it follows from
    // progress and the row's goal.
    template <class Codec>
    bool Stored(Codec& codec) {
        return codec.Some(progress_, is_get_gift_);
    }

private:
    bool is_complete_ = false;
    int progress_ = 0;
    bool is_get_gift_ = false;
};
