#pragma once
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

class LoadingBar : public Widget {
public:
    static LoadingBar* Create();

    void Load(const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetPercent(float percent);  // clamped to 0..100, NaN is 0
    float percent() const { return percent_; }
    void SetFromRight(bool from_right) { from_right_ = from_right; }
    bool from_right() const { return from_right_; }

    void Draw(Renderer& renderer, const DrawState& state) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;

private:
    std::string picture_name_;
    PictureKind picture_kind_ = PictureKind::kFile;
    Retained<Frame> frame_;
    float percent_ = 100;
    bool from_right_ = false;
};

}  // namespace engine
