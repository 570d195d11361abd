#include "Implementary/Data/Dynamic/RoomInfo.h"

bool RoomInfo::Init(int id) {
    return {};
}
bool RoomInfo::IsRoomLock() const {
    return {};
}
bool RoomInfo::IsCanUnlock() const {
    return {};
}
bool RoomInfo::UnlockRoom() {
    return {};
}
EGameEconomyId RoomInfo::GetRoomEconomyId() const {
    return {};
}
WealthPackage RoomInfo::GetRoomConsume() const {
    return {};
}
EconomyInfo* RoomInfo::GetRoomEconomy() const {
    return {};
}
