/*
 * Opens the list that belongs to a menu cell and turns touches on its items into choices. Open
 * finds the menu and fills it with clothes, makeovers or shelf goods; each item carries its
 * position. In the first two a press starts a timer for the details and a release selects. A
 * selection that goes through ends in Choose, which marks, stores and dresses. Clothes picked
 * outside the editor pass through the economy manager first, and are worn only when it calls back.
 * Callbacks hold the cell weakly, so they do nothing once it has gone.
 */
#include "Implementary/GameObject/Prop/Cells/CellLists.h"

#include <algorithm>

#include "engine/scene/Scheduler.h"
#include "engine/ui/ListView.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Prop/Cells/CellItems.h"
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

// Position of the item that takes clothing off, and also the value of held_ when nothing is held.
// A hold on that item therefore shows no details.
constexpr int kEmptyItem = -1;
constexpr float kItemMargin = 15, kScrollTime = 0.2f, kHoldTime = 1;
constexpr GridShape kShelfGrid{.columns = 4, .gap = 20, .margin = 24, .min_cells = 0, .wider_columns = 4};
constexpr char kHoldTimer[] = "hold";
constexpr EAudioId kItemSound = 1;
constexpr int kCensusClothes = 222, kCensusChosen = 3;

bool IsInDressMenu() {
    return PlayMode() == kPlayFreedom || PlayMode() == kPlayGuest || PlayMode() == kPlayLevel;
}

CellMenu MenuOf(const GameCellsProp& cell) {
    return FindCellMenu(cell.cloth_type() == kClothNone);
}

// The icons of noses are drawn in the chosen body's skin tone.
int IconTone(const GameCellsProp& cell) {
    // A negative skin tone counts as 0, and so does every type but noses, which leaves the icon id
    // unshifted.
    const PropCollection& props = *RuntimeInfo::SharedPropCollection();
    return props.GetCellPropMakeoverType(cell.item_type()) == kMakeoverNose ? std::max(props.skin_tone(), 0)
                                                                            : 0;
}

}  // namespace

void CellLists::Open() {
    const CellMenu menu = MenuOf(cell_);
    if (!menu.view || !menu.list) return;
    auto* list = engine::As<engine::ListView>(menu.list);
    if (menu.content == CellMenu::kShelf) {
        FillShop(menu.view, menu.list, menu.model, menu.shelf);
    } else if (menu.content == CellMenu::kMakeovers) {
        FillMakeovers(menu.view, list, menu.model);
    } else {
        FillClothes(menu.view, list, menu.model, menu.content == CellMenu::kAllClothes);
    }
    if (menu.enter) menu.enter();
    const auto scroll = [list = menu.list] { list->ScrollToTop(kScrollTime, false); };
    // A delay of 0 scrolls within this call; otherwise the delay is run on the list itself.
    if (menu.scroll_delay == 0) return scroll();
    Common::SharedActionCollection()->DelayTimeFunc(menu.list, menu.scroll_delay, engine::Call(scroll));
}

// Skipped once the cell's screen has closed.
std::function<void()> CellLists::Later(Step step, int position) {
    // The weak cell is tested before this is used, and a cell without prop info counts as closed.
    return [this, cell = engine::Weak<GameCellsProp>(&cell_), step, position] {
        if (cell && cell->prop_info()) (this->*step)(position);
    };
}

// The items that go take with them the calls that would end a hold, whichever cell they were of.
void CellLists::StartList(engine::ListView& list) {
    for (GameProp* prop : RuntimeInfo::SharedPropCollection()->game_props()) {
        auto* cell = dynamic_cast<GameCellsProp*>(prop);
        if (cell && cell->touch_icon_index() != kEmptyItem) cell->LetGoOfItem();
    }
    list.RemoveAllItems();
    list.SetItemMargin(kItemMargin);
}

// Press and cancel are alike for clothes and makeovers; only the release step comes from the
// caller.
engine::Widget* CellLists::AddItem(const CellMenu& menu, int position, Step released) {
    engine::Widget* item = AppendCell(engine::As<engine::ListView>(menu.list), menu.model);
    item->SetTag(position);
    menu.view->AddTouchListener(item, Later(&CellLists::Pressed, position), nullptr,
                                Later(released, position), Later(&CellLists::Cancelled, position), false,
                                kItemSound);
    return item;
}

