#include "tests/bench/Bench.h"

int main() {
    MeasureTables();
    MeasureUpdates();
}
