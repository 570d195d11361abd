#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DayWorkInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class EconomyInfo;

// All that starts afresh each day: the tasks, the coins earned from customers with their reward tiers, and
// the summons left. No change turns the day: it counts for the day that is held until StartNewDay.
class DayWorkList {
public:
    bool Initialize();
    void Clear() { day_works_.Clear(); }
    void Reset(int unused = 0);  // a new day, for the levels and courses too
    bool IsDayOver() const;      // the clock shows another day, earlier or later
    void StartNewDay();          // Reset, and stores it

    DayWorkInfo* day_work_info(EDayWorkType type) const { return day_works_.Get(type); }
    bool UpdateDayWorkInfo(EDayWorkType type);  // one step; true when the task is complete
    void GetDayWorkGift(EDayWorkType type);

    // Turnover. Tiers are taken in order.
    int day_turnover() const { return day_turnover_; }
    void AddDayTurnover(int coins);
    int GetDayTurnoverValue(EDayTurnoverType tier) const;  // the coins it takes
    std::string GetDayTurnoverValueStr(EDayTurnoverType tier) const;
    // These can leave out so many coins that the player hasn't been shown yet.
    int GetDayTurnoverPrecent(int unshown = 0) const;  // on a bar that gives each tier a quarter
    bool IsFulfilTurnover(EDayTurnoverType tier, int unshown = 0) const;
    bool IsCanGetTurnoverReward(EDayTurnoverType tier, int unshown = 0) const;
    EconomyInfo* GetDayTurnoverRewardEconomyInfo(EDayTurnoverType tier) const;
    std::string GetDayTurnoverRewardStr(EDayTurnoverType tier) const;
    bool IsGetTurnoverReward(EDayTurnoverType tier) const;
    bool IsCanGetTurnoverReward() const;
    bool GetTurnoverReward(EDayTurnoverType tier);

    // Summons of customers.
    int cur_summon_guest_free_num() const { return cur_summon_guest_free_num_; }
    int cur_summon_guest_buy_num() const { return cur_summon_guest_buy_num_; }
    bool CanSummonGuestFree() const { return cur_summon_guest_free_num_ > 0; }
    bool CanSummonGuestBuy() const { return cur_summon_guest_buy_num_ > 0; }
    bool UseSummonGuestForFree();
    bool UseSummonGuestForBuy();
    std::string GetSummonGuestFreeStr() const;
    std::string GetSummonGuestBuyStr() const;
    void TessarayGradeUp();  // adds what the new grade allows more

    void ReadDayWordInfo();
    void SaveDayWordInfo();

private:
    bool UseSummon(int& left);
    template <class Codec>
    void Stored(Codec& codec);

    std::string day_;  // the stamp of the day that all this belongs to
    int day_turnover_ = 0;
    EDayTurnoverType turnover_reward_ = 0;  // the highest tier taken
    int cur_summon_guest_free_num_ = 0;
    int cur_summon_guest_buy_num_ = 0;
    FixedList<DayWorkInfo, 5> day_works_;
};
