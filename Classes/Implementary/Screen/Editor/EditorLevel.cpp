/*
 * Edits one chosen level at a time and lets the mannequin try outfits against it. SelectLevel
 * makes a row current, dresses the mannequin as its character, starts an order and fills the
 * strip, the reward panels and the fields from the row. An edit goes the other way: a field, the
 * strip or the wardrobe changes the row, then WriteBack carries it to the list, the document and
 * the game's table. Only SaveLevels writes a file. Methods that change a level do nothing while
 * none is chosen, and Dispose must drop the choice before the rows go.
 */
#include "Implementary/Screen/Editor/EditorLevel.h"

#include "engine/base/Log.h"
#include "engine/ui/TextField.h"
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Editor/NumberField.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr int kFirstLevel = 1;
constexpr float kMannequinShift = 150;
// In the order of the scores from C to S, because a field is found by its score's distance from
// kScoreC.
constexpr const char* kScoreFields[] = {"TextField_C", "TextField_B", "TextField_A", "TextField_S"};

const RoleCharacter* CharacterOf(const StaticLevel& level) {
    // Read from the game's own character table, not from an editor's copy.
    return RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(level.player_character_id());
}

RewardPair RewardsOf(const StaticLevel& level) {
    // The ordinary reward comes first and the S reward second. The index of a reward panel counts
    // the same way.
    return {level.reward_item_id(), level.s_reward_item_id()};
}

// All that can be edited, each behind a separator and its name.
std::string Values(const StaticLevel& level, const char* separator, const char* colon) {
    const std::pair<const char*, std::string> values[] = {
        {"objective", ListText(level.objective_score())},
        {"parm", std::to_string(level.score_parm())},
        {"display", ListText(level.display_cloth_ids())},
        {"recommend", ListText(level.recommend_cloth_ids())},
        {"reward", ListText(level.reward_item_ids())},
    };
    // The separator stands before each value, the first one too, so callers put their own heading
    // in front. With ", " and " : " a level with parm 2 has ", parm : 2" in its line, while "\n"
    // gives each value a line of its own.
    std::string text;
    for (const auto& [name, value] : values)
        text.append(separator).append(name).append(colon).append(value);
    return text;
}

}  // namespace

EditorLevel::EditorLevel(EViewId id)
    : ViewLogic(id),
      EditorDressing(static_cast<ViewLogic&>(*this)),
      levels_("level_tbl.json", StaticLevelTbl::SharedStaticLevelTbl()) {}

void EditorLevel::InitView(Node* root) {
    // A touch beside the menus closes the clothes list without a sound, and the level list only if
    // it is shown.
    InitDressing(root, [this] {
        ExitDressupSubMenu(false);
        if (is_show_scroll_editor_menu_levels()) ExitEditorMenuLevel();
    });
    InitOrder(root);
    list_.Init(*this, root, "ListView_level", "Panel_template_level");
    for (size_t i = 0; i < score_fields_.size(); ++i)
        score_fields_[i] = GetChild<TextField>(root, kScoreFields[i]);
    parm_field_ = GetChild<TextField>(root, "TextField_LevelParm");
    for (size_t i = 0; i < reward_panels_.size(); ++i)
        reward_panels_[i] = GetChild<Panel>(root, kRewardPanels[i]);
    // The entries go into the row first and the strip is then drawn from the row, so it shows what
    // was stored.
    strip_.Init(*this, root, [this](const RecommendList& entries) {
        SetClothes(entries);
        RefreshLevelRecommendList();
    });
    wardrobe_ = GetChild<Panel>(root, "Panel_wardrobe");
    browser_.Init(*this, wardrobe_, [this](const ClothInfo& cloth) { Pick(cloth); });
    choice_.Init(*this, wardrobe_);
    LoadLevelTbl();
}

void EditorLevel::RefreshData() {
    hide_img_mission_tips_bg();
    ExitEditorMenuLevel();
    hide_menu_editor_cell_template();
    hide_node_dressup_menu();
    hide_wardrobe();
    for (TextField* field : score_fields_)
        if (field) field->SetText("");
    // A placeholder until a level is selected, which puts the level's own number here.
    ShowNumber(parm_field_, 1);
    // Must come before RefreshLevels, which may select a level and dress the mannequin as its
    // character. The other way round, InitEditor would put the first character back.
    RefreshDressing();
    RefreshLevels();
}

