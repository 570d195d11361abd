#pragma once
#include <functional>

namespace engine {
class TextField;
}

enum class LeadingZero { kAllowed, kRefused };

// When the typing ends, digits that fit an int are entered; an empty field is 0. Anything else is refused in
// the message box, whose OK runs `refused`, if the field is still there.
void BindNumberField(engine::TextField* field, LeadingZero zero, std::function<void(int)> entered,
                     std::function<void()> refused);
void ShowNumber(engine::TextField* field, int number);
