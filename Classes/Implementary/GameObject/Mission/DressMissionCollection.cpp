/*
 * Holds the dress orders in play and picks the special order for the next customer. missions_
 * retains its orders, while the current one is only pointed at weakly. The star record decides in
 * CheckSpacialMissionForType whether CheckHardMission goes on to search the table. Table rows
 * count from 1 and order types from 0, hence the steps of one between them.
 */
#include "Implementary/GameObject/Mission/DressMissionCollection.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

// So many results of one kind bring a special customer; the kinds don't add up.
constexpr struct {
    EManagementMissionGetStarType stars;
    int times;
} kStreaks[] = {{3, 6}, {2, 9}, {1, 12}};

// Of the special orders that nobody in the shop has brought.
template <class Test>
EDressMissionType FirstSpecialOrder(Test test) {
    ManagementCollection* shop = RuntimeInfo::SharedRoleCollection()->management_collection();
    for (const auto& [id, row] :
         StaticDressMissionTbl::SharedStaticDressMissionTbl()->static_dress_missions()) {
        const bool special = row->sub_type() == kDressSpecialClothes && row->parm_size() > 0;
        // The cheap tests and the search of the shop come before the caller's test. Row 8, for
        // example, is returned as type 7.
        if (special && !shop->GetSpecialGuestForMission(id) && test(*row)) return id - 1;
    }
    return kNoDressMission;
}

bool IsClothLocked(int cloth_id) {
    const ClothInfo* cloth = User().GetClothList()->cloth(cloth_id - 1);
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    // A garment without a shop item fails the check and counts as not locked.
    return GAME_CHECK(item) && !item->is_unlock();
}

}  // namespace

void DressMissionCollection::ClearDressMissions() {
    current_game_mission_ = nullptr;
    missions_.clear();
}

GameDressMission* DressMissionCollection::AddMission(EDressMissionType type) {
    return missions_.emplace_back(GameDressMission::Create(type));
}

void DressMissionCollection::RemoveMission(GameDressMission* mission) {
    // Cleared by hand, because a weak pointer would stay set while somebody else still retains the
    // mission.
    if (current_game_mission_.get() == mission) current_game_mission_ = nullptr;
    std::erase_if(missions_, [mission](const auto& listed) { return listed.get() == mission; });
}

void DressMissionCollection::GetGameMissions(std::vector<GameDressMission*>& missions) const {
    // Replaces whatever the caller's vector held.
    missions.assign(missions_.begin(), missions_.end());
}

GameDressMission* DressMissionCollection::game_mission(EDressMissionType type) const {
    for (const auto& mission : missions_) {
        const DressMissionInfo* info = mission->mission_info();
        // Orders whose info has no row are passed over before the row is read.
        if (info && info->has_row() && info->static_dress_mission()->id() == type + 1) return mission;
    }
    return nullptr;
}

EDressMissionType DressMissionCollection::CheckHardMission() const {
    if (!User().IsPassTutor(kTutorShopping) || !CheckSpacialMissionForType()) return kNoDressMission;
    return GetSpecialMissionForAllClothes();
}

EDressMissionType DressMissionCollection::GetSpecialMission(EClothType cloth) const {
    const StaticDressMission* row =
        StaticDressMissionTbl::SharedStaticDressMissionTbl()->GetSpecialMission(cloth);
    return row ? row->id() - 1 : kNoDressMission;
}

EDressMissionType DressMissionCollection::GetSpecialMissionForLockCloth() const {
    return FirstSpecialOrder(
        [](const StaticDressMission& row) { return std::ranges::any_of(row.parms(), IsClothLocked); });
}

EDressMissionType DressMissionCollection::GetSpecialMissionForAllClothes() const {
    return FirstSpecialOrder([](const StaticDressMission& row) {
        // The order fits only if it is the next one in its own guest's sequence, so a guest's
        // orders come up one after another.
        const SpacialManagementInfo* guest =
            User().GetManagermentList()->GetSpacialManagementFromMission(row.id());
        return guest && guest->GetNextMissionId() == row.id();
    });
}

bool DressMissionCollection::CheckSpacialMissionForType() const {
    // Counts over the whole record since the last reset, in whatever order the stars came. Nine
    // results of two stars are enough even with a zero among them, but five of three stars plus
    // eight of two are not.
    return std::ranges::any_of(kStreaks, [this](const auto& streak) {
        return std::ranges::count(star_record_, streak.stars) >= streak.times;
    });
}
