/*
 * Plays the shop room from saved games through touches, and compares what is stored, what is shown
 * and what can still be touched. A test enters the room through Shop, drives customers with the
 * shared flow helpers and reads the result from the view's nodes, the wallet and the records.
 * Payment gets the closest look, since it is stored at once but shown step by step, and may be cut
 * short in between. Other tests cover goodbyes, summons, chests, decorations, the gift and
 * tutorials, and the last one plays at random and expects the room to come to rest.
 */
#include "Implementary/Screen/Play/Room/GameTessaray.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/anim/Armature.h"
#include "engine/base/Log.h"
#include "engine/scene/Scheduler.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/Tessaray/PlaceTag.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

constexpr Vec2 kWaist{0, 220};

// The save "room" has a regular customer on the left and on the right and a special one between them, 60,000
// coins of turnover and all decorations but the last; "free" has an empty shop.
class Shop : public BlindGame {
public:
    // The records are written after the save is loaded and before the room is entered, so the room
    // is built with them.
    explicit Shop(const char* save = "room", std::initializer_list<std::pair<ERecordId, int>> records = {})
        : BlindGame(save) {
        for (const auto& [id, value] : records)
            Common::SharedRecord()->SetRecord(id, value);
        Enter();
    }

    // Also called after a restart or a trip to the town, to see what a new visit makes of the
    // stored state.
    void Enter() {
        EXPECT_TRUE(GoToScreen(player, kScreenTessaray));
        player.Run(0.2f);
    }
};

// Looks the view up at each call, so that a test which leaves and enters again gets the room of
// the current visit. The result is dereferenced at once, so the room has to exist.
GameTessaray& Room() {
    return *FindView<GameTessaray>(kViewTessaray);
}
Node* Find(const std::string& names) {
    return ScriptedPlayer::Find(kViewTessaray, names);
}
std::string Read(const std::string& names) {
    return ScriptedPlayer::Read(kViewTessaray, names);
}
// Places count from 0 and node names from 1: place 0 stands at "Node_role1".
Node* PlaceNode(ETessarayGuestPosType place) {
    return Find("Node_role" + std::to_string(place + 1));
}
// Only the anchor point is tested, so a node may be partly off the screen and still count, and its
// visible flag plays no part.
bool IsInSight(const Node* node) {
    return ScriptedPlayer::IsOnScreen(node->AnchorToWorld());
}

// The node's tag packs the kind and id by which the guest is looked up. Visibility decides whether
// the place is taken, so a hidden node gives null whatever its tag holds.
GameGuest* GuestAt(ETessarayGuestPosType place) {
    const PlaceTag tag = PlaceTag::Unpack(PlaceNode(place)->tag());
    return PlaceNode(place)->visible() ? Guests().GetActiveGuest(tag.kind, tag.id) : nullptr;
}

// Rest means that for 2.5 seconds on end the room was free and nobody was the current guest. A
// true answer therefore costs those 2.5 seconds of game time, while a false one comes as soon as
// something stirs.
bool IsAtRest(ScriptedPlayer& player) {
    return !player.WaitUntil([] { return !IsRoomFree() || Guests().current_guest(); }, 2.5f);
}

// While it lives it looks in every frame, and notes each change of the answer.
class Changes : public Ref {
public:
    // The list starts with the answer at construction, so a size of 2 means exactly one change. A
    // return to an earlier answer is noted again: A, B, A gives three entries.
    explicit Changes(std::function<std::string()> look) : list{look()} {
        Scheduler::Get().Schedule(this, "look", [this, look](float) {
            if (look() != list.back()) list.push_back(look());
        });
    }

    std::vector<std::string> list;
};

bool AreStarsShown() {
    return ScriptedPlayer::IsShown(kViewResult, "Node_result");
}

// Joins all records that a payment may touch into one text. Records that change in the same frame
// thus make one entry in Changes, while a write that comes a frame later makes a second.
std::string StoredEarnings() {
    std::string stored;
    for (const ERecordId id : {kRecordCoins, kRecordGems})
        stored += std::to_string(Common::SharedRecord()->GetRecord(id, 0)) + " ";
    for (const ERecordId id : {kRecordGuests, kRecordManagement, kRecordDayWork, kRecordAchievements})
        stored += Common::SharedRecord()->GetRecord(id, "") + " ";
    return stored;
}

// Reads the labels and not the wallet, because the two differ while a payment is being shown.
std::string Counters() {
    return ScriptedPlayer::Read(kViewPlayerInfo, "Text_coin") + " " +
           ScriptedPlayer::Read(kViewPlayerInfo, "Text_stamp");
}

