/*
 * Keeps the shop's guests in one list, active customers beside idle ones waiting for reuse.
 * InitManagementGuest() brings back the recorded customers, lets in those due since and tops the
 * list up with idle guests. Afterwards ManagementTick() feeds the arrival clock, and an arrival
 * goes through GuestComing(), which tries a special guest before a normal one and records whoever
 * became active. Serving works on current_guest_, set from outside; the callbacks pass the outcome
 * to the room, and GuestLeaving() ends the visit.
 */
#include "Implementary/GameObject/Role/ManagementCollection.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GameNormalGuest.h"
#include "Implementary/GameObject/Role/GameSpacialGuest.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr int kNormalGuestKinds = 9;

GameTessaray* Room() {
    return FindView<GameTessaray>(kViewTessaray);
}

auto IsFree(EGameGuestType type) {
    return [type](const GameGuest* guest) { return guest->guest_type() == type && guest->is_on_ready(); };
}

}  // namespace

ManagementCollection::ManagementCollection() = default;

ManagementCollection::~ManagementCollection() = default;

template <class Wanted>
GameGuest* ManagementCollection::First(Wanted wanted) const {
    const auto found = std::ranges::find_if(guests_, wanted);
    return found == guests_.end() ? nullptr : found->get();
}

void ManagementCollection::InitManagementGuest() {
    // A record of nobody would count as a customer for good.
    if (std::erase_if(GuestRecords().guests_record_info(),
                      [this](const auto& record) { return !Restore(record); }) > 0) {
        // Both calls run only when a record was dropped. The times are read again after the list
        // has shrunk and before InitRecordGuest() asks how many arrivals are due.
        GuestRecords().SaveGuestsInfo();
        GuestRecords().ReadManagementTimeInfo();
    }
    InitRecordGuest();
    if (GuestRecords().record_add_guest_num() > 0) GuestRecords().SaveManagementTimeInfo();
    // Idle guests fill up the list: with a maximum of 5 and 3 guests so far, two are created.
    while (std::ssize(guests_) < GuestRecords().guest_num_max())
        AddManagementNormalGuest();
}

// False when the record leads to no active guest, which makes InitManagementGuest() erase it.
bool ManagementCollection::Restore(const GuestRecordInfo& record) {
    GameGuest* guest = nullptr;
    if (record.guest_type == kGuestNormal) {
        guest = GetFreeNormalGuest();
    } else if (GAME_CHECK(record.guest_type == kGuestSpacial)) {
        const SpacialManagementInfo* info = GuestRecords().management_spacial(record.guest_id - 1);
        if (info) guest = AddManagementSpacialGuest(info->GetMissionId());
    }
    if (guest) guest->ActiveGuestForRecord(record.guest_id);
    return guest && guest->IsActiveGuest();
}

void ManagementCollection::ClearManagementGuest() {
    current_guest_ = nullptr;
    // The exchange empties guests_ before the first Clear(), so whatever that sets off finds an
    // empty list, while the temporary keeps the guests alive until the loop ends.
    for (GameGuest* guest : std::exchange(guests_, {})) {
        guest->Clear();
        guest->unregist_fsm();  // which would keep her alive
    }
}

GameGuest* ManagementCollection::AddManagementNormalGuest() {
    return guests_.emplace_back(GameNormalGuest::Create());
}

GameGuest* ManagementCollection::AddManagementSpacialGuest(int mission_id) {
    if (!GuestRecords().GetSpacialManagementFromMission(mission_id)) return nullptr;
    return guests_.emplace_back(GameSpacialGuest::Create());
}

// While the shop is full CheckComingTime() isn't called and gets no dt; GuestLeaving() restarts
// the wait when a place falls free.
void ManagementCollection::ManagementTick(float dt) {
    if (!IsGuestNumMax() && GuestRecords().CheckComingTime(dt)) GuestComing(true);
}

