/*
 * Manages the customers of the shop: their lasting progress, the records of those present, and the
 * countdown to the next arrival. The shop's grade sets the limit of guests and the time between
 * two arrivals. Progress, guests and the arrival stamp are saved as three separate records. A
 * guest record also carries the mission index and position, which are put back into the customer's
 * own object on loading.
 */
#include "Implementary/Data/Dynamic/ManagementList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Shared/Services/Common.h"

namespace {

// Type and id are compared together, since regular and special customers both number their ids
// from 1.
auto IsGuest(EGameGuestType type, int id) {
    return [=](const GuestRecordInfo& guest) { return guest.guest_type == type && guest.guest_id == id; };
}

}  // namespace

// The order matters: the records are read into customers that must exist already, and
// ReadManagementTimeInfo needs the grade's values and the number of guests that ReadGuestsInfo has
// loaded.
bool ManagementList::Initialize() {
    managements_.Create();
    spacial_managements_.Create();
    UpdateManagementConditionInfo();
    ReadManagementExp();
    ReadGuestsInfo();
    ReadManagementTimeInfo();
    return true;
}

void ManagementList::Clear() {
    managements_.Clear();
    spacial_managements_.Clear();
}

SpacialManagementInfo* ManagementList::GetSpacialManagementFromMission(int mission_id) const {
    for (const auto& guest : spacial_managements_)
        if (guest->CheckMission(mission_id)) return guest;
    return nullptr;
}

void ManagementList::UpdateSpacialMissionComplete(ESpacialManagementType type) {
    SpacialManagementInfo* guest = management_spacial(type);
    if (!guest) return;
    guest->StepCompleteMissionId();
    SaveManagementExp();
}

// Tells whether the time was up before this step. With 0.01 seconds left and a step of 0.02 it
// returns false, and true at the next call. It stays true until the countdown is set anew.
bool ManagementList::CheckComingTime(float dt) {
    if (IsTimeUp()) return true;
    coming_time_ -= dt;
    return false;
}

void ManagementList::UpdateManagementConditionInfo() {
    const StaticTessarayGrade* grade = CurShopGrade();
    // Without a grade the former limit and duration stay in force.
    if (!GAME_CHECK(grade)) return;
    guest_num_max_ = grade->guset_max_num();
    guest_update_duration_ = grade->guest_update_duration();
}

// 2, 4, 8 and so on; each price holds for two summons of the day per shop grade.
int ManagementList::GetNextSummonConsume() const {
    UserInfo* user = UserInfo::SharedUserInfo();
    const StaticTessarayGrade* grade = CurShopGrade();
    const int per_day = grade ? grade->summon_guest_buy_num() : 0;
    // The number of the next purchase today, worked out from the purchases left: with 10 per day
    // and 7 left it is the 4th. It is never below 1, so the lowest price is 2.
    const int number = std::max(per_day - user->GetDayWorkList()->cur_summon_guest_buy_num() + 1, 1);
    const int per_price = 2 * std::max(user->GetPlayerInfo()->cur_tessaray_level(), 1);
    // Rounds up. At shop level 1 a price holds for 2 purchases, so the 4th gives (4 + 1) / 2 = 2
    // doublings and costs 4. At level 3 it holds for 6, and the 4th still costs 2.
    const int doublings = (number + per_price - 1) / per_price;
    // 30 is the highest shift whose result still fits a positive int.
    return 1 << std::min(doublings, 30);
}

void ManagementList::ComingGuest(const GuestRecordInfo& guest) {
    AddGuestRecordInfo(guest);
    SaveGuestsInfo();
}

void ManagementList::UpdateGuest(const GuestRecordInfo& guest) {
    UpdateGuestRecordInfo(guest);
    SaveGuestsInfo();
}

void ManagementList::ServeGuestSuccess(EGameGuestType type, int id) {
    RemoveGuestRecordInfo(type, id);
    SaveGuestsInfo();
}

void ManagementList::ServeGuestFaild(EGameGuestType type, int id) {
    ServeGuestSuccess(type, id);  // both leave
}

bool ManagementList::ExistGuestRecordInfo(EGameGuestType type, int id) const {
    return std::ranges::any_of(guests_record_info_, IsGuest(type, id));
}

// The pointer leads into the vector, so don't keep it across adding or removing a record.
GuestRecordInfo* ManagementList::GetGuestRecordInfo(EGameGuestType type, int id) {
    const auto found = std::ranges::find_if(guests_record_info_, IsGuest(type, id));
    return found == guests_record_info_.end() ? nullptr : &*found;
}

void ManagementList::AddGuestRecordInfo(const GuestRecordInfo& guest) {
    // A customer can be in the shop once only; a second record is dropped, also when it comes from
    // storage.
    if (GAME_CHECK(!ExistGuestRecordInfo(guest.guest_type, guest.guest_id)))
        guests_record_info_.push_back(guest);
}

