/*
 * Plays levels from the level map and checks what the map shows against what the user's data
 * holds. OnLevelMap brings a save to the map, the autoplay helpers open, dress, hand in and take
 * rewards, and Level, Map, Part and Houses read the result. ComeBack ends the game and returns to
 * the map, which separates what was stored from what was only in memory. The cases cover passes,
 * failures, lost attempts, replays, chests, chapters, the page slider, the first level's tutorial
 * and random play.
 */
#include "Implementary/Screen/Play/Room/GameLevelView.h"

#include <gtest/gtest.h>

#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/StoreFlow.h"
#include "engine/anim/Armature.h"
#include "engine/platform/Jni.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr Vec2 kCorner{5, 5};
constexpr int kSpentLevel = 6;  // of the save "campaign": failed, and no attempt is left

// A game that stands on the free level map once built. Level and Map look their objects up at each
// call, so they can be used again after ComeBack.
class OnLevelMap : public BlindGame {
public:
    explicit OnLevelMap(const std::string& save) : BlindGame(save) { ComeToMap(); }

    void ComeBack() {
        Restart();
        ComeToMap();
    }

private:
    // EXPECT, because a fatal ASSERT can't be used in a constructor; a failure here is reported
    // but doesn't stop the test.
    void ComeToMap() { EXPECT_TRUE(GoToScreen(player, kScreenLevels) && WaitForMap(player)); }
};

// Ids count from 1 and the list from 0, so Level(1) is entry 0 and an id below 1 has no entry.
LevelInfo& Level(int id) {
    return *User().GetLevelList()->level(id - 1);
}

GameLevelView& Map() {
    return *FindView<GameLevelView>(kViewLevels);
}

int ChapterShown() {
    return Map().chapter()->static_chapter()->id();
}

// The names may be a path such as Panel_level_menu/Image_Score. The node must exist on the level
// screen and be a T, since the result is dereferenced.
template <class T = Widget>
T& Part(const std::string& names) {
    return *As<T>(Player::Find(kViewLevels, names));
}

// A letter a page: o can be touched, - can't.
std::string Houses() {
    // Chapter 1 has five levels but gives six letters: the last page is the way to the next
    // chapter. "oo----" means that levels 1 and 2 can be touched.
    std::string houses;
    for (const auto& page : Map().page_levels()->children())
        houses += As<Widget>(page->ChildByName("Image_icon"))->enabled() ? 'o' : '-';
    return houses;
}

}  // namespace

TEST(GameLevelView, AFirstPassPaysAndLeadsOnAndASecondOnlyPays) {
    OnLevelMap game("free");
    const int coins = Wallet().coin, pay = Level(1).GetLevelCoin();
    EXPECT_EQ(Houses(), "o-----");

    ASSERT_TRUE(PlayLevel(game.player, 1));
    EXPECT_EQ(Houses(), "oo----");
    // The index counts from 0, so 1 is the house of level 2. The second pass below leaves it at 0,
    // on the level just played.
    EXPECT_EQ(Map().cur_chapter_level_index(), 1);
    EXPECT_EQ(User().GetPlayerInfo()->cur_player_exp(), Level(1).GetLevelExp());

    ASSERT_TRUE(PlayLevel(game.player, 1));
    EXPECT_EQ(Map().cur_chapter_level_index(), 0);
    EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_enter_level_id(), 0);

    game.ComeBack();
    EXPECT_TRUE(Level(1).IsHasScore());
    // Two of the three attempts are used up by the two passes.
    EXPECT_EQ(Level(1).GetLevelDayNumStr(), "1/3");
    EXPECT_EQ(Wallet().coin, coins + 2 * pay);
}

