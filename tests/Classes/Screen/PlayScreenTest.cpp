/*
 * Plays the dress-up screen from outside: a scripted player touches widgets by name, lets game
 * time pass, and compares what the menu, story, result and message box views show with the state
 * behind Dressing and UserInfo. A run goes from the tessaray or the level map through a story to
 * the dress menu, then to the hand-in, the result and the way out. Each test starts its own game
 * from a named save, so wallet and wardrobe begin afresh. Steps that later lines build on stand in
 * ASSERT_TRUE, chained with && so that a chain stops at its first failure.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <functional>
#include <set>

#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/OutfitChoice.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/Game/GameResult.h"
#include "Implementary/Screen/Play/SnapshotView.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

// The place decides which customer is accepted. The tests expect one fixed wording when a special
// one is disappointed, while a regular one may use any of three.
constexpr ETessarayGuestPosType kRegular = kGuestLeft, kSpecial = kGuestMiddle;

bool InMenu(const std::string& names) {
    return Player::IsShown(kViewMenu, names);
}

// Reads whether the button is enabled, not whether it is visible, since it can be shown while it
// refuses. The menu has to be loaded, as the node is used at once.
bool IsOkAllowed() {
    return As<Widget>(Player::Find(kViewMenu, "Image_ok"))->enabled();
}

// Judged by where the middle of the list lies, because a list that has slid out of the screen
// counts as closed even if its node is still visible.
bool IsListOpen() {
    return Player::IsOnScreen(Player::Middle(Player::Find(kViewMenu, "ListView_submenu")));
}

bool Comes(Player& player, EViewId view, const char* names) {
    return player.WaitUntil([=] { return Player::IsShown(view, names); });
}

// Hands back a copy, so a test can keep it while she goes shopping and compare it with the order
// as it is afterwards. The comparison also covers the sequence of the ids.
std::vector<int> Chosen() {
    std::vector<int> ids;
    Dressing::order()->GetClothIds(ids);
    return ids;
}

// What the tests call stamps is booked as kWealthGem.
int Stamps() {
    return UserInfo::SharedUserInfo()->GetEconomyList()->GetRecordUserEconomy(kWealthGem);
}

// Adds the routes that several tests share. Each route returns false at the first step that fails,
// so one ASSERT_TRUE around it is enough.
struct Game : BlindGame {
    using BlindGame::BlindGame;

    bool DressHerself() {
        return GoToScreen(player, kScreenTessaray) && ChooseOwnDressing(player) && WaitForDressMenu(player);
    }
    // Stops once the customer is taken, so that her story can still be read; Serve goes on until
    // the dress menu is up.
    bool Accept(ETessarayGuestPosType place) {
        return GoToScreen(player, kScreenTessaray) && AcceptCustomer(player, place);
    }
    bool Serve(ETessarayGuestPosType place) { return Accept(place) && WaitForDressMenu(player); }
    // Ends with the press on go. The story and the dress menu are left to the caller, who may want
    // to look at them.
    bool StartLevel(int level) {
        return GoToScreen(player, kScreenLevels) && WaitForMap(player) && OpenLevelMenu(player, level) &&
               PressGo(player);
    }
    // Needs the shopping button, which is hidden while she dresses for herself, so this works only
    // with a customer or in a level.
    bool GoShoppingAndBack() {
        return player.Touch(kViewMenu, "Image_shopping") && player.WaitForScreen(kScreenClothShop) &&
               GoToScreen(player, kScreenPlay) && WaitForDressMenu(player);
    }
    // Sends a single phase for one finger and lets the game take a step to handle it. A press
    // needs a later kEnded with the same id. The place is worked out at each call, so a release
    // follows a node that has moved since.
    void Finger(TouchPhase phase, const Node* node, int id) {
        Touch(phase, Player::Middle(node), id);
        player.Step();
    }
};

}  // namespace

// Tries three ways out of a changed outfit: reset, leaving by the back key, and OK. Only what was
// kept by OK may be found again after a restart.
TEST(PlayScreen, HerOwnOutfitIsKeptByOkAlone) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.DressHerself());
    EXPECT_FALSE(IsOkAllowed());
    EXPECT_FALSE(InMenu("Image_reset") || InMenu("Node_title") || InMenu("Image_shopping"));
    // Taken before she changes anything: the same suggestion is expected after she has left by the
    // back key, and the same position in the list after the restart.
    const int other_dress = OutfitFor(Taste::kPleasing).front().position;

    // Position -1 is the cell that takes a garment off. She has then changed something, which
    // brings the reset button, but lacks a top, which keeps OK barred until a dress covers for it.
    ASSERT_TRUE(Wear(player, kClothTop, -1));
    EXPECT_TRUE(InMenu("Image_reset"));
    EXPECT_FALSE(FindView<GameContent>(kViewContent)->node_role().IsInitialPos()) << "she makes room";
    EXPECT_FALSE(IsOkAllowed()) << "changed, but not dressed";
    ASSERT_TRUE(Wear(player, kClothDress, other_dress));
    EXPECT_TRUE(player.WaitUntil(IsOkAllowed, 1));
    // The necklace is opened first so that the reset has more to undo than clothes: the list must
    // close and the main slots must come back in place of the sub menu.
    ASSERT_TRUE(OpenSlot(player, kClothNecklace) && player.Touch(kViewMenu, "Image_reset"));
    player.Run(2);
    EXPECT_FALSE(IsOkAllowed() || InMenu("Image_reset") || IsListOpen());
    EXPECT_TRUE(InMenu("Node_main/Image_hair") && InMenu("Node_main/Image_acc") &&
                !InMenu("Node_sub/Image_back"));
    EXPECT_TRUE(FindView<GameContent>(kViewContent)->node_role().IsInitialPos());

    ASSERT_TRUE(Wear(player, kClothDress, other_dress));
    // The photo has to be up before the back key is pressed, for the first press is meant for it
    // and only the second one asks whether to leave.
    ASSERT_TRUE(player.Touch(kViewMenu, "Image_camera") &&
                player.WaitUntil([] { return FindView<SnapshotView>(kViewSnapshot)->IsShowSnapShot(); }));
    player.Run(2);
    player.PressBack();  // puts the photo away
    player.Run(2);
    player.PressBack();
    ASSERT_TRUE(AnswerBox(player, "Image_yes") && player.WaitForScreen(kScreenTessaray) &&
                game.DressHerself());
    EXPECT_EQ(OutfitFor(Taste::kPleasing).front().position, other_dress) << "she has left without it";

    ASSERT_TRUE(DressAndLeave(player));
    // Starting again shows that the dress was saved and not merely remembered by the running game.
    game.Restart();
    ASSERT_TRUE(game.DressHerself() && OpenSlot(player, kClothDress));
    EXPECT_EQ(TouchedCell()->current_icon_index(), other_dress);
}

TEST(PlayScreen, AThemeFiltersTheListAndAHeldItemShowsItsCard) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.DressHerself() && OpenSlot(player, kClothDress));
    const ListView* list = FindView<GameMenu>(kViewMenu)->scroll_submenu();
    // Counted before the filter is set, as the same list is refilled later and must then be
    // shorter.
    const int all = list->item_count();
    ClothList::Clothes dresses;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeUnlockClothes(kClothDress, dresses);
    // The theme is borrowed from a dress she owns, so at least one dress fits the filter whatever
    // the save holds.
    const EClothThemeType theme = dresses.back()->static_cloth()->theme_type();

    ASSERT_TRUE(player.Touch(kViewMenu, "Node_menu/Image_theme"));
    EXPECT_FALSE(InMenu("ListView_submenu"));
    ASSERT_TRUE(player.Touch(kViewMenu, "Image_theme" + std::to_string(theme)));
    player.Run(1);
    EXPECT_FALSE(InMenu("Node_theme"));
    ASSERT_LT(list->item_count(), all);

    // The tag is the position among all unlocked dresses, not the row in the filtered list. If the
    // second row holds the dress with tag 7, its data is dresses[7], so the filter does not
    // disturb the lookup.
    const int position = list->item(1)->tag();
    ASSERT_TRUE(HoldItem(player, position));
    EXPECT_EQ(Player::Read(kViewMenu, "Text_detail"), dresses[position]->static_cloth()->GetThemePartStr());
    EXPECT_EQ(dresses[position]->static_cloth()->theme_type(), theme);
    // HoldItem leaves finger 0 on the cell, and the card stays up until that finger is lifted.
    game.Finger(TouchPhase::kEnded, list->item(1), 0);
    player.Run(1);
    EXPECT_FALSE(InMenu("Node_menu/Image_tips"));

    player.TouchAt({200, 500});  // the room
    player.Run(1.5f);
    EXPECT_FALSE(IsListOpen() || InMenu("Node_menu/Image_dress/Image_select"));
}

TEST(PlayScreen, ACustomerTellsHerStoryAndJudgesWhatTheMenuHasCounted) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.Accept(kRegular) && Comes(player, kViewStory, "Text_story"));
    // Read from the guest herself, so the texts on the screen are compared with her data and not
    // with fixed strings.
    const GuestCard card = GuestCard::Of(*Dressing::guest());
    ASSERT_GT(card.story.size(), 1u);
    for (const PerStoryInfo& line : card.story) {
        // Role 1 is the player. Her lines show Node_player and the name "Me"; other lines show
        // Node_role and the name of the customer, and the two nodes must not appear together.
        const bool is_player = line.role_id() == 1;
        EXPECT_EQ(Player::Read(kViewStory, "Text_story"), TextOf(line.text_id()));
        EXPECT_EQ(Player::Read(kViewStory, "Text_role_name"), is_player ? "Me" : card.name);
        EXPECT_EQ(Player::IsShown(kViewStory, "Node_player"), is_player);
        EXPECT_NE(Player::IsShown(kViewStory, "Node_role"), is_player);
        const Vec2 board = Player::Middle(Player::Find(kViewStory, "Image_board"));
        // Two touches in quick succession may move the story on by one line only, because the next
        // round of the loop expects the line that directly follows.
        player.TouchAt(board);
        player.TouchAt(board);  // no line is lost
        player.Run(1);
    }

    ASSERT_TRUE(WaitForDressMenu(player));
    const GameDressMission& order = *Dressing::order();
    EXPECT_EQ(Player::Read(kViewMenu, "Image_mission_tips_bg/Text_tips"), card.tips);
    EXPECT_FALSE(IsOkAllowed());
    EXPECT_TRUE(InMenu("Image_ok/Text_tips"));
    EXPECT_EQ(Player::Read(kViewMenu, "Image_ok/Text_tips"), order.GetCompleteTips());
    ASSERT_TRUE(ChooseOutfit(player));
    EXPECT_FALSE(InMenu("Image_ok/Text_tips"));
    EXPECT_EQ(Player::Read(kViewMenu, "Text_progress"), order.GetCurMissionObjectiveStr());
    EXPECT_EQ(Player::Read(kViewMenu, "Text_add"), order.GetCurMissionObjectiveAddStr());
    // The texts above would match even if the progress display had stayed outside the screen, so
    // its place is checked too.
    EXPECT_TRUE(Player::IsOnScreen(Player::Middle(Player::Find(kViewMenu, "Text_progress"))));
    EXPECT_GT(As<LoadingBar>(Player::Find(kViewMenu, "LoadingBar_bar"))->percent(), 0);

    const Node* model = Player::Find(kViewContent, "Node_role");
    const float size = model->scale_x();
    ASSERT_TRUE(HandIn(player) && player.WaitUntil([&] { return !model->visible(); }));
    // Taken at the moment when the model disappears. If the curtain were still closing, the colour
    // in the middle would change during the next 0.6 seconds.
    const Color4 middle = game.Pixel({320, 480});
    player.Run(0.6f);
    EXPECT_EQ(middle, game.Pixel({320, 480})) << "the curtain was closed before she went";
    ASSERT_TRUE(WaitForResult(player));
    EXPECT_EQ(model->scale_x(), size) << "also after her picture was taken for the cover";
    // Each number of stars has three wordings in a row: 3 stars give 172 to 174, 2 give 175 to
    // 177, and 1 gives 178 to 180. No star would lead to 181, where the texts for a wrong theme
    // begin, hence the check that there is at least one.
    const EStringId praise = 172 + 3 * (3 - order.GetStarsNum());
    const std::set<std::string> wordings{TextOf(praise), TextOf(praise + 1), TextOf(praise + 2)};
    ASSERT_GT(order.GetStarsNum(), 0);
    EXPECT_TRUE(wordings.contains(Player::Read(kViewResult, "Node_result/Text_words")));
    EXPECT_FALSE(Player::IsShown(kViewResult, "Button_leave") ||
                 Player::IsShown(kViewContent, "Panel_clip_target"));
    EXPECT_TRUE(LeaveResult(player) && SeeCustomerOff(player));
}

// Shopping leaves the play screen and returns to the same order, so the clothes must still be on.
// A replay begins the order anew, with the story first and nothing chosen.
TEST(PlayScreen, TheOutfitSurvivesShoppingButNotAReplay) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.Serve(kRegular) && ChooseOutfit(player, Taste::kWrong));
    // The red text belongs to this state of the order, so the state is made sure of before the
    // colour is compared.
    ASSERT_TRUE(Dressing::order()->IsCurMissionObjectiveOver());
    EXPECT_EQ(As<Text>(Player::Find(kViewMenu, "Text_progress"))->text_color(), Color4(255, 0, 0));
    const std::vector<int> chosen = Chosen();
    ASSERT_TRUE(game.GoShoppingAndBack());
    EXPECT_EQ(Chosen(), chosen);
    EXPECT_TRUE(IsOkAllowed() && InMenu("Image_reset"));
    EXPECT_FALSE(IsListOpen());

    ASSERT_TRUE(HandIn(player) && WaitForResult(player));
    // These three follow the nine wordings for one to three stars.
    const std::set<std::string> wrong_theme{TextOf(181), TextOf(182), TextOf(183)};
    EXPECT_TRUE(wrong_theme.contains(Player::Read(kViewResult, "Node_result/Text_words")));
    ASSERT_TRUE(Replay(player));
    player.Run(4);
    EXPECT_TRUE(Player::IsShown(kViewStory, "Text_story"));
    EXPECT_FALSE(InMenu("Node_menu")) << "it waits for the story";
    ASSERT_TRUE(player.Touch(kViewStory, "Image_skip") && WaitForDressMenu(player));
    player.Run(1);
    EXPECT_TRUE(Chosen().empty());
    // Asks for the whole chain of parents, so a container left hidden by the hand-in would be
    // noticed as well.
    EXPECT_TRUE(Dressing::guest()->node()->visible_in_tree());
    ASSERT_TRUE(ChooseOutfit(player) && HandIn(player) && WaitForResult(player));
    EXPECT_TRUE(Player::IsShown(kViewResult, "Button_ok"));
}

TEST(PlayScreen, OfTwoAnswersToAFailureOneCounts) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.Serve(kSpecial) && ChooseOutfit(player, Taste::kWrong) && HandIn(player) &&
                WaitForResult(player));
    EXPECT_EQ(Player::Read(kViewResult, "Node_result/Text_words"), TextOf(182));
    EXPECT_EQ(Player::Read(kViewResult, "Node_result/Text_name"), GuestCard::Of(*Dressing::guest()).name);
    EXPECT_FALSE(Player::IsShown(kViewResult, "Button_leave"));
    // The offer of a replay lies over the result. Only when it has been closed by a touch
    // elsewhere do the buttons for leaving and replaying come up.
    player.TouchAt({10, 10});  // closes the offer
    player.Run(1);

    // Leaving was touched first and is under way when the second touch arrives, so no replay panel
    // may open and the way must lead back to the tessaray.
    ASSERT_TRUE(player.Touch(kViewResult, "Button_leave") && player.Touch(kViewResult, "Button_replay"));
    player.Run(1);
    EXPECT_FALSE(Player::IsShown(kViewMsgBox, "Panel_replay"));
    EXPECT_TRUE(player.WaitForScreen(kScreenTessaray) && SeeCustomerOff(player));
}

TEST(PlayScreen, WithoutTheStampsForAReplaySheBuysSomeAndIsOfferedItAgain) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.Serve(kSpecial) && ChooseOutfit(player, Taste::kWrong) && HandIn(player));
    // Takes all stamps but one: of 40, 39 go and 1 stays, which does not pay for a replay. No
    // coins are taken.
    UserInfo::SharedUserInfo()->GetEconomyList()->EconomyForceConsume({0, Stamps() - 1});
    Common::SharedPlatform()->ResetVideoAdLimit();
    ASSERT_TRUE(WaitForResult(player) && player.Touch(kViewMsgBox, "Image_replay_buy"));
    player.Run(1);
    // The buy was refused, so the last stamp must still be there.
    EXPECT_EQ(Stamps(), 1);
    ASSERT_TRUE(BuyPack(player, "Image_stamp1") && TakeReward(player) &&
                CloseStorePanel(player, "Panel_shop"));
    EXPECT_TRUE(Player::IsShown(kViewResult, "Button_replay"));
    EXPECT_TRUE(Replay(player));
}

TEST(PlayScreen, ASecondFingerCannotSpoilTheHandIn) {
    Game game("room");
    Player& player = game.player;
    ASSERT_TRUE(game.Serve(kRegular) && ChooseOutfit(player) &&
                OpenSlot(player, OutfitFor(Taste::kPleasing).front().slot));
    ListView* list = FindView<GameMenu>(kViewMenu)->scroll_submenu();
    // The cell that takes a garment off must be in view, since Finger touches the middle of the
    // node. The step lets the list settle before that place is read.
    list->ScrollToTop(0);
    player.Step();
    const Node *ok = Player::Find(kViewMenu, "Image_ok"), *take_off = list->ChildByTag(-1);
    ASSERT_TRUE(take_off);

    const Node* shopping = Player::Find(kViewMenu, "Image_shopping");
    // Two fingers already rest on the cell and the shopping button when OK is touched. Both are
    // lifted after that, and neither may change the outfit or leave the screen, because the
    // hand-in has begun.
    game.Finger(TouchPhase::kBegan, take_off, 1);
    game.Finger(TouchPhase::kBegan, shopping, 2);
    player.TouchAt(Player::Middle(ok));
    game.Finger(TouchPhase::kEnded, shopping, 2);
    player.Run(0.6f);
    game.Finger(TouchPhase::kEnded, take_off, 1);  // while the menu slides away
    player.Run(0.7f);
    EXPECT_FALSE(take_off->ChildByName("Image_select")->visible());
    // During the hand-in the back key must not bring up the question about leaving, which would
    // show as Panel_bg.
    player.PressBack();
    ASSERT_TRUE(WaitForResult(player));
    EXPECT_TRUE(Player::IsShown(kViewResult, "Button_ok"));
    EXPECT_FALSE(Player::IsShown(kViewMsgBox, "Panel_bg"));
}

// Buttons answer after their jump, and by then the screen may have been left.
TEST(PlayScreen, APhotoTakenOnTheWayToTheShopDoesNotKeepTheBackKey) {
    Game game("room");
    ASSERT_TRUE(game.Serve(kRegular));
    // Both buttons are pressed before either is released, each by its own finger. So both touches
    // are accepted, and the camera may answer when the way to the shop has already begun.
    for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kEnded}) {
        game.Finger(phase, Player::Find(kViewMenu, "Image_camera"), 0);
        game.Finger(phase, Player::Find(kViewMenu, "Image_shopping"), 1);
    }
    ASSERT_TRUE(game.player.WaitForScreen(kScreenClothShop));
    game.player.Run(1);
    // If the photo still claimed the back key, this press would be spent on it and the shop would
    // stay open.
    game.player.PressBack();
    EXPECT_TRUE(game.player.WaitForScreen(kScreenPlay));
}

// A cell that answered would look for the dressing stage, which is a failed check.
TEST(PlayScreen, AShelfTouchedOnTheWayBackFromTheShopStaysShut) {
    Game game("campaign");
    Player& player = game.player;
    ASSERT_TRUE(game.StartLevel(2) && HearStory(player) && WaitForDressMenu(player));
    ASSERT_FALSE(Dressing::order()->IsClothTypeLimit(kClothTop)) << "the shelf opens with the tops";
    ASSERT_TRUE(player.Touch(kViewMenu, "Image_shopping") && player.WaitForScreen(kScreenClothShop));
    player.Run(1);
    ASSERT_TRUE(player.Touch(kViewClothShop, "Panel_shop1/Image_icon"));
    // The back key follows 0.3 seconds after the touch, so the answer of the shelf and the way
    // back overlap.
    player.Run(0.3f);
    player.PressBack();
    EXPECT_TRUE(player.WaitForScreen(kScreenPlay) && WaitForDressMenu(player));
}

TEST(PlayScreen, ALevelsScoreIsCountedUpAndSharedOnce) {
    Game game("campaign");
    Player& player = game.player;
    ASSERT_TRUE(game.StartLevel(3) && HearStory(player));
    EXPECT_TRUE(Player::Find(kViewStory, "Node_role")->children().empty()) << "the visitor has gone home";
    ASSERT_TRUE(ChooseOutfit(player));
    EXPECT_EQ(Player::Read(kViewMenu, "Image_mission_tips_bg/Text_tips"),
              Dressing::level()->GetMissionTips());
    EXPECT_EQ(As<ImageBox>(Player::Find(kViewContent, "Image_bg"))->picture_name(),
              Dressing::level()->GetChapterInfo()->GetChapterRoomBg()->res_file());
    const std::vector<int> chosen = Chosen();
    ASSERT_TRUE(game.GoShoppingAndBack());
    EXPECT_EQ(Chosen(), chosen);

    // Waits only for the panel and not for the finished result, because the next checks look at
    // the score while it is still being counted up.
    ASSERT_TRUE(HandIn(player) && Comes(player, kViewResult, "Panel_detail"));
    const auto digits = [](const std::string& names) {
        return As<DigitLabel>(Player::Find(kViewResult, names))->text();
    };
    // Joins the five digit labels, the highest place first: 0, 0, 8, 4, 0 read as "00840" and give
    // 840.
    const auto count = [&] {
        std::string text;
        for (int place = 1; place <= 5; ++place)
            text += digits("AtlasLabel_score" + std::to_string(place));
        return std::stoi(text);
    };
    const GameDressMission& order = *Dressing::order();
    const int earned = order.cur_mission_objective();
    player.TouchAt({10, 10});  // too early
    player.Run(1.6f);
    // The count takes about 3.5 seconds, so it is near its half after 1.6. With 2100 points and 10
    // a frame at 60 frames a second, 96 frames make 960, well within 210 of 1050. A touch that cut
    // the count short would give the full score here.
    EXPECT_NEAR(count(), earned / 2, earned / 10);
    ASSERT_TRUE(player.WaitUntil([] { return Player::IsShown(kViewResult, "Image_shared"); }));
    EXPECT_EQ(count(), earned);
    EXPECT_EQ(digits("Image_cloth_up/AtlasLabel_score"),
              "/" + std::to_string(order.GetPartObjective(kClothTop)));
    // The five kinds of jewellery share one line of the result, so their objectives are added up.
    int jewels = 0;
    for (const EClothSubType slot :
         {kClothHeadOrnament, kClothEarrings, kClothNecklace, kClothGlasses, kClothBracelet})
        jewels += order.GetPartObjective(slot);
    EXPECT_EQ(digits("Image_acc/AtlasLabel_score"), "/" + std::to_string(jewels));
    EXPECT_TRUE(Player::IsShown(kViewResult, "Image_cloth_up"));
    EXPECT_FALSE(Player::IsShown(kViewResult, "Image_dress"));
    const ELevelScoreType grade = order.GetScoreType();
    ASSERT_GT(grade, kScoreF);
    // The grades count up from F as 0, which makes them an index into the letters. Grade A is 3,
    // so C, B and A are shown and S is not.
    for (ELevelScoreType mark = kScoreC; mark <= kScoreS; ++mark)
        EXPECT_EQ(Player::IsShown(kViewResult, std::string("Image_") + "FCBAS"[mark]), mark <= grade);
    // The bar is revealed from a clipped panel and has one quarter for each grade above F. A bar
    // of 400 with a clip of 320 gives 3.2, cut to 3, which is an A.
    const float quarters = 4 * Player::Find(kViewResult, "Panel_clip")->content_size().height /
                           Player::Find(kViewResult, "Image_bar")->content_size().height;
    EXPECT_EQ(static_cast<int>(quarters), grade);

    player.TouchAt({10, 10});  // still too early
    const int stamps = Stamps();
    // The place is kept, so the second touch lands on the same spot even if the button has gone.
    // The reward must be 2 stamps and not 4.
    const Vec2 share = Player::Middle(Player::Find(kViewResult, "Image_shared"));
    player.TouchAt(share);
    player.TouchAt(share);
    ASSERT_TRUE(TakeReward(player) && WaitForResult(player));
    EXPECT_EQ(Stamps(), stamps + 2);
    EXPECT_FALSE(Player::IsShown(kViewResult, "Image_shared"));
    EXPECT_TRUE(LeaveResult(player) && WaitForMap(player));
}

TEST(PlayScreen, AFailedLevelIsNotOfferedForSharing) {
    Game game("campaign");
    Player& player = game.player;
    ASSERT_TRUE(game.StartLevel(2) && Comes(player, kViewStory, "Image_skip"));
    const std::string& name = UserInfo::SharedUserInfo()->GetPlayerInfo()->player_name();
    // Has to be read before WaitForDressMenu, which gets past the story. The greeting is only
    // right if the player's name has been put into the text.
    EXPECT_TRUE(Player::Read(kViewStory, "Text_story").starts_with("Good morning, " + name));
    ASSERT_TRUE(WaitForDressMenu(player) && ChooseOutfit(player, Taste::kWrong));
    ASSERT_TRUE(HandIn(player) && WaitForResult(player));
    ASSERT_EQ(Dressing::order()->GetScoreType(), kScoreF);
    EXPECT_TRUE(Player::IsShown(kViewResult, "Panel_detail"));
    EXPECT_FALSE(Player::IsShown(kViewResult, "Image_shared"));
}

TEST(PlayScreen, TheCountTakesThreeAndAHalfSecondsOrOnePointAFrame) {
    // At 60 frames a second 3.5 seconds are 210 frames: 2100 / 210 is 10 and 21000 / 210 is 100.
    // 70 points would give less than one a frame, so the step is held at 1, and the same goes for
    // a total of 0.
    const struct {
        int total, step;
    } cases[] = {{2100, 10}, {21000, 100}, {70, 1}, {0, 1}};
    for (const auto& [total, step] : cases)
        EXPECT_EQ(CountStep(total, 1.0f / 60), step) << total;
}

// Its one garment is no whole outfit.
TEST(PlayScreen, ATutorialThatCannotHandInGivesTheMenuBack) {
    Game game("campaign");
    Player& player = game.player;
    // Stops at the loading screen, so the tutorial can be set before the play screen is there to
    // read it.
    ASSERT_TRUE(game.StartLevel(5) && HearStory(player) &&
                player.WaitUntil([] { return Player::screen() == kScreenLoading; }));
    ASSERT_NE(Dressing::order()->GetTutor2ndClothSubType(), kClothNone);
    UserInfo* user = UserInfo::SharedUserInfo();
    GameRecordManager::SharedGameRecordManager()->SetRecord(kRecordTutorStep, int{kTutorLevel});
    // Writing the record does not change the user already in memory; she has to read it again.
    user->ReadTutorStep();
    RuntimeInfo::SharedRuntimeInfo()->set_is_need_tutor_scenario(false);

    int steps = 0;
    // One round is a hand that appears, is followed and goes away. Waiting for it to go keeps the
    // same hand from being counted twice. The loop ends when no new hand comes in time, or when
    // following it fails, and the number of steps then tells which it was.
    while (player.WaitUntil(Player::IsHandShown, 10) && player.FollowHand() &&
           player.WaitUntil(std::not_fn(Player::IsHandShown)))
        ++steps;
    EXPECT_EQ(steps, 7);
    EXPECT_TRUE(user->IsPassTutor(kTutorLevel));
    EXPECT_EQ(Chosen().size(), 1u);
    EXPECT_TRUE(DressAndLeave(player));
}

TEST(PlayScreen, ARandomPlayerFindsHerWayOut) {
    // The variable sets how many seeds are played: "40" runs 0 to 39, and without it there are
    // three.
    const char* more = std::getenv("CORVANEL_SEEDS");
    for (unsigned seed = 0; seed < (more ? std::stoul(more) : 3); ++seed) {
        SCOPED_TRACE(seed);
        Game game("walk", false, 0.1f);
        // The seed picks the start by its remainder of 3 and the taste by its remainder of 2, so
        // six seeds in a row cover each pairing once. Seed 4, for example, serves a regular
        // customer in a pleasing outfit.
        ASSERT_TRUE(seed % 3 == 0   ? game.DressHerself()
                    : seed % 3 == 1 ? game.Serve(kRegular)
                                    : game.StartLevel(2));
        ASSERT_TRUE(ChooseOutfit(game.player, seed % 2 ? Taste::kWrong : Taste::kPleasing));
        RandomPlayer child(game.player, seed);
        child.Play(45);
        EXPECT_TRUE(child.FindWayHome());
    }
}
