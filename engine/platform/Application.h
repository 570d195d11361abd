#pragma once
#include <cstdint>

namespace engine {

struct ContextAttributes {
    int red = 8, green = 8, blue = 8, alpha = 8, depth = 24, stencil = 8;
};

// The game's one application object: constructing it registers it.
class Application {
public:
    Application();
    virtual ~Application();
    Application(const Application&) = delete;
    static Application* Current();

    virtual ContextAttributes context_attributes() const { return {}; }  // asked for by the window
    virtual bool OnLaunch() = 0;      // false: no scene runs, the loop ends
    virtual void OnBackground() = 0;  // stop and start the frame loop themselves
    virtual void OnForeground() = 0;

    // Run frames until the window closes or Quit is called, and give the process's exit code.
    int Run() { return OnLaunch() ? RunFrames() : 1; }
    int RunFrames();  // of a launched game
    void Quit(int exit_code = 0);
    bool quitting() const { return quit_; }

    // Asked for on the command line; the game says what it means.
    bool debug() const { return debug_; }
    void set_debug(bool debug) { debug_ = debug; }

    // What covers the game. It rests while anything does.
    enum Cover { kSystem = 1, kDialog = 2 };
    // Calls the handler when that is news to the game.
    void SetInBackground(bool in_background, Cover cover = kSystem);

private:
    void NoticeSleep();

    bool quit_ = false, debug_ = false;
    int covers_ = 0, exit_code_ = 0;
    int64_t awake_at_ = 0;  // wall clock, in milliseconds
};

// The two-letter code of the system's language as a number: en 0, zh 1, fr 2, ... bg 18; unknown is 0.
int SystemLanguage();
void SetSystemLanguage(const char* two_letters);  // instead of the environment's

}  // namespace engine
