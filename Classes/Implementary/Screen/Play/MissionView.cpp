/*
 * Decides which panel of the mission board is open and carries a task through its stages.
 * CheckMission picks the first task that can be accepted or rewarded and opens its panel; when
 * that panel is done, its callback calls CheckMission again, so the tasks come one at a time. The
 * list gives way to such a panel through InPlaceOfList, and is_panel_due_ covers the gap between
 * the two. The mission collection's current mission links the reward's panel, its touch and the
 * payment.
 */
#include "Implementary/Screen/Play/MissionView.h"

#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

constexpr float kAnnounceTime = 2.4f, kNextCheckDelay = 0.4f, kErrandTime = 0.5f;

// Tasks that a touch on their card does.
constexpr struct {
    EMissionProcessId process;
    // Lambdas without captures convert to plain function pointers, which lets the table be
    // constexpr.
    void (*run)();
} kErrands[] = {
    {kProcessMoreGames, [] { Common::SharedPlatform()->More(); }},
    {kProcessShare, [] { Common::SharedPlatform()->Share(); }},
    {kProcessRate, [] { UserInfo::SharedUserInfo()->RateGame(); }},
};

MissionCollection& Missions() {
    return *RuntimeInfo::SharedMissionCollection();
}

std::vector<GameMission*> DisplayMissions() {
    std::vector<GameMission*> missions;
    Missions().GetDisplayMissions(missions, MissionCarousel::kCards);
    return missions;
}

}  // namespace

void MissionView::InitView(engine::Node* root) {
    if (!GAME_CHECK(root)) return;
    menu_ = GetChild<engine::Panel>(root, "Panel_bg");
    list_.Init(menu_, engine::Bind(this, &MissionView::onMissionSelect));
    complete_.Init(menu_, engine::Bind(this, &MissionView::onMissionComplete));
    come_.Init(menu_);
    toast_.Init(root);
    UserInfo::SharedUserInfo()->GetRandomList()->AdjustGroupWeight(kRandomMissions);
}

void MissionView::RefreshData() {
    list_.Reset();
    complete_.Reset();
    come_.Show(false);
    toast_.Reset();
    // Resetting the list drops the callback that would have cleared this flag. Left set, it would
    // keep CheckMission from opening anything again.
    is_panel_due_ = false;
}

bool MissionView::IsShowMissionMenu() const {
    return IsShown(menu_);
}

// Without refresh it goes over the missions of the last refresh once more, which is how the rest
// get their turn after a panel closes.
void MissionView::CheckMission(bool refresh) {
    if (refresh) {
        const std::vector<GameMission*> missions = DisplayMissions();
        display_missions_.assign(missions.begin(), missions.end());
    }
    // A panel that is open or about to open goes first. Nothing is lost by returning, since its
    // end starts the next check.
    if (IsShowMissionCome() || IsShowMissionComplete() || is_panel_due_) return;
    for (GameMission* mission : display_missions_) {
        if (!mission) continue;
        if (mission->CanAccept()) return RefreshMissionCome(mission);
        // A committed task counts as well: onMissionComplete commits before it pays, so a task can
        // be left between the two.
        if (!mission->IsFulfil() && !mission->IsCommit()) continue;
        // Has to be set before the panel opens, because RefreshMissionComplete and
        // onMissionComplete both read the mission from there.
        Missions().set_current_game_mission(mission);
        return RefreshMissionComplete();
    }
}

void MissionView::RefreshMissionCheck() {
    if (IsShowMissionCome() || IsShowMissionComplete() || is_panel_due_) return;
    EnterMissionCheck({});
    list_.Deal(DisplayMissions());
}

void MissionView::onMissionSelect(EGameMissionType type) {
    const GameMission* mission = Missions().game_mission(type);
    const StaticMission* row =
        mission && mission->mission_info() ? mission->mission_info()->static_mission() : nullptr;
    // The process is copied before the list leaves, so the mission isn't needed afterwards. A
    // mission without a data row passes 0, and a process that isn't in kErrands just closes the
    // list.
    ExitMissionCheck([this, process = row ? row->process_id() : 0] {
        for (const auto& errand : kErrands) {
            if (errand.process != process) continue;
            errand.run();
            // The errand runs first, and its process is reported half a second later to move the
            // task on.
            RunLater(this, kErrandTime, [process] { Missions().HandleMissionProcess(process, -1, -1, -1); });
        }
    });
}

void MissionView::InPlaceOfList(Callback open) {
    if (!IsShowMissionList()) return open();
    // While the list leaves, no new panel is shown yet, so this flag stands in for it and keeps a
    // second one from being opened.
    is_panel_due_ = true;
    ExitMissionCheck([this, open = std::move(open)] {
        // Cleared before open runs; from then on the opened panel itself holds back other checks.
        is_panel_due_ = false;
        open();
    });
}

void MissionView::RefreshMissionComplete() {
    const GameMission* mission = Missions().current_game_mission();
    if (!GAME_CHECK(mission && mission->mission_info())) return;
    InPlaceOfList([this] { EnterMissionComplete(); });
    // Without the list the panel is already entering here, but still in the same frame, so the
    // coins are set before it is drawn.
    if (const EconomyInfo* reward = mission->mission_info()->GetEconomyInfo())
        complete_.SetCoins(reward->GetProduce(kWealthCoin));
}

// The task starts to cool down in the frame of its payment: a game that ends during the reward's panel
// doesn't pay again.
void MissionView::onMissionComplete() {
    const engine::Weak<GameMission> mission = Missions().current_game_mission();
    // Without a mission there is nothing to pay, but the panel still has to go, or it would stay
    // on the screen.
    if (!GAME_CHECK(mission.get())) return ExitMissionComplete({});
    mission->Commit();
    // The panel takes a while to vanish, so the mission is held weakly and checked again before it
    // is paid.
    ExitMissionComplete([this, mission] {
        if (!mission) return;
        mission->CoolingDown();
        // The payment may finish after this view is gone, hence the weak self. Its end looks for
        // the next task.
        RuntimeInfo::SharedEconomyManager()->ProduceEconomyForCurMission([self = engine::Weak(this)] {
            if (self) self->CheckMission(false);
        });
    });
}

void MissionView::RefreshMissionCome(GameMission* mission) {
    if (!GAME_CHECK(mission && mission->mission_info())) return;
    come_.SetProgress(mission->mission_info()->process_info().GetProcessInfo());
    const auto accept = [this, mission = engine::Weak(mission)] {
        if (mission) mission->Accept();
        // Runs even when the mission is gone, so that the chain of checks doesn't break off.
        RunLater(this, kNextCheckDelay, [this] { CheckMission(false); });
    };
    InPlaceOfList([this, accept] {
        EnterMissionCome();
        // The 2.4 seconds count from the opening of the panel, not from the request, which may
        // first have to wait for the list to leave.
        RunLater(this, kAnnounceTime, [this, accept] { ExitMissionCome(accept); });
    });
}
