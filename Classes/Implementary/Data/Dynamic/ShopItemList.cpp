/*
 * Decides how shop items are paid for, unlocked and remembered. The lock state lives in each item,
 * while recorded_ids_ lists the lasting unlocks and is saved whenever it changes. Initialize loads
 * that list, creates the items and lays the list over their table defaults. Unlock chooses the
 * path by the row's limit type, and lasting unlocks run through UnlockForGood, which pays, marks
 * and records in that order.
 */
#include "Implementary/Data/Dynamic/ShopItemList.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

namespace {

constexpr EClothStarType kMostStars = 3;

// Some kinds are unlocked once the economy service has obtained what they ask for.
bool IsPaidElsewhere(EShopItemUnlockType type) {
    // Both ends belong to the range: 7 and 12 pass, 6 and 13 don't.
    return type >= 7 && type <= 12;
}

}  // namespace

bool ShopItemList::Initialize() {
    // Has to come before Reset, which reads the recorded ids.
    InitRecord();
    items_.Create();
    Reset();
    return true;
}

void ShopItemList::Reset() {
    for (const auto& item : items_)
        item->Reset();
    // Ids start at 1 and positions at 0, so id 5 is at position 4. Ids below 1 are skipped. This
    // runs after the loop above, which would otherwise lock these items again.
    for (const int id : recorded_ids_)
        if (ShopItemInfo* item = id > 0 ? items_.Find(id - 1) : nullptr) item->set_is_unlock(true);
}

bool ShopItemList::IsLock(EShopItemId id) const {
    const ShopItemInfo* item = shopitem_info(id);
    return !item || !item->is_unlock();
}

bool ShopItemList::Unlock(EShopItemId id) {
    ShopItemInfo* item = shopitem_info(id);
    if (!item || !item->has_row() || item->is_unlock()) return false;
    const StaticShopItem& row = *item->static_shop_item();
    switch (row.limit_type()) {
        case kLimitPermanent:
            if (row.unlock_type() == kUnlockCoin) return UnlockForCoin(id);
            if (row.unlock_type() == kUnlockGem) return UnlockForGem(id);
            // Null means that nothing is charged here; the item is just marked and recorded.
            return IsPaidElsewhere(row.unlock_type()) && UnlockForGood(id, nullptr);
        // Marked but not recorded, so the unlock ends with ResetTempUnlock and isn't restored from
        // the record.
        case kLimitTemporary:
            if (!Charge(row, &EconomyList::EconomyConsume)) return false;
            item->Unlock();
            return true;
        // Only pays and leaves the item locked, so the check for an unlocked item above doesn't
        // stop the next purchase.
        case kLimitConsumable:
            return Charge(row, &EconomyList::EconomyConsume);
        default:
            return false;
    }
}

bool ShopItemList::UnlockForCoin(EShopItemId id) {
    return UnlockForGood(id, &EconomyList::EconomyConsumeForCoin);
}

bool ShopItemList::UnlockForGem(EShopItemId id) {
    return UnlockForGood(id, &EconomyList::EconomyConsumeForGem);
}

// The caller chooses which EconomyList method pays. The amounts taken are dropped; only success
// counts.
bool ShopItemList::Charge(const StaticShopItem& item, Pay pay) {
    WealthPackage taken;
    return (UserInfo::SharedUserInfo()->GetEconomyList()->*pay)(item.economy_id(), taken);
}

bool ShopItemList::UnlockForGood(EShopItemId id, Pay pay) {
    ShopItemInfo* item = shopitem_info(id);
    if (!item || !item->has_row() || item->is_unlock()) return false;
    // Payment comes first, so a failed one leaves the item locked and unrecorded.
    if (pay && !Charge(*item->static_shop_item(), pay)) return false;
    item->Unlock();
    UpdateRecord(id);
    return true;
}

// Doesn't mark the item as new, unlike a purchase. With record false, an item not yet recorded
// falls back to its table state at the next Reset.
void ShopItemList::ForceUnlock(EShopItemId id, bool record) {
    ShopItemInfo* item = shopitem_info(id);
    if (!item) return;
    item->set_is_unlock(true);
    if (record) UpdateRecord(id);
}

void ShopItemList::Relock(EShopItemId id) {
    ShopItemInfo* item = shopitem_info(id);
    if (!item) return;
    item->set_is_unlock(false);
    // Without this the next Reset would unlock the item again from the record.
    RemoveRecord(id);
}

void ShopItemList::ResetTempUnlock() {
    for (const auto& item : items_.with_rows())
        if (item->static_shop_item()->limit_type() == kLimitTemporary) item->set_is_unlock(false);
}

ShopItemInfo* ShopItemList::GetObjLockShopItem(EGameObjectType type) const {
    for (const auto& item : items_.with_rows())
        if (item->static_shop_item()->obj_type() == type && !item->is_unlock()) return item;
    return nullptr;
}

// Sorts the locked garments of this unlock type by stars and draws from the first group that has
// some. With none at one star and four at two stars, it draws an index from 0 to 3 among those
// four.
ShopItemInfo* ShopItemList::GetLockTypeShopItem(EShopItemUnlockType type) const {
    std::vector<ShopItemInfo*> by_stars[kMostStars + 1];
    for (const auto& item : items_.with_rows()) {
        const StaticShopItem& row = *item->static_shop_item();
        if (row.unlock_type() != type || item->is_unlock() || row.obj_type() != kObjectCloth) continue;
        const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(row.obj_id());
        // The star count is used as an index into by_stars, so it has to be within 1 to 3. Group 0
        // stays empty.
        if (GAME_CHECK(cloth) && cloth->star_type() >= 1 && cloth->star_type() <= kMostStars)
            by_stars[cloth->star_type()].push_back(item);
    }
    for (const auto& found : by_stars)
        if (!found.empty()) return found[engine::Random::Between(0, static_cast<int>(found.size()) - 1)];
    return nullptr;
}

int ShopItemList::GetUnlockShopItemNum(EGameObjectType type) const {
    return static_cast<int>(std::ranges::count_if(items_.with_rows(), [type](const auto& item) {
        return item->static_shop_item()->obj_type() == type && item->is_unlock();
    }));
}

void ShopItemList::InitRecord() {
    recorded_ids_ = Utils::SplitStringToInt(Common::SharedRecord()->GetRecord(kRecordShopItems, "{}"), ",");
}

void ShopItemList::UpdateRecord(EShopItemId id) {
    // An id is not added twice, so RemoveRecord needs to erase just one match.
    if (IsRecordExistId(id)) return;
    recorded_ids_.push_back(id);
    SaveRecord();
}

void ShopItemList::RemoveRecord(EShopItemId id) {
    const auto found = std::ranges::find(recorded_ids_, id);
    if (found == recorded_ids_.end()) return;
    recorded_ids_.erase(found);
    SaveRecord();
}

bool ShopItemList::IsRecordExistId(int id) const {
    return std::ranges::find(recorded_ids_, id) != recorded_ids_.end();
}

void ShopItemList::SaveRecord() const {
    Common::SharedRecord()->SetRecord(kRecordShopItems, Utils::IntToSplitString(recorded_ids_, ","));
}
