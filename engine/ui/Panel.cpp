/*
 * Puts a solid colour, a background picture or both behind the child widgets, and can clip what it
 * draws. The colour is drawn afresh in Draw, while the picture is a sprite of its own that must be
 * told about each change of size or flip. Visit wraps the whole drawing of the panel in the clip.
 */
#include "engine/ui/Panel.h"

#include <algorithm>

#include "engine/graphics/Renderer.h"
#include "engine/ui/DrawBox.h"

namespace engine {

void Panel::SetFillColor(Color3 color) {
    fill_color_ = color;
    fill_ = Fill::kSolid;
}

void Panel::LoadBackground(const std::string& name, PictureKind kind) {
    // After a failed load nothing more is touched; after a good one the picture needs the panel's
    // flips and size again.
    if (!LoadPicture(background_, name, kind)) return;
    OnLookChanged();
    background_.Fill(content_size());
}

void Panel::SetBackgroundSlice(const std::array<float, 4>& insets) {
    background_.SetSlice(insets);
    background_.Fill(content_size());
}

void Panel::SetContentSize(Size size) {
    Widget::SetContentSize(size);
    background_.Fill(size);
}

void Panel::Draw(Renderer& renderer, const DrawState& state) {
    if (fill_ == Fill::kNone || fill_opacity_ <= 0) return;
    // The setter takes any int, so it is clamped before narrowing: 300 would otherwise wrap round
    // to 44.
    const auto alpha = static_cast<uint8_t>(std::clamp(fill_opacity_, 0, 255));
    const auto [width, height] = content_size();
    DrawBox(renderer, state, {0, 0, width, height}, {fill_color_, alpha}, nullptr, {0, 0, 1, 1},
            fill_material_);
}

void Panel::Visit(Renderer& renderer, const DrawState& parent) {
    if (!clips_) return Widget::Visit(renderer, parent);
    // Asked before PushClip, so that a hidden panel does no clip work and each push meets its pop.
    if (!visible()) return;
    const auto [width, height] = content_size();
    renderer.PushClip(OwnState(parent).world.Apply(Rect{0, 0, width, height}));
    Widget::Visit(renderer, parent);
    renderer.PopClip();
}

void Panel::CopyFrom(const Widget& other) {
    Widget::CopyFrom(other);
    const auto& from = static_cast<const Panel&>(other);
    fill_ = from.fill_;
    fill_color_ = from.fill_color_;
    fill_opacity_ = from.fill_opacity_;
    clips_ = from.clips_;
    CopyPicture(background_, from.background_);
    // Comes after CopyPicture, so that flips and size reach the picture that was just copied.
    OnLookChanged();
    background_.Fill(content_size());
}

void Panel::OnLookChanged() {
    if (background_.sprite) background_.sprite->SetFlip(flip_x(), flip_y());
}

}  // namespace engine
