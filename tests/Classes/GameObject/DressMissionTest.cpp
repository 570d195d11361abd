/*
 * Checks how a dress order judges an outfit: which slots it needs, what the clothes are worth, how
 * many stars that earns, and when the collection brings a special order. Tests pick an order from
 * the static table by its kind, activate it with a mode and a budget, put clothes on or take them
 * off, and read the result. Table ids count from 1 while the game's lists count from 0, so the
 * helpers take ids and subtract 1 at the border.
 */
#include <gtest/gtest.h>

#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "tests/support/SavedGame.h"

namespace {

// In the editor's mode, and on none of its screens, no view shows the objective.
class DressMissionTest : public testing::Test, public SavedGame {
protected:
    DressMissionTest() { runtime.set_cur_game_play_mode(kPlayEditor); }
    // The mode lives in the shared runtime and would otherwise carry over to the next test.
    ~DressMissionTest() override { runtime.set_cur_game_play_mode(kPlayNone); }

    // Takes the first row of the kind with enough parameters, or returns null. Tests use the
    // result unchecked, so the table has to hold such a row.
    GameDressMission* Order(EDressMissionSubType kind, size_t least_parms = 0) {
        for (const auto& [id, row] :
             StaticDressMissionTbl::SharedStaticDressMissionTbl()->static_dress_missions())
            if (row->sub_type() == kind && row->parms().size() >= least_parms)
                return orders.AddMission(id - 1);
        return nullptr;
    }
    static const StaticDressMission& RowOf(const GameDressMission* order) {
        return *order->mission_info()->static_dress_mission();
    }
    static const ClothInfo* Cloth(int id) { return user().GetClothList()->cloth(id - 1); }
    static EClothSubType SlotOf(int id) { return Cloth(id)->static_cloth()->cloth_type(); }
    // The coins that the garment's economy row produces, not what the shop charges for it.
    static int Worth(int id) {
        return Cloth(id)->GetShopItemInfo()->GetEconomyInfo()->GetProduce(kWealthCoin);
    }
    // Returns the first match in the slot, or 0. WearSome hands the result straight to Wear, which
    // would then look up index -1, so the tables have to hold a match.
    static int Find(EClothSubType slot, const std::function<bool(const StaticCloth&)>& wanted) {
        ClothList::Clothes clothes;
        user().GetClothList()->GetTypeClothes(slot, clothes);
        for (const ClothInfo* cloth : clothes)
            if (wanted(*cloth->static_cloth())) return cloth->static_cloth()->id();
        return 0;
    }
    // Finds the slot from the garment itself and returns the id, so that calls can be nested.
    static int Wear(GameDressMission* order, int id) {
        order->DressUpCloth(SlotOf(id), id - 1);
        return id;
    }
    // With in_theme off it picks a garment that misses the order's theme, for tests where just the
    // slot matters.
    static int WearSome(GameDressMission* order, EClothSubType slot, bool in_theme = true) {
        return Wear(order, Find(slot, [&](const auto& row) {
                        return (row.theme_type() == RowOf(order).theme()) == in_theme;
                    }));
    }

