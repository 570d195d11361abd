/*
 * Checks the weighted draws: the entry with the highest weight wins, pays for it with weight, and
 * is refilled once the weights fall below their minimum. Two tests load a small table of their own
 * to make the sequence exact, and the last one draws customers from the game's own table.
 * Initialize must follow Load, because it builds the list from the rows.
 */
#include "Implementary/Data/Dynamic/RandomList.h"

#include <gmock/gmock.h>

#include <map>

#include "tests/support/SavedGame.h"

namespace {

// Two draws of one group: one is used up in steps of 30, the other in steps of 60.
constexpr char kRows[] = R"([
    {"ClassID":1,"Name":"a","Group":2,"WeightMin":0,"WeightMax":100,"WeightConsume":30,"WeightDefault":100},
    {"ClassID":2,"Name":"b","Group":2,"WeightMin":0,"WeightMax":100,"WeightConsume":60,"WeightDefault":100}])";

}  // namespace

TEST(RandomList, TheHighestWeightWinsAndTheFirstOfEquals) {
    SavedGame game;
    engine::Files::Get().Write(game.folder() + "rows.json", kRows);
    ASSERT_TRUE(GameRandomTbl::SharedGameRandomTbl()->Load("rows.json"));
    RandomList& draws = *game.user().GetRandomList();
    draws.Initialize();
    EXPECT_EQ(game.record(kRecordRandoms), "missing");  // as long as nothing was drawn
    // The weights go from 100/100 to 70/100, 70/40, 40/40, 10/40 and 10/-20. The third of these is
    // a tie, which the first id wins. The best weight is then 10, still above the minimum of 0, so
    // the adjustment that follows does nothing.
    for (const int winner : {0, 1, 0, 0, 1})
        EXPECT_EQ(draws.GetUseRandomIndex({1, 2}), winner);
    EXPECT_EQ(game.record(kRecordRandoms), "[{1,10}.{2,-20}]");
    EXPECT_FALSE(draws.AdjustRandomsWeight({1, 2}));
    EXPECT_EQ(draws.GetUseRandomIndex({1, 2}), 0);

    // Even the best is below its minimum now: both rise by what it lacks.
    EXPECT_TRUE(draws.AdjustRandomsWeight({1, 2}));
    EXPECT_EQ(game.record(kRecordRandoms), "[{1,100}.{2,100}]");
    draws.random_info(1)->Use();
    std::vector<int> ids{1, 2};
    game.ExpectFailedCheck("random_info");
    EXPECT_EQ(draws.GetUseRandomIndex({0, 999}), -1);
    draws.Clear();
    // Reading the record again gives 100 - 30 = 70, which shows that Use stores the weight itself.
    draws.Initialize();
    EXPECT_EQ(draws.random_info(1)->dynamic_weight(), 70);
}

TEST(RandomInfo, CountsHowOftenItHadToBeRefilled) {
    SavedGame game;
    engine::Files::Get().Write(game.folder() + "rows.json", kRows);
    ASSERT_TRUE(GameRandomTbl::SharedGameRandomTbl()->Load("rows.json"));
    game.user().GetRandomList()->Initialize();
    RandomInfo& draw = *game.user().GetRandomList()->random_info(1);
    // Three uses lead to 70, 40 and 10. The fourth would leave -20, below the minimum, and refills
    // to 100, so eight more uses contain two refills.
    for (const bool refilled : {false, false, false, true})
        EXPECT_EQ(draw.UseAndAdjust(), refilled);
    EXPECT_EQ(draw.dynamic_weight(), 100);
    EXPECT_EQ(draw.UseAndAdjustForTimes(8), 2);
    EXPECT_EQ(draw.UseAndAdjustForTimes(0), 0);
}

TEST(RandomList, EveryCustomerComesAboutAsOftenAsItsWeightSays) {
    SavedGame game;
    RandomList& draws = *game.user().GetRandomList();
    const std::vector<int> everybody{1, 2, 3, 4, 5, 6, 7, 8, 9};
    std::map<int, int> visits;
    for (int i = 0; i < 900; ++i) {
        ++visits[draws.GetGroupMaxWeightRandom(kRandomManagement, everybody)];
        draws.AdjustGroupWeight(kRandomManagement);
    }
    EXPECT_EQ(visits.size(), everybody.size());
    for (const auto& [id, count] : visits)
        EXPECT_GT(count, 20) << "customer " << id;
    EXPECT_EQ(draws.GetGroupMaxWeightRandom(kRandomManagement, {}), -1);

    // Sorted by weight, the first of them are used.
    std::vector<int> ids = everybody;
    // Customer ids begin at 1, the indexes of the normal customers at 0.
    const auto weight = [&](int id) {
        const ManagementInfo* guest = game.user().GetManagermentList()->management_normal(id - 1);
        return draws.random_info(guest->static_management()->random_id())->dynamic_weight();
    };
    draws.CountGroupRandomForDescending(kRandomManagement, ids, 0);
    EXPECT_TRUE(std::ranges::is_sorted(ids, std::ranges::greater(), weight));
    const int before = weight(ids[0]);
    // A count above the nine ids uses them all, so even the last, which had the highest weight,
    // falls below it.
    draws.CountGroupRandomForIncreasing(kRandomManagement, ids, 99);
    EXPECT_LT(weight(ids.back()), before);
}
