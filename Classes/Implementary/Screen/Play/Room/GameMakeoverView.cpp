/*
 * Runs the screen where make-up is tried on the player, switching between two states: the menu and
 * the make-over handle. Both share the node she stands in, so a switch leaves the old state before
 * it enters the new one. RefreshData resets to the menu, borrows the player and binds the make-up
 * cells to her model. While she is held, the reset and OK buttons depend on whether she reports a
 * change; OK saves it, reset drops it, and Close gives her back.
 */
#include "Implementary/Screen/Play/Room/GameMakeoverView.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/WardrobeView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundCanSave = 504;
constexpr float kPlayerY = -1050;  // her head and shoulders fill the screen
constexpr int kMakeoverList = 2;   // of the wardrobe book

// Without a player this is false, so both buttons take their unchanged state and no caller has to
// test for her first.
bool IsChanged() {
    return RequiredPlayer() && RequiredPlayer()->IsPlayerMakeoverChange();
}

void OpenBook() {
    if (auto* book = RequiredView<WardrobeView>(kViewWardrobe)) book->EnterWardrobeList(kMakeoverList, true);
}

}  // namespace

void GameMakeoverView::InitView(Node* root) {
    Common::SharedFitResolution()->FitNodeResolutionScale(GetChild<ImageBox>(root, "Image_bg"));
    layout_menu_ = GetChild<Panel>(root, "Panel_menu");
    Node* handle = GetChild<Node>(root, "Node_menu_makeover");
    node_makeover_menu_.InitObj(handle, true);
    scroll_makeover_submenu_ = GetChild<ListView>(handle, "ListView_submenu");
    menu_makeover_cell_template_ = GetChild<Panel>(handle, "Panel_template");
    img_buff_menu_ = GetChild<ImageBox>(handle, "Image_buff_menu");
    img_reset_.InitObj(GetChild<ImageBox>(root, "Image_reset"), true);
    img_ok_.InitObj(GetChild<ImageBox>(root, "Image_ok"), true);
    node_role_.InitObj(GetChild<Node>(root, "Node_role"), true);
    BindCells(MakeoverSlots(), GetChild<Node>(handle, "Node_makeover"));
}

void GameMakeoverView::RefreshData() {
    // The way back from a course doesn't set it.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayMakeover);
    // Leaving comes before EnterMenu because both touch the player's node: this hides it and
    // EnterMenu shows it again. In the other order the menu would open without her.
    ExitMakeoverHandle();
    ExitBuffMenu();
    EnterMenu();
    // Without a player the method stops before LockUI, so no lock is left waiting for the delayed
    // unlock below.
    if (!ShowPlayer()) return;
    LockUI();
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(), [this] { UnlockUI(); });
    CheckBtns();
}

bool GameMakeoverView::ShowPlayer() {
    GamePlayer* player = HoldPlayer(node_role_.node(), kPlayerInMakeover);
    if (!player) return false;
    // Only x is taken from the layout and y is fixed, so opening the screen again sets the same
    // place and doesn't add to the last move.
    node_role_.GoPos({node_role_.initial_pos().x, kPlayerY});
    player->RoleOnIdleWithExpression();
    RuntimeInfo::SharedPropCollection()->MakeoverPropsGoActive();
    // The cells need the skeleton of the player now held, so this can't move up into InitView,
    // where she isn't there yet.
    BindModelParts(MakeoverSlots(), player->spine_ani());
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Prop(player);
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Monster(player);
    return true;
}

void GameMakeoverView::Open() {
    const auto bind = [this](Node* button, Callback callback) {
        AddTouchListener(As<Widget>(button), std::move(callback), true, kSoundButton);
    };
    bind(GetChild<ImageBox>(layout_menu_, "Image_makeover"), [this] { OnMakeover(); });
    bind(GetChild<ImageBox>(layout_menu_, "Image_mix"), OpenBook);
    bind(img_reset_.node(), [this] { OnReset(); });
    bind(img_ok_.node(), [this] { OnOk(); });
    bind(GetChild<ImageBox>(node_makeover_menu_.node(), "Image_buff"), [this] { EnterBuffMenu(); });
    bind(img_buff_menu_, [this] { ExitBuffMenu(); });
}