void ManagementCollection::InitRecordGuest() {
    // Read once before the loop, so arrivals can't change the number of turns.
    for (int due = GuestRecords().record_add_guest_num(); due > 0 && !IsGuestNumMax(); --due)
        GuestComing(false);
}

bool ManagementCollection::SummonGuests(std::function<void()> done) {
    // Starting at -1 lets the first round run even in an empty shop. After that a round must have
    // raised the number: from 3 to 4 goes on, staying at 3 stops. Without this the loop wouldn't
    // end when nobody can come.
    for (int before = -1; !IsGuestNumMax() && GetGuestNum() > before;) {
        before = GetGuestNum();
        GuestComing(true);
    }
    if (done) done();
    User().RemoveNotification(kNotifyGuest);
    return true;
}

void ManagementCollection::GuestComing(bool restart) {
    // Done before anybody is chosen, so the wait starts anew even if nobody comes.
    if (restart && !IsGuestNumMax()) GuestRecords().ResetManagementTimeInfo();
    GameGuest* guest = SpacialGuestComing(restart);
    if (!guest) guest = NormalGuestComing(restart);
    if (!guest) return;
    GuestRecords().ComingGuest(guest->GetGuestRecordInfo());
    if (auto* town = FindView<GameSelectView>(kViewTown)) town->RefreshTessarayTips();
}

// Null, like the next, when nobody has come.
GameGuest* ManagementCollection::SpacialGuestComing(bool restart) {
    DressMissionCollection* orders = RuntimeInfo::SharedDressMissionCollection();
    const EDressMissionType order = orders->CheckHardMission();
    if (order == kNoDressMission) return nullptr;
    // The order type counts from 0 and mission ids from 1: type 4 is mission 5. A free guest is
    // fetched only once somebody is known to have that order.
    const SpacialManagementInfo* info = GuestRecords().GetSpacialManagementFromMission(order + 1);
    GameGuest* guest = info ? GetFreeSpacialGuest(order + 1) : nullptr;
    if (!guest) return nullptr;
    guest->ActiveGuest(info->spacial_management()->id(), restart);
    orders->ResetSpacialMissionCheckTypes();
    return guest->IsActiveGuest() ? guest : nullptr;
}

GameGuest* ManagementCollection::NormalGuestComing(bool restart) {
    GameGuest* guest = GetFreeNormalGuest();
    // Only kinds not in the shop are offered to the draw: with 2 and 5 present the list is 1, 3,
    // 4, 6, 7, 8, 9. If the draw gives no id above 0, the fetched guest stays idle in the list and
    // the caller gets null.
    std::vector<int> absent;
    for (int id = 1; id <= kNormalGuestKinds; ++id)
        if (!GetActiveGuest(kGuestNormal, id)) absent.push_back(id);
    RandomList* randoms = User().GetRandomList();
    const int id = randoms->GetGroupMaxWeightRandom(kRandomManagement, absent);
    randoms->AdjustGroupWeight(kRandomManagement);
    if (id > 0) guest->ActiveGuest(id, restart);
    return guest->IsActiveGuest() ? guest : nullptr;
}

int ManagementCollection::GetGuestNum() const {
    return static_cast<int>(std::ranges::count_if(guests_, &GameGuest::IsActiveGuest));
}

bool ManagementCollection::IsGuestNumMax() const {
    return GetGuestNum() >= GuestRecords().guest_num_max();
}

float ManagementCollection::GetComingTime() const {
    return GuestRecords().coming_time();
}

GameGuest* ManagementCollection::guest(int index) const {
    return GAME_CHECK(index >= 0 && index < std::ssize(guests_)) ? guests_[index].get() : nullptr;
}

GameGuest* ManagementCollection::GetActiveGuest(EGameGuestType type, int id) const {
    return First([=](const GameGuest* guest) {
        return guest->IsActiveGuest() && guest->guest_type() == type && guest->guest_id() == id;
    });
}