// Gives texts such as "50,000 500 parcel" or "50,000 500 +2,100", so the order of the steps can be
// compared as a list.
std::string ShownEarnings() {
    return Counters() + (RoomShows("Panel_package") ? " parcel" : "") +
           (IsRewardShown() ? " " + ScriptedPlayer::Read(kViewShop, "Panel_get/Text_num") : "");
}

// Answers what waits for an answer, and finds the way back.
void CalmDown(ScriptedPlayer& player) {
    // Makes one move per call, and the caller repeats it until the room rests. A message box is
    // answered before anything else; after that the screen decides, and a touch in the corner is
    // the move when no known control takes one.
    player.Run(1.5f);
    if (player.Touch(kViewMsgBox, "Image_yes") || player.Touch(kViewMsgBox, "Image_ok")) return;
    if (ScriptedPlayer::screen() == kScreenPlay) {
        if (player.Touch(kViewStory, "Text_touch") || player.Touch(kViewResult, "Button_ok") ||
            player.Touch(kViewResult, "Button_leave"))
            return;
        player.TouchAt({5, 5});
        return player.PressBack();
    }
    if (ScriptedPlayer::screen() != kScreenTessaray)
        GoToScreen(player, kScreenTessaray);
    else if (!player.Touch(kViewTessaray, "ani_translate"))
        player.TouchAt({5, 5});
}

}  // namespace

TEST(ShopRoom, AHappyCustomerPaysAndHerPhotoBecomesTheCover) {
    Shop shop;
    // A star brings one stamp from the customer on the left and three from the special one in the
    // middle, so three stars give 3 or 9.
    for (const auto& [place, stamps_a_star] : {std::pair{kGuestLeft, 1}, {kGuestMiddle, 3}}) {
        SCOPED_TRACE(place);
        const WealthPackage before = Wallet();
        const int turnover = User().GetDayWorkList()->day_turnover();
        // Retained keeps the old picture alive while the room is rebuilt, so that its texture can
        // be compared at the end. It is null if no photo hangs there yet.
        const Retained<Node> old_cover = Find("new_photo");
        ASSERT_TRUE(AcceptCustomer(shop.player, place) && DressAndLeave(shop.player));
        // Price, stars and name are copied now, since the order belongs to a guest who is gone by
        // the time they are compared.
        const GameDressMission* order = Guests().current_guest()->current_mission();
        const int price = order->cur_mission_objective(), stars = order->GetStarsNum();
        const std::string name = GuestCard::Of(*Guests().current_guest()).name;
        ASSERT_GT(stars, 0);

        ASSERT_TRUE(shop.player.WaitUntil([] { return RoomShows("Panel_package"); }));
        EXPECT_TRUE(IsInSight(PlaceNode(place)));
        // Back is pressed in the middle of the payment, and the full pay is still expected below.
        shop.player.PressBack();
        ASSERT_TRUE(SeeCustomerOff(shop.player, true));
        EXPECT_EQ(Read("Panel_save/Text_name"), "---" + name);
        EXPECT_EQ(Wallet(), (WealthPackage{before.coin + price, before.gem + stars * stamps_a_star}));
        EXPECT_EQ(User().GetDayWorkList()->day_turnover(), turnover + price);
        EXPECT_FALSE(GuestAt(place));
        ASSERT_TRUE(RoomShows("Image_decoration12/new_photo"));
        EXPECT_TRUE(!old_cover ||
                    As<Sprite>(old_cover)->texture() != As<Sprite>(Find("new_photo"))->texture());
        shop.player.Run(1.2f);
        EXPECT_TRUE(IsRoomFree() && ScriptedPlayer::IsShown(kViewPlayerInfo, "Image_back"));
    }
}

