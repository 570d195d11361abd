#include "Implementary/Data/Dynamic/DecorateList.h"

bool DecorateList::Initialize() {
    return true;
}
void DecorateList::Reset() {}
int DecorateList::GetCollectNum() const {
    return {};
}
bool DecorateList::IsAllCollectComplete() const {
    return {};
}
std::string DecorateList::GetCoverFilePath() const {
    return {};
}
void DecorateList::ReadDecorationInfo() {}
void DecorateList::SaveDecorationInfo() {}
