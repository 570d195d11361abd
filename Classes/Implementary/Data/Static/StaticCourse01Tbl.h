/*
 * Describes the questions of the course and the table that keeps them by id. A row holds several
 * groups, each with a description, an optional key word, a list of garments to choose from and the
 * position of the right one.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Questions of course 1: which garment fits the description?
class StaticCourse01 : public StaticEvent {
public:
    static StaticCourse01* Create(int id = 0) { return CreateRow<StaticCourse01>(id); }

    int id() const { return id_; }

    // Counts the descriptions, so the other three lists need an entry for each of these groups.
    int group_size() const { return static_cast<int>(describe_ids_.size()); }
    EStringId describe_id(int group) const;
    EStringId key_word_id(int group) const;  // 0: the description names the right garment itself
    int cloth_id(int group, int choice) const;
    // A position for use as the choice in cloth_id, not a garment id. A bad group also gives 0,
    // which is the first choice.
    int right_index(int group) const;
    std::string GetDescribeText(int group) const;

    void set_id(int id) { id_ = id; }
    void set_describe_ids(std::vector<int> ids) { describe_ids_ = std::move(ids); }
    void set_key_word_ids(std::vector<int> ids) { key_word_ids_ = std::move(ids); }
    void set_cloth_ids(IntLists ids) { cloth_ids_ = std::move(ids); }
    void set_right_indexes(std::vector<int> indexes) { right_indexes_ = std::move(indexes); }

private:
    int id_ = 0;
    std::vector<int> describe_ids_;
    std::vector<int> key_word_ids_;
    // One inner list per group; the inner lists may differ in length.
    IntLists cloth_ids_;
    std::vector<int> right_indexes_;
};

class StaticCourse01Tbl : public StaticData {
public:
    static StaticCourse01Tbl* SharedStaticCourse01Tbl();

    bool Load(const std::string& path);
    // Question pointers taken before this are no longer good unless the row was retained.
    void Clear() { static_courses_.Clear(); }

    const StaticCourse01* static_course(int id) const { return static_courses_.Find(id); }
    const RowMap<StaticCourse01>::ById& static_courses() const { return static_courses_.by_id(); }

private:
    RowMap<StaticCourse01> static_courses_;
};
