/*
 * Changes the wallet, unlocks given items and puts the matching question, pop-up or counter on the
 * screen. The work travels in callbacks: a step passes the next one to a view or to the platform,
 * and Run skips it when it is empty. Views are looked up at the time of use and not kept. A
 * missing box or store therefore ends the chain there, while missing counters don't. Money and
 * items are booked before they are shown, so what was given stays given when the display fails.
 */
#include "Implementary/GameObject/Economy/Till.h"

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace till {
namespace {

constexpr EStringId kTextPayCoins = 3, kTextPayStamps = 4, kTextNoVideo = 19;
// Both ends belong to the range. Give sends types 7 to 12 through Unlock, and a type such as 6 or
// 13 through ForceUnlock.
constexpr EShopItemUnlockType kFirstRewardType = 7, kLastRewardType = 12;

// False on a screen without the counters.
bool UpdateCounter(EWealthType money, bool animated, const Callback& done) {
    auto* display = FindView<PlayerInfoView>(kViewPlayerInfo);
    if (!display) return false;
    money == kWealthCoin ? display->RefreshCoins(animated, done) : display->RefreshStamps(animated, done);
    return true;
}

// The watched step runs under the lock, the failed step after it is lifted, so that a message
// shown by the latter can be closed. Both callbacks hold their own copy of the offer.
void PlayVideo(const VideoOffer& offer) {
    LockScreen();
    Common::SharedPlatform()->PlayVideoAD(
        [offer] {
            Run(offer.watched);
            if (!offer.keep_lock) UnlockScreen();
        },
        [offer] {
            UnlockScreen();
            Run(offer.failed);
        });
}

}  // namespace

void Run(const Callback& callback) {
    if (callback) callback();
}

void Later(float seconds, Callback step) {
    RunLater(RuntimeInfo::SharedEconomyManager(), seconds, std::move(step));
}

MsgBoxView* Box(engine::Caller caller) {
    return RequiredView<MsgBoxView>(kViewMsgBox, caller);
}

ShopView* Store(engine::Caller caller) {
    return RequiredView<ShopView>(kViewShop, caller);
}

int Balance(EWealthType money) {
    const WealthPackage wallet = User().GetEconomyList()->user_economy();
    // Whatever isn't kWealthCoin counts as stamps, here and in the other functions that take a
    // money type.
    return money == kWealthCoin ? wallet.coin : wallet.gem;
}

// The result is measured, not assumed. If the wallet holds 95, the cap is 100 and the amount is
// 10, the balance goes from 95 to 100 and 5 is returned.
int Credit(EWealthType money, int amount) {
    const int before = Balance(money);
    User().GetEconomyList()->EconomyForceProduce(money == kWealthCoin ? WealthPackage{amount, 0}
                                                                      : WealthPackage{0, amount});
    return Balance(money) - before;
}

bool TakeStamps(int stamps) {
    if (!User().GetEconomyList()->EconomyForceConsume({0, stamps})) {
        OpenStore();
        return false;
    }
    RefreshCounters();
    return true;
}

// cancel runs as soon as the store has been opened, not when the player leaves it.
void SendToStore(const Callback& cancel) {
    OpenStore();
    Run(cancel);
}

void RefreshCounter(EWealthType money) {
    UpdateCounter(money, false, nullptr);
}

void RefreshCounters() {
    RefreshCounter(kWealthCoin);
    RefreshCounter(kWealthGem);
}

void AnimateCounter(EWealthType money, Callback done) {
    // With counters, done is left to the display. On a screen without them no animation would ever
    // call it, so it runs here.
    if (!UpdateCounter(money, true, done)) Run(done);
}

void ShowReward(EWealthType money, int amount, Callback done, bool pop_ad) {
    ShopView* store = Store();
    // Without the store's view the chain ends and done doesn't run.
    if (!store) return;
    const Callback count = [money, done = std::move(done)] { AnimateCounter(money, done); };
    money == kWealthCoin ? store->EnterCoinRewad(amount, count, pop_ad)
                         : store->EnterStampRewad(amount, count, pop_ad);
}

void Reward(EWealthType money, int amount, Callback done) {
    // Credited before the pop-up, so the money is kept even if the pop-up can't be shown.
    Credit(money, amount);
    ShowReward(money, amount, std::move(done));
}

void CountGarment(const StaticShopItem& item) {
    // The record is looked up at this moment, so the unlocking must come first; an item without
    // one isn't counted.
    if (item.obj_type() == kObjectCloth && User().GetShopItemList()->IsRecordExistId(item.id()))
        RuntimeInfo::SharedRuntimeInfo()->CountAchievement(kAchievementClothes, 1);
}

void Give(const ShopItemInfo& item) {
    const StaticShopItem& row = *item.static_shop_item();
    // Read before the unlocking, which changes it. An item given a second time is then not counted
    // again for the achievement.
    const bool is_new = !item.is_unlock();
    // Unlock would charge for what is on sale.
    if (row.unlock_type() >= kFirstRewardType && row.unlock_type() <= kLastRewardType)
        User().GetShopItemList()->Unlock(row.id());
    else
        User().GetShopItemList()->ForceUnlock(row.id(), true);
    if (is_new) CountGarment(row);
}

bool ShowItem(const StaticShopItem& item, Callback done) {
    // The effect doesn't depend on the view, so it is applied before the store is looked up.
    RuntimeInfo::SharedRuntimeInfo()->HandleUnlockEffect(item.id());
    ShopView* store = Store();
    if (!store) return false;
    // An item without a picture has no pop-up: done runs at once, and the result is still true.
    item.icon_tex_id() != 0 ? store->EnterUnlock(item.id(), std::move(done), true) : Run(done);
    return true;
}

void AskToPay(EWealthType money, int price, Callback yes, Callback no) {
    // Without the box neither yes nor no runs.
    if (MsgBoxView* box = Box())
        box->ShowMsgWithYN(money == kWealthCoin ? kTextPayCoins : kTextPayStamps, price, std::move(yes),
                           std::move(no), false, false);
}

void OfferVideo(VideoOffer offer) {
    MsgBoxView* box = Box();
    if (!box) return;
    // Asked after the box was found and before the question, so the player is never asked to watch
    // a video that can't start.
    if (!Common::SharedPlatform()->CanPlayVideo(true)) return Run(offer.unavailable);
    const Callback watch = [offer] { PlayVideo(offer); };
    // The offer is copied into the callback, as this call is over long before the player answers.
    offer.prize == VideoOffer::kItem ? box->ShowVideoMsg(watch) : box->ShowVideoMsgForHandle(watch);
}

void TellNoVideo(Callback closed) {
    // closed goes to the box and runs from there; without a box it is dropped.
    if (MsgBoxView* box = Box()) box->ShowMsgWithOk(kTextNoVideo, std::move(closed), true, false);
}

}  // namespace till
