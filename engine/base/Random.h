#pragma once
#include <cstdint>

namespace engine {

// The game's one generator.
class Random {
public:
    static int Between(int low, int high);  // uniform, both ends included
    static int Raw();                       // 0 or more, for callers that take a remainder
    static void Seed(uint32_t seed);        // the same seed, the same game
};

}  // namespace engine
