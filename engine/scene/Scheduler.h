#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Bind.h"
#include "engine/base/Ref.h"
#include "engine/base/Weak.h"

namespace engine {

class Node;

// Timed calls. Targets are not kept alive; their death ends their calls.
class Scheduler {
public:
    static Scheduler& Get();
    static constexpr int kForever = -1;

    struct Timing {
        float interval = 0;     // seconds; 0 is every frame, with the frame's delta
        int repeat = kForever;  // further calls after the first
        float delay = 0;        // before the first call; 0 is after one interval, or from the next frame
        bool paused = false;
    };

    // The same target and name again starts the call anew.
    void Schedule(Ref* target, const std::string& name, std::function<void(float)> call, Timing timing);
    void Schedule(Ref* target, const std::string& name, std::function<void(float)> call) {
        Schedule(target, name, std::move(call), Timing{});
    }
    void Unschedule(Ref* target, const std::string& name);
    void UnscheduleAll(Ref* target);
    bool IsScheduled(Ref* target, const std::string& name) const;
    void Pause(Ref* target);
    void Resume(Ref* target);

    // One frame, in the order in which the calls were scheduled. Targets that are nodes wait off the stage.
    void Step(float delta);
    void Clear() { const auto ended = std::exchange(timers_, {}); }

private:
    struct Timer {
        Weak<Ref> target;
        Node* node = nullptr;  // the target when it is one
        std::string name;
        std::function<void(float)> call;
        Timing timing;
        uint64_t frame = 0;  // that scheduled it
        double elapsed = 0;  // since the last call
        float wait = 0;      // until the next one
        bool dead = false;
    };

    Timer* Find(Ref* target, const std::string& name) const;

    std::vector<std::shared_ptr<Timer>> timers_;
};

}  // namespace engine
