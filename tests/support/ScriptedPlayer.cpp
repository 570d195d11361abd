/*
 * Drives the running game through the stage's own input: touches and keys are injected and then
 * served by Step, which moves the clock and the stage by one frame. Waiting is therefore playing
 * frames until a condition holds, with no real time involved. Touches by name look the node up in
 * a built view, drag it into sight if need be and press its middle. The save records, by contrast,
 * are written directly and have to be there before the game loads them.
 */
#include "tests/support/ScriptedPlayer.h"

#include <rapidjson/document.h>

#include <cmath>
#include <ctime>
#include <filesystem>
#include <random>

#include "engine/base/Clock.h"
#include "engine/base/JsonObject.h"
#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

// A drag covers at most 0.4 of the screen each way, so 12 of them reach at most 4.8 screens.
constexpr int kDragSteps = 20, kMostDrags = 12;

// A direct child wins over a deeper node of the same name; after that the first branch that holds
// the name decides.
Node* FindBelow(const Node* node, std::string_view name) {
    if (Node* child = node->ChildByName(name)) return child;
    for (const auto& child : node->children())
        if (Node* found = FindBelow(child, name)) return found;
    return nullptr;
}

Vec2 Middle(const Node* node) {
    const Size size = node->content_size();
    return node->ToWorld({size.width / 2, size.height / 2});
}

// A point exactly on the border counts as outside.
bool IsOnScreen(Vec2 world) {
    const auto [width, height] = Display::Get().design_resolution();
    return world.x > 0 && world.x < width && world.y > 0 && world.y < height;
}

// A node that is no widget has no switches to ask, so it passes.
bool TakesTouches(Node* node) {
    const Widget* widget = As<Widget>(node);
    return !widget || (widget->touch_enabled() && widget->enabled_in_tree());
}

// 13 digits: year, day of the year, hour, minute, second.
std::string Stamp(int seconds_ago) {
    std::tm time = Clock::LocalTime();
    // The seconds may fall below zero here; mktime borrows from the minutes, hours and days and
    // sets the day of the year anew. 12:00:10 less 30 becomes 11:59:40.
    time.tm_sec -= seconds_ago;
    std::mktime(&time);
    return Format("%04d%03d%02d%02d%02d", time.tm_year + 1900, time.tm_yday, time.tm_hour, time.tm_min,
                  time.tm_sec);
}

// "{today}", "{now}" and "{now-30}" stand for times.
std::string FillTimes(std::string text) {
    constexpr std::string_view kToday = "{today}", kNow = "{now";
    for (size_t at; (at = text.find(kToday)) != text.npos;)
        text.replace(at, kToday.size(), Stamp(0).substr(0, 7));
    for (size_t at; (at = text.find(kNow)) != text.npos;) {
        const size_t end = text.find('}', at);
        const std::string ago = text.substr(at + kNow.size(), end - at - kNow.size());
        // For "{now-30}" the text between is "-30", so the sign is turned to get 30 seconds ago;
        // "{now}" leaves it empty and means this moment.
        text.replace(at, end + 1 - at, Stamp(ago.empty() ? 0 : -std::stoi(ago)));
    }
    return text;
}

}  // namespace

void ScriptedPlayer::UseSave(const std::string& name) {
    rapidjson::Document save;
    if (!ReadJson("saves/" + name + ".json", save)) return;
    GameRecordManager* records = GameRecordManager::SharedGameRecordManager();
    for (const auto& [key, value] : save.GetObject()) {
        // The keys of the file are record numbers written as text; stoi throws on one that does
        // not start with a number.
        const ERecordId id = std::stoi(key.GetString());
        if (value.IsBool())
            records->SetRecord(id, value.GetBool());
        else if (value.IsInt())
            records->SetRecord(id, value.GetInt());
        else
            records->SetRecord(id, FillTimes(value.GetString()));
    }
}

void ScriptedPlayer::Step() {
    // The clock goes first, so that the frame already sees its new time.
    Clock::Advance(frame_);
    Stage::Get().Step(frame_);
}

void ScriptedPlayer::Run(float seconds) {
    // Rounded, not cut off, so that a quotient just below a whole number loses no frame: 0.2 s in
    // frames of 1/20 s are 4.
    for (long frames = std::lround(seconds / frame_); frames > 0; --frames)
        Step();
}

bool ScriptedPlayer::WaitUntil(const std::function<bool()>& condition, float seconds) {
    for (long frames = std::lround(seconds / frame_); frames > 0; --frames) {
        if (condition()) return true;
        Step();
    }
    // The last frame may have brought it about, and with zero seconds this is the only time it is
    // asked.
    return condition();
}

bool ScriptedPlayer::WaitForScreen(EGameScreenID id) {
    const ScreenManager* screens = ScreenManager::SharedSceneManager();
    // The id alone is not enough: the scene must also be on the stage, with the fade over and its
    // lock off, or a touch could be lost.
    return WaitUntil([&] {
        return screens->current_scene_id() == id && screens->current_scene()->on_stage() &&
               !Stage::Get().fading() && !screens->current_scene()->IsUiLock();
    });
}