TEST(GameLevelView, WhatTheScorePanelTellsIsHersAndIsNewsOnTheMap) {
    // Both rounds must end in the same state: in one the game is ended over the score panel, in
    // the other she leaves it and takes the rewards on the map.
    for (const bool is_closed : {true, false}) {
        SCOPED_TRACE(is_closed);
        OnLevelMap game("free");
        const auto garments = [] { return User().GetShopItemList()->GetUnlockShopItemNum(kObjectCloth); };
        const auto coins_shown = [] { return Player::Read(kViewPlayerInfo, "Image_coin_bg/Text_coin"); };
        const int coins = Wallet().coin, owned = garments();
        const std::string shown_before = coins_shown();
        ASSERT_TRUE(OpenLevelMenu(game.player, 1) && PressGo(game.player) && ChooseOutfit(game.player) &&
                    HandIn(game.player) && WaitForResult(game.player));
        if (is_closed) {
            game.ComeBack();
        } else {
            ASSERT_TRUE(LeaveResult(game.player) && game.player.WaitForScreen(kScreenLevels));
            // Looked at before the reward pops up: the pass is already hers, but houses, progress,
            // score and coins still show the state before it. Waiting for the reward first would
            // miss this.
            EXPECT_EQ(Houses(), "------");
            EXPECT_EQ(Map().page_levels()->current_page(), 0);
            EXPECT_FALSE(Map().page_levels()->page(0)->ChildByName("Image_Score")->visible());
            EXPECT_EQ(Player::Read(kViewLevels, "Text_progress"), "0/5");
            EXPECT_EQ(coins_shown(), shown_before);
            // Two rewards come one after the other. The coins shown change with the first; the
            // second is the garment.
            ASSERT_TRUE(game.player.WaitUntil(IsRewardShown) && TakeReward(game.player));
            EXPECT_NE(coins_shown(), shown_before);
            ASSERT_TRUE(TakeReward(game.player)) << "the garment";
            ASSERT_TRUE(WaitForMap(game.player));
        }
        EXPECT_TRUE(Level(1).IsSScore());
        EXPECT_EQ(Wallet().coin, coins + Level(1).GetLevelCoin());
        EXPECT_EQ(garments(), owned + 1);
        EXPECT_EQ(Houses(), "oo----");
        EXPECT_EQ(Map().page_levels()->current_page(), 1);
        EXPECT_EQ(Player::Read(kViewLevels, "Text_progress"), "1/5");
        EXPECT_TRUE(Map().page_levels()->page(0)->ChildByName("Image_Score")->visible());
    }
}

TEST(GameLevelView, TheLastPassOfAChapterCountsAndOpensTheNext) {
    OnLevelMap game("free");
    // Levels 1 to 4 are passed by hand, so that level 5 alone is missing from the chapter.
    // UnlockUI then makes the map judge its houses by these scores.
    for (int id = 1; id < 5; ++id)
        Level(id).set_cur_score_type(kScoreC);
    Map().UnlockUI();

    ASSERT_TRUE(PlayLevel(game.player, 5));
    EXPECT_EQ(User().GetAchievementList()->achievement_info(8)->cur_progress(), 1);
    // Index 5 is the sixth house, behind the last level; touching it turns to chapter 2.
    EXPECT_EQ(Map().cur_chapter_level_index(), 5);
    ASSERT_TRUE(TouchHouse(game.player, 5));
    EXPECT_TRUE(game.player.WaitUntil([] { return ChapterShown() == 2; }, 2));

    ASSERT_TRUE(PickChapter(game.player, 1) && PlayLevel(game.player, 5));
    EXPECT_EQ(User().GetAchievementList()->achievement_info(8)->cur_progress(), 1);  // a chapter counts once
}

// Neither is the chapter on which the map opens.
TEST(GameLevelView, AFirstPassLeadsOnInTheFourthChapterAndInAnEarlySuperChapterToo) {
    for (const int id : {22, 57}) {
        SCOPED_TRACE(id);
        int ads = 0;
        OnLevelMap game("free");
        // The first three chapters end with level 21, so 22 is the first level of the fourth.
        for (int passed = 1; passed <= 21; ++passed)
            Level(passed).set_cur_score_type(kScoreC);
        // Unlocks what the level recommends, as the "free" save may not own it. Cloth ids count
        // from 1, hence the minus 1.
        for (const int cloth : Level(id).static_level()->recommend_cloth_ids())
            User().GetClothList()->cloth(cloth - 1)->GetShopItemInfo()->set_is_unlock(true);
        ASSERT_TRUE(OpenLevelMenu(game.player, id) && PressGo(game.player) && DressAndLeave(game.player));
        // The rewards are touched away one by one until the map is free; 100 touches bound the
        // loop if it never gets there.
        for (int touches = 0; touches < 100 && !game.player.WaitUntil(IsMapFree, 0.3f); ++touches)
            game.player.Touch(kViewShop, "Panel_get");
        ASSERT_TRUE(IsMapFree());
        Common::SharedPlatform()->Tick(200);  // an ad is due
        // Counts the full-screen ads asked for in the next second. One has to come, and it must
        // not keep the map from leading on to the second house.
        Jni::SetStandIns({{"showOtherFullAD", [&](const auto&) { return Jni::Argument(++ads); }}});
        game.player.Run(1);
        EXPECT_EQ(ads, 1);
        EXPECT_EQ(Map().cur_chapter_level_index(), 1);
        EXPECT_EQ(Houses(), "oo------");

        game.ComeBack();
        EXPECT_EQ(ChapterShown(), 3);
    }
}

