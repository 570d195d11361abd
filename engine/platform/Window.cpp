/*
 * Owns the one SDL window with its GL ES context and passes SDL's events on to the stage. Create
 * closes the window before it, builds the SDL objects and hands them to a Window, whose
 * constructor reports the frame size and restores the renderer's context. PollEvents first brings
 * text input and the accelerometer in line with what the game wants, then turns mouse, fingers,
 * keys and sensor readings into stage input. SetHeadless has to come before Create, because the
 * video driver is picked when SDL's video starts.
 */
#include "engine/platform/Window.h"

#include <SDL.h>

#include <algorithm>
#include <map>
#include <optional>

#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Application.h"
#include "engine/scene/Events.h"
#include "engine/scene/Stage.h"

namespace engine {

// Owns the SDL objects; any of them may still be null when Create gives up halfway.
struct Window::Handles {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    SDL_Sensor* accelerometer = nullptr;
    std::map<SDL_FingerID, int> fingers;  // the system's ids to small ones; the mouse is no finger
    bool mouse_down = false;

    // Runs after the body of ~Window, so the renderer lets go while the context still exists. The
    // context goes before the window it was made for.
    ~Handles() {
        if (accelerometer) SDL_SensorClose(accelerometer);
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
    }
};

namespace {

// A value both switches to headless and gives the size; there is no separate flag.
std::optional<Size>& HeadlessFrame() {
    static std::optional<Size> frame;
    return frame;
}

// The holder is allocated and never freed, so no destructor closes the window while the process's
// statics are torn down; Close has to do it before.
std::unique_ptr<Window>& CurrentWindow() {
    static auto& window = *new std::unique_ptr<Window>;
    return window;
}

// Without one the library falls back on a driver that shows nothing.
bool HasDisplay() {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    return driver != "offscreen" && driver != "dummy" && driver != "evdev";
}

// SDL reads these when it makes a window and its context, so they are set after video has started
// and before SDL_CreateWindow. Without an application the defaults of ContextAttributes apply.
void SetContextAttributes() {
    const Application* application = Application::Current();
    const ContextAttributes wanted = application ? application->context_attributes() : ContextAttributes{};
    const std::pair<SDL_GLattr, int> attributes[] = {
        {SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES},
        {SDL_GL_CONTEXT_MAJOR_VERSION, 2},
        {SDL_GL_CONTEXT_MINOR_VERSION, 0},
        {SDL_GL_RED_SIZE, wanted.red},
        {SDL_GL_GREEN_SIZE, wanted.green},
        {SDL_GL_BLUE_SIZE, wanted.blue},
        {SDL_GL_ALPHA_SIZE, wanted.alpha},
        {SDL_GL_DEPTH_SIZE, wanted.depth},
        {SDL_GL_STENCIL_SIZE, wanted.stencil},
    };
    for (const auto& [attribute, value] : attributes)
        SDL_GL_SetAttribute(attribute, value);
}

// Escape and the phone's back key become one code; every other key keeps SDL's number.
int KeyCode(SDL_Keycode key) {
    return key == SDLK_ESCAPE || key == SDLK_AC_BACK ? kKeyBack : key;
}

// What the keys mean while a text field has the keyboard; the letters come as text events. A dialog must tell
// Enter from the game's end, which ends its text too.
void TypeKey(SDL_Keycode key) {
    Stage& stage = Stage::Get();
    const bool enters = key == SDLK_RETURN || key == SDLK_KP_ENTER;
    // Backspace sends no text event, so it is put in as a character.
    if (key == SDLK_BACKSPACE) stage.InjectText("\b");
    if (enters && stage.overlay()) return stage.InjectText("\n");
    // Without an overlay Enter ends the text, just as Escape and back do.
    if (enters || KeyCode(key) == kKeyBack) stage.InjectTextEnd();
}

// Counts up from 0 until no finger holds the number: with 0 and 2 taken it gives 1, with no finger
// down 0.
int SmallestFreeId(const std::map<SDL_FingerID, int>& fingers) {
    int id = 0;
    while (
        std::any_of(fingers.begin(), fingers.end(), [&](const auto& finger) { return finger.second == id; }))
        ++id;
    return id;
}

}  // namespace

Window* Window::Current() {
    return CurrentWindow().get();
}

void Window::SetHeadless(Size frame) {
    HeadlessFrame() = frame;
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
}

Window* Window::Create(const std::string& title, Rect frame, float zoom) {
    // Comes first, so after a failure below there is no current window, not the former one.
    Close();
    const bool headless = HeadlessFrame().has_value();
    // Headless, the caller's frame and zoom don't count. Otherwise 540 by 810 at zoom 0.5 asks for
    // 270 by 405.
    const Size size = headless ? *HeadlessFrame() : Size{frame.width, frame.height} * zoom;
    // SDL would otherwise make mouse events out of touches and touches out of the mouse, and one
    // press could reach the stage twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");  // without a driver the other way ends the process
    auto handles = std::make_unique<Handles>();
    if (!headless && !HasDisplay()) {
        Log::Write(LogLevel::kError, "window", "there is no display: --headless and --walk run without one");
        return nullptr;
    }
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
        SetContextAttributes();
        // Held once more than the windows do, the driver isn't loaded anew for each of them.
        [[maybe_unused]] static const int kept = SDL_GL_LoadLibrary(nullptr);
        const int place = headless ? 0 : static_cast<int>(SDL_WINDOWPOS_CENTERED);
        handles->window =
            SDL_CreateWindow(title.c_str(), place, place, static_cast<int>(size.width),
                             static_cast<int>(size.height), SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE);
        if (handles->window) handles->context = SDL_GL_CreateContext(handles->window);
    }
    // Also reached when video or the window failed, since the context is still null then. The
    // error is read before handles goes out of scope and frees what was made.
    if (!handles->context) {
        Log::Write(LogLevel::kError, "window", std::string("no driver draws here: ") + SDL_GetError());
        return nullptr;
    }
    CurrentWindow().reset(new Window(std::move(handles)));
    return Current();
}

