/*
 * Looks up a decoration's picture, shop item and price for the shop grade the player has now, so
 * the results change when the grade does. Collecting sets a flag and saves the whole list, because
 * the decorations share one record.
 */
#include "Implementary/Data/Dynamic/DecorateInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

namespace {

int GradeIndex() {
    // Levels start at 1, the columns of the row at 0.
    return UserInfo::SharedUserInfo()->GetPlayerInfo()->cur_tessaray_level() - 1;
}

}  // namespace

bool DecorateInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticDecorateTbl::SharedStaticDecorateTbl()->static_decorate(id)),
                      "static_decorate_ is null !");
}

void DecorateInfo::Reset() {
    is_collect_ = false;
    // Locks the item of the grade held at the time of the call, so it matters whether the level
    // has been raised before.
    if (has_row()) UserInfo::SharedUserInfo()->GetShopItemList()->Relock(GetCurDecorateShopItemID());
}

bool DecorateInfo::Collect() {
    if (is_collect_) return false;
    is_collect_ = true;
    UserInfo::SharedUserInfo()->GetDecorateList()->SaveDecorationInfo();
    return true;
}

ETextureId DecorateInfo::GetCurDecorateResID() const {
    return row().res_id(GradeIndex());
}

EShopItemId DecorateInfo::GetCurDecorateShopItemID() const {
    return row().shop_item_id(GradeIndex());
}

int DecorateInfo::GetCurDecorateEconomyCost() const {
    const ShopItemInfo* item =
        UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(GetCurDecorateShopItemID());
    const EconomyInfo* price = item ? item->GetEconomyInfo() : nullptr;
    // A missing item or price fails the check and costs 0.
    return GAME_CHECK(price) ? price->GetConsume(kWealthGem) : 0;
}
