/*
 * Runs the clothes shop: first a choice of shelves, then one shelf with its slots, a list of
 * garments and a card for the garment tried on. Paths into a shelf meet in ShowShelf, which sets
 * the shelf, taps the slot's cell and selects a garment. DressUpCloth then moves the player and
 * fills the card, whose button starts BuyItem; the economy manager answers through callbacks that
 * end in OnBought or give the button back. An appointment left by another screen can skip the
 * shelves and open one garment directly.
 */
#include "Implementary/Screen/Play/Room/GameShopView.h"

#include "engine/action/Actions.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/ShopTutor.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 401;
constexpr EStringId kFirstShelfText = 434, kBuyText = 440, kNewText = 289, kOwnText = 464;
constexpr int kShelvesZ = 10, kCellsInRow = 4;
constexpr int kFinestShelfChapter = 4, kFinestShelfLevel = 1;  // it opens after that level
constexpr float kZoomTime = 0.25f, kScrollTime = 0.2f;
constexpr int kCensusSpending = 222, kSpentOnClothes = 3, kCensusBought = 229;

// How the player moves to show what a slot dresses.
constexpr struct {
    // Rows are found by slot number, so their order must follow EClothSubType. A missing row would
    // compile and leave a zoom of 0, which shrinks the player to nothing.
    Vec2 offset;
    float zoom;
} kCloseUps[kClothSlotCount] = {
    {{0, -950}, 1.5f},     // hair
    {{0, -550}, 1.2f},     // top
    {{0, -250}, 1.2f},     // bottom
    {{0, -130}, 0.8f},     // dress
    {{0, 120}, 1.5f},      // shoes
    {{0, -450}, 1.5f},     // bag
    {{0, -1460}, 2},       // head ornament
    {{0, -1400}, 2},       // earrings
    {{0, -1300}, 2},       // necklace
    {{0, 50}, 1.2f},       // socks
    {{0, -1400}, 2},       // glasses
    {{300, -1200}, 2.6f},  // bracelet
};

// The check doesn't stop a null cell from being returned, so callers must test the result.
GameCellsProp* CellOf(EClothSubType slot) {
    GameCellsProp* cell = RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(slot);
    GAME_CHECK(cell);
    return cell;
}

// Only the gem unlock type is paid in stamps; each other type counts as coins, here and in the
// census.
bool CostsStamps(const ShopItemInfo* item) {
    return item->static_shop_item()->unlock_type() == kUnlockGem;
}

}  // namespace

void GameShopView::InitView(Node* root) {
    if (!GAME_CHECK(root, "GameShopView: ui::Layout* null !")) return;
    Common::SharedFitResolution()->FitNodeResolutionScale(GetChild<ImageBox>(root, "Image_bg"));
    node_role_.InitObj(GetChild<Node>(root, "Node_shop_role"), true);

    node_shop_ = GetChild<Node>(root, "Node_shop_select");
    list_shop_select_ = GetChild<ListView>(node_shop_, "ListView_shop_select");
    if (list_shop_select_) list_shop_select_->SetZ(kShelvesZ);
    // Shelves count from 0 in code and from 1 in the layout: shelf 0 is "Panel_shop1".
    for (int shelf = 0; shelf < kShelves; ++shelf)
        shelves_[shelf] = GetChild<Panel>(list_shop_select_, "Panel_shop" + std::to_string(shelf + 1));

    node_shop_menu_ = GetChild<Node>(root, "Node_shop_menu");
    scroll_shop_submenu_ = GetChild<ScrollView>(node_shop_menu_, "ScrollView_submenu");
    if (scroll_shop_submenu_) scroll_shop_submenu_->SetScrollBarColor(kScrollBarColor);
    template_shop_submenu_ = GetChild<Panel>(node_shop_menu_, "Panel_template");
    card_ = GetChild<ImageBox>(node_shop_menu_, "Image_cur_item");
    img_cur_shop_item_buy_ = GetChild<ImageBox>(card_, "Image_buy");

    ListView* slots = GetChild<ListView>(node_shop_menu_, "ListView_menu");
    if (slots) slots->SetScrollBar(false);
    BindCells(ClothSlots(), slots);
    BindCells(AccessorySlots(), slots);
}

