/*
 * Puts item data on the widgets of a layout: icons, names, stars, level marks and tags. Children
 * are found by a name and a number that starts at 1. FactsOf brings garments and make-ups into one
 * form, and ShowItemCard spreads that form over a card with the smaller functions here.
 */
#include "Implementary/Screen/Shared/ItemWidgets.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/MakeoverInfo.h"
#include "Implementary/Data/Dynamic/ShopItemInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr int kStars = 5, kLevelMarks = 6;
constexpr ETextureId kLitStar = 68, kUnlitStar = 69;
constexpr Vec2 kLabelMargin{1.2f, 1.2f}, kLabelPlace{0.5f, 0.48f};
constexpr float kTagGap = 10;

ImageBox* Numbered(const Node* parent, const char* name, int number) {
    return ViewLogic::GetChild<ImageBox>(parent, name + std::to_string(number));
}

// With 3 of 5 the children 1 to 3 are shown and 4 and 5 hidden. A number above the total shows all
// of them, 0 or less none.
void ShowFirst(const Node* parent, const char* name, int shown, int all) {
    for (int number = 1; number <= all; ++number)
        SetShown(Numbered(parent, name, number), number <= shown);
}

}  // namespace

// A null image is skipped silently, a null picture fails the check and leaves the image as it was.
// kKeep doesn't undo an own size that was set earlier.
void SetPicture(ImageBox* image, const StaticRes* picture, PictureSize size) {
    if (!image || !GAME_CHECK(picture)) return;
    if (size == PictureSize::kOwn) image->SetOwnSize(true);
    image->Load(picture->res_file(), static_cast<PictureKind>(picture->res_type()));
}

void SetPicture(ImageBox* image, ETextureId picture, PictureSize size) {
    SetPicture(image, StaticResTbl::SharedStaticResTbl()->static_res(picture), size);
}

void SetItemIcon(ImageBox* image, const ShopItemInfo* item) {
    if (GAME_CHECK(item && item->has_row()))
        SetPicture(image, item->static_shop_item()->icon_static_res(), PictureSize::kOwn);
}

void SetPlateText(Text* label, const std::string& text) {
    ViewLogic::SetTextWith9SpirteParent(label, text, kLabelMargin, kLabelPlace);
}

void ShowStars(const Node* parent, int stars) {
    ShowFirst(parent, "Image_star", stars, kStars);
}

// Changes the pictures and not the visibility, so a star that ShowStars has hidden stays hidden.
void LightStars(const Node* parent, int stars) {
    for (int star = 1; star <= kStars; ++star)
        SetPicture(Numbered(parent, "Image_star", star), star <= stars ? kLitStar : kUnlitStar,
                   PictureSize::kOwn);
}

void ShowLevelMarks(const Node* parent, int marks) {
    ShowFirst(parent, "Image_level", marks, kLevelMarks);
}

// In a row, each tag after the first is placed from the one before: at x 20 with a width of 60,
// the next goes to 90. The width is read only after that tag's plate was fitted to its text, so
// the tags must be handled in order. A missing child is skipped, and the next one follows the last
// that was found.
void ShowTags(const Node* parent, const Tags& tags, TagFit fit, const char* name) {
    const Node* before = nullptr;
    int number = 0;
    for (const std::string& text : tags) {
        ImageBox* tag = Numbered(parent, name, ++number);
        if (!tag) continue;
        tag->SetVisible(!text.empty());
        Text* label = ViewLogic::GetChild<Text>(tag, "Text_tag");
        fit == TagFit::kFixed ? SetText(label, text) : SetPlateText(label, text);
        if (fit == TagFit::kInRow && before)
            tag->SetPositionX(before->position().x + before->content_size().width + kTagGap);
        before = tag;
    }
}

// The values are returned in the order of the members of ItemFacts, so both functions must change
// with that struct.
ItemFacts FactsOf(const ClothInfo* cloth) {
    if (!GAME_CHECK(cloth && cloth->has_row())) return {};
    const StaticCloth& row = *cloth->static_cloth();
    return {cloth->GetShopItemInfo(),
            row.GetThemePartStr(),
            row.star_type(),
            {row.tag_str(0), row.tag_str(1), row.tag_str(2)}};
}

ItemFacts FactsOf(const MakeoverInfo* makeover) {
    if (!GAME_CHECK(makeover && makeover->has_row())) return {};
    const StaticMakeover& row = *makeover->static_makeover();
    return {makeover->GetShopItemInfo(),
            makeover->GetMakeoverName(),
            row.star_type(),
            {row.style_buff1_str(), row.style_buff2_str(), row.style_buff3_str()}};
}

// Empty facts from a failed FactsOf fail the icon's check too and leave the old icon; the name is
// emptied, the stars go unlit and the tags are hidden.
void ShowItemCard(const Node* card, const ItemFacts& facts) {
    SetItemIcon(ViewLogic::GetChild<ImageBox>(card, "Image_icon"), facts.item);
    SetPlateText(ViewLogic::GetChild2<Text>(card, "Image_detail", "Text_detail"), facts.name);
    LightStars(card, facts.stars);
    ShowTags(card, facts.tags, TagFit::kInRow);
}
