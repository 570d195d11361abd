/*
 * Draws a box picture with a mark over it, the mark being visible only while the box is selected.
 * Each change of state goes through SetSelected, so that OnLookChanged can show or hide the mark.
 */
#include "engine/ui/CheckBox.h"

namespace engine {

void CheckBox::LoadPictures(const std::string& box, PictureKind box_kind, const std::string& mark,
                            PictureKind mark_kind) {
    LoadMain(box, box_kind);
    LoadPicture(mark_, mark, mark_kind);
    OnLookChanged();
    PlacePictures();
}

void CheckBox::SetSelected(bool selected) {
    selected_ = selected;
    OnLookChanged();
}

void CheckBox::CopyFrom(const Widget& other) {
    PictureWidget::CopyFrom(other);
    const auto& from = static_cast<const CheckBox&>(other);
    CopyPicture(mark_, from.mark_);
    SetSelected(from.selected_);
    PlacePictures();
}

void CheckBox::OnLookChanged() {
    for (const Picture* picture : {&main_, &mark_})
        if (picture->sprite) picture->sprite->SetFlip(flip_x(), flip_y());
    if (mark_.sprite) mark_.sprite->SetVisible(selected_);
}

void CheckBox::PlacePictures() {
    const Size box = content_size(), own = main_.size(), mark = mark_.size();
    main_.Fill(box);
    mark_.Fill(box);
    if (own.width <= 0 || own.height <= 0 || !mark_.sprite) return;
    // The mark grows with the box: a 40 wide box picture shown at 80 makes a 20 wide mark 40.
    mark_.sprite->SetContentSize({mark.width * box.width / own.width, mark.height * box.height / own.height});
}

}  // namespace engine
