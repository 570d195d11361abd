/*
 * Runs the dressing menu: a column of clothes cells or one of accessory cells, a list that slides
 * in and out, and a choice of theme that takes the list's place. Init finds the nodes and binds
 * the cells, so it comes first; Refresh then sets the texts and the starting state, and Bind
 * connects the buttons. The chosen theme lives in RuntimeInfo and the cells in the shared
 * PropCollection, so both are shared with code outside the panel. ShowColumn and ShowThemes keep
 * the visible parts in step.
 */
#include "Implementary/Screen/Shared/DressPanel.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EStringId kStringNew = 289;
constexpr Vec2 kNewMargin{1.2f, 1.2f}, kNewPlace{0.46f, 0.46f};
constexpr float kCloseTime = 0.4f;

}  // namespace

void DressPanel::Init(ViewLogic& view, Node* menu, Setup setup) {
    // Only the address is kept, so the view has to outlive the panel.
    view_ = &view;
    setup_ = std::move(setup);
    node_menu_.InitObj(menu, true);
    const Node* clothes = ViewLogic::GetChild<Node>(menu, "Node_main");
    const Node* accessories = ViewLogic::GetChild<Node>(menu, "Node_sub");
    // Each switch button sits in the node of the column it leaves: the way to the accessories
    // among the clothes, the way back among the accessories.
    img_menu_acc_ = ViewLogic::GetChild<ImageBox>(clothes, "Image_acc");
    img_menu_back_ = ViewLogic::GetChild<ImageBox>(accessories, "Image_back");
    list_ = ViewLogic::GetChild<ListView>(menu, "ListView_submenu");
    item_template_ = ViewLogic::GetChild<Panel>(menu, "Panel_template");
    theme_toggle_ = ViewLogic::GetChild<ImageBox>(menu, "Image_theme");
    node_theme_.Init(ViewLogic::GetChild<Node>(menu, "Node_theme"));
    BindCells(ClothSlots(), clothes);
    BindCells(AccessorySlots(), accessories);
}

void DressPanel::Refresh() {
    SetText(theme_toggle_, "Text_tips", kStringTheme);
    node_theme_.RefreshTexts();
    ViewLogic::SetTextWith9SpirteParent(ViewLogic::GetChild2<Text>(item_template_, "Image_new", "Text_words"),
                                        TextOf(kStringNew), kNewMargin, kNewPlace);
    // The template itself stays hidden; it is handed to the cells as the pattern for the items of
    // the list.
    SetShown(item_template_, false);
    // Forgets an earlier choice of theme, so every refresh starts with all themes and the clothes
    // column.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_theme_type(kThemeAny);
    ShowColumn(Column::kClothes);
}

void DressPanel::Bind(Callback to_accessories, Callback to_clothes) {
    view_->AddTouchListener(img_menu_acc_, std::move(to_accessories), true, kSoundButton);
    view_->AddTouchListener(img_menu_back_, std::move(to_clothes), true, kSoundButton);
    // The same button opens and closes the themes, going by what is visible at the moment of the
    // touch.
    view_->AddTouchListenerNormal(
        theme_toggle_, [this] { ShowThemes(!node_theme_.visible()); }, true, kSoundButton, 0);
    node_theme_.Bind(*view_, [this](EClothThemeType theme) { SelectTheme(theme); });
}

bool DressPanel::OpenList(Callback opened) {
    // Done even when the list is open already, so a call always brings the list back from behind
    // the themes.
    ShowThemes(false);
    // False means that nothing moves and that the callback will not run, so the caller must not
    // wait for it.
    if (is_list_open()) return false;
    const Vec2 scale = node_menu_.initial_scale();
    // Start and end scale are the same, so the menu only moves, from its closed place to its
    // initial one.
    Common::SharedActionCollection()->MenuIn(node_menu_.node(), scale, closed_pos(), scale,
                                             node_menu_.initial_pos(), Call(std::move(opened)), 0);
    PlaySound(kSoundPanelOpen);
    return true;
}

bool DressPanel::CloseList(bool with_sound, Callback closed) {
    if (!is_list_open()) return false;
    const Vec2 scale = node_menu_.initial_scale();
    Common::SharedActionCollection()->MenuOut(node_menu_.node(), scale, node_menu_.initial_pos(), scale,
                                              closed_pos(), Call(std::move(closed)), 0, false, kCloseTime);
    if (with_sound) PlaySound(kSoundPanelClose);
    return true;
}

// Here n counts from 1 and 0 stands for no cell: 3 taps the cell with index 2, while 0 closes the
// list if the owner has given a way to do so.
void DressPanel::SelectColumn(Column column, int n) {
    ShowColumn(column);
    if (n != 0)
        RunLater(view_, 0, [n] { TapCell(n - 1); });
    else if (setup_.close_list)
        setup_.close_list();
}

void DressPanel::SelectTheme(EClothThemeType theme) {
    ShowThemes(false);
    // Stored before the refresh, which isn't given the theme. Without a touched cell the choice is
    // still kept.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_theme_type(theme);
    if (GameCellsProp* cell = TouchedCell())
        cell->RefreshSubIconsForCloth(view_, list_, item_template_, setup_.all_clothes);
}

// List and themes exclude each other: showing one hides the other.
void DressPanel::ShowThemes(bool shown) {
    node_theme_.SetVisible(shown);
    SetShown(list_, !shown);
}

// Covers the column, theme and theme choice buttons; the cells are not changed here.
void DressPanel::SetButtonsEnabled(bool enabled) {
    for (Widget* button : {img_menu_acc_, img_menu_back_, theme_toggle_})
        SetEnabled(button, enabled);
    node_theme_.SetButtonsEnabled(enabled);
}

void DressPanel::ShowColumn(Column column) {
    ShowThemes(false);
    PropCollection* cells = RuntimeInfo::SharedPropCollection();
    const bool clothes = column == Column::kClothes;
    if (clothes) {
        // The column that is left goes to ready before the other goes active, so the two are not
        // active together.
        cells->AccPropsGoReady();
        cells->ClothPropsGoActive();
    } else {
        cells->ClothPropsGoReady();
        cells->AccPropsGoActive();
    }
    SetShown(img_menu_acc_, clothes);
    SetShown(img_menu_back_, !clothes);
}
