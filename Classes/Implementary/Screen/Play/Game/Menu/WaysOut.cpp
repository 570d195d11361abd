/*
 * Carries out the ways to leave a dressing: keeping the player's own outfit, handing an order in,
 * giving up, or going shopping. Which screen comes next follows from the play mode or the order,
 * and what has to be recorded, such as the outfit, a lost customer or the place to come back to,
 * is recorded before the screen changes. Keeping an outfit is the one slow way: curtain, pose,
 * saving and leaving follow each other through callbacks.
 */
#include "Implementary/Screen/Play/Game/Menu/WaysOut.h"

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/Fsm.h"

namespace {

constexpr EStringId kStringLeave = 1, kStringLeaveCustomer = 2;
constexpr float kToastTime = 3;  // a toast that shows may be read to its end
constexpr EShopItemUnlockType kUnlockLevelReward = 10, kUnlockChapterReward = 11;
// Pairs of event and value. GuestVerdict counts under the same events, 201 with the values 0 and 1
// and 203 with 0, so giving up has values of its own.
constexpr int kCensusRegularLost = 201, kRegularGivenUp = 2, kCensusSpecialLost = 203, kSpecialGivenUp = 1;

// The next tutorial begins with a story, which takes the place of the shop.
void BackToShop() {
    RuntimeInfo* runtime = RuntimeInfo::SharedRuntimeInfo();
    runtime->GoGameState(kGameReset);
    // The shop is loaded only when the tutorial doesn't start; loading it in both cases would cut
    // off the story.
    if (!runtime->CheckTutor(kTutorCustomer, kStepGuest, {}))
        ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenTessaray);
}

void SaveAndLeave(engine::Ref* owner) {
    // Saved first, so the outfit is kept even if the owner goes away during the wait for the
    // toast.
    RequiredPlayer()->SavePlayerCloth();
    const auto* overlay = FindView<TutorView>(kViewTutor);
    // Without a toast on show, or without the tutor view at all, the player leaves at once.
    overlay && overlay->is_show_img_system_tips() ? RunLater(owner, kToastTime, BackToShop) : BackToShop();
}

// Must run while guest and order are still there, since their type and row id are counted; if
// either is gone, nothing is.
void CountLostCustomer() {
    GameGuest* guest = Dressing::guest();
    const GameDressMission* order = Dressing::order();
    if (!guest || !order) return;
    const bool special = guest->GetGuestType() == kGuestSpacial;
    UserInfo::SharedUserInfo()->CensusEventTimesDu(special ? kCensusSpecialLost : kCensusRegularLost,
                                                   special ? kSpecialGivenUp : kRegularGivenUp,
                                                   Dressing::row_of(*order).id());
}

bool CanBeBought(int cloth_id) {
    // Ids start at 1 and the list at 0: the garment with id 5 is at index 4.
    const ClothInfo* cloth = UserInfo::SharedUserInfo()->GetClothList()->cloth(cloth_id - 1);
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    // A garment without a shop item or without its table row can't be offered, and one that is
    // unlocked needn't be.
    if (!GAME_CHECK(item && item->has_row()) || item->is_unlock()) return false;
    const EShopItemUnlockType way = item->static_shop_item()->unlock_type();
    // Rewards of levels and chapters are earned by playing, so sending the player to the shop for
    // them would be no help.
    return way != kUnlockLevelReward && way != kUnlockChapterReward;
}

// 0 when the order names none that is left to buy.
int ClothToBuy() {
    const GameDressMission* order = Dressing::order();
    if (!order || !order->IsSpecialMission()) return 0;
    // Only a special order's parameters are read as garment ids; the first one that can be bought
    // wins, in the order of the table row.
    for (const int cloth_id : Dressing::row_of(*order).parms())
        if (CanBeBought(cloth_id)) return cloth_id;
    return 0;
}

}  // namespace

void WaysOut::KeepOwnOutfit(engine::Ref* owner) {
    auto* stage = RequiredView<GameContent>(kViewContent);
    if (!stage || !RequiredPlayer()) return;
    // The owner is held weakly because curtain and pose take time. If it has died by then, neither
    // the saving nor the change of screen takes place.
    stage->TriggerCurtain([owner = engine::Weak<engine::Ref>(owner)] {
        RequiredPlayer()->RoleOnPose([owner] {
            if (owner) SaveAndLeave(owner);
        });
    });
}

void WaysOut::HandInOrder() {
    const GameDressMission* order = Dressing::order();
    if (!order) return;
    // Decided by the order's own mode, not by the play mode: a guest's order goes to the
    // management, any other to the player's travel.
    if (order->mission_mode_type() == kDressModeGuest)
        RuntimeInfo::SharedRoleCollection()->management_collection()->GuestServeComplete();
    else if (GamePlayer* player = RequiredPlayer())
        player->TravelComplete();
}

EStringId WaysOut::GiveUpQuestion() {
    return PlayMode() == kPlayGuest ? kStringLeaveCustomer : kStringLeave;
}

void WaysOut::GiveUp() {
    // Counting comes before leaving, as it still needs the guest and the order.
    if (PlayMode() == kPlayGuest) CountLostCustomer();
    LeaveTo(PlayMode() == kPlayLevel ? kScreenLevels : kScreenTessaray);
}

void WaysOut::GoShopping() {
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    // Stays ahead of the switch to shopping below, because the present play mode tells where the
    // player returns to. Without an order no appointment is made.
    if (Dressing::has_order())
        screens->SetScreenAppointState(PlayMode() == kPlayGuest ? kAppointPlayCustomer : kAppointPlayLevel,
                                       ClothToBuy());
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayShopping);
    screens->LoadingAndGoToScreen(kScreenClothShop, false, false);
}
