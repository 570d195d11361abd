/*
 * Joins a view, a dressing room and a trial order into one editor in which a customer, a level and
 * a mission are picked from three lists. The choice is kept in tables_; the lists display it and
 * report taps through the Select methods. InitView must run first, since it finds the nodes and
 * loads the tables that RefreshData then shows.
 */
#pragma once
#include "Implementary/Screen/Editor/EditorDressing.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/Editor/EditorOrder.h"
#include "Implementary/Screen/Editor/Management/GuestTables.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class TextField;
}

// The editor of the two customer tables: an order is tried out on the mannequin, and given a new budget.
class EditorManagement : public ViewLogic, public EditorDressing, public EditorOrder {
public:
    explicit EditorManagement(EViewId id);
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;
    // Lets go of the loaded tables; InitView loads them again.
    void Dispose() override { tables_.Clear(); }

    void LoadManagementTbl() { tables_.Load(); }
    void SaveManagement() { tables_.Save(); }
    void ShareObjective() { ShareText(tables_.Summary()); }
    void UpdateCurMissionObjective(int objective);  // the bar takes it when the mission is chosen again
    // Redraws the bar from the trial order, not from the tables.
    void RefreshObjective() { ShowProgress(); }

    // Rebuilding a list also selects its current entry again, so the lists that depend on it are
    // rebuilt as well.
    void RefreshGuests();
    void RefreshLevels();
    void RefreshMissions();
    void SelectNormalGuset(int id);
    void SelectSpacialGuest(int id);
    // Counts from 0, as mission indexes do, whereas customers are chosen by their table id.
    void SelectNormalGuestLevel(int level);
    void SelectNormalGuestMission(int index);
    void SelectSpacialGuestMission(int index);
    // Both arguments must match the current choice, or the check fails and no order is started.
    void RefreshDressupMission(int dress_mission_id, bool regular);

    static std::string GetNormalGuestInfoStr(const StaticManagement* guest);
    static std::string GetSpacialGuestInfoStr(const SpacialManagement* guest);
    static std::string GetNormalGuestLevelInfoStr(const StaticManagement* guest, int level);
    static std::string GetNormalGuestMissionInfoStr(const StaticManagement* guest, int level, int index);
    static std::string GetSpacialGuestMissionInfoStr(const SpacialManagement* guest, int index);

    // A list that has opened opens the next one, as far as something is chosen.
    void EnterEditorMenuGuests();
    void ExitEditorMenuGuests();
    void EnterEditorMenuLevel();
    void ExitEditorMenuLevel();
    void EnterEditorMenuMission();
    void ExitEditorMenuMission();

    void show_scroll_editor_menu_guests() { guests_.SetVisible(true); }
    void hide_scroll_editor_menu_guests() { guests_.SetVisible(false); }
    // Tells whether the node is shown, which is a different question from whether the list has
    // reached its open scale.
    bool is_show_scroll_editor_menu_guests() const { return guests_.visible(); }
    void show_scroll_editor_menu_levels() { levels_.SetVisible(true); }
    void hide_scroll_editor_menu_levels() { levels_.SetVisible(false); }
    bool is_show_scroll_editor_menu_levels() const { return levels_.visible(); }
    void show_scroll_editor_menu_missions() { missions_.SetVisible(true); }
    void hide_scroll_editor_menu_missions() { missions_.SetVisible(false); }
    bool is_show_scroll_editor_menu_missions() const { return missions_.visible(); }
    void hide_menu_editor_cell_template() { guests_.HideTemplate(); }

private:
    void ClosePanels();
    void ToggleLists();
    void ResetMannequin();
    void EnterObjective(int objective);
    void SelectMission(int index);
    // Needs a chosen customer, and for a regular one a chosen level too.
    std::string MissionText(int index) const;
    engine::Vec2 MissionsPlace() const;

    // The single record of what is chosen; the callbacks of the lists read it when they run, not
    // when they are made.
    GuestTables tables_;
    EditorList guests_, levels_, missions_;
    engine::TextField* field_mission_objective_ = nullptr;  // owned by the layout
};
