/*
 * Gives a test a running engine without a visible window: a temporary folder for what is written,
 * a fixed clock and seed, and an empty scene. The test then moves time frame by frame, sends
 * touches and keys, and reads pixels back. Meanwhile the log is listened to, and a failed check of
 * the engine fails the test unless it was announced. The engine's parts are shared by all stages
 * in the process, so the destructor clears them for the next one, but leaves the window open for
 * it.
 */
#include "tests/support/HeadlessStage.h"

#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <filesystem>

#include "engine/anim/ArmatureCache.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Check.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/SheetCache.h"
#include "engine/graphics/TextureCache.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"

using namespace engine;

HeadlessStage::HeadlessStage(Size frame, Size design) {
    // mkdtemp writes the final name over the X's, so it needs a string of our own that can be
    // changed.
    std::string name = (std::filesystem::temp_directory_path() / "corvanel-XXXXXX").string();
    if (!mkdtemp(name.data())) ADD_FAILURE() << "no temporary folder " << name;
    folder_ = name + "/";
    // Set before the engine is touched, so that checks failing during the set-up are heard too.
    // The sink holds this object and must be taken off before it dies.
    Log::SetSink([this](LogLevel, std::string_view tag, std::string_view text) {
        Hear(std::string(tag), std::string(text));
    });
    Clock::FreezeLocal(2026, 6, 15, 12);
    Random::Seed(1);
    Files& files = Files::Get();
    files.ClearSearchPaths();
    files.SetPackageRoot(SAMPLE_PACKAGE);
    files.AddSearchPath(folder_);
    files.AddSearchPath("ui");  // fonts
    files.SetWritablePath(folder_);
    Settings::Get().Open(folder_ + "settings.db");

    OpenWindow(frame);
    Display::Get().SetDesignResolution(design);
    root_ = Scene::Create();
    Stage::Get().Start();
    Stage::Get().Show(root_);
    Step(0);
}

HeadlessStage::~HeadlessStage() {
    Stage::Get().Clear();
    root_ = nullptr;
    ArmatureCache::Get().Clear();  // the next stage may be on another package
    SheetCache::Get().Clear();
    TextureCache::Main().Clear();
    AutoreleasePool::Drain();
    Settings::Get().Close();
    Files::Get().ClearSearchPaths();
    Clock::Release();
    // Taken off only after the clearing, so a check that fails there still counts, and may even be
    // an expected one, as those are judged below.
    Log::SetSink(nullptr);
    for (const Expected& check : expected_)
        EXPECT_TRUE(check.came) << "no check failed with: " << check.text;
    // With an error code, a folder that cannot be removed does not throw out of the destructor.
    std::error_code error;
    std::filesystem::remove_all(folder_, error);
}

void HeadlessStage::OpenWindow(Size frame) {
    const Window* window = Window::Current();
    // Tests of the same frame size share one window, as long as its GL context is alive.
    if (window && window->frame_size() == frame && Renderer::Get().has_context()) return;
    Window::SetHeadless(frame);
    if (!Window::Create("test", {0, 0, frame.width, frame.height})) ADD_FAILURE() << "no GL context";
}

void HeadlessStage::Step(float delta) {
    // The clock goes first, so that whatever runs in the frame already sees its time.
    Clock::Advance(delta);
    Stage::Get().Step(delta);
}

void HeadlessStage::Run(float seconds) {
    // 1.5 seconds make 90 frames. Rounding keeps a product just below a whole number from losing
    // its last frame; less than half a frame gives none.
    for (long frames = std::lround(seconds * 60); frames > 0; --frames)
        Step();
}

void HeadlessStage::Touch(TouchPhase phase, Vec2 world, int id) {
    Stage::Get().InjectTouch(phase, world, id);
}

// Press and release come with no frame between them, whereas Tap gives each phase a frame of its
// own.
void HeadlessStage::Key(int key) {
    Stage::Get().InjectKey(key, true);
    Stage::Get().InjectKey(key, false);
}

void HeadlessStage::Tap(Vec2 world) {
    for (const TouchPhase phase : {TouchPhase::kBegan, TouchPhase::kEnded}) {
        Touch(phase, world);
        Step();
    }
}

// Must be called before the check fails. A part of the message or of the place is enough.
void HeadlessStage::ExpectFailedCheck(std::string text) {
    expected_.push_back({std::move(text)});
}

bool HeadlessStage::Logged(const std::string& text) const {
    for (const std::string& line : log_)
        if (line.find(text) != line.npos) return true;
    return false;
}

// A failed check is one line that tells its place, after one with its message when it has one.
void HeadlessStage::Hear(const std::string& tag, const std::string& text) {
    log_.push_back(tag + ": " + text);
    if (tag != kAssertTag) return;
    // Held back until the line with the place comes, so that both are compared and reported as one
    // text.
    if (text.starts_with("Assert failed: ")) {
        message_ = text + "\n";
        return;
    }
    // Emptied at once, or the next check without a message would inherit this one.
    const std::string check = std::exchange(message_, "") + text;
    for (Expected& expected : expected_) {
        if (check.find(expected.text) == check.npos) continue;
        // The entry stays in the list, so one announcement also covers a check that fails again.
        expected.came = true;
        return;
    }
    ADD_FAILURE() << check;
}

Color4 HeadlessStage::Pixel(Vec2 world) const {
    if (!Renderer::Get().has_context()) Renderer::Get().RestoreContext();
    Stage::Get().Draw();
    const Retained<Image> screen = Renderer::Get().ReadScreen();
    const Vec2 place = Display::Get().ToWindow(world);
    // Floor, not a plain cast: -0.3 must become -1 and be refused, where a cast would make it 0.
    const int x = static_cast<int>(std::floor(place.x)), y = static_cast<int>(std::floor(place.y));
    if (x < 0 || y < 0 || x >= screen->width() || y >= screen->height()) {
        ADD_FAILURE() << "outside the screen: " << world.x << ", " << world.y;
        return {};
    }
    // Four bytes a pixel, row after row: in a picture 100 wide, x 2 and y 1 begin at byte 408. The
    // size_t keeps the product from overflowing an int.
    const uint8_t* pixel = screen->pixels() + 4 * (size_t{1} * y * screen->width() + x);
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

void HeadlessStage::SavePicture(const std::string& path) const {
    Stage::Get().Draw();
    const Retained<Image> screen = Renderer::Get().ReadScreen();
    // Relative to the working folder of the process, not to the temporary one.
    EXPECT_TRUE(screen->Save(std::filesystem::absolute(path)));
}

// Each channel is judged by itself, alpha too: with a tolerance of 2, 100 matches 102 but not 103.
bool Near(Color4 a, Color4 b, int tolerance) {
    return std::abs(a.r - b.r) <= tolerance && std::abs(a.g - b.g) <= tolerance &&
           std::abs(a.b - b.b) <= tolerance && std::abs(a.a - b.a) <= tolerance;
}

// GoogleTest finds this through the namespace of Color4, so it must stand in engine. As int the
// channels print as numbers, not letters.
void engine::PrintTo(const Color4& color, std::ostream* stream) {
    *stream << "(" << int{color.r} << ", " << int{color.g} << ", " << int{color.b} << ", " << int{color.a}
            << ")";
}