Node* ScriptedPlayer::Find(EViewId view, const std::string& names) {
    const View* built = ViewManager::SharedLayoutManager()->GetLayout(view);
    Node* node = built ? built->ui() : nullptr;
    for (size_t start = 0; node && start <= names.size();) {
        // For "Panel_setting/Image_close" the parts are 0 to 13 and 14 to 25; then start is 26,
        // past the size, and the loop ends. Each part is looked for below the node found before
        // it, and a missing one gives null.
        const size_t end = std::min(names.find('/', start), names.size());
        node = FindBelow(node, std::string_view(names).substr(start, end - start));
        start = end + 1;
    }
    return node;
}

bool ScriptedPlayer::Touch(EViewId view, const std::string& names) {
    Node* node = Find(view, names);
    if (!node || !node->on_stage() || !node->visible_in_tree() || !TakesTouches(node)) return false;
    // Bringing it into sight stands last because it plays frames; a touch refused by the earlier
    // tests leaves the game as it was.
    if (Stage::Get().fading() || !BringIntoSight(node)) return false;
    TouchAt(Middle(node));
    return true;
}

bool ScriptedPlayer::TouchUntil(EViewId view, const std::string& names, const std::function<bool()>& effect) {
    for (int tries = 0; tries < 10; ++tries) {
        // A refused touch is no failure yet, since the node may become touchable while the effect
        // is awaited. Ten tries of 1.5 s make 15 s, besides the frames of the touches.
        Touch(view, names);
        if (WaitUntil(effect, 1.5f)) return true;
    }
    return false;
}

void ScriptedPlayer::TouchAt(Vec2 world) {
    for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kEnded}) {
        Stage::Get().InjectTouch(phase, world);
        Step();
    }
}

void ScriptedPlayer::Drag(Vec2 from, Vec2 to) {
    Stage::Get().InjectTouch(TouchPhase::kBegan, from);
    Step();
    for (int i = 1; i <= kDragSteps; ++i) {
        // The last step lands exactly on the end point.
        Stage::Get().InjectTouch(TouchPhase::kMoved, from + (to - from) * (1.0f * i / kDragSteps));
        Step();
    }
    Run(0.2f);  // the finger rests, and nothing glides on
    Stage::Get().InjectTouch(TouchPhase::kEnded, to);
    Step();
}

bool ScriptedPlayer::BringIntoSight(Node* node) {
    const auto [width, height] = Display::Get().design_resolution();
    for (int drags = 0; drags < kMostDrags && !IsOnScreen(Middle(node)); ++drags) {
        const Vec2 place = Middle(node), centre{width / 2, height / 2};
        // On a screen 640 wide a node at x 1500 is 1180 too far right, which is cut to 256: the
        // finger goes from 448 to 192, and both ends stay on the screen.
        const Vec2 way{std::clamp(centre.x - place.x, -width * 0.4f, width * 0.4f),
                       std::clamp(centre.y - place.y, -height * 0.4f, height * 0.4f)};
        Drag(centre - way / 2, centre + way / 2);
        if (Middle(node) == place) return false;  // nothing moves it
    }
    return IsOnScreen(Middle(node));
}

void ScriptedPlayer::PressBack() {
    Stage::Get().InjectKey(kKeyBack, true);
    Stage::Get().InjectKey(kKeyBack, false);
    Step();
}

void ScriptedPlayer::PlayAtRandom(unsigned seed, float seconds) {
    std::mt19937 random(seed);
    const auto below = [&](int end) { return static_cast<int>(random() % static_cast<unsigned>(end)); };
    const auto somewhere = [&]() -> Vec2 {
        const auto [width, height] = Display::Get().design_resolution();
        return {1.0f * below(static_cast<int>(width)), 1.0f * below(static_cast<int>(height))};
    };
    // Looked at only between actions, so the last one may run past it.
    const uint64_t last = Stage::Get().frame() + static_cast<uint64_t>(seconds / frame_);
    while (Stage::Get().frame() < last) {
        // Of 20 choices one is the back key, three are drags and sixteen are touches.
        const int choice = below(20);
        if (choice == 0) {
            PressBack();
        } else if (choice < 4) {
            Drag(somewhere(), somewhere());
        } else {
            // One time in eight it is a second finger. Its three phases wait for the same frame,
            // each at another place.
            const int finger = below(8) ? 0 : 1;
            for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kMoved, TouchPhase::kEnded})
                Stage::Get().InjectTouch(phase, somewhere(), finger);
            TouchAt(somewhere());
        }
        for (int pause = below(30); pause > 0; --pause)
            Step();
    }
}

void ScriptedPlayer::SavePicture(const std::string& name) {
    if (picture_folder_.empty()) return;
    std::filesystem::create_directories(picture_folder_);
    // Most frames are not drawn, so the screen could still show an older one.
    Stage::Get().Draw();
    const Retained<Image> screen = Renderer::Get().ReadScreen();
    const std::string file = Format("%02d_%s.png", ++pictures_, name.c_str());
    screen->Save(std::filesystem::absolute(picture_folder_) / file);
}
