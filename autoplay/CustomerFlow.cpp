/*
 * Takes customers through the whole game, from the shop room over the play screen and back, by
 * joining the steps of the room and dressing flows. ServeCustomer is one complete round.
 * PlayLikeBeginner makes a single move, chosen from what shows at that moment, and keeps no memory
 * between calls, so it is meant to be called over and over. VisitCustomer plays one round in
 * smaller pieces and stops to look at each stage.
 */
#include "autoplay/CustomerFlow.h"

#include "autoplay/CourseFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

using Player = ScriptedPlayer;

constexpr float kGlance = 0.3f, kStepTime = 0.7f, kLongLook = 1.5f;  // seconds
constexpr engine::Vec2 kCorner{5, 5};                                // where only backdrops lie

bool IsPanelOpen() {
    for (const char* panel : {"Panel_tessaray_info", "Panel_tessaray_level", "Panel_turnover_menu"})
        if (Player::IsShown(kViewTessaray, panel)) return true;
    for (const char* panel : {"Panel_player_detail", "Panel_training", "Panel_daywork", "Panel_achievement"})
        if (Player::IsShown(kViewPlayerInfo, panel)) return true;
    return Player::IsShown(kViewShop, "Panel_shop");
}

// The order matters: a reward is touched away first, then whatever waits to be collected or saved.
// Only a room that stays free for the whole of kLongLook gets a move of her own, and an open panel
// is closed before a guest is accepted.
void PlayInRoom(Player& player) {
    if (IsRewardShown()) return player.TouchAt(kCorner);
    if (player.Touch(kViewPlayerInfo, "Panel_complexion/Image_yellow") ||
        player.Touch(kViewTessaray, "Image_save"))
        return;
    if (!IsRoomFree() || player.WaitUntil([] { return !IsRoomFree(); }, kLongLook))
        return;  // a hand may be coming
    if (IsPanelOpen())
        player.PressBack();
    else if (Guests().ExsitGuestNow())
        AcceptCustomer(player);
}

// She dresses the customer herself only when that tutorial is passed, the mode is kPlayGuest and
// the guest isn't served yet. Otherwise she just touches her way on through the replay box, the
// story or the result.
void PlayOnStage(Player& player) {
    if (UserInfo::SharedUserInfo()->IsPassTutor(kTutorCustomer) &&
        RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() == kPlayGuest &&
        !Guests().IsGusetServeComplete())
        DressAndLeave(player);
    else if (Player::IsShown(kViewMsgBox, "Panel_replay"))  // even a guided outfit fails an edited order
        LeaveResult(player);
    else if (!player.Touch(kViewStory, "Text_touch") && !player.Touch(kViewResult, "Button_ok"))
        player.Touch(kViewResult, "Button_leave");
}

}  // namespace

bool ServeCustomer(Player& player, Taste taste, ETessarayGuestPosType place) {
    return AcceptCustomer(player, place) && DressAndLeave(player, taste) && SeeCustomerOff(player);
}

// A hand goes before everything else. If one is on the screen but couldn't be followed yet, or the
// stage is fading, the move is left out and the next call tries again. A screen without a case of
// its own is left by the back key.
void PlayLikeBeginner(Player& player) {
    if (player.FollowHand()) return player.Run(kStepTime);
    player.Run(kGlance);
    if (engine::Stage::Get().fading() || Player::IsHandShown()) return;
    switch (Player::screen()) {
        case kScreenLogo:
        case kScreenLoading:
            return;
        case kScreenTessaray:
            return PlayInRoom(player);
        case kScreenPlay:
            return PlayOnStage(player);
        case kScreenHomePage:
            if (!player.Touch(kViewFrameMenu, "Panel_setting/Image_close"))
                player.Touch(kViewHomePage, "Particle_start_btn");
            return;
        case kScreenScenario:
            player.Touch(kViewScenario, "Image_skip");
            return;
        case kScreenTown:
            player.Touch(kViewTown, "Panel_content/Image_tessaray");
            return;
        case kScreenCourse01:
            QuitCourse(player);
            return;
        default:
            player.PressBack();
            player.Run(kLongLook);
    }
}

void VisitCustomer(GameWalk& walk) {
    Player& player = walk.player();
    const auto comes = [&player](const char* panel) {
        return player.WaitUntil([panel] { return Player::IsShown(kViewTessaray, panel); });
    };
    if (!walk.Expect(AcceptCustomer(player) && DressAndLeave(player), "a customer is dressed")) return;
    walk.Look(comes("Panel_package"), "customer_parcel", 2.3f);
    walk.Look(player.WaitUntil(IsRewardShown), "customer_pays", 1);
    // Rewards may come up before the photo panel does, so each is touched away as it appears. The
    // loop gives up after 20 glances of 0.3, some 6 seconds, and the next look then waits for the
    // panel and reports if it stays away.
    for (int looks = 0; looks < 20 && !Player::IsShown(kViewTessaray, "Panel_save"); ++looks) {
        if (IsRewardShown()) player.TouchAt(kCorner);
        player.Run(kGlance);
    }
    walk.Look(comes("Panel_save"), "customer_photo", 0.8f);
    walk.Look(player.Touch(kViewTessaray, "Image_save"), "customer_magazine", 1.4f);
    walk.Expect(SeeCustomerOff(player), "the customer leaves");
}
