/*
 * Keeps timers in the order of their scheduling and runs those that are due once a frame. Ending a
 * timer only marks it dead; Step removes it after the calls, so a call may schedule, replace or
 * end timers, its own included. Each timer holds its target weakly and is dropped once the target
 * is gone.
 */
#include "engine/scene/Scheduler.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/KeepAlive.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"

namespace engine {

Scheduler& Scheduler::Get() {
    // Never deleted, so it stays usable while other static objects are destroyed at exit.
    static auto& scheduler = *new Scheduler;
    return scheduler;
}

void Scheduler::Schedule(Ref* target, const std::string& name, std::function<void(float)> call,
                         Timing timing) {
    if (!GAME_CHECK(target && call)) return;
    Unschedule(target, name);
    const auto timer = std::make_shared<Timer>();
    timer->target = target;
    timer->node = dynamic_cast<Node*>(target);
    timer->name = name;
    timer->call = std::move(call);
    timer->timing = timing;
    timer->frame = Stage::Get().frame();
    // Without a delay or an interval the wait is 0, and the timer fires on each frame after the
    // one that scheduled it.
    timer->wait = timing.delay > 0 ? timing.delay : timing.interval;
    timers_.push_back(timer);
}

// Dead timers are passed over, because a replaced one stays in the list under the same name until
// the end of a step.
Scheduler::Timer* Scheduler::Find(Ref* target, const std::string& name) const {
    for (const auto& timer : timers_)
        if (!timer->dead && timer->target.get() == target && timer->name == name) return timer.get();
    return nullptr;
}

void Scheduler::Unschedule(Ref* target, const std::string& name) {
    if (Timer* timer = target ? Find(target, name) : nullptr) timer->dead = true;
}

void Scheduler::UnscheduleAll(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target.get() == target) timer->dead = true;
}

bool Scheduler::IsScheduled(Ref* target, const std::string& name) const {
    return target && Find(target, name);
}

// A paused timer gathers no time, and Resume goes on from what it had gathered before.
void Scheduler::Pause(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target.get() == target) timer->timing.paused = true;
}

void Scheduler::Resume(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target.get() == target) timer->timing.paused = false;
}

void Scheduler::Step(float delta) {
    const uint64_t frame = Stage::Get().frame();
    // A copy, since calls may change the list. The dead flag is still read for each timer, so one
    // ended by an earlier call in this step doesn't fire.
    const auto present = timers_;
    for (const auto& timer : present) {
        const KeepAlive target(timer->target);
        if (!target.get() || timer->dead || timer->timing.paused || timer->frame >= frame) continue;
        if (timer->node && !timer->node->on_stage()) continue;
        timer->elapsed += delta;
        if (timer->elapsed < timer->wait) continue;

        const auto elapsed = static_cast<float>(timer->elapsed);
        // All state is settled before the call, which may end or replace this timer. Time beyond
        // the wait isn't carried over: with an interval of 0.5 s and 0.52 s elapsed, the call gets
        // 0.52 and the next wait starts from 0.
        timer->elapsed = 0;
        timer->wait = timer->timing.interval;
        // Tested before the count goes down: a repeat of 2 fires three times, at 2, 1 and 0. A
        // negative count is left alone and never ends.
        if (timer->timing.repeat == 0) timer->dead = true;
        if (timer->timing.repeat > 0) --timer->timing.repeat;
        timer->call(elapsed);
    }
    const auto first_ended = std::stable_partition(
        timers_.begin(), timers_.end(), [](const auto& timer) { return !timer->dead && timer->target; });
    // Let go last: what an ended call holds may schedule in its turn.
    const std::vector<std::shared_ptr<Timer>> ended(first_ended, timers_.end());
    timers_.erase(first_ended, timers_.end());
}

}  // namespace engine
