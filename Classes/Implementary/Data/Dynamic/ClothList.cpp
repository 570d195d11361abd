#include "Implementary/Data/Dynamic/ClothList.h"

bool ClothList::Initialize() {
    return true;
}
EClothShoppingType ClothList::StarType2ShoppingType(EClothStarType star) const {
    return {};
}
void ClothList::GetTypeClothes(EClothSubType slot, Clothes& clothes) const {}
void ClothList::GetTypeUnlockClothes(EClothSubType slot, Clothes& clothes) const {}
void ClothList::GetSourceClothes(EClothSourceType source, Clothes& clothes) const {}
void ClothList::GetUnlockClothes(Clothes& clothes) const {}
void ClothList::GetThemeTypeCloth(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {}
void ClothList::GetTypeAllDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {}
void ClothList::GetTypeAllUnDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {}
void ClothList::GetTypeAllRecommendClothes(EClothSubType slot, EClothThemeType theme,
                                           Clothes& clothes) const {}
void ClothList::GetTypeAllUnRecommendClothes(EClothSubType slot, EClothThemeType theme,
                                             Clothes& clothes) const {}
void ClothList::GetTypeAllShopClothes(EClothSubType slot, Clothes& clothes) const {}
void ClothList::GetTypeShopClothes(EClothShoppingType shelf, EClothSubType slot, Clothes& clothes) const {}
std::string ClothList::GetUnlockClothesNumStr() const {
    return {};
}
int ClothList::GetUnlockClothesPercent() const {
    return {};
}
std::string ClothList::GetUnlockClothesPercentStr() const {
    return {};
}
std::string ClothList::GetUnlockTypeClothesNumStr(EClothSubType slot) const {
    return {};
}
int ClothList::GetUnlockTypeClothesPercent(EClothSubType slot) const {
    return {};
}
std::string ClothList::GetUnlockTypeClothesPercentStr(EClothSubType slot) const {
    return {};
}
int ClothList::GetShopClothIndex(EClothShoppingType shelf, EClothSubType slot, int cloth_id) const {
    return {};
}
int ClothList::GetShopUnlockTypeClothIndex(EClothShoppingType shelf, EClothSubType slot) const {
    return {};
}
int ClothList::GetUnlockClothIndex(EClothSubType slot, int cloth_id, bool only_unlocked) const {
    return {};
}
int ClothList::GetThemeTypeUnlockClothIndex(EClothSubType slot, EClothThemeType theme, int number) const {
    return {};
}
