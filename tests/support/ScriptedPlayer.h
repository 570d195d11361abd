#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include "Implementary/Screen/ScreenTypes.h"

// Plays the launched game as a child does, by touches and the back key, frame by frame. The clock stands and
// moves with the frames.
class ScriptedPlayer {
public:
    // Pictures go into the folder, "" takes none. Longer frames, in seconds, are those of a slow phone.
    explicit ScriptedPlayer(std::string picture_folder = "", float frame = 1.0f / 60)
        : picture_folder_(std::move(picture_folder)), frame_(frame) {
        engine::Stage::Get().DrawOnlyEvery(10);
    }

    // Puts a ready-made save of the package in place of the player's own; before the first load reads it.
    static void UseSave(const std::string& name);

    void Step();
    void Run(float seconds);
    bool WaitUntil(const std::function<bool()>& condition, float seconds = 30);
    bool WaitForScreen(EGameScreenID id);  // until it is there and takes touches

    // The names of a node and of those above it, as many as it takes: "Panel_setting/Image_close".
    static engine::Node* Find(EViewId view, const std::string& names);
    // False when a player could not touch it now. What lies further along in a scroller is dragged into
    // sight.
    bool Touch(EViewId view, const std::string& names);
    // Again and again, until it has had its effect.
    bool TouchUntil(EViewId view, const std::string& names, const std::function<bool()>& effect);
    void TouchAt(engine::Vec2 world);
    void Drag(engine::Vec2 from, engine::Vec2 to);
    void PressBack();

    // Touches, drags and the back key at random, the same for the same seed.
    void PlayAtRandom(unsigned seed, float seconds);

    void SavePicture(const std::string& name);

private:
    bool BringIntoSight(engine::Node* node);

    std::string picture_folder_;
    float frame_;
    int pictures_ = 0;
};
