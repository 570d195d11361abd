#include "Implementary/Data/Dynamic/ClothInfo.h"

bool ClothInfo::Init(int id) {
    return {};
}
EClothStyleType ClothInfo::GetStyle(EClothThemeType theme) const {
    return {};
}
int ClothInfo::GetScore(EClothThemeType theme, bool with_recommend) const {
    return {};
}
ShopItemInfo* ClothInfo::GetShopItemInfo() const {
    return {};
}
