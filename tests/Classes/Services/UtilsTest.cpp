/*
 * Checks the text helpers of Utils, mostly with tables of inputs and expected results. The lists
 * in braces are the format of the data tables, so their odd cases count as rules: what is an empty
 * item, what is no list, where reading stops. The tests of time stamps freeze the clock, which is
 * shared by the whole process, and have to release it again.
 */
#include "Shared/Services/Utils.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Clock.h"

using engine::Clock;
using testing::ElementsAre;

TEST(Utils, ListsKeepEmptyItemsAndIgnoreWhatFollowsTheBrace) {
    using Texts = std::vector<std::string>;
    // Without the opening brace there is no list, but a missing closing one is forgiven. Nothing
    // between the braces means no items, while a comma at the end adds an empty one. Spaces are
    // kept.
    const struct {
        const char* text;
        Texts list;
    } cases[] = {
        {"", {}},
        {"{}", {}},
        {"{5}", {"5"}},
        {"{1,2,3}", {"1", "2", "3"}},
        {"{1,,3}", {"1", "", "3"}},
        {"{1,2,}", {"1", "2", ""}},
        {"{ 1, 2}", {" 1", " 2"}},
        {"{1,2}9", {"1", "2"}},
        {"{1,2", {"1", "2"}},
        {"1,2", {}},
        {"{}1", {}},
    };
    for (const auto& [text, list] : cases)
        EXPECT_EQ(Utils::SplitString(text, ","), list) << text;
    // A number may have leading spaces and a sign and ends at the first other character, so "4x"
    // is 4. Too large a number stops at the largest int.
    EXPECT_THAT(Utils::SplitStringToInt("{ 1, -2,+3,4x,99999999999}", ","),
                ElementsAre(1, -2, 3, 4, 2147483647));
}

TEST(Utils, ListsOfListsAreReadAsTheyWereWritten) {
    using Lists = std::vector<std::vector<int>>;
    // Nothing between two separators is an empty list, so the places of the others don't shift.
    EXPECT_EQ(Utils::SplitString2dToInt("[{1}..{2}]", "."), (Lists{{1}, {}, {2}}));
    // Written and read again, the lists must be the same, an empty one at any place included.
    for (const Lists& lists : {Lists{}, Lists{{1, 2}}, Lists{{1, 2}, {}, {-3}}}) {
        const std::string text = Utils::IntArrayToSplitString(lists, ".");
        EXPECT_EQ(Utils::SplitString2dToInt(text, "."), lists) << text;
    }
    EXPECT_EQ(Utils::IntArrayToSplitString({{1, 2}, {3}}, "."), "[{1,2}.{3}]");
    // A single empty item is written like no items at all, so it doesn't survive being read back.
    EXPECT_EQ(Utils::ToSplitString({""}, ","), "{}");
    EXPECT_EQ(Utils::ToSplitString({"", "", "a"}, ","), "{,,a}");
}

TEST(Utils, NumbersAsThePlayerReadsThem) {
    const struct {
        int value;
        const char* text;
    } cases[] = {{0, "0"},
                 {999, "999"},
                 {1000, "1,000"},
                 {123456, "123,456"},
                 {1234567, "1,234,567"},
                 {-123, "-123"},
                 {-2147483648, "-2,147,483,648"}};
    // The smallest int is the hard row: its positive value doesn't fit into an int, so the sign
    // can't simply be turned round.
    for (const auto& [value, text] : cases)
        EXPECT_EQ(Utils::toStringFromIntForDigits(value, 3), text);

    EXPECT_EQ(Utils::toStringFromFloat(0.5f), "0.5");
    EXPECT_EQ(Utils::toStringFromFloat(10), "10");
    // Six significant digits, as C++ streams print by default.
    EXPECT_EQ(Utils::toStringFromFloat(1234567), "1.23457e+06");
    // Only the digit of the hundreds is given.
    EXPECT_EQ(Utils::toStringFromInt000Place(98765), "7");
}

