/*
 * Converts between stored text and values: numbers, bracketed lists, rectangles, colours and
 * stamps of local time. For lists, Inner strips the brackets, Split cuts and reads the pieces, and
 * Join writes the same syntax back; the 2d forms apply the flat forms to each inner list. Stamps
 * are digit strings of fixed layout, built with Padded and read by position through Field, so the
 * widths on both sides have to change together. Text without a readable number gives 0 instead of
 * an error.
 */
#include "Shared/Services/Utils.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <limits>

#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"

namespace {

constexpr int kSecondsPerDay = 86400;

void SkipBlanks(std::string_view& text) {
    // The range from \t to \r also takes in newline, vertical tab and form feed.
    const auto is_blank = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
    while (!text.empty() && is_blank(text.front()))
        text.remove_prefix(1);
}

// Both take a number off the front of the text, as scanf would; false when there is none.
bool TakeNumber(std::string_view& text, int& number) {
    SkipBlanks(text);
    const bool negative = text.starts_with('-');
    if (negative || text.starts_with('+')) text.remove_prefix(1);
    if (text.empty() || text.front() < '0' || text.front() > '9') return false;
    int64_t value = 0;
    while (!text.empty() && text.front() >= '0' && text.front() <= '9') {
        // Capping at 2^31 after each digit keeps a long number from overflowing while all its
        // digits are still consumed. The cap is one above the largest int so that -2147483648 can
        // be read; a positive value is lowered below, so 99999999999 gives 2147483647.
        value = std::min<int64_t>(value * 10 + (text.front() - '0'), int64_t{1} << 31);
        text.remove_prefix(1);
    }
    if (negative) value = -value;
    number = static_cast<int>(std::min<int64_t>(value, std::numeric_limits<int>::max()));
    return true;
}

bool TakeNumber(std::string_view& text, float& number) {
    SkipBlanks(text);
    // std::from_chars accepts a minus but neither blanks nor a plus, so those go first. On failure
    // it leaves the number as it was.
    if (text.starts_with('+')) text.remove_prefix(1);
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    text.remove_prefix(end - text.data());
    return error == std::errc();
}

// Reads "{n,n,...}" up to the first mismatch; the rest of the numbers stays as it is.
template <class Number, size_t count>
void ReadNumbers(std::string_view text, Number (&numbers)[count]) {
    // A brace has to precede the first number and a comma each later one; the closing brace isn't
    // checked. "{1,2}" read into four numbers sets two and leaves two.
    char expected = '{';
    for (Number& number : numbers) {
        if (!text.starts_with(expected)) return;
        text.remove_prefix(1);
        if (!TakeNumber(text, number)) return;
        expected = ',';
    }
}

// What stands between the brackets; "" for a text that doesn't begin with one.
std::string_view Inner(std::string_view text, char open, char close) {
    if (!text.starts_with(open)) return {};
    // The first closing bracket ends the content: in "{1,2}" it is at 4, so 3 characters are
    // taken. Without one, find gives npos and substr takes the rest.
    return text.substr(1, text.find(close) - 1);
}

// What is read from every piece, also from the empty ones.
template <class Read>
auto Split(std::string_view text, std::string_view separator, Read read) {
    std::vector<decltype(read(text))> items;
    // Makes "{}" an empty list and not a list of one empty piece. In "{1,,2}" the empty piece does
    // count, and as int it is 0.
    if (text.empty()) return items;
    if (!separator.empty()) items.reserve(1 + std::ranges::count(text, separator.front()));
    while (true) {
        // An empty separator would be found at 0 forever without shortening the text, so the whole
        // text is taken as one piece.
        const size_t end = separator.empty() ? text.npos : text.find(separator);
        items.push_back(read(text.substr(0, end)));
        if (end == text.npos) return items;
        text.remove_prefix(end + separator.size());
    }
}

template <class List, class Write>
std::string Join(const List& list, std::string_view separator, char open, char close, Write write) {
    std::string text(1, open);
    for (size_t i = 0; i < list.size(); ++i) {
        if (i > 0) text += separator;
        text += write(list[i]);
    }
    return text += close;
}

std::string Padded(int value, size_t width) {
    // Zero and negative values have no digits here and become zeros alone. Padded(7, 3) is "007";
    // a number wider than the width isn't cut.
    const std::string digits = value > 0 ? std::to_string(value) : "";
    return digits.size() < width ? std::string(width - digits.size(), '0') + digits : digits;
}

int Field(std::string_view stamp, size_t start, size_t width) {
    // The test keeps substr from throwing on a short stamp. A day stamp therefore reads as hour,
    // minute and second 0.
    return start < stamp.size() ? Utils::toInt(stamp.substr(start, width)) : 0;
}

// Days from the start of year 1 to the start of this one.
int DaysBeforeYear(int year) {
    const int past = year - 1;
    // Gregorian leap days: every fourth year, without the centuries, but with every fourth
    // century. For 2025 it is 738760 + 506 - 20 + 5 = 739251.
    return past * 365 + past / 4 - past / 100 + past / 400;
}

}  // namespace

