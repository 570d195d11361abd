#pragma once
#include "Implementary/Data/Static/StaticData.h"

// What the shop offers at one of its grades. Times are in seconds, summons per day.
class StaticTessarayGrade : public StaticData {
public:
    static StaticTessarayGrade* Create(int id = 0) { return CreateRow<StaticTessarayGrade>(id); }

    int id() const { return id_; }
    int tessaray_level() const { return tessaray_level_; }
    int guset_max_num() const { return guset_max_num_; }
    int guest_update_duration() const { return guest_update_duration_; }
    int summon_guest_free_num() const { return summon_guest_free_num_; }
    int summon_guest_buy_num() const { return summon_guest_buy_num_; }
    int gift_duration_second() const { return gift_duration_second_; }
    ETextureId icon_small_id() const { return icon_small_id_; }
    ETextureId icon_big_id() const { return icon_big_id_; }

    void set_id(int id) { id_ = id; }
    void set_tessaray_level(int level) { tessaray_level_ = level; }
    void set_guset_max_num(int number) { guset_max_num_ = number; }
    void set_guest_update_duration(int duration) { guest_update_duration_ = duration; }
    void set_summon_guest_free_num(int number) { summon_guest_free_num_ = number; }
    void set_summon_guest_buy_num(int number) { summon_guest_buy_num_ = number; }
    void set_gift_duration_second(int second) { gift_duration_second_ = second; }
    void set_icon_small_id(ETextureId id) { icon_small_id_ = id; }
    void set_icon_big_id(ETextureId id) { icon_big_id_ = id; }

private:
    int id_ = 0;
    int tessaray_level_ = 0;
    int guset_max_num_ = 0;
    int guest_update_duration_ = 0;
    int summon_guest_free_num_ = 0;
    int summon_guest_buy_num_ = 0;
    int gift_duration_second_ = 0;
    ETextureId icon_small_id_ = 0;
    ETextureId icon_big_id_ = 0;
};

class StaticTessarayGradeTbl : public StaticData {
public:
    static StaticTessarayGradeTbl* SharedStaticTessarayGradeTbl();

    bool Load(const std::string& path);
    void Clear() { static_tessarays_.Clear(); }

    const StaticTessarayGrade* static_tessaray(int id) const { return static_tessarays_.Find(id); }
    const RowMap<StaticTessarayGrade>::ById& static_tessarays() const { return static_tessarays_.by_id(); }

private:
    RowMap<StaticTessarayGrade> static_tessarays_;
};
