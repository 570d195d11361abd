#pragma once
#include <array>
#include <string>

#include "engine/graphics/Blend.h"
#include "engine/graphics/Frame.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/SheetCache.h"
#include "engine/scene/Node.h"

namespace engine {

// A picture. Its content size is the picture's until it is set, its anchor the centre.
class Sprite : public Node {
public:
    // Null when the picture is missing.
    static Sprite* Create(const std::string& name, PictureKind kind = PictureKind::kFile);
    static Sprite* Create(Texture* texture);
    static Sprite* Create(Texture* texture, Rect pixels);
    static Sprite* Create(Frame* frame);
    static Sprite* CreateBlank(Size size);  // shows nothing until it gets a picture
    Sprite();

    void SetContentSize(Size size) override;

    // A new picture keeps colour, opacity, blend, scale and material.
    void SetFrame(Frame* frame);  // null shows nothing
    void SetTexture(Texture* texture);
    Frame* frame() const { return frame_; }
    Texture* texture() const { return frame_ ? frame_->texture() : nullptr; }

    void SetFlip(bool x, bool y) { flip_x_ = x, flip_y_ = y; }  // apart from the scale
    bool flip_x() const { return flip_x_; }
    bool flip_y() const { return flip_y_; }
    void SetBlend(Blend blend) { blend_ = blend; }
    Blend blend() const { return blend_; }
    void SetMaterial(Material* material) { material_ = material; }  // null is the default program
    Material* material() const { return material_; }

    // Left, bottom, right, top in pixels: corners keep their size, the middle stretches.
    void SetSlice(const std::array<float, 4>& insets);
    bool sliced() const { return sliced_; }
    const std::array<float, 4>& slice() const { return slice_; }

    void Draw(Renderer& renderer, const DrawState& state) override;

private:
    Retained<Frame> frame_;
    Retained<Material> material_;
    Blend blend_;
    std::array<float, 4> slice_{};
    bool size_set_ = false, sliced_ = false, flip_x_ = false, flip_y_ = false;
};

}  // namespace engine
