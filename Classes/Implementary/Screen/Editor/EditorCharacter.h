/*
 * Joins the shared dressing base to an editable copy of the character table, with a list for the
 * rows and a menu of its own for make-up. The chosen row is a plain pointer into that copy, so it
 * can be used only while the copy is loaded. Closing the view ends the dressing and leaves the
 * copy and the choice as they are. The inline show and hide operations pass on to the list or to
 * the spots and do not touch a row.
 */
#pragma once
#include <array>

#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/Screen/Editor/EditorDocument.h"
#include "Implementary/Screen/Editor/EditorDressing.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/ViewLogic.h"

class ClothInfo;
class MakeoverInfo;

// The editor of the character table: what is put on the mannequin is written into the chosen row.
class EditorCharacter : public ViewLogic, public EditorDressing {
public:
    explicit EditorCharacter(EViewId id);
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    // Clears the mannequin before the dressing is closed. Edits that were not saved stay in the
    // loaded copy.
    void Close() override { CloseDressingRoom(); }
    void Dispose() override;

    void LoadCharacterTbl();
    void RefreshCharacterTbl();
    void SelectCharacter(int id);
    void UpdateCurCharacter();
    void SaveCharacterTbl();
    void ShareCurCharacter();
    static std::string GetCharacterInfoStr(const RoleCharacter* character);
    // Rows are neither added, removed nor renamed here.
    void PushBackCharacter() {}
    void PushPopCharacter() {}
    void ModifyCharacter() {}
    void CheckCharacters() {}

    void DressUpCloth(ClothInfo* cloth);
    void DressDownCloth(ClothInfo* cloth);
    void DressUpMakeover(MakeoverInfo* makeover);
    void DressDownMakeover(MakeoverInfo* makeover);

    void EnterEditorMenu();
    void ExitEditorMenu();
    void EnterMakeoverSubMenu();
    void ExitMakeoverSubMenu(bool with_sound);
    void EnterMakeovers() { show_scroll_makeover_submenu(); }
    void ExitMakeovers() { hide_scroll_makeover_submenu(); }

    engine::ListView* scroll_makeover_submenu() const { return makeover_list_; }
    engine::Panel* menu_makeover_cell_template() const { return makeover_template_; }
    void show_scroll_makeover_submenu();
    void hide_scroll_makeover_submenu();
    void show_scroll_editor_menu() { list_.SetVisible(true); }
    void hide_scroll_editor_menu() { list_.SetVisible(false); }
    bool is_show_scroll_editor_menu() const { return list_.visible(); }
    void hide_menu_editor_cell_template() { list_.HideTemplate(); }
    // The names count the spots from 1 and the array from 0: show_img_spot3 passes index 2, and 4
    // is the highest index that the array has.
    void show_img_spot1() { ShowSpot(0, true); }
    void show_img_spot2() { ShowSpot(1, true); }
    void show_img_spot3() { ShowSpot(2, true); }
    void show_img_spot4() { ShowSpot(3, true); }
    void show_img_spot5() { ShowSpot(4, true); }
    void hide_img_spot1() { ShowSpot(0, false); }
    void hide_img_spot2() { ShowSpot(1, false); }
    void hide_img_spot3() { ShowSpot(2, false); }
    void hide_img_spot4() { ShowSpot(3, false); }
    void hide_img_spot5() { ShowSpot(4, false); }

private:
    void BindSpots();
    void ShowSpot(size_t index, bool shown);
    void ShowListState(bool open);
    void CloseSubMenus();

    // Keeps the table that owns the rows. Clear releases it, and a row pointer taken earlier must
    // not be used after that.
    EditorTable<RoleCharacterTbl, RoleCharacter, &RoleCharacterTbl::static_roles_character> characters_;
    // Borrowed from characters_, and null as long as no row has been chosen.
    RoleCharacter* current_ = nullptr;
    EditorList list_;
    GameObject makeover_menu_;
    // Owned by the layout.
    std::array<engine::Widget*, 5> spots_{};  // jump along the list
    engine::ListView* makeover_list_ = nullptr;
    engine::Panel* makeover_template_ = nullptr;
};
