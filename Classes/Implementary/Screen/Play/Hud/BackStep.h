#pragma once

namespace hud {

// The way back from each screen that shows the heads-up display; on the others nothing happens.
void TakeBackStep();

}  // namespace hud