void GameMakeoverView::Close() {
    ReleasePlayer();
    CloseDressing();
}

void GameMakeoverView::EnterMenu() {
    show_layout_menu();
    show_node_role();
    // The value is read on each entry and isn't watched. A change made while the menu stays open
    // shows only after EnterMenu runs again.
    const int beauty = UserInfo::SharedUserInfo()->GetMakeoverList()->GetBeautyValue();
    SetText(GetChild<Text>(layout_menu_, "Text_value"), std::to_string(beauty));
}

void GameMakeoverView::ExitMenu() {
    hide_layout_menu();
    hide_node_role();
}

void GameMakeoverView::EnterMakeoverHandle() {
    show_node_makeover_menu();
    show_img_reset();
    show_img_ok();
    show_node_role();
    // The first make-up prop is tapped in code once the nodes are shown, so the handle opens with
    // a choice made.
    TapCell(kFirstMakeoverProp);
}

void GameMakeoverView::ExitMakeoverHandle() {
    hide_node_makeover_menu();
    hide_img_reset();
    hide_img_ok();
    hide_node_role();
}

void GameMakeoverView::EnterBuffMenu() {
    show_img_buff_menu();
    RefreshBuffMenu();
}

void GameMakeoverView::CheckResetBtn() {
    img_reset_.GoInitialPos();
    img_reset_.SetVisible(IsChanged());
}

void GameMakeoverView::CheckOkBtn() {
    Widget* ok = img_ok_.widget_node();
    // The sound marks the step from disabled to enabled. It must be decided before SetAvailable
    // below, while the button still has its old state; with the two swapped, the test would no
    // longer see that step.
    if (ok && IsChanged() && !ok->enabled()) PlaySound(kSoundCanSave);
    SetAvailable(ok, IsChanged());
}

void GameMakeoverView::LockUI() {
    LockHud();
}

void GameMakeoverView::UnlockUI() {
    UnlockHud();
}

void GameMakeoverView::CheckBtns() {
    CheckResetBtn();
    CheckOkBtn();
}

void GameMakeoverView::OnMakeover() {
    ExitMenu();
    EnterMakeoverHandle();
}

void GameMakeoverView::OnReset() {
    // Besides a held player this needs the make-over mode, so a tap that arrives under another
    // play mode changes nothing.
    if (!RequiredPlayer() || RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() != kPlayMakeover) return;
    RequiredPlayer()->ResetPlayerMakeover();
    // There may be no selected cell; then only the player is reset. Otherwise its sub-icons are
    // rebuilt, since they were filled for the make-up that has just been dropped.
    if (GameCellsProp* cell = RuntimeInfo::SharedPropCollection()->selected_cell()) {  // its list stays open
        cell->SetSelect(true);
        cell->RefreshSubIconsForMakeover(this, scroll_makeover_submenu_, menu_makeover_cell_template_);
    }
    CheckBtns();
}

void GameMakeoverView::OnOk() {
    GamePlayer* player = RequiredPlayer();
    if (!player) return;
    // A new skin tone takes its own path and doesn't reach SavePlayerMakeover. Whoever adds
    // something to save must cover both branches.
    if (player->IsPlayerComplexionChange()) {
        player->UpdatePlayerComplexionFromMakeover();
        // The display saves the make-up with her new tone.
        if (auto* display = RequiredView<PlayerInfoView>(kViewPlayerInfo)) display->RefreshPlayerComplexion();
    } else {
        player->SavePlayerMakeover();
    }
    // This runs after the saving, so that the buttons compare with the new saved state.
    CheckBtns();
    player->RoleOnDressUp([player] { player->RoleOnIdleWithExpression(); });
}
