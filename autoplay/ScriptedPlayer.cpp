/*
 * Drives the game from within: touches, keys and text are injected into the Stage, and Step then
 * moves the clock and the game on by one frame. Waiting, dragging and touching are all built on
 * Step, so time passes only as frames are played, apart from GoAway, which jumps. Nodes are found
 * by name in the built views. Touch checks that a node can be touched and drags it into sight
 * before the finger goes down. The hook set for after each frame sees the state that the frame has
 * left.
 */
#include "autoplay/ScriptedPlayer.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <optional>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Application.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextField.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

// Drawing is the costly part of a frame. SavePicture draws for itself, so pictures do not depend
// on this number.
constexpr int kFramesAPicture = 200;  // nobody looks
constexpr int kDragSteps = 10, kMostDrags = 40;
constexpr float kDragShare = 0.55f;  // of what is dragged
constexpr float kButtonRest = 0.5f;  // seconds, more than a button needs after a touch that slid off
constexpr float kHandPatience = 2;   // seconds; a new hand takes no touch at first

// Direct children come first, then the whole branch of each child in turn. The node itself is not
// compared.
Node* FindBelow(const Node* node, std::string_view name) {
    if (Node* child = node->ChildByName(name)) return child;
    for (const auto& child : node->children())
        if (Node* found = FindBelow(child, name)) return found;
    return nullptr;
}

// Plain nodes have no switch for touches and count as taking them; a widget must be enabled along
// with those above it.
bool TakesTouches(Node* node) {
    const Widget* widget = As<Widget>(node);
    return !widget || (widget->touch_enabled() && widget->enabled_in_tree());
}

// The part of the screen through which the point of the node should be seen, when it lies outside of it.
std::optional<Rect> HidingWindow(const Node* node, Vec2 world) {
    const auto [width, height] = Display::Get().design_resolution();
    for (Node* above = node->parent(); above; above = above->parent()) {
        if (!As<ScrollView>(above)) continue;
        // The scroller's window is cut to the screen: on a screen 640 wide, one from -100 to 500
        // leaves 0 to 500. One with nothing left on the screen is passed over, so that an outer
        // scroller or the screen is dragged first.
        const Size size = above->content_size();
        const Vec2 a = above->ToWorld(), b = above->ToWorld({size.width, size.height});
        const Vec2 low{std::max(a.x, 0.0f), std::max(a.y, 0.0f)},
            high{std::min(b.x, width), std::min(b.y, height)};
        const Rect window{low.x, low.y, high.x - low.x, high.y - low.y};
        if (window.width > 0 && window.height > 0 && !window.Contains(world)) return window;
    }
    if (ScriptedPlayer::IsOnScreen(world)) return std::nullopt;
    return Rect{0, 0, width, height};
}

}  // namespace

ScriptedPlayer::ScriptedPlayer(std::string picture_folder, float frame)
    : picture_folder_(std::move(picture_folder)), frame_(frame) {}

void ScriptedPlayer::Step() {
    // The clock goes first, so that the game reads the new time within this frame.
    Clock::Advance(frame_);
    Stage::Get().DrawOnlyEvery(kFramesAPicture);
    Stage::Get().Step(frame_);
    if (after_frame_) after_frame_();
}

// Rounds to whole frames: half a second at 1/60 is 30 steps, and less than half a frame is none.
void ScriptedPlayer::Run(float seconds) {
    for (long frames = std::lround(seconds / frame_); frames > 0; --frames)
        Step();
}

// The condition is asked before each frame and once more after the last, so one that already holds
// costs no frame.
bool ScriptedPlayer::WaitUntil(const std::function<bool()>& condition, float seconds) {
    for (long frames = std::lround(seconds / frame_); frames > 0; --frames) {
        if (condition()) return true;
        Step();
    }
    return condition();
}

bool ScriptedPlayer::WaitForScreen(EGameScreenID id) {
    const ScreenManager* screens = ScreenManager::SharedSceneManager();
    return WaitUntil([&] {
        // The id is compared first, so the scene is only asked once it is the wanted one.
        return screens->current_scene_id() == id && screens->current_scene()->on_stage() &&
               !Stage::Get().fading() && !screens->current_scene()->IsUiLock();
    });
}

Node* ScriptedPlayer::Find(EViewId view, const std::string& names) {
    const View* built = ViewManager::SharedLayoutManager()->GetLayout(view);
    return Find(built ? built->ui() : nullptr, names);
}

// Each name is looked for at any depth below the one before, so levels between them may be left
// out. "Panel_setting/Image_close" is cut at 13, goes on from 14 and ends at 25. The first match
// is final: a second node of the same name is not tried when the rest of the path fails below the
// first.
Node* ScriptedPlayer::Find(Node* root, const std::string& names) {
    Node* node = root;
    for (size_t start = 0; node && start <= names.size();) {
        const size_t end = std::min(names.find('/', start), names.size());
        node = FindBelow(node, std::string_view(names).substr(start, end - start));
        start = end + 1;
    }
    return node;
}

bool ScriptedPlayer::IsShown(EViewId view, const std::string& names) {
    const Node* node = Find(view, names);
    return node && node->on_stage() && node->visible_in_tree();
}

std::string ScriptedPlayer::Read(EViewId view, const std::string& names) {
    const Text* label = As<Text>(Find(view, names));
    return label ? label->text() : "";
}

EGameScreenID ScriptedPlayer::screen() {
    return ScreenManager::SharedSceneManager()->current_scene_id();
}

// Goes through the node's own transform, so the result shifts as a scroller above it moves.
Vec2 ScriptedPlayer::Middle(const Node* node) {
    const Size size = node->content_size();
    return node->ToWorld({size.width / 2, size.height / 2});
}

