#pragma once
#include <string>
#include <string_view>

namespace engine {

// Numbers in texts, whatever the process locale says.

// The number that the text begins with, after blanks; 0 when there is none.
double ReadNumber(std::string_view text);
std::string WriteNumber(double number);  // the shortest form that reads back the same
int ClampToInt(double number);           // cut towards 0; NaN is 0

}  // namespace engine
