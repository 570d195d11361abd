/*
 * Checks how customers arrive, keep their places between launches, are served or refused, and pay.
 * The Customers tests call the collections directly on a saved game and move time with
 * ManagementTick or the clock. The CustomerVisit tests launch the game, walk into the room and
 * play it with a scripted player and the autoplay flows. In both groups Restart closes and reopens
 * the game, so what is found afterwards shows what the records kept.
 */
#include "Implementary/GameObject/Role/ManagementCollection.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <set>

#include "autoplay/CustomerFlow.h"
#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/RoomFlow.h"
#include "engine/audio/Audio.h"
#include "engine/graphics/Image.h"
#include "engine/platform/Jni.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameNormalGuest.h"
#include "Implementary/GameObject/Role/GameSpacialGuest.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Pictures.h"
#include "tests/support/SavedGame.h"

namespace {

// Compared with the number of customers, since each one present should hold exactly one order.
size_t OrdersAlive() {
    std::vector<GameDressMission*> orders;
    Orders().GetGameMissions(orders);
    return orders.size();
}

// Changes the limit in the grade row that the player has now. The update must follow, so that the
// records take up the new number.
void SetLimit(int customers) {
    const_cast<StaticTessarayGrade*>(User().GetPlayerInfo()->cur_static_tessaray_grade())
        ->set_guset_max_num(customers);
    GuestRecords().UpdateManagementConditionInfo();
}

TEST(Customers, ComeOneByOneUntilTheShopIsFullAndAreThereAtTheNextLaunch) {
    SavedGame game;
    const int most = GuestRecords().guest_num_max();
    // The bound of 2000 keeps the test from hanging if the shop never fills; the count below then
    // fails instead.
    for (int waited = 0; waited < 2000 && !Guests().IsGuestNumMax(); ++waited) {
        const int before = Guests().GetGuestNum();
        Guests().ManagementTick(1);
        EXPECT_LE(Guests().GetGuestNum(), before + 1);
    }
    const float wait = Guests().GetComingTime();
    // Once the shop is full, even a huge tick must leave the wait untouched.
    Guests().ManagementTick(10000);
    EXPECT_EQ(Guests().GetComingTime(), wait);

    // Collects pairs of guest and character in a set, so the two launches can be compared whatever
    // order the guests are listed in.
    const auto present = [] {
        std::vector<GameGuest*> guests;
        Guests().GetActiveGuests(guests, 100);
        std::set<std::pair<int, int>> who;
        for (const GameGuest* guest : guests)
            who.emplace(guest->guest_id(), guest->GetCharacterId());
        return who;
    };
    const auto before = present();
    EXPECT_EQ(std::ssize(before), most);
    game.Restart();
    EXPECT_EQ(present(), before);
    EXPECT_EQ(OrdersAlive(), before.size());
}

TEST(Customers, WhoCameWhileTheGameWasClosedComeOnce) {
    SavedGame game;
    GuestRecords().ResetManagementTimeInfo();
    // Two and a half waits pass while the game is closed, so two customers are due and the half
    // brings nobody.
    engine::Clock::Advance(2.5 * Guests().GetComingTime());
    // No time is added before the second launch, so a count that is still two shows that the same
    // absence isn't counted again.
    for (int launch = 0; launch < 2; ++launch) {
        game.Restart();
        EXPECT_EQ(Guests().GetGuestNum(), 2);
    }
}

TEST(Customers, TheWaitStartsAnewOnlyWhenOneLeavesAFullShop) {
    SavedGame game;
    Guests().SummonGuests({});
    const float period = Guests().GetComingTime();
    // The summon has filled the shop for the first pass. The customer who leaves in it makes room,
    // so the second pass starts with a free place.
    for (const bool is_full : {true, false}) {
        SCOPED_TRACE(is_full);
        // Uses up ten of the wait. A wait that simply goes on then stands at period - 10, and one
        // that starts anew at the whole period.
        GuestRecords().CheckComingTime(10);
        engine::Clock::Advance(10);
        Guests().GuestServe(Guests().GetHideGuest());
        Guests().GuestLeaving();
        EXPECT_EQ(Guests().GetComingTime(), is_full ? period : period - 10);
        GuestRecords().ReadManagementTimeInfo();  // as the next launch would find it
        EXPECT_EQ(Guests().GetComingTime(), is_full ? period : period - 10);
    }
}

TEST(Customers, RecordsOfNobodyAreDropped) {
    SavedGame game;
    // The bad records make these checks fail on the way, so the failures have to be announced
    // before the restart.
    for (const char* check : {"management_normal", "management_spacial", "Restore", "ActiveGuestForRecord",
                              "GetMissionId", "InitGuest"})
        game.ExpectFailedCheck(check);
    Common::SharedRecord()->SetRecord(kRecordGuests,
                                      "[{0,99,-1,-1}.{7,1,0,0}.{1,9,0,0}.{0,3,-1,2}.{0,2,0,1}]");
    game.Restart();
    EXPECT_EQ(game.record(kRecordGuests), "[{0,2,0,1}]");
    EXPECT_EQ(Guests().GetGuestNum(), 1);
    // Index 2 is the customer with id 3. Her record {0,3,-1,2} was dropped, so she must not be
    // left holding a place.
    EXPECT_EQ(GuestRecords().management_normal(2)->pos_type(), kGuestNowhere);
}

TEST(Customers, ASummonEndsWhenNobodyIsLeftToCome) {
    SavedGame game;
    // Twelve is more than the nine who can come, so the summon has to end for lack of customers
    // and not because the shop is full. It must still call back, and only once.
    SetLimit(12);
    int calls = 0;
    Guests().SummonGuests([&] { ++calls; });
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(Guests().GetGuestNum(), 9);
    EXPECT_EQ(GuestRecords().guests_record_info().size(), 9u);
}

TEST(Customers, ARunOfGoodServiceBringsOneSpecialCustomer) {
    SavedGame game;
    while (!User().IsPassTutor(8))
        User().TutorStep();
    // Six records of 3 in a row make a special customer due. Five are too few, as a CustomerVisit
    // test below shows.
    for (int served = 0; served < 6; ++served)
        Orders().RecordSpacialMissionCheckTypes(3);
    Guests().SummonGuests({});
    const auto special = [](const GuestRecordInfo& record) { return record.guest_type == kGuestSpacial; };
    EXPECT_EQ(std::ranges::count_if(GuestRecords().guests_record_info(), special), 1);
    game.Restart();
    GameGuest* guest = Guests().guest(0);
    ASSERT_TRUE(guest->spacial_guest());
    EXPECT_TRUE(guest->current_mission()->IsSpecialMission());
    // Looks her up by the order that her own sequence names next, so the sequence and the order
    // she holds must still agree after the restart.
    EXPECT_EQ(Guests().GetSpecialGuestForMission(
                  guest->spacial_guest()->spacial_management_info()->GetNextMissionId()),
              guest);
}

// Three customers stand in the room, the special one in the middle.
class CustomerVisit : public testing::Test {
protected:
    // Also called by hand after a restart, to walk back into the room.
    void SetUp() override { ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && WaitForRoom(player)); }

