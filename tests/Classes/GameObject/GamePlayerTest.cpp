/*
 * Plays the launched game without a picture and checks the player's figure: how she is carried
 * between holders, when clothes and make-up count as changed or saved, how levels start and are
 * swept, and which hint floats over her head. Some tests call her methods directly through
 * WithPlayer, while others walk through the screens as a user would. What is saved is read back
 * through User(), in places after a restart. Her state therefore lives in three places that the
 * tests compare: the figure, the saved record and, during a level, the current mission.
 */
#include "Implementary/GameObject/Role/GamePlayer.h"

#include <gtest/gtest.h>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "engine/anim/Armature.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

// The sample's garments come in sets of one a slot.
int Garment(EClothSubType slot, int set) {
    // Ids start at 1: slot 0 of set 0 is id 1, and the next set begins kClothSlotCount later.
    // Calls that take a list index instead need this id minus 1.
    return set * kClothSlotCount + slot + 1;
}

// The player in her saved outfit, on a node of the home page.
class WithPlayer : public BlindGame {
public:
    explicit WithPlayer(const std::string& save = "free") : BlindGame(save) {
        // The home page has to be up first, because NewHolder hangs its node on the current scene.
        EXPECT_TRUE(player.WaitForScreen(kScreenHomePage));
        girl = HoldPlayer(NewHolder(), kPlayerInRoom);
    }

    static Node* NewHolder() {
        Node* holder = Node::Create();
        ScreenManager::SharedSceneManager()->current_scene()->AddChild(holder);
        return holder;
    }
    // An id of 0 empties the slot. This changes what she wears, not what is saved; SavePlayerCloth
    // does that.
    void Wear(EClothSubType slot, int id) { girl->UpdateAniForRoleCloth(girl->spine_ani(), slot, id); }

    GamePlayer* girl;
};

struct Bubble {
    explicit Bubble(GamePlayer& girl) {
        text->SetName("Text_tips");
        node->AddChild(text);
        school->SetName("ani_tips");
        // The children already have their names and places when she is given the node.
        girl.set_node_tips(node);
    }

    Node* node = WithPlayer::NewHolder();
    Text* text = MakeAutoreleased<Text>();
    // The initializer uses node, so it must stay declared after it.
    Armature* school = Common::SharedAnimationTools()->AddAnimation(212, node);
};

}  // namespace

TEST(GamePlayer, IsCarriedToTheNextHolderInItsSizeAndBuiltAnewWhereSheWasNotLetGo) {
    WithPlayer game;
    game.girl->EnterShopping();
    const Weak<Node> first = game.girl->node();
    // Letting go before the next hold is what keeps the skeleton: the new holder gets the same
    // node, only scaled to 1.4.
    ReleasePlayer();
    game.player.Step();
    HoldPlayer(game.NewHolder(), kPlayerInMakeover);
    EXPECT_EQ(game.girl->node(), first.get());
    EXPECT_FLOAT_EQ(first->scale(), 1.4f);

    // This time nothing was released, so the old node ends with the next step and a new one is
    // built. The shopping state belongs to her, not to the node, and survives.
    HoldPlayer(game.NewHolder(), kPlayerInClothShop);
    game.player.Step();
    EXPECT_FALSE(first);
    EXPECT_FLOAT_EQ(game.girl->node()->scale(), 0.65f);
    EXPECT_TRUE(game.girl->is_state_shopping());
}

TEST(GamePlayer, AnOutfitNeedsADressOrBothHalvesAndIsHersOnceSaved) {
    WithPlayer game;
    EXPECT_FALSE(game.girl->IsPlayerClothChange());
    game.girl->UpdatePlayerCloth(0, kClothNone);
    EXPECT_FALSE(game.girl->IsPlayerClothChange()) << "a preview takes off the pictures alone";

    const struct {
        bool top, bottom, dress, allowed;
    } cases[] = {{true, false, false, false},
                 {false, true, false, false},
                 {true, true, false, true},
                 {false, false, true, true}};
    // The rows run in order on the same figure, so the last one leaves her in the dress alone.
    // That is the outfit saved below.
    for (const auto& row : cases) {
        game.Wear(kClothTop, row.top ? Garment(kClothTop, 2) : 0);
        game.Wear(kClothBottom, row.bottom ? Garment(kClothBottom, 2) : 0);
        game.Wear(kClothDress, row.dress ? Garment(kClothDress, 2) : 0);
        // The address difference gives the index of the failing row.
        EXPECT_EQ(game.girl->IsPlayerClothAllowed(), row.allowed) << &row - cases;
    }
    EXPECT_TRUE(game.girl->IsPlayerClothChange());
    game.girl->SavePlayerCloth();
    EXPECT_EQ(User().GetDayWorkList()->day_work_info(0)->progress(), 1);

    // After the restart the test reads User() alone, since the girl pointer was taken before it.
    game.Restart();
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    EXPECT_EQ(User().GetPlayerInfo()->cloth_ids()[kClothDress], Garment(kClothDress, 2));
    EXPECT_EQ(User().GetPlayerInfo()->cloth_ids()[kClothTop], 0);
}