std::string Utils::toStringFromInt(int value) {
    return std::to_string(value);
}

std::string Utils::toStringFromIntForDigits(int value, int group) {
    std::string text = std::to_string(value);
    const int first = value < 0 ? 1 : 0;
    // Going from right to left keeps the positions still to come valid after an insertion.
    // Stopping at first avoids a comma behind the minus: -123456 by 3 becomes "-123,456". A group
    // of 0 or less adds none.
    for (int at = static_cast<int>(text.size()) - group; group > 0 && at > first; at -= group)
        text.insert(at, 1, ',');
    return text;
}

std::string Utils::toStringFromFloat(float value) {
    char text[32];
    // Six significant digits, as with %g: 1234567 gives "1.23457e+06". to_chars writes no
    // terminator, so the string is built from the range.
    return {text, std::to_chars(text, text + sizeof text, value, std::chars_format::general, 6).ptr};
}

std::string Utils::toStringFromInt0Place(int value) {
    return toStringFromInt(value % 10);
}

// The division drops the lower digits and the remainder the higher ones: 1234 gives "3". A
// negative value keeps its sign, so -25 gives "-2".
std::string Utils::toStringFromInt00Place(int value) {
    return toStringFromInt(value / 10 % 10);
}

std::string Utils::toStringFromInt000Place(int value) {
    return toStringFromInt(value / 100 % 10);
}

std::string Utils::toStringFromInt0000Place(int value) {
    return toStringFromInt(value / 1000 % 10);
}

std::string Utils::toStringFromInt00000Place(int value) {
    return toStringFromInt(value / 10000 % 10);
}

int Utils::toInt(const char* text) {
    return text ? toInt(std::string_view(text)) : 0;
}

int Utils::toInt(std::string_view text) {
    int number = 0;
    TakeNumber(text, number);
    return number;
}

void Utils::replaceSignString(std::string& text, std::string_view sign, std::string_view value) {
    // An empty sign would be found at 0 and put the value in front of the text.
    if (sign.empty()) return;
    if (const size_t at = text.find(sign); at != text.npos) text.replace(at, sign.size(), value);
}

void Utils::replaceSign2String(std::string& text, std::string_view sign1, std::string_view value1,
                               std::string_view sign2, std::string_view value2) {
    // The second replacement works on the result of the first, so a sign2 that came in with value1
    // can be the one replaced.
    replaceSignString(text, sign1, value1);
    replaceSignString(text, sign2, value2);
}

void Utils::removeSignString(std::string& text, std::string_view sign) {
    replaceSignString(text, sign, "");
}

std::vector<std::string> Utils::SplitString(std::string_view text, std::string_view separator) {
    return Split(Inner(text, '{', '}'), separator, [](std::string_view item) { return std::string(item); });
}

std::vector<int> Utils::SplitStringToInt(std::string_view text, std::string_view separator) {
    return Split(Inner(text, '{', '}'), separator, [](std::string_view item) { return toInt(item); });
}

std::vector<std::vector<std::string>> Utils::SplitString2d(std::string_view text,
                                                           std::string_view separator) {
    // Only the outer separator can be chosen; inner lists are cut at commas. A comma as outer
    // separator would cut through the inner lists as well.
    return Split(Inner(text, '[', ']'), separator,
                 [](std::string_view list) { return SplitString(list, ","); });
}

std::vector<std::vector<int>> Utils::SplitString2dToInt(std::string_view text, std::string_view separator) {
    return Split(Inner(text, '[', ']'), separator,
                 [](std::string_view list) { return SplitStringToInt(list, ","); });
}

std::string Utils::ToSplitString(const std::vector<std::string>& list, std::string_view separator) {
    return Join(list, separator, '{', '}', [](const std::string& item) { return item; });
}

std::string Utils::IntToSplitString(const std::vector<int>& list, std::string_view separator) {
    return Join(list, separator, '{', '}', toStringFromInt);
}

std::string Utils::IntArrayToSplitString(const std::vector<std::vector<int>>& lists,
                                         std::string_view separator) {
    return Join(lists, separator, '[', ']',
                [](const std::vector<int>& list) { return IntToSplitString(list, ","); });
}

