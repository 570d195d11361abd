/*
 * Checks the message box: which buttons each kind shows, when they start to take touches, and
 * which callback runs when. Callbacks made by Say write a word into a shared list, so the list
 * tells which ones ran, how often and in what order. An ordinary box answers after it has closed,
 * while the replay menu answers at the touch itself. Several tests bring a new box while an old
 * one is open or closing, where a late answer could reach the wrong box.
 */
#include "Implementary/Screen/Msgbox/MsgBoxView.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "Implementary/Data/Static/GameStringTbl.h"
#include "tests/support/LogCapture.h"
#include "tests/support/ShownScreen.h"

using testing::ElementsAre;

namespace {

// The first is a little more than the second for which buttons rest; the second covers the whole
// closing, after which an answer must have arrived.
constexpr float kButtonsComeAlive = 1.1f, kClosing = 1.5f;
constexpr EStringId kSomeText = 21;

class MsgBoxTest : public testing::Test {
protected:
    // The lambda copies its word at each call, so a callback that ran twice would show up twice.
    // It holds the fixture and must not outlive it.
    ViewLogic::Callback Say(std::string word) {
        return [this, word = std::move(word)] { answers.push_back(word); };
    }
    // Waits for the closing too, so the answers can be checked straight after.
    void Answer(const std::string& button) {
        stage.Touch(kViewMsgBox, "Panel_bg/" + button);
        stage.Wait(kClosing);
    }
    static bool IsOpen() { return ShownScreen::IsShown(kViewMsgBox, "Panel_bg"); }

    // The stage comes first because the box is looked up among the views of the shown screen.
    ShownScreen stage{kScreenTown};
    MsgBoxView& box = *FindView<MsgBoxView>(kViewMsgBox);
    std::vector<std::string> answers;
};

}  // namespace

TEST_F(MsgBoxTest, EachBoxHasItsButtonsAndAnswersOnceItHasClosed) {
    const struct {
        const char* name;
        std::function<void()> show;
        // Listed in the order in which the loop below asks for the buttons, since the vectors are
        // compared in order.
        std::vector<std::string> shown;
        const char* touched;
        std::vector<std::string> answers;
    } cases[] = {
        {"ok",
         [&] { box.ShowMsgWithOk(kSomeText, Say("ok"), false, false); },
         {"Image_ok"},
         "Image_ok",
         {"ok"}},
        {"yes",
         [&] { box.ShowMsgWithYN("Sure?", Say("yes"), Say("no"), false, false); },
         {"Image_yes", "Image_no"},
         "Image_yes",
         {"yes"}},
        {"no",
         [&] { box.ShowMsgWithYN(kSomeText, Say("yes"), Say("no"), true, true); },
         {"Image_yes", "Image_no"},
         "Image_no",
         {"no"}},
        {"rate",
         [&] { box.ShowRateMsg(Say("rate")); },
         {"Image_close", "Image_unlock_rate"},
         "Image_unlock_rate",
         {"rate"}},
        {"video",
         [&] { box.ShowVideoMsg(Say("video")); },
         {"Image_close", "Image_unlock_video"},
         "Image_unlock_video",
         {"video"}},
        {"closed",
         [&] { box.ShowVideoMsgForHandle(Say("video")); },
         {"Image_close", "Image_unlock_video"},
         "Image_close",
         {}},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.name);
        answers.clear();
        test.show();
        stage.Wait(kButtonsComeAlive);
        std::vector<std::string> shown;
        for (const char* button :
             {"Image_ok", "Image_yes", "Image_no", "Image_close", "Image_unlock_rate", "Image_unlock_video"})
            if (ShownScreen::IsShown(kViewMsgBox, std::string("Panel_bg/") + button)) shown.push_back(button);
        EXPECT_EQ(shown, test.shown);
        stage.Touch(kViewMsgBox, std::string("Panel_bg/") + test.touched);
        // The touch alone must not answer; the callback waits until the box has closed.
        EXPECT_TRUE(answers.empty());
        stage.Wait(kClosing);
        // For the closed box the list is empty: closing a video offer is not an answer.
        EXPECT_EQ(answers, test.answers);
        EXPECT_FALSE(IsOpen());
        EXPECT_FALSE(ShownScreen::IsUiLocked());
    }
}

TEST_F(MsgBoxTest, ButtonsRestForASecond) {
    box.ShowMsgWithOk(kSomeText, Say("ok"), false, false);
    // Just short of a second, so the first touch is lost. Answer then waits 1.5 seconds more, and
    // the second touch finds the button awake.
    stage.Wait(0.85f);
    Answer("Image_ok");
    EXPECT_TRUE(IsOpen());
    Answer("Image_ok");
    EXPECT_THAT(answers, ElementsAre("ok"));
}

