/*
 * Holds the orders, each with a kind, a list of numbers and a theme. The numbers have no meaning
 * of their own: the kind has to be read first to know what they stand for. The table finds an
 * order by id or, for orders of one special kind, by the garment they name.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// What an order asks of an outfit.
class StaticDressMission : public StaticEvent {
public:
    static StaticDressMission* Create(int id = 0) { return CreateRow<StaticDressMission>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EDressMissionSubType sub_type() const { return sub_type_; }
    // Clothing slots or cloth ids, as the kind says.
    const std::vector<int>& parms() const { return parms_; }
    EClothThemeType theme() const { return theme_; }

    int parm(int index) const;
    int parm_size() const { return static_cast<int>(parms_.size()); }
    // A plain linear search for the value, whatever the kind of the order is.
    bool exist_parm(int value) const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_sub_type(EDressMissionSubType type) { sub_type_ = type; }
    void set_parms(std::vector<int> parms) { parms_ = std::move(parms); }
    void set_theme(EClothThemeType theme) { theme_ = theme; }

private:
    int id_ = 0;
    std::string name_;
    EDressMissionSubType sub_type_ = 0;
    std::vector<int> parms_;
    EClothThemeType theme_ = 0;
};

class StaticDressMissionTbl : public StaticData {
public:
    static StaticDressMissionTbl* SharedStaticDressMissionTbl();

    bool Load(const std::string& path);
    void Clear() { static_dress_missions_.Clear(); }

    const StaticDressMission* static_dress_mission(int id) const { return static_dress_missions_.Find(id); }
    const RowMap<StaticDressMission>::ById& static_dress_missions() const {
        return static_dress_missions_.by_id();
    }
    // Takes the garment counted from 0 and adds the 1 itself, so callers must not. Null means that
    // no order names it.
    const StaticDressMission* GetSpecialMission(
        EClothType cloth) const;  // the first order that names the garment

private:
    RowMap<StaticDressMission> static_dress_missions_;
};
