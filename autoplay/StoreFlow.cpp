/*
 * Plays the store and the panels it shares with other screens. WaitForPanel is the base of most
 * steps: it waits until a panel shows and then until it has grown, so that touches and pictures
 * meet it at full size. Purchases, gifts and new items all end in the same reward panel, which
 * TakeReward clears before the next step. VisitStore goes through the board, the gift and three
 * kinds of items for a GameWalk.
 */
#include "autoplay/StoreFlow.h"

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kFlight = 0.5f;  // a little more than a board takes to grow or shrink
// Lies outside the panels, where a touch closes them.
constexpr engine::Vec2 kBesideBoard{8, 480};
constexpr EShopItemId kGarment = 60, kMakeup = 460, kDecoration = 496;

bool IsShown(const char* panel) {
    return ScriptedPlayer::IsShown(kViewShop, panel);
}

// False when the panel has not come within 10 seconds; the time to grow is added after that.
bool WaitForPanel(ScriptedPlayer& player, const char* panel) {
    if (!player.WaitUntil([panel] { return IsShown(panel); }, 10)) return false;
    player.Run(kFlight);
    return true;
}

void VisitBoard(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    if (!walk.Look(EnterStore(player), "store", 0)) return;
    walk.Look(BuyPack(player, "Image_coin1"), "store_coins_bought", 0.3f);
    walk.Expect(TakeReward(player), "the coins are taken");
    player.PressBack();
    walk.Expect(player.WaitUntil([] { return !IsShown("Panel_shop"); }, 2), "the back key closes the store");
}

void VisitGift(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    // The gift is given only after a question about a video, so the touch is repeated until the
    // box is up.
    const auto is_asked = [] { return ScriptedPlayer::IsShown(kViewMsgBox, "Image_unlock_video"); };
    if (!walk.Look(player.TouchUntil(kViewFrameMenu, "Image_gift", is_asked), "gift_question")) return;
    walk.Look(AnswerBox(player, "Image_unlock_video") && WaitForPanel(player, "Panel_get"), "gift_stamps",
              0.3f);
    walk.Expect(TakeReward(player), "the gift is taken");
}

// Other screens open these panels, each for items of its own: here the view is asked for them.
void VisitItem(GameWalk& walk, EShopItemId item, const std::string& name, bool has_card) {
    ScriptedPlayer& player = walk.player();
    auto* store = FindView<ShopView>(kViewShop);
    // Brings up the reward panel straight away. It must be taken before the card is opened.
    store->EnterUnlock(item, nullptr, false);
    walk.Look(WaitForPanel(player, "Panel_get"), "new_" + name, 0.3f);
    walk.Expect(TakeReward(player), "the new " + name + " is taken");
    // Decorations are visited without a card, so they end here.
    if (!has_card) return;
    store->RefreshItemInfo(item);
    walk.Look(WaitForPanel(player, "Panel_item_info"), name + "_card", 0);
    walk.Look(player.Touch(kViewShop, "Image_getway") && WaitForPanel(player, "Panel_get_way"),
              name + "_ways", 0);
    // Closed in the reverse order of opening, as the ways were opened from the card.
    walk.Expect(CloseStorePanel(player, "Panel_get_way") && CloseStorePanel(player, "Panel_item_info"),
                "the panels of the " + name + " close");
}

}  // namespace

bool EnterStore(ScriptedPlayer& player) {
    return player.TouchUntil(kViewPlayerInfo, "Image_purchase", [] { return IsShown("Panel_shop"); }) &&
           WaitForPanel(player, "Panel_shop");
}

bool BuyPack(ScriptedPlayer& player, const char* pack) {
    return player.Touch(kViewShop, pack) && WaitForPanel(player, "Panel_get");
}

bool IsRewardShown() {
    return IsShown("Panel_get");
}

// The panel itself is the button. After the touch it gets time to shrink, but whether it has gone
// is not checked.
bool TakeReward(ScriptedPlayer& player) {
    if (!WaitForPanel(player, "Panel_get") || !player.Touch(kViewShop, "Panel_get")) return false;
    player.Run(kFlight);
    return true;
}

// Only the named panel is watched, for up to one second.
bool CloseStorePanel(ScriptedPlayer& player, const char* panel) {
    player.TouchAt(kBesideBoard);
    return player.WaitUntil([panel] { return !IsShown(panel); }, 1);
}

// The visits report to the walk and return nothing, so a failed one does not keep the next from
// starting.
void VisitStore(GameWalk& walk) {
    VisitBoard(walk);
    VisitGift(walk);
    VisitItem(walk, kGarment, "garment", true);
    VisitItem(walk, kMakeup, "makeup", true);
    VisitItem(walk, kDecoration, "decoration", false);
}
