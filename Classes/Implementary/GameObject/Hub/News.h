#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

// The daily tasks and goals that were completed and that the player hasn't been told of yet.
class News {
public:
    void CountDayWork(EDayWorkType type);
    void CountAchievement(EAchievementType type, int amount);
    void Tell();  // of all that was completed since and still is
    void Clear() { *this = {}; }

private:
    std::vector<EDayWorkType> tasks_;
    std::vector<EAchievementType> achievements_;
};
