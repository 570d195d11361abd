/*
 * Plays the tutorial layer over a live town screen: forced tips with their veil, hand and text,
 * the queue of toasts, the rate prompt, and the steps that ScreenManager starts. The tests tap,
 * let time pass and read pixels through the stage, then look at nodes by name or at a counter of
 * callbacks. Callbacks come late, so several tests check that one is still pending right after the
 * tap and has run a little later.
 */
#include "Implementary/Screen/Play/TutorView.h"

#include <gtest/gtest.h>

#include "engine/ui/Text.h"
#include "tests/support/ShownScreen.h"

using namespace engine;

namespace {

constexpr Rect kTarget{200, 300, 100, 60};

// Members are built in the order they are declared, so the stage has brought up the town before
// the tutor view is looked up. The count callback captures the fixture, and calls tells how often
// a tip or prompt has reported its end.
class TutorTest : public testing::Test {
protected:
    static bool IsToastShown() { return FindView<TutorView>(kViewTutor)->is_show_img_system_tips(); }
    static std::string ToastText() {
        return As<Text>(ShownScreen::node(kViewTutor, "Image_system_tips/Text_detail"))->text();
    }

    ShownScreen stage{kScreenTown};
    TutorView& tutor = *FindView<TutorView>(kViewTutor);
    ViewLogic::Callback count = [this] { ++calls; };
    int calls = 0;
};

}  // namespace

TEST_F(TutorTest, AForcedTipWaitsForOneTouchOnItsTarget) {
    ScreenManager::SharedSceneManager()->current_scene()->LockUi();  // as for every forced tip
    tutor.StartForceTips(kTarget, 0, 2, 5000, count);
    stage.Wait(0.8f);
    stage.Tap(kTarget.center());  // too early
    stage.Wait(1);
    EXPECT_EQ(calls, 0);
    stage.Tap({20, 880});  // outside, where the settings button lies
    stage.Wait(0.7f);
    EXPECT_EQ(calls, 0);
    EXPECT_FALSE(ShownScreen::IsShown(kViewFrameMenu, "Panel_setting"));
    stage.Tap(kTarget.center());
    // The second tap lands while the first is still being answered, and the count of 1 below shows
    // that it isn't reported as well.
    stage.Tap(kTarget.center());
    EXPECT_EQ(calls, 0);
    stage.Wait(0.7f);
    EXPECT_EQ(calls, 1);
    tutor.EndForceTips();
    stage.Wait(0.1f);
    EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Panel_tips"));
}

TEST_F(TutorTest, TheVeilHasItsHoleAtTheTarget) {
    const Vec2 target = kTarget.center(), elsewhere{600, 60};
    // Both pixels are read before the veil goes up, as the later checks are relative: a green of
    // 200 elsewhere has to fall below 160.
    const Color4 bright = stage.Pixel(target), bright_elsewhere = stage.Pixel(elsewhere);
    tutor.StartForceTips(kTarget, 0, 2, 0, {});
    tutor.hide_ani_hand();
    tutor.hide_img_frame();
    stage.Step(0);
    EXPECT_TRUE(Near(stage.Pixel(target), bright, 12));
    EXPECT_LT(stage.Pixel(elsewhere).g, bright_elsewhere.g * 0.8f);
    EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Image_tips_bg"));
}

TEST_F(TutorTest, TheTextKeepsAwayFromTheTargetAndOnTheScreen) {
    for (const Rect& target : {Rect{100, 800, 90, 90}, Rect{100, 20, 90, 90}, Rect{20, 180, 580, 580}}) {
        tutor.StartForceTips(target, 0, 2, 5000, {});
        const Node* text = ShownScreen::node(kViewTutor, "Image_tips_bg");
        const float half = text->content_size().height / 2, y = text->bounding_box().center().y;
        EXPECT_GE(y - half, 0);
        EXPECT_LE(y + half, 960);
        // The large target reaches from 180 to 760 and leaves 200 at most above or below, so only
        // the small ones must be clear of the text. For the first, centred at 845, the text's
        // middle has to be farther off than half its own height plus 45.
        if (target.height < 100) {
            EXPECT_GT(std::abs(y - target.center().y), half + target.height / 2);
        }
        tutor.EndForceTips();
    }
}

TEST_F(TutorTest, TheHandStaysOnTheScreen) {
    for (const Vec2 corner : {Vec2{40, 920}, Vec2{600, 920}})
        for (const ETipsDirection direction : {1, 2}) {
            tutor.StartHandTips(corner, 0, direction, false);
            EXPECT_TRUE(
                ScriptedPlayer::IsOnScreen(ShownScreen::Middle(ShownScreen::node(kViewTutor, "Image_hand"))))
                << corner.x << " " << corner.y << " " << direction;
        }
}

