#include <algorithm>
#include <cmath>
#include <cstddef>
#include <functional>
#include <iterator>
#include <string>

#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Implementary/Screen/ViewTable.h"

using namespace engine;

// The steps of the forced tutorials: what each points at, how large the hole is, and what it says.
namespace {

// How a target becomes a rectangle in world space.
enum class Rule {
    kArea,    // of a role or a prop
    kBox,     // the node's box
    kCenter,  // its size times the value, round its anchor point
    kMiddle,  // its size times the value, round the middle of its box
    kSquare,  // a square with sides of the value, round its anchor point
    kOrigin,  // the same round its lower left corner
};

struct Target {
    Node* node = nullptr;          // none: the step can't start
    GameObject* object = nullptr;  // for the rule of areas
    bool is_to_come = false;       // its view isn't built yet

    Target(std::nullptr_t) {}
    Target(Node* node) : node(node) {}
    // Roles and props have no node before the shop room and the play screen give them one.
    Target(GameObject* object)
        : node(object ? object->node() : nullptr), object(object), is_to_come(IsViewToCome(kViewTessaray)) {}
};

struct Step {
    ETutorId tutor;
    Target (*find)();
    Rule rule;
    float value;  // a factor or a length, by the rule
    Vec2 offset;
    EStringId tip;  // 0 for none
    ETipsDirection direction;
};

Node* NodeOf(Node* node) {
    return node;
}
Node* NodeOf(const GameObject& object) {
    return object.node();
}

// What the view's accessor gives, or a function makes of the view; none while the view isn't open.
template <class T, EViewId id, auto find>
Target In() {
    if (T* view = FindView<T>(id)) return NodeOf(std::invoke(find, *view));
    Target missing = nullptr;
    missing.is_to_come = IsViewToCome(id);
    return missing;
}

using Menu = GameMenu;
using Room = GameTessaray;
using Display = PlayerInfoView;
using Town = GameSelectView;
using Shop = GameShopView;
using Levels = GameLevelView;

template <auto find>
constexpr auto kInMenu = In<Menu, kViewMenu, find>;
template <auto find>
constexpr auto kInRoom = In<Room, kViewTessaray, find>;
template <auto find>
constexpr auto kInDisplay = In<Display, kViewPlayerInfo, find>;
template <auto find>
constexpr auto kInTown = In<Town, kViewTown, find>;
template <auto find>
constexpr auto kInShop = In<Shop, kViewClothShop, find>;
template <auto find>
constexpr auto kInLevels = In<Levels, kViewLevels, find>;
constexpr auto kYesButton = In<MsgBoxView, kViewMsgBox, &MsgBoxView::btn_yes>;

Node* Child(Node* parent, const char* name) {
    return parent ? parent->ChildByName(name) : nullptr;
}

Node* ItemWithTag(const Node* list, int tag) {
    return list ? list->ChildByTag(tag) : nullptr;
}

// The dress orders of tutorials 2 and 9.
GameDressMission* GuestOrder() {
    GameGuest* guest = RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest();
    return guest ? guest->current_mission() : nullptr;
}

GameDressMission* LevelOrder() {
    return RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
}

using Order = GameDressMission* (*)();

EClothThemeType ThemeOf(const GameDressMission& order) {
    const DressMissionInfo* info = order.mission_info();
    return info && info->static_dress_mission() ? info->static_dress_mission()->theme() : 0;
}

template <Order find_order>
Target PropOfOrder() {
    const GameDressMission* order = find_order();
    if (!order) return nullptr;
    return Target(RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(order->GetTutor1stClothSubType()));
}

template <Order find_order>
Node* ThemeOfOrder(const Menu& menu) {
    const GameDressMission* order = find_order();
    return order ? menu.GetSubThemeBtn(ThemeOf(*order)) : nullptr;
}

template <Order find_order>
Node* ClothOfOrder(const Menu& menu) {
    const GameDressMission* order = find_order();
    if (!order) return nullptr;
    const int index = UserInfo::SharedUserInfo()->GetClothList()->GetThemeTypeUnlockClothIndex(
        order->GetTutor1stClothSubType(), ThemeOf(*order), 0);
    return ItemWithTag(menu.scroll_submenu(), index);
}

Target Player() {
    return Target(RuntimeInfo::SharedRoleCollection()->game_player());
}

Target CurrentGuest() {
    return Target(RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest());
}

Target FirstProp() {
    return Target(RuntimeInfo::SharedPropCollection()->game_prop(3));
}

Target HairProp() {
    return Target(RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(kClothHair));
}

Node* ShopCloth(const Shop& shop) {
    const int index = UserInfo::SharedUserInfo()->GetClothList()->GetShopUnlockTypeClothIndex(
        shop.cur_shop_type(), kClothHair);
    return ItemWithTag(shop.scroll_shop_submenu(), index);
}

Node* CurrentLevel(const Levels& levels) {
    const PageView* pages = levels.page_levels();
    return pages ? Child(pages->page(levels.cur_chapter_level_index()), "Image_icon") : nullptr;
}

Node* SecondItem(const Menu& menu) {
    return ItemWithTag(menu.scroll_submenu(), 2);
}

Node* AcceptButton(Room& room) {
    return Child(room.img_guest_tips().node(), "Image_accept");
}

Node* TrainingStart(Display& display) {
    return Child(Child(display.node_training().node(), "Image_training1"), "Button_start");
}

Node* FirstShop(const Shop& shop) {
    return Child(shop.shop_1(), "Image_icon");
}

const Step kSteps[] = {
    // 0: dressing the player
    {1, Player, Rule::kArea, 0, {}, 5000, 2},
    {1, FirstProp, Rule::kArea, 0, {}, 5001, 2},
    {1, kInMenu<SecondItem>, Rule::kBox, 0, {}, 5002, 2},
    {1, kInMenu<&Menu::img_ok>, Rule::kCenter, 1.4f, {}, 5003, 4},
    // 4: the first customer
    {2, CurrentGuest, Rule::kArea, 0, {}, 5004, 2},
    {2, kInRoom<AcceptButton>, Rule::kCenter, 1.4f, {}, 5005, 2},
    {2, kInMenu<&Menu::img_tips>, Rule::kBox, 0, {}, 5006, 2},
    {2, kInMenu<&Menu::text_tips>, Rule::kMiddle, 0.5f, {}, 5007, 2},
    {2, PropOfOrder<GuestOrder>, Rule::kArea, 0, {}, 5008, 2},
    {2, kInMenu<&Menu::img_theme_select>, Rule::kBox, 0, {}, 5009, 2},
    {2, kInMenu<ThemeOfOrder<GuestOrder>>, Rule::kBox, 0, {}, 5010, 2},
    {2, kInMenu<ClothOfOrder<GuestOrder>>, Rule::kBox, 0, {}, 5011, 2},
    {2, kInMenu<&Menu::img_ok>, Rule::kCenter, 1.4f, {}, 5012, 4},
    // 13: the player's panel and the first course
    {3, kInDisplay<&Display::img_player_icon>, Rule::kBox, 0, {}, 5013, 1},
    {3, kInDisplay<&Display::ani_player_detail_training>, Rule::kOrigin, 150, {0, -20}, 5014, 2},
    {3, kInDisplay<&Display::node_training>, Rule::kOrigin, 380, {0, -80}, 5015, 2},
    {3, kInDisplay<TrainingStart>, Rule::kCenter, 1.4f, {}, 5016, 2},
    // 17: a decoration and the shop's grade
    {4, kInRoom<&Room::img_decoration>, Rule::kBox, 0, {}, 5017, 5},
    {4, kInRoom<&Room::GetFirstDecoration>, Rule::kBox, 0, {}, 5018, 2},
    {4, kYesButton, Rule::kBox, 0, {}, 0, 2},
    {4, kInRoom<&Room::img_tessaray_info>, Rule::kBox, 0, {}, 5019, 4},
    {4, kInRoom<&Room::img_menu_tessaray_info_icon>, Rule::kBox, 0, {0, -40}, 5020, 1},
    // 22: daily tasks
    {5, kInDisplay<&Display::img_player_work>, Rule::kCenter, 1.4f, {}, 5021, 2},
    // 23: achievements
    {6, kInDisplay<&Display::img_player_achievement>, Rule::kCenter, 1.4f, {}, 5022, 2},
    // 24: the day's turnover
    {7, kInRoom<&Room::img_turnover>, Rule::kCenter, 1.5f, {}, 5023, 1},
    {7, kInRoom<&Room::img_turnover_reward>, Rule::kCenter, 4, {}, 5024, 1},
    {7, kInRoom<&Room::GetFirstTurnoverReward>, Rule::kSquare, 120, {}, 5025, 1},
    {7, kInRoom<&Room::img_menu_turnover>, Rule::kSquare, 300, {0, 180}, 5026, 1},
    // 28: the clothes shop
    {8, kInDisplay<&Display::img_player_back>, Rule::kCenter, 1.4f, {}, 5027, 1},
    {8, kInTown<&Town::img_game_shopping>, Rule::kBox, 0, {}, 5028, 2},
    {8, kInShop<FirstShop>, Rule::kCenter, 1.4f, {}, 5029, 2},
    {8, HairProp, Rule::kCenter, 1.4f, {}, 5030, 1},
    {8, kInShop<ShopCloth>, Rule::kBox, 0, {}, 5031, 1},
    {8, kInShop<&Shop::img_cur_shop_item_buy>, Rule::kBox, 0, {}, 5032, 2},
    {8, kYesButton, Rule::kBox, 0, {}, 0, 1},
    {8, kInDisplay<&Display::img_player_back>, Rule::kCenter, 1.4f, {}, 5033, 1},
    {8, kInDisplay<&Display::img_player_back>, Rule::kCenter, 1.4f, {}, 5034, 1},
    // 37: the level map and the first level
    {9, kInTown<&Town::img_game_level>, Rule::kBox, 0, {15, 35}, 5036, 1},
    {9, kInDisplay<&Display::img_player_name>, Rule::kCenter, 1, {}, 5037, 1},
    {9, kInLevels<CurrentLevel>, Rule::kBox, 0, {}, 5038, 1},
    {9, kInLevels<&Levels::img_menu_level_go>, Rule::kCenter, 1, {}, 5039, 1},
    {9, kInMenu<&Menu::img_tips>, Rule::kBox, 0, {}, 5040, 2},
    {9, kInMenu<&Menu::text_tips>, Rule::kMiddle, 0.5f, {}, 5041, 2},
    {9, PropOfOrder<LevelOrder>, Rule::kArea, 0, {}, 5042, 2},
    {9, kInMenu<&Menu::img_theme_select>, Rule::kBox, 0, {}, 5043, 2},
    {9, kInMenu<ThemeOfOrder<LevelOrder>>, Rule::kBox, 0, {}, 5044, 2},
    {9, kInMenu<ClothOfOrder<LevelOrder>>, Rule::kBox, 0, {}, 5045, 2},
    {9, kInMenu<&Menu::img_ok>, Rule::kCenter, 1.4f, {}, 5046, 4},
};
static_assert(std::size(kSteps) == 48);

Rect Around(Vec2 center, Size size) {
    return {center.x - size.width / 2, center.y - size.height / 2, size.width, size.height};
}

// The node's own scale is left out, since many a target is still popping up.
Size SizeInWorld(const Node* node) {
    const Affine world = node->parent() ? node->parent()->WorldTransform() : Affine();
    const Size size = node->content_size();
    return {size.width * std::hypot(world.a, world.b), size.height * std::hypot(world.c, world.d)};
}

Rect WorldRect(const Step& step, const Target& target) {
    const Node* node = target.node;
    const Size size = SizeInWorld(node), scaled = size * step.value;
    const Vec2 origin = node->ToWorld();
    switch (step.rule) {
        case Rule::kArea:
            return target.object->GetObjAreaInWorld();
        case Rule::kBox:
            return {origin.x, origin.y, size.width, size.height};
        case Rule::kCenter:
            return Around(node->AnchorToWorld(), scaled);
        case Rule::kMiddle:
            return Around(node->ToWorld({node->content_size().width / 2, node->content_size().height / 2}),
                          scaled);
        case Rule::kSquare:
            return Around(node->AnchorToWorld(), {step.value, step.value});
        case Rule::kOrigin:
            return Around(origin, {step.value, step.value});
    }
    return {};
}

Rect Squared(const Rect& rect) {
    const float side = std::max(rect.width, rect.height);
    return Around(rect.center(), {side, side});
}

}  // namespace

bool ScreenManager::HandleTutor(ETutorId tutor, ETutorStepIndex index, Callback callback) {
    auto* overlay = FindView<TutorView>(kViewTutor);
    if (!GAME_CHECK(overlay)) return false;
    const auto refuse = [overlay] {
        overlay->EndForceTips();
        return false;
    };
    if (index < 0 || index >= static_cast<int>(std::size(kSteps)) || kSteps[index].tutor != tutor)
        return refuse();
    const Step& step = kSteps[index];
    const Target target = step.find();
    if (!GAME_CHECK(target.node || target.is_to_come) || !target.node || !target.node->on_stage())
        return refuse();

    Rect hole = Squared(WorldRect(step, target));
    hole.x += step.offset.x;
    hole.y += step.offset.y;
    overlay->StartForceTips(hole, 0, step.direction, step.tip,
                            [overlay = Weak<TutorView>(overlay), callback = std::move(callback)] {
                                if (overlay) overlay->EndForceTips();
                                if (callback) callback();
                            });
    return true;
}
