/*
 * Holds the fixed data of a daily task: its text, icon, target and reward. No progress of a player
 * is kept here, since rows are shared and handed out as const. The table's Load fills the rows
 * through the setters, and readers then fetch one by id or walk through all of them.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// A daily task.
class StaticDayWork : public engine::Ref {
public:
    static StaticDayWork* Create(int id = 0) { return CreateRow<StaticDayWork>(id); }

    int id() const { return id_; }
    EStringId describe_id() const { return describe_id_; }
    ETextureId icon_res_id() const { return icon_res_id_; }
    // This is the goal to reach, not how far the player has come.
    int progress() const { return progress_; }  // target count
    int reward_coin() const { return reward_coin_; }

    const StaticRes* GetIconRes() const;

    void set_id(int id) { id_ = id; }
    void set_describe_id(EStringId id) { describe_id_ = id; }
    void set_icon_res_id(ETextureId id) { icon_res_id_ = id; }
    void set_progress(int progress) { progress_ = progress; }
    void set_reward_coin(int coin) { reward_coin_ = coin; }

private:
    int id_ = 0;
    EStringId describe_id_ = 0;
    ETextureId icon_res_id_ = 0;
    int progress_ = 0;
    int reward_coin_ = 0;
};

class StaticDayWorkTbl : public StaticData {
public:
    static StaticDayWorkTbl* SharedStaticDayWorkTbl();

    bool Load(const std::string& path);
    void Clear() { static_day_works_.Clear(); }

    const StaticDayWork* static_day_work(int id) const { return static_day_works_.Find(id); }
    const RowMap<StaticDayWork>::ById& static_day_works() const { return static_day_works_.by_id(); }

private:
    RowMap<StaticDayWork> static_day_works_;
};
