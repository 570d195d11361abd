/*
 * Loads prices and payouts, and builds the store's product id for the few rows that are sold for
 * money.
 */
#include "Implementary/Data/Static/StaticEconomyTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

std::string StaticEconomy::GetPurchaseKey() const {
    // The range is fixed in code, not read from the table: id 3 gives the package id followed by
    // ".free.item3", while 0 and 7 give an empty string.
    const bool on_sale = id_ >= 1 && id_ <= 6;
    return on_sale ? std::string(kPackageId) + ".free.item" + std::to_string(id_) : "";
}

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
