/*
 * Manages a main picture and the choice between its size and a set one. set_size_ remembers the
 * request while the picture's size rules; Resize and LoadMain go straight to Node::SetContentSize
 * so that they don't overwrite it.
 */
#include "engine/ui/PictureWidget.h"

namespace engine {

void PictureWidget::SetOwnSize(bool own_size) {
    own_size_ = own_size;
    if (own_size && main_.shown()) return Resize(picture_size());
    // Without a remembered size the present one is adopted: a widget that took 100 x 50 from its
    // picture keeps 100 x 50.
    if (!own_size && set_size_ != Size{}) return Resize(set_size_);
    set_size_ = content_size();
}

void PictureWidget::SetSlice(const std::array<float, 4>& insets) {
    main_.SetSlice(insets);
    PlacePictures();
}

void PictureWidget::SetContentSize(Size size) {
    set_size_ = size;
    if (!own_size_ || !main_.shown()) Resize(size);
}

bool PictureWidget::LoadMain(const std::string& name, PictureKind kind) {
    if (!LoadPicture(main_, name, kind)) return false;
    // Not through Resize, as PlacePictures follows below, once the look is up to date.
    if (own_size_ && main_.shown()) Node::SetContentSize(main_.size());
    OnLookChanged();
    PlacePictures();
    return true;
}

void PictureWidget::CopyFrom(const Widget& other) {
    Widget::CopyFrom(other);
    const auto& from = static_cast<const PictureWidget&>(other);
    own_size_ = from.own_size_;
    set_size_ = from.set_size_;
    CopyPicture(main_, from.main_);
    OnLookChanged();
    PlacePictures();
}

void PictureWidget::Resize(Size size) {
    Node::SetContentSize(size);
    PlacePictures();
}

}  // namespace engine
