#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/GuestRecordInfo.h"
#include "Implementary/Data/Dynamic/ManagementInfo.h"
#include "Implementary/Data/Dynamic/SpacialManagementInfo.h"

// What the shop knows of its customers, who is there, and when the next one comes.
class ManagementList {
public:
    using GuestRecords = std::vector<GuestRecordInfo>;

    bool Initialize();
    void Clear();

    ManagementInfo* management_normal(EManagementType type) const { return managements_.Get(type); }
    SpacialManagementInfo* management_spacial(ESpacialManagementType type) const {
        return spacial_managements_.Get(type);
    }
    SpacialManagementInfo* GetSpacialManagementFromMission(int mission_id) const;  // null when nobody has it
    void UpdateSpacialMissionComplete(ESpacialManagementType type);

    // Arrivals
    int guest_num_max() const { return guest_num_max_; }
    float coming_time() const { return coming_time_; }                  // seconds to the next one
    int record_add_guest_num() const { return record_add_guest_num_; }  // who came while the game was closed
    bool IsTimeUp() const { return coming_time_ <= 0; }
    bool CheckComingTime(float dt);
    void UpdateManagementConditionInfo();  // to the shop's grade
    int GetNextSummonConsume() const;      // stamps

    // The customers in the shop, in the order of their arrival.
    GuestRecords& guests_record_info() { return guests_record_info_; }
    const GuestRecords& guests_record_info() const { return guests_record_info_; }
    void ComingGuest(const GuestRecordInfo& guest);
    void UpdateGuest(const GuestRecordInfo& guest);
    void ServeGuestSuccess(EGameGuestType type, int id);
    void ServeGuestFaild(EGameGuestType type, int id);
    // These don't save.
    bool ExistGuestRecordInfo(EGameGuestType type, int id) const;
    GuestRecordInfo* GetGuestRecordInfo(EGameGuestType type, int id);
    void AddGuestRecordInfo(const GuestRecordInfo& guest);
    void UpdateGuestRecordInfo(const GuestRecordInfo& guest);
    void RemoveGuestRecordInfo(EGameGuestType type, int id);

    void ReadManagementTimeInfo();
    void SaveManagementTimeInfo();
    void ResetManagementTimeInfo();
    void ReadManagementExp();
    void SaveManagementExp();
    void ReadGuestsInfo();
    void SaveGuestsInfo();

private:
    int guest_num_max_ = 4;
    int guest_update_duration_ = 60;  // seconds between two arrivals
    float coming_time_ = 5;
    int record_add_guest_num_ = 0;
    FixedList<ManagementInfo, 9> managements_;
    FixedList<SpacialManagementInfo, 3> spacial_managements_;
    GuestRecords guests_record_info_;
};
