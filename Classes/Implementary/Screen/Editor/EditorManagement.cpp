/*
 * Drives the customer editor by a cascade of choices. Choosing a regular customer rebuilds the
 * levels, choosing a level rebuilds the missions, and choosing a mission dresses the mannequin and
 * starts a trial order; a special customer goes straight to the missions. Each step first asks
 * tables_ to accept the choice and stops if it refuses, so rows, mannequin and order follow what
 * the tables hold. The lists open in the same sequence through their completion callbacks, which
 * also shift the mannequin aside.
 */
#include "Implementary/Screen/Editor/EditorManagement.h"

#include "engine/base/Log.h"
#include "engine/ui/ListView.h"
#include "engine/ui/TextField.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/Screen/Editor/NumberField.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr int kFirstGuest = 1, kNone = GuestTables::kNone;
constexpr float kShiftPerList = 120;  // of the mannequin, for each list beyond the customers'
constexpr EStringId kStringBudget = 170;

std::string GuestText(int id, const std::string& name) {
    // The name is appended after formatting, so a percent sign in it is plain text.
    return Format("guest_id: %d\nname: ", id) + name;
}

std::string DescribeMission(int id, int objective) {
    return Format("mission_id: %d\nobjective: %d", id, objective);
}

const RoleCharacter* CharacterOf(const GuestTables::Mission& mission) {
    return RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(mission.character_id);
}

}  // namespace

// ViewLogic is the first base and so already constructed when EditorDressing receives a reference
// to it.
EditorManagement::EditorManagement(EViewId id)
    : ViewLogic(id), EditorDressing(static_cast<ViewLogic&>(*this)) {}

void EditorManagement::InitView(Node* root) {
    InitDressing(root, [this] { ClosePanels(); });
    // Has to come before the objective field is looked up, because budget_bar() is null until
    // InitOrder has found it.
    InitOrder(root);
    field_mission_objective_ = GetChild<TextField>(budget_bar(), "TextField_objective");
    guests_.Init(*this, root, "ListView_guest", "Panel_template");
    levels_.Init(*this, root, "ListView_level", "Panel_template");
    missions_.Init(*this, root, "ListView_mission", "Panel_template");
    LoadManagementTbl();
}

// Brings the view to its starting state: panels closed, lists filled, and the first regular
// customer with the first level and mission chosen. The selections must run in this order, as each
// one works on the rows that the one before it has built.
void EditorManagement::RefreshData() {
    SetText(heading(), kStringBudget);
    hide_img_mission_tips_bg();
    ExitEditorMenuMission();
    ExitEditorMenuLevel();
    ExitEditorMenuGuests();
    // One call is enough for the three lists, which were all given the same template.
    hide_menu_editor_cell_template();
    hide_node_dressup_menu();
    if (field_mission_objective_) field_mission_objective_->SetText("");
    RefreshDressing();
    RefreshGuests();
    SelectNormalGuset(kFirstGuest);
    SelectNormalGuestLevel(0);
    SelectNormalGuestMission(0);
    // Last, because the bar reads the trial order, which exists only once a mission has been
    // selected.
    RefreshObjective();
}

void EditorManagement::Open() {
    // The menu is worked out inside the callback, so it comes from the order that is current when
    // the callback runs, not from the one at the time of this call.
    OpenDressing([this] { SelectAccMenu(DefaultAccessoryMenu()); });
    BindSwitch("Image_select", [this] { ToggleLists(); });
    BindButton("Image_save", [this] { SaveManagement(); });
    BindButton("Image_share", [this] { ShareObjective(); });
    BindButton("Image_reset", [this] { ResetMannequin(); });
    BindTips(*this);
    BindNumberField(field_mission_objective_, LeadingZero::kRefused,
                    Bind(this, &EditorManagement::EnterObjective),
                    Bind(this, &EditorManagement::RefreshObjective));
}

// Takes the trial order out of the shared collection before the dressing room is closed.
void EditorManagement::Close() {
    DropOrder();
    CloseDressingRoom();
}

void EditorManagement::EnterObjective(int objective) {
    Log::Write(LogLevel::kDebug, "editor",
               Format("----c++--------EditorManagement---field_mission_objective_-------INSERT_TEXT------ %g",
                      static_cast<double>(objective)));
    // A budget has to be at least 1; for 0 the tables stay as they are and only the bar is drawn
    // again.
    objective < 1 ? RefreshObjective() : UpdateCurMissionObjective(objective);
}

void EditorManagement::UpdateCurMissionObjective(int objective) {
    // A refused value changes no row. An accepted one rewrites just the text of the chosen
    // mission's row, so the selection and the trial order carry on undisturbed.
    if (!tables_.SetObjective(objective)) return RefreshObjective();
    missions_.SetCellText(tables_.mission_index(), MissionText(tables_.mission_index()));
}

