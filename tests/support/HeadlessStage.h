#pragma once
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/Retained.h"
#include "engine/scene/Events.h"
#include "engine/scene/Scene.h"

// The real engine without a window, silent, with an empty scene on the stage, a clock that only Step moves, a
// fixed seed and settings of its own. A failed check that was not expected fails the test.
class HeadlessStage {
public:
    explicit HeadlessStage(engine::Size frame = {640, 960}) : HeadlessStage(frame, frame) {}
    HeadlessStage(engine::Size frame, engine::Size design);
    ~HeadlessStage();
    HeadlessStage(const HeadlessStage&) = delete;

    engine::Scene* root() const { return root_; }
    void Step(float delta = 1.0f / 60);
    void Run(float seconds);  // in frames of 1/60 s

    // Served in the next frame, as real input is.
    void Touch(engine::TouchPhase phase, engine::Vec2 world, int id = 0);
    void Key(int key);             // pressed and released
    void Tap(engine::Vec2 world);  // down and up, with a frame each

    // From now on a failed check whose lines hold the text is right, and one must come.
    void ExpectFailedCheck(std::string text);
    bool Logged(const std::string& text) const;  // some line that was logged so far holds it

    // The picture of this moment.
    engine::Color4 Pixel(engine::Vec2 world) const;
    void SavePicture(const std::string& path) const;

    // A new temporary folder, "/" at its end. Files are found in it after those of the sample package, and
    // the game writes there.
    const std::string& folder() const { return folder_; }

private:
    struct Expected {
        std::string text;
        bool came = false;
    };

    void OpenWindow(engine::Size frame);
    void Hear(const std::string& tag, const std::string& text);

    engine::Retained<engine::Scene> root_;
    std::string folder_, message_;
    std::vector<std::string> log_;
    std::vector<Expected> expected_;
};

// Every channel within the tolerance.
bool Near(engine::Color4 a, engine::Color4 b, int tolerance = 3);

namespace engine {
void PrintTo(const Color4& color, std::ostream* stream);
}  // namespace engine
