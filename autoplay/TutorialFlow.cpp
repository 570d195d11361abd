/*
 * Plays through the tutorials move by move, choosing each move anew from the current screen and
 * the saved tutorial step. No progress is kept here, which is why play can begin at any point. The
 * loop ends when the caller's condition holds or the moves run out.
 */
#include "autoplay/TutorialFlow.h"

#include "autoplay/CustomerFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/StoreFlow.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

namespace {

using Player = ScriptedPlayer;

constexpr int kMostMoves = 5000;
constexpr float kGlance = 0.3f;  // seconds

ETutorId Tutorial() {
    const UserInfo* user = UserInfo::SharedUserInfo();
    // Before the user's data is loaded the step counts as 0.
    return user->is_loaded() ? user->user_tutor_step_id() : 0;
}

// In the town, the clothes shop and on the level map the hand knows the way: she waits for it.
void PlayInTown(Player& player) {
    // The hand goes first; a reward, the question for a name and the story are tried in that order
    // when there is none to follow.
    if (player.FollowHand()) return;
    if (IsRewardShown())
        TakeReward(player);
    else if (Player::IsShown(kViewPlayerInfo, "Panel_name"))
        TypeName(player, kPupilsName);
    else
        player.Touch(kViewStory, "Text_touch");
    player.Run(kGlance);
}

void Move(Player& player) {
    const EGameScreenID screen = Player::screen();
    const bool is_in_town = screen == kScreenTown || screen == kScreenClothShop || screen == kScreenLevels;
    if (is_in_town && Tutorial() >= kTutorShopping)
        PlayInTown(player);
    else if (screen == kScreenPlay && Tutorial() >= kTutorLevel)
        DressAndLeave(player);
    else
        PlayLikeBeginner(player);
}

}  // namespace

bool FollowTutorials(Player& player) {
    return FollowTutorialsUntil(player, [] { return Tutorial() > kTutorLevel; }) && WaitForMap(player);
}

bool FollowTutorialsUntil(Player& player, const std::function<bool()>& condition) {
    for (int moves = 0; moves < kMostMoves; ++moves) {
        // Asked before each move, so nothing is touched if the condition already holds.
        if (UserInfo::SharedUserInfo()->is_loaded() && condition()) return true;
        Move(player);
    }
    return false;
}