TEST(GameLevelView, AFailureIsStoredAndLeadsToTheClothesShopAndBack) {
    OnLevelMap game("campaign");
    // Gives the spent level its attempts back and wipes its old failure, so that the failure found
    // below comes from this play.
    Level(kSpentLevel).ResetDayNum();
    Level(kSpentLevel).set_cur_score_type(kScoreNone);
    const int coins = Wallet().coin;

    ASSERT_TRUE(PlayLevel(game.player, kSpentLevel, Taste::kWrong));
    // Reads the levels from storage again; otherwise the check would only see the score in memory.
    User().GetLevelList()->ReadLevelInfo();
    EXPECT_TRUE(Level(kSpentLevel).IsFaildScore());
    EXPECT_EQ(Wallet().coin, coins);
    ASSERT_TRUE(Map().is_show_menu_recommend());

    ASSERT_TRUE(FollowWayOfRow(game.player, 0));
    ASSERT_TRUE(game.player.WaitForScreen(kScreenClothShop));
    game.player.Run(1);
    const ClothInfo* wanted =
        User().GetClothList()->cloth(Level(kSpentLevel).static_level()->display_cloth_ids().front() - 1);
    // The shop has to open with the garment from the level's list already chosen for its type.
    EXPECT_EQ(FindView<GameShopView>(kViewClothShop)->SelectedCloth(wanted->static_cloth()->cloth_type()),
              wanted);
    EXPECT_TRUE(Player::IsShown(kViewClothShop, "Image_cur_item"));
    game.player.PressBack();
    ASSERT_TRUE(WaitForMap(game.player));
    // Back from the shop the map must reopen the menu of the same level. Level 6 is "Level 2 - 1",
    // since chapter 1 ends with level 5.
    EXPECT_TRUE(Map().is_show_menu_level());
    EXPECT_EQ(Player::Read(kViewLevels, "Text_level_info"), "Level 2 - 1");
    EXPECT_EQ(Player::Read(kViewLevels, "Text_coin"), Level(kSpentLevel).GetLevelCoinStr());
    EXPECT_EQ(Part<ImageBox>("Panel_level_menu/Image_Score").picture_name(),
              Level(kSpentLevel).GetScoreTypeIcon()->res_file());
}

TEST(GameLevelView, ALevelThatIsLeftCostsItsAttemptAndNothingElse) {
    OnLevelMap game("free");
    ASSERT_TRUE(OpenLevelMenu(game.player, 1) && PressGo(game.player) && WaitForDressMenu(game.player));
    ASSERT_TRUE(GoToScreen(game.player, kScreenLevels) && WaitForMap(game.player));
    EXPECT_EQ(Level(1).cur_score_type(), kScoreNone);
    // One of three attempts is gone although nothing was handed in: starting the level takes it.
    EXPECT_EQ(Level(1).cur_day_num(), 2);
    EXPECT_FALSE(RuntimeInfo::SharedRoleCollection()->game_player()->cur_level_info());
    EXPECT_FALSE(Map().is_show_menu_recommend());
}

TEST(GameLevelView, NeitherBackKeyNorBackButtonCutsALevelsStartOrRewardShort) {
    OnLevelMap game("free");
    const int coins = Wallet().coin;
    // Presses both ways back in each round until the end is reached, the level map is left or 400
    // rounds are over. Asking end() once more makes leaving the map a failure unless the end has
    // come.
    const auto pester_until = [&](const std::function<bool()>& end) {
        for (int frames = 0; frames < 400 && Player::screen() == kScreenLevels && !end(); ++frames) {
            game.player.PressBack();
            game.player.Touch(kViewPlayerInfo, "Image_back");
        }
        return end();
    };
    ASSERT_TRUE(OpenLevelMenu(game.player, 1) && game.player.Touch(kViewLevels, "Image_go"));
    ASSERT_TRUE(pester_until(IsStoryTold));
    ASSERT_TRUE(DressAndLeave(game.player));
    // Waits for the screen alone, not for a free map, so that the pestering starts before the
    // reward shows.
    ASSERT_TRUE(game.player.WaitUntil([] { return Player::screen() == kScreenLevels; }));
    ASSERT_TRUE(pester_until(IsRewardShown));
    EXPECT_GT(Wallet().coin, coins);
}

