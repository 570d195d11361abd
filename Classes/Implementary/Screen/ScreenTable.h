#pragma once
#include <vector>

#include "Implementary/Screen/ScreenTypes.h"

// The views of one screen, in the order in which they are opened, dropped when it is left and loaded before
// it comes. What no screen drops stays for the whole run.
struct ScreenRow {
    EGameScreenID id;
    std::vector<EViewId> open, drop, load;
};

const ScreenRow* FindScreenRow(EGameScreenID id);  // null when there is no such screen
