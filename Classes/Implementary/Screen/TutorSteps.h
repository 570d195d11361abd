#pragma once
#include "Implementary/Screen/ScreenTypes.h"

// The steps of the forced tutorials, each named after what the hand points at.
enum : ETutorStepIndex {
    // Dressing the player
    kStepPlayer = 0,
    kStepDressCell = 1,
    kStepDress = 2,
    kStepOwnDressOk = 3,
    // The first customer
    kStepGuest = 4,
    kStepAccept = 5,
    kStepGuestTips = 6,
    kStepGuestWish = 7,
    kStepGuestCell = 8,
    kStepGuestThemes = 9,
    kStepGuestTheme = 10,
    kStepGuestCloth = 11,
    kStepGuestOk = 12,
    // The player's panel and the first course
    kStepPlayerIcon = 13,
    kStepSchool = 14,
    kStepCourseBoard = 15,
    kStepCourseStart = 16,
    // A decoration and the shop's grade
    kStepDecorations = 17,
    kStepDecoration = 18,
    kStepDecorationYes = 19,
    kStepShopInfo = 20,
    kStepShopSign = 21,
    // Daily tasks and achievements
    kStepDayWork = 22,
    kStepAchievements = 23,
    // The day's turnover
    kStepTurnover = 24,
    kStepTurnoverBar = 25,
    kStepTurnoverChest = 26,
    kStepTurnoverMenu = 27,
    // The clothes shop
    kStepLeaveRoom = 28,
    kStepShopHouse = 29,
    kStepShelf = 30,
    kStepHairCell = 31,
    kStepHair = 32,
    kStepBuy = 33,
    kStepBuyYes = 34,
    kStepLeaveShelf = 35,
    kStepLeaveShop = 36,
    // The level map and the first level
    kStepLevelHouse = 37,
    kStepName = 38,
    kStepLevel = 39,
    kStepGo = 40,
    kStepLevelTips = 41,
    kStepLevelWish = 42,
    kStepLevelCell = 43,
    kStepLevelThemes = 44,
    kStepLevelTheme = 45,
    kStepLevelCloth = 46,
    kStepLevelOk = 47
};
