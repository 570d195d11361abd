/*
 * Checks the display that lies over the town and other screens: the wallet counters, the buttons
 * on the right with their boards, the player's card, her name, her skin tone and her training. The
 * tests press its buttons through a scripted player or call Hud() directly, let time pass for the
 * slides, and then compare widgets, User(), Wallet() and the saved records with each other.
 * Tutorial progress decides what is open, so several tests set it first.
 */
#include "Implementary/Screen/Play/PlayerInfoView.h"

#include <gtest/gtest.h>

#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/anim/Armature.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/TextField.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

// "" for one that is hidden.
std::string PictureOf(const std::string& names) {
    // An empty result therefore means that nothing is shown, which the tests use to tell a missing
    // crown from a wrong one.
    return HudShows(names) ? As<ImageBox>(ScriptedPlayer::Find(kViewPlayerInfo, names))->picture_name() : "";
}

// Changes the record and the user, but not the display. A test that looks at the buttons
// afterwards has to call RefreshData itself.
void SetTutorial(ETutorId current) {
    Common::SharedRecord()->SetRecord(kRecordTutorStep, current);
    User().ReadTutorStep();
}

// Starts on a given screen with its entrance finished. The constructor uses EXPECT_TRUE because
// ASSERT_TRUE contains a return with a value of type void and cannot stand in a constructor, so a
// failed start is reported and the test runs on.
struct GameOn : BlindGame {
    explicit GameOn(EGameScreenID screen, const char* save = "walk") : BlindGame(save) {
        EXPECT_TRUE(GoToScreen(player, screen));
        player.Run(1);
    }
    // Time passes even if nothing was hit, so a test can press a blocked button and then check
    // that no panel has come. The result tells whether the touch found its widget.
    bool Press(const std::string& names) {
        const bool touched = player.Touch(kViewPlayerInfo, names);
        player.Run(0.7f);
        return touched;
    }
};

}  // namespace

TEST(PlayerInfoView, RightButtonsComeWithTheirTutorialsAndOnlyInTownAndShop) {
    GameOn game(kScreenTown);
    const auto shown = [] {
        return std::tuple(HudShows("Image_work"), HudShows("Image_achievement"),
                          HudShows("Image_time_reward"));
    };
    for (const ETutorId current : {5, 6, 7, 13}) {
        SCOPED_TRACE(current);
        SetTutorial(current);
        Hud().RefreshData();
        // A button comes once its tutorial is behind her: at 5 neither work nor achievements are
        // there, at 6 only work, from 7 on both. The time gift does not depend on these steps.
        const std::tuple expected(current > 5, current > 6, true);
        EXPECT_EQ(shown(), expected);
        // Hiding and showing the whole display must give back the same set, without bringing in a
        // button that is not open yet.
        ScreenManager::SharedSceneManager()->current_scene()->HideUI();
        EXPECT_FALSE(HudShows("Image_time_reward") || HudShows("Image_coin_bg"));
        ScreenManager::SharedSceneManager()->current_scene()->ShowUI();
        EXPECT_EQ(shown(), expected);
        EXPECT_TRUE(HudShows("Image_purchase"));
    }
    // The last tutorial step of the loop still holds here, so it is the screen alone that keeps
    // the buttons away.
    ASSERT_TRUE(GoToScreen(game.player, kScreenLevels));
    EXPECT_EQ(shown(), std::tuple(false, false, false));
}

TEST(PlayerInfoView, ABoardCoversTheFrameMenuAndTheSettingsCoverTheDisplay) {
    GameOn game(kScreenTown);
    const auto are_settings_open = [] { return ScriptedPlayer::IsShown(kViewFrameMenu, "Panel_setting"); };
    // First the open board has to swallow the touch on the settings, then the open settings have
    // to swallow the touch on the work button.
    game.Press("Image_work");
    game.player.Touch(kViewFrameMenu, "Image_setting");
    EXPECT_FALSE(are_settings_open());
    Hud().QuitUI();
    game.player.Run(0.7f);
    game.player.Touch(kViewFrameMenu, "Image_setting");
    game.player.Run(0.7f);
    ASSERT_TRUE(are_settings_open());
    game.Press("Image_work");
    EXPECT_FALSE(HudShows("Panel_daywork"));
}

