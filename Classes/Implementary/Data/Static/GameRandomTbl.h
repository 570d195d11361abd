/*
 * Holds the fixed settings of the weighted draws, one GameRandom per id, with its group and four
 * weights. GameRandomTbl loads the rows and gives them out as const, so a draw can read its limits
 * but can't count in them. The weight that goes down with use is therefore not a field of the row,
 * and its user has to keep it elsewhere.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A counter of the weighted draws: each use takes from its weight, and below the minimum it triggers.
class GameRandom : public engine::Ref {
public:
    static GameRandom* Create(int id = 0) { return CreateRow<GameRandom>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EGameRandomGroupType group_type() const { return group_type_; }
    int weight_min() const { return weight_min_; }
    int weight_max() const { return weight_max_; }
    int weight_consume() const { return weight_consume_; }
    int weight_default() const { return weight_default_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_group_type(EGameRandomGroupType type) { group_type_ = type; }
    // The four weights are independent: each setter stores its number as given and neither clamps
    // it nor adjusts the others.
    void set_weight_min(int weight) { weight_min_ = weight; }
    void set_weight_max(int maximum) { weight_max_ = maximum; }
    void set_weight_consume(int weight) { weight_consume_ = weight; }
    void set_weight_default(int weight) { weight_default_ = weight; }

private:
    int id_ = 0;
    std::string name_;
    EGameRandomGroupType group_type_ = 0;
    int weight_min_ = 0;
    int weight_max_ = 0;
    int weight_consume_ = 0;
    int weight_default_ = 0;
};

class GameRandomTbl : public StaticData {
public:
    static GameRandomTbl* SharedGameRandomTbl();

    bool Load(const std::string& path);
    void Clear() { game_random_tbl_.Clear(); }

    const GameRandom* game_random(int id) const { return game_random_tbl_.Find(id); }
    const RowMap<GameRandom>::ById& game_random_tbl() const { return game_random_tbl_.by_id(); }

private:
    RowMap<GameRandom> game_random_tbl_;
};
