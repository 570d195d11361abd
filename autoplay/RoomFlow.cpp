/*
 * Plays the shop room through its own buttons and characters, and reads the game's data to tell
 * whether a step has worked. Steps that start from the idle room first wait until it is free, then
 * open the menu they need unless it is already up, and touch on from there. Rewards and question
 * boxes are answered with the helpers of the other flows. VisitRoom strings the steps together for
 * a GameWalk, sending the customers away before it calls new ones and goes through the menus.
 */
#include "autoplay/RoomFlow.h"

#include <string>

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/StoreFlow.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr float kPatience = 60, kGlance = 0.3f, kFlight = 0.6f, kCountTime = 1.5f;  // seconds
constexpr Vec2 kWaist{0, 220};  // above a character's feet
constexpr Vec2 kCorner{5, 5};   // where only backdrops lie
constexpr EDecorateType kLastDecoration = 19;

bool HasLeft() {
    return Player::screen() != kScreenTessaray;
}

// Nodes are numbered one above the place: place 0 stands at "Node_role1".
std::string PlaceName(ETessarayGuestPosType place) {
    return "Node_role" + std::to_string(place + 1);
}

// Touches again until the panel shows, then lets it finish its flight, so that the next touch
// meets it at rest.
bool Open(Player& player, const std::string& button, const std::string& panel) {
    if (!player.TouchUntil(kViewTessaray, button, [&] { return RoomShows(panel); })) return false;
    player.Run(kFlight);
    return true;
}

// Closes a panel by a touch outside of it, and gives it 2 seconds to vanish.
bool CloseBeside(Player& player, const std::string& panel) {
    player.TouchAt(kCorner);
    return player.WaitUntil([&] { return !RoomShows(panel); }, 2);
}

// Her sign brings her into sight.
bool TouchCharacter(Player& player, int sign, const std::string& place) {
    if (!player.Touch(kViewTessaray, "Image_sign_pos" + std::to_string(sign))) return false;
    player.Run(kFlight);
    // Looked up only after the flight, because the touch needs the place where she stands once the
    // room has moved.
    const Node* feet = Player::Find(kViewTessaray, place);
    if (feet) player.TouchAt(feet->ToWorld(kWaist));
    return feet != nullptr;
}

// Goes from the menu to its first chest and back to the bar. Without the menu the rest has nothing
// to touch, so it ends there.
void VisitTurnover(GameWalk& walk) {
    Player& player = walk.player();
    if (!walk.Look(OpenTurnoverMenu(player), "room_turnover", 0.3f)) return;
    walk.Look(OpenChest(player, 1), "room_turnover_taken", 0.3f);
    walk.Look(CloseBeside(player, "Panel_turnover_menu"), "room_turnover_bar", 0.3f);
}

void VisitShopInfo(GameWalk& walk) {
    Player& player = walk.player();
    if (!walk.Expect(Open(player, "Image_tessaray", "Panel_tessaray_info"), "the shop's figures show"))
        return;
    walk.Look(Open(player, "Panel_tessaray_info/Image_info", "Text_next_level"), "room_shop_info", 0);
    walk.Look(Open(player, "Panel_tessaray_info/Image_icon", "Panel_tessaray_level"), "room_shop_grade", 0);
    walk.Expect(CloseBeside(player, "Panel_tessaray_level") && CloseBeside(player, "Panel_tessaray_info"),
                "the shop's menus close");
}

// Buys the last decoration and expects the sign of a new grade to follow. The sign can only be
// touched after that purchase, so a failed one ends the visit.
void VisitGradeChange(GameWalk& walk) {
    Player& player = walk.player();
    walk.Look(Open(player, "Image_decoration", "Node_decoration"), "room_decorations", 0);
    if (!walk.Look(BuyDecoration(player, kLastDecoration), "room_new_decoration", 0.9f)) return;
    walk.Look(player.WaitUntil([] { return RoomShows("Panel_grade_translate"); }), "room_new_sign", 3.8f);
    walk.Look(TouchNewShopSign(player), "room_next_grade", 0.3f);
}

}  // namespace

// The room and its screen can each hold a lock, and a fade blocks touches too, so all of them must
// be clear. The view is tested before it is asked for its lock, as it may not be there.
bool IsRoomFree() {
    const auto* room = FindView<GameTessaray>(kViewTessaray);
    const GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene();
    return !HasLeft() && room && screen->on_stage() && !Stage::Get().fading() && !screen->IsUiLock() &&
           !room->IsLockUI();
}

bool WaitForRoom(Player& player) {
    return player.WaitUntil(IsRoomFree, kPatience);
}

// Sign 0 belongs to the player herself; those of the guests follow from 1.
bool ChooseOwnDressing(Player& player) {
    return WaitForRoom(player) && TouchCharacter(player, 0, "Node_player") && player.WaitUntil(HasLeft, 2);
}

bool OpenWishes(Player& player, ETessarayGuestPosType place) {
    if (!WaitForRoom(player)) return false;
    // Takes the first place in this order whose character shows. Once one is found, place is no
    // longer kGuestNowhere and the others are passed over. A place given by the caller is kept as
    // it is.
    for (const ETessarayGuestPosType other : {kGuestLeft, kGuestMiddle, kGuestRight})
        if (place == kGuestNowhere && RoomShows(PlaceName(other))) place = other;
    if (place == kGuestNowhere || !TouchCharacter(player, place + 1, PlaceName(place))) return false;
    player.Run(kFlight);
    return RoomShows("Image_accept");
}

