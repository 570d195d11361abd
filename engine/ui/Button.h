#pragma once
#include <array>
#include <string>

#include "engine/ui/PictureWidget.h"

namespace engine {

class Material;

// Normal, pressed and disabled picture. Without a disabled picture it turns grey when disabled, unless the
// game has set a material.
class Button : public PictureWidget {
public:
    enum Look { kNormal, kPressed, kDisabled };

    static Button* Create(const std::string& name = "", PictureKind kind = PictureKind::kFile);

    void Load(Look look, const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetSlice(Look look, const std::array<float, 4>& insets);
    using PictureWidget::SetSlice;

protected:
    Widget* NewOfKind() const override { return new Button; }
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;
    void PlacePictures() override;

private:
    void SetGrey(bool grey);

    Picture pressed_, disabled_;
    Retained<Material> grey_;  // on the normal picture, while it stands for the disabled one
};

}  // namespace engine
