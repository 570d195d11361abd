#pragma once
#include <functional>

#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/ScreenTypes.h"

// Decides when a tutorial may run, and tells its story first where it has one.
class TutorGate {
public:
    bool IsLimit(ETutorId tutor);  // true: not now
    bool Check(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback);
    void Fulfil(ETutorId tutor);

    static bool IsDayWorkLimit(EDayWorkType type);
    static bool IsAchievementLimit(EAchievementType type);

    bool needs_scenario() const { return needs_scenario_; }
    void set_needs_scenario(bool needs) { needs_scenario_ = needs; }

private:
    bool needs_scenario_ = true;
};
