#pragma once
#include <functional>

namespace engine {
class Ref;
}

// A later step of a view: an action of the running screen that is dropped with that screen, and skipped once
// its owner is gone. 0 seconds is the next frame.
void RunLater(engine::Ref* owner, float seconds, std::function<void()> step);
