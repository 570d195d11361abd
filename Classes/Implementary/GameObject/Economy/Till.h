#pragma once
#include <functional>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class MsgBoxView;
class ShopItemInfo;
class ShopView;
class StaticShopItem;

// The steps that the economy's operations are made of: money in and out, and what the player sees of it.
namespace till {

using Callback = std::function<void()>;

void Run(const Callback& callback);  // skips an empty one
void Later(float seconds, Callback step);
// Null, and a failed check, when the view is not built.
MsgBoxView* Box(engine::Caller caller = {});
ShopView* Store(engine::Caller caller = {});

int Balance(EWealthType money);
int Credit(EWealthType money, int amount);  // gives what the cap has let in
bool TakeStamps(int stamps);                // false, and the store opens, when there are too few
void SendToStore(const Callback& cancel);

void RefreshCounter(EWealthType money);
void RefreshCounters();
void AnimateCounter(EWealthType money, Callback done);
// The pop-up, then the counter, then done.
void ShowReward(EWealthType money, int amount, Callback done, bool pop_ad = true);
void Reward(EWealthType money, int amount, Callback done);  // pays it too

// Whatever has unlocked an item calls this, once: a garment that is hers for good counts for its achievement.
void CountGarment(const StaticShopItem& item);

// An item for nothing: hers when it is given, and shown afterwards.
void Give(const ShopItemInfo& item);
bool ShowItem(const StaticShopItem& item, Callback done);  // false without the store's view: done doesn't run

// The question whether to pay so much.
void AskToPay(EWealthType money, int price, Callback yes, Callback no);

// A video that the player is asked to watch. The screen is locked while it plays. Closing the offer runs
// nothing.
struct VideoOffer {
    enum Prize { kItem, kFavour };

    Prize prize = kFavour;   // chooses the question
    Callback watched = {};   // the screen is unlocked after it,
    bool keep_lock = false;  // unless it does so itself
    Callback failed = {};
    Callback unavailable = {};
};
void OfferVideo(VideoOffer offer);
void TellNoVideo(Callback closed);

}  // namespace till
