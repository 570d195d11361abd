/*
 * Reads prices and rewards from an economy row, one currency at a time. Coin prices pass through
 * the course discount, while stamp prices and rewards come straight from the row. An unknown
 * currency gives 0.
 */
#include "Implementary/Data/Dynamic/EconomyInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"

namespace {

// Courses count from 0, so this is the second one.
constexpr ECourseGradeType kPriceCourse = 1;

}  // namespace

bool EconomyInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticEconomyTbl::SharedStaticEconomyTbl()->static_economy(id)),
                      "coin_data_ is null !");
}

int EconomyInfo::GetConsume(EWealthType type) const {
    if (type == kWealthCoin) return LoweredByCourse(row().consume_coin(), kPriceCourse);
    return type == kWealthGem ? row().consume_gem() : 0;
}

int EconomyInfo::GetProduce(EWealthType type) const {
    if (type == kWealthCoin) return row().produce_coin();
    return type == kWealthGem ? row().produce_gem() : 0;
}

bool EconomyInfo::IsRepeatConsume() const {
    return row().type() == 7 || row().type() == 8;
}