// Resets the mannequin and the trial order together, so that the bar goes on describing what the
// mannequin wears. Without a chosen mission there is no character to return to, and nothing
// happens.
void EditorManagement::ResetMannequin() {
    const auto mission = tables_.mission();
    if (!mission) return;
    mannequin().ResetEditorClothMakeover(CharacterOf(*mission));
    ResetOrder();
}

// --- The lists' contents

void EditorManagement::RefreshGuests() {
    guests_.Clear();
    // Works for both customer types: the guest's type is deduced, and select is the member
    // function that fits its table. The id is copied into the callback, which therefore doesn't
    // depend on the loop variables.
    const auto add = [this](const auto* guest, const std::string& text, Color3 color, auto select) {
        Widget* cell =
            guests_.Add(kNone, text, color, [this, select, id = guest->id()] { (this->*select)(id); });
        // Customers' cells share the tag kNone, so they are found by name when they are marked;
        // the names in the two tables need to differ for that.
        if (cell) cell->SetName(guest->GetName());
    };
    for (const auto& [id, guest] : tables_.regulars())
        add(guest, GetNormalGuestInfoStr(guest), Color3::kYellow, &EditorManagement::SelectNormalGuset);
    for (const auto& [id, guest] : tables_.specials())
        add(guest, GetSpacialGuestInfoStr(guest), Color3::kOrange, &EditorManagement::SelectSpacialGuest);
    // The rebuilt rows have lost their mark, so a chosen regular customer is selected again, which
    // rebuilds the levels too.
    if (tables_.regular()) SelectNormalGuset(tables_.regular()->id());
}

void EditorManagement::RefreshLevels() {
    const StaticManagement* guest = tables_.regular();
    if (!guest) return;
    levels_.Clear();
    // Levels count from 0 and double as the cell's tag, which is how SelectNormalGuestLevel finds
    // the row to mark.
    for (int level = 0; level < guest->guest_level_max(); ++level)
        levels_.Add(level, GetNormalGuestLevelInfoStr(guest, level), Color3::kGreen,
                    [this, level] { SelectNormalGuestLevel(level); });
    // Selecting the level again restores its mark and goes on to rebuild the missions.
    if (tables_.level() != kNone) SelectNormalGuestLevel(tables_.level());
}

void EditorManagement::RefreshMissions() {
    missions_.Clear();
    // The handler is settled for all rows at once, since the list holds the missions of a single
    // customer, either regular or special.
    const auto select = tables_.regular() ? &EditorManagement::SelectNormalGuestMission
                                          : &EditorManagement::SelectSpacialGuestMission;
    for (int index = 0; index < tables_.mission_count(); ++index)
        missions_.Add(index, MissionText(index), Color3::kBlue,
                      [this, select, index] { (this->*select)(index); });
    // Restores the mark and the order for the index the tables hold; if ChooseMission refuses it,
    // the rows simply stay unmarked.
    SelectMission(tables_.mission_index());
}

std::string EditorManagement::GetNormalGuestInfoStr(const StaticManagement* guest) {
    return GuestText(guest->id(), guest->GetName());
}

std::string EditorManagement::GetSpacialGuestInfoStr(const SpacialManagement* guest) {
    return GuestText(guest->id(), guest->GetName());
}

std::string EditorManagement::GetNormalGuestLevelInfoStr(const StaticManagement* guest, int level) {
    // Shown from 1, while the table is asked from 0: level 0 reads "level: 1".
    return Format("level: %d\nexp: %d", level + 1, guest->guest_level_objective(level));
}

std::string EditorManagement::GetNormalGuestMissionInfoStr(const StaticManagement* guest, int level,
                                                           int index) {
    return DescribeMission(guest->guest_mission_id(level, index),
                           guest->guest_mission_objective(level, index));
}

std::string EditorManagement::GetSpacialGuestMissionInfoStr(const SpacialManagement* guest, int index) {
    return DescribeMission(guest->guest_mission_id(index), guest->guest_mission_objective(index));
}

std::string EditorManagement::MissionText(int index) const {
    // The presence of a regular customer decides which table is read, so a customer must have been
    // chosen before this is called.
    return tables_.regular() ? GetNormalGuestMissionInfoStr(tables_.regular(), tables_.level(), index)
                             : GetSpacialGuestMissionInfoStr(tables_.special(), index);
}

// --- Choosing

void EditorManagement::SelectNormalGuset(int id) {
    // The choice comes first because the name used to find the cell is read back from the tables.
    if (!GAME_CHECK(tables_.ChooseRegular(id))) return;
    guests_.Mark(guests_.cell(tables_.regular()->GetName()));
    ExitEditorMenuMission();
    // Both dependent lists are sent away before the levels are rebuilt, as their rows belong to
    // the previous customer.
    ExitEditorMenuLevel();
    RefreshLevels();
    EnterEditorMenuLevel();
}

