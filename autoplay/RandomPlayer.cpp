/*
 * Plays at random for a given time, then tries to get back to the home page by calmer moves.
 * Touches are mostly aimed at controls that lie open, found by going through the scene from the
 * top down. Time passes through Pause, which also notes the screens seen, and the loops rely on it
 * to end. The latest moves are kept as text, so that a failure can be traced to what led there.
 */
#include "autoplay/RandomPlayer.h"

#include <algorithm>
#include <vector>

#include "autoplay/EditorFlow.h"
#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Widget.h"
#include "Implementary/Screen/ScreenManager.h"

using namespace engine;

namespace {

constexpr double kAbsences[] = {1, 5, 90, 3600, 26 * 3600};  // seconds
constexpr const char* kTypings[] = {
    "Mia", "", "7", "250", "99999999999", "{a,b}.[c]", "Wilhelmina Zoë von Wunderland"};
constexpr int kFigureReach = 120;  // points round the place of an animation, which has no size
constexpr float kLastResort = 60;  // seconds before she gives up
// Two-finger touches use 0 and 1, so this finger can stay down while they come and go.
constexpr int kRestingFinger = 2;
constexpr size_t kMovesNoted = 40;

bool TakesTouches(Node* node) {
    const Widget* widget = As<Widget>(node);
    return widget && widget->touch_enabled() && widget->enabled_in_tree();
}

bool Covers(Node* node, Vec2 point) {
    // The cast gives null for other nodes, and TakesTouches turns those away before the widget is
    // used.
    const Widget* widget = As<Widget>(node);
    return TakesTouches(node) && widget->HitTest(point) && widget->ClippingParentsContain(point);
}

// Children are gone through from last to first and before their parent, as later ones lie over
// earlier ones and over the parent. A hidden node hides everything below it.
void CollectTakers(Node* node, std::vector<Node*>& topmost_first) {
    if (!node->visible()) return;
    const auto& children = node->own_children();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        CollectTakers(*child, topmost_first);
    if (TakesTouches(node) || Events::Get().HasTouchListener(node)) topmost_first.push_back(node);
}

// Those whose middle can be seen and lies under no other one.
std::vector<Node*> OpenTargets() {
    std::vector<Node*> takers, open;
    if (Scene* scene = Stage::Get().scene()) CollectTakers(scene, takers);
    for (auto taker = takers.begin(); taker != takers.end(); ++taker) {
        const Vec2 point = ScriptedPlayer::Middle(*taker);
        const Widget* widget = As<Widget>(*taker);
        if (!ScriptedPlayer::IsOnScreen(point) || (widget && !widget->ClippingParentsContain(point)))
            continue;
        // Only the takers before this one lie above it, so the search stops there.
        if (std::none_of(takers.begin(), taker, [&](Node* node) { return Covers(node, point); }))
            open.push_back(*taker);
    }
    return open;
}

bool IsOnTheWay() {
    return Stage::Get().fading() || ScriptedPlayer::screen() == kScreenLoading ||
           ScriptedPlayer::screen() == kScreenLogo;
}

// The point, and the topmost control under it.
std::string Describe(Vec2 point) {
    std::vector<Node*> takers;
    if (Scene* scene = Stage::Get().scene()) CollectTakers(scene, takers);
    // The list starts at the top, so the first match is what a touch would meet. Without a match
    // only the point is given.
    const auto hit = std::ranges::find_if(takers, [&](Node* node) { return Covers(node, point); });
    const std::string name = hit == takers.end() ? "" : (*hit)->parent()->name() + "/" + (*hit)->name();
    return Format("(%.0f, %.0f) %s", point.x, point.y, name.c_str());
}

bool IsAtHome() {
    const GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene();
    return ScriptedPlayer::screen() == kScreenHomePage && screen->on_stage() && !screen->IsUiLock() &&
           !Stage::Get().fading();
}

}  // namespace

// Only the time spent in Pause counts towards the seconds. The finger is lifted at the end, so
// none stays down for whatever comes next.
void RandomPlayer::Play(float seconds) {
    for (const double end = played_ + seconds; played_ < end;) {
        if (!IsOnTheWay() || !Below(8)) Act();  // there is little to find between two screens
        // In one case of four the next move follows after a single frame; otherwise the wait is at
        // most 0.02 * 24 = 0.48 s.
        Pause(Below(4) ? 0.02f * Below(25) : 0);
    }
    LiftFinger();
}

bool RandomPlayer::FindWayHome(float seconds) {
    for (const double end = played_ + seconds; played_ < end && !IsAtHome();) {
        // The editors' exits are tried only in the last 60 s: with 100 s to go, the first 40 are
        // left to calm moves. A try that finds no exit falls back to a calm move.
        if (end - played_ > kLastResort || !LookForEditorsExit()) ActCalmly();
        Pause(0.7f);
    }
    return IsAtHome();
}