TEST(PlayerInfoView, RightButtonsEndAtTheirPlacesHoweverTheyComeBack) {
    GameOn game(kScreenTown);
    int slides = 0;
    const auto count = [&] { ++slides; };
    // Four calls carry the counter and two may report back. The other two ask for a state that the
    // buttons are in already.
    Hud().EnterRightBtns(count);  // they are there already
    Hud().ExitRightBtns(count);
    game.player.Run(0.6f);
    Hud().ExitRightBtns(count);
    EXPECT_FALSE(HudShows("Image_work"));
    // Checked without letting time pass, since this call has to put the buttons at their places at
    // once.
    Hud().ShowSystemUI();
    EXPECT_TRUE(HudShows("Image_work") && Hud().img_player_work().IsInitialPos());

    Hud().ExitRightBtns();
    // Stops the exit halfway, so the entrance starts from a place between the two ends and must
    // still finish exactly at the initial one.
    game.player.Run(0.3f);
    Hud().EnterRightBtns(count);
    game.player.Run(0.6f);
    EXPECT_TRUE(HudShows("Image_work") && Hud().img_player_work().IsInitialPos());
    EXPECT_EQ(slides, 2);
}

TEST(PlayerInfoView, CountersShowTheWalletAndOnlyAGainTellsOfItsEnd) {
    GameOn game(kScreenTown);
    int ends = 0;
    // The save holds 500 stamps, so 1,500 are shown. The coins exceed what the counter can show,
    // and it stops at 999,999.
    User().GetEconomyList()->EconomyForceProduce({1000000, 1000});
    // The two callbacks add different amounts: 1 at the end tells that only the gain has reported,
    // while 10 or 11 would betray the other. A gain reports when its counting is over, not during
    // the call.
    Hud().RefreshCoins(true, [&] { ++ends; });
    Hud().RefreshStamps(false, [&] { ends += 10; });
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Text_coin"), "999,999");
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Text_stamp"), "1,500");
    EXPECT_EQ(ends, 0);
    game.player.Run(1);
    EXPECT_EQ(ends, 1);
    game.Press("Image_stamp_bg");
    EXPECT_TRUE(ScriptedPlayer::IsShown(kViewShop, "Panel_shop"));
}

TEST(PlayerInfoView, ALockOutlastsTheBlockTimeOfAButtonAndLeavesTheIconFree) {
    GameOn game(kScreenTown);
    // No time passes between the touch and the lock, so the button's own block time is still
    // running when the lock is set. A second later that time is over, and the lock alone must hold
    // the button back.
    game.player.Touch(kViewPlayerInfo, "Image_work");
    Hud().LockUI();
    EXPECT_TRUE(Hud().QuitUI());
    game.player.Run(1);
    EXPECT_FALSE(Hud().QuitUI());
    game.Press("Image_work");
    EXPECT_FALSE(HudShows("Panel_daywork"));
    game.Press("Image_player_info");
    // The icon may open the card in spite of the lock, but training may not replace it until
    // UnlockUI.
    game.Press("ani_training");
    EXPECT_TRUE(HudShows("Panel_player_detail"));
    Hud().UnlockUI();
    EXPECT_TRUE(OpenTraining(game.player));
}

