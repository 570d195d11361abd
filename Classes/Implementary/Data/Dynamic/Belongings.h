#pragma once
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/MakeoverInfo.h"
#include "Implementary/Data/Dynamic/ShopItemInfo.h"

// What is asked alike of garments and make-up. Each takes null.

inline bool IsOwned(const ShopItemInfo* item) {
    return item && item->is_unlock();
}

inline int RowId(const ClothInfo* cloth, int none = 0) {
    return cloth && cloth->has_row() ? cloth->static_cloth()->id() : none;
}

inline int RowId(const MakeoverInfo* makeover, int none = 0) {
    return makeover && makeover->has_row() ? makeover->static_makeover()->cls_id() : none;
}
