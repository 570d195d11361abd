/*
 * Checks the menu that frames the screens: its settings dialog, the music and sound switches, and
 * the buttons at the edge. Each test builds its own ShownScreen, touches nodes by name and lets
 * time run before it looks. Refresh methods are called directly where data was changed behind the
 * view.
 */
#include "Implementary/Screen/Menu/FrameMenuView.h"

#include <gtest/gtest.h>

#include "engine/platform/Jni.h"
#include "engine/ui/CheckBox.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/ShownScreen.h"

using namespace engine;

namespace {

bool IsSettingOpen() {
    return ShownScreen::IsShown(kViewFrameMenu, "Panel_setting");
}

}  // namespace

TEST(FrameMenuView, SettingsOpenAndCloseInEveryWay) {
    ShownScreen stage(kScreenHomePage);
    const struct {
        const char* name;
        std::function<void()> close;
    } ways[] = {
        {"close button", [&] { stage.Touch(kViewFrameMenu, "Image_close"); }},
        {"panel",
         [&] {
             // This point lies beside the dialog, unlike the tap at 320, 480 below, which must
             // leave it open.
             stage.Tap({10, 400});
         }},
        {"back key", [&] { stage.Key(kKeyBack); }},
    };
    // The dialog is opened anew for each way, so every round also proves that the previous closing
    // left it usable.
    for (const auto& [name, close] : ways) {
        SCOPED_TRACE(name);
        stage.Touch(kViewFrameMenu, "Image_setting");
        stage.Wait(0.6f);
        EXPECT_TRUE(IsSettingOpen());
        stage.Tap({320, 480});  // the dialog itself
        stage.Wait(0.5f);
        EXPECT_TRUE(IsSettingOpen());
        close();
        stage.Wait(1.2f);
        EXPECT_FALSE(IsSettingOpen());
    }
}

TEST(FrameMenuView, SwitchesAreKept) {
    ShownScreen stage(kScreenHomePage);
    GameAudioManager& audio = *Common::SharedAudio();
    stage.Touch(kViewFrameMenu, "Image_setting");
    stage.Wait(0.6f);
    // Both switches start on, so the first round turns them off and the second on again.
    for (const bool on : {false, true}) {
        stage.Touch(kViewFrameMenu, "CheckBox_music");
        stage.Touch(kViewFrameMenu, "CheckBox_sound");
        EXPECT_EQ(audio.IsMusicOn(), on);
        EXPECT_EQ(audio.IsEffectOn(), on);
        // The refresh sets the box from the settings; without it the check would see only what the
        // touch did to the box.
        FindView<FrameMenuView>(kViewFrameMenu)->RefreshSetting();
        EXPECT_EQ(As<CheckBox>(ShownScreen::node(kViewFrameMenu, "CheckBox_music"))->selected(), on);
        // The default is the opposite of what is expected, so a record that was never written
        // fails: with on false, a missing record would give true.
        for (const ERecordId record : {kRecordMusicOn, kRecordEffectOn})
            EXPECT_EQ(Common::SharedRecord()->GetRecord(record, !on), on);
    }
}

// Without an activity that knows better everything is on offer and a banner shows.
TEST(FrameMenuView, EdgeButtonsShowOnTheTownMapAloneAboveTheBanner) {
    int earnings_asked = 0;
    ShownScreen stage(kScreenHomePage);
    const auto shows = [](const char* name) { return ShownScreen::IsShown(kViewFrameMenu, name); };
    for (const char* name : {"Image_gift", "Image_offer", "Image_moregame", "Image_wardrobe"})
        EXPECT_FALSE(shows(name)) << name;
    // The hidden button's place on the home page is the base for measuring how far it moves up on
    // the town map.
    const Vec2 home = ShownScreen::node(kViewFrameMenu, "Image_gift")->position();

    // Set before the town is shown, so the call made on entering is counted. Exactly one is
    // expected.
    Jni::SetStandIns({{"checkOfferReward", [&](const auto&) { return Jni::Argument(++earnings_asked); }}});
    stage.Show(kScreenTown);
    stage.Wait(1);
    EXPECT_EQ(earnings_asked, 1);
    EXPECT_TRUE(shows("Image_gift"));
    EXPECT_TRUE(shows("Image_offer"));
    EXPECT_FALSE(shows("Image_moregame"));  // where the gift is
    EXPECT_FALSE(shows("Image_wardrobe"));  // for newer saves
    const Vec2 gift = ShownScreen::node(kViewFrameMenu, "Image_gift")->position();
    EXPECT_EQ(gift, home + Vec2(0, 90));

    // With the limit reset there is no gift to offer, and the other button takes over its exact
    // place.
    Common::SharedPlatform()->ResetGiftAdLimit();
    FindView<FrameMenuView>(kViewFrameMenu)->RefreshGift();
    EXPECT_FALSE(shows("Image_gift"));
    EXPECT_TRUE(shows("Image_moregame"));
    EXPECT_EQ(ShownScreen::node(kViewFrameMenu, "Image_moregame")->position(), gift);

    // The order matters: the record is stored, the user reads it, and only then can the view
    // decide by it.
    Common::SharedRecord()->SetRecord(kRecordVersionCode, 30);
    stage.user().ReadVersionCode();
    FindView<FrameMenuView>(kViewFrameMenu)->RefreshWardrobe();
    EXPECT_TRUE(shows("Image_wardrobe"));
}
