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
