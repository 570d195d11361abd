/*
 * Schedules a callback with no delay that tells the listener of completion.
 */
#include "engine/ui/VideoPlayer.h"

namespace engine {

void VideoPlayer::Play() {
    const auto complete = [this](float) {
        if (const auto listener = listener_) listener(*this, kCompleted);
    };
    ScheduleOnce("completed", complete, 0);
}

}  // namespace engine
