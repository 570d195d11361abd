/*
 * Converts between text and numbers with the charconv functions, which ignore the locale.
 */
#include "engine/base/Numbers.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace engine {

double ReadNumber(std::string_view text) {
    const size_t start = text.find_first_not_of(" \t\r\n");
    if (start == text.npos) return 0;
    text.remove_prefix(start);
    // from_chars does not accept a plus sign. " +1.5x" thus gives 1.5.
    if (text.front() == '+') text.remove_prefix(1);
    double number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    return result.ec == std::errc::invalid_argument ? 0 : number;
}

std::string WriteNumber(double number) {
    char text[32];
    return {text, std::to_chars(text, text + sizeof text, number).ptr};
}

int ClampToInt(double number) {
    using Limits = std::numeric_limits<int>;
    // NaN would fail both comparisons below and reach the cast, which is undefined for it as for
    // values outside int.
    if (std::isnan(number)) return 0;
    if (number <= Limits::min()) return Limits::min();
    if (number >= Limits::max()) return Limits::max();
    return static_cast<int>(number);
}

}  // namespace engine
