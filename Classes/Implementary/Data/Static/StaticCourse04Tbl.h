/*
 * Describes one colouring page per row with plain values and two ids, and keeps the rows in a
 * shared table. The ids stay raw here; designer_name() and graphics_res() look them up anew at
 * each call, so nothing is cached that could go stale when those tables are reloaded.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// A colouring page.
class StaticCourse04 : public StaticEvent {
public:
    // Sets nothing but the id; the other fields keep their start values until the setters run.
    static StaticCourse04* Create(int id = 0) { return CreateRow<StaticCourse04>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }  // of the saved picture
    EStringId designer_name_id() const { return designer_name_id_; }
    ETextureId graphics_id() const { return graphics_id_; }
    int comming_time() const { return comming_time_; }  // seconds after the page before was unlocked
    int check() const { return check_; }                // a good colouring fills more areas than this

    std::string designer_name() const;
    const StaticRes* graphics_res() const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_designer_name_id(EStringId id) { designer_name_id_ = id; }
    void set_graphics_id(ETextureId id) { graphics_id_ = id; }
    // The value comes from the column "ComingTime", which is spelled unlike this member, so a
    // search for one will not find the other.
    void set_comming_time(int time) { comming_time_ = time; }
    void set_check(int check) { check_ = check; }

private:
    int id_ = 0;
    std::string name_;
    EStringId designer_name_id_ = 0;
    ETextureId graphics_id_ = 0;
    int comming_time_ = 0;
    int check_ = 0;
};

class StaticCourse04Tbl : public StaticData {
public:
    static StaticCourse04Tbl* SharedStaticCourse04Tbl();

    bool Load(const std::string& path);
    void Clear() { static_courses_.Clear(); }

    const StaticCourse04* static_course(int id) const { return static_courses_.Find(id); }
    const RowMap<StaticCourse04>::ById& static_courses() const { return static_courses_.by_id(); }

private:
    RowMap<StaticCourse04> static_courses_;
};
