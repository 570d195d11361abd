/*
 * All draws come from one shared generator, seeded from the system at first use until Seed
 * restarts its sequence.
 */
#include "engine/base/Random.h"

#include <random>
#include <utility>

namespace engine {
namespace {

std::mt19937& Generator() {
    static std::mt19937 generator{std::random_device{}()};
    return generator;
}

}  // namespace

int Random::Between(int low, int high) {
    // The distribution requires low <= high.
    if (low > high) std::swap(low, high);
    return std::uniform_int_distribution<int>(low, high)(Generator());
}

int Random::Raw() {
    // Clearing the top bit leaves 0 to 2147483647.
    return static_cast<int>(Generator()() & 0x7fffffff);
}

void Random::Seed(uint32_t seed) {
    Generator().seed(seed);
}

}  // namespace engine