// A menu that is already open is used as it stands, whichever place was asked for.
bool AcceptCustomer(Player& player, ETessarayGuestPosType place) {
    return (RoomShows("Image_accept") || OpenWishes(player, place)) &&
           player.TouchUntil(kViewTessaray, "Image_accept", HasLeft);
}

// Waits for a current guest to appear before seeing her off. SeeCustomerOff takes the lack of one
// for success, and would otherwise return before she has even started to leave.
bool RefuseCustomer(Player& player, ETessarayGuestPosType place) {
    return (RoomShows("Image_leave") || OpenWishes(player, place)) &&
           player.TouchUntil(kViewTessaray, "Image_leave",
                             [] { return Guests().current_guest() != nullptr; }) &&
           SeeCustomerOff(player);
}

// Looks every 0.3 seconds, for about 200 rounds, whether the guest is gone, and in between touches
// whatever may hold her up: a reward first, else the photo question. Touches that find nothing are
// ignored, so the order in which the two come up does not matter.
bool SeeCustomerOff(Player& player, bool keep_photo) {
    for (float waited = 0; waited < kPatience; waited += kGlance) {
        if (player.WaitUntil([] { return !Guests().current_guest(); }, kGlance)) return true;
        if (IsRewardShown())
            player.TouchAt(kCorner);
        else
            player.Touch(kViewTessaray, keep_photo ? "Image_save" : "Panel_save/Image_close");
    }
    return false;
}

// Stamps pay at once, while the free way first asks about a video. Either way it ends when a guest
// is there and the room is free again, within 10 seconds.
bool SummonCustomers(Player& player, bool for_stamps) {
    if (!WaitForRoom(player)) return false;
    player.Run(kFlight);
    if (!RoomShows("Image_summon_menu") && !Open(player, "Image_summon", "Image_summon_menu")) return false;
    if (!player.Touch(kViewTessaray, for_stamps ? "Image_summon_buy" : "Image_summon_free")) return false;
    if (!for_stamps && !AnswerBox(player, "Image_unlock_video")) return false;
    return player.WaitUntil([] { return Guests().ExsitGuestNow() && IsRoomFree(); }, 10);
}

bool BuyDecoration(Player& player, EDecorateType type) {
    if (!WaitForRoom(player)) return false;
    if (!RoomShows("Node_decoration") && !Open(player, "Image_decoration", "Node_decoration")) return false;
    // Tags in the list are one above the type: decoration 19 has tag 20.
    if (!player.Touch(Player::Find(kViewTessaray, "ListView_collection")->ChildByTag(type + 1))) return false;
    const DecorateInfo* saved = UserInfo::SharedUserInfo()->GetDecorateList()->decorate_info(type);
    // One that is already collected raises no question and brings no reward, so the touch alone is
    // enough.
    if (!saved->is_collect() && !(AnswerBox(player, "Image_yes") && TakeReward(player))) return false;
    return player.WaitUntil([&] { return saved->is_collect(); }, 2);
}

bool TouchNewShopSign(Player& player) {
    const PlayerInfo* shop = UserInfo::SharedUserInfo()->GetPlayerInfo();
    // Kept from before the touches, since success is a rise above it and not a certain grade.
    const int grade = shop->cur_tessaray_level();
    return player.TouchUntil(kViewTessaray, "ani_translate",
                             [&] { return shop->cur_tessaray_level() > grade; });
}

// The menu opens from the bar, so the bar is brought out first unless it is there already.
bool OpenTurnoverMenu(Player& player) {
    return WaitForRoom(player) &&
           (RoomShows("Panel_turnover_bar") || Open(player, "Image_turnover", "Panel_turnover_bar")) &&
           Open(player, "Panel_turnover_bar/Image_reward", "Panel_turnover_menu");
}

// The tier is part of the node's name: tier 1 is touched at "Image_part1/ani_reward/turnover_box".
// After the reward is taken, the count gets time to run to its end.
bool OpenChest(Player& player, EDayTurnoverType tier) {
    if (!player.Touch(kViewTessaray, "Image_part" + std::to_string(tier) + "/ani_reward/turnover_box"))
        return false;
    if (!player.WaitUntil(IsRewardShown, 3) || !TakeReward(player)) return false;
    player.Run(kCountTime);
    return true;
}

bool TouchGiftBox(Player& player) {
    return WaitForRoom(player) && player.Touch(kViewTessaray, "ani_gift/gift_box");
}

void VisitRoom(GameWalk& walk) {
    Player& player = walk.player();
    if (!walk.Look(WaitForRoom(player), "room", 0.5f)) return;
    walk.Look(OpenWishes(player), "room_wishes", 0);
    // The number is read once, before anyone leaves, so that there is one refusal for each guest
    // who was there at the start.
    for (int left = Guests().GetGuestNum(); left > 0; --left)
        walk.Expect(RefuseCustomer(player), "a refused customer leaves");
    // Customers can be called only into an empty room, so this part is left out when a refusal has
    // failed.
    if (!Guests().ExsitGuestNow()) {
        walk.Look(player.WaitUntil([] { return RoomShows("Image_summon_menu"); }, 2), "room_summons", 1.1f);
        walk.Expect(SummonCustomers(player, true), "customers come when they are called");
    }
    VisitTurnover(walk);
    VisitShopInfo(walk);
    VisitGradeChange(walk);
}
