/*
 * Turns touches on a slot's button into an open item list, and answers what stands at each
 * position of it. HandleTouch passes the widget's touches to AskUser; when a touch ends, the cell
 * becomes the current one, is selected in the prop collection and opens its list through lists_.
 * The item lists are fetched anew for each query, so current_icon_index_ is a mere position and
 * names the same item only while the list keeps its content and order. The dressing itself is left
 * to dresser_.
 */
#include "Implementary/GameObject/Prop/GameCellsProp.h"

#include <algorithm>

#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

constexpr EAudioId kTapSound = 2;
constexpr int kNoTouch = -1;

PropCollection& Props() {
    return *RuntimeInfo::SharedPropCollection();
}

// In the editor the screen decides, as the play mode alone can't tell; outside it, guest and level
// modes count.
bool IsDressingToOrder() {
    if (PlayMode() != kPlayEditor) return PlayMode() == kPlayGuest || PlayMode() == kPlayLevel;
    const EGameScreenID screen = ScreenManager::SharedSceneManager()->current_scene_id();
    return screen == kScreenEditorManagement || screen == kScreenEditorLevel;
}

// Gives null for a position outside the list, so callers may pass -1 or a position that has gone
// stale.
template <class Info>
Info* At(const std::vector<Info*>& list, int position) {
    return HasIndex(list, position) ? list[position] : nullptr;
}

}  // namespace

GameCellsProp* GameCellsProp::Create() {
    return engine::MakeAutoreleased<GameCellsProp>();
}

void GameCellsProp::InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node,
                             bool remember) {
    GameProp::InitProp(type, widget, lock_node, remember);
    if (widget) widget->SetTouchListener(engine::Bind(this, &GameCellsProp::HandleTouch));
}

void GameCellsProp::HandleTouch(engine::Widget& widget, engine::TouchPhase phase) {
    if (is_node(&widget)) AskUser(phase, kNoTouch, {});  // else it is the button of a closed screen
}

const StaticDressupProp* GameCellsProp::static_dressup_prop() const {
    return prop_info() ? prop_info()->static_dressup_prop() : nullptr;
}

// An unbound cell answers kClothNone too, so that value alone doesn't prove a make-up cell.
EClothSubType GameCellsProp::cloth_type() const {
    return static_dressup_prop() ? static_dressup_prop()->cloth_type() : kClothNone;
}

void GameCellsProp::SetSelect(bool selected) {
    if (engine::Node* mark = node() ? node()->ChildByName("Image_select") : nullptr)
        mark->SetVisible(selected);
}

// With no current order nothing is forbidden. The touch methods ask this first, so a forbidden
// cell neither becomes current nor opens its list.
bool GameCellsProp::IsCellPropLimit() const {
    if (!IsDressingToOrder()) return false;
    const GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    return order && order->IsClothTypeLimit(Props().GetCellPropClothType(item_type()));
}

// Positions in the two lists don't match. If A, B and C are owned in part, with B locked, position
// 1 is B in the full list but C in the other, given the same order.
std::vector<ClothInfo*> GameCellsProp::Clothes(bool all) const {
    const ClothList& wardrobe = *UserInfo::SharedUserInfo()->GetClothList();
    std::vector<ClothInfo*> clothes;
    if (all) {
        wardrobe.GetTypeClothes(cloth_type(), clothes);
    } else {
        wardrobe.GetTypeUnlockClothes(cloth_type(), clothes);
    }
    return clothes;
}

std::vector<ClothInfo*> GameCellsProp::ShopClothes(EClothShoppingType shelf) const {
    std::vector<ClothInfo*> clothes;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeShopClothes(shelf, cloth_type(), clothes);
    return clothes;
}

std::vector<MakeoverInfo*> GameCellsProp::Makeovers() const {
    std::vector<MakeoverInfo*> makeovers;
    // The row is tested as well as the type, because an unbound cell also has kClothNone and there
    // would be no row to read the make-up type from.
    if (static_dressup_prop() && cloth_type() == kClothNone)
        UserInfo::SharedUserInfo()->GetMakeoverList()->GetTypeMakeover(static_dressup_prop()->makeover_type(),
                                                                       makeovers);
    return makeovers;
}

// The editor lists locked clothes too, so a position must be looked up in the same list there.
ClothInfo* GameCellsProp::ClothAt(int position) const {
    return At(Clothes(PlayMode() == kPlayEditor), position);
}

ClothInfo* GameCellsProp::ShopClothAt(EClothShoppingType shelf, int position) const {
    return At(ShopClothes(shelf), position);
}

MakeoverInfo* GameCellsProp::MakeoverAt(int position) const {
    return At(Makeovers(), position);
}

// Clothes are tried first, then make-up. The result 0 for an empty position is also the id that
// takes an item off in DressUp.
int GameCellsProp::ItemIdAt(int position) const {
    if (const ClothInfo* cloth = ClothAt(position)) return cloth->static_cloth()->id();
    const MakeoverInfo* makeover = MakeoverAt(position);
    return makeover ? makeover->static_makeover()->cls_id() : 0;
}

// Without the IsDress check, -1 would be looked up as a tag, and the empty item could be taken for
// a chosen one.
engine::Widget* GameCellsProp::GetCurSkinCell() const {
    return IsDress() ? FindCellMenu(cloth_type() == kClothNone).item(current_icon_index_) : nullptr;
}