TEST(ShopRoom, HerPayIsStoredInTheFrameOfHerStarsAndShownInItsTurn) {
    Shop shop;
    ScriptedPlayer& player = shop.player;
    User().GetAchievementList()->UpdateAchievementProgress(1, 9999);  // her coins complete it
    const auto is_told = [] { return FindView<TutorView>(kViewTutor)->is_show_img_system_tips(); };
    const auto turnover_bar = [] { return As<LoadingBar>(Find("Image_turnover_bar/LoadingBar"))->percent(); };
    const float turnover = turnover_bar();
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && ChooseOutfit(player));
    // Watching starts before the outfit is handed in. Two entries at the stars mean that coins,
    // stamps, guests and daily progress were all written within one frame.
    const Changes stored(StoredEarnings);
    ASSERT_TRUE(HandIn(player) && player.WaitUntil(AreStarsShown));
    EXPECT_THAT(stored.list, testing::SizeIs(2));
    ASSERT_TRUE(LeaveResult(player) && player.WaitForScreen(kScreenTessaray));
    const Changes shown(ShownEarnings);

    ASSERT_TRUE(player.WaitUntil([] { return RoomShows("Panel_package"); }));
    // The wallet already holds the new sums here. These refreshes must not give them away before
    // the parcel has opened, so bar and board still show the old values.
    Hud().RefreshCoins();  // as after a new name
    Hud().RefreshStamps();
    Room().EnterTurnoverTips({});
    Room().RefreshTessarayInfoMenu();
    EXPECT_EQ(turnover_bar(), turnover);
    EXPECT_EQ(Read("Panel_tessaray_info/Text_value"), "500");
    EXPECT_FALSE(is_told());
    ASSERT_TRUE(player.WaitUntil(IsRewardShown));
    EXPECT_TRUE(is_told());
    player.Run(1);
    player.SavePicture("pay");

    ASSERT_TRUE(SeeCustomerOff(player));
    EXPECT_GT(turnover_bar(), turnover);
    // Still two entries: showing the pay stores nothing a second time.
    EXPECT_THAT(stored.list, testing::SizeIs(2));
    // Coins come first and stamps after them, and a counter moves only once its reward has been
    // shown: 50,000 + 2,100 = 52,100, then 500 + 3 = 503.
    EXPECT_THAT(shown.list, testing::ElementsAre("50,000 500", "50,000 500 parcel", "50,000 500 +2,100",
                                                 "52,100 500", "52,100 500 x3", "52,100 503"));
}

TEST(ShopRoom, SheHasPaidOnceWhereverTheGameIsEndedOrTheRoomLeft) {
    // True only between the two steps, when the coins are on the counter and the three stamps are
    // not.
    const auto are_coins_counted = [] { return Counters() == "52,100 500"; };
    const struct {
        const char* name;
        bool (*has_come)();
        bool is_ended;
    } moments[] = {{"ended with the stars", AreStarsShown, true},
                   {"ended with the coins", IsRewardShown, true},
                   {"ended before the stamps", are_coins_counted, true},
                   {"left with the parcel", [] { return RoomShows("Panel_package"); }, false},
                   {"left with the coins", IsRewardShown, false},
                   {"left before the stamps", are_coins_counted, false}};
    for (const auto& moment : moments) {
        SCOPED_TRACE(moment.name);
        Shop shop;
        ASSERT_TRUE(AcceptCustomer(shop.player, kGuestLeft) && ChooseOutfit(shop.player) &&
                    HandIn(shop.player));
        // Polls every half second and touches its way forward in between. The result's button is
        // left alone once the reward is shown. The loop can also end by its count, hence the check
        // of the moment after it.
        for (int looks = 0; looks < 100 && !shop.player.WaitUntil(moment.has_come, 0.5f); ++looks)
            if (IsRewardShown() || !shop.player.Touch(kViewResult, "Button_ok")) shop.player.TouchAt({5, 5});
        ASSERT_TRUE(moment.has_come());
        EXPECT_FALSE(GuestRecords().ExistGuestRecordInfo(kGuestNormal, 1));
        // A restart has only the stored records to go by, while leaving for the town keeps the
        // running game's memory. Both have to end with the same sums.
        if (moment.is_ended)
            shop.Restart();
        else
            ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenTown);
        shop.Enter();
        // Paid exactly once: the turnover goes from 60,000 to 62,100, and a second payment would
        // show 54,200 coins.
        EXPECT_EQ(Counters(), "52,100 503");
        EXPECT_EQ(User().GetDayWorkList()->day_turnover(), 62100);
        EXPECT_EQ(User().GetDayWorkList()->day_work_info(1)->progress(), 1);
        EXPECT_EQ(User().GetAchievementList()->achievement_info(1)->cur_progress(), 2100);
    }
}

TEST(ShopRoom, ADiscardedPhotoAndAnUnfinishedDressingLeaveNothingBehind) {
    Shop shop;
    ASSERT_TRUE(ServeCustomer(shop.player));
    EXPECT_FALSE(std::filesystem::exists(User().GetDecorateList()->GetCoverFilePath()));

    const WealthPackage before = Wallet();
    // She is left in the dressing room before an outfit is handed in. She still says goodbye and
    // frees her place, but the wallet stays as it was.
    ASSERT_TRUE(AcceptCustomer(shop.player, kGuestRight) && WaitForDressMenu(shop.player));
    ASSERT_TRUE(GoToScreen(shop.player, kScreenTessaray));
    ASSERT_TRUE(SeeCustomerOff(shop.player));
    EXPECT_EQ(Wallet(), before);
    EXPECT_FALSE(GuestAt(kGuestRight));
    EXPECT_TRUE(WaitForRoom(shop.player));
}