TEST_F(TutorTest, ATipWithoutItsStringShowsNoText) {
    tutor.StartForceTips(kTarget, 0, 2, 5000, {});
    stage.ExpectFailedCheck("SetText");
    // The earlier tip has already filled the label, so an empty text proves that a missing string
    // clears it instead of leaving the old words.
    tutor.StartForceTips(kTarget, 0, 2, 99999, {});
    EXPECT_EQ(As<Text>(ShownScreen::node(kViewTutor, "Image_tips_bg/Text_tips"))->text(), "");
}

TEST_F(TutorTest, ToastsWaitTheirTurnAndTheLastHasItsFullTime) {
    tutor.EnterDayWorkTips(1);
    tutor.EnterAchievementTips(1);
    tutor.EnterDayWorkTips(2);
    std::vector<std::pair<std::string, float>> shown;  // each text with its seconds
    // The limit of 200 frames, 20 seconds, ends the loop if a toast never leaves; the three need
    // about 13. Each frame adds its 0.1 seconds to the text that shows, and a new entry begins
    // when the text changes.
    for (int frame = 0; frame < 200 && IsToastShown(); ++frame) {
        if (shown.empty() || shown.back().first != ToastText()) shown.emplace_back(ToastText(), 0);
        shown.back().second += 0.1f;
        stage.Step(0.1f);
    }
    EXPECT_FALSE(IsToastShown());
    ASSERT_EQ(shown.size(), 3u);
    EXPECT_NEAR(shown[0].second, 3.5f, 0.4f);
    EXPECT_NEAR(shown[1].second, 3.5f, 0.4f);
    EXPECT_NEAR(shown[2].second, 6, 0.4f);
}

TEST_F(TutorTest, TheRatePromptClosesWithEitherAnswer) {
    for (const bool rated : {false, true}) {
        calls = 0;
        tutor.EnterRate(count);
        stage.Wait(0.7f);
        if (rated)
            stage.Touch(kViewTutor, "Image_rate");
        else
            stage.Tap({20, 20});
        EXPECT_EQ(calls, 0);
        stage.Wait(1.2f);
        EXPECT_EQ(calls, 1);
        EXPECT_EQ(stage.user().is_rate(), rated);
        EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Panel_rate"));
    }
}

// A step points at its control, ends its own tip, and leaves nothing behind when it can't begin.
TEST_F(TutorTest, ForcedSteps) {
    ScreenManager& screens = *ScreenManager::SharedSceneManager();
    stage.Wait(2);
    ASSERT_TRUE(screens.HandleTutor(9, 37, count));
    const Vec2 hand = ShownScreen::node(kViewTutor, "ani_hand")->AnchorToWorld();
    const Vec2 house = ShownScreen::Middle(ShownScreen::node(kViewTown, "Image_level"));
    EXPECT_NEAR(hand.distance(house + Vec2(15, 35)), 0, 1);
    stage.Wait(1.1f);
    stage.Tap(hand);
    stage.Wait(0.7f);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Panel_tips"));

    ASSERT_TRUE(screens.HandleTutor(9, 37, count));
    // A refused step also takes down the tip that the accepted one just above has put up.
    EXPECT_FALSE(screens.HandleTutor(8, 37, count));  // of another tutorial
    EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Panel_tips"));
    EXPECT_FALSE(screens.HandleTutor(9, 48, count));
    stage.ExpectFailedCheck("FindHole");
    EXPECT_FALSE(screens.HandleTutor(1, 3, count));  // the dressing menu isn't open
}

TEST_F(TutorTest, NoStepStartsOnAHoleThatNoFingerCanHit) {
    stage.Wait(2);
    Node* street = ShownScreen::node(kViewTown, "Image_level")->parent();
    const auto starts = [] { return ScreenManager::SharedSceneManager()->HandleTutor(9, 37, {}); };
    ASSERT_TRUE(starts());
    stage.ExpectFailedCheck("out of reach");
    street->SetScale(0);
    EXPECT_FALSE(starts());
    // Scaling back to 1 leaves the shift of 3000 as the sole reason for the second refusal.
    street->SetScale(1);
    street->SetPositionX(street->position().x + 3000);
    EXPECT_FALSE(starts());
    EXPECT_FALSE(ShownScreen::IsShown(kViewTutor, "Panel_tips"));
}
