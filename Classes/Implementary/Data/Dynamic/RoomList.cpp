#include "Implementary/Data/Dynamic/RoomList.h"

RoomList* RoomList::GetRoomList() {
    static RoomList list;
    return &list;
}
bool RoomList::Initialize() {
    return true;
}
void RoomList::Reset() {}
bool RoomList::IsRoomPass(EGameRoomType type) const {
    return {};
}
void RoomList::RoomPass(EGameRoomType type) {}
void RoomList::RoomPassComplate(EGameRoomType type) {}
bool RoomList::IsRoomLock(EGameRoomType type) const {
    return {};
}
bool RoomList::IsRoomCanUnlock(EGameRoomType type) const {
    return {};
}
bool RoomList::UnlockRoom(EGameRoomType type) {
    return {};
}
int RoomList::GetPassRoom() const {
    return {};
}
int RoomList::GetCanUnlockRoom() const {
    return {};
}
void RoomList::RoomEconomyForceUnlock() {}