TEST(ShopRoom, TheCardTellsOfWhoWasTouchedAndGoesWhenThePlayerLooksElsewhere) {
    Shop shop;
    for (const ETessarayGuestPosType place : {kGuestLeft, kGuestMiddle}) {
        ASSERT_TRUE(OpenWishes(shop.player, place));
        const bool special = place == kGuestMiddle;
        const GuestCard card = GuestCard::Of(*GuestAt(place));
        EXPECT_EQ(Read("Image_tips/Text_name"), card.name);
        EXPECT_EQ(Read("Image_tips/Text_describe"), card.description);
        EXPECT_EQ(Read("Image_tips/Text_coin"), special ? "4,000" : "2,100");
        EXPECT_EQ(As<ImageBox>(Find("Image_tips/Image_icon"))->picture_name(), card.portrait->res_file());
        EXPECT_EQ(RoomShows("Image_special"), special);
        EXPECT_EQ(RoomShows("Image_tips/Image_new"), !special);
        EXPECT_FALSE(RoomShows("Image_tips/Image_level1"));
        // The portrait is mirrored for the customer on the left.
        EXPECT_EQ(Find("Image_tips/Image_icon")->scale_x(), special ? 1 : -1);

        // A drag of 80 leaves the card open and one of 120 closes it, so the limit lies between
        // them. The move without a finger shows that only the player's own drag counts, not the
        // room's movement.
        shop.player.Drag({320, 20}, {240, 20});
        EXPECT_TRUE(Room().is_show_img_guest_tips());
        Room().MoveToPlayer({});  // no finger, however far
        shop.player.Run(0.6f);
        EXPECT_TRUE(Room().is_show_img_guest_tips());
        shop.player.Drag({320, 20}, {200, 20});
        shop.player.Run(0.3f);
        EXPECT_FALSE(Room().is_show_img_guest_tips());
    }
    // A single point of experience is enough to swap the "new" mark for the first level.
    GuestRecords().management_normal(0)->set_cur_exp(1);
    ASSERT_TRUE(OpenWishes(shop.player, kGuestLeft));
    EXPECT_TRUE(RoomShows("Image_tips/Image_level1") && !RoomShows("Image_tips/Image_new"));
}

TEST(ShopRoom, NobodyElseCanBeChosenWhileACustomerLeaves) {
    Shop shop;
    ASSERT_TRUE(RefuseCustomer(shop.player, kGuestLeft));
    // The sign is both disabled and without its mark while she walks out, so it can't call up the
    // place she is leaving.
    EXPECT_FALSE(As<Widget>(Find("Image_sign_pos1"))->enabled());
    EXPECT_FALSE(RoomShows("Image_sign_pos1/Image_sign"));
    shop.player.Run(1.2f);
    EXPECT_TRUE(IsInSight(PlaceNode(kGuestMiddle)));
    EXPECT_TRUE(RoomShows("Image_tessaray/Image_time"));

    ASSERT_TRUE(OpenWishes(shop.player, kGuestRight));
    const GameGuest* refused = GuestAt(kGuestRight);
    ASSERT_TRUE(shop.player.Touch(kViewTessaray, "Image_leave"));
    // The touches below only test something while the room is locked, so the goodbye has to have
    // begun.
    ASSERT_TRUE(shop.player.WaitUntil([] { return Room().IsLockUI(); }, 1));
    shop.player.Touch(kViewTessaray, "Image_accept");  // the card is still fading
    Guests().GuestComing(true);                        // the lock knows nothing of her
    shop.player.Run(0.6f);
    // Brings the newcomer's place into view and touches her, while the customer on the right is
    // still the current guest.
    Room().MoveToRolePos(kGuestLeft, {});
    shop.player.Run(0.55f);
    shop.player.TouchAt(PlaceNode(kGuestLeft)->ToWorld(kWaist));
    EXPECT_FALSE(Room().is_show_img_guest_tips());
    EXPECT_EQ(Guests().current_guest(), refused);
    ASSERT_TRUE(SeeCustomerOff(shop.player));
    // Staying in this room shows that the touch on the fading card did not start a dressing. Left
    // was refused first and refilled by the newcomer, so only the right place is empty now.
    EXPECT_EQ(ScriptedPlayer::screen(), kScreenTessaray);
    EXPECT_TRUE(GuestAt(kGuestLeft) && GuestAt(kGuestMiddle) && !GuestAt(kGuestRight));
}

