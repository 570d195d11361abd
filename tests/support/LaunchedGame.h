#pragma once
#include <cstdlib>
#include <memory>
#include <string>

#include "autoplay/ScriptedPlayer.h"
#include "tests/support/HeadlessStage.h"

class AppDelegate;

// The real game from its launch on, with the desktop's activity, which accepts everything, and a player.
// With CORVANEL_PICTURES=FOLDER her pictures are saved; CORVANEL_SIZE=720x1600 chooses another screen.
class LaunchedGame : public HeadlessStage {
public:
    explicit LaunchedGame(const std::string& save = "fresh", bool debug = false, float frame = 1.0f / 20,
                          const char* other_package = nullptr);
    ~LaunchedGame();

    // Ends the game where it is and launches it again: only what is stored lives on.
    void Restart();

    ScriptedPlayer player;

private:
    void Launch();
    void End();

    std::unique_ptr<AppDelegate> app_;
    bool debug_;
};

// For tests that look at no picture: several times quicker. Asking for a pixel brings the pictures back.
class BlindGame : public LaunchedGame {
public:
    explicit BlindGame(const std::string& save = "fresh", bool debug = false, float frame = 1.0f / 20,
                       const char* other_package = nullptr);
};

// Games that are launched while it lives have a screen of that size.
struct ScreenOf {
    explicit ScreenOf(const char* size) { setenv("CORVANEL_SIZE", size, true); }
    ~ScreenOf() { unsetenv("CORVANEL_SIZE"); }
    ScreenOf(const ScreenOf&) = delete;
};