void EditorManagement::SelectSpacialGuest(int id) {
    if (!GAME_CHECK(tables_.ChooseSpecial(id))) return;
    guests_.Mark(guests_.cell(tables_.special()->GetName()));
    ExitEditorMenuLevel();
    RefreshMissions();
    // The mission list isn't closed first: if it is open, this moves it to the place that suits a
    // special customer.
    EnterEditorMenuMission();
}

void EditorManagement::SelectNormalGuestLevel(int level) {
    if (!tables_.ChooseLevel(level)) return;
    levels_.Mark(levels_.cell(level));
    RefreshMissions();
    EnterEditorMenuMission();
}

void EditorManagement::SelectNormalGuestMission(int index) {
    if (tables_.regular()) SelectMission(index);
}

void EditorManagement::SelectSpacialGuestMission(int index) {
    if (tables_.special()) SelectMission(index);
}

// Where both kinds of mission meet. The mannequin is dressed and its cells redrawn before the
// order starts, because StartOrder greys out the forbidden cells afterwards.
void EditorManagement::SelectMission(int index) {
    if (!tables_.ChooseMission(index)) return;
    const GuestTables::Mission mission = *tables_.mission();
    missions_.Mark(missions_.cell(index));
    mannequin().ChangeCharacterClothMakeover(CharacterOf(mission));
    ShowOutfitInCells(mannequin(), false);
    // Comes after the change of outfit, so that textures which only the previous outfit needed can
    // count as unused.
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
    ExitDressupSubMenu(false);
    RefreshDressupMission(mission.id, tables_.regular() != nullptr);
}

void EditorManagement::RefreshDressupMission(int dress_mission_id, bool regular) {
    const auto mission = tables_.mission();
    // The arguments must agree with the choice in the tables, from which the budget and the tips
    // are taken.
    if (!GAME_CHECK(mission && regular == (tables_.regular() != nullptr))) return;
    StartOrder(dress_mission_id, kDressModeGuest, mission->objective, mission->tips_id);
    show_node_dressup_menu();
    RefreshObjective();
    // The field shows the table's budget, the same number that the order has just been started
    // with.
    ShowNumber(field_mission_objective_, mission->objective);
}

// --- The lists' comings and goings

void EditorManagement::ClosePanels() {
    ExitDressupSubMenu(false);
    if (is_show_scroll_editor_menu_missions()) return ExitEditorMenuMission();
    if (is_show_scroll_editor_menu_levels()) return ExitEditorMenuLevel();
    if (is_show_scroll_editor_menu_guests()) ExitEditorMenuGuests();
}

void EditorManagement::ToggleLists() {
    // Only the customers' list is toggled. The other two are sent away in either case and come
    // back through the chain that starts when the customers' list has opened.
    is_show_scroll_editor_menu_guests() ? ExitEditorMenuGuests() : EnterEditorMenuGuests();
    if (is_show_scroll_editor_menu_missions()) ExitEditorMenuMission();
    if (is_show_scroll_editor_menu_levels()) ExitEditorMenuLevel();
}

void EditorManagement::EnterEditorMenuGuests() {
    guests_.Enter([this] {
        LightSwitch("Image_select", true);
        // A regular customer with a level continues with the levels, which open the missions in
        // turn; without a level the missions follow directly.
        if (tables_.level() != kNone)
            EnterEditorMenuLevel();
        else if (tables_.mission_index() != kNone)
            EnterEditorMenuMission();
    });
}

void EditorManagement::ExitEditorMenuGuests() {
    guests_.Exit([this] { LightSwitch("Image_select", false); });
}

void EditorManagement::EnterEditorMenuLevel() {
    levels_.Enter([this] {
        // For a regular customer the mannequin moves from 0 to 120 with the levels and to 240 with
        // the missions; closing the missions brings it back to 120.
        ShiftMannequin(kShiftPerList);
        if (tables_.level() != kNone && tables_.mission_index() != kNone) EnterEditorMenuMission();
    });
}

void EditorManagement::ExitEditorMenuLevel() {
    levels_.Exit([this] { ShiftMannequin(0); });
}

void EditorManagement::EnterEditorMenuMission() {
    // Enter ignores a list that is open, yet its place changes between a regular and a special
    // customer, so it is moved directly.
    if (missions_.is_open()) return missions_.list()->SetPosition(MissionsPlace());
    missions_.Enter([this] { ShiftMannequin(tables_.regular() ? 2 * kShiftPerList : kShiftPerList); },
                    MissionsPlace());
}

void EditorManagement::ExitEditorMenuMission() {
    missions_.Exit([this] { ShiftMannequin(tables_.regular() ? kShiftPerList : 0); }, MissionsPlace());
}

// A special customer has no levels.
Vec2 EditorManagement::MissionsPlace() const {
    return tables_.regular() ? missions_.place() : levels_.place();
}
