#pragma once
#include <functional>
#include <string>

// What the phone would ask in a dialog of its own, shown above the game on the card of its message box. The
// back key says no, and so do a later question and the end of the game. Without a display the answer is yes,
// at once. Without words for no it has one button.
struct Question {
    std::string text, yes, no;
    std::string number = {};           // to be typed, when there is one
    std::function<void()> wrong = {};  // called in place of the answer after a yes with another number
};
void Ask(const Question& question, std::function<void(bool yes)> answer);
void ShowQuestion(const Question& question, std::function<void(bool yes)> answer);  // whatever the display

// The game pauses from now until the answer, or that of a later such question, which has ended this one.
std::function<void(bool yes)> PauseUntil(std::function<void(bool yes)> answer);