    static int coins() { return User().GetEconomyList()->user_economy().coin; }
    // The record of the normal customer with id 1, who stands on the left; the index is one less
    // than the id.
    static ManagementInfo& left() { return *GuestRecords().management_normal(0); }

    LaunchedGame game{"room", false, 0.1f};
    ScriptedPlayer& player = game.player;
};

TEST_F(CustomerVisit, SheIsDressedPaysLeavesAndIsOnTheCover) {
    const int before = coins();
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && WaitForDressMenu(player));
    EXPECT_TRUE(RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(kClothDress)->IsDress());
    ASSERT_TRUE(ChooseOutfit(player));
    GameGuest* guest = Guests().current_guest();
    // Read before the outfit is handed in, because the order goes away with her and the checks at
    // the end need both numbers.
    const int price = guest->current_mission()->cur_mission_objective(),
              stars = guest->current_mission()->GetStarsNum();
    EXPECT_TRUE(guest->IsGuestClothChange());
    ASSERT_TRUE(HandIn(player));
    player.Run(1);
    EXPECT_FALSE(guest->ServeComplete());  // it is running
    ASSERT_TRUE(WaitForResult(player) && LeaveResult(player));
    // The node is tested first, since the wait may ask while she has none.
    EXPECT_TRUE(player.WaitUntil([&] { return guest->node() && guest->node()->scale_y() == 0.35f; }));
    ASSERT_TRUE(SeeCustomerOff(player, true));

    EXPECT_GT(price, 0);
    EXPECT_EQ(coins(), before + price);
    EXPECT_EQ(left().cur_exp(), stars);
    // She has to be gone from all three: the current guest, the active guests and the records.
    EXPECT_FALSE(Guests().current_guest() || Guests().GetActiveGuest(kGuestNormal, 1) ||
                 GuestRecords().ExistGuestRecordInfo(kGuestNormal, 1));
    EXPECT_EQ(OrdersAlive(), static_cast<size_t>(Guests().GetGuestNum()));
    EXPECT_EQ(User().GetAchievementList()->achievement_info(0)->cur_progress(), 1);

    const engine::Image* cover = engine::Image::Create(User().GetDecorateList()->GetCoverFilePath());
    ASSERT_TRUE(cover);
    EXPECT_EQ(std::pair(cover->width(), cover->height()), std::pair(444, 592));
    // The middle of the cover must be fully painted, while a point near its end in height and one
    // at its side stay transparent. That tells a cut-out figure from a filled picture.
    EXPECT_EQ(PixelOf(*cover, 222, 250).a, 255);
    EXPECT_EQ(PixelOf(*cover, 222, 560).a, 0);
    EXPECT_EQ(PixelOf(*cover, 5, 100).a, 0);
    const engine::Node* frame = ScriptedPlayer::Find(kViewTessaray, "Panel_photo_bg");
    EXPECT_TRUE(engine::As<engine::Sprite>(frame->children().at(0))->flip_y()) << "her feet were above";
}

