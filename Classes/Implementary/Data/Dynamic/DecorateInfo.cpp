#include "Implementary/Data/Dynamic/DecorateInfo.h"

bool DecorateInfo::Init(int id) {
    return {};
}
void DecorateInfo::Reset() {}
bool DecorateInfo::Collect() {
    return {};
}
ETextureId DecorateInfo::GetCurDecorateResID() const {
    return {};
}
EShopItemId DecorateInfo::GetCurDecorateShopItemID() const {
    return {};
}
int DecorateInfo::GetCurDecorateEconomyCost() const {
    return {};
}