TEST(GameLevelView, AReplayIsGivenForAVideoOrForStampsAndNotForLess) {
    const struct {
        const char* button;
        int stamps, stamps_after;
        // A replay costs two stamps: 5 leave 3, while 1 is too few and stays untouched. The video
        // costs none.
        bool granted;
    } cases[] = {{"Image_replay_free", 5, 5, true},
                 {"Image_replay_buy", 5, 3, true},
                 {"Image_replay_buy", 1, 1, false}};
    for (const auto& row : cases) {
        SCOPED_TRACE(testing::Message() << row.button << " with " << row.stamps);
        OnLevelMap game("campaign");
        const bool video = row.button == std::string("Image_replay_free");
        // Spends all but the wanted number, so the save must hold at least that many stamps.
        User().GetEconomyList()->EconomyForceConsume({0, Wallet().gem - row.stamps});
        ASSERT_TRUE(OpenLevelMenu(game.player, kSpentLevel) && PressGo(game.player));
        // No attempt is left, so Go brings up a box instead of the story. A touch in the corner
        // closes it and must leave the level menu open.
        game.player.TouchAt(kCorner);
        ASSERT_TRUE(WaitForMap(game.player) && Map().is_show_menu_level());

        if (!video) Common::SharedPlatform()->ResetVideoAdLimit();
        ASSERT_TRUE(PressGo(game.player) && game.player.Touch(kViewMsgBox, row.button));
        if (video) {
            ASSERT_TRUE(AnswerBox(game.player, "Image_unlock_video"));
        }
        EXPECT_EQ(game.player.WaitUntil(IsStoryTold, 4), row.granted);
        // The replay gives three attempts and the start takes one, which leaves 2. Refused, it
        // stays at 0.
        EXPECT_EQ(Level(kSpentLevel).cur_day_num(), row.granted ? 2 : 0);
        EXPECT_EQ(Wallet().gem, row.stamps_after);
        EXPECT_EQ(Player::IsShown(kViewShop, "Panel_shop"), !row.granted);
        if (row.granted) continue;

        // Buying stamps doesn't bring the attempts by itself: the count is still 0 afterwards, and
        // the replay has to be asked for again.
        ASSERT_TRUE(BuyPack(game.player, "Image_stamp1") && TakeReward(game.player));
        ASSERT_TRUE(CloseStorePanel(game.player, "Panel_shop") && WaitForMap(game.player));
        EXPECT_EQ(Level(kSpentLevel).cur_day_num(), 0);
        EXPECT_TRUE(PressGo(game.player) && game.player.Touch(kViewMsgBox, row.button));
        EXPECT_TRUE(game.player.WaitUntil(IsStoryTold, 4));
    }
}

TEST(GameLevelView, AnSRewardIsPaidOnceEvenWhenTheGameEndsOverItsPopUp) {
    OnLevelMap game("campaign");
    const int stamps = Wallet().gem;
    ASSERT_TRUE(PickChapter(game.player, 1));
    EXPECT_EQ(Player::Read(kViewLevels, "Text_progress"), "2/5");
    EXPECT_TRUE(Player::IsShown(kViewLevels, "Image_s_reward/Particle_effect"));
    EXPECT_FALSE(OpenSChest(game.player, 1)) << "that one asks for three";
    EXPECT_TRUE(Player::Read(kViewLevels, "Image_tips2/Text_tips").starts_with("3"));
    ASSERT_TRUE(OpenSChest(game.player, 0));
    // Read while the pop-up is still open; the restart then ends the game over it. The same number
    // afterwards shows that the stamps were stored in time and not paid twice.
    const int paid = Wallet().gem;
    EXPECT_GT(paid, stamps);

    game.ComeBack();
    ASSERT_TRUE(PickChapter(game.player, 1));
    EXPECT_FALSE(Player::IsShown(kViewLevels, "Image_s_reward/Particle_effect"));
    EXPECT_FALSE(OpenSChest(game.player, 0));
    // The chest shows its open state from the stored data, without having been touched since the
    // restart.
    EXPECT_EQ(Part<Armature>("ani_reward1").movement(), "open");
    EXPECT_EQ(Wallet().gem, paid);
}

