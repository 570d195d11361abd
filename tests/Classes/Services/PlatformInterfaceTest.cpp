/*
 * Drives the bridge between the game and its Android activity from both ends. One fixture runs the
 * bridge without an activity, where queries fall back to fixed answers. The other starts a Java
 * machine, loads the game library into an activity of the tests and compares what that activity
 * wrote down with what was asked. Reports travel the other way: Java calls in, and the bridge runs
 * the callbacks it kept, either at once or with the next step of the stage. The bridge is a
 * singleton, so a test has to purge it before the next one starts.
 */
#include "Shared/Services/PlatformInterface.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Notifications.h"
#include "engine/platform/Jni.h"
#include "Shared/FSM/GlobalSchedule.h"
#include "Shared/Services/FitResolution.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/JavaMachine.h"

using engine::Jni;

namespace {

// JNI's spellings: slashes in the class name, and a signature that takes nothing and returns a
// String.
constexpr char kActivity[] = "com/corvanel/game/GameActivity", kText[] = "()Ljava/lang/String;";

class BridgeTest : public testing::Test {
protected:
    // Kept callbacks and the time since the last ad would otherwise pass to the next test. This
    // body runs before the members are destroyed, so the stage still stands during both purges.
    ~BridgeTest() override {
        PlatformInterface::PurgePlatformInterface();
        FitResolution::PurgeFitResolution();
    }

    // Declared before the bridge, because members are built in this order and the bridge is to
    // find a stage when it is first asked for.
    HeadlessStage stage;
    PlatformInterface& bridge = *PlatformInterface::SharedPlatformInterface();
};

// With the activity of the tests, which writes down what it is asked.
class ActivityTest : public BridgeTest {
protected:
    // Not a constructor, since the ASSERT macros return from the function and need one that
    // returns void. The library must be loaded into Java before the activity can call native
    // methods.
    void SetUp() override {
        Jni::SetVm(StartJavaMachine());
        ASSERT_TRUE(Jni::Environment()) << "no Java machine";
        Jni::CallVoid(kActivity, "load", "(Ljava/lang/String;)V", {GAME_LIBRARY});
        Answer(true, "");
    }
    // Runs before the destructor of the base, so the bridge is purged with no Java machine set.
    ~ActivityTest() override { Jni::SetVm(nullptr); }

    // Sets what the activity returns from now on: yes to the questions, text where a path is
    // wanted. SetUp starts with true and an empty text.
    static void Answer(bool yes, const char* text) {
        Jni::CallVoid(kActivity, "answer", "(ZLjava/lang/String;)V", {yes, text});
    }
    // Takes the calls written down since the last time, one a line, and leaves the record empty.
    // The fallback text makes a failed call show up in the comparison.
    static std::string Calls() { return Jni::CallText(kActivity, "take", kText).value_or("no activity"); }
};

}  // namespace

