#include "Implementary/Data/Dynamic/MakeoverList.h"

bool MakeoverList::Initialize() {
    return true;
}
void MakeoverList::GetTypeMakeover(EMakeoverSubType slot, Makeovers& makeovers) const {}
void MakeoverList::GetTypeUnlockMakeover(EMakeoverSubType slot, Makeovers& makeovers) const {}
void MakeoverList::GetTypeMakeoverForIndex(EMakeoverSubType slot, const std::vector<int>& positions,
                                           Makeovers& makeovers) const {}
void MakeoverList::GetExistClipsMakeover(Makeovers& makeovers) const {}
int MakeoverList::GetMakeoverTypeNum(EMakeoverSubType slot) const {
    return {};
}
int MakeoverList::GetMakeoverIndex(EMakeoverSubType slot, int id) const {
    return {};
}
int MakeoverList::GetBeautyValue() const {
    return {};
}
bool MakeoverList::AddMakeoverClip(EMakeoverType type, int number) {
    return {};
}
bool MakeoverList::AddMakeoverExp(EMakeoverType type, int exp) {
    return {};
}
bool MakeoverList::ConsumeMakeoverClip(EMakeoverType type, int number) {
    return {};
}
void MakeoverList::ReadMakeovers() {}
void MakeoverList::SaveMakeovers() {}
