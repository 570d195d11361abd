/*
 * Picks the first tutorial that can begin in the room and runs it as a chain of links, which guide
 * the player, wait, or call the room and the HUD. StartWhenQuiet puts the attempt off while
 * something is in the way, and locks the room once Start has succeeded. GiveRoomBack undoes that
 * lock, called from an UnlockRoom link or through the callback that Lead hands to Run. Links can
 * run after the method that built them has returned, so their lambdas hold pointers and callbacks
 * by value.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomTutor.h"

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/Screen/Menu/FrameMenuView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomCast.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;
using namespace TutorChain;

namespace {

constexpr EDayTurnoverType kFirstTier = 1;
constexpr float kSkinPause = 0.5f, kButtonsSlide = 0.4f, kTurnoverPause = 1;

// The HUD is looked up when the link runs, not when the chain is built, and the link's result
// tells whether it was found.
Link WithHud(std::function<void(PlayerInfoView&)> action) {
    return Try([action = std::move(action)] {
        auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo);
        if (hud) action(*hud);
        return hud != nullptr;
    });
}

// Asks the earnings achievement, not today's turnover, so the tutorial may begin on a day when the
// first chest can't be claimed. That is why the chest links in ShowTurnover are conditional. A
// missing achievement counts as not earned.
bool HasEarnedFirstTier() {
    UserInfo* user = UserInfo::SharedUserInfo();
    const AchievementInfo* earned = user->GetAchievementList()->achievement_info(kAchievementEarnings);
    return earned && earned->cur_progress() >= user->GetDayWorkList()->GetDayTurnoverValue(kFirstTier);
}

bool IsFirstChestReady() {
    return UserInfo::SharedUserInfo()->GetDayWorkList()->IsCanGetTurnoverReward(kFirstTier);
}

bool IsPlayerBusy() {
    const auto* box = FindView<MsgBoxView>(kViewMsgBox);
    const auto* store = FindView<ShopView>(kViewShop);
    const auto* frame = FindView<FrameMenuView>(kViewFrameMenu);
    return ScreenManager::SharedSceneManager()->current_scene()->IsUiLock() ||
           (frame && frame->is_show_setting()) || (box && box->is_show_msg_bg()) ||
           (store && (store->is_show_shop() || store->is_show_get()));
}

}  // namespace

// Changes no lock itself. With a guest selected or another scene current, no tutorial is tried.
bool RoomTutor::Start() {
    if (room_.is_select_guset() || ScreenManager::SharedSceneManager()->current_scene_id() != kScreenTessaray)
        return false;
    // The order is the priority: the first method to return true ends the search, so one call
    // begins one tutorial at most.
    return DressYourself() || ServeFirstGuest() || Train() || Decorate() || ShowDayWork() ||
           ShowAchievements() || ShowTurnover() || GoShopping();
}

// A room that is locked again is busy with another customer, whose leaving asks anew, or with a decoration.
// While the decorations are listed, the display's buttons are away, and the hand would point at nothing.
void RoomTutor::StartWhenQuiet() {
    // Tested again on every retry, so a room that gets locked during the wait ends the waiting.
    if (room_.IsLockUI()) return;
    if (IsPlayerBusy() || room_.is_show_node_decoration())
        return waiting_.Next(room_.editor_root(), [this] { StartWhenQuiet(); });
    if (!Start()) return;
    // The lock comes only after a successful Start; a failed one must leave the room usable, since
    // no chain would give it back.
    room_.LockUI();
    room_.ExitGuestTips();
    if (!UserInfo::SharedUserInfo()->IsCurTutor(kTutorOwnDress)) room_.current_scene_world()->QuitUI();
}

bool RoomTutor::DressYourself() {
    const auto choose_skin = [](const TutorChain::Callback& chosen) {
        PlayerInfoView* hud = Hud();
        // Without a HUD the callback is called at once, or the Await would never end.
        hud ? hud->EnterComplexion(chosen) : chosen();
    };
    // The screen is unlocked for the choice of a skin and locked again as soon as it is made,
    // before the pause and the next step.
    return Lead(kTutorOwnDress, {Unlock(), Await(choose_skin), Do(LockScreen), Wait(kSkinPause),
                                 Step(kStepPlayer), Do([this] { room_.TouchPlayer(); })});
}

bool RoomTutor::ServeFirstGuest() {
    GameGuest* guest = cast_.FirstGuest();
    // With no guest this tutorial is passed over, and Start goes on to the next one.
    if (!guest) return false;
    const auto go_to_her = [this, guest](const TutorChain::Callback& there) {
        LockScreen();
        // The guest is made current before the room moves to her, and the step that points at her
        // waits until the move has called back.
        Guests().set_current_guest(guest);
        room_.MoveToRolePos(guest->pos_type(), there);
    };
    return Lead(kTutorCustomer,
                {Await(go_to_her), Step(kStepGuest), Do([this, guest] { room_.TouchGuest(guest); })});
}

bool RoomTutor::Train() {
    return Lead(kTutorTraining, {Step(kStepPlayerIcon), WithHud(&PlayerInfoView::EnterPlayerDetail)});
}

bool RoomTutor::Decorate() {
    // ExitRightBtns gets an empty callback, so the chain isn't told when the buttons are gone; the
    // wait of 0.4 gives them time.
    if (!Lead(kTutorDecoration,
              {Step(kStepDecorations), WithHud([](PlayerInfoView& hud) { hud.ExitRightBtns({}); }),
               Wait(kButtonsSlide), Do([this] { room_.EnterDecoration({}); })}))
        return false;
    // These run as soon as the chain has begun, not at its end, and not at all when Lead refuses.
    room_.show_img_decoration();
    room_.show_img_tessaray_info();
    return true;
}

bool RoomTutor::ShowDayWork() {
    return Lead(kTutorDayWork, {WithHud(&PlayerInfoView::show_img_player_work), Step(kStepDayWork),
                                WithHud(&PlayerInfoView::EnterDayWork), Fulfil(), UnlockRoom()});
}

bool RoomTutor::ShowAchievements() {
    return Lead(kTutorAchievement,
                {WithHud(&PlayerInfoView::show_img_player_achievement), Step(kStepAchievements),
                 WithHud(&PlayerInfoView::EnterAchievement), Fulfil(), UnlockRoom()});
}

// The stamps' pop-up needs the screen, so the menu is held open meanwhile.
bool RoomTutor::ShowTurnover() {
    const auto open_chest = [this](const TutorChain::Callback& paid) {
        const auto opened = [this, paid] {
            SetEnabled(room_.menu_turnover(), false);
            UnlockScreen();
            // The Await ends only when paid is called. If the chest can no longer be claimed at
            // this moment, it is called here, so the chain doesn't hang on a reward.
            if (!IsFirstChestReady()) paid();  // a new day has begun
        };
        room_.HandleGetTurnoverReward(kFirstTier, opened, paid);
    };
    // Earnings are tested before Lead, so no chain is built for a shop below the first tier.
    // IsFirstChestReady is handed to the links as a function, not as a value, so it isn't
    // evaluated while the list is being built.
    return HasEarnedFirstTier() &&
           Lead(kTutorTurnover,
                {Do([this] { room_.show_img_turnover(); }), Step(kStepTurnover),
                 Await([this](auto arrived) { room_.EnterTurnoverTips(arrived); }), Wait(kTurnoverPause),
                 Step(kStepTurnoverBar), Await([this](auto grown) { room_.EnterTurnoverMenu(grown); }),
                 Wait(kTurnoverPause), Step(kStepTurnoverChest).If(IsFirstChestReady),
                 Wait(kTurnoverPause).If(IsFirstChestReady), Await(open_chest).If(IsFirstChestReady),
                 Step(kStepTurnoverMenu), Fulfil(), UnlockRoom()});
}

bool RoomTutor::GoShopping() {
    return Lead(kTutorShopping,
                {Step(kStepLeaveRoom), WithHud(&PlayerInfoView::HandleBtnBackLogic), UnlockRoom()});
}

bool RoomTutor::Lead(ETutorId tutor, std::vector<Link> links) {
    return Run(&room_, tutor, std::move(links), [this] { GiveRoomBack(); });
}

Link RoomTutor::UnlockRoom() {
    return Do([this] { GiveRoomBack(); });
}

// Also enables the turnover menu again, which ShowTurnover disables once the chest is open.
void RoomTutor::GiveRoomBack() {
    room_.UnlockUI();
    SetEnabled(room_.menu_turnover(), true);
}
