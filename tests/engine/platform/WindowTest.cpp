/*
 * Feeds mouse events through the SDL queue and reads in a diary which touches a listener hears.
 * Each event is polled and the stage stepped before the next is sent, so they arrive one by one.
 */
#include "engine/platform/Window.h"

#include <gtest/gtest.h>
#include <SDL.h>

#include <string>

#include "engine/base/Log.h"
#include "engine/scene/Events.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

TEST(Window, AMouseIsAFingerWhileItsButtonIsDown) {
    HeadlessStage stage;
    std::string diary;
    const auto note = [&](const char* what, const Touch& touch) {
        diary += Format("%s %g %g, ", what, touch.location.x, touch.location.y);
    };
    TouchListener* listener = TouchListener::Create();
    // The comma returns true after the note. That claims the touch, which the listener needs to
    // hear of its moves and its end.
    listener->on_began = [&](const Touch& touch) { return note("began", touch), true; };
    listener->on_moved = [&](const Touch& touch) { note("moved", touch); };
    listener->on_ended = [&](const Touch& touch) { note("ended", touch); };
    Events::Get().Add(listener, stage.root());

    const struct {
        SDL_EventType type;
        int x, y;  // from the top left
    } steps[] = {{SDL_MOUSEMOTION, 10, 10},
                 {SDL_MOUSEBUTTONDOWN, 100, 60},
                 {SDL_MOUSEMOTION, 130, 70},
                 {SDL_MOUSEBUTTONUP, 140, 80},
                 {SDL_MOUSEMOTION, 150, 90}};
    for (const auto& [type, x, y] : steps) {
        SDL_Event event{type};
        if (type == SDL_MOUSEMOTION) {
            event.motion.x = x;
            event.motion.y = y;
        } else {
            event.button.button = SDL_BUTTON_LEFT;
            event.button.x = x;
            event.button.y = y;
        }
        SDL_PushEvent(&event);
        Window::Current()->PollEvents();
        stage.Step();
    }
    // Events count y down from the top and touches up from the bottom: 960 - 60 = 900. The motions
    // before the press and after the release leave no trace.
    EXPECT_EQ(diary, "began 100 900, moved 130 890, ended 140 880, ");
}
