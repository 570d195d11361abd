#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// The forced tutorials, in the order in which they run.
enum : ETutorId {
    kTutorOwnDress = 1,  // begins with her skin tone
    kTutorCustomer,
    kTutorTraining,
    kTutorDecoration,
    kTutorDayWork,
    kTutorAchievement,
    kTutorTurnover,
    kTutorShopping,
    kTutorLevel
};
