/*
 * Passes a change of clothes or make-up on to those whom the play mode concerns. The Record
 * functions store it with the role being dressed or with its order; the TellView functions have
 * the open view or the editor react. Each half looks at PlayMode for itself, so a new mode has to
 * be considered in both.
 */
#include "Implementary/GameObject/Monster/OutfitReports.h"

#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/MakeoverInfo.h"
#include "Implementary/GameObject/EditorLink.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/Room/GameMakeoverView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kButtonCheckDelay = 0.5f;

RoleCollection& Roles() {
    return *RuntimeInfo::SharedRoleCollection();
}

// Who is being dressed, and for which order; either may be null.
struct Dressing {
    GameRole* role = nullptr;
    GameDressMission* order = nullptr;
};

Dressing PresentDressing() {
    switch (PlayMode()) {
        case kPlayFreedom:
            return {Roles().game_player()};
        case kPlayGuest: {
            // With no guest present both members are null, and RecordCloth then stores nothing.
            GameGuest* guest = Roles().management_collection()->current_guest();
            return {guest, guest ? guest->current_mission() : nullptr};
        }
        case kPlayLevel:
            return {Roles().game_player(),
                    RuntimeInfo::SharedDressMissionCollection()->current_game_mission()};
        case kPlayEditor:
            return {Roles().game_editor()};
        default:
            return {};
    }
}

// Make-up belongs to the player in makeover mode and to the edited role in the editor, there only
// on the character screen. The null returned otherwise makes RecordMakeover do nothing.
GameRole* MadeUpRole() {
    if (PlayMode() == kPlayMakeover) return Roles().game_player();
    const bool edited = PlayMode() == kPlayEditor &&
                        ScreenManager::SharedSceneManager()->current_scene_id() == kScreenEditorCharacter;
    return edited ? Roles().game_editor() : nullptr;
}

template <class View>
void CheckButtons(View* view) {
    if (!view) return;
    view->CheckResetBtn();
    view->CheckOkBtn();
}

}  // namespace

void RecordCloth(ClothInfo* cloth, bool put_on) {
    const EClothSubType slot = cloth->static_cloth()->cloth_type();
    const EClothType type = cloth->static_cloth()->id() - 1;
    const auto [role, order] = PresentDressing();
    // Only in freedom mode is the cloth stored on the role itself. An order is kept up to date
    // whenever there is one, and it takes the type counted from 0, so row 8 is passed as 7.
    const bool own_clothes = role && PlayMode() == kPlayFreedom;
    if (put_on) {
        if (own_clothes) role->UpdateRoleClothInfo(slot, cloth);
        if (order) order->DressUpCloth(slot, type);
        if (role) role->RoleOnDressUp();
    } else {
        if (own_clothes) role->ResetRoleClothInfo(slot);
        if (order) order->DressDownCloth(slot, type);
    }
}

void RecordMakeover(MakeoverInfo* makeover, bool put_on) {
    GameRole* role = MadeUpRole();
    if (!role) return;
    const EMakeoverSubType slot = makeover->static_makeover()->makeover_type();
    if (put_on) {
        role->UpdateRoleMakeoverInfo(slot, makeover);
    } else {
        role->ResetRoleMakeoverInfo(slot);
    }
}

void TellViewOfCloth(ClothInfo* cloth, bool put_on) {
    if (PlayMode() == kPlayEditor) return TellEditor(cloth, put_on);
    // The shop hears only of clothes that are put on; taking one off ends here without a call.
    if (PlayMode() == kPlayShopping) {
        if (auto* shop = put_on ? RequiredView<GameShopView>(kViewClothShop) : nullptr)
            shop->DressUpCloth(cloth);
        return;
    }
    auto* menu = RequiredView<GameMenu>(kViewMenu);
    // Taking off checks the buttons at once. Putting on first has the stage dress the slot and
    // leaves the check for half a second later.
    if (!put_on) return CheckButtons(menu);
    if (auto* stage = RequiredView<GameContent>(kViewContent))
        stage->DressUp(cloth->static_cloth()->cloth_type());
    RunLater(menu, kButtonCheckDelay, [menu] { CheckButtons(menu); });
}

void TellViewOfMakeover(MakeoverInfo* makeover, bool put_on) {
    // The mode has one value, so at most one of these two lines acts, and in other modes no view
    // is told.
    if (PlayMode() == kPlayEditor) TellEditor(makeover, put_on);
    if (PlayMode() == kPlayMakeover) CheckButtons(RequiredView<GameMakeoverView>(kViewMakeover));
}
