#pragma once
#include <array>
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

// A picture as a widget.
class ImageBox : public Widget {
public:
    static ImageBox* Create(const std::string& name = "", PictureKind kind = PictureKind::kFile);

    // "" clears; a missing picture is logged and the old one stays.
    void Load(const std::string& name, PictureKind kind = PictureKind::kFile);
    const std::string& picture_name() const { return picture_name_; }
    PictureKind picture_kind() const { return picture_kind_; }

    // On: the widget takes the picture's size at once. Off: the picture fills the size that was set.
    void SetOwnSize(bool own_size);
    bool own_size() const { return own_size_; }
    void SetSlice(const std::array<float, 4>& insets);  // left, bottom, right, top in pixels

    void SetContentSize(Size size) override;
    Sprite* picture() const override { return sprite_; }

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;

private:
    void PlacePicture();

    Sprite* sprite_ = nullptr;  // a child, null while nothing shows
    std::string picture_name_;
    PictureKind picture_kind_ = PictureKind::kFile;
    bool own_size_ = true;
    std::array<float, 4> slice_{};
};

}  // namespace engine
