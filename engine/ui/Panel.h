#pragma once
#include <array>
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

class Material;

// A box for other widgets: with a colour, a picture or nothing behind them, and able to clip them.
class Panel : public Widget {
public:
    enum class Fill { kNone, kSolid };

    static Panel* Create();

    void SetFillColor(Color3 color);  // shows it
    Color3 fill_color() const { return fill_color_; }
    void SetFill(Fill fill) { fill_ = fill; }
    Fill fill() const { return fill_; }
    void SetFillOpacity(int opacity) { fill_opacity_ = opacity; }
    int fill_opacity() const { return fill_opacity_; }

    void LoadBackground(const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetBackgroundSlice(const std::array<float, 4>& insets);
    const std::string& background_name() const { return background_name_; }

    void SetClips(bool clips) { clips_ = clips; }  // to its rectangle, at once after a change of size
    bool clips() const { return clips_; }

    void SetContentSize(Size size) override;
    Sprite* picture() const override { return background_; }  // the background picture, null without one
    // The material of the colour behind the children, for panels without a picture.
    void SetFillMaterial(Material* material) { fill_material_ = material; }
    Material* fill_material() const { return fill_material_; }

    void Draw(Renderer& renderer, const DrawState& state) override;
    void Visit(Renderer& renderer, const DrawState& parent) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;

private:
    Fill fill_ = Fill::kNone;
    Color3 fill_color_;
    int fill_opacity_ = 255;
    Retained<Material> fill_material_;
    std::string background_name_;
    PictureKind background_kind_ = PictureKind::kFile;
    std::array<float, 4> background_slice_{};
    Sprite* background_ = nullptr;  // a child, drawn first
    bool clips_ = false;
};

}  // namespace engine
