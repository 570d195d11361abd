/*
 * Holds one fixed row for each screen and finds it by id. The three lists of a row are open, drop
 * and load, in that order, and they need not match: kViewShop and kViewLock are opened by several
 * screens but stand in no drop or load list. ScreenManager opens the first list during a switch
 * and turns the other two into messages for the loading screen. When a view is dropped by the old
 * screen and loaded by the new one, as kViewPlayerInfo is between town and level map, the load
 * message wins.
 */
#include "Implementary/Screen/ScreenTable.h"

namespace {

// The first view to be dropped is the screen's own.
const ScreenRow kScreens[] = {
    {kScreenLogo, {kViewLogo}, {kViewLogo}, {kViewLogo}},
    {kScreenLoading, {kViewLoading}, {}, {kViewLoading}},
    {kScreenHomePage,
     {kViewHomePage, kViewLock, kViewTutor, kViewFrameMenu},
     {kViewHomePage, kViewFrameMenu},
     {kViewHomePage, kViewFrameMenu}},
    {kScreenTown,
     {kViewTown, kViewPlayerInfo, kViewFrameMenu, kViewSnapshot, kViewShop, kViewMsgBox, kViewTutor,
      kViewLock, kViewWardrobe},
     {kViewTown, kViewPlayerInfo, kViewFrameMenu, kViewWardrobe},
     {kViewTown, kViewPlayerInfo, kViewTutor, kViewWardrobe}},
    {kScreenTessaray,
     {kViewFrameMenu, kViewSnapshot, kViewShop, kViewMsgBox, kViewLock, kViewTessaray, kViewPlayerInfo,
      kViewTutor},
     {kViewTessaray, kViewPlayerInfo, kViewFrameMenu},
     {kViewFrameMenu, kViewSnapshot, kViewMsgBox, kViewTessaray, kViewPlayerInfo, kViewTutor}},
    {kScreenPlay,
     {kViewSnapshot, kViewShop, kViewMsgBox, kViewContent, kViewMenu, kViewStory, kViewResult, kViewLock,
      kViewTutor},
     {kViewMenu, kViewContent, kViewResult, kViewStory},
     {kViewMenu, kViewContent, kViewStory, kViewResult}},
    {kScreenCourse01,
     {kViewCoursePause, kViewCoursePass, kViewCourse01, kViewTutor},
     {kViewCoursePass, kViewCoursePause, kViewCourse01},
     {kViewCoursePass, kViewCoursePause, kViewCourse01}},
    {kScreenCourse02,
     {kViewCoursePause, kViewCoursePass, kViewCourse02, kViewTutor},
     {kViewCoursePass, kViewCoursePause, kViewCourse02},
     {kViewCoursePass, kViewCoursePause, kViewCourse02}},
    {kScreenCourse03,
     {kViewCoursePause, kViewCoursePass, kViewCourse03, kViewTutor},
     {kViewCoursePass, kViewCoursePause, kViewCourse03},
     {kViewCoursePass, kViewCoursePause, kViewCourse03}},
    {kScreenCourse04,
     {kViewCoursePass, kViewCourse04, kViewTutor},
     {kViewCoursePass, kViewCourse04},
     {kViewCoursePass, kViewCourse04}},
    {kScreenScenario, {kViewScenario, kViewMsgBox}, {kViewScenario}, {kViewScenario}},
    {kScreenEditorCharacter,
     {kViewEditorCharacter, kViewMsgBox},
     {kViewEditorCharacter},
     {kViewEditorCharacter, kViewMsgBox}},
    {kScreenEditorManagement,
     {kViewEditorManagement, kViewMsgBox},
     {kViewEditorManagement},
     {kViewEditorManagement, kViewMsgBox}},
    {kScreenEditorLevel,
     {kViewEditorLevel, kViewMsgBox},
     {kViewEditorLevel},
     {kViewEditorLevel, kViewMsgBox}},
    {kScreenLevels,
     {kViewShop, kViewMsgBox, kViewLock, kViewLevels, kViewStory, kViewPlayerInfo, kViewTutor},
     {kViewLevels, kViewPlayerInfo},
     {kViewMsgBox, kViewLevels, kViewStory, kViewPlayerInfo, kViewTutor}},
    {kScreenClothShop,
     {kViewShop, kViewMsgBox, kViewLock, kViewClothShop, kViewPlayerInfo, kViewTutor},
     {kViewClothShop, kViewPlayerInfo},
     {kViewMsgBox, kViewClothShop, kViewPlayerInfo, kViewTutor}},
    {kScreenMakeover,
     {kViewShop, kViewMsgBox, kViewLock, kViewMakeover, kViewPlayerInfo, kViewTutor, kViewWardrobe},
     {kViewMakeover, kViewPlayerInfo, kViewWardrobe},
     {kViewMsgBox, kViewMakeover, kViewPlayerInfo, kViewTutor, kViewWardrobe}},
};

}  // namespace

// The pointer leads into the constant table, so it stays valid for the whole run and the caller
// must not free it. The table is searched from the top, so the order of the rows doesn't matter as
// long as each id stands in it once.
const ScreenRow* FindScreenRow(EGameScreenID id) {
    for (const ScreenRow& row : kScreens)
        if (row.id == id) return &row;
    // Reached for kScreenNone and for any number outside the table. ScreenManager relies on this
    // null to refuse a switch before it changes anything.
    return nullptr;
}
