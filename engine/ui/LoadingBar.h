#pragma once
#include <string>

#include "engine/ui/PictureWidget.h"

namespace engine {

// Shows a part of its picture, from one side. A nine-slice picture is shortened, another one is cut.
class LoadingBar : public PictureWidget {
public:
    static LoadingBar* Create() { return MakeAutoreleased<LoadingBar>(); }

    void Load(const std::string& name, PictureKind kind = PictureKind::kFile);
    void SetPercent(float percent);  // clamped to 0..100, NaN is 0
    float percent() const { return percent_; }
    void SetFromRight(bool from_right);
    bool from_right() const { return from_right_; }

protected:
    Widget* NewOfKind() const override { return new LoadingBar; }
    void CopyFrom(const Widget& other) override;
    void PlacePictures() override;
    Size picture_size() const override;

private:
    Retained<Frame> whole_;
    float percent_ = 100;
    bool from_right_ = false;
};

}  // namespace engine
