#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A fixed piece of scenery of the shop room.
class StaticSurrounding : public engine::Ref {
public:
    static StaticSurrounding* Create(int id = 0) { return CreateRow<StaticSurrounding>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }

    ETextureId res_id(int index) const;  // by shop grade - 1

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_res_ids(std::vector<int> ids) { res_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::string name_;
    std::vector<int> res_ids_;
};

class StaticSurroundingTbl : public StaticData {
public:
    static StaticSurroundingTbl* SharedStaticSurroundingTbl();

    bool Load(const std::string& path);
    void Clear() { static_surroundings_.Clear(); }

    const StaticSurrounding* static_surrounding(int id) const { return static_surroundings_.Find(id); }
    const RowMap<StaticSurrounding>::ById& static_surroundings() const {
        return static_surroundings_.by_id();
    }

private:
    RowMap<StaticSurrounding> static_surroundings_;
};
