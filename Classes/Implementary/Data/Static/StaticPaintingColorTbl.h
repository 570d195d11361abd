/*
 * Holds the palette's colours as rows of a shared table, each with its shop item. Colours are
 * stored without alpha and widened when a caller needs four channels.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A colour of the palette.
class StaticPaintingColor : public engine::Ref {
public:
    static StaticPaintingColor* Create(int id = 0) { return CreateRow<StaticPaintingColor>(id); }

    int id() const { return id_; }
    engine::Color3 color_3b() const { return color_3b_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }

    // Relies on the implicit conversion from Color3, which also decides the alpha; the row has
    // none of its own.
    engine::Color4 GetColor4B() const { return color_3b_; }

    void set_id(int id) { id_ = id; }
    void set_color_3b(engine::Color3 color) { color_3b_ = color; }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }

private:
    int id_ = 0;
    // Black until the Color column or a caller sets it, so black alone doesn't show that a colour
    // is missing.
    engine::Color3 color_3b_{0, 0, 0};
    EShopItemId shop_item_id_ = 0;
};

class StaticPaintingColorTbl : public StaticData {
public:
    static StaticPaintingColorTbl* SharedStaticPaintingColorTbl();

    bool Load(const std::string& path);
    void Clear() { static_painting_colors_.Clear(); }

    const StaticPaintingColor* static_painting(int id) const { return static_painting_colors_.Find(id); }
    // Gives access to the stored rows themselves, so finish walking through them before calling
    // Clear().
    const RowMap<StaticPaintingColor>::ById& static_painting_colors() const {
        return static_painting_colors_.by_id();
    }

private:
    RowMap<StaticPaintingColor> static_painting_colors_;
};
