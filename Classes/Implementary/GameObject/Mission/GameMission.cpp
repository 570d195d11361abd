/*
 * Runs a mission as a state machine next to its saved record. Go moves the machine and then
 * changes the record, while UpdateFromReadInfo works the other way and sets the machine from what
 * was read. Handle passes game events to the record, and Tick returns a mission to ready when its
 * cooldown is over. The state queries ask the record, not the machine, and are false without one.
 */
#include "Implementary/GameObject/Mission/GameMission.h"

#include "engine/base/Check.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/MissionView.h"
#include "Implementary/Screen/ViewManager.h"

void GameMission::InitMission(EGameMissionType type, engine::Widget* widget, bool remember) {
    InitObj(widget, remember);
    InitMission(type);
}

void GameMission::InitMission(EGameMissionType type, engine::Armature* armature, bool remember) {
    InitAniObj(armature, remember);
    InitMission(type);
}

void GameMission::InitMission(EGameMissionType type) {
    mission_type_ = type;
    mission_info_ = UserInfo::SharedUserInfo()->GetMissionList()->mission(type);
    if (!GAME_CHECK(mission_info_)) return;
    // The states must be registered before UpdateFromReadInfo sends the machine to one of them.
    // Without a record neither happens.
    regist_fsm();
    UpdateFromReadInfo();
}

void GameMission::regist_fsm() {
    // The rows stand in the order of MissionInfo's state numbers, so a new state needs its row at
    // the matching place.
    states_.Add<GameMission>(this, {
                                       {&GameMission::state_ready_enter, nullptr},
                                       {&GameMission::state_active_enter, nullptr},
                                       {nullptr, nullptr},  // accepted
                                       {nullptr, nullptr},  // fulfilled
                                       {&GameMission::state_commit_enter, nullptr},
                                       {nullptr, nullptr},  // cooling down
                                   });
}

void GameMission::Clear() {
    GameAniEventObject::Clear();
    states_.Remove();
}

void GameMission::state_ready_enter(BaseState*) {
    SetVisible(false);
    UpdateFromReadInfo();
}

// The machine alone: the record starts cooling down when the reward is paid.
void GameMission::state_commit_enter(BaseState*) {
    states_.Go(MissionInfo::kCoolingDown);
}

void GameMission::Tick(float dt) {
    // The record decides here, because the machine may reach cooling down earlier, straight from
    // commit.
    if (!mission_info_ || mission_info_->current_mission_state_id() != MissionInfo::kCoolingDown) return;
    mission_info_->Tick(dt);
    if (!mission_info_->cooling_down_info().IsTimeOut()) return;
    Reset();
    // Saved after the reset, so that the ready state is what gets stored. The board is told last
    // and only if it is open.
    mission_info_->SaveMissionInfo();
    if (auto* board = FindView<MissionView>(kViewMission)) board->MissionCooldownComplete(this);
}

void GameMission::UpdateFromReadInfo() {
    if (!mission_info_) return;
    mission_info_->ReadMissionInfo();
    states_.Go(mission_info_->current_mission_state_id());
}

void GameMission::Go(int state, void (MissionInfo::*record)()) {
    if (!mission_info_) return;
    // The record changes last, so an enter handler that runs at once still finds the old one.
    // Apart from Accept, the callers don't test whether the step is allowed.
    states_.Go(state);
    (mission_info_->*record)();
}

void GameMission::Reset() {
    Go(MissionInfo::kReady, &MissionInfo::Reset);
}

void GameMission::Active() {
    Go(MissionInfo::kActive, &MissionInfo::Active);
}

bool GameMission::Accept() {
    if (!CanAccept()) return false;
    Go(MissionInfo::kAccepted, &MissionInfo::Accept);
    return true;
}

bool GameMission::Handle(EMissionProcessId process_id, int a, int b, int c) {
    if (!mission_info_ || !mission_info_->Handle(process_id, a, b, c)) return false;
    // Fulfils the record alone; the machine follows with Fulfil or the next UpdateFromReadInfo.
    // True means that the event counted, not that the mission is done.
    if (IsHandleFulfil()) mission_info_->Fulfil();
    return true;
}

void GameMission::Fulfil() {
    Go(MissionInfo::kFulfilled, &MissionInfo::Fulfil);
}

void GameMission::Commit() {
    Go(MissionInfo::kCommitted, &MissionInfo::Commit);
}

void GameMission::CoolingDown() {
    Go(MissionInfo::kCoolingDown, &MissionInfo::CoolingDown);
}

bool GameMission::IsReady() const {
    return mission_info_ && mission_info_->IsReady();
}

bool GameMission::CanAccept() const {
    return mission_info_ && mission_info_->CanAccept();
}

bool GameMission::IsAccept() const {
    return mission_info_ && mission_info_->IsAccept();
}

bool GameMission::IsHandleFulfil() const {
    return mission_info_ && mission_info_->IsHandleFulfil();
}

bool GameMission::IsFulfil() const {
    return mission_info_ && mission_info_->IsFulfil();
}

bool GameMission::IsCommit() const {
    return mission_info_ && mission_info_->IsCommit();
}

bool GameMission::IsCoolingDown() const {
    return mission_info_ && mission_info_->IsCoolingDown();
}
