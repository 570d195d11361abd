#include "autoplay/RandomPlayer.h"

#include <algorithm>
#include <vector>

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

bool TakesTouches(Node* node) {
    const Widget* widget = As<Widget>(node);
    return widget && widget->touch_enabled() && widget->enabled_in_tree();
}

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
        const auto covers = [&](Node* node) {
            const Widget* above = As<Widget>(node);
            return TakesTouches(node) && above->HitTest(point) && above->ClippingParentsContain(point);
        };
        if (std::none_of(takers.begin(), taker, covers)) open.push_back(*taker);
    }
    return open;
}

bool IsAtHome() {
    const GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene();
    return ScriptedPlayer::screen() == kScreenHomePage && screen->on_stage() && !screen->IsUiLock() &&
           !Stage::Get().fading();
}

}  // namespace

void RandomPlayer::Play(float seconds) {
    for (const double end = played_ + seconds; played_ < end;) {
        Act();
        Pause(0.02f * Below(25));
    }
}

bool RandomPlayer::FindWayHome(float seconds) {
    for (const double end = played_ + seconds; played_ < end && !IsAtHome();) {
        ActCalmly();
        Pause(0.7f);
    }
    return IsAtHome();
}

void RandomPlayer::Act() {
    if (Stage::Get().text_receiver() && Below(2)) {
        player_.Type(kTypings[Below(std::size(kTypings))]);
        return;
    }
    const int choice = Below(100);
    if (choice < 1) return player_.GoAway(kAbsences[Below(std::size(kAbsences))]);
    if (choice < 4) return player_.PressBack();
    ++touches_;
    if (choice < 30 && player_.FollowHand()) return;
    if (choice < 80) return player_.TouchAt(Somewhere());
    if (choice < 90) return TouchWithTwoFingers();
    const Vec2 from = Somewhere();
    player_.Drag(from, Anywhere());
}

void RandomPlayer::ActCalmly() {
    if (Stage::Get().fading() || ScriptedPlayer::screen() == kScreenLoading) return;
    if (player_.Type(kTypings[0]) || player_.FollowHand()) return;
    if (Below(3) && player_.Touch(kViewMsgBox, "Image_yes")) return;
    if (!ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg") && Below(2)) return player_.PressBack();
    ++touches_;
    player_.TouchAt(Below(4) ? Aim() : Anywhere());
}

// The second comes while the first is down; they lift in the same frame or one after the other.
void RandomPlayer::TouchWithTwoFingers() {
    ++touches_;
    const Vec2 places[] = {Somewhere(), Somewhere()};
    for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kEnded}) {
        const int first = Below(2);
        for (const int finger : {first, 1 - first}) {
            Stage::Get().InjectTouch(phase, places[finger], finger);
            if (Below(2)) Pause(0.05f * Below(8));
        }
        player_.Step();
    }
}

void RandomPlayer::Pause(float seconds) {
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
    return middle + Vec2{1.0f * (Below(kFigureReach) - kFigureReach / 2), 1.0f * Below(kFigureReach)};
}
