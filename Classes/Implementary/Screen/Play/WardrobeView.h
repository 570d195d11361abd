/*
 * Declares the view that shows the collection as a book, with tabs, slot rows, progress nodes, a
 * grid and a panel for make-up grades. The work is shared out: the two slot objects, the grid and
 * the grade panel are held by unique_ptr, while nodes_ keeps plain pointers to the parts of the
 * layout that this class shows and hides itself. InitView has to come before the other calls,
 * since the helpers do not exist until then. Which list is open is kept in list_type_, apart from
 * the visibility of the nodes, so showing or hiding a node does not change it.
 */
#pragma once
#include <memory>

#include "engine/ui/Widget.h"
#include "Implementary/Screen/Play/Wardrobe/WardrobeListType.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// Forward declarations are enough here because the members below only point to these types; the
// source file needs the full ones.
class MakeoverGradePanel;
class MakeoverInfo;
class WardrobeGrid;
class WardrobeSlots;

// The book of everything that can be collected: clothes and make-up, slot by slot. It only shows.
class WardrobeView : public ViewLogic {
public:
    explicit WardrobeView(EViewId id);
    // Defined out of line because the unique_ptr members can only be destroyed where their types
    // are complete.
    ~WardrobeView() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // Opens the book on the slot that was chosen last. Nothing when it shows that list already.
    void EnterWardrobeList(const EWardrobeListType& type, bool only_its_tab);
    void ExitWardrobeList();
    void SelectWardrobeListType(const EWardrobeListType& type);  // the controls; the grid stays
    void SelectClothSubTypeNode(engine::Node* button);
    void SelectMakeoverSubTypeNode(engine::Node* button);
    void RefreshWardrobeList();

    void RefreshMakeoverGrade(const MakeoverInfo* makeover);  // and shows the panel
    // Takes no makeover, so the panel comes up with what it held last. To show another one, call
    // RefreshMakeoverGrade.
    void EnterMakeoverGrade() { show_makeover_grade(); }
    void ExitMakeoverGrade() { hide_makeover_grade(); }

    void LockUI();  // of the heads-up display
    void UnlockUI();

    void show_img_back() { SetShown(nodes_.back, true); }
    void hide_img_back() { SetShown(nodes_.back, false); }
    // Touches the book node alone: list_type_, the back button and the tabs stay as they were. Use
    // EnterWardrobeList to open a list as a whole.
    void show_wardrobe() { SetShown(nodes_.book, true); }
    void hide_wardrobe() { SetShown(nodes_.book, false); }
    // Asks the node itself and not list_type_, so it also follows a bare show_wardrobe or
    // hide_wardrobe.
    bool is_show_wardrobe() const { return IsShown(nodes_.book); }
    void show_menu_wardrobe_info_cell_template() { SetShown(nodes_.cell_template, true); }
    void hide_menu_wardrobe_info_cell_template() { SetShown(nodes_.cell_template, false); }
    void show_img_wardrobe_cloth() { SetShown(nodes_.cloth_tab, true); }
    void hide_img_wardrobe_cloth() { SetShown(nodes_.cloth_tab, false); }
    void show_img_wardrobe_makeover() { SetShown(nodes_.makeover_tab, true); }
    void hide_img_wardrobe_makeover() { SetShown(nodes_.makeover_tab, false); }
    void show_img_wardrobe_paper() { SetShown(nodes_.paper_tab, true); }
    void hide_img_wardrobe_paper() { SetShown(nodes_.paper_tab, false); }
    void show_img_wardrobe_material() { SetShown(nodes_.material_tab, true); }
    void hide_img_wardrobe_material() { SetShown(nodes_.material_tab, false); }
    void show_node_cloth_info_btns() { SetShown(nodes_.cloth_slots, true); }
    void hide_node_cloth_info_btns() { SetShown(nodes_.cloth_slots, false); }
    void show_node_cloth_info_btns_main() { SetShown(nodes_.main_row, true); }
    void hide_node_cloth_info_btns_main() { SetShown(nodes_.main_row, false); }
    void show_node_cloth_info_btns_sub() { SetShown(nodes_.accessory_row, true); }
    void hide_node_cloth_info_btns_sub() { SetShown(nodes_.accessory_row, false); }
    void show_node_makeover_info_btns() { SetShown(nodes_.makeover_slots, true); }
    void hide_node_makeover_info_btns() { SetShown(nodes_.makeover_slots, false); }
    void show_img_cloth_part_collection() { SetShown(nodes_.slot_progress, true); }
    void hide_img_cloth_part_collection() { SetShown(nodes_.slot_progress, false); }
    void show_img_cloth_total_collection() { SetShown(nodes_.total_progress, true); }
    void hide_img_cloth_total_collection() { SetShown(nodes_.total_progress, false); }
    void show_img_makeover_info_get() { SetShown(nodes_.owned_tab, true); }
    void hide_img_makeover_info_get() { SetShown(nodes_.owned_tab, false); }
    void show_img_makeover_info_clip() { SetShown(nodes_.clips_tab, true); }
    void hide_img_makeover_info_clip() { SetShown(nodes_.clips_tab, false); }
    void show_makeover_grade() { SetShown(nodes_.grade, true); }
    void hide_makeover_grade() { SetShown(nodes_.grade, false); }
    bool is_show_makeover_grade() const { return IsShown(nodes_.grade); }
    void show_makeover_grade_clip_template() { SetShown(nodes_.clip_template, true); }
    void hide_makeover_grade_clip_template() { SetShown(nodes_.clip_template, false); }

private:
    void GoBack();
    void ShowTabs(EWardrobeListType type, bool only_its_tab);
    void ShowAccessoryRow(bool shown);

    // Owned by the layout; the last three belong to the grid and the grade panel.
    struct Nodes {
        // The braces after nodes_ set every pointer to null until the layout's nodes are put in.
        engine::Widget *back, *book, *cloth_tab, *makeover_tab, *paper_tab, *material_tab, *owned_tab,
            *clips_tab;
        engine::Node *cloth_slots, *main_row, *accessory_row, *makeover_slots, *slot_progress,
            *total_progress;
        engine::Node *cell_template, *grade, *clip_template;
    } nodes_{};
    // Starts as closed, so that a fresh view does not count as showing a list.
    EWardrobeListType list_type_ = kWardrobeClosed;

    // From InitView on.
    std::unique_ptr<WardrobeSlots> cloth_slots_, makeover_slots_;
    std::unique_ptr<WardrobeGrid> grid_;
    std::unique_ptr<MakeoverGradePanel> grade_;
};