void EditorLevel::Open() {
    OpenDressing([this] { SelectAccMenu(DefaultAccessoryMenu()); });
    // The list's visibility decides the direction, so the button needs no state of its own.
    BindSwitch("Image_select", [this] {
        is_show_scroll_editor_menu_levels() ? ExitEditorMenuLevel() : EnterEditorMenuLevel();
    });
    BindButton("Image_save", [this] { SaveLevels(); });
    BindButton("Image_share", [this] { ShareObjective(); });
    BindButton("Image_reset", [this] { ResetMannequin(); });
    BindButton("Image_sequence", [this] { strip_.StartReordering(); });
    BindButton("Image_modify", [this] { EditClothes(); });
    BindTips(*this);
    BindFields();
    BindWardrobe();
    // Each opening starts at this level, even if another one was chosen before. If the table has
    // no such row, the selection is refused and the choice stays as it was.
    SelectLevel(kFirstLevel);
    RefreshObjective();
}

void EditorLevel::Close() {
    DropOrder();
    CloseDressingRoom();
}

void EditorLevel::Dispose() {
    // Points into the table that Clear releases, so it is dropped first.
    current_ = nullptr;
    levels_.Clear();
}

// A 0 changes nothing.
void EditorLevel::BindFields() {
    // Writes the stored numbers back into the fields, which removes an entry that was not taken.
    const auto restore = Bind(this, &EditorLevel::RefreshObjective);
    for (ELevelScoreType score = kScoreC; score <= kScoreS; ++score) {
        const auto update = Bind(this, &EditorLevel::UpdateCurMissionObjective);
        // The inner functions capture by copy, because score and update are gone when the loop
        // ends. The field of kScoreC has index 0 and that of kScoreS index 3.
        BindNumberField(
            score_fields_[score - kScoreC], LeadingZero::kAllowed,
            [=](int value) { value == 0 ? restore() : update(score, value); }, restore);
    }
    const auto update = Bind(this, &EditorLevel::UpdateCurMissionLevelParm);
    BindNumberField(
        parm_field_, LeadingZero::kRefused, [=](int value) { value == 0 ? restore() : update(value); },
        restore);
}

void EditorLevel::BindWardrobe() {
    browser_.Bind();
    choice_.Bind();
    BindCardButton(*this, GetChild<Widget>(wardrobe_, "Image_ok"), [this] { ConfirmWardrobe(); });
    // Only hides the wardrobe. Picks that were not confirmed never reach the row, and the choice
    // is filled from the row again at the next edit.
    const auto close = [this] {
        ExitWardrobe();
        LightSwitch("Image_modify", false);
        Common::SharedPlatform()->HideBannerAD();
    };
    AddTouchListenerNormal(GetChild<Widget>(wardrobe_, "Image_close"), close, true, kSoundButton, 0);
}

// --- The table

void EditorLevel::LoadLevelTbl() {
    levels_.Load();
    // Gives each row a place for every field and panel, so that a score can be set by its index.
    // Scores of {100, 200} become {100, 200, 0, 0}. The document keeps the short list until the
    // level's first edit, which writes the zeros too. Repeated calls change nothing more.
    for (const auto& [id, level] : levels_.rows()) {
        level->set_objective_score(Padded(level->objective_score(), score_fields_.size()));
        level->set_reward_item_ids(Padded(level->reward_item_ids(), reward_panels_.size()));
    }
}

void EditorLevel::SaveLevels() {
    EditorDocument::SaveAndShare("EditorLevel::SaveLevels", {&levels_});
}

void EditorLevel::ShareObjective() {
    std::string text;
    // Goes through the rows in memory by ascending id, so edits that were not saved are part of
    // the text.
    for (const auto& [id, level] : levels_.rows())
        text += Format("level_id : %d", id) + Values(*level, ", ", " : ") + "\n";
    ShareText(text);
}

std::string EditorLevel::GetLevelInfoStr(const StaticLevel* level) {
    // Needs a level that is not null. Id 12 in chapter 2 as level 3 begins with "level_id: 12
    // (2-3)". The name is appended after Format has run, so a percent sign in it does no harm.
    return Format("level_id: %d (%d-%d)\nname: ", level->id(), level->chapter_id(), level->level_id()) +
           level->GetName() + Values(*level, "\n", ": ");
}