engine::Rect Utils::toRect(const char* text) {
    float numbers[4] = {};
    if (text) ReadNumbers(text, numbers);
    return {numbers[0], numbers[1], numbers[2], numbers[3]};
}

engine::Color3 Utils::toColor3B(const char* text) {
    int numbers[3] = {};
    if (text) ReadNumbers(text, numbers);
    // The cast keeps the value modulo 256, so components belong in 0 to 255.
    return {static_cast<uint8_t>(numbers[0]), static_cast<uint8_t>(numbers[1]),
            static_cast<uint8_t>(numbers[2])};
}

std::tm Utils::getSystemTimeInfo() {
    return engine::Clock::LocalTime();
}

std::string Utils::getSystemTimeFormatForDay() {
    const std::tm now = getSystemTimeInfo();
    // tm_year counts from 1900 and tm_yday from 0: 1 February 2025, 08:05:09 gives
    // "2025031080509".
    return Padded(now.tm_year + 1900, 4) + Padded(now.tm_yday, 3) + Padded(now.tm_hour, 2) +
           Padded(now.tm_min, 2) + Padded(now.tm_sec, 2);
}

std::string Utils::getSystemYearDay() {
    return getSystemTimeFormatForDay().substr(0, 7);
}

std::string Utils::getSystemTimeFormat() {
    const std::tm now = getSystemTimeInfo();
    // Unlike the stamp above it has month and day, the day three digits wide, so the
    // get...FromDate functions don't fit it.
    return Padded(now.tm_year + 1900, 4) + Padded(now.tm_mon + 1, 2) + Padded(now.tm_mday, 3) +
           Padded(now.tm_hour, 2) + Padded(now.tm_min, 2) + Padded(now.tm_sec, 2);
}

int Utils::getYearFromDate(std::string_view stamp) {
    return Field(stamp, 0, 4);
}

int Utils::getDayFromDate(std::string_view stamp) {
    return Field(stamp, 4, 3);
}

int Utils::getHourFromDate(std::string_view stamp) {
    return Field(stamp, 7, 2);
}

int Utils::getMinFromDate(std::string_view stamp) {
    return Field(stamp, 9, 2);
}

int Utils::getSecondFromDate(std::string_view stamp) {
    return Field(stamp, 11, 2);
}

int Utils::DaysBetween(std::string_view from, std::string_view to) {
    // Counting from year 1 carries across a new year: "2024365" to "2025000" is 739251 + 0 -
    // 738885 - 365 = 1.
    return DaysBeforeYear(getYearFromDate(to)) + getDayFromDate(to) - DaysBeforeYear(getYearFromDate(from)) -
           getDayFromDate(from);
}

int Utils::getSecondDistanceDate(std::string_view stamp, int limit) {
    const auto second_of_day = [](std::string_view time) {
        return getHourFromDate(time) * 3600 + getMinFromDate(time) * 60 + getSecondFromDate(time);
    };
    const std::string now = getSystemTimeFormatForDay();
    // Worked out in double, since the seconds of about 68 years exceed an int. From 23:59:50 to
    // 00:00:10 on the next day it is 86400 + 10 - 86390 = 20; a limit of 60 then leaves 40.
    const int distance = engine::ClampToInt(double{kSecondsPerDay} * DaysBetween(stamp, now) +
                                            second_of_day(now) - second_of_day(stamp));
    if (limit == 0) return distance;
    // A stamp in the future has a negative distance, so the result can exceed the limit; the
    // double keeps that subtraction from overflowing.
    return distance < limit ? engine::ClampToInt(double(limit) - distance) : 0;
}

std::string Utils::toStringForTime0000Int(int value) {
    return Padded(value, 4);
}

std::string Utils::toStringForTime000Int(int value) {
    return Padded(value, 3);
}

std::string Utils::toStringForTime00Int(int value) {
    return Padded(value, 2);
}

std::string Utils::toStringForHourTime(float seconds, bool unpadded) {
    // The three pieces belong together: 3725 seconds give "01", "02" and "05". Hours aren't
    // wrapped at 24, and negative times show as zeros.
    const int hours = engine::ClampToInt(seconds) / 3600;
    return unpadded && hours >= 0 ? toStringFromInt(hours) : Padded(hours, 2);
}

std::string Utils::toStringForMinuteTime(float seconds) {
    return Padded(engine::ClampToInt(seconds) % 3600 / 60, 2);
}

std::string Utils::toStringForSecondTime(float seconds) {
    return Padded(engine::ClampToInt(seconds) % 60, 2);
}
