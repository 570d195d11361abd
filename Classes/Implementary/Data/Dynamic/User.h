#pragma once
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

// Short ways to the save state and its much-used records.

inline UserInfo& User() {
    return *UserInfo::SharedUserInfo();
}

inline PlayerInfo& Profile() {
    return *User().GetPlayerInfo();
}

inline DayWorkList& Today() {
    return *User().GetDayWorkList();
}

inline ClothList& AllClothes() {
    return *User().GetClothList();
}

inline ManagementList& GuestRecords() {
    return *User().GetManagermentList();
}

inline ColorfyList& ColouringPages() {
    return *User().GetColorfyList();
}

inline const StaticTessarayGrade* CurShopGrade() {
    return Profile().cur_static_tessaray_grade();
}

// By row id. Null, after a failed check, when there is none with a row.
inline const ClothInfo* ClothOf(int id) {
    const ClothInfo* cloth = AllClothes().cloth(id - 1);
    return GAME_CHECK(cloth && cloth->has_row()) ? cloth : nullptr;
}