void Window::Close() {
    CurrentWindow().reset();
}

Window::Window(std::unique_ptr<Handles> handles)
    : handles_(std::move(handles)), headless_(HeadlessFrame().has_value()) {
    SDL_GL_SetSwapInterval(headless_ ? 0 : 1);
    // SDL may start with text input switched on; FollowWishes turns it on again once the stage has
    // a receiver.
    SDL_StopTextInput();
    int width = 0, height = 0;
    // Asked for in pixels, as the drawable may differ from the size that Create requested.
    SDL_GL_GetDrawableSize(handles_->window, &width, &height);
    frame_size_ = {static_cast<float>(width), static_cast<float>(height)};
    Display::Get().SetFrameSize(frame_size_);
    Renderer::Get().SetWaitsForFrames(headless_);
    Renderer::Get().RestoreContext();
}

Window::~Window() {
    Renderer::Get().LoseContext();
}

void Window::MakeCurrent() {
    SDL_GL_MakeCurrent(handles_->window, handles_->context);
}

void Window::Present() {
    if (headless_)
        Renderer::Get().Finish();  // a swap without a display lets the driver's work and memory pile up
    SDL_GL_SwapWindow(handles_->window);
}

// Asks SDL rather than headless_, because the driver may have refused the interval that the
// constructor wanted.
bool Window::waits_for_display() const {
    return SDL_GL_GetSwapInterval() != 0;
}

void Window::FollowWishes() {
    const bool types = Stage::Get().text_receiver();
    // Switched only on a difference, as this runs at every PollEvents.
    if (types != (SDL_IsTextInputActive() == SDL_TRUE)) types ? SDL_StartTextInput() : SDL_StopTextInput();

    // A reference to the field, so opening and closing below also record the state that the next
    // call compares with the wish.
    SDL_Sensor*& sensor = handles_->accelerometer;
    if (Events::Get().accelerometer_enabled() == (sensor != nullptr)) return;
    // SDL counts each start of a subsystem, so one that already runs isn't started again below.
    if (sensor) {
        SDL_SensorClose(sensor);
        sensor = nullptr;
    } else if (SDL_WasInit(SDL_INIT_SENSOR) || SDL_InitSubSystem(SDL_INIT_SENSOR) == 0) {
        // Takes the first accelerometer that opens. When none does, the field stays null and the
        // next poll tries again.
        for (int i = 0; i < SDL_NumSensors() && !sensor; ++i)
            if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL) sensor = SDL_SensorOpen(i);
    }
}

