/*
 * Keeps the slot and attachment names of the character skeleton in rows, each marked with a type
 * by which rows can be gathered. Several rows may share a type, while an id leads to one row at
 * most.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// One slot of the character skeleton and the attachment whose picture changes with the clothes.
class SpineFormation : public engine::Ref {
public:
    static SpineFormation* Create(int id = 0) { return CreateRow<SpineFormation>(id); }

    int cls_id() const { return id_; }
    ESpineFormationSubType type() const { return type_; }
    const std::string& slot_name() const { return slot_name_; }
    const std::string& attachment_name() const { return attachment_name_; }

    void set_id(int id) { id_ = id; }
    void set_type(ESpineFormationSubType type) { type_ = type; }
    void set_slot_name(std::string name) { slot_name_ = std::move(name); }
    void set_attachment_name(std::string name) { attachment_name_ = std::move(name); }

private:
    int id_ = 0;
    ESpineFormationSubType type_ = 0;
    std::string slot_name_;
    std::string attachment_name_;
};

class SpineFormationTbl : public StaticData {
public:
    static SpineFormationTbl* SharedSpineFormationTbl();

    bool Load(const std::string& path);
    void Clear() { static_formations_.Clear(); }

    // Gives nullptr for an unknown id.
    const SpineFormation* static_formation(int id) const { return static_formations_.Find(id); }
    // Refers to the table's own list, not to a copy, so adding or clearing rows while walking
    // through it would break the walk.
    const RowMap<SpineFormation>::ById& static_formations() const { return static_formations_.by_id(); }
    // The pointers put in the list remain the table's: they are good until Clear, unless the
    // caller retains the rows.
    void GetSubTypeFormations(ESpineFormationSubType type,
                              std::vector<const SpineFormation*>& formations) const;  // appends

private:
    RowMap<SpineFormation> static_formations_;
};
