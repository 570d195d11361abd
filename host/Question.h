#pragma once
#include <functional>
#include <string>

// What the phone would ask in a dialog of its own, shown above the game on the card of its message box. The
// back key says no, and so does a later question. Without a display the answer is yes, at once. Without
// words for no it has one button. With a number to be typed, yes without that number is a no.
struct Question {
    std::string text, yes, no, number = {};
};
void Ask(const Question& question, std::function<void(bool yes)> answer);
void ShowQuestion(const Question& question, std::function<void(bool yes)> answer);  // whatever the display
