#pragma once
#include <map>
#include <string>

class LaunchedGame;

// What a kill leaves: the bytes of each file in the game's folder.
using Disk = std::map<std::string, std::string>;
Disk ReadDisk(const std::string& folder);

// Kills the game, and launches it on that.
void StartFrom(LaunchedGame& game, const Disk& disk);
