/*
 * Hooks one object into the engine's scheduler; its callback ticks the state machines, then the
 * platform service. Start makes the object and Stop destroys it, so the two must alternate: a
 * second Start in a row, or a Stop with nothing started, fails its check and returns.
 */
#include "Shared/FSM/GlobalSchedule.h"

#include <utility>

#include "engine/base/Check.h"
#include "engine/scene/Scheduler.h"
#include "Shared/FSM/FsmScheduler.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

constexpr char kUpdate[] = "globalUpdate";

}  // namespace

GlobalSchedule* GlobalSchedule::p_schedule_instance_ = nullptr;

void GlobalSchedule::Start(float interval, float delay) {
    if (!GAME_CHECK(!p_schedule_instance_, "p_schedule_instance_ is null !")) return;
    p_schedule_instance_ = new GlobalSchedule;
    engine::Scheduler::Get().Schedule(p_schedule_instance_, kUpdate,
                                      engine::Bind(p_schedule_instance_, &GlobalSchedule::globalUpdate),
                                      {.interval = interval, .delay = delay});
}

void GlobalSchedule::Stop() {
    if (!GAME_CHECK(p_schedule_instance_, "p_schedule_instance_ is null !")) return;
    // Before the delete, because the scheduled callback is bound to the instance.
    engine::Scheduler::Get().Unschedule(p_schedule_instance_, kUpdate);
    delete std::exchange(p_schedule_instance_, nullptr);
}

void GlobalSchedule::globalUpdate(float dt) {
    FsmScheduler::SharedFsmScheduler()->Tick(dt);
    Common::SharedPlatform()->Tick(dt);
}
