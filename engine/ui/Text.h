#pragma once
#include <string>

#include "engine/graphics/Font.h"
#include "engine/graphics/Material.h"
#include "engine/ui/Widget.h"

namespace engine {

// Text of a free size, or in a fixed area that wraps. The content size is right as soon as the text is set.
class Text : public Widget {
public:
    Text() { Node::SetAnchor({0.5f, 0.5f}); }
    static Text* Create(const std::string& text = "", const TextStyle& style = {});

    void SetText(const std::string& text);
    const std::string& text() const { return text_; }
    void SetTextColor(Color4 color) { text_color_ = color; }
    Color4 text_color() const { return text_color_; }  // exactly as it was set
    void SetStyle(const TextStyle& style);
    const TextStyle& style() const { return style_; }
    void SetAlign(AlignX x, AlignY y);
    void SetArea(Size area) { SetContentSize(area); }  // 0 is free
    void SetContentSize(Size area) override;
    void SetMaterial(Material* material) { material_ = material; }  // null is the default program
    Material* material() const { return material_; }

    void Draw(Renderer& renderer, const DrawState& state) override;

protected:
    Widget* NewOfKind() const override { return new Text; }
    void CopyFrom(const Widget& other) override;

private:
    void Measure();

    std::string text_;
    TextStyle style_;
    Color4 text_color_;
    Retained<Material> material_;
    Retained<Texture> texture_;  // drawn when it is first shown
    bool stale_ = true;
};

}  // namespace engine
