/*
 * Keeps the rooms by type, with their marks for being played through, and leaves locks and prices
 * to the user's shop items.
 */
#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/RoomInfo.h"

class RoomList {
public:
    static RoomList* GetRoomList();  // a second, empty list

    bool Initialize();
    void Clear() { rooms_.Clear(); }
    void Reset();

    // Can be null; the queries below then answer locked, not passed and not unlockable.
    RoomInfo* room(EGameRoomType type) const { return rooms_.Get(type); }
    bool IsRoomPass(EGameRoomType type) const;
    void RoomPass(EGameRoomType type);
    void RoomPassComplate(EGameRoomType type);
    bool IsRoomLock(EGameRoomType type) const;
    bool IsRoomCanUnlock(EGameRoomType type) const;
    bool UnlockRoom(EGameRoomType type);
    int GetPassRoom() const;       // the first one, -1 when there is none
    int GetCanUnlockRoom() const;  // likewise
    // Unlocks the shop items of the rooms without payment.
    void RoomEconomyForceUnlock();

private:
    FixedList<RoomInfo, 6> rooms_;
};