// Also one that is closing, with an ad inside or without.
TEST_F(MsgBoxTest, ANewBoxTakesThePlaceOfTheOldOneWhoseCallbacksNeverRun) {
    for (const bool with_ad : {false, true}) {
        SCOPED_TRACE(with_ad);
        answers.clear();
        box.ShowMsgWithYN(kSomeText, Say("old"), Say("old"), false, false);
        stage.Wait(kButtonsComeAlive);
        if (with_ad) box.RefreshLayoutForAd();
        box.HandleYesBtn();
        // The old box has been told yes but is still closing, so its callback is due and has not
        // yet run.
        stage.Wait(0.3f);
        const LogCapture log;
        box.ShowMsgWithYN(kSomeText, Say("new"), Say("other"), false, false);
        // The log must name the call exactly when an ad was laid into the old box, so a plain box
        // may not hide one.
        EXPECT_EQ(log.text().find("HideNativeAd") != std::string::npos, with_ad) << log.text();
        stage.Wait(kButtonsComeAlive);
        EXPECT_TRUE(answers.empty());
        // The button is looked for on Panel_board here: the new box must have the normal layout
        // again even after one with an ad.
        EXPECT_TRUE(ShownScreen::IsShown(kViewMsgBox, "Panel_board/Image_yes"));
        Answer("Image_yes");
        EXPECT_THAT(answers, ElementsAre("new"));
    }
}

TEST_F(MsgBoxTest, ACallbackMayOpenTheNextBox) {
    box.ShowMsgWithOk(
        kSomeText, [&] { box.ShowRateMsg(Say("next")); }, false, false);
    stage.Wait(kButtonsComeAlive);
    box.HideMsg();
    // Long enough for the first box to close and the next to open from its callback, but too short
    // for the new button to wake.
    stage.Wait(0.9f);
    ASSERT_TRUE(ShownScreen::IsShown(kViewMsgBox, "Image_unlock_rate"));
    EXPECT_FALSE(engine::As<engine::Widget>(ShownScreen::node(kViewMsgBox, "Image_unlock_rate"))->enabled());
    stage.Wait(kButtonsComeAlive);
    Answer("Image_unlock_rate");
    EXPECT_THAT(answers, ElementsAre("next"));
}

TEST_F(MsgBoxTest, TheReplayMenuAnswersAtOnceAndStaysUntilItIsClosed) {
    box.EnterReplay(17, Say("free"), Say("buy"), Say("close"));
    stage.Wait(0.6f);
    // Message 17 comes without the button for buying. Its label can still be read, as Read looks
    // at the text and not at whether it shows.
    EXPECT_FALSE(ShownScreen::IsShown(kViewMsgBox, "Image_replay_buy"));
    EXPECT_EQ(ScriptedPlayer::Read(kViewMsgBox, "Panel_replay/Text_msg"), TextOf(17));
    EXPECT_EQ(ScriptedPlayer::Read(kViewMsgBox, "Image_replay_buy/Text_name"), "2 stamps");
    stage.Touch(kViewMsgBox, "Image_replay_free");
    // No wait stands between touch and check, so the callback must run during the touch.
    EXPECT_THAT(answers, ElementsAre("free"));
    // A touch beside the menu calls the close callback, but the menu stays up until ExitReplay.
    stage.Tap({20, 20});
    EXPECT_THAT(answers, ElementsAre("free", "close"));
    box.ExitReplay(Say("gone"));
    stage.Wait(0.6f);
    EXPECT_EQ(answers.back(), "gone");
    EXPECT_FALSE(ShownScreen::IsShown(kViewMsgBox, "Panel_replay"));
}

TEST_F(MsgBoxTest, ATouchOnTheOldBoxDoesNotAnswerTheNewOne) {
    box.ShowMsgWithOk(kSomeText, Say("ok"), false, false);
    stage.Wait(kButtonsComeAlive);
    stage.Touch(kViewMsgBox, "Panel_bg/Image_ok");
    // The old box is still closing when the new one comes. Its touch must then count for neither:
    // not ok, yes or no.
    stage.Wait(0.2f);
    box.ShowMsgWithYN("Sure?", Say("yes"), Say("no"), false, false);
    stage.Wait(3);
    EXPECT_THAT(answers, ElementsAre());
    EXPECT_EQ(ScriptedPlayer::Read(kViewMsgBox, "Image_no/Text_words"), "No");
    Answer("Image_no");
    EXPECT_THAT(answers, ElementsAre("no"));
}

// The phone may answer a purchase at any time.
TEST_F(MsgBoxTest, ABoxThatComesWhileTheScreenFadesInKeepsItsButton) {
    box.ShowMsgWithOk(kSomeText, Say("ok"), false, false);
    // Opens the view again with the box already up, as happens when a box arrives during the
    // fade-in.
    box.Open();
    stage.Wait(3);
    const engine::Vec2 button = stage.Middle(stage.node(kViewMsgBox, "Panel_bg/Image_ok"));
    stage.Touch(engine::TouchPhase::kBegan, button);
    // A press that ends elsewhere must not answer and must give the button its normal size back,
    // which the scale below checks.
    stage.Touch(engine::TouchPhase::kEnded, {1, 1});  // slides off
    stage.Wait(1);
    EXPECT_EQ(stage.node(kViewMsgBox, "Panel_bg/Image_ok")->scale_x(), 1);
    Answer("Image_ok");
    EXPECT_THAT(answers, ElementsAre("ok"));
}

TEST_F(MsgBoxTest, TheVideoOfferOfAReplayLiesAboveItsMenu) {
    // The menu stays open underneath. If it covered the offer, the touch would not reach the video
    // button and the list would be empty or hold another word.
    box.EnterReplay(kSomeText, Say("free"), Say("buy"), Say("close"));
    box.ShowVideoMsg(Say("video"));
    stage.Wait(kButtonsComeAlive);
    Answer("Image_unlock_video");
    EXPECT_THAT(answers, ElementsAre("video"));
}
