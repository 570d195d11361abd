#pragma once
#include <memory>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/platform/Application.h"

namespace engine {

// The window with its GL context and input. Headless it is the same thing without a display.
class Window {
public:
    static Window* Current();  // null when there is none
    // Made from a title, a rectangle and a zoom; becomes the current one. Null when it can't be made.
    static Window* Create(const std::string& title, Rect frame, float zoom = 1);
    static void Close();  // the current one

    // For the next Create: no display; any frame size.
    static void SetHeadless(Size frame);
    static void SetContextAttributes(const ContextAttributes& attributes);

    ~Window();
    void MakeCurrent();  // after somebody else took the GL context
    void PollEvents();   // real input into the stage; keyboard and sensor as the game wishes
    void Present();
    Size frame_size() const;
    bool closing() const { return closing_; }
    bool headless() const { return headless_; }

private:
    Window() = default;

    struct Handles;
    std::unique_ptr<Handles> handles_;
    bool closing_ = false, headless_ = false;
};

}  // namespace engine