// The heads-up display saves what she wears whenever a screen opens.
TEST(GamePlayer, NoScreenSavesAMakeUpThatSheHasNotChosen) {
    BlindGame game("walk");
    // The lambda returns a copy, so the values kept in first and chosen do not change with the
    // record.
    const auto saved = [] { return User().GetPlayerInfo()->makeover_ids(); };
    const auto try_on = [&] {
        return OpenMakeupHandle(game.player) && TryMakeup(game.player, kMakeoverMouth, 2);
    };
    ASSERT_TRUE(GoToScreen(game.player, kScreenMakeover));
    const auto first = saved();
    ASSERT_TRUE(try_on());
    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    EXPECT_EQ(saved(), first) << "only tried on";

    ASSERT_TRUE(GoToScreen(game.player, kScreenMakeover) && try_on());
    // Pressing the button is retried until the saved ids differ, which shows that the choice
    // itself is what saves them.
    ASSERT_TRUE(game.player.TouchUntil(kViewMakeover, "Image_ok", [&] { return saved() != first; }));
    const auto chosen = saved();
    game.Restart();
    ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop));  // the first screen to build her
    EXPECT_EQ(saved(), chosen);

    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    // The tone is changed in the record alone; opening the makeover screen brings the saved body
    // make-up in line with it.
    User().GetPlayerInfo()->SetPlayerComplexion(2);
    ASSERT_TRUE(GoToScreen(game.player, kScreenMakeover));
    EXPECT_EQ(User().GetPlayerInfo()->GetMakeoverInfo(kMakeoverBody)->GetSubTypeIndex(), 2);
}

TEST(GamePlayer, HerSkinToneAndHerBodysMakeUpFollowEachOther) {
    WithPlayer game;
    PlayerInfo& saved = *User().GetPlayerInfo();
    saved.SetPlayerComplexion(2);
    game.girl->UpdatePlayerComplexion();
    EXPECT_EQ(saved.GetMakeoverInfo(kMakeoverBody)->GetSubTypeIndex(), 2);
    EXPECT_FALSE(game.girl->IsPlayerMakeoverChange());

    // The argument is not the tone itself: the tone taken over from this make-up afterwards is 1.
    game.girl->UpdatePlayerMakeover(2);
    EXPECT_TRUE(game.girl->IsPlayerComplexionChange());
    game.girl->UpdatePlayerComplexionFromMakeover();
    EXPECT_EQ(saved.cur_player_complexion_type(), 1);

    // Without any body make-up there is no tone to compare, so this does not count as a change.
    game.girl->UpdateAniForRoleMakeover(game.girl->spine_ani(), kMakeoverBody, 0);
    EXPECT_FALSE(game.girl->IsPlayerComplexionChange());
}

TEST(GamePlayer, StartsALevelInItsOutfitWithHerOwnHair) {
    WithPlayer game;
    game.Wear(kClothHair, Garment(kClothHair, 3));
    game.Wear(kClothGlasses, Garment(kClothGlasses, 3));
    game.girl->SavePlayerCloth();
    ViewManager::SharedLayoutManager()->AddLayout(kViewMenu);
    RuntimeInfo::SharedRuntimeInfo()->set_cur_enter_level_id(1);
    game.girl->EnterTravel();
    // The level id is passed in a second call, once she is in the travel state.
    game.girl->EnterTravel(1);
    game.girl->TravelStart();
    // The level takes her hair over from the saved outfit but not the glasses, and this start
    // counts as unchanged.
    EXPECT_EQ(game.girl->GetRoleClothInfo(kClothHair)->static_cloth()->id(), Garment(kClothHair, 3));
    EXPECT_FALSE(game.girl->GetRoleClothInfo(kClothGlasses));
    EXPECT_FALSE(game.girl->IsTravelClothChange());

    GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    // DressUpCloth takes a list index, hence the id minus 1. Choosing the hair she already has is
    // no change; set 4 is.
    order->DressUpCloth(kClothHair, Garment(kClothHair, 3) - 1);
    EXPECT_FALSE(game.girl->IsTravelClothChange());
    order->DressUpCloth(kClothHair, Garment(kClothHair, 4) - 1);
    EXPECT_TRUE(game.girl->IsTravelClothChange());
    game.girl->ResetTravelCloth();
    EXPECT_FALSE(game.girl->IsTravelClothChange());
}

TEST(GamePlayer, ALevelWithoutAnAttemptDoesNotBegin) {
    WithPlayer game("campaign");
    game.girl->EnterTravel();
    // The expected failure has to be announced before the call that causes it.
    game.ExpectFailedCheck("PlayerTravel");
    game.girl->EnterTravel(6);
    EXPECT_FALSE(game.girl->cur_level_info());
    // With no current level, the rest of the level's calls must do nothing, and she stays in the
    // travel state.
    game.girl->TravelStart();
    game.girl->TravelComplete();
    game.girl->TravelSuccess();
    EXPECT_TRUE(game.girl->is_state_travel_active());
}

