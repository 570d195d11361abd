/*
 * Fills the cards of the level editor: those in the strips, those in the wardrobe's grid and the
 * two reward panels. They share the small helpers for icon, stars and marks, while FillStrip
 * leaves what differs between its callers to their `finish`. Widgets are looked up by name under
 * the card or panel, so the layouts have to keep these names. Nothing is remembered between calls:
 * the level, shop and make-up lists are asked anew, and a card shows what they said when it was
 * filled.
 */
#include "Implementary/Screen/Editor/Level/LevelCards.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr ETextureId kEmptyReward = 70;
constexpr float kScrollTime = 0.2f;
// Stands in for a level number on the card; ShowWardrobeCard also compares with it to tell that a
// garment is no level's reward.
constexpr char kNoLevel[] = "null";

ImageBox* Picture(const Node* parent, const char* name) {
    return ViewLogic::GetChild<ImageBox>(parent, name);
}

std::string RewardMark(const ClothInfo& cloth) {
    const LevelInfo* level = User().GetLevelList()->GetClothRewardLevel(&cloth);
    if (!level) return kNoLevel;
    // Whatever isn't the level's reward_item_id counts as its reward for S, so a level number N
    // becomes "N-A" or "N-S".
    const bool for_a = level->static_level()->reward_item_id() == cloth.static_cloth()->shop_item_id();
    return level->GetLevelNumber() + (for_a ? "-A" : "-S");
}

std::string RecommendMark(const ClothInfo& cloth) {
    const LevelInfo* level = User().GetLevelList()->GetClothRecommendLevel(&cloth);
    return level ? level->GetLevelNumber() : kNoLevel;
}

void ShowIconAndStars(const Node* card, const ClothInfo& cloth) {
    SetItemIcon(Picture(card, "Image_icon"), cloth.GetShopItemInfo());
    ShowStars(card, cloth.static_cloth()->star_type());
}

void ShowRewardFacts(const Node* panel, const std::string& name, int stars, bool is_cloth) {
    SetLabel(Picture(panel, "Image_name"), "Text_words", name);
    ShowStars(panel, stars);
    // A make-up has Image_add on its icon and no handle; a garment has it the other way round.
    SetShown(Picture(Picture(panel, "Image_icon"), "Image_add"), !is_cloth);
    SetShown(Picture(panel, "Image_handle"), is_cloth);
}

}  // namespace

// The order of display_cloth_ids is kept, since it is the one that the strips show.
RecommendList RecommendListOf(const StaticLevel& level) {
    RecommendList entries;
    for (const int id : level.display_cloth_ids())
        entries.emplace_back(id, level.is_recommend_cloth_id(id));
    return entries;
}

void BindCardButton(ViewLogic& view, Widget* button, std::function<void()> step) {
    view.AddTouchListener(button, std::move(step), true, kSoundButton);
}

void FillStrip(ViewLogic& view, ListView* strip, Widget* model, const RecommendList& entries,
               const CardFinisher& finish) {
    if (!strip) return;
    strip->SetItemMargin(0);
    FillList(strip, model, static_cast<int>(entries.size()), [&](int index, Widget* card) {
        // Set before the lookup, so that a card which gets hidden carries its id too.
        card->SetTag(entries[index].cloth_id);
        const ClothInfo* cloth = ClothOf(entries[index].cloth_id);
        // A garment that isn't found keeps its place as a hidden card, so that card indexes go on
        // matching those of the entries. `finish` isn't run for it.
        if (!cloth) return card->SetVisible(false);
        ShowIconAndStars(card, *cloth);
        ShowRecommendSign(card, entries[index].is_recommend);
        SetLabel(card, "Text_name", cloth->static_cloth()->GetThemePartStr());
        SetLabel(Picture(card, "Image_handle"), "Text_words", RewardMark(*cloth));
        BindCardButton(view, Picture(card, "Image_handle"));
        finish(index, card, *cloth);
    });
    // Every refill goes back to the start of the strip, even if just one garment was added or
    // removed.
    strip->ScrollToLeft(kScrollTime, false);
}

void ShowRecommendSign(const Node* card, bool recommended) {
    SetShown(Picture(Picture(card, "Image_icon"), "Image_sign"), recommended);
}

void ShowClothIds(const Node* card, const ClothInfo& cloth) {
    SetLabel(card, "Text_obj", std::to_string(cloth.static_cloth()->id()));
    SetLabel(card, "Text_item", std::to_string(cloth.static_cloth()->shop_item_id()));
}

void ShowWardrobeCard(const Node* card, const ClothInfo& cloth, bool picks_reward) {
    const std::string reward = RewardMark(cloth);
    ShowIconAndStars(card, cloth);
    ShowClothIds(card, cloth);
    ShowTags(card, FactsOf(&cloth).tags);
    SetLabel(card, "Text_name", cloth.static_cloth()->GetThemeStr());
    SetLabel(card, "Text_recommend", RecommendMark(cloth));
    SetLabel(card, "Text_drop", reward);
    SetShown(Picture(card, "Image_bg"), false);
    // While a reward is picked, a garment marked "N-A" loses its handle and one marked "null"
    // keeps it. While garments to show are picked, both keep it.
    SetShown(Picture(card, "Image_handle"), !picks_reward || reward == kNoLevel);
}

void ShowRewardCard(Node* panel, EShopItemId id) {
    SetShown(panel, true);
    // Image_select is left as it is here, unlike below, so that an empty panel can stay the one
    // that the next pick fills.
    if (id == 0) return SetPicture(Picture(panel, "Image_icon"), kEmptyReward, PictureSize::kOwn);
    SetShown(Picture(panel, "Image_select"), false);
    const ShopItemInfo* item = User().GetShopItemList()->shopitem_info(id);
    if (!GAME_CHECK(item && item->has_row())) return;
    SetItemIcon(Picture(panel, "Image_icon"), item);

    const StaticShopItem& row = *item->static_shop_item();
    if (row.obj_type() == kObjectCloth) {
        const ClothInfo* cloth = ClothOf(row.obj_id());
        if (!cloth) return;
        const ItemFacts facts = FactsOf(cloth);
        ShowRewardFacts(panel, facts.name, facts.stars, true);
        SetLabel(Picture(panel, "Image_handle"), "Text_words", RecommendMark(*cloth));
    } else if (row.obj_type() == kObjectMakeover) {
        // The shop row counts make-ups from 1 and the list from 0: obj_id 1 reads
        // makeover_info(0).
        const MakeoverInfo* makeover = User().GetMakeoverList()->makeover_info(row.obj_id() - 1);
        if (!GAME_CHECK(makeover && makeover->has_row())) return;
        ShowRewardFacts(panel, makeover->GetMakeoverClipNumStr(), FactsOf(makeover).stars, false);
    } else {
        // This takes back the SetShown at the top, which in turn brings the panel back for the
        // next id.
        SetShown(panel, false);
    }
}
