#pragma once
#include <array>
#include <string>

#include "engine/ui/Widget.h"

namespace engine {

// What the widgets with a main picture share.
class PictureWidget : public Widget {
public:
    PictureWidget() { Node::SetAnchor({0.5f, 0.5f}); }

    // On: the widget has the picture's size at any time. Off: the picture fills the size that was set.
    void SetOwnSize(bool own_size);
    bool own_size() const { return own_size_; }
    void SetSlice(const std::array<float, 4>& insets);  // left, bottom, right, top in pixels

    void SetContentSize(Size size) override;  // with its own size on it is only remembered
    Sprite* picture() const override { return main_.shown(); }

protected:
    bool LoadMain(const std::string& name, PictureKind kind);
    void CopyFrom(const Widget& other) override;
    virtual void PlacePictures() { main_.Fill(content_size()); }
    virtual Size picture_size() const { return main_.size(); }

    Picture main_;

private:
    void Resize(Size size);

    bool own_size_ = true;
    Size set_size_;
};

}  // namespace engine
