#pragma once
#include <functional>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

class MsgBoxView;
class ShopView;

// The steps that the economy's operations are made of: money in and out, and what the player sees of it.
namespace till {

using Callback = std::function<void()>;

void Run(const Callback& callback);  // skips an empty one
void Later(float seconds, Callback step);
// Null, and a failed check, when the view is not built.
MsgBoxView* Box();
ShopView* Store();

int Balance(EWealthType money);
void Credit(EWealthType money, int amount);
bool TakeStamps(int stamps);  // false, and the store opens, when there are too few
void SendToStore(const Callback& cancel);

void RefreshCounter(EWealthType money);
void RefreshCounters();
void AnimateCounter(EWealthType money, Callback done);
// The pop-up, then the counter, then done.
void ShowReward(EWealthType money, int amount, Callback done, bool pop_ad = true);
void Reward(EWealthType money, int amount, Callback done);  // pays it too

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