TEST(GameLevelView, TheWayToALevelsGarmentShowsThatLevelButDoesNotOpenIt) {
    OnLevelMap game("campaign");
    ASSERT_TRUE(OpenLevelMenu(game.player, kSpentLevel) && game.player.Touch(kViewLevels, "Image_recommend"));
    game.player.Run(1);
    // Asks for the way to level 7's reward from level 6's menu, so that the way leads to a level
    // other than the one that was open.
    Map().RefreshGetWay(kSpentLevel, Level(7).GetLevelReward());  // the level editor may name it there
    ASSERT_TRUE(game.player.TouchUntil(kViewShop, "Panel_get_way/Image_way",
                                       [] { return !Player::IsShown(kViewShop, "Panel_get_way"); }));
    ASSERT_TRUE(WaitForMap(game.player));
    // Level 7 is the second of chapter 2. Its menu is shown, but only the first house is open, so
    // Go must do nothing.
    EXPECT_EQ(Player::Read(kViewLevels, "Text_level_info"), "Level 2 - 2");
    EXPECT_EQ(Player::Read(kViewLevels, "Panel_level_menu/Text_title"), Level(7).GetLevelName());
    EXPECT_EQ(Player::Read(kViewLevels, "Panel_reward/Text_name"),
              Level(7).GetLevelReward()->static_cloth()->GetThemePartStr());
    EXPECT_EQ(Houses(), "o---------");
    EXPECT_FALSE(PressGo(game.player));
    EXPECT_TRUE(game.player.TouchUntil(kViewLevels, "Panel_level_menu/Panel_reward",
                                       [] { return Player::IsShown(kViewShop, "Panel_get_way"); }));
}

TEST(GameLevelView, HousesOpenByTheChapterShown) {
    OnLevelMap game("campaign");
    // One pass in chapter 2 makes the chapters differ: judged by chapter 2, the houses of chapter
    // 9 would show a second o.
    Level(6).set_cur_score_type(kScoreC);
    EXPECT_FALSE(PickChapter(game.player, 3)) << "the second isn't passed";
    EXPECT_TRUE(Part("ListView_chapters").ChildByTag(3)->ChildByName("Image_lock")->visible());
    ASSERT_TRUE(CloseMapMenu(game.player) && game.player.Touch(kViewLevels, "CheckBox_level_type_select"));
    ASSERT_EQ(ChapterShown(), 9);
    // LockUI closes all houses whatever the scores; UnlockUI has to work them out again for the
    // chapter on show.
    Map().LockUI();
    EXPECT_EQ(Houses(), "--------");
    Map().UnlockUI();
    EXPECT_EQ(Houses(), "o-------");
}

TEST(GameLevelView, WhoHasPassedEverythingPlaysOnAndMeetsOnlyTheClosedRoads) {
    OnLevelMap game("champion");
    EXPECT_EQ(ChapterShown(), 10);
    EXPECT_EQ(Houses(), "ooooooo");
    ASSERT_TRUE(game.player.Touch(kViewLevels, "CheckBox_level_type_select"));
    EXPECT_TRUE(Part<CheckBox>("CheckBox_level_type_select").selected()) << "no chapter is in progress";
    ASSERT_TRUE(PlayLevel(game.player, 70));

    EXPECT_FALSE(PickChapter(game.player, 8));
    ASSERT_TRUE(AnswerBox(game.player, "Image_ok") && PickChapter(game.player, 3));
    // Chapter 3 has seven levels, so index 7 is the house behind the last one. It answers with a
    // box, and the chapter stays.
    ASSERT_TRUE(TouchHouse(game.player, 7) && AnswerBox(game.player, "Image_ok"));
    EXPECT_EQ(ChapterShown(), 3);
}