void EditorLevel::UpdateCurMissionObjective(ELevelScoreType score, int value) {
    if (!current_) return;
    // The row changes first, because WriteBack takes the values from it and Rescore shows them.
    current_->set_objective_score(score, value);
    WriteBack();
    Rescore();
}

void EditorLevel::UpdateCurMissionLevelParm(int value) {
    if (!current_) return;
    current_->set_score_parm(value);
    WriteBack();
    Rescore();
}

void EditorLevel::UpdateCurMissionLevelRecommend() {
    SetClothes(choice_.clothes());
}

void EditorLevel::UpdateCurMissionLevelDrop() {
    if (!current_) return;
    // Replaces both rewards together, in the order of the choice, even if only one was picked
    // anew.
    current_->set_reward_item_ids({choice_.rewards().begin(), choice_.rewards().end()});
    WriteBack();
}

void EditorLevel::SetClothes(const RecommendList& entries) {
    if (!current_) return;
    // Every entry is displayed and the marked ones are also recommended, both in the given order.
    // If 7 is marked and 9 is not, the lists are 7, 9 and 7. No entries at all empty both lists.
    std::vector<int> displayed, recommended;
    for (const LevelRecommendInfo& entry : entries) {
        displayed.push_back(entry.cloth_id);
        if (entry.is_recommend) recommended.push_back(entry.cloth_id);
    }
    current_->set_display_cloth_ids(std::move(displayed));
    current_->set_recommend_cloth_ids(std::move(recommended));
    WriteBack();
}

void EditorLevel::WriteBack() {
    // Callers have checked that a level is chosen.
    list_.SetCellText(current_->id(), GetLevelInfoStr(current_));
    // All five values go in, whichever was edited. A key that the row lacks is added as a new
    // member, so a changed spelling would leave the old value standing beside the new one.
    levels_.WriteBack(current_->id(), {{"Objective", ListText(current_->objective_score())},
                                       {"GetScoreParm", current_->score_parm()},
                                       {"DisplayClothID", ListText(current_->display_cloth_ids())},
                                       {"RecommendClothID", ListText(current_->recommend_cloth_ids())},
                                       {"RewardItemID", ListText(current_->reward_item_ids())}});
}

void EditorLevel::Rescore() {
    // The running order works out its objective again before the bar is drawn. Without an order
    // only the display is renewed.
    if (order()) order()->GetMissionObjective();
    RefreshObjective();
}

// --- The chosen level

void EditorLevel::RefreshLevels() {
    list_.Clear();
    // The callback copies the id and looks the row up when touched, so it holds neither the loop's
    // variable nor a row pointer.
    for (const auto& [id, level] : levels_.rows())
        list_.Add(id, GetLevelInfoStr(level), Color3::kYellow, [this, id = id] { SelectLevel(id); });
    // The new cells have no mark and the mannequin may have been set up anew, so the level is
    // selected once more in full.
    if (current_) SelectLevel(current_->id());
}

void EditorLevel::SelectLevel(int id) {
    StaticLevel* level = levels_.row(id);
    // An unknown id ends here, before anything has changed, and the earlier level remains chosen.
    if (!GAME_CHECK(level)) return;
    list_.Mark(list_.cell(id));
    mannequin().ChangeCharacterCloth(CharacterOf(*level));
    ShowOutfitInCells(mannequin(), false);
    // Set before the refreshes below, which read the chosen level and return early without one.
    current_ = level;
    RuntimeInfo::SharedRuntimeInfo()->set_cur_enter_level_id(id);
    SetText(heading(), Format("Level:%d_%d", level->chapter_id(), level->level_id()));
    RefreshDressupMission(level->dress_mission_id());
    RefreshLevelRecommendList();
    RefreshLevelReward();
    EnterEditorMenuLevel();
}

void EditorLevel::RefreshDressupMission(int dress_mission_id) {
    if (!current_) return;
    StartOrder(dress_mission_id, kDressModeLevel, current_->GetObjectiveScoreS(), current_->tips_id());
    show_node_dressup_menu();
    RefreshObjective();
}

