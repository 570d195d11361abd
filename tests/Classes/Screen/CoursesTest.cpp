/*
 * Plays the courses by touching the screen as a player would, then compares what the views show
 * with what the user's data holds. InCourse launches a game and goes by way of the town into one
 * course; the helpers after it read the clock, the score and the colouring pages from the running
 * views and the shared data. A typical test brings the course into some state, cuts the clock
 * short if the run has to end, and checks the result view. Several tests then restart the game,
 * which shows that a result was stored and not merely displayed. Views, user data and sound are
 * global, so the helpers take no game and rely on a running one.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "autoplay/CourseFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/RandomPlayer.h"
#include "engine/audio/Audio.h"
#include "engine/platform/Jni.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/Data/Static/StaticPaintingColorTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Role/GameTrainer.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Course/CoursePause.h"
#include "Implementary/Screen/Play/Course/GameCourse04.h"
#include "Implementary/Screen/Play/Course/TrainerCourse.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Custom/ImageDataGraphics.h"
#include "Shared/Services/AudioManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

// The numbers are used as offsets from kViewCourse01 and as indexes into the list of course
// grades, so they must stay in step with both.
constexpr ECourseGradeType kGarments = 0, kFiner = 1, kFitting = 2, kColouring = 3;

// In a course, begun from the town. Course 1 is one exp short of its second grade.
class InCourse : public BlindGame {
public:
    // Start comes last because it needs the launched game of the base and course_. A failed start
    // does not stop the test: the EXPECT in Start records it and the test body still runs.
    explicit InCourse(ECourseGradeType course) : BlindGame("training"), course_(course) { Start(); }

    // Can be called again after a restart, or whenever play has left the course. It goes through
    // the town each time, and the course is not tried if the town was not reached.
    void Start() { EXPECT_TRUE(GoToScreen(player, kScreenTown) && StartCourse(player, course_)); }
    EViewId view() const { return kViewCourse01 + course_; }
    // Looked up anew at each call, so a test can use it after a restart without holding a
    // reference from before it.
    CourseGradeInfo& grade() const {
        return *UserInfo::SharedUserInfo()->GetCourseGradeList()->course_grade_info(course_);
    }
    // Sends a single phase of a touch under its own id, so a test can leave a finger down, do
    // other things, and lift it later. The widget is looked up for each phase, and one step lets
    // the game handle it.
    void Finger(int id, TouchPhase phase, EViewId view, const std::string& names) {
        Touch(phase, Player::Middle(Player::Find(view, names)), id);
        player.Step();
    }

    // The score moves only when a whole set is right, so its change marks the end of the set. Four
    // answers are the limit; if the score has not moved by then, nothing is reported here and the
    // checks of the caller have to show it.
    void AnswerSet() {
        const int score = grade().cur_course_score();
        for (int i = 0; i < 4 && grade().cur_course_score() == score; ++i)
            EXPECT_TRUE(AnswerQuestion(player, true));
    }

private:
    ECourseGradeType course_;
};

CoursePause& Display() {
    return *FindView<CoursePause>(kViewCoursePause);
}

// The clock can only be lowered by an amount, so the difference is taken off: with 50 seconds
// left, LeaveSeconds(2) removes 48.
void LeaveSeconds(float seconds) {
    Display().ReduceTime(Display().left_time() - seconds);
}

bool IsMusicOn() {
    return Common::SharedAudio()->IsMusicOn();
}

GameCourse04& Colouring() {
    return *FindView<GameCourse04>(kViewCourse04);
}

ColorfyInfo& Page(int index) {
    return *UserInfo::SharedUserInfo()->GetColorfyList()->colorfy_info(index);
}

// Takes a point on the screen, as the touches do. The other form of GetPixelColor, used in the
// zoom test, takes a pixel of the picture itself.
Color4 PageColorAt(Vec2 world) {
    return Colouring().cur_graphics()->dst_sprite()->GetPixelColor(world);
}

std::string PictureOf(EViewId view, const std::string& names) {
    return As<ImageBox>(Player::Find(view, names))->picture_name();
}

std::string FirstThumbnail() {
    return PictureOf(kViewCourse04, "ListView_menu/Image_template");
}

// The next page comes, without the wait, and is opened.
void OpenNewPage(InCourse& game, int index) {
    game.player.GoAway(60);
    game.player.Run(1);
    // An ASSERT leaves only this helper. The calling test goes on even when the page did not open.
    ASSERT_TRUE(OpenPage(game.player, index));
}

// The colouring course is left out: its run is ended by finishing a page and not by the clock.
class TimedCourse : public testing::TestWithParam<ECourseGradeType> {};
INSTANTIATE_TEST_SUITE_P(Each, TimedCourse, testing::Values(kGarments, kFiner, kFitting));

class AnyCourse : public testing::TestWithParam<ECourseGradeType> {};
INSTANTIATE_TEST_SUITE_P(Each, AnyCourse, testing::Values(kGarments, kFiner, kFitting, kColouring));

}  // namespace

TEST_P(TimedCourse, WholeSetsScoreAndAWrongAnswerCostsTimeAndItsSet) {
    InCourse game(GetParam());
    const auto counter = [&] { return Player::Read(game.view(), "Text_tips"); };
    int score = 0;
    // Each completed set is worth 4. If the next set shows "1/1", it is answered too, so the score
    // goes 4, 8 and so on, and the loop gives up at 20. A set with several questions is needed
    // because a wrong answer at its second question must throw the player back to the first.
    do {  // up to a set with more than one question
        game.AnswerSet();
        // The sum can be raised inside the macro because EXPECT_EQ evaluates each argument exactly
        // once.
        EXPECT_EQ(Player::Read(kViewCoursePause, "Text_score"), std::to_string(score += 4));
    } while (counter() == "1/1" && score < 20);
    const std::string question = Player::Read(game.view(), "Text_describe");
    EXPECT_TRUE(AnswerQuestion(game.player, true));
    EXPECT_TRUE(counter().starts_with("2/")) << counter();
    EXPECT_NE(Player::Read(game.view(), "Text_describe"), question);

    // Taken before the wrong answer and compared once pausing is possible again. The loss has to
    // match the penalty within 0.3 seconds, so the clock may hardly run while the answer is being
    // shown.
    const float before = Display().left_time();
    EXPECT_TRUE(GiveAnswer(game.player, false));
    EXPECT_FALSE(PauseCourse(game.player)) << "not during an answer";
    game.player.WaitUntil([] { return Display().CanHandlePauseBtn(); });
    EXPECT_NEAR(before - Display().left_time(), game.grade().GetReduceTime(), 0.3f);
    EXPECT_TRUE(counter().starts_with("1/")) << counter();
    EXPECT_EQ(game.grade().cur_course_score(), score);
}

TEST_P(TimedCourse, APenaltyCanEndTheRunAndTheReplayRunsAndPauses) {
    InCourse game(GetParam());
    game.AnswerSet();
    // Two seconds are less than the penalty, so the wrong answer itself ends the run and not the
    // passing of time. The display must then stop at "000" and not go below it.
    LeaveSeconds(2);
    EXPECT_TRUE(AnswerQuestion(game.player, false));
    game.player.Step();
    ASSERT_TRUE(IsRunOver());
    EXPECT_FALSE(IsMusicOn());
    EXPECT_FALSE(Player::IsShown(game.view(), "Text_describe"));
    EXPECT_FALSE(PauseCourse(game.player));
    EXPECT_EQ(Player::Read(kViewCoursePause, "Text_time"), "000");
    EXPECT_EQ(Player::Read(kViewCoursePass, "Text_get_score"), "4");

    ASSERT_TRUE(ReplayCourse(game.player));
    EXPECT_TRUE(IsMusicOn());
    EXPECT_EQ(Player::Read(kViewCoursePause, "Text_score"), "0");
    game.player.Run(2);
    // After two seconds of play, between 2.0 and 2.6 seconds may be gone from the full limit. This
    // shows that the replay got a fresh clock and that the clock is running.
    EXPECT_NEAR(Display().left_time(), game.grade().GetLimitTime() - 2.3f, 0.3f);
    EXPECT_TRUE(PauseCourse(game.player) && ResumeCourse(game.player));
    EXPECT_TRUE(AnswerQuestion(game.player, true));
}

TEST_P(AnyCourse, StandsAChildWhoTouchesEverything) {
    InCourse game(GetParam());
    RandomPlayer child(game.player, GetParam() + 1);
    const EGameScreenID screen = Player::screen();
    // Whenever the child has left the course, it is started again. visits begins at 1 and the loop
    // ends when it reaches 7, after Start has already been called, so however the loop ends the
    // player is in a course and can quit it.
    for (int second = 0, visits = 1; second < 150 && visits <= 6; ++second) {
        child.Play(1);
        if (Player::screen() == screen) continue;
        game.Start();
        ++visits;
    }
    EXPECT_TRUE(QuitCourse(game.player));
}

TEST(GameCourse01, TheGarmentsStandOnTheCardsThatAreJudged) {
    InCourse game(kGarments);
    const StaticCourse01& set = *User().GetCourseGradeList()->cur_static_course01();
    // The ids in the course table count from 1 and the list of clothes from 0, hence the - 1: id
    // 37 would be entry 36. The arguments 0, 0 pick the first card of the first question.
    const ShopItemInfo* garment = User().GetClothList()->cloth(set.cloth_id(0, 0) - 1)->GetShopItemInfo();
    EXPECT_EQ(PictureOf(game.view(), "Image_a/Image_icon"),
              garment->static_shop_item()->icon_static_res()->res_file());
}

TEST(GameCourse02, TheGarmentsStandInPlaceOfTheTrainersUntilTheNextQuestion) {
    InCourse game(kFiner);
    const auto shows_trainer = [] { return TrainerCourse::trainer(TrainerCourse::kLeft)->node()->visible(); };
    ASSERT_TRUE(GiveAnswer(game.player, true));
    // At 2.8 seconds the answer is still being shown, with the garment's icon where the trainer
    // stood. One more second, further down, brings the next question and the trainer back, so the
    // two waits mark both sides of that change.
    game.player.Run(2.8f);
    EXPECT_FALSE(shows_trainer());
    const StaticCourse02& set = *User().GetCourseGradeList()->cur_static_course02();
    // The hidden trainer must already wear the garment of the answered question, so the clothes
    // are checked on the trainer and the icon on the view.
    EXPECT_TRUE(TrainerCourse::trainer(TrainerCourse::kLeft)
                    ->ExistRoleClothInfo(User().GetClothList()->cloth(set.GetLeftClothId(0) - 1)));
    EXPECT_EQ(PictureOf(game.view(), "Node_role1/Image_icon"), set.GetLeftClothIcon(0)->res_file());
    EXPECT_TRUE(Player::IsShown(game.view(), "Node_role1/Image_star5"));
    EXPECT_TRUE(Player::IsShown(game.view(), "Image_right"));
    game.player.Run(1);
    EXPECT_TRUE(shows_trainer());
    EXPECT_FALSE(Player::IsShown(game.view(), "Node_role1/Image_option"));
}

TEST(CoursePause, StopsClockAndMusicHidesTheQuestionAndKeepsThePick) {
    InCourse game(kFitting);
    game.player.TouchAt(Player::Find(game.view(), "Node_role2")->ToWorld({0, 230}));
    ASSERT_TRUE(game.player.Touch(kViewCoursePause, "Button_pause"));
    const float left = Display().left_time();
    // Resume(false) must not start the clock or the music. The time is compared exactly, without a
    // tolerance, because not even one step of the following three seconds may be counted.
    Display().Resume(false);
    game.player.Run(3);
    EXPECT_EQ(Display().left_time(), left);
    EXPECT_FALSE(IsMusicOn());
    EXPECT_FALSE(Player::IsShown(game.view(), "Node_role1"));
    ASSERT_TRUE(ResumeCourse(game.player));
    EXPECT_TRUE(IsMusicOn());
    // Button_sure goes with a pick. That it is shown again after resuming means the touch on
    // Node_role2 before the pause was kept.
    EXPECT_TRUE(Player::IsShown(game.view(), "Button_sure"));

    // With the music switched off by hand, leaving the course must not switch it on again.
    Common::SharedAudio()->SetMusicOn(false, true);
    EXPECT_TRUE(QuitCourse(game.player));
    EXPECT_FALSE(IsMusicOn());
    EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_course_type(), kNoCourse);
}

TEST(CoursePause, AFingerThatWaitedOnAButtonComesTooLate) {
    InCourse game(kGarments);
    // The finger goes down while pausing is allowed and comes up during an answer, when it is not.
    // What counts is the state at the release, so no pause may open.
    game.Finger(1, TouchPhase::kBegan, kViewCoursePause, "Button_pause");
    ASSERT_TRUE(GiveAnswer(game.player, true));
    game.Finger(1, TouchPhase::kEnded, kViewCoursePause, "Button_pause");
    EXPECT_FALSE(Display().is_show_pause_bg());

    const auto* first_card = As<Widget>(Player::Find(game.view(), "Image_a"));
    // The cards are enabled before they have finished sliding in, so waiting for that alone does
    // not make them ready. A touch in between must neither select a card nor cost the time of a
    // wrong answer.
    ASSERT_TRUE(game.player.WaitUntil([&] { return first_card->enabled(); }));
    game.player.Run(0.3f);  // the next question is sliding in
    const float left = Display().left_time();
    game.player.TouchAt(Player::Middle(first_card));
    EXPECT_FALSE(Player::IsShown(game.view(), "Image_a/Image_select"));
    EXPECT_NEAR(Display().left_time(), left, 0.3f);

    game.player.Run(0.5f);
    ASSERT_TRUE(PauseCourse(game.player));
    // The same for the pause menu: Button_resume is touched while another finger holds
    // Button_exit. When that finger is lifted the menu has closed, and the course must not be
    // left.
    game.Finger(1, TouchPhase::kBegan, kViewCoursePause, "Button_exit");
    game.player.Touch(kViewCoursePause, "Button_resume");
    game.Finger(1, TouchPhase::kEnded, kViewCoursePause, "Button_exit");
    EXPECT_EQ(Player::screen(), kScreenCourse01);
}

TEST(CoursePass, BooksTheRunOnceAndCountsTheBarIntoTheNextGrade) {
    InCourse game(kGarments);
    game.AnswerSet();
    game.AnswerSet();
    LeaveSeconds(0.1f);
    ASSERT_TRUE(game.player.WaitUntil(IsRunOver));
    // The view opens with the old state, 7 of 8, which is 87.5 percent, and the old high score.
    // The 8 points of the two sets are counted in afterwards: one fills the first grade and 7
    // remain, which gives "7 / 16".
    EXPECT_EQ(Player::Read(kViewCoursePass, "Text_progress"), "7 / 8");
    EXPECT_EQ(As<LoadingBar>(Player::Find(kViewCoursePass, "LoadingBar_bar"))->percent(), 87.5f);
    EXPECT_EQ(Player::Read(kViewCoursePass, "Node_detail/Text_tips"), "+Eye points 8");
    EXPECT_EQ(Player::Read(kViewCoursePass, "Text_high_score"), "6");
    game.player.Run(0.3f);
    game.player.TouchAt(Player::Middle(Player::Find(kViewCoursePass, "Button_exit")));  // before the booking
    game.player.Run(2);
    ASSERT_EQ(Player::screen(), kScreenCourse01);
    EXPECT_EQ(Player::Read(kViewCoursePass, "Text_progress"), "7 / 16");
    EXPECT_EQ(Player::Read(kViewCoursePass, "Text_value"), "Helper");

    EXPECT_TRUE(QuitCourse(game.player));
    game.Restart();
    game.Start();
    // 7 before the run and 8 from it make 15. A second booking would give 23.
    EXPECT_EQ(game.grade().GetAttribute(), 15);
    EXPECT_EQ(game.grade().highest_course_score(), 8);
}

TEST(CoursePass, TheRunIsBookedWhenItEnters) {
    for (const ECourseGradeType course : {kGarments, kColouring}) {
        SCOPED_TRACE(course);
        InCourse game(course);
        const int before = game.grade().GetAttribute();
        if (course == kColouring) {
            ASSERT_TRUE(OpenPage(game.player, 0) && ColourAreas(game.player, 2));
            ASSERT_TRUE(game.player.TouchUntil(kViewCourse04, "Image_ok", IsRunOver));
        } else {
            game.AnswerSet();
            LeaveSeconds(0.1f);
            ASSERT_TRUE(game.player.WaitUntil(IsRunOver));
        }
        // The restart follows as soon as the run is over, with no time for the count-up. The
        // experience must therefore have been stored when the result view came.
        game.Restart();
        ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
        EXPECT_GT(game.grade().GetAttribute(), before);
    }
}

TEST(CoursePass, LeavingDuringTheCountUpEndsIt) {
    InCourse game(kGarments);
    game.grade().AddScore(200);
    LeaveSeconds(0.1f);
    ASSERT_TRUE(RunOutOfTime(game.player));
    const std::string level_up = AudioTbl::SharedAudioTbl()->audio(612)->file();
    // The observer holds fanfares and level_up by reference, so it has to be removed before they
    // go out of scope. A match adds 1, since the comparison gives a bool.
    int fanfares = 0;
    engine::Audio::Get().SetObserver(
        [&](const std::string& file, bool, uint32_t) { fanfares += file.find(level_up) != file.npos; });
    ASSERT_TRUE(game.player.WaitUntil([&] { return fanfares == 2; }));
    EXPECT_TRUE(QuitCourse(game.player));
    engine::Audio::Get().SetObserver({});
    // The count still had grades to go when it was left at the second fanfare. No further fanfare
    // may sound, yet the stored level is the final one, so it does not depend on the animation.
    EXPECT_EQ(fanfares, 2);
    EXPECT_EQ(game.grade().cur_course_level(), 6);
    EXPECT_TRUE(IsMusicOn());
}

TEST(CoursePass, TheCountOfARunThatWasReplayedFallsSilentWithTheCourse) {
    InCourse game(kGarments);
    game.grade().AddScore(79);  // a slow count
    LeaveSeconds(0.1f);
    ASSERT_TRUE(RunOutOfTime(game.player) && ReplayCourse(game.player) && PauseCourse(game.player));
    // Checked before quitting, because the last line would prove nothing if no effect had been
    // remembered in the first place.
    ASSERT_TRUE(AudioManager::SharedAudioManager()->has_remembered_effect());
    ASSERT_TRUE(QuitCourse(game.player));
    EXPECT_FALSE(AudioManager::SharedAudioManager()->has_remembered_effect());
}

TEST(CoursePass, MakesRoomForANativeAd) {
    InCourse game(kGarments);
    const auto yes = [](const auto&) { return Jni::Argument(true); };
    // Set before the time runs out, so that both questions are already answered with yes when the
    // result view opens. The panel must then fit between the details and the button, touching each
    // within one unit.
    Jni::SetStandIns({{"isNativeLoaded", yes}, {"isNativeWithPop", yes}});
    LeaveSeconds(0.1f);
    ASSERT_TRUE(RunOutOfTime(game.player));
    const auto box = [](const char* name) { return Player::Find(kViewCoursePass, name)->bounding_box(); };
    EXPECT_NEAR(box("Node_detail").y, box("Panel_ad").max_y(), 1);
    EXPECT_NEAR(box("Button_exit").max_y(), box("Panel_ad").y, 1);
    EXPECT_FALSE(Player::IsShown(kViewCoursePass, "Node_no_ad"));
}

TEST(Colouring, APageComesAfterItsWaitIsSavedAndComesBackAsItWasLeft) {
    InCourse game(kColouring);
    EXPECT_EQ(FirstThumbnail(), Page(0).GetGraphicsRes()->res_file()) << "its saved picture is missing";
    EXPECT_EQ(Player::Read(kViewCourse04, "Text_select_num"), "1");
    EXPECT_EQ(Player::Read(kViewCourse04, "Text_get_new_time"),
              ColouringPages().GetCurUnlockColorfyCoolingTime());
    // The time shown is the wait for the next page. When it disappears, the number of pages that
    // can be chosen has gone from 1 to 2.
    ASSERT_TRUE(game.player.WaitUntil([] { return !Player::IsShown(kViewCourse04, "Text_get_new_time"); }));
    EXPECT_EQ(Player::Read(kViewCourse04, "Text_select_num"), "2");
    ASSERT_TRUE(OpenPage(game.player, 1));
    EXPECT_TRUE(Page(1).is_unlock());

    const int demand = Page(1).static_course04()->check();
    const Vec2 first = AreasOfPage().front();
    ASSERT_TRUE(ColourAreas(game.player, demand));
    // Touching a coloured area again must not count. With a demand of 5 the text stays at "5/5",
    // and Image_ok stays hidden because exactly the demand is not yet enough.
    game.player.TouchAt(first);
    EXPECT_FALSE(Player::IsShown(kViewCourse04, "Image_ok"));
    const std::string needed = std::to_string(demand);
    EXPECT_EQ(Player::Read(kViewCourse04, "Text_score"), needed + "/" + needed);
    ASSERT_TRUE(ColourAreas(game.player, 2));
    EXPECT_EQ(Player::Read(kViewCourse04, "Text_score"), std::to_string(demand + 2) + "/" + needed);
    const Color4 colour = PageColorAt(first);
    ASSERT_TRUE(FinishPage(game.player));
    // Only the areas beyond the demand give experience, here 2. After one more area on the
    // reopened page it is 3 and not 5, because the earlier two were paid already.
    EXPECT_EQ(game.grade().GetAttribute(), 2);

    ASSERT_TRUE(QuitCourse(game.player));
    game.Start();
    ASSERT_TRUE(OpenPage(game.player, 1));
    EXPECT_EQ(PageColorAt(first), colour);
    ASSERT_TRUE(ColourAreas(game.player, 1) && FinishPage(game.player));
    EXPECT_EQ(game.grade().GetAttribute(), 3) << "only what is new counts";

    ASSERT_TRUE(ReplayCourse(game.player) && OpenPage(game.player, 1));
    // The picture is cleaned and left without finishing, so the saved one must survive. The alpha
    // of 0 shows that the cleaning did happen, without which the last comparison would mean
    // nothing.
    game.player.TouchUntil(kViewCourse04, "Image_clean", [] { return Colouring().check_count() == 0; });
    EXPECT_EQ(PageColorAt(first).a, 0);
    game.player.TouchUntil(kViewCourse04, "Image_back", [] { return !Colouring().is_show_draw(); });
    ASSERT_TRUE(OpenPage(game.player, 1));
    EXPECT_EQ(PageColorAt(first), colour) << "what was not finished is forgotten";
}

TEST(Colouring, CleaningForgetsTheStoredCountOnlyWhenEveryPageHasCome) {
    // One page short of all, and all. Cleaning empties the page on the screen both times, but
    // after the restart the stored count is still 9 with 11 pages and 0 with 12.
    for (const int pages : {11, 12}) {
        SCOPED_TRACE(pages);
        InCourse game(kColouring);
        for (int page = 0; page < pages; ++page)
            Page(page).set_is_unlock(true);
        ASSERT_TRUE(OpenPage(game.player, 0) && ColourAreas(game.player, 9));
        ASSERT_TRUE(Player::IsShown(kViewCourse04, "Image_ok"));
        ASSERT_TRUE(game.player.TouchUntil(kViewCourse04, "Image_clean",
                                           [] { return Colouring().check_count() == 0; }));
        EXPECT_FALSE(Player::IsShown(kViewCourse04, "Image_ok"));
        game.Restart();
        ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
        EXPECT_EQ(Page(0).cur_check_num(), pages == 12 ? 0 : 9);
    }
}

TEST(Colouring, APanColoursNothingAndAZoomedTapHitsWhatIsUnderIt) {
    InCourse game(kColouring);
    ASSERT_TRUE(OpenPage(game.player, 0) && PickColour(game.player, 2));
    game.player.Touch(kViewCourse04, "Slider_scale");
    EXPECT_NEAR(Player::Find(kViewCourse04, "Panel_draw")->scale(), 2.2f, 0.03f);
    const int count = Colouring().check_count();
    const Vec2 middle = Player::Middle(Player::Find(kViewCourse04, "ScrollView_draw"));
    // A drag of 170 moves the enlarged page and colours nothing, while the next one, of only 9, is
    // still taken as a tap. The limit between the two must lie between these lengths.
    game.player.Drag(middle, middle - Vec2{0, 170});  // the flower's heart comes into the middle
    EXPECT_EQ(Colouring().check_count(), count);
    game.player.Drag(middle, middle + Vec2{9, 0});
    EXPECT_EQ(Colouring().check_count(), count + 1);
    Color4 heart;
    Colouring().cur_graphics()->dst_sprite()->GetPixelColor(300, 460, heart);
    EXPECT_EQ(heart,
              StaticPaintingColorTbl::SharedStaticPaintingColorTbl()->static_painting(2)->GetColor4B());
    // The index of the swatch in the list is also the index in the colour table. Only red, green
    // and blue are compared, since a node's colour has no alpha.
    const Node* swatch = As<ListView>(Player::Find(kViewCourse04, "ListView_color"))->item(2);
    EXPECT_EQ(swatch->ChildByName("Image_color")->color(), (Color3{heart.r, heart.g, heart.b}));
}

TEST(Colouring, APictureThatCannotBeWrittenIsNotBookedAsSaved) {
    InCourse game(kColouring);
    OpenNewPage(game, 1);
    // A folder with something in it now has the name of the picture, so no file can be written
    // there. Finishing the page must still work, but the page may not be marked as saved.
    std::filesystem::create_directories(Page(1).GetGraphicsSaveFileName() + "/in_the_way");
    ASSERT_TRUE(ColourAreas(game.player, Page(1).static_course04()->check() + 1) && FinishPage(game.player));
    EXPECT_FALSE(Page(1).IsSave());
    EXPECT_TRUE(game.Logged("could not be saved"));
}

TEST(Colouring, OfTwoButtonsAtOnceTheFirstCounts) {
    InCourse game(kColouring);
    ASSERT_TRUE(OpenPage(game.player, 0) && ColourAreas(game.player, 9));
    // The three touches follow each other with no time between them. Image_ok wins: the run ends,
    // and the count on the page equals the stored one, so Image_clean did not empty it.
    for (const char* button : {"Image_ok", "Image_back", "Image_clean"})
        game.player.Touch(kViewCourse04, button);
    game.player.Run(2);
    EXPECT_TRUE(IsRunOver());
    EXPECT_EQ(Colouring().check_count(), Page(0).cur_check_num());
    ASSERT_TRUE(ReplayCourse(game.player));
    EXPECT_EQ(FirstThumbnail(), Page(0).GetGraphicsSaveFileName());

    game.player.Run(1);
    // From the menu, Image_back leaves the course. A page touched while it is leaving must not
    // open and hold the player there.
    game.player.Touch(kViewCourse04, "Image_back");
    EXPECT_FALSE(OpenPage(game.player, 0));
    EXPECT_TRUE(game.player.WaitForScreen(kScreenTown));
}