void GameShopView::RefreshData() {
    // The way back from a course doesn't set it.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayShopping);
    RefreshTexts();
    Common::SharedAudio()->PlayMusic(kMusic);
    RuntimeInfo::SharedPropCollection()->ClothPropsGoActive();
    RuntimeInfo::SharedPropCollection()->AccPropsGoActive();
    // Without a player there is no lock either, as the unlock is only set up further down.
    if (!ShowPlayer()) return;
    KeepAppointment();
    LockUI();
    RunLater(this, FadeTime(), [this] {
        // When the tutor starts, the lock is kept on purpose and this view doesn't lift it here.
        if (!ShopTutor::Start(*this)) UnlockUI();
    });
}

void GameShopView::RefreshTexts() {
    for (int shelf = 0; shelf < kShelves; ++shelf) {
        // Each shelf has two neighbouring strings, name and then tips: shelf 1 takes 434 + 2 = 436
        // and 437. A string put between them would shift the later shelves.
        SetText(shelves_[shelf], "Text_name", kFirstShelfText + 2 * shelf);
        SetText(shelves_[shelf], "Text_tips", kFirstShelfText + 2 * shelf + 1);
    }
    SetText(img_cur_shop_item_buy_, "Text_name", kBuyText);
    SetTextWith9SpirteParent(GetChild2<Text>(template_shop_submenu_, "Image_new", "Text_words"),
                             GameStringTbl::SharedGameStringTbl()->str(kNewText), {1.3f, 1.3f},
                             {0.48f, 0.48f});
    SetText(template_shop_submenu_, "Text_own", kOwnText);
}

bool GameShopView::ShowPlayer() {
    show_node_role();
    GamePlayer* player = HoldPlayer(node_role_.node(), kPlayerInClothShop);
    if (!player) return false;
    player->UpdatePlayerCloth(0, kClothNone);
    player->RoleOnIdleWithExpression();
    BindModelParts(AllSlots(), player->spine_ani());
    return true;
}

// Decides what the shop opens with. A wish to show a garment leads to it in any case; coming from
// dressing for a customer or a level does so only with an id other than 0. Otherwise the shelves
// open.
void GameShopView::KeepAppointment() {
    const ScreenAppointState wish = ScreenManager::SharedSceneManager()->screen_appoint_state();
    const bool from_dressing =
        wish.state_type == kAppointPlayCustomer || wish.state_type == kAppointPlayLevel;
    if (wish.state_type == kAppointShowCloth || (from_dressing && wish.obj_id != 0)) {
        RunLater(this, 0, [this, cloth_id = wish.obj_id] { RefreshShopForCloth(cloth_id); });
        return;
    }
    EnterShopSelect();
    // This also hides the player, whom ShowPlayer has just shown: she isn't seen beside the
    // shelves.
    ExitCurShop();
}

void GameShopView::Open() {
    if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player()) player->EnterShopping();
    for (int shelf = 0; shelf < kShelves; ++shelf) {
        // The shelf number is captured by value because the tap comes long after the loop has
        // ended.
        const auto open = [this, shelf] { RefreshCurShop(shelf); };
        AddTouchListener(GetChild<ImageBox>(shelves_[shelf], "Image_icon"), open, false, kSoundButton);
    }
}

void GameShopView::Close() {
    ReleasePlayer();
    CloseDressing();
}

void GameShopView::LockUI() {
    LockHud();
}

void GameShopView::UnlockUI() {
    UnlockHud();
}

// --- Shelves

void GameShopView::EnterShopSelect() {
    show_node_shop();
    show_list_shop_select();
    RefreshShopSelect();
}

void GameShopView::ExitShopSelect() {
    hide_node_shop();
    hide_list_shop_select();
}

void GameShopView::RefreshShopSelect() {
    // Not the player's current level: that stays in the third chapter until the whole fourth is passed.
    const ChapterInfo* chapter = User().GetChapterList()->chapter(kFinestShelfChapter - 1);
    const LevelInfo* level = chapter ? chapter->GetCurLevel() : nullptr;
    // Without the chapter or its level the shelf stays closed. Only the last shelf is tested here;
    // the others are left as they are.
    const bool is_open = GAME_CHECK(level) && level->IsPassLevel(kFinestShelfChapter, kFinestShelfLevel);
    SetAvailable(GetChild<ImageBox>(shelves_[kShelves - 1], "Image_icon"), is_open);
}

