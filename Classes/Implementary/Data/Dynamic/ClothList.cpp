/*
 * Answers questions about the garments by walking the one list clothes_ with a predicate. The list
 * queries are thin calls of Append() that differ only in the predicate, built from the small tests
 * Fits(), IsOnSale() and IsOwned(). The progress numbers and the index lookups run such a query
 * into a local list and then count or search it, so they agree with what the query shows. No
 * result is cached: ownership and level rewards are looked up again on each call through UserInfo,
 * which therefore has to be set up first.
 */
#include "Implementary/Data/Dynamic/ClothList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Utils.h"

namespace {

bool Fits(const ClothInfo& cloth, EClothSubType slot) {
    return cloth.static_cloth()->cloth_type() == slot;
}

bool Fits(const ClothInfo& cloth, EClothSubType slot, EClothThemeType theme) {
    return Fits(cloth, slot) && (theme == kThemeAny || cloth.static_cloth()->theme_type() == theme);
}

bool IsOnSale(const ClothInfo& cloth) {
    return cloth.static_cloth()->source_type() != kSourceLevelReward;
}

LevelList& Levels() {
    return *UserInfo::SharedUserInfo()->GetLevelList();
}

// Adds to clothes without clearing it, so a caller that reuses a vector must empty it first, while
// GetTypeShopClothes() relies on this to join several passes. Walking with_rows() matters because
// the predicates dereference static_cloth() without a null test. The pointers refer to the list's
// own garments, not to copies.
void Append(const auto& all, ClothList::Clothes& clothes, auto wanted) {
    for (const auto& cloth : all.with_rows())
        if (wanted(*cloth)) clothes.push_back(cloth);
}

// The inner lambda holds wanted by reference, so a predicate with a counter keeps one count
// however often find_if copies its argument. An empty list gives -1.
int IndexOf(const ClothList::Clothes& clothes, auto wanted) {
    const auto found = std::ranges::find_if(clothes, [&](const ClothInfo* cloth) { return wanted(*cloth); });
    return found == clothes.end() ? -1 : static_cast<int>(found - clothes.begin());
}

int Count(const ClothList::Clothes& clothes) {
    return static_cast<int>(clothes.size());
}

std::string PercentText(int percent) {
    return Utils::toStringFromInt(percent) + "%";
}

}  // namespace

bool ClothList::Initialize() {
    clothes_.Create();
    return true;
}

// Two stars share a shelf through the integer division: stars 1 and 2 give offset 0, 3 and 4 give
// 1, and 5 gives 2. Other star values give kShelfNone.
EClothShoppingType ClothList::StarType2ShoppingType(EClothStarType star) const {
    if (star < 1 || star > 5) return kShelfNone;
    return kShelfStar12 + (star - 1) / 2;
}

void ClothList::GetTypeClothes(EClothSubType slot, Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) { return Fits(cloth, slot); });
}

void ClothList::GetTypeUnlockClothes(EClothSubType slot, Clothes& clothes) const {
    Append(clothes_, clothes,
           [=](const ClothInfo& cloth) { return Fits(cloth, slot) && IsOwned(cloth.GetShopItemInfo()); });
}

void ClothList::GetSourceClothes(EClothSourceType source, Clothes& clothes) const {
    Append(clothes_, clothes,
           [=](const ClothInfo& cloth) { return cloth.static_cloth()->source_type() == source; });
}

void ClothList::GetUnlockClothes(Clothes& clothes) const {
    Append(clothes_, clothes, [](const ClothInfo& cloth) { return IsOwned(cloth.GetShopItemInfo()); });
}

void ClothList::GetThemeTypeCloth(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) { return Fits(cloth, slot, theme); });
}

// This query and GetTypeAllUnDropClothes() split the same garments in two, by whether some level
// has the garment as its reward.
void ClothList::GetTypeAllDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) {
        return Fits(cloth, slot, theme) && Levels().GetClothRewardLevel(&cloth);
    });
}

void ClothList::GetTypeAllUnDropClothes(EClothSubType slot, EClothThemeType theme, Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) {
        return Fits(cloth, slot, theme) && !Levels().GetClothRewardLevel(&cloth);
    });
}

void ClothList::GetTypeAllRecommendClothes(EClothSubType slot, EClothThemeType theme,
                                           Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) {
        return Fits(cloth, slot, theme) && Levels().GetClothRecommendLevel(&cloth);
    });
}

