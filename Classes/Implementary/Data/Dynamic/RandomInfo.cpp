#include "Implementary/Data/Dynamic/RandomInfo.h"

bool RandomInfo::Init(int id) {
    return {};
}
void RandomInfo::Reset() {}
void RandomInfo::Use() {}
void RandomInfo::Adjust(int weight) {}
bool RandomInfo::UseAndAdjust() {
    return {};
}
int RandomInfo::UseAndAdjustForTimes(int times) {
    return {};
}
int RandomInfo::GetDistanceMax() const {
    return {};
}
bool RandomInfo::IsLessMin() const {
    return {};
}
int RandomInfo::GetSysytemRandomValue() const {
    return {};
}
