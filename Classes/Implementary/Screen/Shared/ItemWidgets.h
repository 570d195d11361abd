#pragma once
#include <array>
#include <string>

#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class ImageBox;
class Node;
class Text;
}  // namespace engine

class ClothInfo;
class MakeoverInfo;
class ShopItemInfo;
class StaticRes;

// Pictures, stars and tags as every view shows them. A null widget is skipped; a missing row or child is a
// failed check.

enum class PictureSize {
    kKeep,  // as the layout has it
    kOwn    // the picture's
};
void SetPicture(engine::ImageBox* image, const StaticRes* picture, PictureSize size = PictureSize::kKeep);
void SetPicture(engine::ImageBox* image, ETextureId picture, PictureSize size = PictureSize::kKeep);
void SetItemIcon(engine::ImageBox* image, const ShopItemInfo* item);  // in its own size

// The plate behind the label is fitted to its text, with the usual margin.
void SetPlateText(engine::Text* label, const std::string& text);

// The children "Image_star1" to "Image_star5": only so many are shown, or all are and so many are lit.
void ShowStars(const engine::Node* parent, int stars);
void LightStars(const engine::Node* parent, int stars);

// So many of the children "Image_level1" to "Image_level6" are shown.
void ShowLevelMarks(const engine::Node* parent, int marks);

// The children "Image_tag1" to "Image_tag3", each with its "Text_tag". One without a text is hidden.
using Tags = std::array<std::string, 3>;
enum class TagFit {
    kFixed,   // as the layout has them
    kToText,  // each as large as its text needs
    kInRow    // that, and each close behind the one before
};
void ShowTags(const engine::Node* parent, const Tags& tags, TagFit fit = TagFit::kFixed,
              const char* name = "Image_tag");

// What a card tells of a garment or a make-up.
struct ItemFacts {
    const ShopItemInfo* item = nullptr;  // of the save state; null when a row is missing
    std::string name;                    // a garment's is its part and theme
    int stars = 0;
    Tags tags;  // a make-up's are the styles that it boosts
};
ItemFacts FactsOf(const ClothInfo* cloth);
ItemFacts FactsOf(const MakeoverInfo* makeover);

// The card of the dress menu and the clothes shop: "Image_icon", the name in "Text_detail" on an
// "Image_detail" that fits it, lit stars, and tags in a row.
void ShowItemCard(const engine::Node* card, const ItemFacts& facts);
