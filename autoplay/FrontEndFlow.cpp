/*
 * Finds the way between the game's screens and visits the start, the home page and the town with
 * their dialogs and stories. GoToScreen goes one screen at a time: it waits out loading, checks
 * where it is and lets LeaveTowards choose the next exit. The dialogs are described in the table
 * kDialogs, which VisitDialogs runs through for one screen, opening, looking at and closing each.
 * The home page and town visits expect their screen to be showing already.
 */
#include "autoplay/FrontEndFlow.h"

#include "autoplay/GameWalk.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr EStringId kSomeText = 21;
constexpr int kStories = 5;
constexpr int kLongestWay = 8;  // screens

// The screens that the town leads to directly. For another target LeaveTowards leaves the town by
// the back key.
constexpr struct {
    EGameScreenID screen;
    const char* image;
} kHouses[] = {{kScreenTessaray, "Image_tessaray"},
               {kScreenLevels, "Image_level"},
               {kScreenClothShop, "Image_shopping"},
               {kScreenMakeover, "Image_makeover"}};

MsgBoxView* Box() {
    return FindView<MsgBoxView>(kViewMsgBox);
}

TutorView* Overlay() {
    return FindView<TutorView>(kViewTutor);
}

// These two screens pass by themselves, so there is nothing to touch on them.
bool IsOnTheWay() {
    return ScriptedPlayer::screen() == kScreenLogo || ScriptedPlayer::screen() == kScreenLoading;
}

// One screen nearer to the target.
bool LeaveTowards(ScriptedPlayer& player, EGameScreenID target) {
    // The home page and the scenario have one way on, whatever the target is. The town has a house
    // for some targets, and everything else is left by the back key. The new screen need not be
    // the target; GoToScreen looks again and calls once more.
    const EGameScreenID here = ScriptedPlayer::screen();
    const auto left = [here] { return ScriptedPlayer::screen() != here; };
    if (here == kScreenHomePage) return player.TouchUntil(kViewHomePage, "Particle_start_btn", left);
    if (here == kScreenScenario) return player.TouchUntil(kViewScenario, "Image_skip", left);
    for (const auto& house : kHouses)
        if (here == kScreenTown && house.screen == target)
            return player.TouchUntil(kViewTown, std::string("Panel_content/") + house.image, left);
    for (int tries = 0; tries < 10; ++tries) {
        // The back key may raise a question, which the next round answers with yes. While a box
        // shows whose yes can't be touched, the key isn't pressed again.
        if (!player.Touch(kViewMsgBox, "Image_yes") && !IsBoxShown()) player.PressBack();
        if (player.WaitUntil(left, 1.5f)) return true;
    }
    return false;
}

// There are three ways to close: a view of 0 means the back key, a view with a control's name
// means touching it, and a view with an empty name means that the dialog goes away on its own.
struct Dialog {
    const char* name;
    EGameScreenID screen;  // to open it on
    void (*open)(ScriptedPlayer&);
    bool (*is_open)();
    EViewId view;  // that holds the closing control; 0: the back key closes it
    const char* close;
};

// The settings stand here twice, to try both ways out: the back key on the home page and the close
// button in the town. Several others are opened by calling the view directly, so they don't depend
// on the state of the game.
const Dialog kDialogs[] = {
    {"settings", kScreenHomePage,
     [](ScriptedPlayer& player) { player.Touch(kViewFrameMenu, "Image_setting"); },
     [] { return ScriptedPlayer::IsShown(kViewFrameMenu, "Panel_setting"); }, 0, ""},
    {"settings", kScreenTown, [](ScriptedPlayer& player) { player.Touch(kViewFrameMenu, "Image_setting"); },
     [] { return ScriptedPlayer::IsShown(kViewFrameMenu, "Panel_setting"); }, kViewFrameMenu,
     "Panel_setting/Image_close"},
    {"tutorial", kScreenTown,
     [](ScriptedPlayer&) {
         // The hand then points at the level house, and touching the house ends the tutorial. The
         // empty callback leaves the town on the screen, which VisitDialogs checks afterwards.
         ScreenManager::SharedSceneManager()->HandleTutor(kTutorLevel, kStepLevelHouse, {});
     },
     [] { return Overlay()->is_show_ani_hand(); }, kViewTown, "Image_level"},
    {"coming_soon", kScreenTown, [](ScriptedPlayer& player) { player.Touch(kViewTown, "Image_competition"); },
     IsBoxShown, kViewMsgBox, "Image_ok"},
    {"question", kScreenTown, [](ScriptedPlayer&) { Box()->ShowMsgWithYN(kSomeText, {}, {}, false, false); },
     IsBoxShown, kViewMsgBox, "Image_no"},
    {"rate_to_unlock", kScreenTown, [](ScriptedPlayer&) { Box()->ShowRateMsg({}); }, IsBoxShown, kViewMsgBox,
     "Panel_bg/Image_close"},
    {"video_to_unlock", kScreenTown, [](ScriptedPlayer&) { Box()->ShowVideoMsg({}); }, IsBoxShown,
     kViewMsgBox, "Image_unlock_video"},
    {"replay", kScreenTown,
     [](ScriptedPlayer&) {
         // The same function serves for all three answers, so the box closes whichever is chosen.
         const auto exit = [] { Box()->ExitReplay({}); };
         Box()->EnterReplay(kSomeText, exit, exit, exit);
     },
     [] { return ScriptedPlayer::IsShown(kViewMsgBox, "Panel_replay"); }, kViewMsgBox, "Image_replay_free"},
    {"like_it", kScreenTown, [](ScriptedPlayer&) { Overlay()->EnterRate({}); },
     [] { return ScriptedPlayer::IsShown(kViewTutor, "Image_rate"); }, kViewTutor, "Image_rate"},
    {"daily_task", kScreenTown, [](ScriptedPlayer&) { Overlay()->EnterDayWorkTips(1); },
     [] { return Overlay()->is_show_img_system_tips(); }, kViewTutor, ""},
};

