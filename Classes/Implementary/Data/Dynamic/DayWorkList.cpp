/*
 * Keeps the state that lasts one day and writes all of it to a single record after each change.
 * Loading compares the stored day stamp with the clock: the same day is taken over, another one
 * leads to StartNewDay, which also resets the levels and updates the courses. Turnover grows with
 * AddDayTurnover and opens reward tiers, which GetTurnoverReward marks as taken one after the
 * other. Summons start at the number the shop grade allows and count down.
 */
#include "Implementary/Data/Dynamic/DayWorkList.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Shared/Services/Common.h"

namespace {

// Indexed by tier. The 0 in front lets tier 1 find its lower bound at tier - 1 like the others.
constexpr int kTurnoverCoins[kDayTurnoverTiers + 1] = {0, 10000, 20000, 50000, 100000};
constexpr EGameEconomyId kTurnoverRewards = 11;  // the tiers' rewards follow it
constexpr EStringId kTextTurnoverReward = 226, kTextFreeSummons = 265, kTextBoughtSummons = 266;

bool IsTier(EDayTurnoverType tier) {
    return tier >= 1 && tier <= kDayTurnoverTiers;
}

std::string SummonText(EStringId text, int left, int per_day) {
    return GameStringTbl::SharedGameStringTbl()->sign_str(text, ProgressText(left, per_day, "/"));
}

}  // namespace

// The tasks must exist before the read, since Stored walks through them to place the fields behind
// them. The read may itself start a new day.
bool DayWorkList::Initialize() {
    day_works_.Create();
    ReadDayWordInfo();
    return true;
}

void DayWorkList::Reset(int) {
    day_ = Utils::getSystemYearDay();
    for (const auto& work : day_works_)
        work->Reset();
    day_turnover_ = 0;
    turnover_reward_ = 0;
    // Without a grade the summons keep their numbers.
    if (const StaticTessarayGrade* grade = CurShopGrade(); GAME_CHECK(grade)) {
        cur_summon_guest_free_num_ = grade->summon_guest_free_num();
        cur_summon_guest_buy_num_ = grade->summon_guest_buy_num();
    }
    User().GetLevelList()->Reset();
    User().GetCourseGradeList()->ReadCoursePlayedInfo();
}

bool DayWorkList::IsDayOver() const {
    return day_ != Utils::getSystemYearDay();
}

// Reset changes the day's values only in memory, so the levels and this list are saved after it.
// Otherwise the next start would find the old stamp and begin the day again.
void DayWorkList::StartNewDay() {
    Reset();
    User().GetLevelList()->SaveLevelInfo();
    SaveDayWordInfo();
}

bool DayWorkList::UpdateDayWorkInfo(EDayWorkType type) {
    DayWorkInfo* work = day_work_info(type);
    if (!work) return false;
    work->UpdateProgress();
    SaveDayWordInfo();
    return work->is_complete();
}

// Only records that the gift was taken: it neither looks at completeness nor pays anything.
void DayWorkList::GetDayWorkGift(EDayWorkType type) {
    DayWorkInfo* work = day_work_info(type);
    if (!work) return;
    work->GetGift();
    SaveDayWordInfo();
}

void DayWorkList::AddDayTurnover(int coins) {
    // Added as double, which holds any sum of two ints exactly, then clamped, so a huge turnover
    // can't wrap around to a negative one.
    day_turnover_ = engine::ClampToInt(static_cast<double>(day_turnover_) + coins);
    SaveDayWordInfo();
}

int DayWorkList::GetDayTurnoverValue(EDayTurnoverType tier) const {
    return IsTier(tier) ? kTurnoverCoins[tier] : 0;
}

std::string DayWorkList::GetDayTurnoverValueStr(EDayTurnoverType tier) const {
    return Utils::toStringFromIntForDigits(GetDayTurnoverValue(tier), 3);
}

int DayWorkList::GetDayTurnoverPrecent(int unshown) const {
    constexpr int kTierPercent = 100 / kDayTurnoverTiers;
    const int turnover = std::max(day_turnover_ - unshown, 0);  // a new day may have begun
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier) {
        // An amount equal to a tier's coins still belongs to that tier: 10000 fills tier 1 and
        // gives 25.
        if (turnover > kTurnoverCoins[tier]) continue;
        const int start = kTurnoverCoins[tier - 1];
        const float part = static_cast<float>(turnover - start) / (kTurnoverCoins[tier] - start);
        // The full tiers below plus the filled part of this one. 15000 coins lie halfway from
        // 10000 to 20000 in tier 2: 25 + 12, the half percent cut off, gives 37.
        return (tier - 1) * kTierPercent + static_cast<int>(part * kTierPercent);
    }
    return 100;
}

EconomyInfo* DayWorkList::GetDayTurnoverRewardEconomyInfo(EDayTurnoverType tier) const {
    if (!IsTier(tier)) return nullptr;
    // Tier 1 is economy id 12 and tier 4 is 15.
    return User().GetEconomyList()->GetEconomyInfo(kTurnoverRewards + tier);
}

std::string DayWorkList::GetDayTurnoverRewardStr(EDayTurnoverType tier) const {
    const EconomyInfo* reward = GetDayTurnoverRewardEconomyInfo(tier);
    return GameStringTbl::SharedGameStringTbl()->sign_str(kTextTurnoverReward,
                                                          reward ? reward->GetProduce(kWealthGem) : 0);
}

