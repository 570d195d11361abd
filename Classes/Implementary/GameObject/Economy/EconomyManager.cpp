#include "Implementary/GameObject/Economy/EconomyManager.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

using Callback = EconomyManager::Callback;

constexpr EStringId kTextBuyForCoins = 3, kTextBuyForStamps = 4, kTextNoVideo = 19, kTextOfferCurrency = 220;
constexpr EStringId kTextPurchaseFailed = 22, kTextPurchaseRefused = 23, kTextWrongProduct = 24;
constexpr EPurchaseResultCode kPurchaseRefused = 2;
constexpr int kCensusPurchase = 210;
constexpr EAchievementType kAchievementClothes = 7;
constexpr float kOfferRate = 8;  // the wall's money for one coin
constexpr int kGiftStamps = 3;
constexpr float kRateDelay = 0.5f;

void Run(const Callback& callback) {
    if (callback) callback();
}

UserInfo& User() {
    return *UserInfo::SharedUserInfo();
}

int Wallet(EWealthType type) {
    const WealthPackage wallet = User().GetEconomyList()->user_economy();
    return type == kWealthCoin ? wallet.coin : wallet.gem;
}

void RefreshCounter(EWealthType type, bool animated, Callback done) {
    if (auto* display = FindView<PlayerInfoView>(kViewPlayerInfo)) {
        type == kWealthCoin ? display->RefreshCoins(animated, std::move(done))
                            : display->RefreshStamps(animated, std::move(done));
    } else {
        Run(done);
    }
}

// Pays and shows it: first the panel, then the counter.
void Reward(EWealthType type, int amount, Callback done) {
    User().GetEconomyList()->EconomyForceProduce(type == kWealthCoin ? WealthPackage{amount, 0}
                                                                     : WealthPackage{0, amount});
    const Callback count = [type, done = std::move(done)] { RefreshCounter(type, true, done); };
    auto* shop = FindView<ShopView>(kViewShop);
    if (!shop) return count();
    type == kWealthCoin ? shop->EnterCoinRewad(amount, count, true)
                        : shop->EnterStampRewad(amount, count, true);
}

void OpenStore(const Callback& cancel) {
    if (auto* shop = FindView<ShopView>(kViewShop)) shop->EnterShop();
    Run(cancel);
}

// What follows the payment: the item is the player's, and shows itself.
void UnlockItem(const StaticShopItem* item, engine::Vec2 from, const Callback& done, const Callback& cancel) {
    if (!User().GetShopItemList()->Unlock(item->id())) return Run(cancel);  // the price could not be paid
    if (item->obj_type() == kObjectCloth && item->limit_type() == kLimitPermanent)
        RuntimeInfo::SharedRuntimeInfo()->HandleAchievement(kAchievementClothes, 1);
    if (item->unlock_type() == kUnlockCoin) RefreshCounter(kWealthCoin, false, nullptr);
    auto* shop = FindView<ShopView>(kViewShop);
    if (!shop) return Run(done);
    Callback next = done;
    if (from != engine::Vec2{})
        next = [from, done] {
            if (auto* shop = FindView<ShopView>(kViewShop)) shop->EnterUnlockComplete(from, done, true);
        };
    if (item->unlock_type() != kUnlockPurchase && item->icon_tex_id() != 0) {
        shop->EnterUnlock(item->id(), next, true);
    } else {
        Run(next);
    }
}

void BuyFor(EWealthType type, MsgBoxView* box, const StaticShopItem* item, int price, const Callback& unlock,
            const Callback& cancel) {
    const Callback pay = [type, price, unlock, cancel] {
        Wallet(type) >= price ? Run(unlock) : OpenStore(cancel);
    };
    if (item->icon_tex_id() == 0 && Wallet(type) < price) return OpenStore(cancel);
    box->ShowMsgWithYN(type == kWealthCoin ? kTextBuyForCoins : kTextBuyForStamps, price, pay, cancel, false,
                       false);
}

void UnlockForVideo(MsgBoxView* box, const Callback& unlock, const Callback& cancel) {
    if (!Common::SharedPlatform()->CanPlayVideo(true)) {
        box->ShowMsgWithOk(kTextNoVideo, cancel, true, false);
        return;
    }
    const auto free_ui = [](const Callback& first) {
        return [first] {
            Run(first);
            if (GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene()) screen->UnlockUi();
        };
    };
    box->ShowVideoMsg([free_ui, unlock, cancel] {
        if (GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene()) screen->LockUi();
        Common::SharedPlatform()->PlayVideoAD(free_ui(unlock), free_ui(cancel));
    });
}

