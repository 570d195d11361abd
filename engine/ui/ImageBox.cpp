/*
 * Shows one picture, kept by the base class, and passes the widget's flip on to its sprite.
 */
#include "engine/ui/ImageBox.h"

namespace engine {

ImageBox* ImageBox::Create(const std::string& name, PictureKind kind) {
    auto* image = MakeAutoreleased<ImageBox>();
    if (!name.empty()) image->Load(name, kind);
    return image;
}

void ImageBox::OnLookChanged() {
    if (main_.sprite) main_.sprite->SetFlip(flip_x(), flip_y());
}

}  // namespace engine
