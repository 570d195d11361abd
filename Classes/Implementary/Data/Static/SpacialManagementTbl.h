/*
 * Describes special customers and the table that keeps them by id. Loading fills the rows through
 * their setters; afterwards the table hands them out as const pointers, and CopyFrom is its one
 * way to change a row already loaded.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;
class Story;

// A special customer. The lists hold one entry per order, in playing order.
class SpacialManagement : public StaticEvent {
public:
    static SpacialManagement* Create(int id = 0) { return CreateRow<SpacialManagement>(id); }

    int id() const { return id_; }
    EStringId name_id() const { return name_id_; }
    EStringId describe_id() const { return describe_id_; }
    ETextureId icon_id() const { return icon_id_; }
    const std::vector<int>& dress_mission_ids() const { return dress_mission_ids_; }
    const std::vector<int>& missions_objective() const { return missions_objective_; }

    // For this and the next three getters a result of 0 can mean a bad index as well as a stored
    // 0.
    int guest_mission_id(int index) const;
    EStringId guest_mission_tips_id(int index) const;
    int guest_mission_character_id(int index) const;
    int guest_mission_objective(int index) const;
    const Story* guest_mission_story(int index) const;

    std::string GetName() const;
    std::string GetDescribe() const;
    const StaticRes* GetIconRes() const;
    std::string mission_objectives_str() const;  // in the form of the table file

    // The table files a row under a separate copy of its id, so changing the id of a row already
    // added doesn't move it to another place.
    void set_id(int id) { id_ = id; }
    void set_name_id(EStringId id) { name_id_ = id; }
    void set_describe_id(EStringId id) { describe_id_ = id; }
    void set_icon_id(ETextureId id) { icon_id_ = id; }
    void set_dress_mission_ids(std::vector<int> ids) { dress_mission_ids_ = std::move(ids); }
    void set_tips_ids(std::vector<int> ids) { tips_ids_ = std::move(ids); }
    void set_character_ids(std::vector<int> ids) { character_ids_ = std::move(ids); }
    void set_story_ids(std::vector<int> ids) { story_ids_ = std::move(ids); }
    void set_missions_objective(std::vector<int> objective) { missions_objective_ = std::move(objective); }

private:
    int id_ = 0;
    EStringId name_id_ = 0;
    EStringId describe_id_ = 0;
    ETextureId icon_id_ = 0;
    // Entry i of this list and of the four below belongs to the same order. The setters replace
    // one list at a time, so whoever changes the number of orders has to change all five.
    std::vector<int> dress_mission_ids_;
    std::vector<int> tips_ids_;
    std::vector<int> character_ids_;
    std::vector<int> story_ids_;
    std::vector<int> missions_objective_;
};

class SpacialManagementTbl : public StaticData {
public:
    static SpacialManagementTbl* SharedSpacialManagementTbl();

    bool Load(const std::string& path);
    // Lets go of the replaced rows as well as the current ones. Pointers obtained earlier must not
    // be used afterwards unless their holder has retained the row.
    void Clear() { static_managements_.Clear(); }

    // Gives nullptr for an id that has no row.
    const SpacialManagement* spacial_management(int id) const { return static_managements_.Find(id); }
    const RowMap<SpacialManagement>::ById& static_managements() const { return static_managements_.by_id(); }
    void CopyFrom(const SpacialManagement* edited);  // the objectives, into the row of the same id

private:
    RowMap<SpacialManagement> static_managements_;
};
