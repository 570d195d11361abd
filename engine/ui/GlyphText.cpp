/*
 * Draws text as a row of equal cells cut from one picture. SetGlyphs supplies the picture and the
 * order of its characters, SetText the string, and Draw looks up a cell for each byte at every
 * call.
 */
#include "engine/ui/GlyphText.h"

#include "engine/ui/DrawBox.h"

namespace engine {

void GlyphText::SetGlyphs(const std::string& picture, Size cell, const std::string& characters) {
    Frame* frame = SheetCache::Get().Picture(picture, PictureKind::kFile);
    // Without the new picture the old glyph set stays whole.
    if (!frame) return;
    frame_ = frame;
    cell_ = cell;
    characters_ = characters;
    // The content size depends on the cell, so it is worked out again.
    SetText(text_);
}

void GlyphText::SetText(const std::string& text) {
    text_ = text;
    SetContentSize({cell_.width * static_cast<float>(text.size()), cell_.height});
}

void GlyphText::Draw(Renderer& renderer, const DrawState& state) {
    if (!frame_ || cell_.width <= 0 || cell_.height <= 0) return;
    const Size texture = frame_->texture()->size();
    // At least one column, as the loop divides by it.
    const size_t columns = std::max<size_t>(1, static_cast<size_t>(frame_->size().width / cell_.width));
    const Size share{cell_.width / texture.width, cell_.height / texture.height};
    for (size_t i = 0; i < text_.size(); ++i) {
        const size_t glyph = characters_.find(text_[i]);
        // An unknown character leaves its cell empty.
        if (glyph == std::string::npos) continue;
        // Cells run row by row from the top left: with 10 columns, glyph 13 is in column 3 of row
        // 1.
        const Rect part{
            frame_->rect().x / texture.width + share.width * static_cast<float>(glyph % columns),
            frame_->rect().y / texture.height + share.height * static_cast<float>(glyph / columns),
            share.width, share.height};
        DrawBox(renderer, state, {cell_.width * static_cast<float>(i), 0, cell_.width, cell_.height}, {},
                frame_->texture(), part);
    }
}

void GlyphText::CopyFrom(const Widget& other) {
    Widget::CopyFrom(other);
    const auto& from = static_cast<const GlyphText&>(other);
    frame_ = from.frame_;
    cell_ = from.cell_;
    characters_ = from.characters_;
    text_ = from.text_;
}

}  // namespace engine
