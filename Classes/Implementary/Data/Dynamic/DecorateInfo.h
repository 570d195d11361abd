#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticDecorateTbl.h"

// A decoration of the shop room, collected anew at each shop grade.
class DecorateInfo : public RowInfo<StaticDecorate> {
public:
    static DecorateInfo* Create(int id) { return CreateInfo<DecorateInfo>(id); }
    bool Init(int id);
    void Reset();  // not saved

    const StaticDecorate* static_decorate() const { return row_or_null(); }
    bool is_collect() const { return is_collect_; }
    void set_is_collect(bool collect) { is_collect_ = collect; }
    bool Collect();  // false when it was collected already

    // At the current grade
    ETextureId GetCurDecorateResID() const;
    EShopItemId GetCurDecorateShopItemID() const;
    int GetCurDecorateEconomyCost() const;  // stamps

    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(is_collect_);
    }

private:
    bool is_collect_ = false;
};
