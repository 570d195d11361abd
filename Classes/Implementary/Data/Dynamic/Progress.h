#pragma once
#include <string>

#include "Implementary/Data/Static/StaticTypes.h"

// Cut to a whole number; 0 for a target of 0.
int Percent(int value, int target);
std::string ProgressText(int value, int target, const char* between = " / ");

// The bonus of a practice course lowers some prices and waits; cut to a whole number.
int LoweredByCourse(int amount, ECourseGradeType course);
