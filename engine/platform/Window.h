#pragma once
#include <memory>
#include <string>

#include "engine/base/Geometry.h"

namespace engine {

// The window with its GL context and input. Headless it is the same thing without a display.
class Window {
public:
    static Window* Current();  // null when there is none
    // Made from a title, a rectangle and a zoom; becomes the current one. The context has the attributes that
    // the application asks for. Null, with a log line, when it can't be made.
    static Window* Create(const std::string& title, Rect frame, float zoom = 1);
    static void Close();  // the current one

    // For every later Create: no display, no sound, and this frame size.
    static void SetHeadless(Size frame);

    ~Window();
    void MakeCurrent();  // after somebody else took the GL context
    void PollEvents();   // real input into the stage; keyboard and sensor as the game wishes
    void Present();
    bool waits_for_display() const;  // Present does, until the screen takes the picture
    Size frame_size() const { return frame_size_; }
    bool closing() const { return closing_; }
    bool headless() const { return headless_; }

private:
    struct Handles;

    explicit Window(std::unique_ptr<Handles> handles);
    void FollowWishes();

    std::unique_ptr<Handles> handles_;
    Size frame_size_;  // pixels
    bool closing_ = false, headless_ = false;
};

}  // namespace engine
