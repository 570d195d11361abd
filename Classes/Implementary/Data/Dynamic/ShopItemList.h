#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/ShopItemInfo.h"

class EconomyList;
struct WealthPackage;

// What the player owns of everything that can be bought or unlocked.
class ShopItemList {
public:
    bool Initialize();
    void Clear() { items_.Clear(); }
    void Reset();  // to what is recorded

    ShopItemInfo* shopitem_info(EShopItemId id) const { return items_.Get(id - 1); }
    bool IsLock(EShopItemId id) const;

    // Each pays first; false when nothing was unlocked.
    bool Unlock(EShopItemId id);
    bool UnlockForCoin(EShopItemId id);
    bool UnlockForGem(EShopItemId id);
    void ForceUnlock(EShopItemId id, bool record);  // without payment
    void Relock(EShopItemId id);
    void ResetTempUnlock();

    ShopItemInfo* GetObjLockShopItem(EGameObjectType type) const;
    // A random garment among those with the fewest stars, up to 3.
    ShopItemInfo* GetLockTypeShopItem(EShopItemUnlockType type) const;
    int GetUnlockShopItemNum(EGameObjectType type) const;

    // The items unlocked for good.
    void InitRecord();
    void UpdateRecord(EShopItemId id);
    void RemoveRecord(EShopItemId id);
    bool IsRecordExistId(int id) const;

private:
    using Pay = bool (EconomyList::*)(EGameEconomyId price, WealthPackage& taken);
    static bool Charge(const StaticShopItem& item, Pay pay);
    bool UnlockForGood(EShopItemId id, Pay pay);  // null: nothing to pay
    void SaveRecord() const;

    FixedList<ShopItemInfo, 556> items_;
    std::vector<int> recorded_ids_;  // oldest first
};
