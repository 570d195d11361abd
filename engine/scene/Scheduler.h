#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Bind.h"
#include "engine/base/Ref.h"
#include "engine/base/Weak.h"

namespace engine {

// Timed calls. Targets are not kept alive; their death ends their calls.
class Scheduler {
public:
    static Scheduler& Get();
    static constexpr int kForever = -1;

    struct Timing {
        float interval = 0;     // seconds; 0 is every frame, with the frame's delta
        int repeat = kForever;  // further calls after the first
        float delay = 0;        // 0 is from the next frame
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

private:
    struct Timer {
        Weak<Ref> target;
        std::string name;
        std::function<void(float)> call;
        Timing timing;
        float elapsed = 0;
        uint64_t first_frame = 0;  // not due before it
        bool dead = false;
    };

    std::vector<std::shared_ptr<Timer>> timers_;
    uint64_t frame_ = 0;
};

}  // namespace engine
