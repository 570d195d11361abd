/*
 * Moves the clock past midnight at awkward moments and checks what the new day renews and what it
 * leaves alone. The day changes either in the open game, where one frame follows, or in the
 * background, where a touch can come before a frame has run. Tries, prices, turnover and tasks
 * must be fresh at once, but a chain that is paying or charging goes to its end first. The tests
 * compare the wallet, the day's records and the texts on the screen before and after.
 */
#include <gmock/gmock.h>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CourseFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Clock.h"
#include "engine/platform/Application.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

// Midnight comes while the game runs, or lies in the background.
namespace {

using Player = ScriptedPlayer;
using testing::HasSubstr;

// In seconds, the unit in which the clock is advanced.
constexpr int kDay = 86400;
constexpr float kCoarseFrame = 0.1f;
// Counted from 1, as in the level menu; the list of levels counts from 0, so it is looked up there
// as 5.
constexpr int kSpentLevel = 6;  // of the save "campaign"

// However many days pass, the game sees them in a single frame.
void StayOpen(Player& player, int days = 1) {
    engine::Clock::Advance(days * kDay);
    player.Step();
}

// A touch may come before the first frame.
void StayInBackground(int days = 1) {
    // The clock moves between leaving and coming back, and no frame is run here, so the return
    // itself has to deal with the new day if a touch follows.
    engine::Application::Current()->SetInBackground(true);
    engine::Clock::Advance(days * kDay);
    engine::Application::Current()->SetInBackground(false);
}

// An absent label gives an empty text, so a check fails with a readable difference instead of
// following a null pointer.
std::string TextIn(const engine::Node* parent, const char* name) {
    const auto* label = ViewLogic::GetChild<engine::Text>(parent, name);
    return label ? label->text() : "";
}

int UnboughtShoes() {
    return AllClothes().GetShopUnlockTypeClothIndex(kShelfStar12, kClothShoes);
}

bool TryOnUnboughtShoes(Player& player) {
    return OpenShelf(player, kShelfStar12) && TryOn(player, kClothShoes, UnboughtShoes());
}

CourseGradeInfo& Course(ECourseGradeType type) {
    return *User().GetCourseGradeList()->course_grade_info(type);
}

}  // namespace

TEST(NewDay, ALevelHasItsTriesAgainAndNobodyPaysForThem) {
    for (const bool in_background : {false, true}) {
        SCOPED_TRACE(in_background);
        BlindGame game("campaign", false, kCoarseFrame);
        Player& player = game.player;
        ASSERT_TRUE(GoToScreen(player, kScreenLevels) && WaitForMap(player));
        // Takes an earlier limit on videos out of the way, so that both rounds start alike.
        Common::SharedPlatform()->ResetVideoAdLimit();
        ASSERT_TRUE(OpenLevelMenu(player, kSpentLevel) && PressGo(player));
        player.Run(1);
        // The tries are used up, so pressing go brings the offer to buy more instead of the story.
        ASSERT_TRUE(Player::IsShown(kViewMsgBox, "Image_replay_buy"));
        player.SavePicture("evening");
        const int stamps = Wallet().gem;

        in_background ? StayInBackground() : StayOpen(player);
        EXPECT_EQ(Player::Read(kViewLevels, "Panel_level_menu/Text_num"), "3/3");
        // The offer belongs to yesterday's empty tries. It must be gone, or the player could pay
        // for what the day gives for nothing.
        EXPECT_FALSE(player.Touch(kViewMsgBox, "Image_replay_buy"));
        player.Run(1);
        player.SavePicture("morning");
        EXPECT_TRUE(PressGo(player) && IsStoryTold());
        // Three fresh tries less the one just begun.
        EXPECT_EQ(User().GetLevelList()->level(kSpentLevel - 1)->cur_day_num(), 2);
        EXPECT_EQ(Wallet().gem, stamps);
    }
}

