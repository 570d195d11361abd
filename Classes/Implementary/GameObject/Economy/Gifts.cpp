// What the player gets for nothing: the timed gifts, and the rewards for ads, offers and sharing.
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace till;

namespace {

constexpr EStringId kTextCoinsFull = 11, kTextOfferCurrency = 220;
constexpr EGameEconomyId kOnlineReward = 7;
constexpr int kGiftAdStamps = 3, kShareStamps = 2;
constexpr float kOfferRate = 8;  // the wall's money for one coin
constexpr float kGiftDueDelay = 0.1f, kShareDelay = 0.5f;
constexpr int kCensusRegularGift = 219, kCensusNoVideo = 1, kCensusOnlineReward = 225;

// Watching doesn't hand over the gift itself: it calls GiftComing and then done, and the gift is
// fetched by a later GetRegularGift.
void OfferVideoForGift(const Callback& done) {
    const Callback make_due = [done] {
        User().GiftComing();
        Run(done);
        UnlockScreen();
    };
    // Serves both for a video that fails and for one that can't be played, so both are counted
    // under the same value.
    const Callback no_video = [done] {
        User().CensusEventTimesParms(kCensusRegularGift, kCensusNoVideo);
        TellNoVideo(done);
    };
    // make_due runs 0.1 s after the video and unlocks the screen itself, hence keep_lock.
    OfferVideo({.watched = [make_due] { Later(kGiftDueDelay, make_due); },
                .keep_lock = true,
                .failed = no_video,
                .unavailable = no_video});
}

// Turns a plain callback into one that takes the platform's number of coins. For 5 coins it pays
// 5, shows them and then runs done; for 0 or less it runs done alone, with no pop-up.
PlatformInterface::IntCallback PayOffer(Callback done) {
    return [done = std::move(done)](int coins) { coins > 0 ? Reward(kWealthCoin, coins, done) : Run(done); };
}

}  // namespace

void EconomyManager::GetRegularGift(Callback done) {
    if (!User().GetGift()) return OfferVideoForGift(done);
    // A garment of the gift type that is still locked goes first; coins stand in when none is
    // left.
    if (ShopItemInfo* garment = User().GetShopItemList()->GetLockTypeShopItem(kUnlockGift))
        ProduceEconomyForShopItem(garment, std::move(done));
    else
        ProduceEconomyForSubstituteCoin(std::move(done));
}

void EconomyManager::GetOnlineReward(Callback done) {
    // Tested before GetOnlineReward is called, so a full wallet leaves the reward unclaimed. The
    // caller's done doesn't run on this path.
    if (User().GetEconomyList()->IsUserCoinFull()) {
        if (MsgBoxView* box = Box()) box->ShowMsgWithOk(kTextCoinsFull, nullptr, true, true);
        return;
    }
    // The census follows done, so a reward is counted when it has been collected and not when it
    // is offered.
    const Callback collected = [done = std::move(done)] {
        Run(done);
        User().CensusEventTimes(kCensusOnlineReward);
    };
    if (User().GetOnlineReward()) ProduceEconomy(kOnlineReward, collected, true);
}

bool EconomyManager::GetGiftReward(Callback done) {
    // The box is looked up only when an ad can be shown, so the failed check of a missing view
    // can't occur for want of an ad.
    MsgBoxView* box = Common::SharedPlatform()->can_gift_ad_show() ? Box() : nullptr;
    if (!box) return false;
    box->ShowVideoMsgForHandle([done = std::move(done)] {
        Common::SharedPlatform()->ShowGift([done] { Reward(kWealthGem, kGiftAdStamps, done); });
    });
    // True means that the question is on the screen. The stamps come later, when ShowGift calls
    // back, and a player who declines gets none.
    return true;
}

bool EconomyManager::GetOfferReward(Callback done) {
    PlatformInterface* platform = Common::SharedPlatform();
    if (!platform->HasOffer()) return false;
    // Name and rate are set before the wall opens, as it shows its prizes in them.
    platform->SetOfferName(TextOf(kTextOfferCurrency));
    platform->SetOfferCurrency(kOfferRate);
    platform->ShowOffer(PayOffer(std::move(done)));
    return true;
}

void EconomyManager::CheckOfferReward(Callback done) {
    // Asks for coins earned earlier, without opening the wall; the answer is paid through the same
    // callback as in GetOfferReward.
    Common::SharedPlatform()->CheckOfferReward(PayOffer(std::move(done)));
}

// The platform doesn't tell whether anything was shared.
void EconomyManager::SharedGetReward(Callback done) {
    Common::SharedPlatform()->Share();
    // The stamps are paid half a second after Share returns, whatever the player did there.
    Later(kShareDelay, [done = std::move(done)] { Reward(kWealthGem, kShareStamps, done); });
}