// Of the sample's sounds 1001 and 1002 (chosen by chance) are her reactions to clothes, 1003 is her pose,
// 1004 her joy and 1011 a garment.
TEST_F(CustomerVisit, HerSoundsAndEventsComeInTheirOrder) {
    const std::vector<std::vector<EAudioId>> steps = {
        {3, 1},                               // her wishes, accepted
        {500, 506, 507, 506, 507, 506, 507},  // her story of three lines
        {1001, 508},                          // she is on the stage, the menu comes
        {3, 2, 1, 1001, 1011, 504},           // a slot, a dress, and it may be handed in
        {1, 512, 513, 1004, 505, 1003},       // curtain, close-up and pose
        {509, 510, 510, 510, 1, 4},           // three stars
        {3, 4},                               // the question about the game
        {300, 1004, 304, 305, 306},           // back in the room, her parcel
        {3, 6, 4, 12, 3, 6, 4, 12},           // coins and stamps
        {307, 1, 308, 309}};                  // her photo is kept
    const auto file_of = [](EAudioId id) { return AudioTbl::SharedAudioTbl()->audio(id)->GetFullFilePath(); };
    std::vector<std::string> sounds, heard, events;
    // The steps are split only for the reader. They are joined into one list of file paths,
    // because the observer is told files and not ids.
    for (const auto& step : steps)
        std::ranges::transform(step, std::back_inserter(sounds), file_of);

    User().GetGift();  // or it would chime in
    engine::Audio::Get().SetObserver([&](const std::string& file, bool, uint32_t) {
        // Notes 1002 as 1001, so that the chance choice between them can't change the list.
        heard.push_back(file == file_of(1002) ? file_of(1001) : file);
    });
    std::map<std::string, engine::Jni::StandIn> phone;
    for (const char* method : {"censusLevelStart", "censusLevelFinish", "censusLevelFaild",
                               "censusEventTimes", "censusEventValue"})
        phone[method] = [&events, method](const std::vector<engine::Jni::Argument>& arguments) {
            std::string& event = events.emplace_back(method);
            for (const auto& argument : arguments)
                event += " " +
                         (argument.kind == argument.kText ? argument.text : std::to_string(argument.value.i));
            return true;
        };
    engine::Jni::SetStandIns(phone);
    EXPECT_TRUE(AcceptCustomer(player, kGuestLeft) && DressAndLeave(player) && SeeCustomerOff(player, true));
    engine::Audio::Get().SetObserver(nullptr);
    engine::Jni::SetStandIns({});

    EXPECT_EQ(heard, sounds);
    EXPECT_EQ(events, (std::vector<std::string>{
                          "censusLevelStart customer_level_1",
                          "censusEventTimes received what garment",
                          "censusEventValue customer_done stars three 1",  // the id of her order
                          "censusLevelFinish customer_level_1",
                          "censusEventTimes rate_prompt answer close",
                          "censusEventTimes cover answer keep",
                      }));
}

