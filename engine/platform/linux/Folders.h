#pragma once
#include "engine/platform/linux/Options.h"

namespace engine {

// Finds the package, makes the folder of saved games and opens the store in it. False, with a line that says
// what to do, when one of them can't be had.
bool OpenFolders(const Options& options);

}  // namespace engine
