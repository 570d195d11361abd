/*
 * Steps the game frame by frame and times the work of this thread, leaving out the driver's
 * drawing. TimeFrame raises a flag around a single step, and the replacements of glClear and
 * glDrawElements below return without calling the driver while it is up. Run and SlowestAfterTouch
 * both draw one uncounted frame first, then gather the times of those that follow.
 */
#include "tests/bench/FrameTimer.h"

#include <dlfcn.h>
#include <GLES2/gl2.h>

#include <algorithm>
#include <ctime>

#include "autoplay/ScriptedPlayer.h"
#include "engine/base/Clock.h"
#include "engine/scene/Stage.h"

using namespace engine;

namespace {

constexpr float kFrame = 1.0f / 60, kRestTime = 1;  // seconds

bool driver_rests = false;

template <class Function>
Function* OfDriver(const char* name) {
    // RTLD_NEXT skips the definitions in this program and finds the next one in the search order.
    // A plain lookup by name could find the replacement again, which would then call itself
    // without end.
    return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

double WorkedMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

double TimeFrame() {
    Clock::Advance(kFrame);
    Stage::Get().DrawOnlyEvery(1);
    // Up only during the step, so that drawing at any other time still reaches the driver.
    driver_rests = true;
    const double start = WorkedMilliseconds();
    Stage::Get().Step(kFrame);
    const double time = WorkedMilliseconds() - start;
    driver_rests = false;
    return time;
}

std::vector<double> TimeFrames(float seconds) {
    // A part of a frame is cut off, so less than a sixtieth of a second gives an empty list.
    std::vector<double> times(static_cast<size_t>(seconds / kFrame));
    std::ranges::generate(times, TimeFrame);
    return times;
}

// The player draws few frames: texts that a game in a window has made long before are made now.
void CatchUp() {
    TimeFrame();
}

}  // namespace

// The engine finds these two before the driver's.
void glClear(GLbitfield mask) {
    static auto* const clear = OfDriver<decltype(glClear)>("glClear");
    if (!driver_rests) clear(mask);
}

void glDrawElements(GLenum mode, GLsizei count, GLenum type, const void* indices) {
    static auto* const draw = OfDriver<decltype(glDrawElements)>("glDrawElements");
    if (!driver_rests) draw(mode, count, type, indices);
}

std::vector<double> FrameTimer::Run(float seconds) {
    CatchUp();
    return TimeFrames(seconds);
}

double FrameTimer::SlowestAfterTouch(const Node* node) {
    if (!node || !node->on_stage() || !node->visible_in_tree()) return 0;
    const Vec2 place = ScriptedPlayer::Middle(node);
    if (!ScriptedPlayer::IsOnScreen(place)) return 0;
    // Work left over from before must not be counted as caused by the touch.
    CatchUp();
    Stage::Get().InjectTouch(TouchPhase::kBegan, place);
    const double down = TimeFrame();
    Stage::Get().InjectTouch(TouchPhase::kEnded, place);
    // The frame with the finger down counts too. Taking the largest needs at least one time in the
    // list, which the full second of rest provides.
    return std::max(down, std::ranges::max(TimeFrames(kRestTime)));
}
