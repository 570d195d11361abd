/*
 * Keeps the player's coins and stamps between zero and a cap and stores both after each payment or
 * charge. Prices and rewards come from the economy infos, found by id, and pass through small
 * helpers that cap what is added and refuse what the balance doesn't cover. Apart from the wallet,
 * a weighted sum of bought packs is kept, and ads are removed once it is high enough.
 */
#include "Implementary/Data/Dynamic/EconomyList.h"

#include <algorithm>
#include <cstdint>

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

namespace {

constexpr WealthPackage kWalletCap{999999, 9999};
constexpr WealthPackage kFirstWallet{500, 40};

// What each store pack counts towards a game without ads.
constexpr int kPackWeights[] = {1, 5, 30, 2, 10, 16};
// Pack 3 reaches it alone with 30, pack 2 needs two purchases at 5 each.
constexpr int kNoAdsSum = 10;

// Gives what was really added.
int AddCapped(int& balance, int amount, int cap) {
    // Amounts of 0 or less are ignored, so a payment can't lower the balance.
    if (amount <= 0) return 0;
    const int before = balance;
    // Added in 64 bits so that the sum can't overflow before the cap applies. With 999900 coins, a
    // payment of 500 stops at 999999 and 99 is given back.
    balance = static_cast<int>(std::min<int64_t>(int64_t{balance} + amount, cap));
    return balance - before;
}

// When the balance falls short, both it and taken stay as they were, so the caller's taken should
// start at 0.
bool Charge(int& balance, int price, int& taken) {
    if (balance < price) return false;
    balance -= price;
    taken = -price;
    return true;
}

}  // namespace

bool EconomyList::Initialize() {
    wallet_ = {GetRecordUserEconomy(kWealthCoin), GetRecordUserEconomy(kWealthGem)};
    // A new game gets its first wallet as the record's default. This catches a negative number
    // that was stored.
    if (wallet_.coin < 0) wallet_.coin = kFirstWallet.coin;
    if (wallet_.gem < 0) wallet_.gem = kFirstWallet.gem;
    ReadPurchaseSum();
    economies_.Create();
    return true;
}

void EconomyList::Reset() {
    for (const auto& economy : economies_)
        economy->Reset();
}

// Ids start at 1, the list at 0. An info whose row is missing counts as none, so callers can read
// prices from the result without a further check.
EconomyInfo* EconomyList::GetEconomyInfo(EGameEconomyId id) const {
    EconomyInfo* economy = economies_.Find(id - 1);
    return economy && economy->has_row() ? economy : nullptr;
}

bool EconomyList::IsUserCoinFull() const {
    return wallet_.coin >= kWalletCap.coin;
}

bool EconomyList::IsUserGemFull() const {
    return wallet_.gem >= kWalletCap.gem;
}

WealthPackage EconomyList::EconomyProduce(EGameEconomyId id) {
    const EconomyInfo* economy = GetEconomyInfo(id);
    return economy ? Pay({economy->GetProduce(kWealthCoin), economy->GetProduce(kWealthGem)})
                   : WealthPackage{};
}

void EconomyList::EconomyForceProduce(const WealthPackage& amounts) {
    Pay(amounts);
}

WealthPackage EconomyList::Pay(const WealthPackage& amounts) {
    const WealthPackage added{AddCapped(wallet_.coin, amounts.coin, kWalletCap.coin),
                              AddCapped(wallet_.gem, amounts.gem, kWalletCap.gem)};
    // Saves whenever something was to be added, even if the cap let none of it in.
    if (amounts.coin > 0 || amounts.gem > 0) SetRecordUserEconomy();
    return added;
}

bool EconomyList::EconomyConsume(EGameEconomyId id, WealthPackage& taken) {
    const EconomyInfo* economy = GetEconomyInfo(id);
    if (!GAME_CHECK(economy)) return false;
    // Both charges run before the result is judged; joined in one condition, the second could be
    // skipped.
    const bool coins_cover = Charge(wallet_.coin, economy->GetConsume(kWealthCoin), taken.coin);
    const bool gems_cover = Charge(wallet_.gem, economy->GetConsume(kWealthGem), taken.gem);
    if (!coins_cover && !gems_cover) return false;
    SetRecordUserEconomy();
    return true;
}

// Looks at the coin price alone; a stamp price in the same row isn't charged.
bool EconomyList::EconomyConsumeForCoin(EGameEconomyId id, WealthPackage& taken) {
    const EconomyInfo* economy = GetEconomyInfo(id);
    if (!economy || !Charge(wallet_.coin, economy->GetConsume(kWealthCoin), taken.coin)) return false;
    SetRecordUserEconomy();
    return true;
}

bool EconomyList::EconomyConsumeForGem(EGameEconomyId id, WealthPackage& taken) {
    const EconomyInfo* economy = GetEconomyInfo(id);
    if (!economy || !Charge(wallet_.gem, economy->GetConsume(kWealthGem), taken.gem)) return false;
    SetRecordUserEconomy();
    return true;
}

bool EconomyList::EconomyForceConsume(const WealthPackage& amounts) {
    // Both balances are tested before either is touched: a price of 50 coins and 6 stamps takes
    // nothing from a player with 100 coins and 5 stamps.
    if (wallet_.coin < amounts.coin || wallet_.gem < amounts.gem) return false;
    wallet_.coin -= amounts.coin;
    wallet_.gem -= amounts.gem;
    SetRecordUserEconomy();
    return true;
}

void EconomyList::SetRecordUserEconomy() {
    Common::SharedRecord()->SetRecord(kRecordCoins, wallet_.coin);
    Common::SharedRecord()->SetRecord(kRecordGems, wallet_.gem);
}

int EconomyList::GetRecordUserEconomy(EWealthType type) const {
    if (type == kWealthCoin) return Common::SharedRecord()->GetRecord(kRecordCoins, kFirstWallet.coin);
    return type == kWealthGem ? Common::SharedRecord()->GetRecord(kRecordGems, kFirstWallet.gem) : 0;
}

// Ids 1 to 6 are the packs; others add nothing.
void EconomyList::AddPurchaseSum(EGameEconomyId id) {
    if (id < 1 || id > static_cast<int>(std::size(kPackWeights))) return;
    purchase_sum_ += kPackWeights[id - 1];
    SavePurchaseSum();
}

void EconomyList::ReadPurchaseSum() {
    // A stored sum out of range counts as 0. The check after it removes ads again at each start
    // for a player who has reached the sum.
    purchase_sum_ = WithinOr(Common::SharedRecord()->GetRecord(kRecordPurchaseSum, 0), 0, kMostStored, 0);
    CheckNOADS();
}

void EconomyList::SavePurchaseSum() {
    Common::SharedRecord()->SetRecord(kRecordPurchaseSum, purchase_sum_);
    CheckNOADS();
}

void EconomyList::CheckNOADS() {
    if (purchase_sum_ >= kNoAdsSum) UserInfo::SharedUserInfo()->RemoveAds();
}
