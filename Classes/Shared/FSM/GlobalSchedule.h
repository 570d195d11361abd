#pragma once
#include "engine/base/Ref.h"

// The game's one heartbeat: every frame it moves the state machines, then the pacing of the ads.
class GlobalSchedule : public engine::Ref {
public:
    static void Start(float interval, float delay);  // seconds; 0 and 0 is every frame from the next one on
    static void Stop();

private:
    void globalUpdate(float dt);

    static GlobalSchedule* p_schedule_instance_;
};
