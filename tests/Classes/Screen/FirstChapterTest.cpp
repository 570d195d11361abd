/*
 * Plays a fresh save through the tutorials and levels 2 to 5, ending and restarting the game on
 * the way. At each ending a snapshot of her belongings is taken, the game is restarted, and the
 * snapshot must match once the home page shows.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <tuple>

#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/TutorialFlow.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "tests/support/LaunchedGame.h"

namespace {

using Player = ScriptedPlayer;

constexpr float kCoarseFrame = 0.1f;
constexpr int kLastLevel = 5, kBrokenOffLevel = 3;

bool HasBoughtHair() {
    ClothList::Clothes hair;
    User().GetClothList()->GetTypeUnlockClothes(kClothHair, hair);
    return std::ranges::any_of(hair, [](const ClothInfo* one) { return one->GetShopItemInfo()->is_new(); });
}

// What she would miss.
auto Belongings() {
    // The tuple holds copies, so the snapshot outlives the restart and can be compared with one
    // taken afterwards.
    return std::tuple{User().GetEconomyList()->user_economy().coin,
                      User().GetEconomyList()->user_economy().gem,
                      User().GetClothList()->GetUnlockClothesNumStr(),
                      User().GetDecorateList()->GetCollectNum(),
                      User().GetPlayerInfo()->player_name(),
                      User().GetPlayerInfo()->cloth_ids(),
                      User().user_tutor_step_id()};
}

// A failed ASSERT leaves only this helper, so callers wrap it in ASSERT_NO_FATAL_FAILURE to stop
// as well.
void EndAndStartAgain(BlindGame& game) {
    const auto before = Belongings();
    game.Restart();
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    EXPECT_EQ(Belongings(), before);
}

}  // namespace

TEST(FirstChapter, ANewPlayerReachesItsEndThoughTheGameIsEndedOnTheWay) {
    const struct {
        const char* moment;
        bool (*has_come)();
    } endings[] = {
        {"the shop's tutorials are over", [] { return User().IsCurTutor(kTutorShopping); }},
        {"her first garment is paid", HasBoughtHair},
        {"her name is given", [] { return User().GetPlayerInfo()->player_name() == kPupilsName; }},
    };
    BlindGame game("fresh", false, kCoarseFrame);
    Player& player = game.player;
    // One game runs through the rows, so they must stand in the order in which their moments come.
    for (const auto& [moment, has_come] : endings) {
        SCOPED_TRACE(moment);
        ASSERT_TRUE(FollowTutorialsUntil(player, has_come));
        ASSERT_NO_FATAL_FAILURE(EndAndStartAgain(game));
    }
    ASSERT_TRUE(FollowTutorials(player));

    // Level 1 is already passed within the tutorials; otherwise chapter 1 could not be complete
    // below.
    for (int level = 2; level <= kLastLevel; ++level) {
        SCOPED_TRACE(level);
        if (level == kBrokenOffLevel) {
            ASSERT_TRUE(OpenLevelMenu(player, level) && PressGo(player) && WaitForDressMenu(player));
            ASSERT_NO_FATAL_FAILURE(EndAndStartAgain(game));
        }
        ASSERT_TRUE(GoToScreen(player, kScreenLevels) && PlayLevel(player, level));
    }
    // Restarting first makes the last checks judge what was stored.
    ASSERT_NO_FATAL_FAILURE(EndAndStartAgain(game));
    EXPECT_TRUE(User().GetChapterList()->chapter(0)->IsAllLevelPass());
    EXPECT_TRUE(GoToScreen(player, kScreenLevels) && OpenLevelMenu(player, kLastLevel + 1))
        << "chapter 2 is open";
}
