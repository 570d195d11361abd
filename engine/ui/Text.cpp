/*
 * Measures a text at once but draws its texture only when it is needed. The setters lead to
 * Measure, which updates the node's size and marks the texture stale. Draw then makes the texture
 * the first time the box is in sight, and uses it again until the next change.
 */
#include "engine/ui/Text.h"

#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"
#include "engine/ui/DrawBox.h"

namespace engine {

Text* Text::Create(const std::string& text, const TextStyle& style) {
    auto* label = MakeAutoreleased<Text>();
    label->style_ = style;
    label->text_ = text;
    label->Measure();
    return label;
}

void Text::SetText(const std::string& text) {
    if (text == text_) return;
    text_ = text;
    Measure();
}

void Text::SetStyle(const TextStyle& style) {
    if (style == style_) return;
    style_ = style;
    Measure();
}

void Text::SetAlign(AlignX x, AlignY y) {
    TextStyle style = style_;
    // Both alignments go through one SetStyle, so the text is measured once at most.
    style.align_x = x;
    style.align_y = y;
    SetStyle(style);
}

void Text::SetContentSize(Size area) {
    TextStyle style = style_;
    style.area = area;
    SetStyle(style);
}

void Text::Draw(Renderer& renderer, const DrawState& state) {
    const auto [width, height] = content_size();
    if (stale_) {
        // The labels of a long list are drawn as they come into sight.
        if (renderer.IsOutOfSight(state.world.Apply(Rect{0, 0, width, height}))) return;
        texture_ = text_.empty() ? nullptr : Font::Draw(text_, style_);
        stale_ = false;
    }
    if (!texture_) return;
    // A flipped axis starts at 1 and runs by -1, which reads the texture backwards.
    const Rect part{flip_x() ? 1.0f : 0.0f, flip_y() ? 1.0f : 0.0f, flip_x() ? -1.0f : 1.0f,
                    flip_y() ? -1.0f : 1.0f};
    DrawBox(renderer, state, {0, 0, width, height}, text_color_, texture_, part, material_);
}

void Text::CopyFrom(const Widget& other) {
    Widget::CopyFrom(other);
    const auto& from = static_cast<const Text&>(other);
    text_ = from.text_;
    style_ = from.style_;
    text_color_ = from.text_color_;
    // The copy shares the finished texture; if the source was still stale, the copy draws its own
    // later.
    texture_ = from.texture_;
    stale_ = from.stale_;
}

void Text::Measure() {
    // Calls the Node version, because the override would store the measured size as the wrapping
    // area.
    Node::SetContentSize(Font::Measure(text_, style_));
    stale_ = true;
}

}  // namespace engine
