/*
 * Links the event names found in animation files to numeric ids, in both directions. frame_event()
 * goes from the id to the row, and frame_event_id() from the name to the id.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class FramEvent : public engine::Ref {
public:
    static FramEvent* Create(int id = 0) { return CreateRow<FramEvent>(id); }

    int id() const { return id_; }
    const std::string& frame_name() const { return frame_name_; }  // as written in the animation files

    void set_id(int id) { id_ = id; }
    void set_frame_name(std::string name) { frame_name_ = std::move(name); }

private:
    int id_ = 0;
    std::string frame_name_;
};

class FramesEventTbl : public StaticData {
public:
    static FramesEventTbl* SharedFramesEventTbl();

    bool Load(const std::string& path);
    void Clear() { frames_events_.Clear(); }

    const FramEvent* frame_event(int id) const { return frames_events_.Find(id); }
    const RowMap<FramEvent>::ById& frames_events() const { return frames_events_.by_id(); }
    // As 0 means that nothing was found, a row with the id 0 couldn't be told from a miss.
    EAniFramesEventId frame_event_id(const std::string& frame_name) const;  // 0 when no row has the name

private:
    RowMap<FramEvent> frames_events_;
};