TEST(GameLevelView, KnobPageAndGroundFollowEachOther) {
    OnLevelMap game("free");
    const Widget& knob = Part("Image_cur");
    const Vec2 left = Player::Middle(&Part("Image_start")), right = Player::Middle(&Part("Image_end"));
    // Six pages have five gaps between them, so one step is a fifth of the way.
    const Vec2 step = (right - left) / 5;
    const struct {
        float drag_to;  // in pages
        int page;
        // A drop between pages goes to the nearer one: 1.4 to page 1 and 2.6 to page 3. Beyond the
        // ends the knob stops at 5 or 0. Page 5 has no level, so its colour is given here.
        Color3 ground;
    } cases[] = {{1.4f, 1, Level(2).static_level()->level_color()},
                 {2.6f, 3, Level(4).static_level()->level_color()},
                 {6, 5, {68, 196, 237}},
                 {-1, 0, Level(1).static_level()->level_color()}};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.drag_to);
        game.player.Drag(Player::Middle(&knob), left + step * row.drag_to);
        game.player.Run(0.6f);
        EXPECT_EQ(Map().page_levels()->current_page(), row.page);
        // The knob must have moved from where it was dropped to the exact place of its page,
        // within one point.
        EXPECT_NEAR(Player::Middle(&knob).x, left.x + step.x * row.page, 1);
        EXPECT_TRUE(Part<Panel>("Panel_fg").fill_color() == row.ground);
    }
    // The other direction: swiping the pages has to take the knob along.
    ASSERT_TRUE(SwipeToPage(game.player, 2));
    EXPECT_NEAR(Player::Middle(&knob).x, left.x + step.x * 2, 1);
}

TEST(GameLevelView, TheLandscapeDriftsOnAndOnlyASuperChaptersGroundKeepsChanging) {
    OnLevelMap game("free");
    // Compares the colour 0.6 seconds apart without touching anything, so only a change that runs
    // by itself counts.
    const auto ground_changes = [&] {
        const Color3 before = Part<Panel>("Panel_fg").fill_color();
        game.player.Run(0.6f);
        return !(Part<Panel>("Panel_fg").fill_color() == before);
    };
    ASSERT_TRUE(PickChapter(game.player, 9));
    EXPECT_TRUE(ground_changes());
    EXPECT_EQ(Player::Read(kViewLevels, "Image_title/Text_name"), Map().chapter()->GetChapterName());
    EXPECT_EQ(Part<ImageBox>("Node_near/Image_bg").picture_name(),
              Map().chapter()->static_chapter()->scene_near_bg_res()->res_file());
    ASSERT_TRUE(PickChapter(game.player, 1));
    EXPECT_FALSE(ground_changes());

    Node& near = Part<Node>("Node_near");
    // Starts 10 points before the picture has gone by in full. After a second it would be at -10
    // minus the width; moved back by one width, it is at -10.
    near.SetPositionX(10 - Part("Node_near/Image_bg").content_size().width);
    game.player.Run(1);
    EXPECT_NEAR(near.position().x, -10, 1) << "20 points a second, and one picture back";
}

TEST(GameLevelView, TheLastTutorialInsistsOnANameAndLeadsThroughTheFirstLevel) {
    BlindGame game("step9");
    const auto is_name_asked = [] { return Player::IsShown(kViewPlayerInfo, "Panel_name"); };
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    ASSERT_TRUE(game.player.TouchUntil(kViewHomePage, "Particle_start_btn",
                                       [] { return Player::screen() != kScreenHomePage; }));
    ASSERT_TRUE(FollowHandToName(game.player));
    // The name panel can be closed without a name, but the tutorial must still get one before the
    // level goes on.
    game.player.TouchAt(kCorner);
    ASSERT_TRUE(game.player.WaitUntil([&] { return !is_name_asked(); }, 2));

    ASSERT_TRUE(FollowLevelTutor(game.player, "Mia"));
    EXPECT_EQ(User().GetPlayerInfo()->player_name(), "Mia");
    EXPECT_TRUE(User().IsPassTutor(9));
    EXPECT_TRUE(Level(1).IsHasScore());
}

TEST(GameLevelView, AChildWhoTouchesEverythingIsNeverStuck) {
    OnLevelMap game("campaign");
    // Fixed seeds make a failure repeatable. The three children share one game, so each starts
    // from what the one before has left behind.
    for (unsigned seed = 1; seed <= 3; ++seed) {
        RandomPlayer child(game.player, seed);
        child.Play(40);
        // First the child must find a way out by itself; then the map must still be reachable and
        // free.
        ASSERT_TRUE(child.FindWayHome()) << "seed " << seed << " is stuck on screen " << Player::screen();
        ASSERT_TRUE(GoToScreen(game.player, kScreenLevels) && WaitForMap(game.player)) << seed;
    }
}
