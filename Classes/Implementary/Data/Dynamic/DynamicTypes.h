#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

// Ids and kinds of the save state: plain ints, as StaticTypes.h has them for the tables.

// Counted from 0: the table row is one higher.
using ELevelType = int;
using EChapterType = int;
using ECourse04Type = int;
using EGameMonsterType = int;
using EGameGoodType = int;     // no kinds exist
using EGameMissionType = int;  // likewise
using EPaintingId = int;       // likewise

using EPlayerComplexionType = int;
constexpr ECourseGradeType kNoCourse = -1;

using EWealthType = int;
enum : EWealthType { kWealthCoin, kWealthGem };  // gems are the game's stamps

using EDayTurnoverType = int;  // 0: none, 1 to 4: the reward tiers
constexpr int kDayTurnoverTiers = 4;

using EClothShoppingType = int;  // shelves of the shop
enum : EClothShoppingType { kShelfNone = -1, kShelfStar12, kShelfStar34, kShelfStar5 };
constexpr EClothThemeType kThemeAny = 11;  // where a query says so

using EGameGuestType = int;
enum : EGameGuestType { kGuestNormal, kGuestSpacial };

using ETessarayGuestPosType = int;
enum : ETessarayGuestPosType { kGuestNowhere = -1, kGuestLeft, kGuestMiddle, kGuestRight };

// Ids of the device notifications.
enum { kNotifyDailyCall = 1, kNotifyGift = 4, kNotifyGuest = 5, kNotifyCount = 8 };

using ETutorId = int;  // 1 to 9, in the order in which they run
