/*
 * Works out which garments to buy for a customer or a level, and whether a purse can pay for them.
 * The WishesFor functions leave out what she owns; their lists then go to SetAsideFor, which
 * charges them to the caller's purse.
 */
#include "autoplay/CareerWishes.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/Screen/Play/Game/Dressing.h"

namespace {

bool IsOwned(const ClothInfo* cloth) {
    return cloth->GetShopItemInfo()->is_unlock();
}

WealthPackage PriceOf(const ClothInfo* cloth) {
    const EconomyInfo* price = cloth->GetShopItemInfo()->GetEconomyInfo();
    return {price->GetConsume(kWealthCoin), price->GetConsume(kWealthGem)};
}

ClothList::Clothes ByIds(const std::vector<int>& ids) {
    ClothList::Clothes clothes;
    // Ids count from 1 and cloth() from 0.
    for (const int id : ids)
        clothes.push_back(AllClothes().cloth(id - 1));
    return clothes;
}

// Any one of them will do. Stamps are dearer than coins.
void WishForOne(const ClothList::Clothes& choice, Wishes& wishes) {
    if (choice.empty() || std::ranges::any_of(choice, IsOwned)) return;
    // Pairs compare gems first and coins only on a tie: 0 gems and 900 coins win over 1 gem and
    // 100 coins.
    wishes.push_back(std::ranges::min(choice, {}, [](const ClothInfo* cloth) {
        return std::pair{PriceOf(cloth).gem, PriceOf(cloth).coin};
    }));
}

}  // namespace

Wishes WishesFor(const GameGuest& customer) {
    const GameDressMission& order = *customer.current_mission();
    const StaticDressMission& row = Dressing::row_of(order);
    Wishes wishes;
    // A normal order takes one dress and one pair of shoes of its theme; for others the row lists
    // the slots.
    for (const EClothSubType slot :
         order.IsNormalMission() ? std::vector<EClothSubType>{kClothDress, kClothShoes} : row.parms()) {
        ClothList::Clothes of_theme;
        AllClothes().GetThemeTypeCloth(slot, row.theme(), of_theme);
        WishForOne(of_theme, wishes);
    }
    return wishes;
}

Wishes WishesFor(const LevelInfo& level) {
    Wishes wishes;
    for (const ClothInfo* cloth : ByIds(level.static_level()->recommend_cloth_ids()))
        if (!IsOwned(cloth)) wishes.push_back(cloth);
    return wishes;
}

bool SetAsideFor(const Wishes& wishes, WealthPackage& purse) {
    const LevelList* levels = User().GetLevelList();
    // Sums are taken from a copy, so a false result leaves the caller's purse untouched.
    WealthPackage left = purse;
    for (const ClothInfo* cloth : wishes) {
        // Levels still to pass for this star type mean that the shop doesn't sell it yet.
        if (!levels->GetShopLevelToPass(cloth->static_cloth()->star_type()).empty()) return false;
        left.coin -= PriceOf(cloth).coin;
        left.gem -= PriceOf(cloth).gem;
    }
    if (left.coin < 0 || left.gem < 0) return false;
    purse = left;
    return true;
}
