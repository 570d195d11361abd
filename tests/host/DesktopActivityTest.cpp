/*
 * Tests the desktop activity behind PlatformInterface and the question cards it lays over a game.
 * The first test calls the bridge directly with a bare Application; the others launch the whole
 * game and act through a scripted player. A card sits in the stage's overlay, takes the input and
 * reports through a callback, so the tests collect the answers in a string and check both the
 * string and whether the overlay has gone. The last test adds a full disk and follows when the
 * notice about it may appear.
 */
#include <gtest/gtest.h>
#include <SDL.h>

#include <cstring>

#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Text.h"
#include "host/Question.h"
#include "host/StoreWatch.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Mishaps.h"

extern "C" void StartActivity();

namespace {

// Notes when something covers it.
class Game : public engine::Application {
public:
    // Keeps a reference, so the string has to be declared before the game and outlive it.
    explicit Game(std::string& heard) : heard_(heard) {}
    bool OnLaunch() override { return true; }
    void OnBackground() override { heard_ += "covered "; }
    void OnForeground() override { heard_ += "back "; }

private:
    std::string& heard_;
};

// Gives null when no card is up, and otherwise goes down the fixed nesting of the card to the
// named part. The result belongs to the current card and has to be fetched anew for the next one.
const engine::Node* OnCard(const char* name) {
    const engine::Node* card = engine::Stage::Get().overlay();
    return card ? card->children()[0]->ChildByName("Panel_bg")->children()[0]->ChildByName(name) : nullptr;
}

// A question with two buttons shows no "Image_ok", so it doesn't pass for the notice.
bool IsNoticeShown() {
    return OnCard("Image_ok") && OnCard("Image_ok")->visible_in_tree();
}

// As the system tells of it: down in one frame, up in a later one.
void PressKey(ScriptedPlayer& player, SDL_Keycode key) {
    for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
        SDL_Event event;
        event.key = {};
        // SDL_Event is a union whose type shares its place with the start of key, so the type has
        // to be set after the clearing above.
        event.type = type;
        event.key.keysym.sym = key;
        SDL_PushEvent(&event);
        engine::Window::Current()->PollEvents();
        player.Run(0.1f);
    }
}

void ChangeOnAFullDisk() {
    engine::Settings& settings = engine::Settings::Get();
    // Counting up makes this a real change each time, so that there is something to write and the
    // flush can fail.
    settings.SetInt("changes", settings.GetInt("changes") + 1);
    EXPECT_FALSE(settings.Flush());
}

}  // namespace

// Without a display the activity accepts everything.
TEST(DesktopActivity, PlaysEverythingThroughAfterTheGamesOwnCall) {
    HeadlessStage stage;
    std::string heard;
    Game game(heard);
    StartActivity();
    PlatformInterface& bridge = *PlatformInterface::SharedPlatformInterface();
    // Makes a callback that appends its word. It copies the pointer to the literal but refers to
    // heard, which the loop empties before each row.
    const auto note = [&](const char* what) { return [&heard, what] { heard += what; }; };
    // ExitAD stands last because it leaves the application quitting, which is checked after the
    // loop.
    const struct {
        std::function<void()> ask;
        std::string outcome;
    } cases[] = {
        {[&] { bridge.PlayVideoAD(note("watched"), note("closed")); }, "covered back watched"},
        {[&] {
             bridge.PurchaseItem("pack", [&](int result, const std::string& product) {
                 heard += product + std::to_string(result);
             });
         },
         "pack0"},
        {[&] { bridge.ShowGift(note("gift")); }, "gift"},
        {[&] { bridge.ShowOffer([&](int coins) { heard += std::to_string(coins); }); }, "20"},
        {[&] { bridge.ExitAD(note("end")); }, "end"},
    };
    for (const auto& row : cases) {
        heard.clear();
        row.ask();
        // Nothing may be answered inside the call itself; the outcomes come with the frames that
        // follow.
        EXPECT_EQ(heard, "");
        stage.Step();
        stage.Step();  // the gift and the offer come by the queue
        EXPECT_EQ(heard, row.outcome);
    }
    EXPECT_TRUE(game.quitting());
    EXPECT_EQ(bridge.GetSDCardPath("a.json"), stage.folder() + "exported/a.json");
    // With a file at the first path the next call has to find a free name, which gives
    // photo_2.png.
    engine::Files::Get().Write(bridge.GetCaptureImgPath(), "first");
    EXPECT_EQ(bridge.GetCaptureImgPath(), stage.folder() + "photos/photo_2.png");
    // Both are global and would otherwise reach into the tests that come after.
    PlatformInterface::PurgePlatformInterface();
    engine::Jni::SetStandIns({});
}