TEST(PlayerInfoView, APreviewEndsWithTheCrownThatIsWornByThen) {
    GameOn game(kScreenTown);  // the second course is at its top
    const char* const on_card = "Node_detail/Image_icon/Image_display";
    game.Press("Image_player_info");
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Image_attribute2/Text_value"), "228");
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Node_function/Image_function2/Text_cur"), "-15 %");
    EXPECT_EQ(PictureOf("Node_function/Image_function2/Image_level_icon"), "grade_6");
    Hud().SelectPlayerDetailDisplay();
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Image_display2/Image_btn/Text_words"), "Wear");
    // The preview of the first crown is running when the other two buttons are pressed, so they
    // are ignored. The second one could be worn, yet after the preview there is no crown at all.
    game.Press("Image_display1/Image_btn");
    game.Press("Image_display2/Image_btn");
    game.Press("Image_display3/Image_btn");
    EXPECT_EQ(PictureOf(on_card), "crown_1");
    game.player.Run(4);
    EXPECT_EQ(PictureOf(on_card), "");
    EXPECT_EQ(User().GetPlayerInfo()->cur_player_crown_type(), kNoCourse);

    game.Press("Image_display2/Image_btn");
    EXPECT_EQ(PictureOf(on_card), "crown_2");
    // This crown is only previewed while the second is worn, so the card must return to the second
    // and not to the empty place it showed before.
    game.Press("Image_display4/Image_btn");
    EXPECT_EQ(PictureOf(on_card), "crown_4");
    game.player.Run(5.2f);
    EXPECT_EQ(PictureOf(on_card), "crown_2");
    // The picture must be fully opaque again, not left partly faded by the change.
    EXPECT_EQ(game.player.Find(kViewPlayerInfo, on_card)->opacity(), 255);
    EXPECT_EQ(PictureOf("Image_player_info/Image_display"), "crown_2");
    EXPECT_EQ(PictureOf("Image_player_info/Image_display"),
              User().GetPlayerInfo()->GetPlayerCrowmRes()->res_file());
}

TEST(PlayerInfoView, TheSkinToneShowsOnBothPortraitsAndIsKept) {
    GameOn game(kScreenTown);
    game.Press("Image_player_info");
    game.Press("Node_detail/Image_icon");
    // Choices count from 0 and the pictures from 1, so choice 2 is player_3.
    ASSERT_TRUE(ChooseSkin(game.player, 2));
    EXPECT_EQ(PictureOf("Node_detail/Image_icon"), "ui/portrait/player_3.png");
    game.Restart();
    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    EXPECT_EQ(PictureOf("Image_player_info"), "ui/portrait/player_3.png");
}

TEST(PlayerInfoView, TheFirstTutorialGoesOnWhenTheBackKeyClosesTheSkinPanel) {
    BlindGame game;
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    ASSERT_TRUE(game.player.TouchUntil(kViewHomePage, "Particle_start_btn",
                                       [] { return ScriptedPlayer::screen() != kScreenHomePage; }));
    // Acts each time it is asked: it skips the scenario, closes the skin panel with the back key
    // if that is open, and only then looks for the hand. WaitUntil thus plays the whole opening
    // and not just waits for it.
    const auto goes_on = [&] {
        game.player.Touch(kViewScenario, "Image_skip");
        if (HudShows("Panel_complexion")) game.player.PressBack();
        return ScriptedPlayer::IsHandShown();
    };
    EXPECT_TRUE(game.player.WaitUntil(goes_on, 90));
    EXPECT_EQ(game.player.screen(), kScreenTessaray);
}

TEST(PlayerInfoView, ANameHasThreeToSixCharactersAndNoSpace) {
    GameOn game(kScreenTown);
    auto* field = As<TextField>(game.player.Find(kViewPlayerInfo, "TextField_name"));
    // Keeps the field from cutting the text itself, so the seven letters of "Annabel" reach the
    // check.
    field->SetMaxLength(0);
    // Characters count, not bytes. In UTF-8 "äö" has 4 bytes but 2 characters and is too short,
    // while "äöüäöü" has 12 bytes but 6 characters and just fits; a count of bytes would get both
    // wrong.
    const std::pair<const char*, bool> cases[] = {{"Al", false},      {"Ada", true},    {"Amelie", true},
                                                  {"Annabel", false}, {"Jo Jo", false}, {"äö", false},
                                                  {"äöüäöü", true}};
    for (const auto& [name, valid] : cases) {
        field->SetText(name);
        EXPECT_EQ(Hud().CheckFieldPlayerName(), valid) << name;
    }
    SetTutorial(8);
    Hud().EnterName();
    EXPECT_FALSE(HudShows("Panel_name")) << "before tutorial 8";
}