void RandomPlayer::Act() {
    if (Stage::Get().text_receiver() && Below(2)) {
        Note("types");
        player_.Type(kTypings[Below(std::size(kTypings))]);
        return;
    }
    // Of the values 0 to 99, 0 goes away, 1 to 3 press back and 4 to 9 rest or lift a finger. Then
    // 10 to 77 touch, 78 to 85 drag, 86 to 89 repeat a touch and 90 up use two fingers. From 10 to
    // 29 a pointing hand is followed first, and without one it becomes a plain touch.
    const int choice = Below(100);
    if (choice < 1) {
        const double seconds = kAbsences[Below(std::size(kAbsences))];
        Note(Format("goes away for %.0f s", seconds));
        return player_.GoAway(seconds);
    }
    if (choice < 4) {
        Note("back key");
        return player_.PressBack();
    }
    if (choice < 10) return RestOrLiftFinger();
    ++touches_;
    if (choice < 30 && player_.FollowHand()) return Note("followed the hand");
    if (choice >= 90) return TouchWithTwoFingers();
    if (choice >= 86) return TouchAgainAndAgain();
    const Vec2 place = Somewhere();
    Note((choice < 78 ? "touches " : "drags ") + Describe(place));
    choice < 78 ? player_.TouchAt(place) : player_.Drag(place, Anywhere());
}

void RandomPlayer::ActCalmly() {
    if (IsOnTheWay()) return;
    // An open text field or a pointing hand may block everything else, so they come first.
    if (player_.Type(kTypings[0]) || player_.FollowHand()) return Note("typed, or followed the hand");
    if (Below(3) && player_.Touch(kViewMsgBox, "Image_yes")) return Note("said yes");
    // Back is not pressed while a message box is up; that is left to its yes button or to a touch.
    if (!ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg") && Below(2)) {
        Note("back key");
        return player_.PressBack();
    }
    ++touches_;
    const Vec2 place = Below(4) ? Aim() : Anywhere();
    Note("touches " + Describe(place));
    player_.TouchAt(place);
}

// The back key doesn't leave an editor, and chance may miss two buttons among a hundred.
bool RandomPlayer::LookForEditorsExit() {
    return !ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg") &&
           (player_.Touch(FindInEditor("Panel_wardrobe/Image_close")) ||
            player_.Touch(FindInEditor("Image_back")));
}

// The second comes while the first is down; they lift in the same frame or one after the other.
void RandomPlayer::TouchWithTwoFingers() {
    // Act has counted the first finger already.
    ++touches_;
    const Vec2 places[] = {Aim(), Somewhere()};
    Note("touches " + Describe(places[0]) + " and " + Describe(places[1]));
    for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kEnded}) {
        // The order is drawn anew for each phase, so the finger that came down first may lift
        // first or last.
        const int first = Below(2);
        for (const int finger : {first, 1 - first}) {
            Stage::Get().InjectTouch(phase, places[finger], finger);
            if (Below(2)) Pause(0.05f * Below(8));
        }
        player_.Step();
    }
}

void RandomPlayer::TouchAgainAndAgain() {
    const Vec2 place = Aim();
    // One to four more, thus two to five touches in all, at a place that is chosen only once. Act
    // has counted one of them.
    const int more = 1 + Below(4);
    Note(Format("touches %d times ", 1 + more) + Describe(place));
    touches_ += more;
    for (int i = 0; i <= more; ++i) {
        player_.TouchAt(place);
        if (Below(2)) Pause(0.05f * Below(6));
    }
}

void RandomPlayer::RestOrLiftFinger() {
    if (resting_finger_) return LiftFinger();
    // Act comes here before it counts, and lifting is no touch, so only the finger going down is
    // counted.
    ++touches_;
    resting_finger_ = Aim();
    Note("rests a finger on " + Describe(*resting_finger_));
    Stage::Get().InjectTouch(TouchPhase::kBegan, *resting_finger_, kRestingFinger);
}

void RandomPlayer::LiftFinger() {
    if (!resting_finger_) return;
    Note("lifts the resting finger");
    Stage::Get().InjectTouch(TouchPhase::kEnded, *resting_finger_, kRestingFinger);
    resting_finger_.reset();
    // The step gives the game a frame to see the finger lifted before the next move.
    player_.Step();
}

void RandomPlayer::Note(const std::string& move) {
    if (last_moves_.size() == kMovesNoted) last_moves_.pop_front();
    // The time is that of the game and not of the clock: frame 450 at 1/30 s gives 15.00.
    last_moves_.push_back(Format("%8.2f s, screen %d: %s", 1.0 * Stage::Get().frame() * player_.frame(),
                                 ScriptedPlayer::screen(), move.c_str()));
}

void RandomPlayer::Pause(float seconds) {
    // At least one frame passes even for 0, otherwise played_ could stand still and the loops
    // above would not end.
    seconds = std::max(seconds, player_.frame());
    player_.Run(seconds);
    played_ += seconds;
    screens_seen_.insert(ScriptedPlayer::screen());
}

Vec2 RandomPlayer::Anywhere() {
    const auto [width, height] = Display::Get().design_resolution();
    return {1.0f * Below(static_cast<int>(width)), 1.0f * Below(static_cast<int>(height))};
}

Vec2 RandomPlayer::Aim() {
    const std::vector<Node*> targets = OpenTargets();
    if (targets.empty()) return Anywhere();
    Node* target = targets[Below(static_cast<int>(targets.size()))];
    const Vec2 middle = ScriptedPlayer::Middle(target);
    if (As<Widget>(target)) return middle;
    // An animation is hit beside its place as well: from -60 to 59 points in x and from 0 to 119
    // in y. Widgets have a size, so their middle will do.
    return middle + Vec2{1.0f * (Below(kFigureReach) - kFigureReach / 2), 1.0f * Below(kFigureReach)};
}
