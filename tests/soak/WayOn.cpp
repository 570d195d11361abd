/*
 * Brings a scripted player on from wherever random play has left her: past a number of hands,
 * through the tutorials, or up to a customer. Each loop looks at the screen anew on every turn. A
 * hand that can be followed goes first; only without one is something cleared away or played on. A
 * limit of turns or of time makes a dead end come out as false.
 */
#include "tests/soak/WayOn.h"

#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Clock.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

using Player = ScriptedPlayer;

// Turns of a loop, not hands: turns spent waiting for a hand count too.
constexpr int kMostMoves = 5000;
constexpr double kLongestWay = 900;  // seconds, with the tutorials that lie on it

// In the town and beyond, every hand comes by itself.
void MoveTowardsHand(Player& player) {
    // The play screen stays with the beginner's way one tutorial longer than the rest, until
    // kTutorShopping itself is passed.
    if (!HasPassed(kTutorShopping - 1) || Player::screen() == kScreenHomePage ||
        Player::screen() == kScreenTessaray ||
        (Player::screen() == kScreenPlay && !HasPassed(kTutorShopping)))
        return PlayLikeBeginner(player);
    // A hand that comes within this time is left to the caller's next turn, so nothing is touched
    // beneath it.
    if (player.WaitUntil(Player::IsHandShown, 0.3f)) return;
    if (IsRewardShown())
        TakeReward(player);
    else if (Player::IsShown(kViewPlayerInfo, "Panel_name"))
        TypeName(player, "Mia");
    else if (!player.Touch(kViewStory, "Text_touch"))
        player.Touch(kViewScenario, "Image_skip");
}

bool IsAtCustomer() {
    return Player::screen() == kScreenPlay && PlayMode() == kPlayGuest && CurrentGuest();
}

// What random play or the last tutorial has left behind, or the phone brings late.
bool ClearTheWay(Player& player) {
    // While a box is shown its answer is final, even false: nothing behind it is tried.
    if (IsBoxShown())
        return player.Touch(kViewMsgBox, "Panel_bg/Image_ok") ||
               player.Touch(kViewMsgBox, "Panel_bg/Image_no") ||
               player.Touch(kViewMsgBox, "Panel_bg/Image_close");
    if (IsRewardShown()) return TakeReward(player);
    if (Player::screen() == kScreenPlay && HasPassed(kTutorLevel)) return DressAndLeave(player);
    return RoomShows("Panel_grade_translate") && TouchNewShopSign(player);
}

}  // namespace

bool HasPassed(ETutorId tutor) {
    return UserInfo::SharedUserInfo()->is_loaded() && UserInfo::SharedUserInfo()->IsPassTutor(tutor);
}

bool PassHands(Player& player, int hands) {
    for (int moves = 0; moves < kMostMoves; ++moves) {
        // With 2 hands to pass, two are followed and the third is left untouched when it returns.
        if (!Player::IsHandShown()) {
            MoveTowardsHand(player);
        } else if (hands == 0) {
            return true;
        } else if (player.FollowHand()) {
            --hands;
        } else {
            player.Step();
        }
    }
    return false;
}

bool FinishTutorials(Player& player) {
    for (int moves = 0; !HasPassed(kTutorLevel); ++moves) {
        if (moves == kMostMoves) return false;
        if (!player.FollowHand()) MoveTowardsHand(player);
    }
    return true;
}

bool GoFromHomeToCustomer(Player& player) {
    for (const double end = engine::Clock::Seconds() + kLongestWay; engine::Clock::Seconds() < end;) {
        if (IsAtCustomer()) return player.WaitUntil([] { return !engine::Stage::Get().fading(); });
        // During loading nothing is touched, and the step below is all that happens.
        if (Player::screen() != kScreenLoading && !player.FollowHand() && !ClearTheWay(player))
            HasPassed(kTutorLevel) ? PlayLikeBeginner(player) : MoveTowardsHand(player);
        player.Step();
    }
    return false;
}
