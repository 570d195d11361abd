/*
 * Edits the rows of the character table by dressing a mannequin. characters_ holds the rows, list_
 * shows one cell for each, and current_ points at the selected row. SelectCharacter puts a row on
 * the mannequin; the dress functions change current_ and then call UpdateCurCharacter, which
 * renews the cell and writes the row back. InitView loads the table, RefreshData fills the list
 * and selects the first character, and saving happens only through SaveCharacterTbl.
 */
#include "Implementary/Screen/Editor/EditorCharacter.h"

#include "engine/base/Log.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/MakeoverInfo.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr int kFirstCharacter = 1;
constexpr float kMannequinShift = 120, kCloseTime = 0.4f;
// Offset from the menu's initial place, which is its open place: a menu open at x = 200 closes to
// x = 65.
constexpr Vec2 kMakeoverClosed{-135, 0};
constexpr std::array kRoleColors = {Color3::kRed, Color3::kYellow, Color3::kGreen, Color3::kBlue,
                                    Color3::kGrey};
// Entry i belongs to spots_[i]: how far down the list a tap jumps, in percent, and how long the
// scroll takes.
constexpr struct {
    float percent, seconds;
} kJumps[] = {{0, 0.2f}, {25, 0.5f}, {50, 0.5f}, {75, 0.5f}, {100, 0.2f}};

std::optional<Color3> ColorOfRole(int role_id) {
    // Role ids count from 1, so role 3 takes index 2, green. Ids outside 1 to 5 get no colour.
    if (role_id < 1 || role_id > std::ssize(kRoleColors)) return std::nullopt;
    return kRoleColors[role_id - 1];
}

void ShowMakeoversInCells(GameRole& role) {
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Prop(&role);
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Monster(&role);
}

}  // namespace

EditorCharacter::EditorCharacter(EViewId id)
    : ViewLogic(id),
      EditorDressing(static_cast<ViewLogic&>(*this)),
      characters_("character_tbl.json", RoleCharacterTbl::SharedRoleCharacterTbl()) {}

void EditorCharacter::InitView(Node* root) {
    InitDressing(root, [this] { CloseSubMenus(); });
    list_.Init(*this, root, "ListView_list", "Panel_template");
    // The scene counts its spots from 1: spots_[0] is Image_spot1.
    for (size_t i = 0; i < spots_.size(); ++i)
        spots_[i] = GetChild<ImageBox>(root, "Image_spot" + std::to_string(i + 1));
    Node* menu = GetChild<Node>(root, "Node_menu_makeover");
    makeover_menu_.InitObj(menu, true);
    makeover_list_ = GetChild<ListView>(menu, "ListView_submenu");
    makeover_template_ = GetChild<Panel>(menu, "Panel_template");
    BindCells(MakeoverSlots(), GetChild<Node>(menu, "Node_makeover"));
    LoadCharacterTbl();
}

void EditorCharacter::RefreshData() {
    RefreshDressing();
    RuntimeInfo::SharedPropCollection()->MakeoverPropsGoActive();
    ShowMakeoversInCells(mannequin());
    ExitMakeoverSubMenu(false);
    ExitEditorMenu();
    hide_menu_editor_cell_template();
    // The list is filled before the selection, because SelectCharacter marks a cell in it.
    RefreshCharacterTbl();
    SelectCharacter(kFirstCharacter);
}

void EditorCharacter::Open() {
    OpenDressing([this] { SelectAccMenu(kClothHeadOrnament + 1); });
    // These have no handler of their own; SelectCharacter lights Image_modify through LightSwitch.
    for (const char* name : {"Image_add", "Image_remove", "Image_modify"})
        BindSwitch(name, nullptr);
    BindSwitch("Image_select",
               [this] { is_show_scroll_editor_menu() ? ExitEditorMenu() : EnterEditorMenu(); });
    BindButton("Image_save", [this] { SaveCharacterTbl(); });
    BindButton("Image_share", [this] { ShareCurCharacter(); });
    BindButton("Image_reset", nullptr);
    BindSpots();
}

void EditorCharacter::Dispose() {
    // current_ points at a row of characters_, so it is dropped before the rows are cleared.
    current_ = nullptr;
    characters_.Clear();
}

void EditorCharacter::LoadCharacterTbl() {
    characters_.Load();
    for (const auto& [id, character] : characters_.rows()) {
        // Padding to the slot counts happens right after loading, before a row is shown or edited.
        character->set_cloth_ids(Padded(character->cloth_ids(), kClothSlotCount));
        character->set_makeover_ids(Padded(character->makeover_ids(), kMakeoverSlotCount));
    }
}

void EditorCharacter::RefreshCharacterTbl() {
    list_.Clear();
    // The callback takes its own copy of the id, because it runs long after the loop variable is
    // gone.
    for (const auto& [id, character] : characters_.rows())
        list_.Add(id, GetCharacterInfoStr(character), ColorOfRole(character->role_id()),
                  [this, id = id] { SelectCharacter(id); });
    // Clearing the list took the marked cell with it, so the current character is selected again.
    if (current_) SelectCharacter(current_->cls_id());
}

void EditorCharacter::SelectCharacter(int id) {
    RoleCharacter* character = characters_.row(id);
    // An unknown id leaves the former selection and the mannequin untouched.
    if (!GAME_CHECK(character)) return;
    list_.Mark(list_.cell(id));
    LightSwitch("Image_modify", true);
    mannequin().ChangeCharacterClothMakeover(character);
    ShowOutfitInCells(mannequin(), false);
    ShowMakeoversInCells(mannequin());
    current_ = character;
    // Comes after the mannequin has changed, when textures of the former outfit may have fallen
    // out of use.
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
    CloseSubMenus();
}