    RuntimeInfo& runtime = *RuntimeInfo::SharedRuntimeInfo();
    DressMissionCollection& orders = *RuntimeInfo::SharedDressMissionCollection();
};

// Limits are 40, 80 and 120 percent of the budget, each still within the lower band: of 3500, 1400
// gives one star, 2800 two, 4200 three. Above 120 percent there are none. A budget of 0 gives one
// star for spending nothing and none for a single coin.
TEST_F(DressMissionTest, StarsFollowTheShareOfTheBudgetToTheLastCoin) {
    GameDressMission* order = Order(kDressBasic);
    const struct {
        int budget, spent, stars;
    } cases[] = {{100, 0, 1},     {100, 40, 1},    {100, 41, 2},  {100, 80, 2},
                 {100, 81, 3},    {100, 120, 3},   {100, 121, 0}, {3500, 1400, 1},
                 {3500, 2800, 2}, {3500, 4200, 3}, {0, 0, 1},     {0, 1, 0}};
    for (const auto& row : cases) {
        order->ActiveMission(kDressModeGuest, row.budget);
        order->set_cur_mission_objective(row.spent);
        EXPECT_EQ(order->GetStarsNum(), row.stars) << row.spent << " of " << row.budget;
        EXPECT_EQ(order->IsMissionSuccess(), row.stars > 0);
    }
    // The last row left a budget of 0, which has to give 0 percent and not a division by zero.
    EXPECT_EQ(order->GetCurMissionObjectPrecent(), 0);
    // With so wide a budget, overspending is hardly what takes the stars; the dress was picked for
    // missing the theme.
    order->ActiveMission(kDressModeGuest, 100000);
    WearSome(order, kClothDress, false);
    EXPECT_EQ(order->GetStarsNum(), 0);
}

// A dress stands for top and bottom together. One missing slot is named at a time, in the order
// top, bottom, shoes: an empty outfit asks for a top first.
TEST_F(DressMissionTest, AnOutfitNeedsShoesAndADressOrTwoPieces) {
    const struct {
        std::vector<EClothSubType> worn;
        EClothSubType missing;
    } cases[] = {{{}, kClothTop},
                 {{kClothTop, kClothShoes}, kClothBottom},
                 {{kClothTop, kClothBottom}, kClothShoes},
                 {{kClothDress}, kClothShoes},
                 {{kClothDress, kClothShoes}, kClothNone},
                 {{kClothTop, kClothBottom, kClothShoes}, kClothNone}};
    GameDressMission* order = Order(kDressBasic);
    for (const auto& row : cases) {
        // One order serves all rows, so the clothes of the row before have to come off.
        order->ResetMission();
        for (const EClothSubType slot : row.worn)
            WearSome(order, slot, false);
        // kClothNone marks a complete outfit, where the tip is the bare opening words.
        const bool complete = row.missing == kClothNone;
        EXPECT_EQ(order->IsMissionComplete(), complete);
        EXPECT_EQ(order->GetCompleteTips(),
                  "Still missing: " + (complete ? "" : TextOf(kStringPart + row.missing)));
    }
    EXPECT_FALSE(order->IsClothTypeLimit(kClothBag));
    EXPECT_EQ(order->GetClothDefaultSubType(), kClothDress);
    EXPECT_EQ(order->GetAccDefaultSubType(), kClothHeadOrnament);
}

TEST_F(DressMissionTest, TheValueFollowsTheOutfitAndSparesTheCustomersOwnClothes) {
    GameDressMission* order = Order(kDressBasic);
    order->ActiveMission(kDressModeGuest, 1500);
    // Shoes go on first, yet the ids below come back with the dress in front: the order of
    // dressing doesn't decide the list.
    const int shoes = WearSome(order, kClothShoes), dress = WearSome(order, kClothDress);
    EXPECT_EQ(order->cur_mission_objective(), Worth(shoes) + Worth(dress));
    std::vector<int> ids;
    // Ids are appended to the vector. The call with 1 adds the dress alone, the one with 0 adds
    // both, hence dress, dress, shoes.
    order->GetClothIds(ids, 1);
    order->GetClothIds(ids, 0);
    EXPECT_EQ(ids, (std::vector{dress, dress, shoes}));

    order->DressDownCloth(kClothDress, 0);
    EXPECT_EQ(order->cur_mission_objective(), Worth(shoes));
    // The customer now owns the very shoes she wears, so counting afresh leaves nothing to pay.
    RuntimeInfo::SharedRoleCollection()->game_editor()->UpdateRoleClothInfo(
        kClothShoes, user().GetClothList()->cloth(shoes - 1));
    EXPECT_EQ(order->GetMissionObjective(), 0);

    // The same 1200 is written three ways: without a budget in the editor, with digits grouped for
    // a guest, and plain for a level.
    order->set_cur_mission_objective(1200);
    EXPECT_EQ(order->GetCurMissionObjectiveStr(), "1,200 / ");
    runtime.set_cur_game_play_mode(kPlayGuest);
    EXPECT_EQ(order->GetCurMissionObjectiveStr(), "1,200 / 1,500");
    order->set_mission_mode_type(kDressModeLevel);
    EXPECT_EQ(order->GetCurMissionObjectiveStr(), "1200/1500");
}

TEST_F(DressMissionTest, AnOrderOfSlotsAllowsAndNeedsJustThose) {
    GameDressMission* order = Order(kDressSlots, 2);
    const StaticDressMission& row = RowOf(order);
    // A slot is closed exactly when the row doesn't list it.
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        EXPECT_NE(order->IsClothTypeLimit(slot), row.exist_parm(slot));
    EXPECT_EQ(order->GetTutor2ndClothSubType(), row.parm(1));
    // The order has to stay incomplete up to the last listed slot, so the check comes before each
    // garment.
    for (const EClothSubType slot : row.parms()) {
        EXPECT_FALSE(order->IsMissionComplete());
        WearSome(order, slot, false);
    }
    EXPECT_TRUE(order->IsMissionComplete());
}

TEST_F(DressMissionTest, ASpecialOrderWantsTheVeryGarmentAtAnyPrice) {
    GameDressMission* order = Order(kDressSpecialClothes, 2);
    // Against a budget of 1 any real price is far beyond 120 percent, so stars can't come from the
    // share.
    order->ActiveMission(kDressModeGuest, 1);
    int worth = 0;
    // Fills the listed slots with other garments than the listed ones. That completes the outfit
    // and costs its worth, but earns nothing.
    for (const int listed : RowOf(order).parms())
        worth +=
            Worth(Wear(order, Find(SlotOf(listed), [&](const auto& row) { return row.id() != listed; })));
    EXPECT_EQ(order->cur_mission_objective(), worth);
    EXPECT_TRUE(order->IsMissionComplete());
    EXPECT_EQ(order->GetStarsNum(), 0);
    // One of the listed garments is enough for three stars, whatever the budget says.
    Wear(order, RowOf(order).parm(0));
    EXPECT_EQ(order->GetStarsNum(), 3);

    // She pays for the slots that she has asked for, even if she came in that garment, and for no other.
    const int wanted = RowOf(order).parm(0);
    RuntimeInfo::SharedRoleCollection()->game_editor()->UpdateRoleClothInfo(
        SlotOf(wanted), user().GetClothList()->cloth(wanted - 1));
    // Socks are closed in this order, so those put on next must not add to the sum.
    ASSERT_TRUE(order->IsClothTypeLimit(kClothSocks));
    WearSome(order, kClothSocks, false);
    // With the second listed slot empty, the wanted garment is all that is left to pay for.
    order->DressDownCloth(SlotOf(RowOf(order).parm(1)), 0);
    EXPECT_EQ(order->cur_mission_objective(), Worth(wanted));
    order->DressDownCloth(SlotOf(wanted), 0);
    EXPECT_EQ(order->cur_mission_objective(), 0);
}

// In level mode the objective is a score and not a sum of coins: the garment's score for the theme
// times the level's factor.
TEST_F(DressMissionTest, ALevelScoresByThemeAndRecommendationAndPassesFromC) {
    const LevelInfo* level = user().GetLevelList()->level(0);
    runtime.set_cur_enter_level_id(1);
    GameDressMission* order = Order(kDressBasic);
    order->ActiveMission(kDressModeLevel, 1);
    // Tries ids upwards from 1; the ASSERT ends the search if the clothes run out first.
    int recommended = 1;
    while (!level->IsRecommend(recommended))
        ASSERT_TRUE(Cloth(++recommended));
    Wear(order, recommended);
    EXPECT_EQ(order->cur_mission_objective(),
              Cloth(recommended)->GetScore(RowOf(order).theme(), true) * level->static_level()->score_parm());

    // Finds the lowest score that is no longer an F, then checks both sides of that border.
    int least = 0;
    while (level->CheckResult(least) == kScoreF)
        ++least;
    for (const int score : {least - 1, least}) {
        order->set_cur_mission_objective(score);
        EXPECT_EQ(order->IsMissionSuccess(), score == least);
    }
}

// An order is due at the 6th result of three stars, the 9th of two or the 12th of one; results
// without stars don't count. Each kind keeps its own count and the others in between don't reset
// it: after 5, 8, 11 and 20 results, one more of any counted kind is enough.
TEST_F(DressMissionTest, ARunOfOneKindOfStarsBringsASpecialOrderAfterTheTutorials) {
    const auto record = [&](int stars, int times) {
        while (times-- > 0)
            orders.RecordSpacialMissionCheckTypes(stars);
    };
    for (const int last : {1, 2, 3}) {
        orders.ResetSpacialMissionCheckTypes();
        record(3, 5), record(2, 8), record(1, 11), record(0, 20);
        EXPECT_FALSE(orders.CheckSpacialMissionForType());
        record(last, 1);
        EXPECT_TRUE(orders.CheckSpacialMissionForType());
    }
    // The counts are full here, but the tutorials aren't passed yet.
    EXPECT_EQ(orders.CheckHardMission(), kNoDressMission);
    while (!user().IsPassTutor(8))
        user().TutorStep();
    user().GetManagermentList()->UpdateSpacialMissionComplete(0);
    const EDressMissionType first = orders.CheckHardMission();
    // The type counts from 0 and the mission id from 1.
    EXPECT_EQ(first + 1, user().GetManagermentList()->management_spacial(0)->GetNextMissionId());

    // Once a guest is on her way the same counts don't call for another order.
    RuntimeInfo::SharedRoleCollection()->management_collection()->GuestComing(false);
    EXPECT_FALSE(orders.CheckSpacialMissionForType());
    EXPECT_GT(orders.GetSpecialMissionForAllClothes(), first);  // hers is in the shop
}

TEST_F(DressMissionTest, ARemovedOrderIsNotCurrentAndRemovingItAgainIsHarmless) {
    // The handle keeps the order alive after its removal. A count of 1 at the end means that the
    // collection let go, and that the second removal took nothing from this handle.
    const engine::Retained<GameDressMission> order = Order(kDressSlots);
    orders.set_current_game_mission(order);
    Step();
    orders.RemoveMission(nullptr);
    EXPECT_EQ(orders.current_game_mission(), order.get());
    orders.RemoveMission(order);
    orders.RemoveMission(order);
    EXPECT_EQ(orders.current_game_mission(), nullptr);
    EXPECT_EQ(order->reference_count(), 1);
}

}  // namespace
