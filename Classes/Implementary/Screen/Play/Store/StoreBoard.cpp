/*
 * Runs the board that shows the player's coins and stamps and sells six packs of them. Enter
 * refreshes the amounts and the packs' listeners, then lets the board grow out of the store
 * button; Exit sends it back there. A touched pack goes to Buy, which refuses when that currency
 * is full and otherwise locks the packs and starts the purchase. The result comes back through the
 * shop view, not through this board.
 */
#include "Implementary/Screen/Play/Store/StoreBoard.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

// The order matters: the index plus one is the pack's shop item id, so items 1 to 3 are coins and
// 4 to 6 stamps.
constexpr const char* kPacks[] = {"Image_coin1",  "Image_coin2",  "Image_coin3",
                                  "Image_stamp1", "Image_stamp2", "Image_stamp3"};
constexpr EShopItemId kLastCoinPack = 3;
constexpr EGameEconomyId kFirstCoinRow = 1, kFirstStampRow = 4, kLastStampRow = 6;
constexpr EStringId kTextCoinsFull = 11, kTextStampsFull = 12;
constexpr EStringId kTextTitle = 257, kTextCoins = 258, kTextStamps = 259, kTextNoAds = 290;
constexpr EAudioId kSoundPack = 2;

EconomyList& Wallet() {
    return *UserInfo::SharedUserInfo()->GetEconomyList();
}

std::string AmountText(EWealthType money, int amount) {
    return money == kWealthCoin ? Utils::toStringFromIntForDigits(amount, 3) : Utils::toStringFromInt(amount);
}

}  // namespace

StoreBoard::StoreBoard(ShopView& view, Node* root) : view_(view) {
    auto* panel = ViewLogic::GetChild<Widget>(root, "Panel_shop");
    Node* board = ViewLogic::GetChild<Node>(panel, "Image_bg");
    wallet_ = ViewLogic::GetChild<Node>(board, "Image_info");
    for (size_t i = 0; i < packs_.size(); ++i) {
        packs_[i] = ViewLogic::GetChild<Widget>(board, kPacks[i]);
        // RefreshPack reads the shop item id back from this tag; the first pack gets 1, the last
        // 6.
        if (packs_[i]) packs_[i]->SetTag(static_cast<EShopItemId>(i + 1));
    }
    pop_up_.Init(panel, board, {packs_.begin(), packs_.end()});
}

void StoreBoard::RefreshData() {
    const Node* board = pop_up_.dialog().node();
    SetText(ViewLogic::GetChild2<Text>(board, "Image_title", "Text_title"), kTextTitle);
    SetText(wallet_, "Text_coin_ui", kTextCoins);
    SetText(wallet_, "Text_stamp_ui", kTextStamps);
    SetText(board, "Text_ad", kTextNoAds);
    pop_up_.SetVisible(false);
}

// Refreshed before it grows, so the board doesn't come up with old amounts.
void StoreBoard::Enter() {
    Refresh();
    pop_up_.Enter(StoreButton());
}

void StoreBoard::Exit() {
    pop_up_.Exit(StoreButton());
}

// Gives the point in the pop-up's own space. Without the display it converts the middle of the
// design size, and without a panel it returns that point as it is.
Vec2 StoreBoard::StoreButton() const {
    if (auto* display = FindView<PlayerInfoView>(kViewPlayerInfo))
        return pop_up_.PointOf(display->img_player_purchase());
    const Vec2 middle = Vec2{view_.design_size().width, view_.design_size().height} / 2;
    return pop_up_.panel() ? pop_up_.panel()->ToLocal(middle) : middle;
}

void StoreBoard::Refresh() {
    const WealthPackage wallet = Wallet().user_economy();
    SetText(ViewLogic::GetChild<Text>(wallet_, "Text_coin"), AmountText(kWealthCoin, wallet.coin));
    SetText(ViewLogic::GetChild<Text>(wallet_, "Text_stamp"), AmountText(kWealthGem, wallet.gem));
    for (Widget* pack : packs_)
        if (pack) RefreshPack(pack);
}

void StoreBoard::RefreshPack(Widget* pack) {
    const EShopItemId id = pack->tag();
    const ShopItemInfo* item = UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(id);
    // Folds both cases into one check: no item gives no content, so past the check item is known
    // to be there as well.
    const EconomyInfo* content = item ? item->GetEconomyInfo() : nullptr;
    if (!GAME_CHECK(content)) return;
    // Decides which amount the pack's label shows: id 3 still reads the coins, id 4 the stamps.
    const EWealthType money = id <= kLastCoinPack ? kWealthCoin : kWealthGem;
    SetText(ViewLogic::GetChild2<Text>(pack, "Image_get", "Text_get"),
            AmountText(money, content->GetProduce(money)));
    // Buy needs two numbers: the shop item to purchase, and this economy row to tell which
    // currency the pack gives.
    const EGameEconomyId row = item->static_shop_item()->economy_id();
    view_.AddTouchListenerNormal(
        pack, [this, id, row] { Buy(id, row); }, true, kSoundPack, 0);
}

void StoreBoard::Buy(EShopItemId pack, EGameEconomyId row) {
    // Rows 1 to 3 give coins, 4 to 6 stamps. A row outside both ranges is bought without the check
    // for a full wallet.
    const bool gives_coins = row >= kFirstCoinRow && row < kFirstStampRow;
    const bool gives_stamps = row >= kFirstStampRow && row <= kLastStampRow;
    if ((gives_coins && Wallet().IsUserCoinFull()) || (gives_stamps && Wallet().IsUserGemFull())) {
        if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
            box->ShowMsgWithOk(gives_coins ? kTextCoinsFull : kTextStampsFull, nullptr, false, false);
        return;
    }
    // Locked before the purchase starts, so a second touch can't order again while the first is
    // under way. Both outcomes call UnlockPurchaseBtn.
    SetPacksEnabled(false);
    // The answer may come after the view is gone, hence the weak pointer. The shop is refreshed
    // first and unlocked after that.
    const auto paid = [view = Weak<ShopView>(&view_)] {
        if (!view) return;
        view->RefreshShop();
        view->UnlockPurchaseBtn();
    };
    RuntimeInfo::SharedEconomyManager()->PurchaseForShopItem(pack, paid,
                                                             Bind(&view_, &ShopView::UnlockPurchaseBtn));
}

void StoreBoard::SetPacksEnabled(bool enabled) {
    for (Widget* pack : packs_)
        SetEnabled(pack, enabled);
}
