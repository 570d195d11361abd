/*
 * Keeps the groups of one row in three lists that must line up: description, character pair and
 * right answer of group n all sit at index n. The row stores only ids and turns them into text on
 * request, and the table class maps row ids to rows.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Questions of course 3: who fits the description?
class StaticCourse03 : public StaticEvent {
public:
    static StaticCourse03* Create(int id = 0) { return CreateRow<StaticCourse03>(id); }

    int id() const { return id_; }

    // Taken from the character pairs. The other two lists need at least as many entries, or their
    // getters fall back to 0 for the last groups.
    int group_size() const { return static_cast<int>(character_ids_.size()); }
    EStringId describe_id(int group) const;
    int right_index(int group) const;  // 0: left, 1: right
    int character_id(int group, int side) const;
    int GetLeftCharacter(int group) const { return character_id(group, 0); }
    int GetRightCharacter(int group) const { return character_id(group, 1); }
    std::string GetDescribe(int group) const;

    void set_id(int id) { id_ = id; }
    void set_describe_ids(std::vector<int> ids) { describe_ids_ = std::move(ids); }
    void set_character_ids(IntLists ids) { character_ids_ = std::move(ids); }
    void set_right_indexes(std::vector<int> indexes) { right_indexes_ = std::move(indexes); }

private:
    int id_ = 0;
    std::vector<int> describe_ids_;
    IntLists character_ids_;
    std::vector<int> right_indexes_;
};

class StaticCourse03Tbl : public StaticData {
public:
    static StaticCourse03Tbl* SharedStaticCourse03Tbl();

    bool Load(const std::string& path);
    void Clear() { static_courses_.Clear(); }

    const StaticCourse03* static_course(int id) const { return static_courses_.Find(id); }
    const RowMap<StaticCourse03>::ById& static_courses() const { return static_courses_.by_id(); }

private:
    RowMap<StaticCourse03> static_courses_;
};
