#pragma once
#include <string>

// Cut to a whole number; 0 for a target of 0.
int Percent(int value, int target);
std::string ProgressText(int value, int target, const char* between = " / ");

// Lowered by a bonus in percent, and cut to a whole number.
int Lowered(int amount, int percent);
