#pragma once
#include "Implementary/Screen/ScreenTypes.h"

// What the screen that asks for a switch wants the next one to show.
struct ScreenAppointState {
    EScreenAppointStateType state_type = kAppointNone;
    int obj_id = 0;
    int tag = -1;
};
