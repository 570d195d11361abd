#pragma once
#include <ctime>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

// Stateless conversions. The list syntax, the integer form of booleans and the time stamps are stored
// formats: tables and saved records are read and written through these operations only.
class Utils {
public:
    // Numbers
    static std::string toStringFromInt(int value);
    static std::string toStringFromIntForDigits(int value, int group);  // 1234567 by 3: "1,234,567"
    static std::string toStringFromFloat(float value);
    static std::string toStringFromInt0Place(int value);   // the last decimal digit,
    static std::string toStringFromInt00Place(int value);  // the one before it, and so on
    static std::string toStringFromInt000Place(int value);
    static std::string toStringFromInt0000Place(int value);
    static std::string toStringFromInt00000Place(int value);
    static int toInt(const char* text);
    static int toInt(std::string_view text);

    // Stored booleans are inverted: 0 is true.
    static int toIntFromBool(bool value) { return value ? 0 : 1; }
    static bool toBoolFromInt(int value) { return value == 0; }

    // Each fills the first place of a sign only.
    static void replaceSignString(std::string& text, std::string_view sign, std::string_view value);
    static void replaceSign2String(std::string& text, std::string_view sign1, std::string_view value1,
                                   std::string_view sign2, std::string_view value2);
    static void removeSignString(std::string& text, std::string_view sign);

    // Flat lists "{1,2}" and lists of lists "[{1,2}.{3}]"; the separator of the latter stands between the
    // inner lists.
    static std::vector<std::string> SplitString(std::string_view text, std::string_view separator);
    static std::vector<int> SplitStringToInt(std::string_view text, std::string_view separator);
    static std::vector<std::vector<std::string>> SplitString2d(std::string_view text,
                                                               std::string_view separator);
    static std::vector<std::vector<int>> SplitString2dToInt(std::string_view text,
                                                            std::string_view separator);
    static std::string ToSplitString(const std::vector<std::string>& list, std::string_view separator);
    static std::string IntToSplitString(const std::vector<int>& list, std::string_view separator);
    static std::string IntArrayToSplitString(const std::vector<std::vector<int>>& lists,
                                             std::string_view separator);

    static engine::Rect toRect(const char* text);       // "{x,y,width,height}"
    static engine::Color3 toColor3B(const char* text);  // "{r,g,b}"

    // Stamps of local time: 13 digits (year, day of the year from 0, hour, minute, second); a day stamp is
    // the first 7 of them.
    static std::tm getSystemTimeInfo();
    static std::string getSystemTimeFormatForDay();
    static std::string getSystemYearDay();
    static std::string getSystemTimeFormat();  // 15 digits for file names, never read back
    static int getYearFromDate(std::string_view stamp);
    static int getDayFromDate(std::string_view stamp);
    static int getHourFromDate(std::string_view stamp);
    static int getMinFromDate(std::string_view stamp);
    static int getSecondFromDate(std::string_view stamp);
    // Seconds from the stamp to now; with a limit the seconds still missing to it, 0 when it is over.
    static int getSecondDistanceDate(std::string_view stamp, int limit);
    // Of day stamps or time stamps.
    static int DaysBetween(std::string_view from, std::string_view to);

    static std::string toStringForTime0000Int(int value);
    static std::string toStringForTime000Int(int value);
    static std::string toStringForTime00Int(int value);

    // The pieces of a countdown, two digits each.
    static std::string toStringForHourTime(float seconds, bool unpadded);
    static std::string toStringForMinuteTime(float seconds);
    static std::string toStringForSecondTime(float seconds);
};
