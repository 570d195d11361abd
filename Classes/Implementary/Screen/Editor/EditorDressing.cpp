/*
 * Runs the dressing half of an editor: the mannequin, the dress menu, the background and the way
 * back to the home page. A view calls InitDressing first, since the later steps need its nodes,
 * then RefreshDressing and OpenDressing, and CloseDressingRoom at the end. A touched cell is
 * remembered when its list opens, and a theme chosen later is applied to that cell. The mannequin
 * belongs to the shared role collection, not to this class.
 */
#include "Implementary/Screen/Editor/EditorDressing.h"

#include "engine/anim/SkeletonNode.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr float kClosedOffset = 137;
constexpr int kFirstCharacter = 1;
constexpr EStringId kStringLeave = 1;

}  // namespace

void EditorDressing::InitDressing(Node* root, Step background_touched) {
    // Kept first, as BindButton, BindSwitch and LightSwitch look up their images under it.
    root_ = root;
    auto* background = ViewLogic::GetChild<ImageBox>(root, "Image_bg");
    FitResolution::SharedFitResolution()->FitNodeResolutionScale(background);
    view_.AddTouchListenerNormal(background, std::move(background_touched), true, kNoSound, 0);
    node_role_.InitObj(ViewLogic::GetChild<Node>(root, "Node_role"), true);
    dress_.Init(view_, ViewLogic::GetChild<Node>(root, "Node_menu_dressup"),
                {kClosedOffset, true, [this] { ExitDressupSubMenu(true); }});
}

// The mode comes first: the cells take touches from now on, and go by it.
void EditorDressing::RefreshDressing() {
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayEditor);
    dress_.Refresh();
    // Closes the list without a sound, since no touch of the user asked for it.
    ExitDressupSubMenu(false);
    mannequin().InitEditor(kFirstCharacter, node_role_.node());
    mannequin().RoleOnIdleWithExpression();
    // The slots are bound to the node that the mannequin has after InitEditor, and the cells are
    // then filled from its outfit.
    BindModelParts(AllSlots(), As<SkeletonNode>(mannequin().node()));
    ShowOutfitInCells(mannequin(), false);
}

void EditorDressing::OpenDressing(Step to_accessories) {
    Common::SharedPlatform()->HideBannerAD();
    BindButton("Image_back", [this] { HandleBackBtn(); });
    dress_.Bind(std::move(to_accessories), [this] { HandleMenuBackBtn(); });
    dress_.themes().Bind(view_, [this](EClothThemeType theme) { SelectTheme(theme); });
}

void EditorDressing::CloseDressingRoom() {
    mannequin().Clear();
    CloseDressing();
}

void EditorDressing::EnterDressupSubMenu() {
    // Remembered now because the next touch may replace the touched cell while this list is still
    // open. The reference is weak, so it does not keep the cell alive.
    listed_cell_ = TouchedCell();
    dress_.OpenList();
}

void EditorDressing::ExitDressupSubMenu(bool with_sound) {
    dress_.CloseList(with_sound, DeselectCell);
}

// A make-up cell may have been touched since, whose slot has no clothes.
void EditorDressing::SelectTheme(EClothThemeType theme) {
    // The remembered cell becomes the current prop again before the theme is selected. The cast
    // gives null when there is no such cell or it is of another kind, and the current prop is then
    // null too.
    RuntimeInfo::SharedPropCollection()->set_current_game_prop(
        dynamic_cast<GameCellsProp*>(listed_cell_.get()));
    dress_.SelectTheme(theme);
}

void EditorDressing::HandleMenuBackBtn() {
    // SelectClothMenu counts from 1 and takes 0 for closing, so the 1 is added to reach the hair
    // cell itself. In any other play mode the button does nothing.
    if (RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() == kPlayEditor)
        SelectClothMenu(kClothHair + 1);
}

void EditorDressing::HandleBackBtn() {
    // Captures nothing, so the message box can hold it without depending on this object. If there
    // is no box, the editor stays open.
    const auto leave = [] {
        ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenHomePage, true, true);
    };
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
        box->ShowMsgWithYN(kStringLeave, leave, nullptr, false, false);
}

void EditorDressing::BindButton(const char* name, Step step) {
    view_.AddTouchListener(ViewLogic::GetChild<ImageBox>(root_, name), std::move(step), true, kSoundButton);
}

void EditorDressing::BindSwitch(const char* name, Step step) {
    view_.AddTouchListenerNormal(ViewLogic::GetChild<ImageBox>(root_, name), std::move(step), true,
                                 kSoundButton, 0);
}

void EditorDressing::LightSwitch(const char* name, bool on) {
    LightButton(ViewLogic::GetChild<ImageBox>(root_, name), on);
}

// Asks the collection at each call, so no reference to the mannequin is kept from one opening to
// the next.
GameEditor& EditorDressing::mannequin() {
    return *RuntimeInfo::SharedRoleCollection()->game_editor();
}

// Static, so that it can be handed to CloseList as a plain function. It accepts that no cell has
// been touched.
void EditorDressing::DeselectCell() {
    if (GameCellsProp* cell = TouchedCell()) cell->SetSelect(false);
}

void EditorDressing::ShiftMannequin(float left) {
    // Counts from the initial place and not from the present one. Shifting by 150 twice still ends
    // 150 to the left, and 0 brings the mannequin back.
    node_role_.GoPos(node_role_.initial_pos() - Vec2{left, 0});
}

void EditorDressing::show_scroll_dressup_submenu() {
    SetShown(dress_.list(), true);
}

void EditorDressing::hide_scroll_dressup_submenu() {
    SetShown(dress_.list(), false);
}

void EditorDressing::show_img_menu_acc() {
    SetShown(dress_.to_accessories(), true);
}

void EditorDressing::hide_img_menu_acc() {
    SetShown(dress_.to_accessories(), false);
}

void EditorDressing::show_img_menu_back() {
    SetShown(dress_.to_clothes(), true);
}

void EditorDressing::hide_img_menu_back() {
    SetShown(dress_.to_clothes(), false);
}
