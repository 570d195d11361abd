/*
 * Looks rooms up by type and passes the question on to the room found. RoomPass marks a room as
 * played through, GetPassRoom finds the mark, and RoomPassComplate takes it away.
 */
#include "Implementary/Data/Dynamic/RoomList.h"

#include "Implementary/Data/Dynamic/UserInfo.h"

RoomList* RoomList::GetRoomList() {
    static RoomList list;
    return &list;
}

bool RoomList::Initialize() {
    rooms_.Create();
    return true;
}

void RoomList::Reset() {
    for (const auto& room : rooms_)
        room->Reset();
}

bool RoomList::IsRoomPass(EGameRoomType type) const {
    const RoomInfo* info = room(type);
    return info && info->is_pass();
}

void RoomList::RoomPass(EGameRoomType type) {
    if (RoomInfo* info = room(type)) info->RoomPass();
}

void RoomList::RoomPassComplate(EGameRoomType type) {
    if (RoomInfo* info = room(type)) info->set_is_pass(false);
}

bool RoomList::IsRoomLock(EGameRoomType type) const {
    const RoomInfo* info = room(type);
    // A missing room counts as locked, so callers need no null check.
    return !info || info->IsRoomLock();
}

bool RoomList::IsRoomCanUnlock(EGameRoomType type) const {
    const RoomInfo* info = room(type);
    return info && info->IsCanUnlock();
}

bool RoomList::UnlockRoom(EGameRoomType type) {
    RoomInfo* info = room(type);
    return info && info->UnlockRoom();
}

// The lowest type wins: with rooms 2 and 4 marked this gives 2, and 4 once the mark of 2 is
// cleared.
int RoomList::GetPassRoom() const {
    for (EGameRoomType type = 0; type < rooms_.size(); ++type)
        if (IsRoomPass(type)) return type;
    return -1;
}

int RoomList::GetCanUnlockRoom() const {
    for (EGameRoomType type = 0; type < rooms_.size(); ++type)
        if (IsRoomCanUnlock(type)) return type;
    return -1;
}

void RoomList::RoomEconomyForceUnlock() {
    // Only rooms with a row are visited, as static_room() is null for the others. The unlocks are
    // recorded, so they outlast a Reset of the shop items.
    for (const auto& room : rooms_.with_rows())
        UserInfo::SharedUserInfo()->GetShopItemList()->ForceUnlock(room->static_room()->shop_item_id(), true);
}