void ClothList::GetTypeAllUnRecommendClothes(EClothSubType slot, EClothThemeType theme,
                                             Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) {
        return Fits(cloth, slot, theme) && !Levels().GetClothRecommendLevel(&cloth);
    });
}

void ClothList::GetTypeAllShopClothes(EClothSubType slot, Clothes& clothes) const {
    Append(clothes_, clothes, [=](const ClothInfo& cloth) { return Fits(cloth, slot) && IsOnSale(cloth); });
}

// One pass for each star of the shelf puts the lower star first and keeps list order within a
// star. A shelf for 3 and 4 stars thus lists all its 3 star garments before the first with 4. The
// index lookups below count positions in this order.
void ClothList::GetTypeShopClothes(EClothShoppingType shelf, EClothSubType slot, Clothes& clothes) const {
    for (EClothStarType star = 1; star <= 5; ++star) {
        if (StarType2ShoppingType(star) != shelf) continue;
        Append(clothes_, clothes, [=](const ClothInfo& cloth) {
            return Fits(cloth, slot) && IsOnSale(cloth) && cloth.static_cloth()->star_type() == star;
        });
    }
}

std::string ClothList::GetUnlockClothesNumStr() const {
    Clothes owned;
    GetUnlockClothes(owned);
    return ProgressText(Count(owned), clothes_.size());
}

int ClothList::GetUnlockClothesPercent() const {
    Clothes owned;
    GetUnlockClothes(owned);
    return Percent(Count(owned), clothes_.size());
}

std::string ClothList::GetUnlockClothesPercentStr() const {
    return PercentText(GetUnlockClothesPercent());
}

// Both numbers come from queries with the same slot test, so the owned count can't exceed the
// total.
std::string ClothList::GetUnlockTypeClothesNumStr(EClothSubType slot) const {
    Clothes owned, all;
    GetTypeUnlockClothes(slot, owned);
    GetTypeClothes(slot, all);
    return ProgressText(Count(owned), Count(all));
}

int ClothList::GetUnlockTypeClothesPercent(EClothSubType slot) const {
    Clothes owned, all;
    GetTypeUnlockClothes(slot, owned);
    GetTypeClothes(slot, all);
    return Percent(Count(owned), Count(all));
}

std::string ClothList::GetUnlockTypeClothesPercentStr(EClothSubType slot) const {
    return PercentText(GetUnlockTypeClothesPercent(slot));
}

int ClothList::GetShopClothIndex(EClothShoppingType shelf, EClothSubType slot, int cloth_id) const {
    Clothes clothes;
    GetTypeShopClothes(shelf, slot, clothes);
    return IndexOf(clothes, [=](const ClothInfo& cloth) { return cloth.static_cloth()->id() == cloth_id; });
}

int ClothList::GetShopUnlockTypeClothIndex(EClothShoppingType shelf, EClothSubType slot) const {
    Clothes clothes;
    GetTypeShopClothes(shelf, slot, clothes);
    return IndexOf(clothes, [](const ClothInfo& cloth) { return !IsOwned(cloth.GetShopItemInfo()); });
}

// The position depends on only_unlocked: a garment third in the full list is first among the owned
// ones when the two before it are not owned. Use it only with the list from the matching query.
int ClothList::GetUnlockClothIndex(EClothSubType slot, int cloth_id, bool only_unlocked) const {
    Clothes clothes;
    if (only_unlocked)
        GetTypeUnlockClothes(slot, clothes);
    else
        GetTypeClothes(slot, clothes);
    return IndexOf(clothes, [=](const ClothInfo& cloth) { return cloth.static_cloth()->id() == cloth_id; });
}

// Finds the garment of the theme that has number others of that theme before it, counting from 0,
// and returns its position among all owned garments of the slot. The theme test stands before
// left--, so other themes don't use up the count. If owned themes are 2, 5, 2 and number is 1 for
// theme 2, the answer is 2.
int ClothList::GetThemeTypeUnlockClothIndex(EClothSubType slot, EClothThemeType theme, int number) const {
    Clothes clothes;
    GetTypeUnlockClothes(slot, clothes);
    return IndexOf(clothes, [=, left = number](const ClothInfo& cloth) mutable {
        return cloth.static_cloth()->theme_type() == theme && left-- == 0;
    });
}
