#pragma once
#include <string>

#include "Implementary/Data/Static/StaticTypes.h"

class GamePositiveObject;

// The moments at which the hit of a dragged tool may end: frames of its own animation, frames of its target's
// reaction, and the order of another tool.
using EGamePropOnHitTimeType = int;
enum : EGamePropOnHitTimeType {
    kNoHitTime = 0,
    kToolStartFrame = 1,
    kToolContactFrame = 2,
    kToolEndFrame = 3,
    kTargetStartFrame = 4,
    kTargetSignFrame = 5,
    kTargetEndFrame = 6,
    kReleasedByOtherTool = 7
};

// An animation of a step names three frames: start, sign and end. This is the row of the first in the table
// of frame events; the others follow it.
enum StepFrames : EAniFramesEventId {
    kToolHitFrames = 1,
    kToolTriggerFrames = 4,
    kMonsterHitFrames = 7,
    kMonsterTriggerFrames = 10,
    kGoodHitFrames = 13
};

enum class StepFrame { kOther = -1, kStart, kSign, kEnd };
inline constexpr StepFrame kStepFrames[] = {StepFrame::kStart, StepFrame::kSign, StepFrame::kEnd};

StepFrame FrameOf(StepFrames step, const std::string& event);
std::string FrameName(StepFrames step, StepFrame frame);

// A target tells how far its reaction is. Only a dragged tool listens; the partner may be null.
void ReportFrameToTool(GamePositiveObject* partner, StepFrame frame);