ClothInfo* GameCellsProp::GetCurClothInfoForShop(EClothShoppingType shelf) const {
    return ShopClothAt(shelf, current_icon_index_);
}

ClothInfo* GameCellsProp::GetCurClothInfoForUnlock() const {
    return At(Clothes(false), current_icon_index_);
}

// The answer is -1 when nothing stands at the position, the garment has no shop item, or that item
// has no row.
ETextureId GameCellsProp::GetCurIconId() const {
    const ClothInfo* cloth = At(Clothes(true), current_icon_index_);
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    return item && item->has_row() ? item->static_shop_item()->icon_tex_id() : -1;
}

// With five make-overs and a switch to positions 1 and 3, the second and fourth are appended;
// without a switch all five are. Positions outside the list are skipped. Pass positions in empty,
// since entries already there are looked up as well.
bool GameCellsProp::GetMakeoverSkins(std::vector<int>& positions,
                                     std::vector<MakeoverInfo*>& makeovers) const {
    const bool switched = GetCellsBySwitchProp(positions);
    const std::vector<MakeoverInfo*> all = Makeovers();
    if (!switched) makeovers.insert(makeovers.end(), all.begin(), all.end());
    for (const int position : positions)
        if (MakeoverInfo* makeover = At(all, position)) makeovers.push_back(makeover);
    return switched;
}

bool GameCellsProp::IsNeedRemove() const {
    return static_dressup_prop() && static_dressup_prop()->ExistEventId(kEventEmptyItem);
}

void GameCellsProp::ChangeItemDefault() {
    // Asks the base, not this class's own override: the override also accepts events of the
    // dress-up row, while the parameter is read from static_prop().
    if (GameProp::ExistFsmEvent(kEventDefaultProp))
        ChangeItem(static_prop()->GetEventParm(kEventDefaultProp, 1));
}

// Keeps the values that others holds too, in their order and with their repeats: {1, 2, 3} against
// {2, 3, 4} leaves {2, 3}.
void GameCellsProp::RemoveSameElement(std::vector<int>& values, const std::vector<int>& others) {
    std::erase_if(values, [&](int value) { return std::ranges::count(others, value) == 0; });
}

void GameCellsProp::CopyFrom(engine::Ref* other) {
    GameProp::CopyFrom(other);
    if (const auto* source = dynamic_cast<GameCellsProp*>(other))
        current_icon_index_ = source->current_icon_index_;
}

void GameCellsProp::Active() {
    GameProp::Active();
    SetSelect(false);
}

// Stops the timer of a held item and forgets the chosen position, so IsDress answers false
// afterwards.
void GameCellsProp::Clear() {
    GameProp::Clear();
    lists_.StopTimer();
    current_icon_index_ = -1;
}

// An event may stand in the prop's own row or in its dress-up row; either will do.
bool GameCellsProp::ExistFsmEvent(int event_id) const {
    return GameProp::ExistFsmEvent(event_id) ||
           (static_dressup_prop() && static_dressup_prop()->ExistEventId(event_id));
}

// The answer of the base isn't used: a cell that its order allows takes the touch in any case.
bool GameCellsProp::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (IsCellPropLimit()) return false;
    GameProp::UserTouchBegin(touch_id, location);
    Props().set_current_game_prop(this);
    return true;
}

bool GameCellsProp::UserTouchMove(int touch_id, engine::Vec2 location) {
    return !IsCellPropLimit() && GameProp::UserTouchMove(touch_id, location);
}

// The list opens even when the base answers false; that answer is merely passed on to the caller.
bool GameCellsProp::UserTouchEnd(int touch_id, engine::Vec2 location) {
    if (!prop_info() || IsCellPropLimit() || IsScreenLeft()) return false;
    const bool taken = GameProp::UserTouchEnd(touch_id, location);
    Props().set_current_game_prop(this);  // a second finger may have come down on another cell meanwhile
    Props().CellPropOnSelect(item_type());
    lists_.Open();
    Common::SharedAudio()->PlayEffect(kTapSound);
    return taken;
}

// The cell whose list shows stays the current one: the theme filter and the shop's buy button go by it.
bool GameCellsProp::UserTouchCancelled(int touch_id, engine::Vec2 location) {
    if (IsCellPropLimit()) return false;
    if (GameCellsProp* listed = Props().selected_cell()) Props().set_current_game_prop(listed);
    return GameProp::UserTouchCancelled(touch_id, location);
}

bool GameCellsProp::register_fsm() {
    if (!GameProp::register_fsm()) return false;
    BindRowEvents(this, {{kEventSubMenu, &GameCellsProp::event_submenu_change_monster_res}});
    return true;
}

// Trigger, hit and done each lead straight to the next on entry, and done returns to active, so a
// cell waits for nothing in between and can be tapped again. The base's part of each state runs
// before the change.
void GameCellsProp::state_on_trigger_enter(BaseState* state) {
    GameProp::state_on_trigger_enter(state);
    GoState(kOnHit);
}

void GameCellsProp::state_on_hit_enter(BaseState* state) {
    GameProp::state_on_hit_enter(state);
    GoState(kDone);
}

void GameCellsProp::state_done_enter(BaseState* state) {
    GameProp::state_done_enter(state);
    GoActive();
}
