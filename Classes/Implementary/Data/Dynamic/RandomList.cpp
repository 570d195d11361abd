#include "Implementary/Data/Dynamic/RandomList.h"

RandomList* RandomList::GetRandomList() {
    static RandomList list;
    return &list;
}
bool RandomList::Initialize() {
    return true;
}
void RandomList::Reset() {}
void RandomList::GetGroupRandom(EGameRandomGroupType group, Randoms& randoms) const {}
void RandomList::GetGroupRandom(EGameRandomGroupType group, const std::vector<int>& object_ids,
                                Randoms& randoms) const {}
RandomInfo* RandomList::GetGroupMaxWeightRandom(EGameRandomGroupType group) {
    return {};
}
int RandomList::GetGroupMaxWeightRandom(EGameRandomGroupType group, const std::vector<int>& object_ids) {
    return {};
}
int RandomList::GetUseRandomIndex(const std::vector<int>& random_ids) {
    return {};
}
void RandomList::CountGroupRandomForDescending(EGameRandomGroupType group, std::vector<int>& object_ids,
                                               int count) {}
void RandomList::CountGroupRandomForIncreasing(EGameRandomGroupType group, std::vector<int>& object_ids,
                                               int count) {}
RandomInfo* RandomList::GetGroupMaxWeightRandomForAdjust(EGameRandomGroupType group, Randoms& randoms) const {
    return {};
}
bool RandomList::AdjustGroupWeight(EGameRandomGroupType group) {
    return {};
}
bool RandomList::AdjustRandomsWeight(const std::vector<int>& random_ids) {
    return {};
}
int RandomList::GetSystemRandomData(EGameRandomId id) const {
    return {};
}
void RandomList::ReadRandomRecod() {}
void RandomList::SaveRandomRecord(int id) {}
int RandomList::GetRecordIdIndex(int id) const {
    return {};
}