void ManagementList::UpdateGuestRecordInfo(const GuestRecordInfo& guest) {
    GuestRecordInfo* record = GetGuestRecordInfo(guest.guest_type, guest.guest_id);
    // A guest who has no record is ignored, not added.
    if (record) *record = guest;
}

void ManagementList::RemoveGuestRecordInfo(EGameGuestType type, int id) {
    std::erase_if(guests_record_info_, IsGuest(type, id));
}

void ManagementList::ReadManagementTimeInfo() {
    const std::string stamp = ReadStamp(kRecordGuestTime);
    // With no stamp the countdown keeps the value it has, at first the short one from the header.
    if (stamp.empty()) return;
    record_add_guest_num_ = 0;
    coming_time_ = static_cast<float>(guest_update_duration_);
    const int elapsed = SecondsSince(stamp);
    // A stamp that lies ahead of the clock counts nobody and leaves a full period. The test of the
    // duration also guards the division below.
    if (elapsed < 0 || guest_update_duration_ <= 0) return;

    const int arrived = elapsed / guest_update_duration_;
    const int room = std::max(guest_num_max_ - static_cast<int>(guests_record_info_.size()), 0);
    record_add_guest_num_ = std::min(arrived, room);
    // The rest of a period counts only if arrivals weren't stopped by a full shop. With 60 seconds
    // per guest and room for 3, 130 seconds bring 2 guests and leave 50 seconds to wait; 200
    // seconds bring 3 and leave the full 60.
    if (arrived == 0 || arrived < room) coming_time_ -= elapsed % guest_update_duration_;
}

void ManagementList::SaveManagementTimeInfo() {
    SaveStampOfNow(kRecordGuestTime);
}

void ManagementList::ResetManagementTimeInfo() {
    // The stamp and the countdown start together, so that the time away is later measured from
    // this same moment.
    SaveManagementTimeInfo();
    coming_time_ = static_cast<float>(guest_update_duration_);
}

// The regular customers first, the special ones behind them.
void ManagementList::ReadManagementExp() {
    std::vector<FieldReader> lists = ReadLists(Common::SharedRecord()->GetRecord(kRecordManagement, ""));
    for (int i = 0; i < static_cast<int>(lists.size()); ++i) {
        // The lists carry no ids; the position alone names the customer. Behind nine regular ones,
        // list 9 belongs to special customer 9 - 9 = 0. A change in the number of regular
        // customers would shift all the special ones.
        if (ManagementInfo* guest = managements_.Find(i)) {
            guest->Stored(lists[i]);
            const int level = guest->cur_level();  // it outlasts a package that lacks her row
            // The level picks columns of the row, so a stored one is held between 1 and the row's
            // top level.
            guest->set_cur_level(std::max(guest->has_row() ? std::min(level, guest->level_max()) : level, 1));
        } else if (SpacialManagementInfo* special = spacial_managements_.Find(i - managements_.size())) {
            special->Stored(lists[i]);
            special->set_complete_mission_index(
                WithinOr(special->complete_mission_index(), 0, kMostStored, 0));
        }
    }
}

void ManagementList::SaveManagementExp() {
    std::vector<std::string> lists;
    // Must keep the order that ReadManagementExp expects.
    for (const auto& guest : managements_)
        lists.push_back(WriteFields(*guest));
    for (const auto& guest : spacial_managements_)
        lists.push_back(WriteFields(*guest));
    Common::SharedRecord()->SetRecord(kRecordManagement, JoinLists(lists));
}

void ManagementList::ReadGuestsInfo() {
    guests_record_info_.clear();
    for (FieldReader& list : ReadLists(Common::SharedRecord()->GetRecord(kRecordGuests, ""))) {
        GuestRecordInfo guest;
        // A record that can't be read in full or has no positive id is skipped; the others still
        // load.
        if (guest.Stored(list) && guest.guest_id > 0) AddGuestRecordInfo(guest);
    }
    // Puts the order and the place back into the customer, whose getters work from her own mission
    // index. It is generic because the two kinds of customers have different types.
    const auto restore = [](auto* info, const GuestRecordInfo& guest) {
        if (!info) return;
        info->set_cur_mission_index(guest.mission_index);
        info->set_pos_type(guest.pos_type);
    };
    for (const GuestRecordInfo& guest : guests_record_info_) {
        // Ids count from 1 and the list from 0: guest 3 is entry 2.
        if (guest.guest_type == kGuestNormal) restore(managements_.Find(guest.guest_id - 1), guest);
        if (guest.guest_type == kGuestSpacial) restore(spacial_managements_.Find(guest.guest_id - 1), guest);
    }
}

void ManagementList::SaveGuestsInfo() {
    std::vector<std::string> lists;
    for (GuestRecordInfo& guest : guests_record_info_)
        lists.push_back(WriteFields(guest));
    Common::SharedRecord()->SetRecord(kRecordGuests, JoinLists(lists));
}
