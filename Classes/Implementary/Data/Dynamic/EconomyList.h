#pragma once
#include "Implementary/Data/Dynamic/EconomyInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/WealthPackage.h"

// The wallet, and every price and reward.
class EconomyList {
public:
    bool Initialize();
    void Clear() { economies_.Clear(); }
    void Reset();

    EconomyInfo* GetEconomyInfo(EGameEconomyId id) const;  // null when there is none
    WealthPackage user_economy() const { return wallet_; }
    bool IsUserCoinFull() const;
    bool IsUserGemFull() const;

    // Both give what the caps let in.
    WealthPackage EconomyProduce(EGameEconomyId id);
    void EconomyForceProduce(const WealthPackage& amounts);

    // What is taken comes back below 0. This one charges each currency that covers its part, and fails only
    // when both fall short.
    bool EconomyConsume(EGameEconomyId id, WealthPackage& taken);
    bool EconomyConsumeForCoin(EGameEconomyId id, WealthPackage& taken);
    bool EconomyConsumeForGem(EGameEconomyId id, WealthPackage& taken);
    bool EconomyForceConsume(const WealthPackage& amounts);  // all or nothing

    void SetRecordUserEconomy();
    int GetRecordUserEconomy(EWealthType type) const;

    // Bought currency packs count towards a game without ads.
    void AddPurchaseSum(EGameEconomyId id);
    void ReadPurchaseSum();
    void SavePurchaseSum();
    void CheckNOADS();
    bool CheckAllPurchase() { return false; }

private:
    WealthPackage Pay(const WealthPackage& amounts);

    WealthPackage wallet_;
    int purchase_sum_ = 0;
    FixedList<EconomyInfo, 517> economies_;
};