TEST(PlayerInfoView, RenamingIsFreeInItsTutorialAndTellsHowItEnded) {
    GameOn game(kScreenTown);
    SetTutorial(9);
    const WealthPackage before = Wallet();
    std::string told;
    // Both callbacks write to one text, so it shows which were called, how often and in which
    // order.
    const auto enter = [&] { Hud().EnterName([&] { told += "renamed "; }, [&] { told += "cancelled "; }); };
    enter();
    // Two letters are refused and the panel stays open, so it takes the touch outside it to
    // cancel.
    ASSERT_TRUE(TypeName(game.player, "Jo"));
    game.player.Run(1.2f);
    game.player.TouchAt({20, 200});
    game.player.Run(0.6f);
    EXPECT_NE(User().GetPlayerInfo()->player_name(), "Jo");
    enter();
    ASSERT_TRUE(TypeName(game.player, "Mia"));
    game.player.Run(1.2f);
    EXPECT_EQ(told, "cancelled renamed ");
    // Reads the record itself, since the name must be saved and not only be shown.
    EXPECT_EQ(Common::SharedRecord()->GetRecord(kRecordPlayerName, ""), "Mia");
    EXPECT_EQ(Wallet(), before);
}

TEST(PlayerInfoView, LaterTheNameThatWasCheckedIsPaidFor) {
    GameOn game(kScreenTown);
    const int stamps = Wallet().gem;
    game.Press("Image_player_info/Image_name");
    // Saying no to the price leads back to the name panel, with nothing paid.
    ASSERT_TRUE(TypeName(game.player, "Mia") && AnswerBox(game.player, "Image_no"));
    EXPECT_TRUE(HudShows("Panel_name"));
    EXPECT_EQ(Wallet().gem, stamps);

    ASSERT_TRUE(TypeName(game.player, "Noor"));
    game.player.Run(1);
    // The text changes after "Noor" has passed the check and while the price is being asked. What
    // is stored must be the checked name, not what the field holds when the answer comes.
    As<TextField>(game.player.Find(kViewPlayerInfo, "TextField_name"))
        ->SetText("N o");  // the keyboard is still there
    ASSERT_TRUE(AnswerBox(game.player, "Image_yes"));
    game.player.Run(1);
    EXPECT_FALSE(HudShows("Panel_name"));
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Image_name/Text_name"), "Noor");
    EXPECT_EQ(Wallet().gem, stamps - 20);
}

TEST(PlayerInfoView, BoxesOfTheDayOpenOneAtATimeAndPayOnce) {
    GameOn game(kScreenTown);  // the first is taken, the second and the fourth are ready
    const int coins = Wallet().coin;
    // Touches all five rows without a pause, whatever their state. One round may open a single
    // box, so the next box has to wait for the following round.
    const auto touch_boxes = [&] {
        for (int task = 0; task < 5; ++task)
            game.player.Touch(DayWorkRow(task, "ani_reward"));
    };
    EXPECT_TRUE(HudShows("Image_work/Image_mark"));
    game.Press("Image_work");
    // These are running totals: the first box pays 500 and the second 300.
    for (const int paid : {500, 800}) {
        touch_boxes();
        ASSERT_TRUE(TakeReward(game.player));
        game.player.Run(2);
        EXPECT_EQ(Wallet().coin, coins + paid);
    }
    ASSERT_TRUE(CloseHudPanel(game.player, "Panel_daywork"));
    EXPECT_FALSE(HudShows("Image_work/Image_mark"));

    game.Press("Image_work");  // open boxes show the end of their opening
    EXPECT_EQ(As<Armature>(DayWorkRow(0, "ani_reward"))->movement(), "open");
    touch_boxes();
    game.player.Run(2);
    EXPECT_EQ(Wallet().coin, coins + 800);
}

