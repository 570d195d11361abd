#pragma once
#include "Implementary/Screen/ScreenTypes.h"

class ViewLogic;

// Which class drives a view and how high the view lies.
struct ViewRow {
    EViewId id;
    EViewZOrder zorder;
    ViewLogic* (*create)(EViewId id);
};

const ViewRow* FindViewRow(EViewId id);  // null for the unused ids
