/*
 * Keeps the tools and opens them, one at a time or all at once.
 */
#include "Implementary/Data/Dynamic/PropList.h"

#include "Implementary/Data/Dynamic/UserInfo.h"

PropList* PropList::GetPropList() {
    static PropList list;
    return &list;
}

bool PropList::Initialize() {
    items_.Create();
    return true;
}

void PropList::Reset() {
    for (const auto& item : items_)
        item->Reset();
}

void PropList::Check() {
    GAME_CHECK(items_.is_created());
    for (const auto& item : items_)
        item->set_is_lock(false);
}

// Opens the first locked tool in list order, so repeated calls work through the list.
PropInfo* PropList::UnlockOneItem() {
    for (const auto& item : items_) {
        if (!item->is_lock()) continue;
        item->set_is_lock(false);
        return item;
    }
    return nullptr;
}

void PropList::PropEconomyForceUnlock() {
    // Tools without a row are passed over, since their static_prop would be null.
    for (const auto& item : items_.with_rows())
        UserInfo::SharedUserInfo()->GetShopItemList()->ForceUnlock(item->static_prop()->shop_item_id(), true);
}
