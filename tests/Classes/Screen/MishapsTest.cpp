/*
 * Puts the game through kills, refused writes and a lost graphics context, and checks that money,
 * files and pictures come out right. The disk tests first make a good file, then repeat the same
 * work while writing fails, and compare the file's content with the old one. Two of them go on to
 * cut the file in half and restart, to see how a damaged one is received. The context tests
 * compare the drawn screen before and after the renewal.
 */
#include "tests/support/Mishaps.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "autoplay/CourseFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/PhotoFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "tests/soak/Kills.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

// The game is killed, the disk refuses, the graphics context is lost.
namespace {

using Player = ScriptedPlayer;

// Longer frames than usual get through these long flows in fewer steps.
constexpr float kCoarseFrame = 0.1f;
constexpr ECourseGradeType kColouring = 3;

// The whole content as one string, so that two states of a file can be compared with ==.
std::string Bytes(const std::string& path) {
    return Files::Get().ReadText(path);
}

// Runs the work on a full disk, and again with the folder read-only.
void OnBadDisks(const std::string& folder, const std::function<void()>& work) {
    {
        // The inner block ends the full disk before the folder turns read-only, so the work meets
        // one kind of failure at a time.
        SCOPED_TRACE("full");
        const FullDisk full;
        work();
    }
    SCOPED_TRACE("read-only");
    const ReadOnlyFolder read_only(folder);
    work();
}

bool ServeAndKeepPhoto(Player& player) {
    return AcceptCustomer(player) && DressAndLeave(player) && SeeCustomerOff(player, true);
}

// Also answers the box, but only if the text is the expected one; with another text the box stays
// open and the result is false.
bool IsToldNotSaved(Player& player) {
    player.Run(1);
    player.SavePicture("not_saved");
    return Player::Read(kViewMsgBox, "Text_content") == "Your picture could not be saved." &&
           AnswerBox(player, "Image_ok");
}

// Two rewards have to be taken before the panel that offers to save the photo comes up.
bool TakePayUntilPhoto(Player& player) {
    return player.WaitUntil(IsRewardShown) && TakeReward(player) && TakeReward(player) &&
           player.WaitUntil([] { return RoomShows("Panel_save"); });
}

// Draws first, so that the pixels belong to the present state and not to an earlier frame.
Retained<Image> Screen() {
    Stage::Get().Draw();
    return Renderer::Get().ReadScreen();
}

// Counts the colour values that a new context changes by more than rounding does.
int ChangesByNewContext() {
    const Retained<Image> before = Screen();
    EXPECT_TRUE(RenewGraphicsContext());
    const Retained<Image> after = Screen();
    int changes = 0;
    // Four values for each pixel. A value that goes from 100 to 102 is let through, one that goes
    // to 103 counts.
    for (int i = 0; i < 4 * before->width() * before->height(); ++i)
        changes += std::abs(before->pixels()[i] - after->pixels()[i]) > 2;
    return changes;
}

}  // namespace

// Googletest uses this for the parameter's text, and PrintToStringParamName makes it part of the
// test's name. Flow names must therefore be unique and consist of letters, digits and underscores.
void PrintTo(const PaidFlow& flow, std::ostream* stream) {
    *stream << flow.name;
}

class Killed : public testing::TestWithParam<PaidFlow> {};

TEST_P(Killed, TheGameGoesOnAndHasPaidOnce) {
    EXPECT_GT(KillDuring(GetParam(), KillAt::kEachPayment), 0);
}

INSTANTIATE_TEST_SUITE_P(, Killed, testing::ValuesIn(PaidFlows().begin(), PaidFlows().end()),
                         testing::PrintToStringParamName());

TEST(BadDisk, TheOldCoverStaysWholeAndADamagedOneIsLeftOut) {
    LaunchedGame game("room", false, kCoarseFrame);
    // A first photo is kept while the disk still works, so there is an old cover to lose.
    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray) && ServeAndKeepPhoto(game.player));
    const std::string path = UserInfo::SharedUserInfo()->GetDecorateList()->GetCoverFilePath();
    const std::string cover = Bytes(path);
    game.ExpectFailedCheck("MagazineCover function:Save");
    OnBadDisks(game.folder(), [&] {
        // Runs once for each kind of bad disk, so two more customers are served, and both get as
        // far as the save panel.
        ASSERT_TRUE(AcceptCustomer(game.player) && DressAndLeave(game.player) &&
                    TakePayUntilPhoto(game.player));
        EXPECT_TRUE(game.player.TouchUntil(kViewTessaray, "Image_save", IsBoxShown));
        game.player.PressBack();  // must not take the box away: the customer waits for its answer
        EXPECT_TRUE(IsToldNotSaved(game.player) && SeeCustomerOff(game.player) && WaitForRoom(game.player));
        // The cover must be the old one to the last byte, and the room must still show it.
        EXPECT_TRUE(Bytes(path) == cover && Player::IsShown(kViewTessaray, "new_photo"));
    });

    // Half a file stands for a write that was cut short. The restart makes the game load it
    // afresh.
    Files::Get().Write(path, cover.substr(0, cover.size() / 2));
    game.Restart();
    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray) && WaitForRoom(game.player));
    EXPECT_FALSE(Player::IsShown(kViewTessaray, "new_photo"));
}

