#include "Implementary/Data/Dynamic/ColorfyInfo.h"

bool ColorfyInfo::Init(int id) {
    return {};
}
std::string ColorfyInfo::GetDesignerName() const {
    return {};
}
bool ColorfyInfo::IsOk(int fills) const {
    return {};
}
int ColorfyInfo::GetScore(int fills) const {
    return {};
}
const StaticRes* ColorfyInfo::GetGraphicsRes() const {
    return {};
}
std::string ColorfyInfo::GetCheckNumStr(int fills) const {
    return {};
}
std::string ColorfyInfo::GetGraphicsSaveFileName() const {
    return {};
}
