/*
 * Gives other screens one place to open the store and its panels, while four parts do the work:
 * the board, the reward pop-up, the ways to get an item and the item's details. InitView creates
 * the parts and nearly all other methods pass straight on to one of them, so it has to run before
 * them. Open makes a touch on a panel close it. The view itself does little more than look up
 * items by id, check them and play the burst of sparkles.
 */
#include "Implementary/Screen/Play/ShopView.h"

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/Store/GetWayPanel.h"
#include "Implementary/Screen/Play/Store/ItemInfoPanel.h"
#include "Implementary/Screen/Play/Store/RewardPopUp.h"
#include "Implementary/Screen/Play/Store/StoreBoard.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundNewItem = 7;
constexpr float kBurstDelay = 0.2f;

// Finds the player's entry for an item; the callers test the result before they use it.
const ShopItemInfo* Item(EShopItemId id) {
    return UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(id);
}

}  // namespace

ShopView::ShopView(EViewId id) : ViewLogic(id) {}

// Defined here because the header just declares the four part classes, and a unique_ptr needs the
// full class to delete it.
ShopView::~ShopView() = default;

void ShopView::InitView(Node* root) {
    GAME_CHECK(root);
    // The methods below use the parts without a null check, so all four are made here, before
    // anything else is called.
    board_ = std::make_unique<StoreBoard>(*this, root);
    reward_ = std::make_unique<RewardPopUp>(root);
    ways_ = std::make_unique<GetWayPanel>(*this, root);
    info_ = std::make_unique<ItemInfoPanel>(*this, root);
    effect_new_ = GetChild<ParticleSystem>(root, "Particle_new");
}

void ShopView::RefreshData() {
    board_->RefreshData();
    reward_->RefreshData();
    // The burst stays hidden until EnterUnlockComplete needs it.
    hide_effect_new();
    ways_->RefreshData();
    hide_menu_item_info();
}

void ShopView::Open() {
    // The touch listener sits on the board's own panel, and LockShopBoard disables that same
    // widget.
    AddTouchListenerNormal(
        shop(), [this] { ExitShop(); }, true, kNoSound, 0);
    AddTouchListenerNormal(
        info_->pop_up().panel(), [this] { ExitMenuItemInfo(); }, true, kNoSound, 0);
    // A touch closes this panel without a follow-up; code that needs one calls ExitMenuGetWay with
    // its own callback.
    AddTouchListenerNormal(
        ways_->pop_up().panel(), [this] { ExitMenuGetWay(nullptr); }, true, kNoSound, 0);
}

// --- The board

void ShopView::EnterShop() {
    board_->Enter();
}

void ShopView::ExitShop() {
    board_->Exit();
}

void ShopView::RefreshShop() {
    board_->Refresh();
}

void ShopView::LockShopBoard() {
    // With its panel disabled the board cannot be closed by a touch on it. Each lock needs its
    // unlock, as nothing here switches the panel on again by itself.
    SetEnabled(shop(), false);
}

void ShopView::UnlockShopBoard() {
    SetEnabled(shop(), true);
}

void ShopView::LockPurchaseBtn() {
    // This acts on the currency packs alone and leaves the panel's own touch as it is, so the two
    // locks can be used separately.
    board_->SetPacksEnabled(false);
}

void ShopView::UnlockPurchaseBtn() {
    board_->SetPacksEnabled(true);
}

// --- What the player has got

void ShopView::EnterUnlock(EShopItemId item, Callback done, bool pop_ad) {
    reward_->ShowItem(item, std::move(done), pop_ad);
}

void ShopView::EnterCoinRewad(int amount, Callback done, bool pop_ad) {
    reward_->ShowCoins(amount, std::move(done), pop_ad);
}

void ShopView::EnterStampRewad(int amount, Callback done, bool pop_ad) {
    reward_->ShowStamps(amount, std::move(done), pop_ad);
}

void ShopView::RefreshReward(ETextureId icon, Callback done, bool pop_ad) {
    reward_->ShowIcon(icon, std::move(done), pop_ad);
}

void ShopView::ExitUnlock(Callback done) {
    // The callback is handed to the pop-up, which decides when it runs; nothing is called here
    // directly.
    reward_->Close(std::move(done));
}

