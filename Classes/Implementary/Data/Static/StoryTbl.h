/*
 * Keeps dialogues as two parallel lists, who speaks and which text, and the table that finds them
 * by id. A dialogue is read by index, from 0 to story_size() - 1, asking for both parts of a line.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A dialogue, one entry per line in both lists.
class Story : public engine::Ref {
public:
    static Story* Create(int id = 0) { return CreateRow<Story>(id); }

    int id() const { return id_; }

    // Counts the texts alone: with three texts and two roles it is 3, and role_id(2) gives 0, the
    // other party.
    int story_size() const { return static_cast<int>(text_ids_.size()); }
    int role_id(int index) const;  // 1: the player, else the other party
    EStringId text_id(int index) const;

    void set_id(int id) { id_ = id; }
    void set_role_ids(std::vector<int> ids) { role_ids_ = std::move(ids); }
    void set_text_ids(std::vector<int> ids) { text_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::vector<int> role_ids_;
    std::vector<int> text_ids_;
};

class StoryTbl : public StaticData {
public:
    static StoryTbl* SharedStoryTbl();

    bool Load(const std::string& path);
    void Clear() { story_tbl_.Clear(); }

    const Story* story(int id) const { return story_tbl_.Find(id); }
    const RowMap<Story>::ById& story_tbl() const { return story_tbl_.by_id(); }

private:
    RowMap<Story> story_tbl_;
};
