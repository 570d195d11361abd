/*
 * Translates between the names of animation events and the three frames of a step, by their
 * distance from the step's first row, and passes a target's frame on to the tool.
 */
#include "Implementary/GameObject/HitFrames.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/FramesEventTbl.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"

StepFrame FrameOf(StepFrames step, const std::string& event) {
    // For kMonsterHitFrames, which is 7, row 8 gives 1, the sign frame; row 13 gives 6 and becomes
    // kOther.
    const auto frame =
        static_cast<StepFrame>(FramesEventTbl::SharedFramesEventTbl()->frame_event_id(event) - step);
    return frame >= StepFrame::kStart && frame <= StepFrame::kEnd ? frame : StepFrame::kOther;
}

std::string FrameName(StepFrames step, StepFrame frame) {
    const FramEvent* row =
        FramesEventTbl::SharedFramesEventTbl()->frame_event(step + static_cast<int>(frame));
    return GAME_CHECK(row) ? row->frame_name() : "";
}

void ReportFrameToTool(GamePositiveObject* partner, StepFrame frame) {
    auto* tool = dynamic_cast<GameLivelyProp*>(partner);
    if (tool && frame != StepFrame::kOther)
        tool->PropOnHitComplete(kTargetStartFrame + static_cast<int>(frame));
}