TEST_F(CustomerVisit, TheSixthPerfectServiceBringsASpecialCustomer) {
    // Sends away the special customer who is there from the start, so that one found later must be
    // new.
    ASSERT_TRUE(RefuseCustomer(player, kGuestMiddle));
    for (int served = 0; served < 5; ++served)
        Orders().RecordSpacialMissionCheckTypes(3);
    // Five records are not enough yet. The service that is really played below adds the sixth.
    Guests().GuestComing(true);
    EXPECT_FALSE(Guests().GetActiveGuest(kGuestSpacial, 1));

    ASSERT_TRUE(ServeCustomer(player, Taste::kPleasing, kGuestLeft));
    Guests().GuestComing(true);
    EXPECT_TRUE(Guests().GetActiveGuest(kGuestSpacial, 1));
}

TEST_F(CustomerVisit, TheFirstCourseAddsToHerBudget) {
    User().GetCourseGradeList()->course_grade_info(0)->set_cur_course_level(3);
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && WaitForDressMenu(player));
    // Her own budget is 2100 and the course at level 3 adds 200. The menu shows the addition by
    // itself.
    EXPECT_EQ(Guests().current_guest()->current_mission()->mission_objective(), 2100 + 200);
    EXPECT_EQ(ScriptedPlayer::Read(kViewMenu, "Text_add"), "+200");
}

TEST_F(CustomerVisit, SheOwesNothingForWhatIsTakenOffOrReset) {
    const auto value = [] { return ScriptedPlayer::Read(kViewMenu, "Text_progress"); };
    // Two ways back to nothing are tried: -1 takes the dress off, and after dressing again the
    // reset button is touched. Both must bring the sum back to 0.
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && ChooseOutfit(player) && Wear(player, kClothDress, -1));
    EXPECT_EQ(value(), "0 / 2,100");
    ASSERT_TRUE(ChooseOutfit(player) && player.Touch(kViewMenu, "Image_reset"));
    player.Run(1);
    EXPECT_EQ(value(), "0 / 2,100");
}

