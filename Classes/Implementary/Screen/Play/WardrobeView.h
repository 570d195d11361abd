#pragma once
#include "Implementary/Screen/ViewLogic.h"

// The book of everything that can be collected. Its view is still to come.
class WardrobeView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void EnterWardrobeList(int list_type, bool one_list) {}  // type 1: clothes; else all four tabs show
};
