/*
 * Loads the names of animation frame events and translates such a name back into its id.
 */
#include "Implementary/Data/Static/FramesEventTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

FramesEventTbl* FramesEventTbl::SharedFramesEventTbl() {
    static FramesEventTbl table;
    return &table;
}

bool FramesEventTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", frames_events_,
                    {
                        Key("FrameName", &FramEvent::set_frame_name),
                    });
}

EAniFramesEventId FramesEventTbl::frame_event_id(const std::string& frame_name) const {
    // Rows are keyed by id, so a name needs a walk through them; the match is exact, and the first
    // row met wins.
    for (const auto& [id, event] : frames_events_.by_id()) {
        if (event->frame_name() == frame_name) return id;
    }
    return 0;
}
