/*
 * Models regular customers whose orders are grouped by customer level, and the shared table that
 * finds them by id. The number of levels comes from the list of level objectives and the number of
 * orders in a level from its missions; those two bounds are meant to drive any walk through the
 * orders. The nested lists are private apart from the objectives, which the editor needs whole, so
 * other details are reached one order at a time.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;
class Story;

// A regular customer. Lists of lists have one list per customer level and in it one entry per order.
class StaticManagement : public StaticEvent {
public:
    static StaticManagement* Create(int id = 0) { return CreateRow<StaticManagement>(id); }

    int id() const { return id_; }
    EStringId name_id() const { return name_id_; }
    EStringId describe_id() const { return describe_id_; }
    ETextureId icon_id() const { return icon_id_; }
    const IntLists& mission_objectives() const { return mission_objectives_; }
    EGameRandomId random_id() const { return random_id_; }

    // By customer level - 1 and the order's index.
    int guest_level_max() const { return static_cast<int>(level_objectives_.size()); }
    // Level 0 stands for customer level 1, and guest_level_max() - 1 is the last one accepted.
    // Passing the customer level itself would read one level too far.
    int guest_level_objective(int level) const;  // experience that completes the level
    // The bound for the index of the accessors below; 0 when the level doesn't exist.
    int guest_level_missions_size(int level) const;
    int guest_mission_id(int level, int index) const;
    EStringId guest_mission_tips_id(int level, int index) const;
    int guest_mission_character_id(int level, int index) const;
    int guest_mission_objective(int level, int index) const;
    // May be null, unlike the number accessors, which fall back to 0.
    const Story* guest_mission_story(int level, int index) const;
    // By level alone: the whole list of that level, as a copy the caller may keep.
    std::vector<int> guest_mission_random_ids(int level) const;

    std::string GetName() const;
    std::string GetDescribe() const;
    const StaticRes* GetIconRes() const;
    std::string mission_objectives_str() const;  // in the form of the table file

    void set_id(int id) { id_ = id; }
    void set_name_id(EStringId id) { name_id_ = id; }
    void set_describe_id(EStringId id) { describe_id_ = id; }
    void set_icon_id(ETextureId id) { icon_id_ = id; }
    // The nested lists are set one by one and never compared, so a row with lists of different
    // shapes is accepted and shows up later as failed checks.
    void set_dress_mission_ids(IntLists ids) { dress_mission_ids_ = std::move(ids); }
    void set_level_objectives(std::vector<int> objectives) { level_objectives_ = std::move(objectives); }
    void set_tips_ids(IntLists ids) { tips_ids_ = std::move(ids); }
    void set_character_ids(IntLists ids) { character_ids_ = std::move(ids); }
    void set_story_ids(IntLists ids) { story_ids_ = std::move(ids); }
    void set_mission_objectives(IntLists objectives) { mission_objectives_ = std::move(objectives); }
    void set_mission_random_ids(IntLists ids) { mission_random_ids_ = std::move(ids); }
    void set_random_id(EGameRandomId id) { random_id_ = id; }

private:
    int id_ = 0;
    EStringId name_id_ = 0;
    EStringId describe_id_ = 0;
    ETextureId icon_id_ = 0;
    IntLists dress_mission_ids_;
    // One entry per customer level. Its length is the maximum level, so adding a level to the
    // nested lists alone doesn't make it count.
    std::vector<int> level_objectives_;
    IntLists tips_ids_;
    IntLists character_ids_;
    IntLists story_ids_;
    IntLists mission_objectives_;
    IntLists mission_random_ids_;
    // Belongs to the customer as a whole, while mission_random_ids_ has a list for each level.
    EGameRandomId random_id_ = 0;
};

class StaticManagementTbl : public StaticData {
public:
    static StaticManagementTbl* SharedStaticManagementTbl();

    bool Load(const std::string& path);
    void Clear() { static_managements_.Clear(); }

    // Const, so that changes to a stored row pass through CopyFrom.
    const StaticManagement* static_management(int id) const { return static_managements_.Find(id); }
    const RowMap<StaticManagement>::ById& static_managements() const { return static_managements_.by_id(); }
    void CopyFrom(const StaticManagement* edited);  // the objectives, into the row of the same id

private:
    RowMap<StaticManagement> static_managements_;
};
