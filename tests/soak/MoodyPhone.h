#pragma once

// In place of the desktop's activity, which says yes to everything at once: this one shows advertisements,
// refuses, and answers late or never. The same seed gives the same answers.
void UseMoodyPhone(unsigned seed);