bool ScriptedPlayer::IsOnScreen(Vec2 world) {
    const auto [width, height] = Display::Get().design_resolution();
    return world.x > 0 && world.x < width && world.y > 0 && world.y < height;
}

// True says that the touch was made, not that it had an effect; TouchUntil is for that.
bool ScriptedPlayer::Touch(Node* node) {
    if (!node || !node->on_stage() || !node->visible_in_tree() || !TakesTouches(node)) return false;
    // Dragging and waiting run frames in which the game may drop the node, so it is held until the
    // touch is over.
    const Retained<Node> kept = node;
    if (Stage::Get().fading() || !BringIntoSight(node)) return false;
    WaitUntil([node] { return TakesTouches(node); }, kButtonRest);  // the last drag may have pressed it
    TouchAt(Middle(node));
    return true;
}

// Up to ten touches, with 1.5 seconds for each to work. A touch that fails is simply tried again,
// which bridges fades and locks. The first one is made even if the effect is already there.
bool ScriptedPlayer::TouchUntil(EViewId view, const std::string& names, const std::function<bool()>& effect) {
    for (int tries = 0; tries < 10; ++tries) {
        Touch(view, names);
        if (WaitUntil(effect, 1.5f)) return true;
    }
    return false;
}

// Takes two frames, one with the finger down and one with it lifted.
void ScriptedPlayer::TouchAt(Vec2 world) {
    MoveFinger(TouchPhase::kBegan, world);
    MoveFinger(TouchPhase::kEnded, world);
}

void ScriptedPlayer::Drag(Vec2 from, Vec2 to) {
    MoveFinger(TouchPhase::kBegan, from);
    for (int i = 1; i <= kDragSteps; ++i)
        MoveFinger(TouchPhase::kMoved, from + (to - from) * (1.0f * i / kDragSteps));
    Run(0.2f);  // the finger rests, and nothing glides on
    MoveFinger(TouchPhase::kEnded, to);
}

void ScriptedPlayer::MoveFinger(TouchPhase phase, Vec2 world) {
    // Set before the frame runs, so that the hook after it already sees the new state.
    is_finger_down_ = phase != TouchPhase::kEnded;
    Stage::Get().InjectTouch(phase, world);
    Step();
}

// Drags the innermost scroller that hides it, or the screen.
bool ScriptedPlayer::BringIntoSight(Node* node) {
    // The window is kept from one drag to the next, so the node goes on to the centre even after
    // it has come in at the edge.
    std::optional<Rect> window;
    for (int drags = 0; drags < kMostDrags; ++drags) {
        const Vec2 place = Middle(node);
        if (!window) window = HidingWindow(node, place);
        if (!window) return true;
        const Vec2 centre = window->center(), reach = Vec2{window->width, window->height} * kDragShare;
        // A drag covers at most 0.55 of the window, half on each side of the centre, so the finger
        // stays inside. In a window 600 high, a node 800 from the centre moves by 330, 330 and
        // 140. The last drag is not cut short, so the window is then looked for anew, as an outer
        // one may still hide the node.
        const Vec2 way{std::clamp(centre.x - place.x, -reach.x, reach.x),
                       std::clamp(centre.y - place.y, -reach.y, reach.y)};
        Drag(centre - way / 2, centre + way / 2);
        if (Middle(node) == place) return !HidingWindow(node, place);  // nothing moves it any further
        if (way == centre - place) window.reset();                     // at an edge, buttons might cover it
    }
    return false;
}

void ScriptedPlayer::PressBack() {
    Stage::Get().InjectKey(kKeyBack, true);
    Stage::Get().InjectKey(kKeyBack, false);
    Step();
}

// The old text is deleted by one backspace for each unit of its size, counted before the first is
// sent. All of it goes in before a single frame runs.
bool ScriptedPlayer::Type(const std::string& text) {
    const auto* field = dynamic_cast<const TextField*>(Stage::Get().text_receiver());
    if (!field) return false;
    for (size_t left = field->text().size(); left > 0; --left)
        Stage::Get().InjectText("\b");
    Stage::Get().InjectText(text);
    Stage::Get().InjectTextEnd();
    Step();
    return true;
}

// No frame runs in the background: the clock leaps in between, and the game meets the whole
// absence at once on its return.
void ScriptedPlayer::GoAway(double seconds) {
    Application::Current()->SetInBackground(true);
    Clock::Advance(seconds);
    Application::Current()->SetInBackground(false);
    Step();
}

bool ScriptedPlayer::IsHandShown() {
    return IsShown(kViewTutor, "ani_hand");
}

bool ScriptedPlayer::FollowHand() {
    if (!IsHandShown()) return false;
    // The veil is optional. When it shows, it must take touches first, or the touch would be lost.
    Node* veil = Find(kViewTutor, "Panel_clipping_target");
    if (veil && veil->visible_in_tree() && !WaitUntil([&] { return TakesTouches(veil); }, kHandPatience))
        return false;
    // Read after the wait, so the touch goes where the hand is by then. It points with its anchor,
    // not its middle.
    const Vec2 target = Find(kViewTutor, "ani_hand")->AnchorToWorld();
    if (!IsOnScreen(target)) return false;
    TouchAt(target);
    return true;
}

void ScriptedPlayer::SavePicture(const std::string& name) {
    if (picture_folder_.empty()) return;
    std::filesystem::create_directories(picture_folder_);
    // Step leaves most frames undrawn, so the present state is drawn before it is read back.
    Stage::Get().Draw();
    const Retained<Image> screen = Renderer::Get().ReadScreen();
    // The number keeps the files in the order they were taken: the first is "001_room.png" when
    // the name is "room".
    const std::string file = Format("%03d_%s.png", ++pictures_, name.c_str());
    screen->Save(std::filesystem::absolute(picture_folder_) / file);
}
