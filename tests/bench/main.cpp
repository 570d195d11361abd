#include "tests/bench/Bench.h"

int main() {
    MeasureUpdates();
}
