/*
 * Declares the list of all garments and the queries on it. Initialize() fills clothes_, and the
 * other methods read from it. Queries hand out pointers to garments in that list, so callers
 * should drop them before Clear(). The index methods return positions that fit only the list of
 * the matching query, built with the same arguments and an empty vector.
 */
#pragma once
#include <string>
#include <vector>

#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

// The wardrobe. Queries append to the caller's list, by cloth id.
class ClothList {
public:
    using Clothes = std::vector<ClothInfo*>;

    bool Initialize();
    void Clear() { clothes_.Clear(); }

    ClothInfo* cloth(EClothType type) const { return clothes_.Find(type); }
    // Maps 1 to 5 stars to a shop shelf; GetTypeShopClothes() uses it to pick the stars of a
    // shelf.
    EClothShoppingType StarType2ShoppingType(EClothStarType star) const;

    void GetTypeClothes(EClothSubType slot, Clothes& clothes) const;
    void GetTypeUnlockClothes(EClothSubType slot, Clothes& clothes) const;
    void GetSourceClothes(EClothSourceType source, Clothes& clothes) const;
    void GetUnlockClothes(Clothes& clothes) const;
    // With kThemeAny, garments of every theme.
    void GetThemeTypeCloth(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const;
    void GetTypeAllDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const;
    void GetTypeAllUnDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const;
    void GetTypeAllRecommendClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const;
    void GetTypeAllUnRecommendClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const;
    // Garments that come as level rewards are left out here and on the shelves.
    void GetTypeAllShopClothes(EClothSubType slot, Clothes& clothes) const;
    void GetTypeShopClothes(EClothShoppingType shelf, EClothSubType slot,
                            Clothes& clothes) const;  // by stars

    std::string GetUnlockClothesNumStr() const;
    int GetUnlockClothesPercent() const;
    std::string GetUnlockClothesPercentStr() const;
    std::string GetUnlockTypeClothesNumStr(EClothSubType slot) const;
    int GetUnlockTypeClothesPercent(EClothSubType slot) const;
    std::string GetUnlockTypeClothesPercentStr(EClothSubType slot) const;

    // Positions in these lists, -1 when there is none.
    int GetShopClothIndex(EClothShoppingType shelf, EClothSubType slot, int cloth_id) const;
    int GetShopUnlockTypeClothIndex(EClothShoppingType shelf,
                                    EClothSubType slot) const;  // the first not owned
    int GetUnlockClothIndex(EClothSubType slot, int cloth_id, bool only_unlocked) const;
    // The number counts from 0 within the theme, but the result is a position among the owned
    // garments of all themes in the slot.
    int GetThemeTypeUnlockClothIndex(EClothSubType slot, EClothThemeType theme, int number) const;

private:
    FixedList<ClothInfo, 441> clothes_;
};
