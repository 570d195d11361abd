#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A dressed person: a role with one garment and one make-up item per slot, 0 for nothing.
class RoleCharacter : public engine::Ref {
public:
    static RoleCharacter* Create(int id = 0) { return CreateRow<RoleCharacter>(id); }

    int cls_id() const { return id_; }
    const std::string& name() const { return name_; }
    int role_id() const { return role_id_; }
    const std::vector<int>& cloth_ids() const { return cloth_ids_; }
    const std::vector<int>& makeover_ids() const { return makeover_ids_; }

    int cloth_id(EClothSubType slot) const;
    int makeover_id(EMakeoverSubType slot) const;
    std::string cloth_ids_str() const;  // in the form of the table file
    std::string makeover_ids_str() const;

    void UpdateCloth(EClothSubType slot, int cloth_id);
    void UpdateMakeover(EMakeoverSubType slot, int makeover_id);

    // Turns make-up ids of the older numbering into today's; today's stay as they are.
    void Get20MakeoverIds() { Get20MakeoverIds(makeover_ids_); }
    static void Get20MakeoverIds(std::vector<int>& makeover_ids);

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_role_id(int id) { role_id_ = id; }
    void set_cloth_ids(std::vector<int> ids) { cloth_ids_ = std::move(ids); }
    void set_makeover_ids(std::vector<int> ids) { makeover_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::string name_;
    int role_id_ = 0;
    std::vector<int> cloth_ids_;
    std::vector<int> makeover_ids_;
};

class RoleCharacterTbl : public StaticData {
public:
    static RoleCharacterTbl* SharedRoleCharacterTbl();

    bool Load(const std::string& path);
    void Clear() { static_roles_character_.Clear(); }

    const RoleCharacter* static_role_character(int id) const { return static_roles_character_.Find(id); }
    const RowMap<RoleCharacter>::ById& static_roles_character() const {
        return static_roles_character_.by_id();
    }
    void CopyFrom(const RoleCharacter* edited);  // into the row of the same id, which keeps its identity

private:
    RowMap<RoleCharacter> static_roles_character_;
};