// The limit is for the whole vector, including what the caller had in it: with two inside and most
// at 3, one guest is added. The first pass takes guests with a place, the second those without,
// each in list order.
void ManagementCollection::GetActiveGuests(std::vector<GameGuest*>& guests, int most) const {
    for (const bool placed : {true, false})
        for (GameGuest* guest : guests_)
            if (std::ssize(guests) < most && guest->IsActiveGuest() &&
                (guest->pos_type() != kGuestNowhere) == placed)
                guests.push_back(guest);
}

GameGuest* ManagementCollection::GetSpecialGuestForMission(int mission_id) const {
    return First(
        [=](const GameGuest* guest) { return guest->IsActiveGuest() && guest->ExistMission(mission_id); });
}

GameGuest* ManagementCollection::GetFreeNormalGuest() {
    GameGuest* guest = First(IsFree(kGuestNormal));
    return guest ? guest : AddManagementNormalGuest();
}

// mission_id matters only when a new guest has to be created; an idle one is handed out whatever
// the order.
GameGuest* ManagementCollection::GetFreeSpacialGuest(int mission_id) {
    GameGuest* guest = First(IsFree(kGuestSpacial));
    return guest ? guest : AddManagementSpacialGuest(mission_id);
}

GameGuest* ManagementCollection::GetHideGuest() const {
    return First([](const GameGuest* guest) { return guest->is_on_active() && !guest->node(); });
}

bool ManagementCollection::CheckActiveGuest() {
    GameGuest* guest = GetHideGuest();
    if (guest) guest->AppearGuest();
    return guest;
}

ETessarayGuestPosType ManagementCollection::GetNextPosGuest(ETessarayGuestPosType other_than) const {
    const GameGuest* next = First(
        [=](const GameGuest* guest) { return guest->IsGuestAppear() && guest->pos_type() != other_than; });
    return next ? next->pos_type() : kGuestNowhere;
}

void ManagementCollection::ClearGuestsAni(bool keep_current) {
    for (GameGuest* guest : guests_) {
        if (keep_current && guest == current_guest_)
            guest->MigrateNodeExit();
        else if (guest->node())
            guest->Clear();
    }
}

bool ManagementCollection::IsGusetServeComplete() const {
    return current_guest_ && current_guest_->IsServeComplete();
}

void ManagementCollection::GuestServeComplete() {
    if (GAME_CHECK(current_guest_) && IsGusetServeComplete()) current_guest_->ServeComplete();
}

void ManagementCollection::GuestServeSuccessCallBack() {
    if (!GAME_CHECK(current_guest_) || !GAME_CHECK(Room())) return;
    current_guest_->Book();
    Room()->GuestServedSuccess();
    RuntimeInfo::SharedRuntimeInfo()->TellNews();
}

void ManagementCollection::GuestServeFaildCallBack() {
    if (GAME_CHECK(current_guest_) && GAME_CHECK(Room())) SendAway(&GameTessaray::GusstServedFaild);
}

void ManagementCollection::GuestServeCancelCallBack() {
    if (GAME_CHECK(current_guest_) && GAME_CHECK(Room())) SendAway(&GameTessaray::GuestServedCancel);
}

void ManagementCollection::SendAway(void (GameTessaray::*reaction)()) {
    // Copied first, because the room's reaction may end the visit and clear current_guest_ before
    // ServeGuestFaild() needs type and id. Callers must have checked guest and room.
    const GuestRecordInfo record = current_guest_->GetGuestRecordInfo();
    (Room()->*reaction)();
    GuestRecords().ServeGuestFaild(record.guest_type, record.guest_id);
}

void ManagementCollection::GuestLeaving() {
    if (!GAME_CHECK(current_guest_)) return;
    // Must be asked while she still counts. In a full shop the clock stood still, so the wait
    // begins with her leaving; with 4 of 5 places taken it is already running and isn't disturbed.
    if (IsGuestNumMax()) GuestRecords().ResetManagementTimeInfo();
    current_guest_->Leave();
    current_guest_ = nullptr;
}
