#pragma once
#include <array>
#include <string>

#include "engine/graphics/Material.h"
#include "engine/ui/Widget.h"

namespace engine {

// A box for other widgets: with a colour, a picture or nothing behind them, and able to clip them.
class Panel : public Widget {
public:
    enum class Fill { kNone, kSolid };

    static Panel* Create() { return MakeAutoreleased<Panel>(); }

    void SetFillColor(Color3 color);  // shows it
    Color3 fill_color() const { return fill_color_; }
    void SetFill(Fill fill) { fill_ = fill; }
    Fill fill() const { return fill_; }
    void SetFillOpacity(int opacity) { fill_opacity_ = opacity; }
    int fill_opacity() const { return fill_opacity_; }

    void LoadBackground(const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetBackgroundSlice(const std::array<float, 4>& insets);

    void SetClips(bool clips) { clips_ = clips; }  // to its rectangle, at once after a change of size
    bool clips() const { return clips_; }

    void SetContentSize(Size size) override;
    Sprite* picture() const override {
        return background_.shown();
    }  // the background picture, null without one
    // The material of the colour behind the children, for panels without a picture.
    void SetFillMaterial(Material* material) { fill_material_ = material; }
    Material* fill_material() const { return fill_material_; }

    void Draw(Renderer& renderer, const DrawState& state) override;
    void Visit(Renderer& renderer, const DrawState& parent) override;

protected:
    Widget* NewOfKind() const override { return new Panel; }
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;

private:
    Fill fill_ = Fill::kNone;
    Color3 fill_color_;
    int fill_opacity_ = 255;
    Retained<Material> fill_material_;
    Picture background_;
    bool clips_ = false;
};

}  // namespace engine
