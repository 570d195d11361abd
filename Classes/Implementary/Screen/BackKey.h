#pragma once

// What the heads-up display's back button does on the running screen.
void TakeBackStep();
