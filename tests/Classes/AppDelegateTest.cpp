/*
 * Launches the real AppDelegate on a headless stage and checks what the player would meet: the
 * first screens, the pause in the background, a failed start, the language folders and the music
 * switch. The fixture builds the stage first and the app on top of it, and a test moves time on by
 * stepping the stage. Search paths, system language and audio are global, so they are cleared or
 * put back around the tests.
 */
#include "AppDelegate.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>

#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "engine/graphics/Display.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

class AppTest : public testing::Test {
protected:
    // This runs after both members are built, so the search paths a test finds later come from
    // OnLaunch.
    AppTest() { Files::Get().ClearSearchPaths(); }
    ~AppTest() override { engine::Audio::Get().Close(); }

    // In long frames, which cost less to draw.
    void GoToHomePage() {
        // 200 steps of 0.1 s are 20 seconds of game time, enough to get past the logo and the
        // loading.
        for (int i = 0; i < 200; ++i)
            stage.Step(0.1f);
    }

    // Declared before the app, so the app is destroyed first, while its stage still exists.
    HeadlessStage stage{{540, 960}};
    std::unique_ptr<AppDelegate> app = std::make_unique<AppDelegate>();
};

constexpr EAudioId kHomeMusic = 100, kTownMusic = 400;

}  // namespace

TEST_F(AppTest, LaunchesToTheLogoAndOnToTheHomePage) {
    ASSERT_TRUE(app->OnLaunch());
    EXPECT_THAT(Files::Get().search_paths(), testing::ElementsAre("ui/", "ani/", "data/", "language/en/"));
    // 1137.7778 is 640 * 960 / 540, a width of 640 stretched to the shape of the stage.
    EXPECT_FLOAT_EQ(Display::Get().design_resolution().height, 1137.7778f);
    stage.Step();
    const ScreenManager& screens = *ScreenManager::SharedSceneManager();
    EXPECT_EQ(screens.current_scene_id(), kScreenLogo);
    GoToHomePage();
    EXPECT_EQ(screens.current_scene_id(), kScreenHomePage);
    app.reset();
    EXPECT_FALSE(screens.current_scene());
}

TEST_F(AppTest, TheBackgroundStopsFramesAndMusic) {
    ASSERT_TRUE(app->OnLaunch());
    GameAudioManager& audio = *Common::SharedAudio();
    engine::Audio::Get().PlayMusic("sound/android/tune_town.ogg", true);
    // The round with music on comes first, so the second one shows that a return to the foreground
    // does not start music that was switched off.
    for (const bool music_on : {true, false}) {
        audio.SetMusicOn(music_on, true);
        app->OnBackground();
        EXPECT_FALSE(Stage::Get().running());
        EXPECT_FALSE(engine::Audio::Get().music_playing());
        app->OnForeground();
        EXPECT_TRUE(Stage::Get().running());
        EXPECT_EQ(engine::Audio::Get().music_playing(), music_on);
    }
}

TEST_F(AppTest, WithoutItsConfigurationTheGameDoesNotStartAndEndsSafely) {
    Files::Get().SetPackageRoot(stage.folder());
    // A failed check has to be announced before the call that causes it; the second one belongs to
    // the app's destructor, hence the explicit reset.
    stage.ExpectFailedCheck("KXConfigManager::SharedConfigManager()->Load() error !");
    EXPECT_FALSE(app->OnLaunch());
    stage.ExpectFailedCheck("p_schedule_instance_ is null !");
    app.reset();
}

TEST(AppLanguage, EachLanguageHasItsFolderWithTheEnglishTexts) {
    constexpr EStringId kTextSettings = 446;
    const struct {
        const char *language, *folder;
    } cases[] = {{"en", "language/en/"}, {"zh", "language/zh_cn/"}, {"fr", "ui/language/en/"}};
    for (const auto& [language, folder] : cases) {
        HeadlessStage stage;
        Files::Get().ClearSearchPaths();
        SetSystemLanguage(language);
        AppDelegate app;
        EXPECT_TRUE(app.OnLaunch());
        EXPECT_EQ(Files::Get().search_paths().back(), folder);
        GameStringTbl strings;
        EXPECT_TRUE(strings.Load("string_tbl.json")) << language;
        EXPECT_EQ(strings.str(kTextSettings), "Settings") << language;
    }
    SetSystemLanguage("en");
}

// The switches are the player's, the music is the screen's.
TEST_F(AppTest, MusicComesBackWithItsSwitch) {
    ASSERT_TRUE(app->OnLaunch());
    // The second argument is the opposite of the expected value here and below, so a call that
    // merely handed it back would fail.
    EXPECT_TRUE(Common::SharedRecord()->GetRecord(kRecordMusicOn, false));
    GoToHomePage();
    std::vector<std::string> heard;
    // The observer holds a reference to the local list, so it is taken off again at the end of the
    // test.
    engine::Audio::Get().SetObserver([&](const std::string& file, bool, uint32_t) { heard.push_back(file); });
    GameAudioManager& audio = *Common::SharedAudio();
    audio.PlayMusic(kHomeMusic);
    const std::string home = heard.at(0);
    audio.SetMusicOn(false, true);
    EXPECT_FALSE(Common::SharedRecord()->GetRecord(kRecordMusicOn, true));
    audio.SetMusicOn(true, true);  // goes on where it stopped
    EXPECT_TRUE(engine::Audio::Get().music_playing());
    EXPECT_EQ(heard.size(), 1u);

    // With false as second argument the music stops but the record keeps its old value.
    audio.SetMusicOn(false, false);
    EXPECT_TRUE(Common::SharedRecord()->GetRecord(kRecordMusicOn, false));
    audio.PlayMusic(kTownMusic);
    EXPECT_EQ(heard.size(), 1u);
    // The town music asked for during the silence is not made up for: the home track is started a
    // second time.
    audio.SetMusicOn(true, false);
    EXPECT_THAT(heard, testing::ElementsAre(home, home));
    engine::Audio::Get().SetObserver(nullptr);
}