void FinishPurchase(const StaticEconomy* pack, EPurchaseResultCode result, const std::string& product,
                    const Callback& unlock, const Callback& cancel) {
    const bool paid = result == kPurchaseSuccess && product == pack->GetPurchaseKey();
    if (paid) {
        User().GetEconomyList()->AddPurchaseSum(pack->cls_id());
        if (GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene())
            screen->RefreshLayout();
        Run(unlock);
    } else if (auto* box = FindView<MsgBoxView>(kViewMsgBox); GAME_CHECK(box)) {
        box->ShowMsgWithOk(result == kPurchaseSuccess   ? kTextWrongProduct
                           : result == kPurchaseRefused ? kTextPurchaseRefused
                                                        : kTextPurchaseFailed,
                           cancel, false, false);
    }
    User().CensusEventTimesDu(kCensusPurchase, paid ? 0 : result == kPurchaseRefused ? 2 : 1, pack->cls_id());
}

EStringId WhyNotForSale(EShopItemUnlockType type) {
    switch (type) {
        case 7:
            return 16;
        case 8:
            return 18;
        case kUnlockGift:
            return 17;
    }
    return 0;
}

}  // namespace

bool EconomyManager::ConsumeEconomyForShop(EShopItemId id, Callback done, Callback cancel,
                                           engine::Vec2 from) {
    const ShopItemInfo* info = User().GetShopItemList()->shopitem_info(id);
    const StaticShopItem* item = info ? info->static_shop_item() : nullptr;
    if (!GAME_CHECK(item) || item->economy_id() == 0) return false;
    const EconomyInfo* price = info->GetEconomyInfo();
    if (!GAME_CHECK(price)) return false;
    if (info->is_unlock()) {
        Run(done);
        return true;
    }
    auto* box = FindView<MsgBoxView>(kViewMsgBox);
    if (!GAME_CHECK(box)) return false;

    const Callback unlock = [item, from, done, cancel] { UnlockItem(item, from, done, cancel); };
    if (item->limit_type() == kLimitTemporary && RuntimeInfo::SharedRuntimeInfo()->IsNeedRate()) {
        box->ShowRateMsg([unlock] {
            User().RateGame();
            Common::SharedActionCollection()->DelayTimeFunc(
                ScreenManager::SharedSceneManager()->current_scene(), kRateDelay, engine::Call(unlock));
        });
        return false;
    }
    const EShopItemUnlockType way = item->unlock_type();
    if (way == kUnlockCoin || way == kUnlockGem) {
        const EWealthType money = way == kUnlockCoin ? kWealthCoin : kWealthGem;
        BuyFor(money, box, item, price->GetConsume(money), unlock, cancel);
    } else if (way == kUnlockVideo) {
        UnlockForVideo(box, unlock, cancel);
    } else if (way == kUnlockPurchase) {
        const StaticEconomy* pack = price->static_economy();
        Common::SharedPlatform()->PurchaseItem(
            pack->GetPurchaseKey(),
            [pack, unlock, cancel](EPurchaseResultCode result, const std::string& product) {
                FinishPurchase(pack, result, product, unlock, cancel);
            });
    } else if (const EStringId text = WhyNotForSale(way)) {
        box->ShowMsgWithOk(text, nullptr, false, false);
    }
    return false;
}

bool EconomyManager::GetGiftReward(Callback done) {
    if (!Common::SharedPlatform()->can_gift_ad_show()) return false;
    auto* box = FindView<MsgBoxView>(kViewMsgBox);
    if (!GAME_CHECK(box)) return false;
    box->ShowVideoMsgForHandle([done = std::move(done)] {
        Common::SharedPlatform()->ShowGift([done] { Reward(kWealthGem, kGiftStamps, done); });
    });
    return true;
}

namespace {

PlatformInterface::IntCallback PayOffer(Callback done) {
    return [done = std::move(done)](int coins) { coins > 0 ? Reward(kWealthCoin, coins, done) : Run(done); };
}

}  // namespace

bool EconomyManager::GetOfferReward(Callback done) {
    PlatformInterface* platform = Common::SharedPlatform();
    if (!platform->HasOffer()) return false;
    platform->SetOfferName(GameStringTbl::SharedGameStringTbl()->str(kTextOfferCurrency));
    platform->SetOfferCurrency(kOfferRate);
    platform->ShowOffer(PayOffer(std::move(done)));
    return true;
}

void EconomyManager::CheckOfferReward(Callback done) {
    Common::SharedPlatform()->CheckOfferReward(PayOffer(std::move(done)));
}
