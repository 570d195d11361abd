/*
 * Launches the game without a window and drives its views, buttons and screen switches by stepping
 * time. The fixture brings the app to its logo screen; tests then act through the shared
 * ScreenManager and ViewManager, run the stage for a stretch and look at what has changed. Timing
 * carries much of the meaning: many checks stand just before or just after a fade, an entrance or
 * a button effect ends. The Touches fixture adds a button and a log of callbacks, which also
 * records whether the UI was locked when they ran.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <string>
#include <utility>
#include <vector>

#include "AppDelegate.h"
#include "autoplay/ReadyMadeSave.h"
#include "autoplay/ScriptedPlayer.h"
#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/Screen/Background/BackgroundView.h"
#include "Implementary/Screen/Logo/LogoView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;
using testing::ElementsAre;

namespace {

// A switch still fades after 1.35 seconds and is done by 1.45, which
// SwitchesFadeAndEmptyTheOldScreen checks; other tests use it to wait a fade out.
constexpr float kFade = 1.4f;

// The launched game on its logo screen, with the lock view at hand.
class Screens : public testing::Test {
protected:
    Screens() {
        // Files is shared by the whole process, so search paths left by an earlier test go before
        // the launch.
        Files::Get().ClearSearchPaths();
        EXPECT_TRUE(app.OnLaunch());
        stage.Step();
        EXPECT_TRUE(views.AddLayout(kViewLock));
    }
    ~Screens() override { engine::Audio::Get().Close(); }

    // Counts a step as a sixtieth of a second and gives up once the seconds are used. The current
    // id changes when a switch begins, not when its fade ends, so a caller that needs the new
    // screen at rest has to run on afterwards.
    bool RunUntil(EGameScreenID screen, float seconds) {
        for (float time = 0; time < seconds && screens.current_scene_id() != screen; time += 1.0f / 60)
            stage.Step();
        return screens.current_scene_id() == screen;
    }

    // Members are built in this order and destroyed in reverse, so the stage is there before the
    // app and outlasts it.
    HeadlessStage stage{{160, 240}};
    AppDelegate app;
    ScreenManager& screens = *ScreenManager::SharedSceneManager();
    ViewManager& views = *ViewManager::SharedLayoutManager();
};

// Writes down its life.
class Diary : public ViewLogic {
public:
    explicit Diary(float enter_time) : ViewLogic(0), enter_time_(enter_time) {}
    void RefreshData() override { text += "refresh "; }
    // The comma operator notes the call first and then returns the time, which tells Enter how
    // long the entrance lasts.
    float ActionEnter() override { return text += "enter ", enter_time_; }
    void Open() override { text += "open "; }

    std::string text;

private:
    float enter_time_;
};

}  // namespace

TEST_F(Screens, ViewsOpenWhenTheirEntranceIsOver) {
    const struct {
        float enter_time, before, after;  // seconds around the opening; 0: it never comes
    } cases[] = {{0, 0.68f, 0.75f}, {1.5f, 2.1f, 2.3f}, {-1, 0, 0}};
    // An entrance of 1.5 seconds leaves the view unopened at 2.1 and opened by 2.3. With -1 the
    // view gets three seconds and must still not open, yet its callback has to come as in the
    // other cases.
    for (const auto& [enter_time, before, after] : cases) {
        SCOPED_TRACE(enter_time);
        const auto view = Make<Diary>(enter_time);
        bool told = false;
        view->Enter(view, [&] { told = true; });
        // The refresh happens inside Enter, while ActionEnter is called in a later step.
        EXPECT_EQ(view->text, "refresh ");
        stage.Run(before);
        EXPECT_THAT(view->text, testing::Not(testing::HasSubstr("open")));
        stage.Run(after ? after - before : 3);
        EXPECT_EQ(view->text, after ? "refresh enter open " : "refresh enter ");
        EXPECT_TRUE(told);
    }
    // One that is gone by then is left alone.
    auto view = Make<Diary>(0.0f);
    view->Enter(nullptr, nullptr);
    // The test lets go of its handle while the opening is still due; a timer with a bare pointer
    // to the view would now reach into freed memory.
    view = nullptr;
    stage.Run(1);
}

TEST_F(Screens, WidgetsAreFoundByNameAndKind) {
    const Retained<Node> root = Node::Create();
    Text* label = Text::Create("hello");
    ImageBox* box = ImageBox::Create();
    box->SetName("box");
    label->SetName("label");
    root->AddChild(box);
    box->AddChild(label);

    EXPECT_EQ(ViewLogic::GetChild2<Text>(root, "box", "label"), label);
    EXPECT_FALSE(ViewLogic::GetChild<Text>(nullptr, "label"));
    stage.ExpectFailedCheck("function:GetChild ");
    EXPECT_FALSE(ViewLogic::GetChild<Text>(root, "label")) << "not a direct child";
    EXPECT_FALSE(ViewLogic::GetChild<Text>(root, "box")) << "of another kind";
    stage.ExpectFailedCheck("function:GetChild2 ");
    EXPECT_FALSE(ViewLogic::GetChild2<Text>(root, "bag", "label"));

    const auto view = Make<Diary>(0.0f);
    const Size text = label->content_size();
    // The parent box takes the size of the text times the first pair, and the label sits at the
    // second pair's share of that box: 1.5 x 0.5 gives 0.75 text widths, 2 x 0.25 gives half a
    // text height.
    view->SetTextWith9SpirteParent(label, "", {1.5f, 2}, {0.5f, 0.25f});
    EXPECT_EQ(label->text(), "hello");
    EXPECT_EQ(box->content_size(), (Size{text.width * 1.5f, text.height * 2}));
    EXPECT_EQ(label->position(), (Vec2{text.width * 0.75f, text.height * 0.5f}));
}

TEST_F(Screens, ViewsAreBuiltOnceAndDroppedWhole) {
    EXPECT_FALSE(views.GetLayout(kViewMsgBox));
    // A weak handle does not keep the view alive, so it can show further down that removing the
    // layout really destroyed it.
    const Weak<View> box = views.AddLayout(kViewMsgBox);
    EXPECT_EQ(views.AddLayout(kViewMsgBox), box.get());
    EXPECT_FALSE(box->logic_cast<LogoView>());
    views.RemoveLayout(kViewMsgBox);
    stage.Step();
    EXPECT_FALSE(box);

    for (const char* check : {"GetLayerFilePath", "function:Init", "uiLayout is null !"})
        stage.ExpectFailedCheck(check);
    // Ids without a usable layout give null instead of a half-built view.
    for (const EViewId unused : {4, 11, 13})
        EXPECT_FALSE(views.AddLayout(unused));
}

// --- Touches

namespace {

class Touches : public Screens {
protected:
    Touches() {
        stage.Run(1);  // the logo stands
        // The box has no picture to take a size from, so it is given one by hand.
        button = ImageBox::Create();
        button->SetOwnSize(false);
        button->SetContentSize({40, 40});
        button->SetPosition({100, 100});
        // The high order puts the button above what the logo screen shows, so touches at 100, 100
        // reach it.
        screens.current_scene()->AddChild(button, 2000);
    }

    // The lock is read when the callback runs, not when it is made. The text is kept as a bare
    // pointer, so pass literals.
    ViewLogic::Callback Note(const char* what) {
        return [this, what] { heard.push_back(std::string(what) + (IsLocked() ? " locked" : "")); };
    }
    bool IsLocked() const { return screens.current_scene()->IsUiLock(); }
    // The finger goes down on the button and comes up far outside it, which counts as a cancel and
    // not as a release.
    void PressAndLeave() {
        stage.Touch(TouchPhase::kBegan, {100, 100});
        stage.Step();
        stage.Touch(TouchPhase::kEnded, {300, 300});
        stage.Step();
    }

    const Retained<Diary> view = Make<Diary>(0.0f);
    ImageBox* button;
    std::vector<std::string> heard;
};

}  // namespace

TEST_F(Touches, ButtonsRestTheUiUntilTheirEffectIsOver) {
    view->AddTouchListener(button, Note("cb"), true, -1);
    stage.Tap({100, 100});
    EXPECT_TRUE(IsLocked());
    stage.Tap({100, 100});  // too early
    stage.Run(1);
    // Two taps leave one entry because the second fell into the lock. The callback itself still
    // runs under the lock, which is lifted after it.
    EXPECT_THAT(heard, ElementsAre("cb locked"));
    EXPECT_FALSE(IsLocked());
    EXPECT_EQ(button->scale(), 1);

    heard.clear();
    // The new listener replaces the earlier one: no "cb" turns up below. The press is reported at
    // once, the release under the lock and "after" when the lock is gone; a finger that slides off
    // gets "cancel" in place of both.
    view->AddTouchListener(button, Note("press"), Note("release"), Note("after"), Note("cancel"), true, -1);
    stage.Tap({100, 100});
    stage.Run(1);
    PressAndLeave();
    stage.Run(1);
    EXPECT_THAT(heard, ElementsAre("press", "release locked", "after", "press", "cancel"));
}

TEST_F(Touches, AnEffectThatIsStoppedGivesTheUiBack) {
    view->AddTouchListener(button, Note("cb"), true, -1);
    stage.Tap({100, 100});
    ASSERT_TRUE(IsLocked());
    // The effect is cut off before its end, so the lock must be tied to the life of the action and
    // not to its last step. Otherwise the UI would stay locked for good.
    button->StopAllActions();
    stage.Step();
    EXPECT_FALSE(IsLocked());
    EXPECT_THAT(heard, testing::IsEmpty());
}

TEST_F(Touches, PlainButtonsRestAfterARelease) {
    // With false the callback waits for a release on the button, so sliding off leaves the log
    // empty; with true, further down, the press alone is enough. Either way of lifting the finger
    // disables the button for the 0.5 seconds given here.
    view->AddTouchListenerNormal(button, Note("cb"), false, -1, 0.5f);
    for (const bool cancelled : {false, true}) {
        heard.clear();
        cancelled ? PressAndLeave() : stage.Tap({100, 100});
        EXPECT_EQ(heard.size(), cancelled ? 0u : 1u);
        EXPECT_FALSE(button->enabled());
        stage.Run(0.6f);
        EXPECT_TRUE(button->enabled());
    }
    view->AddTouchListenerNormal(button, Note("press"), true, -1, 0);
    heard.clear();
    PressAndLeave();
    EXPECT_THAT(heard, ElementsAre("press"));
}

// --- Switching

TEST_F(Screens, WhatTheNextScreenNeedsAgainStaysLoaded) {
    // The views that a way drops ("-") and loads, in order; others in its list are their files.
    const auto way = [&](EGameScreenID from, EGameScreenID to) {
        std::vector<LoadingMsg> list;
        screens.GetScreenUnLoadRes(from, list);
        screens.GetScreenLoadRes(to, list);
        std::string text;
        for (const auto& [res, load] : list)
            if (res->type() == kLoadView)
                text += (load ? " " : " -") +
                        std::to_string(
                            StaticViewTbl::SharedStaticViewTbl()->GetStaticViewFromeEditId(res->id())->id());
        return text;
    };
    EXPECT_EQ(way(kScreenTessaray, kScreenPlay), " -19 -18 -7 14 15 17 16");
    // Going from the home page to itself drops nothing, but its views are still listed as loads,
    // just as when there was no screen before.
    EXPECT_EQ(way(kScreenHomePage, kScreenHomePage), " 5 7");
    EXPECT_EQ(way(kScreenNone, kScreenHomePage), " 5 7");
}

TEST_F(Screens, SwitchesFadeAndEmptyTheOldScreen) {
    // Holding the old screen keeps it alive past the switch, so its children can be counted during
    // the fade and after it.
    const Retained<GameScreen> logo = screens.current_scene();
    EXPECT_FALSE(Stage::Get().fading()) << "the first screen comes at once";
    screens.GoToLoadingScreen();
    EXPECT_EQ(screens.current_scene_id(), kScreenLoading);
    stage.Run(kFade - 0.05f);
    EXPECT_TRUE(Stage::Get().fading());
    EXPECT_FALSE(logo->children().empty());
    stage.Run(0.1f);
    EXPECT_FALSE(Stage::Get().fading());
    EXPECT_TRUE(logo->children().empty());
}

TEST_F(Screens, BadTargetsChangeNothing) {
    // A pending appointment is set first to show that a refused switch does not use it up.
    screens.SetScreenAppointState(kAppointShowCloth, 5, 7);
    stage.ExpectFailedCheck("LoadingAndGoToScreen");
    for (const EGameScreenID bad : {0, 99}) {
        screens.GoToScreen(bad);
        screens.LoadingAndGoToScreen(bad, true, false);
    }
    EXPECT_EQ(screens.current_scene_id(), kScreenLogo);
    EXPECT_EQ(screens.screen_appoint_state().obj_id, 5);
}

TEST_F(Screens, TheLastOfTwoHastyRequestsWins) {
    ASSERT_TRUE(RunUntil(kScreenHomePage, 30));
    stage.Run(2);
    // A round asks first for the screen already shown and then for the other one. The swap at its
    // end keeps this true for the next round.
    EGameScreenID first = kScreenHomePage, last = kScreenTown;
    // The pauses put the second request at different points of the first switch: 0.1 and 1.0
    // seconds fall into its fade of 1.4, while 1.8 and 2.6 come after it.
    for (const float pause : {0.1f, 1.0f, 1.8f, 2.6f}) {
        SCOPED_TRACE(pause);
        const EGameScreenID shown = screens.current_scene_id();
        screens.LoadingAndGoToScreen(first, true, true);
        stage.Run(pause);
        screens.LoadingAndGoToScreen(last, true, false);
        stage.Run(kFade + 0.1f);
        EXPECT_TRUE(ScriptedPlayer::Find(kViewLoading, "Image_bg")->visible());
        ASSERT_TRUE(RunUntil(last, 30));
        // Comparing the object and not just the id also catches a late first request that builds
        // the same screen again. The loading screen in between must not count as the previous one.
        const GameScreen* arrived = screens.current_scene();
        stage.Run(4);
        EXPECT_EQ(screens.current_scene(), arrived);
        EXPECT_EQ(screens.GetPreviousSceneId(), shown);
        std::swap(first, last);
    }
    // Four rounds end on the home page, so this asks twice for the town from there. The doubled
    // request must still unload the home page.
    screens.LoadingAndGoToScreen(kScreenTown, true, false);
    screens.LoadingAndGoToScreen(kScreenTown, true, false);
    ASSERT_TRUE(RunUntil(kScreenTown, 30));
    EXPECT_FALSE(FindView<ViewLogic>(kViewHomePage)) << "the screen that was left is still loaded";
}

// The first load waits for a loop of the animation to end.
TEST_F(Screens, LoadingEndsWithoutItsAnimationToo) {
    // With the table empty there is no animation to build, so the load must not wait for a loop
    // that never ends.
    AniTbl::SharedAniTbl()->Clear();
    for (const char* place : {"InitView", "AddAnimation"})
        stage.ExpectFailedCheck(place);
    EXPECT_TRUE(RunUntil(kScreenHomePage, 30));
}

TEST_F(Screens, TheBackKeyWaitsForTheUi) {
    stage.Key(kKeyBack);
    stage.Run(0.5f);
    EXPECT_EQ(screens.current_scene_id(), kScreenLogo);
    ASSERT_TRUE(RunUntil(kScreenHomePage, 30));
    screens.LoadingAndGoToScreen(kScreenTown, true, false);
    ASSERT_TRUE(RunUntil(kScreenTown, 30));
    // Lets the fade and the entrances pass, so that the lock taken next is the one that holds the
    // key back.
    stage.Run(4);

    screens.current_scene()->LockUi();
    stage.Key(kKeyBack);
    stage.Step();
    EXPECT_EQ(screens.current_scene_id(), kScreenTown);
    screens.current_scene()->UnlockUi();
    stage.Key('a');
    stage.Step();
    EXPECT_EQ(screens.current_scene_id(), kScreenTown);
    stage.Key(kKeyBack);
    stage.Step();
    EXPECT_EQ(screens.current_scene_id(), kScreenLoading);
}

// The town map asks for its tutorial a while after it has come.
TEST_F(Screens, ATutorialDoesNotLockTheScreenAfterItsOwn) {
    UseReadyMadeSave("step9");
    ASSERT_TRUE(RunUntil(kScreenHomePage, 30));
    screens.LoadingAndGoToScreen(kScreenTown, true, false);
    ASSERT_TRUE(RunUntil(kScreenTown, 30));
    // The back key comes after the fade but while the tutorial is still due. A request that
    // outlived the town would lock the home page.
    stage.Run(kFade + 0.2f);
    stage.Key(kKeyBack);
    ASSERT_TRUE(RunUntil(kScreenHomePage, 30));
    stage.Run(2);
    EXPECT_FALSE(screens.current_scene()->IsUiLock());
}

TEST_F(Screens, BackgroundsPanFromEdgeToEdge) {
    const Retained<Node> root = Node::Create();
    ImageBox* picture = ImageBox::Create();
    picture->SetName("Image_bg");
    root->AddChild(picture);
    screens.current_scene()->AddChild(root);
    const auto view = Make<BackgroundView>(0);
    view->Initialize();
    view->InitView(root);
    // The size is set after InitView, so the sums below do not depend on what that made of the
    // picture.
    picture->SetOwnSize(false);
    picture->SetContentSize({1000, 960});
    picture->SetScale(1);

    const float width = view->design_size().width;
    // OnRight puts the left edge of the picture at 0, and the move ends with its right edge at the
    // view's width. In a view 640 wide, this picture of 1000 would travel from 0 to -360.
    view->OnRight();
    EXPECT_FLOAT_EQ(picture->bounding_box().x, 0);
    view->MoveOnLeft();
    stage.Run(1);
    EXPECT_FLOAT_EQ(picture->bounding_box().max_x(), width);
    view->OnCentre();
    EXPECT_FLOAT_EQ(picture->bounding_box().center().x, width / 2);
}
