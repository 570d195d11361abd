/*
 * Holds the questions of one row as two parallel lists: entry n of the characters and entry n of
 * the clothes belong to the same question, each with the left side first. The left and right
 * getters are thin wrappers that pass side 0 or 1 to the checked look-ups. The table class owns
 * the rows by id and hands them out as const.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// Questions of course 2: who is dressed better?
class StaticCourse02 : public StaticEvent {
public:
    static StaticCourse02* Create(int id = 0) { return CreateRow<StaticCourse02>(id); }

    int id() const { return id_; }

    // Counts the character list alone. A question below this size that has no cloth entry gets
    // cloth id 0.
    int group_size() const { return static_cast<int>(character_ids_.size()); }
    int character_id(int question, int side) const;  // 0: left, 1: right
    int cloth_id(int question, int side) const;
    int GetLeftCharacter(int question) const { return character_id(question, 0); }
    int GetRightCharacter(int question) const { return character_id(question, 1); }
    int GetLeftClothId(int question) const { return cloth_id(question, 0); }
    int GetRightClothId(int question) const { return cloth_id(question, 1); }
    EClothStarType GetLeftStarLevel(int question) const;
    EClothStarType GetRightStarLevel(int question) const;
    const StaticRes* GetLeftClothIcon(int question) const;
    const StaticRes* GetRightClothIcon(int question) const;
    std::string GetDescribe(int question) const;

    void set_id(int id) { id_ = id; }
    void set_character_ids(IntLists ids) { character_ids_ = std::move(ids); }
    void set_cloth_ids(IntLists ids) { cloth_ids_ = std::move(ids); }

private:
    int id_ = 0;
    IntLists character_ids_;
    IntLists cloth_ids_;
};

class StaticCourse02Tbl : public StaticData {
public:
    static StaticCourse02Tbl* SharedStaticCourse02Tbl();

    bool Load(const std::string& path);
    void Clear() { static_courses_.Clear(); }

    const StaticCourse02* static_course(int id) const { return static_courses_.Find(id); }
    const RowMap<StaticCourse02>::ById& static_courses() const { return static_courses_.by_id(); }

private:
    RowMap<StaticCourse02> static_courses_;
};
