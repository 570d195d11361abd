#pragma once
#include <string>

// Puts a save of the package in place of the player's own: after the launch, before the first load reads it.
// False when the package has none of that name.
bool UseReadyMadeSave(const std::string& name);
