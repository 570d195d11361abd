#pragma once
#include <array>
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

// Normal, pressed and disabled picture. Without a disabled picture it turns grey when disabled, unless the
// game has set a material.
class Button : public Widget {
public:
    enum Look { kNormal, kPressed, kDisabled, kLookCount };

    static Button* Create(const std::string& name = "", PictureKind kind = PictureKind::kFile);

    void Load(Look look, const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetContentSize(Size size) override;
    Sprite* picture() const override { return sprites_[kNormal]; }

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;

private:
    struct Picture {
        std::string name;
        PictureKind kind = PictureKind::kFile;
    };
    std::array<Picture, kLookCount> pictures_;
    std::array<Sprite*, kLookCount> sprites_{};  // children
};

}  // namespace engine
