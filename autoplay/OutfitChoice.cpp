/*
 * Chooses clothes for the current order by trying the owned garments slot by slot and keeping each
 * change that improves the whole outfit. An outfit is boiled down to one number, its flaw, which a
 * pleasing taste makes small and the other taste makes large. A normal order is composed twice,
 * with a dress and with two pieces, and the better result is turned into menu items. Without an
 * order there is nothing to measure, so another dress will do.
 */
#include "autoplay/OutfitChoice.h"

#include <algorithm>
#include <cstdlib>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/Screen/Play/Game/Dressing.h"

namespace {

using Slots = std::vector<EClothSubType>;

struct Option {
    MenuItem item;
    int value;  // coins, or points
    bool fits;  // what the customer has asked for
};
using Outfit = std::vector<Option>;

ClothList::Clothes Owned(EClothSubType slot) {
    ClothList::Clothes owned;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeUnlockClothes(slot, owned);
    return owned;
}

// In a level the value is the score under its theme and everything fits. Otherwise it is the price
// in coins, and a garment fits by being on a special order's list or by sharing a normal order's
// theme.
Option Judge(const GameDressMission& order, const ClothInfo& cloth, MenuItem item) {
    const StaticDressMission& wish = Dressing::row_of(order);
    const StaticCloth& row = *cloth.static_cloth();
    if (order.mission_mode_type() == kDressModeLevel)
        return {item, cloth.GetScore(wish.theme(), Dressing::level()->IsRecommend(row.id())), true};
    const int price = cloth.GetShopItemInfo()->GetEconomyInfo()->GetProduce(kWealthCoin);
    return {item, price,
            order.IsSpecialMission() ? wish.exist_parm(row.id()) : row.theme_type() == wish.theme()};
}

// Lower is better.
long Flaw(const GameDressMission& order, const Outfit& outfit) {
    constexpr long kMisfit = 1000000;
    long value = 0, misfits = 0;
    for (const Option& option : outfit) {
        value += option.value;
        misfits += option.fits ? 0 : 1;
    }
    if (order.mission_mode_type() == kDressModeLevel) return -value;
    const long over = value - order.mission_objective();
    // A misfit outweighs the price, and more than a fifth over the objective outweighs small
    // differences. With an objective of 1000, a sum of 1100 gives 100, 700 gives 300 and 1300
    // gives 500300, while one misfit at exactly 1000 gives 1000000.
    return misfits * kMisfit + (over * 5 > order.mission_objective() ? kMisfit / 2 : 0) + std::abs(over);
}

bool IsBetter(const GameDressMission& order, Taste taste, const Outfit& one, const Outfit& other) {
    return taste == Taste::kPleasing ? Flaw(order, one) < Flaw(order, other)
                                     : Flaw(order, one) > Flaw(order, other);
}

// Slot by slot, and all of them once more now that the sum is known.
Outfit Compose(const GameDressMission& order, Taste taste, Slots slots) {
    // Slots with nothing to wear go first, because the next loop takes the front garment of each
    // one that is left.
    std::erase_if(slots, [](EClothSubType slot) { return Owned(slot).empty(); });
    Outfit outfit;
    for (const EClothSubType slot : slots)
        outfit.push_back(Judge(order, *Owned(slot).front(), {slot, 0}));
    // Three slots are tried in the order 0, 1, 2, 0, 1, 2. In the first round the later slots
    // still hold their first garment, so early choices rest on a provisional sum. With no slots
    // the loop doesn't run, and nothing is divided by 0.
    for (size_t turn = 0; turn < 2 * slots.size(); ++turn) {
        const size_t index = turn % slots.size();
        Outfit tried = outfit;
        int position = 0;
        for (const ClothInfo* cloth : Owned(slots[index])) {
            // The position counts every owned garment, better or not, so that it stays the index
            // in the slot's list. On a tie the earlier garment stays.
            tried[index] = Judge(order, *cloth, {slots[index], position++});
            if (IsBetter(order, taste, tried, outfit)) outfit = tried;
        }
    }
    return outfit;
}

// A whole outfit has a dress or two pieces, and in a level everything else counts too.
std::vector<Slots> WaysToDress(const GameDressMission& order, Taste taste) {
    Slots others;
    // Special orders, and levels that are to be pleased, fill each slot that the order allows.
    // Elsewhere only shoes are added.
    const bool all = !order.IsNormalMission() ||
                     (order.mission_mode_type() == kDressModeLevel && taste == Taste::kPleasing);
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        if (all ? !order.IsClothTypeLimit(slot) : slot == kClothShoes) others.push_back(slot);
    if (!order.IsNormalMission()) return {others};
    // Tops, dresses and what lies between them in the enumeration are taken out here, since the
    // two ways below bring their own.
    std::erase_if(others, [](EClothSubType slot) { return slot >= kClothTop && slot <= kClothDress; });
    std::vector<Slots> ways{{kClothDress}, {kClothTop, kClothBottom}};
    for (Slots& way : ways)
        way.insert(way.end(), others.begin(), others.end());
    return ways;
}

// Takes the first owned dress that she isn't wearing, so that putting it on changes something.
MenuItem AnotherDress() {
    const ClothList::Clothes dresses = Owned(kClothDress);
    const auto other = std::ranges::find_if(
        dresses, [](const ClothInfo* dress) { return !RequiredPlayer()->ExistRoleClothInfo(dress); });
    return {kClothDress, static_cast<int>(other - dresses.begin())};
}

}  // namespace

std::vector<MenuItem> OutfitFor(Taste taste) {
    if (!Dressing::has_order()) return {AnotherDress()};
    const GameDressMission* order = Dressing::order();
    if (!order) return {};
    Outfit best;
    for (const Slots& slots : WaysToDress(*order, taste))
        if (const Outfit outfit = Compose(*order, taste, slots);
            best.empty() || IsBetter(*order, taste, outfit, best))
            best = outfit;
    std::vector<MenuItem> items;
    for (const Option& option : best)
        items.push_back(option.item);
    return items;
}