TEST_F(CustomerVisit, SheStillWearsHerOutfitWhenThePlayerHasBeenShopping) {
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && ChooseOutfit(player));
    // Reads the picture file in the skeleton's dress slot, which is what she is seen in, and not
    // the list of what was chosen.
    const auto dress = [] { return CurrentGuest()->spine_ani()->PictureOf("dress", "dress")->file(); };
    const std::string chosen = dress();
    // Leaves through the shop and waits for the dress menu to return, so the second look comes
    // after the screen has been built up again.
    ASSERT_TRUE(player.Touch(kViewMenu, "Image_shopping") && player.WaitForScreen(kScreenClothShop) &&
                GoToScreen(player, kScreenPlay) && WaitForDressMenu(player));
    EXPECT_EQ(dress(), chosen);
}

TEST_F(CustomerVisit, AGameThatEndsWhileSheIsDressedFindsHerWaitingAgain) {
    const int before = coins();
    ASSERT_TRUE(AcceptCustomer(player, kGuestLeft) && WaitForDressMenu(player) && ChooseOutfit(player) &&
                HandIn(player));
    // The game ends three seconds after the hand-in, before the result is shown and left, so
    // nothing may have been paid.
    player.Run(3);
    game.Restart();
    SetUp();
    const GameGuest* guest = Guests().GetActiveGuest(kGuestNormal, 1);
    ASSERT_TRUE(guest && guest->IsGuestAppear());
    EXPECT_EQ(guest->pos_type(), kGuestLeft);
    // Her place is kept but her new clothes are not: the service starts from the beginning.
    EXPECT_FALSE(guest->IsGuestClothChange());
    EXPECT_EQ(coins(), before);
}

TEST_F(CustomerVisit, RefusingHerCostsExperienceAndFreesHerPlaceForOneWhoWaits) {
    // With three in the room and a limit of four, the summoned customer has no place to stand and
    // waits hidden.
    SetLimit(4);
    Guests().SummonGuests({});
    GameGuest* waiting = Guests().GetHideGuest();
    ASSERT_TRUE(waiting);
    left().set_cur_exp(4);
    for (int served = 0; served < 6; ++served)
        Orders().RecordSpacialMissionCheckTypes(3);

    ASSERT_TRUE(RefuseCustomer(player, kGuestLeft));
    // The refusal costs three: 4 goes down to 1.
    EXPECT_EQ(left().cur_exp(), 1);
    // The six records above had made a special customer due, and the refusal must wipe that out.
    EXPECT_FALSE(Orders().CheckSpacialMissionForType());
    ASSERT_TRUE(player.WaitUntil([&] { return waiting->IsGuestAppear(); }, 5));
    EXPECT_EQ(GuestRecords().GetGuestRecordInfo(kGuestNormal, waiting->guest_id())->pos_type, kGuestLeft);
    // A negative x scale mirrors the figure. The newcomer on the left is mirrored, while the
    // special one in the middle is not.
    EXPECT_LT(waiting->node()->scale_x(), 0);
    EXPECT_GT(Guests().GetActiveGuest(kGuestSpacial, 1)->node()->scale_x(), 0);
}

TEST_F(CustomerVisit, ASpecialCustomerGoesOnInHerSequenceOnlyWhenSheIsPleased) {
    const SpacialManagementInfo& special = *GuestRecords().management_spacial(0);
    // The wrong outfit comes first, when the index must stay at 0. The pleasing one then moves it
    // to 1.
    for (const Taste taste : {Taste::kWrong, Taste::kPleasing}) {
        // Skipped in the first round, when she is already there. In the second she has to be
        // earned again, and the loop goes on because somebody else may come first; a full shop
        // ends it.
        while (!Guests().GetActiveGuest(kGuestSpacial, 1) && !Guests().IsGuestNumMax()) {
            for (int served = 0; served < 6; ++served)
                Orders().RecordSpacialMissionCheckTypes(3);
            Guests().GuestComing(true);
            player.Run(1);
        }
        ASSERT_TRUE(AcceptCustomer(player, kGuestMiddle) && DressAndLeave(player, taste) &&
                    SeeCustomerOff(player));
        EXPECT_EQ(special.complete_mission_index(), taste == Taste::kPleasing ? 1 : 0);
    }
}

}  // namespace
