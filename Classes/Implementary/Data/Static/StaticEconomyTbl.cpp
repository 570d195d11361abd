#include "Implementary/Data/Static/StaticEconomyTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticEconomyTbl* StaticEconomyTbl::SharedStaticEconomyTbl() {
    static StaticEconomyTbl table;
    return &table;
}

bool StaticEconomyTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_economy_tbl_,
                    {
                        Key("Name", &StaticEconomy::set_name),
                        Key("Type", &StaticEconomy::set_type),
                        Key("ConsumeCoin", &StaticEconomy::set_consume_coin),
                        Key("ProduceCoin", &StaticEconomy::set_produce_coin),
                        Key("ConsumeGem", &StaticEconomy::set_consume_gem),
                        Key("ProduceGem", &StaticEconomy::set_produce_gem),
                    });
}
