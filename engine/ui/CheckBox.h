#pragma once
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

// Toggles before its listener hears that the touch has ended.
class CheckBox : public Widget {
public:
    static CheckBox* Create();

    void LoadPictures(const std::string& box, PictureKind box_kind, const std::string& mark,
                      PictureKind mark_kind);
    void SetSelected(bool selected);  // no event
    bool selected() const { return selected_; }
    Sprite* picture() const override { return box_; }
    void TouchEnded(const Touch& touch) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    void OnLookChanged() override;

private:
    std::string box_name_, mark_name_;
    PictureKind box_kind_ = PictureKind::kFile, mark_kind_ = PictureKind::kFile;
    Sprite *box_ = nullptr, *mark_ = nullptr;  // children
    bool selected_ = false;
};

}  // namespace engine