void EditorLevel::RefreshObjective() {
    // The bar is drawn even when no level is chosen, while the fields then keep what they show.
    ShowProgress();
    if (!current_) return;
    for (ELevelScoreType score = kScoreC; score <= kScoreS; ++score)
        ShowNumber(score_fields_[score - kScoreC], current_->GetObjectiveScore(score));
    ShowNumber(parm_field_, current_->score_parm());
}

void EditorLevel::RefreshLevelRecommendList() {
    if (current_) strip_.Show(RecommendListOf(*current_));
}

void EditorLevel::RefreshLevelReward() {
    // The index is copied into the callback, so a touch on the second panel edits the reward at
    // index 1.
    for (size_t i = 0; current_ && i < reward_panels_.size(); ++i)
        RefreshLevelRewardNode(RewardsOf(*current_)[i], reward_panels_[i], [this, i] { EditReward(i); });
}

// A binding takes the panel's present scale for its rest, and a finger may lie on it.
void EditorLevel::RefreshLevelRewardNode(EShopItemId item, Widget* panel, Callback touched) {
    if (!panel) return;
    ShowRewardCard(panel, item);
    panel->SetScale(1);
    BindCardButton(*this, panel, std::move(touched));
}

void EditorLevel::EnterEditorMenuLevel() {
    // The list receives the shift and the light as a step. ExitEditorMenuLevel hands over the
    // reverse, with a shift of 0.
    list_.Enter([this] {
        ShiftMannequin(kMannequinShift);
        LightSwitch("Image_select", true);
    });
}

void EditorLevel::ExitEditorMenuLevel() {
    list_.Exit([this] {
        ShiftMannequin(0);
        LightSwitch("Image_select", false);
    });
}

void EditorLevel::ResetMannequin() {
    if (!current_) return;
    // The outfit goes back to that of the level's character before the order is reset.
    mannequin().ResetEditorCloth(CharacterOf(*current_));
    ResetOrder();
}

// --- The wardrobe

void EditorLevel::EditClothes() {
    // Refused during reordering, since the strip and the wardrobe both end in SetClothes and would
    // overwrite each other's lists.
    if (!current_ || strip_.is_reordering()) return;
    choice_.set_clothes(RecommendListOf(*current_));
    EnterWardrobe(kLevelEditRecommend);
    LightSwitch("Image_modify", true);
}

void EditorLevel::EditReward(size_t index) {
    // Reached only from a panel that was bound while a level was chosen, so the level is not
    // tested here. The choice is filled before the wardrobe opens, as opening draws it, and the
    // mark is set last.
    choice_.set_rewards(RewardsOf(*current_));
    EnterWardrobe(kLevelEditReward);
    choice_.MarkReward(index);
}

void EditorLevel::EnterWardrobe(ElevelEditModeType mode) {
    // The browser is opened with the running order, so without one the wardrobe stays hidden and
    // the mode unchanged.
    if (!GAME_CHECK(order())) return;
    edit_mode_ = mode;
    const bool picks_reward = mode != kLevelEditRecommend;
    show_wardrobe();
    hide_recommend_wardrobe_template();
    hide_drop_wardrobe_menu();
    // The strip of garments belongs to the recommend mode only.
    SetShown(choice_.strip(), !picks_reward);
    picks_reward ? RefreshWardrobeLevelDrops() : RefreshWardrobeLevelRecommend();
    browser_.Open(*order(), picks_reward);
}

void EditorLevel::Pick(const ClothInfo& cloth) {
    const StaticCloth& row = *cloth.static_cloth();
    // A level lists garments by their own id but rewards by shop item id, so the same card gives a
    // different number in each mode.
    edit_mode_ == kLevelEditRecommend ? choice_.AddCloth(row.id()) : choice_.PickReward(row.shop_item_id());
}

void EditorLevel::ConfirmWardrobe() {
    // The row is updated first, since the refresh on the main screen reads it. The wardrobe's own
    // part follows, and the wardrobe stays open for more picks.
    if (edit_mode_ == kLevelEditRecommend) {
        UpdateCurMissionLevelRecommend();
        RefreshLevelRecommendList();
        RefreshWardrobeLevelRecommend();
    } else {
        UpdateCurMissionLevelDrop();
        RefreshLevelReward();
        RefreshWardrobeLevelDrops();
    }
    RefreshWardrobeList();
}
