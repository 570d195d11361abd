#pragma once
#include <string>
#include <vector>

// What stands on the screen and can't be read whole: each text that its own area, the plate it lies on, a
// panel that clips or the screen's edge cuts. What a scroller brings into sight is not cut.
std::vector<std::string> FindCutTexts();
