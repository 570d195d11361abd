#include "Implementary/Data/Dynamic/ColorfyList.h"

bool ColorfyList::Initialize() {
    return true;
}
void ColorfyList::Clear() {}
void ColorfyList::Reset() {}
void ColorfyList::Tick(float dt) {}
void ColorfyList::UpdateCurUnlockColorfy() {}
bool ColorfyList::HasNewColorfy() const {
    return {};
}
bool ColorfyList::IsCurUnlockColorfyNew(const ColorfyInfo* info) const {
    return {};
}
void ColorfyList::GetNewColorfy() {}
void ColorfyList::CleanColorfy() {}
void ColorfyList::CompleteColorfy(int fills) {}
bool ColorfyList::IsAllColofyUnlock() const {
    return {};
}
std::string ColorfyList::GetCurUnlockColorfyCoolingTime() const {
    return {};
}
void ColorfyList::ReadUnlockColorfyCoolingTime() {}
void ColorfyList::SaveUnlockColorfyCoolingTime() {}
void ColorfyList::ReadColorfyInfo() {}
void ColorfyList::SaveColorfyInfo() {}