void VisitDialogs(GameWalk& walk, EGameScreenID screen) {
    ScriptedPlayer& player = walk.player();
    for (const Dialog& dialog : kDialogs) {
        if (dialog.screen != screen) continue;
        dialog.open(player);
        // A dialog that doesn't open within 5 seconds is reported and passed over, since there is
        // nothing to close.
        if (!walk.Look(player.WaitUntil(dialog.is_open, 5), dialog.name)) continue;
        const auto is_closed = [&] { return !dialog.is_open(); };
        if (!dialog.view) player.PressBack();
        // A dialog with a named control is touched until it has gone. The others, closed by the
        // key or by themselves, get 10 seconds.
        const bool closed = dialog.view && *dialog.close
                                ? player.TouchUntil(dialog.view, dialog.close, is_closed)
                                : player.WaitUntil(is_closed, 10);
        walk.Expect(closed, std::string(dialog.name) + " closes");
        walk.Expect(player.WaitForScreen(screen), std::string(dialog.name) + " gives the screen back");
    }
}

// The result of the touch isn't checked here, because the wait for the scenario screen fails if
// the story didn't start. A story that doesn't return ends the visit, as the next image lies on
// the home page.
void VisitStories(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    for (int i = 1; i <= kStories; ++i) {
        const std::string name = "scenario" + std::to_string(i);
        player.TouchUntil(kViewHomePage, "Image_" + name,
                          [] { return ScriptedPlayer::screen() != kScreenHomePage; });
        if (!walk.Look(player.WaitForScreen(kScreenScenario), name, 3)) return;
        if (!walk.Expect(GoToScreen(player, kScreenHomePage), name + " returns")) return;
        player.Run(2);
    }
}

}  // namespace

// Arrival is checked at the start of each round, so with 8 rounds at most 7 screens can be left on
// the way. Loading screens are waited out and don't count. Even when the target is already the
// current screen, WaitForScreen has the last word.
bool GoToScreen(ScriptedPlayer& player, EGameScreenID target) {
    for (int screens = 0; screens < kLongestWay; ++screens) {
        if (!player.WaitUntil([] { return !IsOnTheWay(); }, 60)) return false;
        if (ScriptedPlayer::screen() == target) return player.WaitForScreen(target);
        if (!player.WaitForScreen(ScriptedPlayer::screen()) || !LeaveTowards(player, target)) return false;
    }
    return false;
}

bool IsBoxShown() {
    return ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg");
}

// The box gets 5 seconds to appear. The button is named relative to Panel_bg, and the answer
// counts only once the box has gone.
bool AnswerBox(ScriptedPlayer& player, const char* button) {
    return player.WaitUntil(IsBoxShown, 5) &&
           player.TouchUntil(kViewMsgBox, std::string("Panel_bg/") + button, [] { return !IsBoxShown(); });
}

// The logo shows only at the beginning, so a walk that starts later skips this visit without a
// complaint.
void VisitStart(GameWalk& walk) {
    if (ScriptedPlayer::screen() != kScreenLogo) return;
    walk.Look(true, "logo", 1);
    walk.Look(walk.player().WaitUntil([] { return ScriptedPlayer::screen() == kScreenLoading; }), "loading",
              3);
}

void VisitHomePage(GameWalk& walk) {
    walk.Look(true, "home", 4);
    VisitDialogs(walk, kScreenHomePage);
    VisitStories(walk);
}

void VisitTown(GameWalk& walk) {
    walk.Look(true, "town", 4);
    VisitDialogs(walk, kScreenTown);
}
