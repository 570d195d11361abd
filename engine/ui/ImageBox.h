#pragma once
#include <string>

#include "engine/ui/PictureWidget.h"

namespace engine {

// A picture as a widget.
class ImageBox : public PictureWidget {
public:
    static ImageBox* Create(const std::string& name = "", PictureKind kind = PictureKind::kFile);

    // "" clears; a missing picture is logged and the old one stays.
    void Load(const std::string& name, PictureKind kind = PictureKind::kFile) { LoadMain(name, kind); }
    const std::string& picture_name() const { return main_.name; }
    PictureKind picture_kind() const { return main_.kind; }

protected:
    Widget* NewOfKind() const override { return new ImageBox; }
    void OnLookChanged() override;
};

}  // namespace engine