TEST(ShopRoom, ARoomLeftInTheMiddleOfAGoodbyeIsFreeAtTheNextVisit) {
    Shop shop;
    ASSERT_TRUE(OpenWishes(shop.player) && shop.player.Touch(kViewTessaray, "Image_leave"));
    shop.player.Run(1);
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenTown);
    shop.Enter();
    EXPECT_TRUE(IsRoomFree());
    // The save has three customers and one was refused, so two remain although her goodbye was cut
    // off.
    EXPECT_EQ(Guests().GetGuestNum(), 2);
}

TEST(ShopRoom, SummonsFillAnEmptyShopAndACustomerWithoutAPlaceWaitsForOne) {
    Shop shop("free");
    ASSERT_TRUE(User().GetPlayerInfo()->TessarayLevelUp());  // more customers than places
    // The call itself uses up a free summons, so the loop needs no body and ends when none is
    // left.
    while (User().GetDayWorkList()->UseSummonGuestForFree()) {
    }
    // Sends customers away until nobody turns up within 1.2 seconds, which leaves the shop empty
    // for the summons that is bought.
    while (shop.player.WaitUntil([] { return Guests().ExsitGuestNow(); }, 1.2f))
        ASSERT_TRUE(RefuseCustomer(shop.player));
    EXPECT_FALSE(RoomShows("Image_summon_free")) << "none is left today";
    // Worked out before the touch, so the expected sum rests on the price that the player saw.
    const int stamps = Wallet().gem - User().GetManagermentList()->GetNextSummonConsume();
    const int summons_left = User().GetDayWorkList()->cur_summon_guest_buy_num();
    ASSERT_TRUE(shop.player.Touch(kViewTessaray, "Image_summon_buy"));
    // A second touch at once on the same spot. Stamps and summons left must both drop by one
    // purchase only.
    shop.player.TouchAt(ScriptedPlayer::Middle(Find("Image_summon_buy")));
    shop.player.Run(1);
    EXPECT_EQ(Wallet().gem, stamps);
    EXPECT_EQ(User().GetDayWorkList()->cur_summon_guest_buy_num(), summons_left - 1);
    EXPECT_FALSE(RoomShows("Image_summon_menu") || RoomShows("Image_summon") ||
                 RoomShows("Image_tessaray/Image_time"));
    // There are three places, so with more than three guests at least one is hidden and waits.
    // Whoever that is takes the middle place as soon as it is free.
    ASSERT_GT(Guests().GetGuestNum(), 3);

    const GameGuest* waiting = Guests().GetHideGuest();
    ASSERT_TRUE(RefuseCustomer(shop.player, kGuestMiddle));
    shop.player.Run(1.2f);
    EXPECT_EQ(GuestAt(kGuestMiddle), waiting);
    const std::string time = Read("Image_time/Text_time");
    // std::stoi stops at the first character that is no digit, so it reads the leading minutes.
    // With 899 seconds to go the label starts with 14.
    EXPECT_EQ(std::stoi(time), static_cast<int>(Guests().GetComingTime()) / 60);
    shop.player.Run(1.1f);
    // The labels are compared as text, which follows the time as long as both have the same number
    // of digits.
    EXPECT_LT(Read("Image_time/Text_time"), time);
}

TEST(ShopRoom, ChestsOpenOneAfterTheOtherAndOnce) {
    Shop shop;
    ASSERT_TRUE(OpenTurnoverMenu(shop.player));
    EXPECT_EQ(Read("Text_cur_value"), "60,000");
    EXPECT_EQ(Read("Image_part1/Text_turnover"), "10,000");
    EXPECT_EQ(Read("Image_part2/Text_describe"), "x 10");
    EXPECT_EQ(As<LoadingBar>(Find("Panel_turnover_menu/LoadingBar"))->percent(), 80);
    // Played in this order: the second chest stays shut until the first is open, an opened one
    // pays nothing more, and the fourth does not open even after the third.
    const struct {
        EDayTurnoverType tier;
        bool pays;
    } touches[] = {{2, false}, {1, true}, {1, false}, {2, true}, {3, true}, {4, false}};
    for (const auto& [tier, pays] : touches) {
        SCOPED_TRACE(tier);
        // The sparkle on the button lasts as long as a chest can be opened, so it is gone when the
        // fourth is tried.
        EXPECT_EQ(RoomShows("Image_turnover/Particle_effect"), tier != 4);
        const int before = Wallet().gem;
        EXPECT_EQ(OpenChest(shop.player, tier), pays);
        EXPECT_EQ(Wallet().gem > before, pays);
    }
    EXPECT_EQ(As<Armature>(Find("Image_part1/ani_reward"))->movement(), "open");
    shop.player.PressBack();
    shop.player.Run(0.6f);
    EXPECT_FALSE(Room().is_show_menu_turnover());
    EXPECT_TRUE(IsRoomFree());
}