void CellLists::FillClothes(ViewLogic* view, engine::ListView* list, engine::Widget* model, bool all) {
    if (!GAME_CHECK(view && list && model)) return;
    const CellMenu menu{view, list, model};
    const EClothThemeType theme = RuntimeInfo::SharedRuntimeInfo()->cur_game_theme_type();
    const std::vector<ClothInfo*> clothes = cell_.Clothes(all);
    StartList(*list);
    if (cell_.IsNeedRemove()) ShowClothItem(AddItem(menu, kEmptyItem, &CellLists::ClothReleased), nullptr);
    // Positions count in the unfiltered list: if the second of three clothes has another theme,
    // the items get positions 0 and 2. ClothAt is later asked with these numbers.
    for (int position = 0; HasIndex(clothes, position); ++position) {
        const ClothInfo* cloth = clothes[position];
        if (theme == kThemeAny || theme == cloth->static_cloth()->theme_type())
            ShowClothItem(AddItem(menu, position, &CellLists::ClothReleased), cloth);
    }
    menu.Mark(cell_.current_icon_index());
}

void CellLists::FillMakeovers(ViewLogic* view, engine::ListView* list, engine::Widget* model) {
    if (!GAME_CHECK(view && list && model)) return;
    const CellMenu menu{view, list, model};
    std::vector<int> positions;
    std::vector<MakeoverInfo*> makeovers;
    // When it returns true, makeover i belongs at positions[i], so the two must be equally long;
    // otherwise its place is i. With positions 10 and 11, the items get 10 and 11, not 0 and 1.
    const bool switched = cell_.GetMakeoverSkins(positions, makeovers);
    StartList(*list);
    const auto add = [&](int position, const MakeoverInfo* makeover) {
        ShowMakeoverItem(*view, AddItem(menu, position, &CellLists::MakeoverReleased), makeover,
                         IconTone(cell_));
    };
    if (cell_.IsNeedRemove()) add(kEmptyItem, nullptr);
    for (int i = 0; HasIndex(makeovers, i); ++i)
        add(switched ? positions[i] : i, makeovers[i]);
    menu.Mark(cell_.current_icon_index());
}

void CellLists::FillShop(ViewLogic* view, engine::ScrollView* grid, engine::Widget* model,
                         EClothShoppingType shelf) {
    if (!GAME_CHECK(view && grid && model)) return;
    const std::vector<ClothInfo*> clothes = cell_.ShopClothes(shelf);
    FillGrid(grid, model, kShelfGrid, static_cast<int>(clothes.size()),
             [&](int position, engine::Widget* item) {
                 item->SetTag(position);
                 ShowShelfItem(item, *clothes[position]);
                 // Holds shelf and position, not the cloth, so the choice is looked up again at
                 // the touch.
                 const auto select = [cell = engine::Weak<GameCellsProp>(&cell_), shelf, position] {
                     if (cell) cell->SelectClothForShop(shelf, position);
                 };
                 view->AddTouchListener(item, select, true, kItemSound);
             });
    CellMenu{view, grid}.Mark(cell_.current_icon_index());
}

void CellLists::Choose(int position, int item_id) {
    MenuOf(cell_).Mark(position);
    // Stored before dressing, because CellDresser reads the current index to find the items of
    // switched cells.
    cell_.set_current_icon_index(position);
    if (position == kEmptyItem) {
        cell_.DressDown();
    } else {
        cell_.DressUp(item_id, position, true);
    }
}

void CellLists::SelectCloth(int position) {
    // The empty item needs no purchase, so it goes straight to Choose.
    if (position == kEmptyItem) return Choose(kEmptyItem, 0);
    const ClothInfo* cloth = cell_.ClothAt(position);
    if (!cloth) return;
    if (PlayMode() == kPlayEditor) return WearCloth(position);
    const engine::Widget* item = MenuOf(cell_).item(position);
    const auto paid = [wear = Later(&CellLists::WearCloth, position)] {
        wear();
        UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusClothes, kCensusChosen);
    };
    // The item's place on screen goes along, or the origin when the list shows no such item.
    RuntimeInfo::SharedEconomyManager()->ConsumeEconomyForShop(
        cloth->static_cloth()->shop_item_id(), paid, nullptr, item ? item->AnchorToWorld() : engine::Vec2{});
}

