/*
 * Launches the app on a headless stage, loads the user data and enters the town screen before each
 * test body. Tests move the game on with Run and reply to message boxes with Answer, which also
 * waits two seconds.
 */
#pragma once
#include <gtest/gtest.h>

#include <cmath>

#include "AppDelegate.h"
#include "engine/base/Files.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ScreenTable.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/HeadlessStage.h"

// The real game with the sample content and a new player, on the town map.
class LoadedGame : public testing::Test {
protected:
    LoadedGame() {
        engine::Files::Get().ClearSearchPaths();
        EXPECT_TRUE(app.OnLaunch());
        EXPECT_TRUE(user.Initialize());
        for (const EViewId view : FindScreenRow(kScreenTown)->open)
            ViewManager::SharedLayoutManager()->AddLayout(view);
        ScreenManager::SharedSceneManager()->GoToScreen(kScreenTown);
        Run(3);
    }

    // In long frames, which cost less to draw.
    void Run(float seconds) {
        // Rounds to whole frames: 0.25 seconds is 2.5 frames and gives three steps, while 0.04
        // seconds gives none.
        for (long frames = std::lround(seconds * 10); frames > 0; --frames)
            stage.Step(0.1f);
    }
    GameScreen* screen() const { return ScreenManager::SharedSceneManager()->current_scene(); }
    MsgBoxView* box() const { return FindView<MsgBoxView>(kViewMsgBox); }
    void Answer(bool yes) {
        yes ? box()->HandleYesBtn() : box()->HideMsg();
        Run(2);
    }

    // The order of these members matters: the stage is built before the app and destroyed after
    // it.
    HeadlessStage stage{{160, 240}, {640, 960}};
    AppDelegate app;
    UserInfo& user = *UserInfo::SharedUserInfo();
    RuntimeInfo& runtime = *RuntimeInfo::SharedRuntimeInfo();
};
