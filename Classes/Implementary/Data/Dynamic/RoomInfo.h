#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Dynamic/WealthPackage.h"
#include "Implementary/Data/Static/StaticRoomTbl.h"

class EconomyInfo;

class RoomInfo : public RowInfo<StaticRoom> {
public:
    static RoomInfo* Create(EGameRoomType type) { return CreateInfo<RoomInfo>(type + 1); }
    bool Init(int id);
    void Reset() { is_pass_ = false; }

    const StaticRoom* static_room() const { return row_or_null(); }
    bool is_pass() const { return is_pass_; }
    void set_is_pass(bool pass) { is_pass_ = pass; }
    void RoomPass() { is_pass_ = true; }

    bool IsRoomLock() const;
    bool IsCanUnlock() const;  // locked, and the player can pay
    bool UnlockRoom();         // only pays; false when nothing was taken
    EGameEconomyId GetRoomEconomyId() const;
    WealthPackage GetRoomConsume() const;
    EconomyInfo* GetRoomEconomy() const;

private:
    bool is_pass_ = false;  // played through, its reward is not paid yet
};
