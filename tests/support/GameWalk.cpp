/*
 * Walks through the game as a visitor would, from the logo over the home page, its dialogs and
 * stories to the town and back, and takes a picture at each stop. The dialogs are rows of a table
 * that tell how to open, recognise and close them, so one loop serves both screens. What fails is
 * noted as a sentence. A main screen that does not come ends the walk, since the later stops lie
 * behind it, while a dialog that does not open is only passed over.
 */
#include "tests/support/GameWalk.h"

#include "Implementary/Screen/Menu/FrameMenuView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

constexpr float kSettleTime = 1.5f;  // seconds until everything has popped in
constexpr EStringId kSomeText = 21;
constexpr int kStories = 5;

// A node that is not found counts as hidden, so this can be asked before the dialog exists.
bool IsShown(EViewId view, const char* names) {
    const Node* node = ScriptedPlayer::Find(view, names);
    return node && node->visible_in_tree();
}

MsgBoxView* Box() {
    return FindView<MsgBoxView>(kViewMsgBox);
}

TutorView* Overlay() {
    return FindView<TutorView>(kViewTutor);
}

// The background panel is common to several kinds of box, so four rows of the table share this
// test; the replay panel has its own.
bool IsBoxShown() {
    return IsShown(kViewMsgBox, "Panel_bg");
}

}  // namespace

// A row can close in three ways. Without a view the back key is pressed; with a view and a control
// the control is touched; with a view but an empty control, as for daily_task, nothing is touched
// and the dialog must go by itself.
struct GameWalk::Dialog {
    const char* name;
    EGameScreenID screen;  // to open it on
    // A plain function pointer, as is_open: the lambdas in the table cannot capture, and must
    // fetch the views they need when they are called.
    void (*open)(ScriptedPlayer&);
    bool (*is_open)();
    EViewId view;  // that holds the closing control; 0: the back key closes it
    const char* close;
};

// Rows are visited in this order, each on its own screen. The settings stand here twice because
// they close differently: by the back key on the home page, by their close image in the town.
const std::vector<GameWalk::Dialog> GameWalk::kDialogs = {
    {"settings", kScreenHomePage,
     [](ScriptedPlayer& player) { player.Touch(kViewFrameMenu, "Image_setting"); },
     [] { return IsShown(kViewFrameMenu, "Panel_setting"); }, 0, ""},
    {"settings", kScreenTown, [](ScriptedPlayer& player) { player.Touch(kViewFrameMenu, "Image_setting"); },
     [] { return IsShown(kViewFrameMenu, "Panel_setting"); }, kViewFrameMenu, "Panel_setting/Image_close"},
    {"tutorial", kScreenTown,
     [](ScriptedPlayer&) { ScreenManager::SharedSceneManager()->HandleTutor(9, 37, {}); },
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
         // All three answers get the same exit, so whichever is called leaves the replay.
         const auto exit = [] { Box()->ExitReplay({}); };
         Box()->EnterReplay(kSomeText, exit, exit, exit);
     },
     [] { return IsShown(kViewMsgBox, "Panel_replay"); }, kViewMsgBox, "Image_replay_free"},
    {"like_it", kScreenTown, [](ScriptedPlayer&) { Overlay()->EnterRate({}); },
     [] { return IsShown(kViewTutor, "Image_rate"); }, kViewTutor, "Image_rate"},
    {"daily_task", kScreenTown, [](ScriptedPlayer&) { Overlay()->EnterDayWorkTips(1); },
     [] { return Overlay()->is_show_img_system_tips(); }, kViewTutor, ""},
};

// Logo and loading go by themselves.
void GameWalk::WatchStart() {
    const ScreenManager* screens = ScreenManager::SharedSceneManager();
    const auto loads = [&] { return screens->current_scene_id() == kScreenLoading; };
    // Not a problem to note: the walk may also begin at the home page, when the logo is long gone.
    if (screens->current_scene_id() != kScreenLogo) return;
    player_.Run(1);
    player_.SavePicture("logo");
    if (!Expect(player_.WaitUntil(loads), "the logo makes way")) return;
    player_.Run(4);
    player_.SavePicture("loading");
}

void GameWalk::Run() {
    WatchStart();
    if (!Expect(player_.WaitForScreen(kScreenHomePage), "the home page comes")) return;
    player_.Run(4);
    player_.SavePicture("home");
    VisitDialogs(kScreenHomePage);
    VisitStories();

    const ScreenManager* screens = ScreenManager::SharedSceneManager();
    // The touching ends as soon as the home page is left, whatever screen follows; the town is
    // waited for separately.
    const bool starts = player_.TouchUntil(kViewHomePage, "Particle_start_btn",
                                           [&] { return screens->current_scene_id() != kScreenHomePage; });
    if (!Expect(starts && player_.WaitForScreen(kScreenTown), "the town map comes")) return;
    player_.Run(4);
    player_.SavePicture("town");
    VisitDialogs(kScreenTown);
    // The result is not needed here: if the touch fails, the wait for the home page below tells
    // it.
    player_.TouchUntil(kViewPlayerInfo, "Image_back",
                       [&] { return screens->current_scene_id() != kScreenTown; });
    Expect(player_.WaitForScreen(kScreenHomePage), "the home page comes back");
}

void GameWalk::VisitDialogs(EGameScreenID screen) {
    for (const Dialog& dialog : kDialogs) {
        if (dialog.screen != screen) continue;
        dialog.open(player_);
        // A dialog that did not open is not closed either; the walk goes on with the next row.
        if (!Expect(player_.WaitUntil(dialog.is_open, 5), std::string(dialog.name) + " opens")) continue;
        player_.Run(kSettleTime);
        player_.SavePicture(dialog.name);
        const auto is_closed = [&] { return !dialog.is_open(); };
        if (!dialog.view) player_.PressBack();
        // The back key is pressed once and then has 10 seconds to work, the same time as a dialog
        // that goes by itself.
        const bool closed = dialog.view && *dialog.close
                                ? player_.TouchUntil(dialog.view, dialog.close, is_closed)
                                : player_.WaitUntil(is_closed, 10);
        Expect(closed, std::string(dialog.name) + " closes");
        // Closing is not enough: a control that also led to another screen would spoil the rows
        // after it.
        Expect(player_.WaitForScreen(screen), std::string(dialog.name) + " gives the screen back");
    }
}

void GameWalk::VisitStories() {
    const ScreenManager* screens = ScreenManager::SharedSceneManager();
    for (int i = 1; i <= kStories; ++i) {
        const std::string name = "scenario" + std::to_string(i);
        // The inner lambda copies what it uses, because it outlives this call and with it the
        // parameter.
        const auto leaves = [&](EGameScreenID screen) {
            return [=] { return screens->current_scene_id() != screen; };
        };
        player_.TouchUntil(kViewHomePage, "Image_" + name, leaves(kScreenHomePage));
        // Ends the round instead of trying the next story, whose image must be touched on the home
        // page.
        if (!Expect(player_.WaitForScreen(kScreenScenario), name + " begins")) return;
        player_.Run(3);
        player_.SavePicture(name);
        player_.TouchUntil(kViewScenario, "Image_skip", leaves(kScreenScenario));
        if (!Expect(player_.WaitForScreen(kScreenHomePage), name + " returns")) return;
        player_.Run(2);
    }
}

// Hands the condition back, so that a caller can note a failure and turn away in one line. The
// text must be a clause: "the town map comes" becomes "it does not happen that the town map
// comes".
bool GameWalk::Expect(bool ok, const std::string& what) {
    if (!ok) problems_.push_back("it does not happen that " + what);
    return ok;
}