TEST(NewDay, TheRoomShowsTodaysSummonsTurnoverAndTasks) {
    BlindGame game("room", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTessaray));
    // Two summonses are used, which leaves 1 of 3 and raises the price to 4 stamps. After midnight
    // both must be back at 3 and 2 stamps.
    Today().UseSummonGuestForBuy();
    Today().UseSummonGuestForBuy();
    while (Guests().ExsitGuestNow())
        ASSERT_TRUE(RefuseCustomer(player));
    ASSERT_TRUE(OpenTurnoverMenu(player));
    ASSERT_THAT(Player::Read(kViewTessaray, "Text_summon_buy"), HasSubstr("1/3"));
    EXPECT_EQ(Player::Read(kViewTessaray, "Image_summon_buy/Text_name"), "4 stamps");
    ASSERT_TRUE(RoomShows("Image_turnover/Particle_effect"));
    StayOpen(player);
    EXPECT_THAT(Player::Read(kViewTessaray, "Text_summon_buy"), HasSubstr("3/3"));
    EXPECT_EQ(Player::Read(kViewTessaray, "Image_summon_buy/Text_name"), "2 stamps");
    EXPECT_EQ(Player::Read(kViewTessaray, "Panel_turnover_menu/Text_cur_value"), "0");
    EXPECT_FALSE(RoomShows("Image_turnover/Particle_effect"));
    player.SavePicture("turnover");

    player.PressBack();
    player.Run(1);
    // One piece of work is counted as done, which puts the mark on the button; midnight has to
    // take both away.
    RuntimeInfo::SharedRuntimeInfo()->CountDayWork(kDayWorkDress);
    Hud().RefreshPlayInfo();
    ASSERT_TRUE(HudShows("Image_work/Image_mark") && OpenHudPanel(player, "Image_work", "Panel_daywork"));
    StayInBackground();
    EXPECT_EQ(TextIn(DayWorkRow(kDayWorkDress, "Image_progress_bg"), "Text_progress"), "0 / 1");
    EXPECT_FALSE(HudShows("Image_work/Image_mark"));
    // News of the finished task was still waiting to be told, and must be dropped with the old
    // day.
    RuntimeInfo::SharedRuntimeInfo()->TellNews();
    EXPECT_FALSE(FindView<TutorView>(kViewTutor)->is_show_img_system_tips()) << "it was yesterday's";
    player.SavePicture("tasks");
}

TEST(NewDay, WhatTheCoursesHaveLostShowsOnTheirBoardsAndInThePrices) {
    constexpr int kDays = 5;  // course 2, which lowers prices, falls a level in them
    BlindGame game("training", false, kCoarseFrame);
    Player& player = game.player;
    // Reads a value, lets the days pass in the open game and reads it again. It takes whatever
    // type the reader returns, here a number or a text.
    const auto changes = [&](const auto& read) {
        const auto before = read();
        player.SavePicture("evening");
        StayOpen(player, kDays);
        player.SavePicture("morning");
        return read() != before;
    };
    const auto price = [] {
        // The cell is looked up at each call, as the shelf may have been filled anew in between.
        const engine::Node* cell =
            Player::Find(kViewClothShop, "ScrollView_submenu")->ChildByTag(UnboughtShoes());
        // A price of "1,250" loses its comma first, since stoi would stop there and give 1.
        std::string text = TextIn(cell->ChildByName("Image_cost"), "Text_cost");
        std::erase(text, ',');
        return std::stoi(text);
    };
    ASSERT_TRUE(GoToScreen(player, kScreenClothShop) && TryOnUnboughtShoes(player));
    EXPECT_TRUE(changes(price));
    // Worked out from the price shown after the change, so the purchase must charge what the shelf
    // now says and not the old price.
    const int left = Wallet().coin - price();
    EXPECT_TRUE(BuyShown(player));
    EXPECT_EQ(Wallet().coin, left);

    ASSERT_TRUE(OpenHudPanel(player, "Image_player_info", "Panel_player_detail"));
    EXPECT_TRUE(changes([] { return Player::Read(kViewPlayerInfo, "Image_attribute2/Text_value"); }));
    ASSERT_TRUE(CloseHudPanel(player, "Panel_player_detail") && OpenTraining(player));
    EXPECT_TRUE(changes([] { return Player::Read(kViewPlayerInfo, "Image_training2/Text_value"); }));
}