TEST(ShopRoom, TheShopsBoardShowsStampsThatAreBoughtFromIt) {
    Shop shop;
    ScriptedPlayer& player = shop.player;
    const int before = Wallet().gem;
    ASSERT_TRUE(
        player.TouchUntil(kViewTessaray, "Image_tessaray", [] { return RoomShows("Panel_tessaray_info"); }));
    EXPECT_EQ(Read("Text_level_ui/Text_level"), "Grade 1");
    ASSERT_TRUE(player.TouchUntil(kViewTessaray, "Panel_tessaray_info/Image_stamp",
                                  [] { return ScriptedPlayer::IsShown(kViewShop, "Panel_shop"); }));
    player.Run(1);
    ASSERT_TRUE(BuyPack(player, "Image_stamp1") && TakeReward(player));
    EXPECT_GT(Wallet().gem, before);
    // The board stays open behind the store, and its number has to follow the purchase without
    // being opened anew.
    EXPECT_EQ(Read("Panel_tessaray_info/Text_value"), std::to_string(Wallet().gem));

    player.PressBack();
    player.Run(1);
    ASSERT_TRUE(player.Touch(kViewTessaray, "Panel_tessaray_info/Image_icon"));
    // The save lacks just the last of the twenty decorations.
    EXPECT_EQ(Read("Panel_tessaray_level/Text_progress"), "19/20");
    EXPECT_EQ(Read("Image_cur_level_bg/Text_level_ui"), "Grade 1");
}

TEST(ShopRoom, SixtyDecorationsRaiseTheShopTwice) {
    // The row is the grade and the column is type / 5: type 7 at grade 2 costs 9. All sixty cost
    // 70 + 210 + 350 = 630, well within the 9,000 stamps of the save.
    constexpr int kPrices[3][4] = {
        {2, 3, 4, 5}, {6, 9, 12, 15}, {10, 15, 20, 25}};  // by grade, for five each
    Shop shop("free", {{kRecordGems, 9000}});
    for (int grade = 1; grade <= 3; ++grade) {
        EXPECT_EQ(As<ImageBox>(Find("Node_content/Image_bg"))->picture_name(),
                  "ui/room/room_" + std::to_string(grade) + ".png");
        EXPECT_EQ(As<ImageBox>(Find("Image_decoration1"))->picture_name(),
                  Format("ui/room/scenery_01_%d.png", grade));
        // Types count from 0, while node names, list tags and picture names count from 1.
        for (EDecorateType type = 0; type < 20; ++type) {
            SCOPED_TRACE(std::to_string(grade) + " " + std::to_string(type));
            Node* piece = Find("Image_collection" + std::to_string(type + 1));
            const int price = kPrices[grade - 1][type / 5], stamps = Wallet().gem - price;
            Node* entry = Find("ListView_collection")->ChildByTag(type + 1);
            EXPECT_EQ(As<ImageBox>(entry)->picture_name(),
                      Format("ui/room/decoration_icon_%02d_%d.png", type + 1, grade));
            EXPECT_TRUE(entry->ChildByName("Image_lock")->visible());
            EXPECT_EQ(As<Text>(entry->ChildByName("Image_lock")->ChildByName("Text_cost"))->text(),
                      std::to_string(price));
            EXPECT_FALSE(piece->visible());
            ASSERT_TRUE(BuyDecoration(shop.player, type));
            shop.player.Run(0.8f);
            EXPECT_TRUE(piece->visible() && IsInSight(piece));
            EXPECT_EQ(As<ImageBox>(piece)->picture_name(),
                      Format("ui/room/decoration_%02d_%d.png", type + 1, grade));
            // The wallet and its label are both compared after the piece has appeared, so a price
            // taken twice or shown late is noticed.
            EXPECT_EQ(Wallet().gem, stamps);
            EXPECT_EQ(ScriptedPlayer::Read(kViewPlayerInfo, "Text_stamp"),
                      Utils::toStringFromIntForDigits(stamps, 3));
        }
        if (grade == 3) break;
        shop.player.Run(8);
        shop.player.PressBack();  // the new sign waits for its touch
        // The twentieth piece alone does not raise the grade. It stays the same until the new sign
        // is touched, and pressing back does not get round that touch.
        EXPECT_EQ(User().GetPlayerInfo()->cur_tessaray_level(), grade);
        const auto* signs = As<Armature>(Find("ani_translate"));
        EXPECT_NE(As<Sprite>(signs->bone("tessaray_next")->display())->texture(),
                  As<Sprite>(signs->bone("tessaray_cur")->display())->texture());
        ASSERT_TRUE(TouchNewShopSign(shop.player));
    }
    ASSERT_TRUE(WaitForRoom(shop.player) && shop.player.Touch(kViewTessaray, "Image_tessaray"));
    EXPECT_TRUE(RoomShows("Image_turnover"));
    shop.player.Run(0.6f);
    EXPECT_EQ(Read("Text_level_ui/Text_level"), "Grade 3");
    EXPECT_EQ(As<ImageBox>(Find("Panel_tessaray_info/Image_icon"))->picture_name(), "ui/room/sign_big_3.png");
    // At the third grade there is nothing left to reach, so touching the icon opens no level
    // panel.
    shop.player.Touch(kViewTessaray, "Panel_tessaray_info/Image_icon");
    EXPECT_FALSE(RoomShows("Panel_tessaray_info/Image_info") || RoomShows("Panel_tessaray_level") ||
                 RoomShows("Panel_grade_translate"));

    ASSERT_TRUE(GoToScreen(shop.player, kScreenTown));
    // A new visit builds the list from what was stored, so the open lock shows that the purchase
    // outlived the room.
    shop.Enter();
    EXPECT_FALSE(Find("ListView_collection")->ChildByTag(1)->ChildByName("Image_lock")->visible());
}

