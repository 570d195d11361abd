/*
 * Scores one garment for a theme from its static row. GetScore() first turns the theme into a
 * style through GetStyle(), then multiplies the row's base score by a star factor and by the
 * weight of that style. Init() has to bind the row before GetScore() and GetShopItemInfo() read
 * it.
 */
#include "Implementary/Data/Dynamic/ClothInfo.h"

#include "engine/base/Check.h"
#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

namespace {

constexpr float kFactorPerStar = 1.3f;
constexpr float kOtherStyleWeight = 0.1f;

}  // namespace

bool ClothInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticClothTbl::SharedStaticClothTbl()->static_cloth(id)),
                      "static_cloth_ is null !");
}

EClothStyleType ClothInfo::GetStyle(EClothThemeType theme) const {
    static const std::vector<EClothStyleType> styles = {0, 1, 1, 1, 2, 3, 3, 4, 5, 6, 7};
    return HasIndex(styles, theme) ? styles[theme] : 0;
}

int ClothInfo::GetScore(EClothThemeType theme, bool with_recommend) const {
    const EClothStyleType style = GetStyle(theme);
    float weight = kOtherStyleWeight;
    if (style == row().style1())
        weight = row().style1_weight() / 100.0f;
    else if (style == row().style2())
        weight = row().style2_weight() / 100.0f;

    // The loop starts at 1, so one star gives factor 1 and three stars give 1.3 * 1.3 = 1.69. With
    // base 100 and a weight of 80 that makes 135.2 before the clamp to int.
    float factor = 1;
    for (EClothStarType star = 1; star < row().star_type(); ++star)
        factor *= kFactorPerStar;
    const int score = engine::ClampToInt(row().cloth_base_score() * factor * weight);
    return with_recommend ? score + row().recommend_score() : score;
}

ShopItemInfo* ClothInfo::GetShopItemInfo() const {
    return UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(row().shop_item_id());
}