TEST(NewDay, WaitsForAChainThatPaysOrCharges) {
    const struct {
        const char *chain, *save;
        EGameScreenID screen;
        // Plain function pointers suffice because the lambdas in the table capture nothing.
        bool (*begin)(Player&);
        bool (*end)(Player&);
        bool pays;
    } cases[] = {
        {"a turnover chest", "room", kScreenTessaray,
         [](Player& player) {
             // Each begin stops in the middle of its chain, and the matching end carries it
             // through.
             return OpenTurnoverMenu(player) &&
                    player.Touch(kViewTessaray, "Image_part1/ani_reward/turnover_box");
         },
         TakeReward, true},
        {"a task's box", "free", kScreenTown,
         [](Player& player) {
             // The work has to be counted as done first, or the box could not be opened.
             return Today().UpdateDayWorkInfo(kDayWorkDress) &&
                    OpenHudPanel(player, "Image_work", "Panel_daywork") &&
                    player.Touch(DayWorkRow(kDayWorkDress, "ani_reward"));
         },
         TakeReward, true},
        {"a customer's pay, which is booked already", "room", kScreenTessaray,
         [](Player& player) {
             // The half second lets the scene on the room's screen begin; the comma drops the
             // result of Run and keeps the condition true.
             return AcceptCustomer(player) && DressAndLeave(player) &&
                    player.WaitUntil([] { return Player::screen() == kScreenTessaray; }) &&
                    (player.Run(0.5f), true);
         },
         [](Player& player) { return SeeCustomerOff(player); }, false},
        {"a level's result, which is booked already", "campaign", kScreenLevels,
         [](Player& player) {
             return WaitForMap(player) && OpenLevelMenu(player, 1) && PressGo(player) && HearStory(player) &&
                    DressAndLeave(player) &&
                    player.WaitUntil([] { return Player::screen() == kScreenLevels; }) &&
                    (player.Run(0.5f), true);
         },
         WaitForMap, false},
        {"a video for more tries", "campaign", kScreenLevels,
         [](Player& player) {
             // Goes on until the video offer lies over the replay menu, so midnight falls between
             // the two.
             return WaitForMap(player) && OpenLevelMenu(player, kSpentLevel) && PressGo(player) &&
                    player.TouchUntil(kViewMsgBox, "Image_replay_free", IsBoxShown);
         },
         [](Player& player) { return AnswerBox(player, "Image_unlock_video") && HearStory(player); }, false},
        {"a garment from the shelf", "training", kScreenClothShop,
         [](Player& player) {
             return TryOnUnboughtShoes(player) && player.Touch(kViewClothShop, "Image_buy");
         },
         TakeReward, false},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.chain);
        BlindGame game(row.save, false, kCoarseFrame);
        ASSERT_TRUE(GoToScreen(game.player, row.screen) && row.begin(game.player));
        // Taken after begin, so pay that is booked by then is already in it and its row expects no
        // further gain.
        const WealthPackage before = Wallet();
        StayInBackground();
        game.player.Step();
        // Even after the return and a frame the old day must still stand, as the chain is not
        // finished.
        EXPECT_TRUE(Today().IsDayOver());
        EXPECT_TRUE(row.end(game.player));
        // Coins and stamps are added up, and the question is whether the sum grew. A row that does
        // not pay also passes if the sum stays the same or falls.
        EXPECT_EQ(Wallet().coin + Wallet().gem > before.coin + before.gem, row.pays);
        // Once the chain is done the new day must come by itself within five seconds.
        EXPECT_TRUE(game.player.WaitUntil([] { return !Today().IsDayOver(); }, 5));
    }
}

TEST(NewDay, ACustomerWhoIsDressedOvernightCountsForToday) {
    BlindGame game("room", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && AcceptCustomer(player) && ChooseOutfit(player));
    const int coins = Wallet().coin;
    // Midnight falls after the outfit is chosen and before it is handed in, so nothing has been
    // paid yet.
    StayInBackground();
    ASSERT_TRUE(HandIn(player) && LeaveResult(player) && SeeCustomerOff(player) && WaitForRoom(player));
    EXPECT_GT(Wallet().coin, coins);
    // The new day's turnover is exactly what this customer paid, so nothing was booked to
    // yesterday or lost in the change.
    EXPECT_EQ(Today().day_turnover(), Wallet().coin - coins);
    EXPECT_EQ(Today().day_work_info(kDayWorkServe)->progress(), 1);
}

TEST(NewDay, ADisappointedCustomerMayStillBeDressedAgain) {
    BlindGame game("room", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && AcceptCustomer(player) &&
                ChooseOutfit(player, Taste::kWrong) && HandIn(player) && WaitForResult(player));
    StayOpen(player);
    player.Run(1);
    // Here the day changes at once, unlike in the chains above, and the offer to dress again must
    // survive it.
    EXPECT_FALSE(Today().IsDayOver());
    EXPECT_TRUE(Player::IsShown(kViewMsgBox, "Panel_replay"));
}

TEST(NewDay, ARunThatIsBookedAfterMidnightCountsForTheDayOnWhichItEnded) {
    BlindGame game("training", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTown) && StartCourse(player, 0));
    // Questions are answered until the score leaves zero, so the run has something to book.
    while (Course(0).cur_course_score() == 0)
        ASSERT_TRUE(AnswerQuestion(player, true));
    ASSERT_TRUE(player.WaitUntil(IsRunOver, 100));
    // The run has ended but is not booked yet, and two midnights pass before it is.
    StayInBackground(2);
    ASSERT_TRUE(RunOutOfTime(player));
    EXPECT_EQ(Course(0).cur_course_level(), 2);
    // Booking the run must not yet lower the other course, which still stands at its maximum.
    EXPECT_TRUE(Course(1).IsLevelMaxExpMax());

    ASSERT_TRUE(ReplayCourse(player));
    EXPECT_FALSE(Course(0).is_day_played());
    // Of the two midnights one day was wholly idle, so a third is lost once: 80 / 3 is 26 in whole
    // numbers, which leaves 54.
    EXPECT_EQ(Course(1).cur_course_exp(), 80 - 80 / 3);  // the day between
}