TEST(DesktopActivity, AQuestionTakesAllInputAndIsAnsweredOnceAlsoWhileTheGameRests) {
    LaunchedGame game;
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    const Question question{"Leave the game?", "Leave", "Stay"};
    std::string answers;
    const auto note = [&](bool yes) { answers += yes ? "y" : "n"; };
    ShowQuestion(question, note);
    const auto read = [](const char* label) {
        return engine::As<engine::Text>(ScriptedPlayer::Find(engine::Stage::Get().overlay(), label))->text();
    };
    EXPECT_EQ(read("Text_content") + read("Image_no/Text_words"), question.text + question.no);
    // Aimed at the button on the home page beneath the card. The settings must stay shut, as the
    // card takes the touch.
    game.player.Touch(kViewFrameMenu, "Image_setting");
    game.player.Run(2);
    game.player.SavePicture("question");
    EXPECT_FALSE(game.player.IsShown(kViewFrameMenu, "Panel_setting"));
    game.player.PressBack();
    EXPECT_EQ(answers, "n");
    EXPECT_FALSE(engine::Application::Current()->quitting());

    ShowQuestion(question, PauseUntil(note));
    // Asked while the first is still open: that one is answered with no, which makes "nn". The
    // stage must stay at rest for the second question, although the first has ended its own pause.
    ShowQuestion(question, PauseUntil(note));
    EXPECT_EQ(answers, "nn");
    EXPECT_FALSE(engine::Stage::Get().running());
    // The card still takes touches while the stage isn't running, or the game could never be woken
    // again.
    game.player.TouchAt(game.player.Middle(OnCard("Image_yes")));
    EXPECT_EQ(answers, "nny");
    EXPECT_FALSE(engine::Stage::Get().overlay());
    EXPECT_TRUE(engine::Stage::Get().running());

    ShowQuestion(question, note);
    game.player.TouchAt(game.player.Middle(OnCard("Image_no")));
    EXPECT_EQ(answers, "nnyn");
}

TEST(DesktopActivity, AQuestionForANumberIsPassedByThatNumberAlone) {
    LaunchedGame game;
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    engine::Stage& stage = engine::Stage::Get();
    const auto ok = [&] { game.player.TouchAt(game.player.Middle(OnCard("Image_ok"))); };
    const auto enter = [&] { PressKey(game.player, SDLK_RETURN); };
    const auto escape = [&] { PressKey(game.player, SDLK_ESCAPE); };
    const auto close = [&] { game.Restart(); };
    // The right number is 62. In "6a3\b2" the letter is dropped and the backspace takes away the
    // 3, which leaves 62; "621" counts as typed and isn't cut to its first two digits. Leaving by
    // Escape or by a restart answers no even with the right number typed.
    const struct {
        const char* typed;
        std::function<void()> end;
        std::string answer;
    } cases[] = {{"", ok, "wrong"},     {"", enter, "wrong"},    {"26", ok, "wrong"},  {"62", enter, "yes"},
                 {"6a3\b2", ok, "yes"}, {"621", enter, "wrong"}, {"62", escape, "no"}, {"62", close, "no"}};
    for (const auto& [typed, end, answer] : cases) {
        std::string answers;
        ShowQuestion(
            {"For grown-ups,\nplease type:\n7 x 8 + 6 =", "OK", "", "62", [&] { answers += "wrong"; }},
            [&](bool yes) { answers += yes ? "yes" : "no"; });
        SDL_Event event{SDL_TEXTINPUT};
        std::strcpy(event.text.text, typed);
        SDL_PushEvent(&event);
        engine::Window::Current()->PollEvents();
        game.player.Run(0.1f);
        game.player.SavePicture("sum");
        end();
        game.player.Run(0.1f);
        EXPECT_EQ(answers, answer) << typed;
        EXPECT_FALSE(stage.overlay() || stage.text_receiver());
        EXPECT_FALSE(engine::Application::Current()->quitting()) << "the game behind heard the key";
    }
}

TEST(DesktopActivity, AFullDiskIsToldOnceAndDisturbsNoQuestion) {
    LaunchedGame game;
    ScriptedPlayer& player = game.player;
    engine::Stage& stage = engine::Stage::Get();
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    WatchStore();
    std::string heard;
    {
        // The disk stays full until this block ends, so the notice and the video are tried under
        // it.
        const FullDisk full;
        ShowQuestion({"Buy this pack?", "Buy", "No"}, [&](bool yes) { heard += yes ? "bought" : "refused"; });
        ChangeOnAFullDisk();
        // The change has been refused, but the notice has to wait for the open question, whose
        // buttons must not be swapped under the finger.
        player.Run(2);
        ASSERT_FALSE(IsNoticeShown());
        player.TouchAt(player.Middle(OnCard("Image_yes")));
        EXPECT_EQ(heard, "bought");
        ASSERT_TRUE(player.WaitUntil(IsNoticeShown, 1));

        // A video that is on its way waits, however long she reads, and whatever else covers the game.
        heard.clear();
        PlatformInterface::SharedPlatformInterface()->PlayVideoAD([&] { heard += "watched"; },
                                                                  [&] { heard += "closed"; });
        player.Run(10);
        player.GoAway(10);
        player.Run(10);
        EXPECT_EQ(heard, "");
        player.TouchAt(player.Middle(OnCard("Image_ok")));
        // A second refusal on the same full disk. The overlay stays empty, as she has been told
        // already, and the video may play at last.
        ChangeOnAFullDisk();
        player.Run(5);
        EXPECT_EQ(heard, "watched");
        EXPECT_FALSE(stage.overlay());
    }
    player.Run(2);
    // With the disk free again the waiting change has been written without a further call from the
    // test.
    EXPECT_FALSE(engine::Settings::Get().is_refused());

    // Full again, while she types a name.
    {
        const FullDisk full;
        // Someone is taking text input. The notice must leave that receiver alone and may come
        // only after EndText; it comes at all because the store has worked in between.
        stage.SetTextReceiver(stage.scene(), [](const std::string&, bool) {});
        ChangeOnAFullDisk();
        player.Run(2);
        EXPECT_TRUE(stage.text_receiver());
        stage.EndText();
        ASSERT_TRUE(player.WaitUntil(IsNoticeShown, 1));
    }
    player.SavePicture("not saved");
    player.PressBack();
    EXPECT_FALSE(stage.overlay());
    EXPECT_TRUE(stage.running());
}