// A row holds one operation and the exact lines that the activity must hear from it. Two names
// joined by a line break mean that one operation makes two Java calls in that order.
TEST_F(ActivityTest, EveryOperationReachesItsMethodWithItsArguments) {
    PlatformInterface& b = bridge;
    engine::Rect rect;
    const struct {
        std::function<void()> call;
        std::string heard;
    } cases[] = {
        {[&] { b.HideDeviceSystemUI(); }, "hideDeviceSystemUI"},
        {[&] { b.ShareToEmail("/photo \xC3\xA9.png"); }, "sendEmail /photo \xC3\xA9.png"},
        {[&] { b.ShareTxt("text \xF0\x9F\x91\x97"); }, "sendTxt text \xF0\x9F\x91\x97"},
        {[&] { b.ShareFile("/file"); }, "sendFile /file"},
        {[&] { b.GetSDCardPath("level_tbl.json"); }, "getSDCardPath level_tbl.json"},
        {[&] { b.GetCaptureImgPath(); }, "getCaptureImgPath"},
        {[&] { b.FlushCapturePicture("/photo"); }, "flushCameraEnviroment /photo"},
        {[&] { b.HasMore(); }, "hasMore"},
        {[&] { b.More(); }, "more"},
        {[&] { b.ExitAD(nullptr); }, "exitAD"},
        {[&] { b.Share(); }, "share"},
        {[&] { b.ShareToFacebook(); }, "shareToFacebook"},
        {[&] { b.Comment(); }, "comment"},
        {[&] { b.HasGift(); }, "hasGift"},
        {[&] { b.ShowGift(nullptr); }, "showGift"},
        {[&] { b.SetOfferName("coins"); }, "setOfferName coins"},
        {[&] { b.SetOfferCurrency(20); }, "setOfferCurrency 20.0"},
        {[&] { b.HasOffer(); }, "hasOffer"},
        {[&] { b.ShowOffer(nullptr); }, "showOffer"},
        {[&] { b.CheckOfferReward(nullptr); }, "checkOfferReward"},
        {[&] { b.HasBannerAD(); }, "hasBannerAD"},
        {[&] { b.ShowBannerAD(); }, "showBannerAD"},
        {[&] { b.HideBannerAD(); }, "hideBannerAD"},
        {[&] {
             // The icon is asked for before it is shown; the activity answers yes here. Assigning
             // inside the call hands over an lvalue and gives the row its own numbers, whatever an
             // earlier row left in rect.
             b.ShowIconAD(rect = {100, 200, 80, 40});
         },
         "hasIconAD\nshowIconAD 100 200 80 40"},
        {[&] { b.HideIconAD(); }, "hideIconAD"},
        {[&] { b.ShowHomePageFullAD(nullptr); }, "showHomePageFullAD"},
        {[&] { b.ShowOtherFullAD(false, nullptr); }, "showOtherFullAD"},
        {[&] { b.ShowPopADBegin(false, nullptr); }, "showPopAdBegin"},
        {[&] { b.ShowPopADEnd(false); }, "showPopAdEnd"},
        {[&] { b.CanPlayVideo(true); }, "canPlayVideo"},
        {[&] { b.PlayVideoAD(nullptr, nullptr); }, "playVideoAD"},
        {[&] { b.IsNativeWithPop(); }, "isNativeWithPop"},
        {[&] { b.HaveNativeAd(); }, "isNativeLoaded"},
        {[&] {
             // Java gets whole numbers, and the fraction is cut off, not rounded: 1.9 arrives as
             // 1.
             b.ShowNativeAd(rect = {1.9f, 2, 3, 4});
         },
         "showNativeAd 1 2 3 4"},
        {[&] { b.HideNativeAd(); }, "hideNativeAd\nshowBannerAD"},
        {[&] { b.PurchaseItem("item1", nullptr); }, "purchaseItem item1"},
        {[&] { b.CheckNotifyListener(nullptr); }, "checkNotificationEnterGame"},
        {[&] { b.AddDeviceNotify(4, "title", "content", 0, kNotifyCountdown, 3600, false, true); },
         "addNoticfy 4 title content 0 0 3600 false true"},
        {[&] { b.RemoveDeviceNotify(4); }, "cancelNoticfy 4"},
        {[&] { b.CensusLevelStart("level"); }, "censusLevelStart level"},
        {[&] { b.CensusLevelFinish("level"); }, "censusLevelFinish level"},
        {[&] { b.CensusEventTimes("event"); }, "censusEventTimes event"},
        {[&] { b.CensusEventTimes("event", "key", "value"); }, "censusEventTimes event key value"},
        {[&] { b.CensusEventValue("event", "key", "value", -5); }, "censusEventValue event key value -5"},
    };
    // Calls() empties the record, so a row is compared with its own calls alone, and one Java call
    // too many fails it as well.
    for (const auto& row : cases) {
        row.call();
        EXPECT_EQ(Calls(), row.heard + "\n");
    }
    // This method of the activity throws. The exception has to end in the log and be cleared,
    // because JNI allows hardly any call while one is pending.
    b.CensusLevelFaild("level");
    EXPECT_TRUE(stage.Logged("censusLevelFaild threw java.lang.IllegalStateException: no network"));
}