TEST(BadDisk, TheOldColouringStaysWholeAndADamagedOneOpensBlank) {
    LaunchedGame game("training", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTown) && StartCourse(player, kColouring));
    // Paints one page from opening to replay. The replay at its end brings the course back to
    // where the page can be opened again, so calls can follow one another.
    const auto colour = [&](int areas) {
        return OpenPage(player, 0) && ColourAreas(player, areas) && FinishPage(player) &&
               !Player::IsShown(kViewCoursePass, "Image_not_saved") && ReplayCourse(player);
    };
    ASSERT_TRUE(colour(1));
    // This refers into the live user data and is not used after the restart below; path and
    // picture are copies and outlast it.
    const ColorfyInfo& page = *UserInfo::SharedUserInfo()->GetColorfyList()->colorfy_info(0);
    const std::string path = page.GetGraphicsSaveFileName(), picture = Bytes(path);
    const int count = page.cur_check_num();
    OnBadDisks(game.folder(), [&] {
        ASSERT_TRUE(OpenPage(player, 0) && ColourAreas(player, 1) && FinishPage(player));
        player.SavePicture("not_saved");
        EXPECT_TRUE(Player::IsShown(kViewCoursePass, "Image_not_saved") && ReplayCourse(player));
        // Both halves matter: the file keeps the old picture, and the count that belongs to it
        // does not run ahead.
        EXPECT_TRUE(Bytes(path) == picture && page.cur_check_num() == count);
    });

    Files::Get().Write(path, picture.substr(0, picture.size() / 2));
    game.Restart();
    // The page has to open, take colour and be saved again although its file is damaged. Loading
    // the file afterwards shows that it was replaced by a whole one.
    ASSERT_TRUE(GoToScreen(player, kScreenTown) && StartCourse(player, kColouring) && colour(2));
    EXPECT_TRUE(Image::Load(path));
}

TEST(BadDisk, APhotoThatIsRefusedLeavesNoFileBehind) {
    LaunchedGame game("free", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && ChooseOwnDressing(player) &&
                WaitForDressMenu(player) && TakePhoto(player));
    const std::string photos = game.folder() + "photos";
    // The folder must exist before it is made read-only, and is_empty throws for a path that does
    // not exist. If it is there already, this call changes nothing.
    std::filesystem::create_directory(photos);
    // Here the photo folder itself is made read-only, not the game's folder as in the tests above.
    OnBadDisks(photos, [&] {
        player.Touch(kViewSnapshot, "Button_photo");
        EXPECT_TRUE(IsToldNotSaved(player) && std::filesystem::is_empty(photos));
    });
    // After two refusals the photo must still close, or the player would be caught in it.
    EXPECT_TRUE(ClosePhoto(player));
}

TEST(LostContext, TheRoomThePlayScreenAndTheirPhotosLookAsBefore) {
    LaunchedGame game("room", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && WaitForRoom(player));
    EXPECT_EQ(ChangesByNewContext(), 0) << "the room";
    ASSERT_TRUE(AcceptCustomer(player) && ChooseOutfit(player));
    EXPECT_EQ(ChangesByNewContext(), 0) << "the play screen";
    ASSERT_TRUE(TakePhoto(player));
    EXPECT_EQ(ChangesByNewContext(), 0) << "the photo";

    ASSERT_TRUE(ClosePhoto(player) && HandIn(player) && LeaveResult(player) && TakePayUntilPhoto(player));
    // Gives the photo a second to settle, since a picture that still moves would differ without a
    // new context.
    player.Run(1);
    EXPECT_EQ(ChangesByNewContext(), 0) << "the customer's photo for the magazine";
}

TEST(LostContext, AHalfColouredPageLooksAsBefore) {
    LaunchedGame game("training", false, kCoarseFrame);
    Player& player = game.player;
    ASSERT_TRUE(GoToScreen(player, kScreenTown) && StartCourse(player, kColouring) && OpenPage(player, 0) &&
                ColourAreas(player, 6));
    EXPECT_EQ(ChangesByNewContext(), 0);
    // Looking right is not enough: the page must still take colour after the context was renewed.
    EXPECT_TRUE(ColourAreas(player, 1));
}