// May run well after the touch, so the cloth is looked up again from its position and may be gone.
void CellLists::WearCloth(int position) {
    const ClothInfo* cloth = cell_.ClothAt(position);
    if (!cloth) return;
    ShowClothChosen(MenuOf(cell_).item(position), *cloth);
    Choose(position, cloth->static_cloth()->id());
}

void CellLists::SelectMakeover(int position) {
    if (position == kEmptyItem) return Choose(kEmptyItem, 0);
    if (const MakeoverInfo* makeover = cell_.MakeoverAt(position))
        Choose(position, makeover->static_makeover()->cls_id());
}

void CellLists::SelectInShop(EClothShoppingType shelf, int position) {
    // Outside the shopping mode the cloth stays null and the touch does nothing.
    const ClothInfo* cloth = PlayMode() == kPlayShopping ? cell_.ShopClothAt(shelf, position) : nullptr;
    if (!cloth) return;
    // Hair passes kClothNone and everything else passes kClothHair, before the new cloth is put
    // on.
    if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player(); GAME_CHECK(player))
        player->UpdatePlayerCloth(0, cell_.cloth_type() == kClothHair ? kClothNone : kClothHair);
    ShowShelfItemChosen(MenuOf(cell_).item(position), *cloth);
    Choose(position, cloth->static_cloth()->id());
}

// Records the item and starts a timer that fires once, after a second, unless StopTimer comes
// first. In modes with neither kind of menu a press leaves no trace.
void CellLists::Pressed(int position) {
    if (!IsInDressMenu() && PlayMode() != kPlayMakeover) return;
    held_ = position;
    engine::Scheduler::Get().Schedule(&cell_, kHoldTimer,
                                      engine::Bind(&cell_, &GameCellsProp::SchedulerSkinTips),
                                      {.interval = kHoldTime, .repeat = 0});
}

void CellLists::ShowDetails() {
    if (held_ == kEmptyItem) return;
    // Makeover mode shows the info of the held shop item, any other mode the skin tips for the
    // cell's type.
    if (PlayMode() == kPlayMakeover) {
        const MakeoverInfo* makeover = cell_.MakeoverAt(held_);
        auto* store = RequiredView<ShopView>(kViewShop);
        if (store && makeover) store->RefreshItemInfo(makeover->GetShopItemInfo());
    } else if (auto* menu = RequiredView<GameMenu>(kViewMenu)) {
        menu->EnterSkinTips(cell_.item_type());
    }
}

// The release takes half a second, in which another finger may have handed the outfit in.
void CellLists::ClothReleased(int position) {
    // Once the screen is left, only the timer is stopped and no view is asked for.
    if (IsScreenLeft()) return StopTimer();
    const engine::Widget* list = MenuOf(cell_).list;
    // A disabled list chooses nothing, but the hold still has to end.
    if (list && list->enabled()) SelectCloth(position);
    LetGo();
}

// A finger that stayed for the details has chosen nothing.
void CellLists::MakeoverReleased(int position) {
    if (IsScreenLeft()) return StopTimer();
    const auto* store = PlayMode() == kPlayMakeover ? RequiredView<ShopView>(kViewShop) : nullptr;
    if (!store || !store->is_show_menu_item_info()) SelectMakeover(position);
    LetGo();
}

// The timer stops in every mode, while the skin tips are closed only in the modes that have the
// dress menu.
void CellLists::LetGo() {
    StopTimer();
    if (!IsInDressMenu()) return;
    if (auto* menu = RequiredView<GameMenu>(kViewMenu)) menu->ExitSkinTips();
}

// Clearing held_ as well makes a ShowDetails that still arrives return at once.
void CellLists::StopTimer() {
    held_ = kEmptyItem;
    engine::Scheduler::Get().Unschedule(&cell_, kHoldTimer);
}
