#pragma once
#include <string>

#include "engine/ui/PictureWidget.h"

namespace engine {

// Toggles before its listener hears that the touch has ended.
class CheckBox : public PictureWidget {
public:
    static CheckBox* Create() { return MakeAutoreleased<CheckBox>(); }

    void LoadPictures(const std::string& box, PictureKind box_kind, const std::string& mark,
                      PictureKind mark_kind);
    void SetSelected(bool selected);  // no event
    bool selected() const { return selected_; }

protected:
    Widget* NewOfKind() const override { return new CheckBox; }
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;
    void OnTapped() override { SetSelected(!selected_); }
    void PlacePictures() override;

private:
    Picture mark_;  // in its own size, in the middle
    bool selected_ = false;
};

}  // namespace engine
