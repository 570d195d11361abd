#pragma once
#include <functional>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/scene/Events.h"
#include "engine/scene/Node.h"
#include "Implementary/Screen/ScreenTypes.h"

// Plays the launched game as a child does, by touches, typing and the back key, frame by frame. The clock
// stands and moves with the frames.
class ScriptedPlayer {
public:
    // Pictures go into the folder, "" takes none. Longer frames, in seconds, are those of a slow phone.
    explicit ScriptedPlayer(std::string picture_folder = "", float frame = 1.0f / 60);

    // What she sees. Names are those of a node and of some above it: "Panel_setting/Image_close".
    static engine::Node* Find(EViewId view, const std::string& names);
    static engine::Node* Find(engine::Node* root, const std::string& names);
    static bool IsShown(EViewId view, const std::string& names);
    static std::string Read(EViewId view, const std::string& names);  // "" for what is no label
    static EGameScreenID screen();
    static engine::Vec2 Middle(const engine::Node* node);  // in the world
    static bool IsOnScreen(engine::Vec2 world);
    static bool IsHandShown();

    void Step();
    void Run(float seconds);
    bool WaitUntil(const std::function<bool()>& condition, float seconds = 30);
    bool WaitForScreen(EGameScreenID id);  // until it is there and takes touches
    float frame() const { return frame_; }
    void set_after_frame(std::function<void()> look) { after_frame_ = std::move(look); }
    bool is_finger_down() const { return is_finger_down_; }  // in the middle of a touch or a drag

    // False when a player could not touch it now. What lies further along in a scroller is dragged into
    // sight.
    bool Touch(engine::Node* node);
    bool Touch(EViewId view, const std::string& names) { return Touch(Find(view, names)); }
    // Again and again, until it has had its effect.
    bool TouchUntil(EViewId view, const std::string& names, const std::function<bool()>& effect);
    void TouchAt(engine::Vec2 world);
    void Drag(engine::Vec2 from, engine::Vec2 to);
    void PressBack();
    // Replaces the text of the field that was just touched, and presses Enter. False without a keyboard.
    bool Type(const std::string& text);
    bool FollowHand();            // touches where a tutorial points; false when none does
    void GoAway(double seconds);  // the game lies in the background meanwhile

    void SavePicture(const std::string& name);

private:
    bool BringIntoSight(engine::Node* node);
    void MoveFinger(engine::TouchPhase phase, engine::Vec2 world);  // takes a frame

    std::string picture_folder_;
    float frame_;
    int pictures_ = 0;
    std::function<void()> after_frame_;
    bool is_finger_down_ = false;
};
