#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// Ids of screens, views and tutorials. Plain ints, since tables and records hold them too.

using EViewId = int;  // also the row in the view table; 4, 11 and 13 are never built
enum : EViewId {
    kViewLogo = 1,
    kViewLoading = 2,
    kViewLock = 3,
    kViewHomePage = 5,
    kViewTown = 6,
    kViewFrameMenu = 7,
    kViewMsgBox = 8,
    kViewSnapshot = 9,
    kViewShop = 10,
    kViewReward = 11,
    kViewTutor = 12,
    kViewMission = 13,
    kViewMenu = 14,
    kViewContent = 15,
    kViewResult = 16,
    kViewStory = 17,
    kViewPlayerInfo = 18,
    kViewTessaray = 19,
    kViewCoursePause = 20,
    kViewCoursePass = 21,
    kViewCourse01 = 22,
    kViewCourse02 = 23,
    kViewCourse03 = 24,
    kViewCourse04 = 25,
    kViewScenario = 26,
    kViewEditorCharacter = 27,
    kViewEditorManagement = 28,
    kViewEditorLevel = 29,
    kViewLevels = 30,
    kViewClothShop = 31,
    kViewMakeover = 32,
    kViewWardrobe = 33
};

using EViewZOrder = int;  // of a view's root among the views of a screen

using EGameScreenID = int;
enum : EGameScreenID {
    kScreenNone = 0,
    kScreenLogo,
    kScreenLoading,
    kScreenHomePage,
    kScreenTown,
    kScreenTessaray,
    kScreenPlay,
    kScreenCourse01,
    kScreenCourse02,
    kScreenCourse03,
    kScreenCourse04,
    kScreenScenario,
    kScreenEditorCharacter,
    kScreenEditorManagement,
    kScreenEditorLevel,
    kScreenLevels,
    kScreenClothShop,
    kScreenMakeover
};

// What the next screen is to show on arrival.
using EScreenAppointStateType = int;
enum : EScreenAppointStateType {
    kAppointNone,
    kAppointShowCloth,     // level map to clothes shop: one cloth, and a tag that the map wants back
    kAppointBackToLevels,  // clothes shop to level map, with that tag
    kAppointPlayFree,      // back to the play screen, by its play mode
    kAppointPlayCustomer,
    kAppointPlayLevel
};

using ETutorStepIndex = int;  // counted over all tutorials, and named in TutorSteps.h
using ETipsHandType = int;
using ETipsDirection = int;  // 0 to 7