// Reads the id lists from current_, so callers must change the row before calling this.
void EditorCharacter::UpdateCurCharacter() {
    if (!current_) return;
    list_.SetCellText(current_->cls_id(), GetCharacterInfoStr(current_));
    characters_.WriteBack(current_->cls_id(), {{"ClothTypeIds", current_->cloth_ids_str()},
                                               {"MakeoverTypeIds", current_->makeover_ids_str()}});
}

void EditorCharacter::SaveCharacterTbl() {
    EditorDocument::SaveAndShare("EditorCharacter::SaveCharacterTbl", {&characters_});
}

void EditorCharacter::ShareCurCharacter() {
    if (!current_) return;
    ShareText("makeover : " + current_->makeover_ids_str() + "\ncloth : " + current_->cloth_ids_str());
}

std::string EditorCharacter::GetCharacterInfoStr(const RoleCharacter* character) {
    // The name is appended outside Format, so a percent sign in it stays plain text.
    return Format("id: %d , name: ", character->cls_id()) + character->name() +
           "\nmakeover: " + character->makeover_ids_str() + "\ncloth: " + character->cloth_ids_str();
}

void EditorCharacter::DressUpCloth(ClothInfo* cloth) {
    if (!current_) return;
    const StaticCloth& row = *cloth->static_cloth();
    mannequin().UpdateRoleClothInfo(row.cloth_type(), cloth);
    // The cloth's type picks the slot, so the new id takes the place of what the row had there.
    // The mannequin and the row are changed together to keep them alike.
    current_->UpdateCloth(row.cloth_type(), row.id());
    UpdateCurCharacter();
}

void EditorCharacter::DressDownCloth(ClothInfo* cloth) {
    if (!current_) return;
    mannequin().ResetRoleClothInfo(cloth->static_cloth()->cloth_type());
    // 0 marks the slot as empty.
    current_->UpdateCloth(cloth->static_cloth()->cloth_type(), 0);
    UpdateCurCharacter();
}

void EditorCharacter::DressUpMakeover(MakeoverInfo* makeover) {
    if (!current_) return;
    const StaticMakeover& row = *makeover->static_makeover();
    // Only the table row is changed here; unlike with cloth, the mannequin isn't touched.
    current_->UpdateMakeover(row.makeover_type(), row.cls_id());
    UpdateCurCharacter();
}

void EditorCharacter::DressDownMakeover(MakeoverInfo* makeover) {
    if (!current_) return;
    current_->UpdateMakeover(makeover->static_makeover()->makeover_type(), 0);
    UpdateCurCharacter();
}

void EditorCharacter::EnterEditorMenu() {
    CheckCharacters();
    // The spots, the switch and the mannequin's shift are handed to the list as a callback, along
    // with centring on the selected character.
    list_.Enter([this] {
        ShowListState(true);
        if (current_) list_.CentreOn(current_->cls_id());
    });
}

void EditorCharacter::ExitEditorMenu() {
    list_.Exit([this] { ShowListState(false); });
}

void EditorCharacter::EnterMakeoverSubMenu() {
    EnterMakeovers();
    // Standing at the initial place means the menu is already open, so neither the movement nor
    // the sound is repeated.
    if (makeover_menu_.IsInitialPos()) return;
    const Vec2 scale = makeover_menu_.initial_scale(), open = makeover_menu_.initial_pos();
    Common::SharedActionCollection()->MenuIn(makeover_menu_.node(), scale, open + kMakeoverClosed, scale,
                                             open, nullptr, 0);
    PlaySound(kSoundPanelOpen);
}

void EditorCharacter::ExitMakeoverSubMenu(bool with_sound) {
    // A menu that isn't at its open place is left alone, which lets CloseSubMenus be called at any
    // time.
    if (!makeover_menu_.IsInitialPos()) return;
    const Vec2 scale = makeover_menu_.initial_scale(), open = makeover_menu_.initial_pos();
    Common::SharedActionCollection()->MenuOut(makeover_menu_.node(), scale, open, scale,
                                              open + kMakeoverClosed, Call(DeselectCell), 0, false,
                                              kCloseTime);
    if (with_sound) PlaySound(kSoundPanelClose);
}

void EditorCharacter::show_scroll_makeover_submenu() {
    SetShown(makeover_list_, true);
}

void EditorCharacter::hide_scroll_makeover_submenu() {
    SetShown(makeover_list_, false);
}

void EditorCharacter::BindSpots() {
    for (size_t i = 0; i < spots_.size(); ++i) {
        // Each handler copies its own jump, since i is gone by the time of the tap. kJumps has
        // five entries, so spots_ must not have more.
        const auto jump = [this, jump = kJumps[i]] {
            if (list_.list()) list_.list()->ScrollToVertical(jump.percent, jump.seconds, false);
        };
        AddTouchListenerNormal(spots_[i], jump, true, kNoSound, 0);
    }
}

// The index isn't checked and must be below spots_.size().
void EditorCharacter::ShowSpot(size_t index, bool shown) {
    SetShown(spots_[index], shown);
}

// Keeps three things in step with the list: the spots are shown, the switch is lit and the
// mannequin moves 120 aside, or all of it is undone.
void EditorCharacter::ShowListState(bool open) {
    for (Widget* spot : spots_)
        SetShown(spot, open);
    LightSwitch("Image_select", open);
    ShiftMannequin(open ? kMannequinShift : 0);
}

// Both menus close without a sound, as this runs as part of other steps such as selecting a
// character.
void EditorCharacter::CloseSubMenus() {
    ExitDressupSubMenu(false);
    ExitMakeoverSubMenu(false);
}