void Window::PollEvents() {
    FollowWishes();
    Stage& stage = Stage::Get();
    // Takes pixels of the frame; the stage gets world coordinates.
    const auto touch = [&](TouchPhase phase, float x, float y, int id) {
        stage.InjectTouch(phase, Display::Get().ToWorld({x, y}), id);
    };
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            case SDL_QUIT:
                // Only noted: the window lives on until Close or the next Create.
                closing_ = true;
                break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
                    frame_size_ = {static_cast<float>(event.window.data1),
                                   static_cast<float>(event.window.data2)};
                    Display::Get().SetFrameSize(frame_size_);
                } else if (Application* application = Application::Current()) {
                    if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) application->SetInBackground(true);
                    if (event.window.event == SDL_WINDOWEVENT_RESTORED) application->SetInBackground(false);
                }
                break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
                if (event.button.button != SDL_BUTTON_LEFT) break;
                // Remembered so that mouse movement counts as a touch only between press and
                // release.
                handles_->mouse_down = event.type == SDL_MOUSEBUTTONDOWN;
                touch(handles_->mouse_down ? TouchPhase::kBegan : TouchPhase::kEnded, event.button.x,
                      event.button.y, 0);
                break;
            case SDL_MOUSEMOTION:
                if (handles_->mouse_down) touch(TouchPhase::kMoved, event.motion.x, event.motion.y, 0);
                break;
            case SDL_FINGERDOWN:
            case SDL_FINGERMOTION:
            case SDL_FINGERUP: {
                // A known finger keeps its number, because try_emplace then ignores the new one. A
                // move or release without a press before it gets a number too.
                auto& fingers = handles_->fingers;
                const auto finger =
                    fingers.try_emplace(event.tfinger.fingerId, SmallestFreeId(fingers)).first;
                // SDL gives a finger's place as a share of the window: 0.5 across a frame 540 wide
                // is 270 pixels.
                touch(event.type == SDL_FINGERDOWN ? TouchPhase::kBegan
                      : event.type == SDL_FINGERUP ? TouchPhase::kEnded
                                                   : TouchPhase::kMoved,
                      event.tfinger.x * frame_size_.width, event.tfinger.y * frame_size_.height,
                      finger->second);
                // Only after the touch was sent, which still reads the number; from here on the
                // next finger can have it.
                if (event.type == SDL_FINGERUP) fingers.erase(finger);
                break;
            }
            case SDL_KEYDOWN:
            case SDL_KEYUP:
                // A dialog's back key is its own, also while it is typed into.
                if (stage.text_receiver() &&
                    !(stage.overlay() && KeyCode(event.key.keysym.sym) == kKeyBack)) {
                    // Releases are dropped here while repeats go through, so a held backspace
                    // keeps sending.
                    if (event.type == SDL_KEYDOWN) TypeKey(event.key.keysym.sym);
                } else if (!event.key.repeat) {
                    // A held key arrives once as pressed, without the system's repeats.
                    stage.InjectKey(KeyCode(event.key.keysym.sym), event.type == SDL_KEYDOWN);
                }
                break;
            case SDL_TEXTINPUT:
                stage.InjectText(event.text.text);
                break;
            case SDL_SENSORUPDATE: {
                const float* data = event.sensor.data;
                // Metres per second squared become multiples of gravity, 9.80665 giving 1, and
                // milliseconds become seconds, 1500 giving 1.5.
                const double g = SDL_STANDARD_GRAVITY;
                stage.InjectAcceleration(
                    {data[0] / g, data[1] / g, data[2] / g, event.sensor.timestamp / 1000.0});
                break;
            }
        }
    }
}

}  // namespace engine
