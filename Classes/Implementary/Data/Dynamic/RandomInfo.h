#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/GameRandomTbl.h"

// The running weight of one choice. Each use lowers it; every change is saved.
class RandomInfo : public RowInfo<GameRandom> {
public:
    static RandomInfo* Create(int id) { return CreateInfo<RandomInfo>(id); }
    bool Init(int id);
    void Reset();  // not saved

    const GameRandom* game_random() const { return row_or_null(); }
    int dynamic_weight() const { return dynamic_weight_; }
    void set_dynamic_weight(int weight) { dynamic_weight_ = weight; }  // not saved

    void Use();
    void Adjust(int weight);
    bool UseAndAdjust();  // true when it had to be refilled
    int UseAndAdjustForTimes(int times);
    int GetDistanceMax() const;
    bool IsLessMin() const;
    int GetSysytemRandomValue() const;

private:
    void Save() const;

    int dynamic_weight_ = 0;
};
