#include "Implementary/Screen/TutorTarget.h"

#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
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
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

constexpr ETutorStepIndex kFirstLevelStep = 37;
constexpr int kFirstDressTag = 2;

const Node* Child(const Node* parent, const char* name) {
    return parent ? parent->ChildByName(name) : nullptr;
}

const Node* ItemWithTag(const Node* list, int tag) {
    return list ? list->ChildByTag(tag) : nullptr;
}

TutorTarget CellOf(EClothSubType slot) {
    return RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(slot);
}

// The steps that lead to the garment which an order asks for: a customer's, or later the first level's.
TutorTarget InOrder(GameMenu& menu, ETutorStepIndex step) {
    const GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    if (step < kFirstLevelStep) order = CurrentGuest() ? CurrentGuest()->current_mission() : nullptr;
    const DressMissionInfo* info = order ? order->mission_info() : nullptr;
    if (!info || !info->static_dress_mission()) return {};
    const EClothSubType slot = order->GetTutor1stClothSubType();
    const EClothThemeType theme = info->static_dress_mission()->theme();
    switch (step) {
        case 8:
        case 43:
            return CellOf(slot);
        case 10:
        case 45:
            return menu.GetSubThemeBtn(theme);
        case 11:
        case 46:
            return ItemWithTag(menu.scroll_submenu(),
                               AllClothes().GetThemeTypeUnlockClothIndex(slot, theme, 0));
    }
    return {};
}

TutorTarget InMenu(GameMenu& menu, ETutorStepIndex step) {
    switch (step) {
        case 1:
            return CellOf(kClothDress);
        case 2:
            return ItemWithTag(menu.scroll_submenu(), kFirstDressTag);
        case 3:
        case 12:
        case 47:
            return menu.img_ok();
        case 6:
        case 41:
            return menu.img_tips();
        case 7:
        case 42:
            return menu.text_tips();
        case 9:
        case 44:
            return menu.img_theme_select();
        case 8:
        case 10:
        case 11:
        case 43:
        case 45:
        case 46:
            return InOrder(menu, step);
    }
    return {};
}

TutorTarget InRoom(GameTessaray& room, ETutorStepIndex step) {
    switch (step) {
        case 0:
            return RuntimeInfo::SharedRoleCollection()->game_player();
        case 4:
            return CurrentGuest();
        case 5:
            return Child(room.img_guest_tips().node(), "Image_accept");
        case 17:
            return room.img_decoration();
        case 18:
            return room.GetFirstDecoration();
        case 20:
            return room.img_tessaray_info();
        case 21:
            return room.img_menu_tessaray_info_icon();
        case 24:
            return room.img_turnover();
        case 25:
            return room.img_turnover_reward();
        case 26:
            return room.GetFirstTurnoverReward();
        case 27:
            return room.img_menu_turnover();
    }
    return {};
}

TutorTarget InDisplay(PlayerInfoView& display, ETutorStepIndex step) {
    switch (step) {
        case 13:
            return display.img_player_icon();
        case 14:
            return display.ani_player_detail_training();
        case 15:
            return display.node_training();
        case 16:
            return Child(Child(display.node_training().node(), "Image_training1"), "Button_start");
        case 22:
            return display.img_player_work();
        case 23:
            return display.img_player_achievement();
        case 28:
        case 35:
        case 36:
            return display.img_player_back();
        case 38:
            return display.img_player_name();
    }
    return {};
}

TutorTarget InMsgBox(MsgBoxView& box, ETutorStepIndex step) {
    switch (step) {
        case 19:
        case 34:
            return box.btn_yes();
    }
    return {};
}

TutorTarget InTown(GameSelectView& town, ETutorStepIndex step) {
    switch (step) {
        case 29:
            return town.img_game_shopping();
        case 37:
            return town.img_game_level();
    }
    return {};
}

TutorTarget InClothShop(GameShopView& shop, ETutorStepIndex step) {
    switch (step) {
        case 30:
            return Child(shop.shop_1(), "Image_icon");
        case 31:
            return CellOf(kClothHair);
        case 32:
            return ItemWithTag(shop.scroll_shop_submenu(),
                               AllClothes().GetShopUnlockTypeClothIndex(shop.cur_shop_type(), kClothHair));
        case 33:
            return shop.img_cur_shop_item_buy();
    }
    return {};
}

TutorTarget InLevels(GameLevelView& map, ETutorStepIndex step) {
    const PageView* pages = map.page_levels();
    switch (step) {
        case 39:
            return pages ? Child(pages->page(map.cur_chapter_level_index()), "Image_icon") : nullptr;
        case 40:
            return map.img_menu_level_go();
    }
    return {};
}

template <class View>
TutorTarget Ask(EViewId id, TutorTarget (*find)(View&, ETutorStepIndex), ETutorStepIndex step) {
    View* view = FindView<View>(id);
    return view ? find(*view, step) : TutorTarget();
}

}  // namespace

TutorTarget::TutorTarget(const GameObject* object)
    : node(object ? object->node() : nullptr), object(object) {}

// Each step is known to one view.
TutorTarget FindTutorTarget(ETutorStepIndex step) {
    for (const TutorTarget& target : {Ask(kViewMenu, InMenu, step), Ask(kViewTessaray, InRoom, step),
                                      Ask(kViewPlayerInfo, InDisplay, step), Ask(kViewMsgBox, InMsgBox, step),
                                      Ask(kViewTown, InTown, step), Ask(kViewClothShop, InClothShop, step),
                                      Ask(kViewLevels, InLevels, step)})
        if (target.node) return target;
    return {};
}
