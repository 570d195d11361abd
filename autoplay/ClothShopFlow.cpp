/*
 * Drives the clothes shop and the makeover screen by touch: opening a shelf or the makeup handle,
 * trying an item on and buying it. Both try-on functions go through Choose, and a shelf or handle
 * must be open first. The Visit functions walk through the screens and hand each result to
 * GameWalk under a name.
 */
#include "autoplay/ClothShopFlow.h"

#include "autoplay/GameWalk.h"
#include "autoplay/StoreFlow.h"
#include "Implementary/Screen/Shared/DressSlots.h"

namespace {

constexpr float kButtonTime = 0.8f;  // seconds from a touch to its effect
constexpr int kSomeHair = 4;

bool IsShelfShown() {
    return ScriptedPlayer::IsShown(kViewClothShop, "Node_shop_menu");
}

bool IsHandleShown() {
    return ScriptedPlayer::IsShown(kViewMakeover, "Node_menu_makeover");
}

bool Choose(ScriptedPlayer& player, EViewId view, const DressSlot& slot, const char* list_name, int tag) {
    // The touch is repeated for up to 3 seconds, since the slot's button may not take it at once.
    if (!player.WaitUntil([&] { return player.Touch(view, slot.image); }, 3)) return false;
    player.Run(kButtonTime);
    // Looked up only after the button has had its effect, because the list is filled for the
    // chosen slot.
    const engine::Node* list = ScriptedPlayer::Find(view, list_name);
    if (!list || !player.Touch(list->ChildByTag(tag))) return false;
    player.Run(kButtonTime);
    return true;
}

}  // namespace

bool OpenShelf(ScriptedPlayer& player, EClothShoppingType shelf) {
    // An open shelf is left first, as the shelf panels are touched from the shop's front. Their
    // names count from 1: shelf 0 is "Panel_shop1".
    if (IsShelfShown()) player.PressBack();
    return !IsShelfShown() &&
           player.TouchUntil(kViewClothShop, "Panel_shop" + std::to_string(shelf + 1) + "/Image_icon",
                             IsShelfShown);
}

bool TryOn(ScriptedPlayer& player, EClothSubType slot, int index) {
    return Choose(player, kViewClothShop, AllSlots()[slot], "ScrollView_submenu", index);
}

bool BuyShown(ScriptedPlayer& player) {
    if (!player.Touch(kViewClothShop, "Image_buy")) return false;
    // The purchase counts only once the reward has been shown and taken and the buy button is
    // gone.
    return player.WaitUntil(IsRewardShown, 5) && TakeReward(player) &&
           player.WaitUntil([] { return !ScriptedPlayer::IsShown(kViewClothShop, "Image_buy"); }, 5) &&
           player.WaitForScreen(kScreenClothShop);
}

bool OpenMakeupHandle(ScriptedPlayer& player) {
    return player.TouchUntil(kViewMakeover, "Image_makeover", IsHandleShown) &&
           player.WaitForScreen(kScreenMakeover);
}

bool TryMakeup(ScriptedPlayer& player, EMakeoverSubType slot, int position) {
    return Choose(player, kViewMakeover, MakeoverSlots()[slot], "ListView_submenu", position);
}

void VisitClothShop(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    walk.Look(true, "clothes_shop");
    // The looks below need an open shelf, so the visit ends without one.
    if (!walk.Look(OpenShelf(player, 0), "shelf_tops")) return;
    walk.Look(TryOn(player, kClothHair, kSomeHair), "shelf_hair");
    walk.Look(TryOn(player, kClothShoes, 1), "shelf_shoes");
    walk.Look(TryOn(player, kClothEarrings, 1), "shelf_earrings");
    // Dresses are on the second shelf, so OpenShelf backs out of the first.
    walk.Look(OpenShelf(player, 1) && TryOn(player, kClothDress, 2), "shelf_dresses");
}

void VisitMakeover(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    walk.Look(true, "makeover");
    // Without the handle there is no slot to touch.
    if (!walk.Look(OpenMakeupHandle(player), "makeover_skin")) return;
    walk.Look(TryMakeup(player, kMakeoverMouth, 2), "makeover_mouth");
    walk.Look(player.Touch(kViewMakeover, "Image_buff"), "makeover_help");
}
