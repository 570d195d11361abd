#pragma once
#include <string>
#include <string_view>

#include "Implementary/Data/Dynamic/GameRecordManager.h"

// Waits that go on while the game is closed: a record keeps the local time at which they began.

constexpr size_t kStampDigits = 13;
constexpr size_t kDayStampDigits = 7;

bool IsStamp(std::string_view text, size_t digits = kStampDigits);
std::string ReadStamp(ERecordId id);  // "" when nothing is stored, or no stamp
void SaveStampOfNow(ERecordId id);

int SecondsSince(std::string_view stamp);  // below 0 when the clock was set back
enum class ClockSetBack { kWaitAgain, kWaitIsOver };
int SecondsLeft(std::string_view stamp, int period, ClockSetBack rule);

// Countdowns, two digits for each piece: "01:02:05" and "02:05".
std::string HourCountdown(float seconds);
std::string MinuteCountdown(float seconds);
