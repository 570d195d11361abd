#pragma once
#include <functional>
#include <optional>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/WealthPackage.h"

class EconomyInfo;
class ShopItemInfo;
class StaticShopItem;

// Charges and pays the player. What is taken and what is given change in one frame; panels and counters
// follow, and done runs when the player has seen them. Empty callbacks are fine. A player who can't pay is
// shown the store.
class EconomyManager : public engine::Ref {
public:
    using Callback = std::function<void()>;
    static constexpr int kReplayStamps = 2;

    void InitEconomyManager() {}
    void ClearEconomyManager() {
        ForgetPrepaid();
        level_pay_.reset();
    }
    void EconomyTick(float dt) {}

    // Paying a row of the economy table, and giving an item for nothing.
    void ProduceEconomy(EGameEconomyId id, Callback done, bool pop_ad);
    void ProduceEconomyForSubstituteCoin(Callback done);
    void ProduceEconomyForSubstituteGem(EGameEconomyId id, Callback done);
    void ProduceEconomyForSubstituteGem(Callback done);
    bool ProduceEconomyForShopItem(ShopItemInfo* item, Callback done);
    bool ProduceEconomyForShopItem(EShopItemId id, Callback done);

    // Unlocks a shop item in the way its row asks for. True when it was unlocked before: done has run. From a
    // point in the world that isn't the origin, new items sparkle. Paid runs in the frame in which the price
    // is taken, done when the player has seen the item.
    bool ConsumeEconomyForShop(EShopItemId id, Callback done, Callback cancel, engine::Vec2 from,
                               Callback paid = nullptr);
    // The clothes shop chooses the currency. False only for an item without a price.
    bool ConsumeEconomyForCoin(EShopItemId id, Callback done, Callback cancel, engine::Vec2 from);
    bool ConsumeEconomyForStamp(EShopItemId id, Callback done, Callback cancel, engine::Vec2 from);
    void PurchaseForShopItem(EShopItemId id, Callback done, Callback cancel);  // a currency pack

    // Earnings. A turnover tier or an achievement with nothing to claim does not run done.
    void ProduceEconomyForCurGuest(Callback done);
    void ProduceEconomyForResult(int stars, Callback done);
    // Books at once all that those two would. The next call of each then only shows its part, and until then
    // the player isn't to see it.
    void PrepayCurGuest(int stamps);
    void ForgetPrepaid() { prepaid_ = {}; }  // those calls won't come
    int UnshownPay() const { return prepaid_.coins ? prepaid_.pay : 0; }
    WealthPackage ShownWallet() const;
    void ProduceEconomyForCurLevel(int level_id, int times, Callback done);
    void PrepayCurLevel(int level_id, int times);  // likewise, coins and garment
    void ProduceEconomyForChapterSReward(int reward, Callback done);
    void ProduceEconomyForTurnoverReward(EDayTurnoverType tier, Callback done);
    void ProduceEconomyForCurRoom(Callback done);
    void ProduceEconomyForRoom(EGameRoomType room, Callback done);
    void ProduceEconomyForCurMission(Callback done);
    void ProduceEconomyForMission(EGameMissionType task, Callback done);
    void GetDayWorkGift(EDayWorkType task, Callback done);
    void GetAchievementReward(EAchievementType achievement, Callback done);

    // Gifts. Where a video is offered and the player closes the offer, done does not run.
    void GetRegularGift(Callback done);   // before it is due, a video makes it due
    void GetOnlineReward(Callback done);  // done only when it was paid
    bool GetGiftReward(Callback done);    // both false when there is nothing to be had
    bool GetOfferReward(Callback done);
    void CheckOfferReward(Callback done);
    void SharedGetReward(Callback done);

    // A summon runs done with or without customers; the others only when the player has paid or watched.
    void SummonGuestsForFree(Callback done);
    void SummonGuestsForBuy(Callback done);
    void GameReplayForFree(Callback done);
    void GameReplayForBuy(Callback done);
    void ChangePlayerNameForStamp(Callback done);

    bool IsShopItemUnlock(EShopItemId id) const;
    bool IsCurRoomLock() const;
    int GetEconomyIdFromObj(EGameObjectType type, int id) const;  // 0 when it has no row
    EconomyInfo* GetEconomyForRoom(EGameRoomType room) const;

private:
    // Booked, but not yet shown. Coins and stamps are what the caps have let into the wallet.
    struct Prepaid {
        std::optional<int> coins, stamps;
        int pay = 0;
    };
    struct LevelPay {
        int coins = 0, pay = 0;
        const StaticShopItem* garment = nullptr;
    };

    bool BookGuestPay();

    Prepaid prepaid_;
    std::optional<LevelPay> level_pay_;
};
