/*
 * Loads the settings of the weighted draws into the shared table, each column through one setter
 * of GameRandom.
 */
#include "Implementary/Data/Static/GameRandomTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

GameRandomTbl* GameRandomTbl::SharedGameRandomTbl() {
    static GameRandomTbl table;
    return &table;
}

bool GameRandomTbl::Load(const std::string& path) {
    // The rows are numbered by the column ClassID here, where the other tables of this group use
    // ID.
    return LoadRows(path, "ClassID", game_random_tbl_,
                    {
                        Key("Name", &GameRandom::set_name),
                        Key("Group", &GameRandom::set_group_type),
                        Key("WeightMin", &GameRandom::set_weight_min),
                        Key("WeightMax", &GameRandom::set_weight_max),
                        Key("WeightConsume", &GameRandom::set_weight_consume),
                        Key("WeightDefault", &GameRandom::set_weight_default),
                    });
}