TEST(ShopRoom, TheGiftCountsDownOpensInTheMiddleAndGoesBack) {
    Shop shop;
    // Taken before the box has moved, to be compared with its place after the flight to the middle
    // and back.
    const Vec2 home = Find("ani_gift")->position();
    // A gift that is ready is taken first, so that the countdown starts anew. The loop below then
    // moves on in steps and stops at the first one that counts as soon.
    if (User().IsGiftComing()) User().GetGift();
    Room().RefreshRegularGiftTime();
    EXPECT_FALSE(Room().is_show_ani_gift());
    for (int tries = 0; tries < 100 && !User().IsGiftComingSoon(); ++tries)
        shop.player.GoAway(1800);
    shop.player.Run(1.2f);
    EXPECT_TRUE(Room().is_show_ani_gift());
    EXPECT_EQ(Read("Node_gift/Text_tips"), User().GetGiftComingTime());

    Room().MoveToRolePos(kGuestRight, {});
    shop.player.Run(0.6f);
    shop.player.SavePicture("gift_soon");
    ASSERT_TRUE(TouchGiftBox(shop.player) && AnswerBox(shop.player, "Image_unlock_video"));
    ASSERT_TRUE(shop.player.WaitUntil([] { return User().IsGiftComing() && IsRoomFree(); }, 10));
    shop.player.Run(0.2f);
    EXPECT_FALSE(RoomShows("Node_gift/Text_tips"));
    // With a scaled parent, local and world positions differ. The flight has to end at the same
    // world point, which is why it is measured with ToWorld.
    Find("Node_gift")->SetScale(0.8f);  // as on a screen of another shape
    ASSERT_TRUE(TouchGiftBox(shop.player));
    shop.player.Run(0.95f);
    EXPECT_NEAR(Find("ani_gift")->ToWorld().distance({300, 430}), 0, 1);
    ASSERT_TRUE(TakeReward(shop.player));
    shop.player.Run(1.5f);
    EXPECT_FALSE(User().IsGiftComing() || Room().is_show_ani_gift());
    EXPECT_TRUE(IsRoomFree());

    // The next gift has to appear at the old place and not where the last one was opened.
    User().GiftComing();
    shop.player.Run(0.2f);
    EXPECT_TRUE(Room().is_show_ani_gift());
    EXPECT_EQ(Find("ani_gift")->position(), home);
}

TEST(ShopRoom, InItsLastHourTheGiftIsGreyAndOffersAVideoFromTheMomentSheComesIn) {
    Shop shop;
    if (User().IsGiftComing()) User().GetGift();
    // The last hour begins while the player is in the town, so the room has to set up the grey box
    // on entry rather than at a change during the visit.
    ASSERT_TRUE(GoToScreen(shop.player, kScreenTown));
    for (int tries = 0; tries < 100 && !User().IsGiftComingSoon(); ++tries)
        shop.player.GoAway(1800);
    shop.Enter();
    const Armature* box = As<Armature>(Find("ani_gift"));
    EXPECT_TRUE(box->visible() && !box->movement().empty());
    // The grey look is a material on the sprites of these two bones, so each of them is checked.
    for (const char* bone : {"gift_cap", "gift_box"})
        EXPECT_TRUE(As<Sprite>(box->bone(bone)->display())->material()) << bone;

    Room().MoveToRolePos(kGuestRight, {});
    shop.player.Run(0.6f);
    shop.player.SavePicture("gift_at_entry");
    EXPECT_TRUE(TouchGiftBox(shop.player) && AnswerBox(shop.player, "Image_unlock_video"));
}