// The first two answers are those of SetUp, the rest those of the Answer below.
TEST_F(ActivityTest, AnswersComeBackAsTheyAre) {
    EXPECT_TRUE(bridge.HasIconAD());
    EXPECT_EQ(bridge.GetCaptureImgPath(), "");
    // A character of four bytes is the hard case: JNI's modified UTF-8 spells it as two surrogates
    // of three bytes each, so the text has to be converted to come back as plain UTF-8.
    Answer(false, "/cards/\xF0\x9F\x91\x97.json");
    EXPECT_FALSE(bridge.HasMore());
    EXPECT_FALSE(bridge.HasGift());
    EXPECT_FALSE(bridge.HasOffer());
    EXPECT_FALSE(bridge.HasBannerAD());
    EXPECT_EQ(bridge.GetSDCardPath("a.json"), "/cards/\xF0\x9F\x91\x97.json");
}

// The same reports are sent from the engine's thread and from another one. The order of the words
// in heard shows which callbacks ran inside the report and which waited for a step.
TEST_F(ActivityTest, ReportsRunTheKeptCallbacksOnTheEngineThread) {
    std::string heard;
    // Takes what by copy, because the argument is gone when the callback runs; heard outlives them
    // all.
    const auto note = [&](const std::string& what) { return [&heard, what] { heard += what + " "; }; };
    // Called again before the second round, because the video, gift and offer callbacks are used
    // up by their first report.
    const auto keep_all = [&] {
        bridge.ExitAD(note("exit"));
        bridge.PlayVideoAD(note("video"), note("no-video"));
        bridge.PurchaseItem("pack", [&](int result, const std::string& product) {
            heard += product + std::to_string(result) + " ";
        });
        bridge.CheckNotifyListener([&](int id) { heard += "opened" + std::to_string(id) + " "; });
        bridge.ShowGift(note("gift"));
        bridge.ShowOffer([&](int amount) { heard += "offer" + std::to_string(amount) + " "; });
    };
    // On the engine's thread the first four run inside the report, while gift and offer wait for
    // the step. The literal is split before the 2 because a hex escape swallows all hex digits
    // that follow it.
    const std::string at_once =
                          "exit video pack \xF0\x9F\x91\x97"
                          "2 opened3 ",
                      queued = "gift offer20 ";

    keep_all();
    Jni::CallVoid(kActivity, "report", "()V");
    EXPECT_EQ(heard, at_once);
    stage.Step();
    EXPECT_EQ(heard, at_once + queued);

    // What is heard once was forgotten; the others stay.
    heard.clear();
    Jni::CallVoid(kActivity, "report", "()V");
    stage.Step();
    EXPECT_EQ(heard,
              "exit pack \xF0\x9F\x91\x97"
              "2 opened3 ");

    // From another thread nothing may run inside the report, not even what ran at once before. The
    // next step then runs all of it on the engine's thread, in the same order.
    heard.clear();
    keep_all();
    Jni::CallVoid(kActivity, "reportFromAnotherThread", "()V");
    EXPECT_EQ(heard, "");
    stage.Step();
    EXPECT_EQ(heard, at_once + queued);

    // Reports that arrive when the game has ended reach nobody.
    Jni::CallVoid(kActivity, "reportFromAnotherThread", "()V");
    // The reports were queued before this purge and are run by the step after it, so they must
    // notice that their bridge is gone. The exit, purchase and notification callbacks were still
    // kept, so heard would grow otherwise. The reference bridge dangles from here on.
    PlatformInterface::PurgePlatformInterface();
    stage.Step();
    EXPECT_EQ(heard, at_once + queued);
}