TEST(PlayerInfoView, AnAchievementPaysOnceAndShowsItsNextStep) {
    GameOn game(kScreenTown);
    const int stamps = Wallet().gem;
    EXPECT_TRUE(HudShows("Image_achievement/Image_mark"));
    game.Press("Image_achievement");
    EXPECT_FALSE(game.player.Touch(AchievementRow(1, "Image_reward"))) << "not reached yet";
    // A finished achievement shows Image_get in place of the reward button.
    EXPECT_TRUE(AchievementRow(4, "Image_get")->visible() && !AchievementRow(4, "Image_reward")->visible());
    ASSERT_TRUE(game.player.Touch(AchievementRow(0, "Image_reward")) && TakeReward(game.player));
    game.player.Run(1);
    EXPECT_FALSE(game.player.Touch(AchievementRow(0, "Image_reward")));
    EXPECT_EQ(Wallet().gem, stamps + 3);
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "ListView_achievement/Text_progress"), "7 / 20");
    // 7 of 20 are 35 percent. The bar has to be measured against the new step, like the text
    // beside it.
    EXPECT_EQ(
        As<LoadingBar>(AchievementRow(0, "Image_progress_bg")->ChildByName("LoadingBar_progress"))->percent(),
        35);
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "ListView_achievement/Text_detail"), "Serve 20 customers");
    EXPECT_EQ(As<ImageBox>(AchievementRow(1, "Image_icon"))->picture_name(), "ui/icon/achievement_2.png");
    EXPECT_EQ(PictureOf("ListView_achievement/Image_level"), "medal_2");
    for (int other = 1; other < 9; ++other)
        while (game.player.Touch(AchievementRow(other, "Image_reward"))) {
            ASSERT_TRUE(TakeReward(game.player));
            game.player.Run(1);
        }
    ASSERT_TRUE(CloseHudPanel(game.player, "Panel_achievement"));
    EXPECT_FALSE(HudShows("Image_achievement/Image_mark"));
}

TEST(PlayerInfoView, TheTimeGiftCountsDownPaysAndStartsAgain) {
    GameOn game(kScreenTown);
    const auto is_due = [] { return HudShows("Image_time_reward/Image_mark"); };
    // The second round shows that the countdown starts afresh after a gift has been paid.
    for (int round = 0; round < 2; ++round) {
        // Time spent away counts too, so little is left to wait for after the return.
        game.player.GoAway(600);
        ASSERT_TRUE(game.player.WaitUntil(is_due, 200));
        EXPECT_FALSE(HudShows("Text_time"));
        const int coins = Wallet().coin;
        ASSERT_TRUE(game.Press("Image_time_reward") && TakeReward(game.player));
        game.player.Run(1);
        const int paid = Wallet().coin;
        EXPECT_GT(paid, coins);

        const std::string left = game.player.Read(kViewPlayerInfo, "Text_time");
        // Pressed before it is due, the gift must pay nothing and leave the countdown running.
        game.Press("Image_time_reward");
        game.player.Run(1);
        EXPECT_TRUE(HudShows("Text_time") && !is_due());
        // Compares text, which puts the times in the right order as long as both are written with
        // the same number of digits.
        EXPECT_LT(game.player.Read(kViewPlayerInfo, "Text_time"), left);
        EXPECT_EQ(Wallet().coin, paid);
    }
}

TEST(PlayerInfoView, AStartButtonLeadsIntoItsCourse) {
    GameOn game(kScreenTown);
    ASSERT_TRUE(OpenTraining(game.player));
    EXPECT_EQ(game.player.Read(kViewPlayerInfo, "Image_training2/Text_progress"), "80 / 80");
    ASSERT_TRUE(game.Press("Image_training3/Button_start"));
    EXPECT_TRUE(game.player.WaitForScreen(kScreenCourse03));
    // Courses count from 0 here, while the widgets and screens count from 1, so the third course
    // is 2.
    EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_course_type(), 2);
}