TEST(GamePlayer, ASweepNeedsAPassAndTheAttempts) {
    WithPlayer game("campaign");
    ViewManager::SharedLayoutManager()->AddLayout(kViewShop);
    const int coins = User().GetEconomyList()->user_economy().coin;
    EXPECT_FALSE(game.girl->TravelClearNum(7, 1, nullptr));
    // Level 3 has two attempts left: three sweeps are refused as a whole and use up none, while
    // two succeed and leave 0.
    EXPECT_FALSE(game.girl->TravelClearNum(3, 3, nullptr));
    EXPECT_TRUE(game.girl->TravelClearNum(3, 2, nullptr));
    // Levels are listed from 0, so level 3 is at index 2.
    const LevelInfo& level = *User().GetLevelList()->level(2);
    EXPECT_EQ(level.cur_day_num(), 0);
    // The coins are compared with the amount from before the refused sweeps, so those must not
    // have paid anything.
    EXPECT_EQ(User().GetEconomyList()->user_economy().coin, coins + 2 * level.GetLevelCoin());
    EXPECT_EQ(User().GetPlayerInfo()->cur_player_exp(), 2 * level.GetLevelExp());
}

TEST(GamePlayer, HerHintFollowsTheDaysTasksAndTheCustomers) {
    // These two mark rows without a text. Real text ids are above 0, so the search loop below is
    // skipped for both.
    constexpr EStringId kSchool = 0, kNothing = -1;
    const struct {
        int customers;
        std::vector<EDayWorkType> done;
        EStringId first, last;
    } cases[] = {{0, {}, 989, 993}, {0, {0}, kSchool, 0}, {0, {0, 4}, 997, 999}, {0, {0, 3, 4}, kSchool, 0},
                 {1, {}, 989, 993}, {1, {0}, 997, 999},   {1, {0, 3}, 994, 994}, {2, {0}, 995, 995},
                 {3, {}, 996, 996}, {4, {}, kNothing, 0}};
    WithPlayer game;
    const Bubble bubble(*game.girl);
    ManagementCollection* shop = RuntimeInfo::SharedRoleCollection()->management_collection();
    ASSERT_EQ(shop->GetGuestNum(), 0);
    for (const auto& row : cases) {
        SCOPED_TRACE(&row - cases);
        // Customers are added one at a time and not taken away, so the rows must be sorted by
        // their number and rise by at most one.
        if (shop->GetGuestNum() < row.customers) shop->GuestComing(true);
        for (const EDayWorkType task : {0, 3, 4})
            User().GetDayWorkList()->day_work_info(task)->SetProgress(std::ranges::count(row.done, task) *
                                                                      99);
        game.girl->StartTips();
        game.player.Run(0.3f);

        EXPECT_EQ(bubble.node->visible(), row.first != kNothing);
        EXPECT_EQ(bubble.school->visible(), row.first == kSchool);
        bool says_one = false;
        // A hint may be any text from first to last, so one match in that range is enough.
        for (EStringId id = row.first; id > 0 && id <= row.last; ++id)
            says_one |= bubble.text->visible() && bubble.text->text() == TextOf(id);
        EXPECT_EQ(says_one, row.first > 0);
    }
}

TEST(GamePlayer, TheSchoolOverHerHeadLeadsToTheCourses) {
    WithPlayer game;
    // With this task done and no customer there, the hint is the school and not a text.
    User().GetDayWorkList()->day_work_info(kDayWorkDress)->SetProgress(1);
    GuestRecords().ResetManagementTimeInfo();  // nobody comes yet
    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray));
    game.player.Run(0.2f);
    ASSERT_TRUE(game.player.Touch(kViewTessaray, "Image_decoration"));
    game.player.Run(1);
    EXPECT_FALSE(HudShows("Image_work")) << "it makes room for the decorations";
    // Touching the school opens the courses and also brings back the button that the decorations
    // had hidden.
    EXPECT_TRUE(game.player.TouchUntil(kViewTessaray, "ani_tips", [] { return HudShows("Panel_training"); }));
    EXPECT_TRUE(HudShows("Image_work"));
}

TEST(GamePlayer, HerHintRestsAndComesAgainInTheSameWords) {
    WithPlayer game;
    const Bubble bubble(*game.girl);
    game.girl->StartTips();
    const std::string words = bubble.text->text();
    // The hint is still there after 20 seconds, gone at 35 and back at 36, so the pause between
    // two showings lies around the 35 second mark.
    game.player.Run(20);
    EXPECT_TRUE(bubble.node->visible());
    game.player.Run(15);
    EXPECT_FALSE(bubble.node->visible());
    game.player.Run(1);
    EXPECT_TRUE(bubble.node->visible());
    EXPECT_EQ(bubble.text->text(), words);
}