TEST(ShopRoom, APlayerWithoutStampsGetsOutOfTheDecorationTutorial) {
    BlindGame game("step8");
    // Rewrites the save into a player at tutorial step 4 with no stamps, decorations or shop
    // items, before any room is entered.
    Common::SharedRecord()->SetRecord(kRecordTutorStep, 4);
    Common::SharedRecord()->SetRecord(kRecordGems, 0);
    for (const ERecordId record : {kRecordDecorations, kRecordShopItems})
        Common::SharedRecord()->SetRecord(record, std::string());
    const auto is_store_open = [] { return ScriptedPlayer::IsShown(kViewShop, "Panel_shop"); };
    // Plays on until the store opens, with at most 200 moves so that a stuck tutorial fails the
    // check below instead of running forever.
    for (int moves = 0; moves < 200 && !game.player.WaitUntil(is_store_open, 2); ++moves)
        PlayLikeBeginner(game.player);
    ASSERT_TRUE(is_store_open());
    game.player.Run(1);
    EXPECT_TRUE(GoToScreen(game.player, kScreenHomePage));
    // Leaving did not complete the step, so the tutorial is still due.
    EXPECT_TRUE(User().IsCurTutor(4));
}

TEST(ShopRoom, ATutorialWaitsUntilTheButtonThatItPointsAtIsBack) {
    Shop shop;
    ASSERT_TRUE(RefuseCustomer(shop.player));
    // Writing the record alone does not reach the user object in memory, so the step is read again
    // right after it.
    Common::SharedRecord()->SetRecord(kRecordTutorStep, kTutorDayWork);
    User().ReadTutorStep();
    // The first touch opens the decorations, where the hand has to hold back. The second touch on
    // the same button closes them, and only then may it point.
    ASSERT_TRUE(shop.player.Touch(kViewTessaray, "Image_decoration"));
    EXPECT_FALSE(shop.player.WaitUntil(ScriptedPlayer::IsHandShown, 2));
    ASSERT_TRUE(shop.player.Touch(kViewTessaray, "Image_decoration"));
    ASSERT_TRUE(shop.player.WaitUntil(ScriptedPlayer::IsHandShown, 2));
    shop.player.Run(1);
    for (const char* button : {"Image_work", "Image_time_reward"})
        EXPECT_TRUE(ScriptedPlayer::IsShown(kViewPlayerInfo, button)) << button;
}

// With --gtest_shuffle --gtest_repeat she plays other games.
TEST(ShopRoom, WhateverAChildDoesTheRoomComesToRestWithAllItsControls) {
    Shop shop;
    // Without shuffle the factor is 0, so the seed is fixed and a plain run repeats the same game.
    // With it, the seed of the test run is used.
    RandomPlayer child(shop.player,
                       testing::UnitTest::GetInstance()->random_seed() * GTEST_FLAG_GET(shuffle));
    for (int round = 0; round < 6; ++round) {
        SCOPED_TRACE(round);
        // A burst is played only while the room is on screen. Once the play leads elsewhere, the
        // calming moves have to find the way back.
        for (int bursts = 0; bursts < 30 && ScriptedPlayer::screen() == kScreenTessaray; ++bursts)
            child.Play(1);
        for (int moves = 0; moves < 100 && !IsAtRest(shop.player); ++moves)
            CalmDown(shop.player);
        // The picture is taken before the check, so it exists even when the room did not come to
        // rest.
        shop.player.SavePicture("rest");
        ASSERT_TRUE(IsAtRest(shop.player)) << "on screen " << ScriptedPlayer::screen();
        for (const char* control :
             {"Image_tessaray", "Image_decoration", "Image_turnover", "Image_sign_pos0"})
            EXPECT_TRUE(RoomShows(control) && As<Widget>(Find(control))->enabled()) << control;
        for (const char* control : {"Image_back", "Image_coin_bg", "Image_work", "Image_time_reward"}) {
            const Node* node = ScriptedPlayer::Find(kViewPlayerInfo, control);
            // With the decorations open, the controls of the player info may be hidden, so they
            // are not asked for then.
            EXPECT_TRUE(Room().is_show_node_decoration() || (node->visible_in_tree() && IsInSight(node)))
                << control;
        }
        // The double negation turns each pointer into 0 or 1. Five guests must fill three places,
        // and two guests exactly two.
        const int placed = !!GuestAt(kGuestLeft) + !!GuestAt(kGuestMiddle) + !!GuestAt(kGuestRight);
        EXPECT_EQ(placed, std::min(Guests().GetGuestNum(), 3));
    }
}
