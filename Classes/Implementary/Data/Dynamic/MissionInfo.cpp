/*
 * Moves a room mission through its stages and counts the events it asks for. Each change of stage
 * and each counted event is saved at once under the row's id. Handle only counts: it doesn't
 * change the stage, so the owner asks IsHandleFulfil and then calls Fulfil. What a record holds
 * behind the stage depends on the stage.
 */
#include "Implementary/Data/Dynamic/MissionInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

bool MissionInfo::Init(int id) {
    const bool found = GAME_CHECK(Bind(StaticMissionTbl::SharedStaticMissionTbl()->static_mission(id)),
                                  "static_mission_ is null !");
    Reset();
    return found;
}

// Two kinds of missions tell behind their check values how many events they need.
void MissionInfo::Reset() {
    current_mission_state_id_ = kReady;
    // Missions of the other kinds need a single event.
    int target = 1;
    if (row().process_id() == 1) target = row().GetParm(3);
    if (row().process_id() == 2) target = row().GetParm(1);
    process_info_.Reset(row().process_id(), target);
    cooling_down_info_.set_cooling_down_time(row().cool_down());
}

void MissionInfo::Tick(float dt) {
    if (current_mission_state_id_ == kCoolingDown) cooling_down_info_.Tick(dt);
}

EconomyInfo* MissionInfo::GetEconomyInfo() const {
    return UserInfo::SharedUserInfo()->GetEconomyList()->GetEconomyInfo(row().economy_id());
}

void MissionInfo::GoTo(State state) {
    // Set before saving, because the stage decides which fields are written.
    current_mission_state_id_ = state;
    SaveMissionInfo();
}

void MissionInfo::Active() {
    GoTo(kActive);
}

void MissionInfo::Accept() {
    GoTo(kAccepted);
}

// The first values must equal the row's parameters. If the row checks two, 5 and 7, then (5, 7)
// counts, while 5 alone doesn't, as the missing value is -1. A row that checks none counts each
// event of its process.
bool MissionInfo::Handle(EMissionProcessId process_id, int a, int b, int c) {
    if (!IsAccept() || process_id != row().process_id()) return false;
    const int values[] = {a, b, c};
    const int checks = row().GetCheckParmSize();
    // Keeps the loop within the three values that an event can bring.
    if (checks < 0 || checks > static_cast<int>(std::size(values))) return false;
    for (int i = 0; i < checks; ++i)
        if (values[i] == -1 || values[i] != row().GetParm(i)) return false;
    process_info_.Process();
    SaveMissionInfo();
    return true;
}

void MissionInfo::Fulfil() {
    GoTo(kFulfilled);
}

void MissionInfo::Commit() {
    GoTo(kCommitted);
}

void MissionInfo::CoolingDown() {
    // Must come before GoTo, which saves the start stamp set here.
    cooling_down_info_.Reset(row().cool_down());
    GoTo(kCoolingDown);
}

bool MissionInfo::IsCoolingDown() const {
    // Turns false when the time runs out, although the stage is still kCoolingDown.
    return current_mission_state_id_ == kCoolingDown && !cooling_down_info_.IsTimeOut();
}

void MissionInfo::ReadMissionInfo() {
    FieldReader fields(Common::SharedRecord()->GetRecordForSubName(kRecordMission,
                                                                   Utils::toStringFromInt(row().id()), "{}"));
    int state = kReady;
    // A mission without a record, or with a stage out of range, keeps the state it has.
    if (!fields(state) || !GAME_CHECK(state >= kReady && state <= kCoolingDown)) return;
    current_mission_state_id_ = state;
    int count = 0;
    // Only these two stages store a count: {2,3} is an accepted mission with three events done.
    if ((state == kAccepted || state == kFulfilled) && fields(count)) process_info_.Read(count);
    std::string stamp;
    // Without a usable stamp the time set earlier stays.
    if (state != kCoolingDown || !fields(stamp) || !IsStamp(stamp)) return;
    cooling_down_info_.set_start_time(stamp);
    const int period = static_cast<int>(row().cool_down());
    // Worked out from the start and the period, since the time left isn't stored. A row without a
    // period has nothing to wait for.
    cooling_down_info_.Read(period > 0 ? Utils::getSecondDistanceDate(stamp, period) : 0);
}

void MissionInfo::SaveMissionInfo() {
    std::string record = "{" + Utils::toStringFromInt(current_mission_state_id_);
    // The += yields the record itself, so Save appends right behind the comma.
    if (current_mission_state_id_ == kAccepted || current_mission_state_id_ == kFulfilled)
        process_info_.Save(record += ',');
    if (current_mission_state_id_ == kCoolingDown) cooling_down_info_.Save(record += ',');
    Common::SharedRecord()->SetRecordForSubName(kRecordMission, Utils::toStringFromInt(row().id()),
                                                record + "}");
}
