/*
 * Moves the weight of one choice as it is used, and hands changes to RandomList, which keeps the
 * record.
 */
#include "Implementary/Data/Dynamic/RandomInfo.h"

#include "engine/base/Check.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

bool RandomInfo::Init(int id) {
    const bool found =
        GAME_CHECK(Bind(GameRandomTbl::SharedGameRandomTbl()->game_random(id)), "game_random_ is null !");
    Reset();
    return found;
}

void RandomInfo::Reset() {
    dynamic_weight_ = row().weight_default();
}

void RandomInfo::Save() const {
    if (has_row()) UserInfo::SharedUserInfo()->GetRandomList()->SaveRandomRecord(row().id());
}

// May take the weight below the minimum; unlike UseAndAdjust it does not refill.
void RandomInfo::Use() {
    Adjust(-row().weight_consume());
}

void RandomInfo::Adjust(int weight) {
    dynamic_weight_ += weight;
    Save();
}

bool RandomInfo::UseAndAdjust() {
    return UseAndAdjustForTimes(1) > 0;
}

// With a minimum of 20, a maximum of 100 and 30 for each use, three uses from 100 go 70, 40, 10;
// 10 is below 20, so the weight returns to 100 and the result is 1. The record is updated once,
// after the loop.
int RandomInfo::UseAndAdjustForTimes(int times) {
    int refilled = 0;
    for (; times > 0; --times) {
        dynamic_weight_ -= row().weight_consume();
        if (!IsLessMin()) continue;
        dynamic_weight_ = row().weight_max();
        ++refilled;
    }
    Save();
    return refilled;
}

int RandomInfo::GetDistanceMax() const {
    return row().weight_max() - dynamic_weight_;
}

bool RandomInfo::IsLessMin() const {
    return dynamic_weight_ < row().weight_min();
}

int RandomInfo::GetSysytemRandomValue() const {
    return engine::Random::Between(row().weight_min(), row().weight_max());
}
