#pragma once

// The one place where a running game begins a new day: as soon as the clock shows one and no chain of steps
// that pays or charges is under way. What is on the screen follows.
void TurnDayWhenDue();
