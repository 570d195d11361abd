/*
 * Counts a daily task's steps towards the goal in its table row and marks it complete once they
 * reach it; the texts and the percentage come from the same two numbers. Init must have bound a
 * row first.
 */
#include "Implementary/Data/Dynamic/DayWorkInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Static/GameStringTbl.h"

bool DayWorkInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticDayWorkTbl::SharedStaticDayWorkTbl()->static_day_work(id)),
                      "static_day_work_ is null !");
}

void DayWorkInfo::Reset() {
    is_complete_ = false;
    progress_ = 0;
    is_get_gift_ = false;
}

void DayWorkInfo::SetProgress(int progress) {
    progress_ = progress;
    is_complete_ = progress >= row().progress();
}

// A complete task takes no further steps: with a goal of 3, a fourth call leaves progress at 3 and
// still gives true.
bool DayWorkInfo::UpdateProgress() {
    if (!is_complete_) SetProgress(progress_ + 1);
    return is_complete_;
}

std::string DayWorkInfo::GetDescribe() const {
    return GameStringTbl::SharedGameStringTbl()->sign_str(row().describe_id(), row().progress());
}

int DayWorkInfo::GetPercent() const {
    return Percent(progress_, row().progress());
}

std::string DayWorkInfo::GetProgressStr() const {
    return ProgressText(progress_, row().progress());
}
