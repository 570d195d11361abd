#pragma once

// From now on the player is told when the disk refuses her saved game: once, until it has been stored again.
// The game stands still while she reads.
void WatchStore();