// The coins must exceed the tier's value, not just equal it, and the tier below must have been
// taken. With 25000 coins and nothing taken, tier 1 is fulfilled but tier 2 isn't yet. Tier 1 has
// no such condition, as tier 0 counts as taken.
bool DayWorkList::IsFulfilTurnover(EDayTurnoverType tier, int unshown) const {
    return IsTier(tier) && day_turnover_ - unshown > kTurnoverCoins[tier] && IsGetTurnoverReward(tier - 1);
}

// The highest tier taken stands for those below it too. A negative stored value counts as none.
bool DayWorkList::IsGetTurnoverReward(EDayTurnoverType tier) const {
    return std::max(turnover_reward_, 0) >= tier;
}

// Asks about the next tier only. The first test keeps a huge stored value from overflowing at + 1;
// after tier 4 the question is for tier 5, which IsTier turns down.
bool DayWorkList::IsCanGetTurnoverReward() const {
    return turnover_reward_ < static_cast<int>(std::size(kTurnoverCoins)) &&
           IsCanGetTurnoverReward(std::max(turnover_reward_, 0) + 1);
}

bool DayWorkList::IsCanGetTurnoverReward(EDayTurnoverType tier, int unshown) const {
    return IsFulfilTurnover(tier, unshown) && !IsGetTurnoverReward(tier);
}

// Marks and saves the tier; the reward itself isn't paid here.
bool DayWorkList::GetTurnoverReward(EDayTurnoverType tier) {
    if (!IsCanGetTurnoverReward(tier)) return false;
    turnover_reward_ = tier;
    SaveDayWordInfo();
    return true;
}

bool DayWorkList::UseSummonGuestForFree() {
    return UseSummon(cur_summon_guest_free_num_);
}

bool DayWorkList::UseSummonGuestForBuy() {
    return UseSummon(cur_summon_guest_buy_num_);
}

// left is one of the two member counters, so the save that follows stores the lowered number. With
// none left nothing changes.
bool DayWorkList::UseSummon(int& left) {
    if (left <= 0) return false;
    --left;
    SaveDayWordInfo();
    return true;
}

std::string DayWorkList::GetSummonGuestFreeStr() const {
    const StaticTessarayGrade* grade = CurShopGrade();
    return SummonText(kTextFreeSummons, cur_summon_guest_free_num_,
                      grade ? grade->summon_guest_free_num() : 0);
}

std::string DayWorkList::GetSummonGuestBuyStr() const {
    const StaticTessarayGrade* grade = CurShopGrade();
    return SummonText(kTextBoughtSummons, cur_summon_guest_buy_num_,
                      grade ? grade->summon_guest_buy_num() : 0);
}

// Adds the difference between the grades rather than the full number, so summons already used stay
// used: with 1 left, going from 3 a day to 5 gives 3. Call it once for each upgrade, after the
// player info holds the new grade, since a second call would add the difference again.
void DayWorkList::TessarayGradeUp() {
    const StaticTessarayGrade* before = User().GetPlayerInfo()->pre_static_tessaray_grade();
    const StaticTessarayGrade* now = CurShopGrade();
    if (!before || !now) return;
    const int free = std::max(now->summon_guest_free_num() - before->summon_guest_free_num(), 0);
    const int bought = std::max(now->summon_guest_buy_num() - before->summon_guest_buy_num(), 0);
    if (free == 0 && bought == 0) return;
    cur_summon_guest_free_num_ += free;
    cur_summon_guest_buy_num_ += bought;
    SaveDayWordInfo();
}

// Saved games hold the numbers in this order: the fields of a sixth task would go behind the last one.
template <class Codec>
void DayWorkList::Stored(Codec& codec) {
    // One function for both reader and writer keeps the two in step: the day stamp, the five
    // tasks, then the four numbers.
    codec(day_);
    for (const auto& work : day_works_)
        work->Stored(codec);
    codec.Some(day_turnover_, turnover_reward_, cur_summon_guest_free_num_, cur_summon_guest_buy_num_);
}

void DayWorkList::ReadDayWordInfo() {
    FieldReader reader(Common::SharedRecord()->GetRecord(kRecordDayWork, ""));
    // Cleared so that a stamp held from before can't pass for the stored one.
    day_.clear();
    Stored(reader);
    // Nothing read from another day is kept, as Reset overwrites it.
    if (IsDayOver()) return StartNewDay();
    for (const auto& work : day_works_)
        work->SetProgress(work->progress());
    const StaticTessarayGrade* grade = CurShopGrade();
    if (!grade) return;
    // A stored number out of range gives way to the grade's daily allowance.
    cur_summon_guest_free_num_ =
        WithinOr(cur_summon_guest_free_num_, 0, kMostStored, grade->summon_guest_free_num());
    cur_summon_guest_buy_num_ =
        WithinOr(cur_summon_guest_buy_num_, 0, kMostStored, grade->summon_guest_buy_num());
}

void DayWorkList::SaveDayWordInfo() {
    FieldWriter writer;
    Stored(writer);
    Common::SharedRecord()->SetRecord(kRecordDayWork, writer.list());
}
