#include "Implementary/Data/Dynamic/StampTimer.h"

#include <algorithm>

#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"

bool IsStamp(std::string_view text, size_t digits) {
    return text.size() == digits && text.find_first_not_of("0123456789") == text.npos;
}

std::string ReadStamp(ERecordId id) {
    const std::string text = Common::SharedRecord()->GetRecord(id, "");
    return IsStamp(text) ? text : "";
}

void SaveStampOfNow(ERecordId id) {
    Common::SharedRecord()->SetRecord(id, Utils::getSystemTimeFormatForDay());
}

int SecondsSince(std::string_view stamp) {
    return Utils::getSecondDistanceDate(stamp, 0);
}

int SecondsLeft(std::string_view stamp, int period, ClockSetBack rule) {
    const int elapsed = SecondsSince(stamp);
    if (elapsed < 0) return rule == ClockSetBack::kWaitAgain ? period : 0;
    return std::max(period - elapsed, 0);
}

std::string HourCountdown(float seconds) {
    return Utils::toStringForHourTime(seconds, false) + ":" + MinuteCountdown(seconds);
}

std::string MinuteCountdown(float seconds) {
    return Utils::toStringForMinuteTime(seconds) + ":" + Utils::toStringForSecondTime(seconds);
}
