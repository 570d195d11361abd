/*
 * Fills a scrolling list with one swatch per painting colour, led by an item for a random colour,
 * and keeps track of which one is chosen. Init must come first, since the other steps work on the
 * widgets it finds. A tap only hands the colour to the callback from Init; the mark and cur_color_
 * change when Select is called. Null stands for the random item throughout.
 */
#include "Implementary/Screen/Play/Course/ColorBar.h"

#include "engine/base/Random.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/StaticPaintingColorTbl.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/Common.h"
#include "Shared/Tools/ShaderCollection.h"

using namespace engine;

namespace {

constexpr int32_t kRandomTag = 949230;
constexpr float kItemMargin = 10, kScrollTime = 0.2f;
constexpr int kLightLow = 128, kLightHigh = 254;

// Items are found again by this tag, so kRandomTag must differ from every colour id.
int32_t TagOf(const StaticPaintingColor* color) {
    return color ? color->id() : kRandomTag;
}

uint8_t LightChannel() {
    return static_cast<uint8_t>(Random::Between(kLightLow, kLightHigh));
}

}  // namespace

void ColorBar::Init(ViewLogic* view, const Node* root, ColorCallback picked) {
    view_ = view;
    picked_ = std::move(picked);
    bar_ = ViewLogic::GetChild<ImageBox>(root, "Image_color");
    list_ = ViewLogic::GetChild<ListView>(bar_, "ListView_color");
    color_template_ = ViewLogic::GetChild<ImageBox>(bar_, "Image_color_template");
    random_template_ = ViewLogic::GetChild<ImageBox>(bar_, "Image_color_random");
    if (!list_) return;
    list_->SetScrollBarColor(kScrollBarColor);
    list_->SetItemMargin(kItemMargin);
}

// Rebuilding marks no item, though cur_color_ is kept, so the glow returns with the next Select.
void ColorBar::Refresh() {
    if (!list_) return;
    list_->RemoveAllItems();
    AddItem(random_template_, nullptr);
    for (const auto& [id, color] :
         StaticPaintingColorTbl::SharedStaticPaintingColorTbl()->static_painting_colors())
        if (Node* swatch = ViewLogic::GetChild<ImageBox>(AddItem(color_template_, color), "Image_color"))
            swatch->SetColor(color->color_3b());
    list_->ScrollToLeft(kScrollTime);
}

void ColorBar::Select(const StaticPaintingColor* color) {
    // The old item must lose its glow while cur_color_ still names it, because MarkChosen looks
    // the item up through that field.
    MarkChosen(false);
    cur_color_ = color;
    MarkChosen(true);
}

Color4 ColorBar::NextColor() const {
    // Without a chosen colour each call mixes a new one, every channel drawn between 128 and 254.
    return cur_color_ ? cur_color_->GetColor4B() : Color4{LightChannel(), LightChannel(), LightChannel()};
}

Widget* ColorBar::AddItem(Widget* model, const StaticPaintingColor* color) {
    Widget* item = AppendCell(list_, model);
    if (!item) return nullptr;
    item->SetTag(TagOf(color));
    view_->AddTouchListenerNormal(
        item, [this, color] { picked_(color); }, false, kSoundButton, 0);
    return item;
}

void ColorBar::MarkChosen(bool chosen) const {
    const Node* item = list_ ? list_->ChildByTag(TagOf(cur_color_)) : nullptr;
    Node* glow = GAME_CHECK(item) ? ViewLogic::GetChild<ImageBox>(item, "Image_fg") : nullptr;
    if (!glow) return;
    const ShaderCollection* shaders = Common::SharedShaderCollection();
    chosen ? shaders->SetBloomShader(glow) : shaders->SetSpriteShader(glow);
}