void GameShopView::EnterCurShop() {
    show_node_role();
    show_node_shop_menu();
}

void GameShopView::ExitCurShop() {
    hide_node_role();
    hide_node_shop_menu();
}

// A shelf chosen by hand starts with the first garment among the tops.
void GameShopView::RefreshCurShop(EClothShoppingType shelf) {
    ShowShelf(shelf, kClothTop, 0);
}

void GameShopView::RefreshShopForCloth(int cloth_id) {
    const ClothList* clothes = User().GetClothList();
    // Garment ids start at 1 and the list at 0, so id 37 is read at index 36. An id with no
    // garment falls back to the first shelf.
    const ClothInfo* cloth = clothes->cloth(cloth_id - 1);
    if (!GAME_CHECK(cloth)) return RefreshCurShop(0);
    const EClothShoppingType shelf = clothes->StarType2ShoppingType(cloth->static_cloth()->star_type());
    const EClothSubType slot = cloth->static_cloth()->cloth_type();
    const int index = clothes->GetShopClothIndex(shelf, slot, cloth_id);
    // The index can be negative when the garment isn't found on the shelf; then the first one of
    // its slot is selected. ScrollClothForIndex does the same clamping for itself.
    ShowShelf(shelf, slot, std::max(index, 0));
    RunLater(this, FadeTime(), [this, index] { ScrollClothForIndex(index); });
}

void GameShopView::RefreshPrices() {
    // Opens the card's garment again to show it afresh, which also leads back to its slot if the
    // player was looking through another. An id of 0 means that no garment has been on the card
    // yet.
    if (is_show_node_shop_menu() && card_cloth_id_ != 0) RefreshShopForCloth(card_cloth_id_);
}

void GameShopView::ShowShelf(EClothShoppingType shelf, EClothSubType slot, int index) {
    // A delayed call may get here after the player has left the screen, so nothing may be touched
    // before this test.
    if (IsScreenLeft()) return;
    cur_shop_type_ = shelf;  // the cell asks for it
    EnterCurShop();
    ExitShopSelect();
    SetShown(card_, false);  // until a garment is on
    TapCell(slot);
    SelectCloth(slot, index);
}

void GameShopView::SelectCloth(EClothSubType slot, int index) {
    GameCellsProp* cell = CellOf(slot);
    // A slot may have no garment at this index on the shelf; then nothing is selected.
    if (cell && cell->ShopClothAt(cur_shop_type_, index)) cell->SelectClothForShop(cur_shop_type_, index);
}

const ClothInfo* GameShopView::SelectedCloth(EClothSubType slot) const {
    const GameCellsProp* cell = CellOf(slot);
    return cell ? cell->GetCurClothInfoForShop(cur_shop_type_) : nullptr;
}

void GameShopView::ScrollClothForIndex(int index) {
    // An empty list would give 0 rows and a division by zero below.
    if (!scroll_shop_submenu_ || scroll_shop_submenu_->children().empty()) return;
    // Rounds up so that a part-filled row counts. With 10 garments, (10 + 3) / 4 gives 3 rows;
    // index 5 lies in row 1, and the list scrolls to 100 * 1 / 3, about 33 percent.
    const int rows =
        (static_cast<int>(scroll_shop_submenu_->children().size()) + kCellsInRow - 1) / kCellsInRow;
    const int row = std::max(index, 0) / kCellsInRow;
    scroll_shop_submenu_->ScrollToVertical(100.0f * row / rows, kScrollTime, false);
}

// --- Trying on and buying

void GameShopView::MoveToCloth(const ClothInfo* cloth) {
    const EClothSubType slot = cloth->static_cloth()->cloth_type();
    // Starts from the layout's values and not from where she stands now, so close-ups don't add
    // up. With a layout scale of 0.5 the bracelet's 2.6 gives 1.3, whatever was shown before.
    Vec2 place = node_role_.initial_pos(), scale = node_role_.initial_scale();
    // A slot outside the table brings her back to the layout's place and size.
    if (slot >= 0 && slot < kClothSlotCount) {
        place = place + kCloseUps[slot].offset;
        scale = scale * kCloseUps[slot].zoom;
    }
    // An unfinished close-up would otherwise go on pulling her towards the previous slot.
    node_role_.StopAll();
    node_role_.RunAction(Spawn({MoveTo(kZoomTime, place), ScaleTo(kZoomTime, scale.x, scale.y)}));
}