// With no Java machine set, the first four questions are answered yes and the others no, and paths
// are empty.
TEST_F(BridgeTest, WithoutAnActivityTheGameGoesOn) {
    EXPECT_TRUE(bridge.HasMore());
    EXPECT_TRUE(bridge.HasGift());
    EXPECT_TRUE(bridge.HasOffer());
    EXPECT_TRUE(bridge.HasBannerAD());
    EXPECT_FALSE(bridge.HasIconAD());
    EXPECT_FALSE(bridge.CanPlayVideo(true));
    EXPECT_FALSE(bridge.HaveNativeAd());
    EXPECT_FALSE(bridge.IsNativeWithPop());
    EXPECT_EQ(bridge.GetSDCardPath("a.json") + bridge.GetCaptureImgPath(), "");
    // The log tells false even though HasMore returned true, and no question may log a true here.
    EXPECT_TRUE(stage.Logged("------ANDROID----HasMore isHaved = false"));
    EXPECT_FALSE(stage.Logged("isHaved = true"));
}

// An ad on the full screen clears the flag, and only a later CheckPopAdShow can set it again.
TEST_F(BridgeTest, FullScreenAdsKeepThreeMinutesOfPlayBetweenThem) {
    EXPECT_TRUE(bridge.can_pop_ad_show());
    bridge.ShowOtherFullAD(false, nullptr);
    EXPECT_FALSE(bridge.can_pop_ad_show());
    // 720 quarters of a second make 180 s exactly, since 0.25 has no rounding error in binary.
    for (int i = 0; i < 720; ++i)
        bridge.Tick(0.25f);
    EXPECT_FALSE(bridge.CheckPopAdShow());  // 180 s are not yet more than 180
    bridge.Tick(0.25f);
    // 180.25 s have passed now, but ticks only count the time. The flag stays down until
    // CheckPopAdShow compares it with the limit.
    EXPECT_FALSE(bridge.can_pop_ad_show());
    EXPECT_TRUE(bridge.CheckPopAdShow());
    EXPECT_TRUE(bridge.can_pop_ad_show());
}

TEST_F(BridgeTest, RemovedAdsStayAway) {
    bridge.CancelAllAd();
    EXPECT_FALSE(stage.Logged("ShowBannerAD"));
    // Without the cancelling this would be true, as in the test without an activity. HaveNativeAd
    // is false there too, so for that one the log below tells that it stopped early.
    EXPECT_FALSE(bridge.HasBannerAD());
    EXPECT_FALSE(bridge.HaveNativeAd());
    engine::Rect rect{1, 2, 3, 4};
    bridge.ShowNativeAd(rect);
    EXPECT_EQ(rect.x, 1);
    // The true doesn't bring the ad through either.
    bridge.ShowOtherFullAD(true, nullptr);
    EXPECT_FALSE(stage.Logged("HaveNativeAd") || stage.Logged("ShowNativeAd") || stage.Logged("ShowOther"));
    // The ad of the home page is the exception: its call still gets as far as its log line.
    bridge.ShowHomePageFullAD(nullptr);
    EXPECT_TRUE(stage.Logged("ShowHomePageFullAD"));
}

// A plain TEST, because the fixture would build its own stage of the default size. It therefore
// purges both singletons by hand at the end.
TEST(BridgeOnALongScreen, AdsGrowRoundTheirCentre) {
    HeadlessStage stage({960, 1728}, {640, 1152});  // 1.5 pixels a point, 1.2 times the editor's height
    engine::Rect rect{100, 200, 80, 40};
    PlatformInterface::SharedPlatformInterface()->ShowNativeAd(rect);
    // The editor's height is 960, and 1152 / 960 = 1.2. The width grows from 80 to 96 and the
    // height from 40 to 48; half of the growth goes to each side, so x = 100 - 8 and y = 200 - 4.
    // The caller's rect is changed in place.
    EXPECT_FLOAT_EQ(rect.x, 92);
    EXPECT_FLOAT_EQ(rect.y, 196);
    EXPECT_FLOAT_EQ(rect.width, 96);
    EXPECT_FLOAT_EQ(rect.height, 48);
    // The points times 1.5: 92 becomes 138, and 96 becomes 144.
    EXPECT_TRUE(stage.Logged("real_rect-- x = 138") && stage.Logged("real_rect-- w = 144"));  // in pixels
    PlatformInterface::PurgePlatformInterface();
    FitResolution::PurgeFitResolution();
}

