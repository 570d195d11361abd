/*
 * Loading a pressed or disabled picture, or copying a button, runs OnLookChanged, which picks the
 * one picture to show, and then PlacePictures, which fits all three to the content size.
 * OnLookChanged ends in SetGrey, which stands in for a disabled picture that isn't there.
 */
#include "engine/ui/Button.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Program.h"

namespace engine {

Button* Button::Create(const std::string& name, PictureKind kind) {
    auto* button = MakeAutoreleased<Button>();
    if (!name.empty()) button->Load(kNormal, name, kind);
    return button;
}

void Button::Load(Look look, const std::string& name, PictureKind kind) {
    if (look == kNormal) {
        LoadMain(name, kind);
        return;
    }
    // A failed load brings nothing new to show or place.
    if (!LoadPicture(look == kPressed ? pressed_ : disabled_, name, kind)) return;
    OnLookChanged();
    PlacePictures();
}

void Button::SetSlice(Look look, const std::array<float, 4>& insets) {
    (look == kNormal ? main_ : look == kPressed ? pressed_ : disabled_).SetSlice(insets);
    PlacePictures();
}

void Button::CopyFrom(const Widget& other) {
    PictureWidget::CopyFrom(other);
    const auto& from = static_cast<const Button&>(other);
    CopyPicture(pressed_, from.pressed_);
    CopyPicture(disabled_, from.disabled_);
    OnLookChanged();
    PlacePictures();
}

void Button::OnLookChanged() {
    // The two flags need opposite values of enabled(), so at most one is true; with neither, the
    // normal picture shows.
    const bool shows_disabled = !enabled() && disabled_.shown();
    const bool shows_pressed = enabled() && highlighted() && pressed_.shown();
    for (const Picture* picture : {&main_, &pressed_, &disabled_})
        if (picture->sprite) picture->sprite->SetFlip(flip_x(), flip_y());
    if (main_.sprite) main_.sprite->SetVisible(!shows_disabled && !shows_pressed);
    if (pressed_.sprite) pressed_.sprite->SetVisible(shows_pressed);
    if (disabled_.sprite) disabled_.sprite->SetVisible(shows_disabled);
    SetGrey(!enabled() && !shows_disabled);
}

void Button::PlacePictures() {
    for (const Picture* picture : {&main_, &pressed_, &disabled_})
        picture->Fill(content_size());
}

void Button::SetGrey(bool grey) {
    if (!main_.sprite) return;
    Material* now = main_.sprite->material();
    // A sprite that already has a material, the game's or the grey one, keeps it.
    if (grey && !now) {
        grey_ = Material::Create(Program::Grey());
        main_.sprite->SetMaterial(grey_);
    } else if (!grey && grey_) {
        // A material that the game set in the meantime differs from grey_ and must survive
        // enabling.
        if (now == grey_) main_.sprite->SetMaterial(nullptr);
        grey_ = nullptr;
    }
}

}  // namespace engine
