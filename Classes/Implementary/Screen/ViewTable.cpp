/*
 * Maps a view id to the height at which the view lies and to a function that builds its logic. The
 * rows are constant data, and FindViewRow hands out a pointer into them, so a caller reads the
 * height or calls create without knowing the view classes. Only this table ties an id to its
 * class.
 */
#include "Implementary/Screen/ViewTable.h"

#include "Implementary/Screen/Editor/EditorCharacter.h"
#include "Implementary/Screen/Editor/EditorLevel.h"
#include "Implementary/Screen/Editor/EditorManagement.h"
#include "Implementary/Screen/GameLock/GameLockView.h"
#include "Implementary/Screen/Loading/LoadingView.h"
#include "Implementary/Screen/Logo/LogoView.h"
#include "Implementary/Screen/Menu/FrameMenuView.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/Menu/HomePageView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Course/CoursePass.h"
#include "Implementary/Screen/Play/Course/CoursePause.h"
#include "Implementary/Screen/Play/Course/GameCourse01.h"
#include "Implementary/Screen/Play/Course/GameCourse02.h"
#include "Implementary/Screen/Play/Course/GameCourse03.h"
#include "Implementary/Screen/Play/Course/GameCourse04.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/Game/GameResult.h"
#include "Implementary/Screen/Play/Game/GameStory.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/GameMakeoverView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Play/ScenarioView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Play/SnapshotView.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/Play/WardrobeView.h"

namespace {

// Gives all constructors one function type, so that a row can hold its address. T must derive from
// ViewLogic and be constructible from an id alone.
template <class T>
ViewLogic* New(EViewId id) {
    // The table keeps no hold on the object; each call builds another.
    return new T(id);
}

// Height comes from the second column, not from the order of rows: kViewTutor at 1004 lies above
// kViewLock at 1003 and kViewLoading at 1001. Views may share a height, as the four courses do at
// 4.
constexpr ViewRow kViews[] = {
    {kViewLogo, 3, New<LogoView>},
    {kViewLoading, 1001, New<LoadingView>},
    {kViewLock, 1003, New<GameLockView>},
    {kViewHomePage, 3, New<HomePageView>},
    {kViewTown, 3, New<GameSelectView>},
    {kViewFrameMenu, 8, New<FrameMenuView>},
    {kViewMsgBox, 1000, New<MsgBoxView>},
    {kViewSnapshot, 999, New<SnapshotView>},
    {kViewShop, 10, New<ShopView>},
    {kViewTutor, 1004, New<TutorView>},
    {kViewMenu, 6, New<GameMenu>},
    {kViewContent, 4, New<GameContent>},
    {kViewResult, 7, New<GameResult>},
    {kViewStory, 9, New<GameStory>},
    {kViewPlayerInfo, 7, New<PlayerInfoView>},
    {kViewTessaray, 6, New<GameTessaray>},
    {kViewCoursePause, 6, New<CoursePause>},
    {kViewCoursePass, 6, New<CoursePass>},
    {kViewCourse01, 4, New<GameCourse01>},
    {kViewCourse02, 4, New<GameCourse02>},
    {kViewCourse03, 4, New<GameCourse03>},
    {kViewCourse04, 4, New<GameCourse04>},
    {kViewScenario, 5, New<ScenarioView>},
    {kViewEditorCharacter, 6, New<EditorCharacter>},
    {kViewEditorManagement, 6, New<EditorManagement>},
    {kViewEditorLevel, 6, New<EditorLevel>},
    {kViewLevels, 6, New<GameLevelView>},
    {kViewClothShop, 6, New<GameShopView>},
    {kViewMakeover, 6, New<GameMakeoverView>},
    {kViewWardrobe, 9, New<WardrobeView>},
};

}  // namespace

// The row has static storage, so the pointer stays valid and must not be deleted.
const ViewRow* FindViewRow(EViewId id) {
    // By reference, since the address of a copy would dangle. Were an id listed twice, the first
    // row would win.
    for (const ViewRow& row : kViews)
        if (row.id == id) return &row;
    return nullptr;
}