// Callers lock the screen until they hear of their video.
TEST_F(BridgeTest, AVideoThatIsNotWatchedFailsOnce) {
    std::string heard;
    const auto play = [&](const std::string& name) {
        bridge.PlayVideoAD([&heard, name] { heard += name + " done "; },
                           [&heard, name] { heard += name + " failed "; });
    };
    play("one");  // there is no activity to play it
    EXPECT_EQ(heard, "");
    // There is room for one pair of callbacks, so a new video first tells the waiting one that it
    // failed. Otherwise its caller would wait for ever.
    play("two");
    EXPECT_EQ(heard, "one failed ");
    // The failure of the second video comes with a step while the global schedule runs, not from
    // within PlayVideoAD.
    GlobalSchedule::Start(0, 0);
    stage.Step();
    GlobalSchedule::Stop();
    EXPECT_EQ(heard, "one failed two failed ");
    // Both callbacks went with the failure, so neither a late report nor more time runs one of
    // them again.
    bridge.HandleVideoCompleteFunc();
    bridge.Tick(10);
    EXPECT_EQ(heard, "one failed two failed ");
}

TEST_F(ActivityTest, AVideoMayReportShortlyAfterTheReturnToTheGame) {
    std::string heard;
    const auto play = [&] { bridge.PlayVideoAD([&] { heard += "done "; }, [&] { heard += "failed "; }); };
    play();
    // Time spent in the video doesn't count, however long it is. The wait for a report starts with
    // the return to the game.
    bridge.Tick(100);
    bridge.ReturnToForeground();
    // Half a second is still within the wait, so the report after it counts as watched, and the
    // 100 s that follow don't add a failure.
    bridge.Tick(0.5f);
    bridge.HandleVideoCompleteFunc();
    bridge.Tick(100);
    EXPECT_EQ(heard, "done ");
    // This time no report comes within the wait, so the video fails.
    play();
    bridge.ReturnToForeground();
    bridge.Tick(100);
    EXPECT_EQ(heard, "done failed ");
    EXPECT_FALSE(stage.Logged("too late"));
    // No video is pending any more. The report is only logged, because the caller has already been
    // told of the failure.
    bridge.HandleVideoCompleteFunc();
    EXPECT_EQ(heard, "done failed ");
    EXPECT_TRUE(stage.Logged("too late"));
}

TEST_F(BridgeTest, ThePurchaseCallbackMayBuyAgain) {
    std::string heard;
    // The inner purchase is kept while the outer callback is still running. The bridge must have
    // let go of the first callback before it calls it, or it would drop the second one on the way
    // out.
    bridge.PurchaseItem("first", [&](int result, const std::string& product) {
        heard += product + std::to_string(result) + " ";
        if (product == "first")
            bridge.PurchaseItem("second", [&](int again, const std::string& next) {
                heard += next + std::to_string(again) + " ";
            });
    });
    // BuyFailed reaches the callback as 1 and BuySuccess as 0. The first post answers "first", the
    // second answers the purchase that was made inside that callback.
    engine::Notifications::Get().Post("BuyFailed");
    engine::Notifications::Get().Post("BuySuccess");
    engine::Notifications::Get().Post("BuySuccess");  // nothing is pending
    EXPECT_EQ(heard, "first1 second0 ");
}
