/*
 * Puts a level's table row, its order and its wardrobe behind one view. The view keeps the chosen
 * row and the editing mode, while the strip, the browser and the choice each handle a part of the
 * screen. Garments or rewards picked in the browser gather in the choice and enter the row only
 * when confirmed. Many of the inline operations just pass a call on or show and hide one node, so
 * the rules of an edit lie in the update and wardrobe methods. The row pointer is borrowed from
 * the table and must not outlive it.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Screen/Editor/EditorDocument.h"
#include "Implementary/Screen/Editor/EditorDressing.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/Editor/EditorOrder.h"
#include "Implementary/Screen/Editor/Level/ClothBrowser.h"
#include "Implementary/Screen/Editor/Level/DisplayStrip.h"
#include "Implementary/Screen/Editor/Level/WardrobeChoice.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class TextField;
}

using ElevelEditModeType = int;
// Decides what a pick in the wardrobe means and where a confirmation writes it. Whatever differs
// from kLevelEditRecommend is handled as a reward.
enum : ElevelEditModeType { kLevelEditReward, kLevelEditRecommend };

// The editor of the level table: a level's scores, the garments that it shows and recommends, and its two
// rewards. The mannequin tells what an outfit would score.
class EditorLevel : public ViewLogic, public EditorDressing, public EditorOrder {
public:
    explicit EditorLevel(EViewId id);
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;
    void Dispose() override;

    // The table. Each update is of the chosen level, and goes into the document and the game's table.
    void LoadLevelTbl();
    // The updates change only memory, so edits are not in a file until this is called. It writes
    // the whole table and not just the chosen level.
    void SaveLevels();
    void ShareObjective();
    // The bar keeps its S until SelectLevel.
    void UpdateCurMissionObjective(ELevelScoreType score, int value);
    void UpdateCurMissionLevelParm(int value);
    void UpdateCurMissionLevelRecommend();  // from the wardrobe's choice
    // Also from the wardrobe's choice, which must hold both rewards, as both are replaced.
    void UpdateCurMissionLevelDrop();
    static std::string GetLevelInfoStr(const StaticLevel* level);

    // The chosen level
    void RefreshLevels();
    // Chooses a level by its table id, not by its number within a chapter. It also sets the level
    // id that the running game shares.
    void SelectLevel(int id);
    // Starts a new order for the given mission. The S score and the tips still come from the
    // chosen level, so one must be chosen first.
    void RefreshDressupMission(int dress_mission_id);
    void RefreshObjective();  // the bar and the five fields
    void RefreshLevelRecommendList();
    void RefreshLevelReward();
    // Binds the panel anew at each call, so the callback given last belongs to the item now shown.
    // A null panel is passed over.
    void RefreshLevelRewardNode(EShopItemId item, engine::Widget* panel, Callback touched);
    void EnterEditorMenuLevel();
    void ExitEditorMenuLevel();

    // The wardrobe
    void EnterWardrobe(ElevelEditModeType mode);
    // Discards nothing and writes nothing: the choice keeps its picks until it is filled again.
    void ExitWardrobe() { hide_wardrobe(); }
    void SelectWardrobeTheme(EClothThemeType theme) { browser_.SelectTheme(theme); }
    void SelectWardrobeListType(ELevelWardrobeListType type) { browser_.SelectListType(type); }
    void SelectClothSubTypeNode(const engine::Node* button) { browser_.SelectSlot(button); }
    void RefreshWardrobeList() { browser_.Refresh(); }
    void RefreshWardrobeLevelRecommend() { choice_.RefreshClothes(); }
    void RefreshWardrobeLevelDrops() { choice_.RefreshRewards(); }
    void EnterWardrobeClothes() { show_node_cloth_info_btns(); }
    void ExitWardrobeClothes() { hide_node_cloth_info_btns(); }
    void EnterWardrobeTheme() { show_node_wardrobe_theme(); }
    void ExitWardrobeTheme() { hide_node_wardrobe_theme(); }
    // Of the wardrobe's panel or the dress menu's.
    static engine::Widget* GetSubThemeBtn(const engine::Node* panel, EClothThemeType theme) {
        // The theme's number ends the name, so theme 3 is "Image_theme3". In C++ this method hides
        // the one of the same name in EditorDressing, which takes only a theme; a call to that one
        // needs the base's name in front.
        return GetChild<engine::Widget>(panel, "Image_theme" + std::to_string(theme));
    }

    void show_scroll_editor_menu_levels() { list_.SetVisible(true); }
    void hide_scroll_editor_menu_levels() { list_.SetVisible(false); }
    bool is_show_scroll_editor_menu_levels() const { return list_.visible(); }
    void hide_menu_editor_cell_template() { list_.HideTemplate(); }
    void show_recommend_template() { strip_.ShowTemplate(true); }
    void hide_recommend_template() { strip_.ShowTemplate(false); }
    void show_wardrobe() { SetShown(wardrobe_, true); }
    void hide_wardrobe() { SetShown(wardrobe_, false); }
    void show_list_wardrobe_recommend() { SetShown(choice_.strip(), true); }
    void hide_list_wardrobe_recommend() { SetShown(choice_.strip(), false); }
    void show_recommend_wardrobe_template() { SetShown(choice_.strip_template(), true); }
    void hide_recommend_wardrobe_template() { SetShown(choice_.strip_template(), false); }
    void show_drop_wardrobe_menu() { SetShown(choice_.drop_panel(), true); }
    void hide_drop_wardrobe_menu() { SetShown(choice_.drop_panel(), false); }
    void show_menu_wardrobe_info_cell_template() { SetShown(browser_.card_template(), true); }
    void hide_menu_wardrobe_info_cell_template() { SetShown(browser_.card_template(), false); }
    void show_node_cloth_info_btns() { SetShown(browser_.slot_buttons(), true); }
    void hide_node_cloth_info_btns() { SetShown(browser_.slot_buttons(), false); }
    void show_node_cloth_info_btns_main() { SetShown(browser_.clothing_buttons(), true); }
    void hide_node_cloth_info_btns_main() { SetShown(browser_.clothing_buttons(), false); }
    void show_node_cloth_info_btns_sub() { SetShown(browser_.accessory_buttons(), true); }
    void hide_node_cloth_info_btns_sub() { SetShown(browser_.accessory_buttons(), false); }
    void show_node_wardrobe_theme() { browser_.themes().SetVisible(true); }
    void hide_node_wardrobe_theme() { browser_.themes().SetVisible(false); }
    bool is_show_node_wardrobe_theme() const { return browser_.themes().visible(); }

private:
    void BindFields();
    void BindWardrobe();
    void ResetMannequin();
    void EditClothes();
    void EditReward(size_t index);
    void Pick(const ClothInfo& cloth);
    void ConfirmWardrobe();
    void SetClothes(const RecommendList& entries);
    // Needs a chosen level. Call it after the row has its new values.
    void WriteBack();
    void Rescore();

    // Owns the rows through its table, apart from the game's live table, which receives a copy of
    // a row when an edit is written back.
    EditorTable<StaticLevelTbl, StaticLevel, &StaticLevelTbl::static_levels> levels_;
    // Borrowed from levels_ and null until the first selection. Closing the view keeps it, so a
    // later refresh can select the same level again.
    StaticLevel* current_ = nullptr;
    EditorList list_;
    DisplayStrip strip_;
    ClothBrowser browser_;
    WardrobeChoice choice_;
    // Set when the wardrobe opens and read by Pick and ConfirmWardrobe. It keeps its last value
    // after closing.
    ElevelEditModeType edit_mode_ = kLevelEditReward;
    // Owned by the layout.
    std::array<engine::TextField*, 4> score_fields_{};  // C to S
    engine::TextField* parm_field_ = nullptr;
    // Index 0 shows the ordinary reward and index 1 the S reward.
    std::array<engine::Widget*, 2> reward_panels_{};
    // The browser and the choice find their nodes under this panel, so it is looked up before they
    // are set up.
    engine::Node* wardrobe_ = nullptr;
};
