#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticClothTbl.h"

class ShopItemInfo;

// A garment. The player owns it when its shop item is unlocked.
class ClothInfo : public RowInfo<StaticCloth> {
public:
    static ClothInfo* Create(int id) { return CreateInfo<ClothInfo>(id); }
    bool Init(int id);

    const StaticCloth* static_cloth() const { return row_or_null(); }
    EClothStyleType GetStyle(EClothThemeType theme) const;
    int GetScore(EClothThemeType theme, bool with_recommend) const;
    ShopItemInfo* GetShopItemInfo() const;
};
