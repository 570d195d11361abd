/*
 * Holds amounts of two currencies, each with a side that is paid and a side that is received, so
 * that one row can describe a price, a payout or an exchange. Rows are keyed by the column
 * "ClassID" and shared by all readers through the table.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// The app's id in the store.
inline constexpr char kPackageId[] = "com.corvanel.game";

// A price or a payout in coins and stamps.
class StaticEconomy : public engine::Ref {
public:
    static StaticEconomy* Create(int id = 0) { return CreateRow<StaticEconomy>(id); }

    int cls_id() const { return id_; }
    const std::string& name() const { return name_; }
    EEconomySubType type() const { return type_; }
    int consume_coin() const { return consume_coin_; }
    int produce_coin() const { return produce_coin_; }
    int consume_gem() const { return consume_gem_; }  // stamps
    int produce_gem() const { return produce_gem_; }

    // Derived from the row's id alone, so renumbering rows changes which product is bought. Test
    // for an empty result before passing it to the store.
    std::string GetPurchaseKey() const;  // the store's product id of a currency pack, else ""

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_type(EEconomySubType type) { type_ = type; }
    void set_consume_coin(int coin) { consume_coin_ = coin; }
    void set_produce_coin(int coin) { produce_coin_ = coin; }
    void set_consume_gem(int gem) { consume_gem_ = gem; }
    void set_produce_gem(int gem) { produce_gem_ = gem; }

private:
    int id_ = 0;
    std::string name_;
    EEconomySubType type_ = 0;
    // Amounts start at 0, so a currency that a row does not use costs and pays nothing.
    int consume_coin_ = 0;
    int produce_coin_ = 0;
    int consume_gem_ = 0;
    int produce_gem_ = 0;
};

class StaticEconomyTbl : public StaticData {
public:
    static StaticEconomyTbl* SharedStaticEconomyTbl();

    bool Load(const std::string& path);
    void Clear() { static_economy_tbl_.Clear(); }

    const StaticEconomy* static_economy(int id) const { return static_economy_tbl_.Find(id); }
    const RowMap<StaticEconomy>::ById& static_economy_tbl() const { return static_economy_tbl_.by_id(); }

private:
    RowMap<StaticEconomy> static_economy_tbl_;
};