// Moves the player to show the garment and makes the card and its buy button stand for it;
// dressing her isn't done here.
void GameShopView::DressUpCloth(ClothInfo* cloth) {
    if (!GAME_CHECK(cloth)) return;
    MoveToCloth(cloth);
    const ItemFacts facts = FactsOf(cloth);
    // Without a shop item the close-up has already begun, but the card and its remembered id stay
    // as they were.
    if (!facts.item) return;
    card_cloth_id_ = cloth->static_cloth()->id();
    SetShown(card_, true);
    ShowItemCard(card_, facts);
    // BuyItem disables the button and a purchase leaves it so; the next garment needs it enabled
    // again.
    SetEnabled(img_cur_shop_item_buy_, true);
    // The button shows only for a garment not yet owned, and only when no level is left to pass
    // for its stars.
    SetShown(img_cur_shop_item_buy_,
             !facts.item->is_unlock() && User().GetLevelList()->GetShopLevelToPass(facts.stars).empty());
    AddTouchListener(
        img_cur_shop_item_buy_, [this, cloth] { BuyItem(cloth); }, true, kSoundButton);
}

// False without a garment, shop item or price, and for what is already owned. Only the item's own
// currency is compared, and an exact balance is enough: 120 coins buy a garment for 120.
bool GameShopView::CanBuy(const ClothInfo* cloth) {
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    const EconomyInfo* price = item && !item->is_unlock() ? item->GetEconomyInfo() : nullptr;
    if (!price) return false;
    const auto [coins, stamps] = User().GetEconomyList()->user_economy();
    return CostsStamps(item) ? price->GetConsume(kWealthGem) <= stamps
                             : price->GetConsume(kWealthCoin) <= coins;
}

void GameShopView::BuyItem(const ClothInfo* cloth) {
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    const Node* icon = GetChild<ImageBox>(card_, "Image_icon");
    if (!GAME_CHECK(item && icon)) return;
    // Button and screen are both held before the payment starts, so a second tap can't start
    // another. Each way out below has to undo this.
    SetEnabled(img_cur_shop_item_buy_, false);
    LockScreen();

    // The answer may come after the view is gone. The callbacks hold it weakly and test it before
    // use.
    const Weak<GameShopView> view = this;
    const auto bought = [view, cloth] {
        if (view) view->OnBought(cloth);
    };
    const auto cancelled = [view] {
        if (view) SetEnabled(view->img_cur_shop_item_buy_, true);
        // Outside the test above, since the screen lock must be lifted even when the view no
        // longer exists.
        UnlockScreen();
    };
    const auto consume =
        CostsStamps(item) ? &EconomyManager::ConsumeEconomyForStamp : &EconomyManager::ConsumeEconomyForCoin;
    // A false result is treated as a cancellation, so a payment that doesn't start leaves neither
    // the button nor the screen locked.
    if (!(RuntimeInfo::SharedEconomyManager()->*consume)(item->static_shop_item()->id(), bought, cancelled,
                                                         icon->AnchorToWorld()))
        cancelled();
}

void GameShopView::OnBought(const ClothInfo* cloth) {
    // The card stays while the player looks through other slots: then her list has no cell of this garment.
    const GameCellsProp* cell = RuntimeInfo::SharedPropCollection()->current_cell();
    if (cell && cell->GetCurClothInfoForShop(cur_shop_type_) == cloth) {
        const Widget* shown = cell->GetCurSkinCell();
        // The marks on the cell are switched in place, so the list isn't rebuilt and keeps its
        // scroll position.
        SetShown(GetChild<Node>(shown, "Image_cost"), false);
        SetShown(GetChild<Node>(shown, "Image_new"), true);
        SetShown(GetChild<Node>(shown, "Text_own"), true);
    }
    SetShown(img_cur_shop_item_buy_, false);
    const ShopItemInfo* item = cloth->GetShopItemInfo();
    User().CensusEventTimesParms(kCensusSpending, kSpentOnClothes);
    // The middle value tells how it was paid: 1 for stamps, 0 for coins.
    User().CensusEventTimesDu(kCensusBought, CostsStamps(item) ? 1 : 0, item->static_shop_item()->id());
    // Lifts the lock that BuyItem set; on success nothing else in this view does.
    UnlockScreen();
    ShopTutor::LeadOut(*this);
}
