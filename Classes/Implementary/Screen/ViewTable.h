#pragma once
#include "Implementary/Screen/ScreenTypes.h"

class ViewLogic;

// Which class drives a view and how high the view lies.
struct ViewRow {
    EViewId id;
    EViewZOrder zorder;
    ViewLogic* (*create)(EViewId id);  // null while the class is still to come: screens leave the view out
};

const ViewRow* FindViewRow(EViewId id);  // null for the unused ids
bool IsViewToCome(EViewId id);
