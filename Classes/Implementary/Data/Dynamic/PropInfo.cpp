#include "Implementary/Data/Dynamic/PropInfo.h"

bool PropInfo::Init(int id) {
    return {};
}
const StaticHandlerProp* PropInfo::static_handler_prop() const {
    return {};
}
const StaticDressupProp* PropInfo::static_dressup_prop() const {
    return {};
}
EGameEconomyId PropInfo::GetPropEconomyId() const {
    return {};
}
