/*
 * Holds the glyph set and string shared by two widget kinds, which differ only in their type; the
 * characters come from whoever calls SetGlyphs.
 */
#pragma once
#include <string>

#include "engine/graphics/Frame.h"
#include "engine/ui/Widget.h"

namespace engine {

// Text from a picture of equal cells.
class GlyphText : public Widget {
public:
    GlyphText() { Node::SetAnchor({0.5f, 0.5f}); }
    void SetGlyphs(const std::string& picture, Size cell, const std::string& characters);
    void SetText(const std::string& text);
    const std::string& text() const { return text_; }

    void Draw(Renderer& renderer, const DrawState& state) override;

protected:
    // The other widget must be a GlyphText too, as it is cast without a check.
    void CopyFrom(const Widget& other) override;

private:
    Retained<Frame> frame_;
    Size cell_;
    // A character's index in characters_ is the index of its cell in the picture.
    std::string characters_, text_;
};

// Its cells start with "/" and go on with the digits.
class DigitLabel : public GlyphText {
public:
    static DigitLabel* Create() { return MakeAutoreleased<DigitLabel>(); }

protected:
    Widget* NewOfKind() const override { return new DigitLabel; }
};

class BitmapText : public GlyphText {
public:
    static BitmapText* Create() { return MakeAutoreleased<BitmapText>(); }

protected:
    Widget* NewOfKind() const override { return new BitmapText; }
};

}  // namespace engine