void ShopView::EnterUnlockComplete(Vec2 world, Callback done, bool sound) {
    // The work runs 0.2 seconds later, after this method has returned, so the lambda keeps its own
    // copies of the position and the flag and takes over the callback.
    RunLater(this, kBurstDelay, [this, world, done = std::move(done), sound] {
        // Just the sparkles depend on the particle node. Without it the callback and the sound
        // still come, so a caller waiting for done is not left hanging.
        if (effect_new_) {
            show_effect_new();
            // The caller gives a world position, but a node is placed in its parent's space.
            effect_new_->SetPosition(effect_new_->parent()->ToLocal(world));
            effect_new_->Restart();
        }
        if (done) done();
        if (sound) PlaySound(kSoundNewItem);
    });
}

// --- A garment or a make-up

void ShopView::RefreshGetWay(const ShopItemInfo* item, Callback on_way) {
    // The null test comes first because has_row is asked of the item itself, and the row must
    // exist before it is dereferenced. If the check fails the panel keeps its old content and
    // on_way is dropped.
    if (GAME_CHECK(item && item->has_row())) ways_->Show(*item->static_shop_item(), std::move(on_way));
}

void ShopView::RefreshGetWay(EShopItemId item, Callback on_way) {
    // The lookup by id may give an item that fails the check, so the overload above does the
    // testing for both.
    RefreshGetWay(Item(item), std::move(on_way));
}

void ShopView::RefreshItemInfo(const ShopItemInfo* item) {
    // The same two conditions as for the ways panel: an item, and a static row behind it.
    if (GAME_CHECK(item && item->has_row())) info_->Show(*item->static_shop_item());
}

void ShopView::RefreshItemInfo(EShopItemId item) {
    RefreshItemInfo(Item(item));
}

void ShopView::EnterMenuGetWay() {
    ways_->Enter();
}

void ShopView::ExitMenuGetWay(Callback done) {
    // The way in goes through the panel class, but the way out goes to its pop-up, which takes the
    // callback along.
    ways_->pop_up().Exit(std::move(done));
}

void ShopView::EnterMenuItemInfo() {
    info_->Enter();
}

void ShopView::ExitMenuItemInfo() {
    info_->pop_up().Exit();
}

// --- Accessors

// clang-format off
Widget* ShopView::shop() const { return board_->pop_up().panel(); }
// The show and hide methods from here on set visibility directly. They do not go through Enter or
// Exit, so no callback is passed on and no panel is filled.
void ShopView::show_shop() { board_->pop_up().SetVisible(true); }
void ShopView::hide_shop() { board_->pop_up().SetVisible(false); }
bool ShopView::is_show_shop() const { return board_->pop_up().visible(); }
// The reward switches reach into single nodes of the pop-up, so a caller can change one piece of
// it, such as the stars or the amount, and leave the others.
void ShopView::show_get() { SetShown(reward_->panel(), true); }
void ShopView::hide_get() { SetShown(reward_->panel(), false); }
bool ShopView::is_show_get() const { return IsShown(reward_->panel()); }
void ShopView::show_img_get_sign() { SetShown(reward_->sign(), true); }
void ShopView::hide_img_get_sign() { SetShown(reward_->sign(), false); }
void ShopView::show_node_star() { SetShown(reward_->stars(), true); }
void ShopView::hide_node_star() { SetShown(reward_->stars(), false); }
void ShopView::show_text_num() { SetShown(reward_->amount(), true); }
void ShopView::hide_text_num() { SetShown(reward_->amount(), false); }
void ShopView::show_text_describe() { SetShown(reward_->description(), true); }
void ShopView::hide_text_describe() { SetShown(reward_->description(), false); }
void ShopView::show_effect_new() { SetShown(effect_new_, true); }
void ShopView::hide_effect_new() { SetShown(effect_new_, false); }
void ShopView::show_menu_get_way() { ways_->pop_up().SetVisible(true); }
void ShopView::hide_menu_get_way() { ways_->pop_up().SetVisible(false); }
bool ShopView::is_show_menu_get_way() const { return ways_->pop_up().visible(); }
void ShopView::show_text_get_way_target_num() { SetShown(ways_->owned(), true); }
void ShopView::hide_text_get_way_target_num() { SetShown(ways_->owned(), false); }
void ShopView::show_menu_item_info() { info_->pop_up().SetVisible(true); }
void ShopView::hide_menu_item_info() { info_->pop_up().SetVisible(false); }
// Reports what is visible at the moment, whichever method brought the panel up.
bool ShopView::is_show_menu_item_info() const { return info_->pop_up().visible(); }
void ShopView::hide_text_item_info_num() { SetShown(info_->number(), false); }
void ShopView::show_node_item_info_attribute() { SetShown(info_->attributes(), true); }
void ShopView::hide_node_item_info_attribute() { SetShown(info_->attributes(), false); }
// clang-format on
