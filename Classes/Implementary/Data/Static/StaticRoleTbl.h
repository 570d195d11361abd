#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A body with its movements and sounds.
class StaticRole : public StaticEvent {
public:
    static StaticRole* Create(int id = 0) { return CreateRow<StaticRole>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EGameRandomId random_id() const { return random_id_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }

    EAniId ani_id(ERoleAniType type) const;
    EAudioId audio_id(ERoleAudioType type) const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_audio(std::vector<int> audio) { audio_ = std::move(audio); }
    void set_ani(std::vector<int> ani) { ani_ = std::move(ani); }
    void set_random_id(EGameRandomId id) { random_id_ = id; }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    std::vector<int> audio_;
    std::vector<int> ani_;
    EGameRandomId random_id_ = 0;
    EShopItemId shop_item_id_ = 0;
};

class StaticRoleTbl : public StaticData {
public:
    static StaticRoleTbl* SharedStaticRoleTbl();

    bool Load(const std::string& path);
    void Clear() { static_roles_.Clear(); }

    const StaticRole* static_role(int id) const { return static_roles_.Find(id); }
    const RowMap<StaticRole>::ById& static_roles() const { return static_roles_.by_id(); }

private:
    RowMap<StaticRole> static_roles_;
};