TEST(Utils, SignsAreFilledOneAtATime) {
    std::string text = "# of #, ^";
    // Each sign is filled at its first place only. The new text "#3" brings a "#" of its own,
    // which must not be filled again.
    Utils::replaceSign2String(text, "#", "#3", "^", "4");
    EXPECT_EQ(text, "#3 of #, 4");
    // Takes away the first "#", which is the one that came in with "#3".
    Utils::removeSignString(text, "#");
    EXPECT_EQ(text, "3 of #, 4");
}

TEST(Utils, RectanglesAndColoursStopAtTheFirstMismatch) {
    EXPECT_EQ(Utils::toRect("{10,20,100,50.5}"), (engine::Rect{10, 20, 100, 50.5f}));
    // Numbers that aren't there stay 0.
    EXPECT_EQ(Utils::toRect("{10, -20}"), (engine::Rect{10, -20, 0, 0}));
    EXPECT_EQ(Utils::toRect(nullptr), engine::Rect());
    // Parts of a colour are cut to a byte: 256 becomes 0 and -1 becomes 255.
    EXPECT_EQ(Utils::toColor3B("{256,-1,0}"), (engine::Color3{0, 255, 0}));
    EXPECT_EQ(Utils::toColor3B("{9;8,7}"), (engine::Color3{9, 0, 0}));
}

// A stamp is the year, the day of the year counted from 000, then hours, minutes and seconds. 045
// is 15 February, and 365 exists only in a leap year.
TEST(Utils, TheDistanceOfAStampCountsRealDays) {
    const struct {
        const char* stamp;
        int now[6];
        int seconds;
    } cases[] = {
        {"2024045153020", {2024, 2, 15, 15, 40, 20}, 600},
        {"2024365120000", {2025, 1, 1, 12, 0, 0}, 86400},  // 31 December of a leap year
        {"2023364120000", {2024, 1, 1, 12, 0, 0}, 86400},
        {"2024045154020", {2024, 2, 15, 15, 40, 10}, -10},  // the clock was set back
    };
    for (const auto& [stamp, now, seconds] : cases) {
        Clock::FreezeLocal(now[0], now[1], now[2], now[3], now[4], now[5]);
        EXPECT_EQ(Utils::getSecondDistanceDate(stamp, 0), seconds) << stamp;
        // With a length as the second argument the result is what is left of it, never below 0:
        // 3600 - 600 = 3000, and 0 after a day. A clock set back by 10 s leaves 3610.
        EXPECT_EQ(Utils::getSecondDistanceDate(stamp, 3600), std::max(3600 - seconds, 0)) << stamp;
    }
    Clock::FreezeLocal(2024, 1, 1, 0, 0, 5);
    EXPECT_EQ(Utils::getSystemTimeFormatForDay(), "2024000000005");
    // This stamp has the month as well, and its day starts at 001 where the other starts at 000.
    EXPECT_EQ(Utils::getSystemTimeFormat(), "202401001000005");
    EXPECT_EQ(Utils::getSecondDistanceDate("2024000000005", 0), 0);
    EXPECT_EQ(Utils::getMinFromDate("2024000"), 0);  // a day stamp has no time
    Clock::Release();
}

// 3725.9 s are 1 h, 2 min and 5 s, with the fraction dropped. Hours don't turn into days, negative
// times show zeros, and filling up with zeros never shortens a longer number.
TEST(Utils, CountdownPieces) {
    EXPECT_EQ(Utils::toStringForHourTime(3725.9f, false), "01");
    EXPECT_EQ(Utils::toStringForHourTime(3725.9f, true), "1");
    EXPECT_EQ(Utils::toStringForMinuteTime(3725.9f), "02");
    EXPECT_EQ(Utils::toStringForSecondTime(3725.9f), "05");
    EXPECT_EQ(Utils::toStringForHourTime(360000, false), "100");
    EXPECT_EQ(Utils::toStringForHourTime(-9999, true), "00");
    EXPECT_EQ(Utils::toStringForSecondTime(-9999), "00");
    EXPECT_EQ(Utils::toStringForTime000Int(-3), "000");
    EXPECT_EQ(Utils::toStringForTime000Int(45), "045");
    EXPECT_EQ(Utils::toStringForTime0000Int(12345), "12345");
}
