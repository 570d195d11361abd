#pragma once
#include <functional>
#include <string>

#include "engine/graphics/SheetCache.h"
#include "engine/ui/Widget.h"

namespace engine {

class Slider : public Widget {
public:
    static Slider* Create();

    void LoadPictures(const std::string& track, PictureKind track_kind, const std::string& knob,
                      PictureKind knob_kind);
    void SetPercent(int percent);  // 0..100; no event
    int percent() const { return percent_; }
    void SetChangeListener(std::function<void(Slider&)> changed) {
        changed_ = std::move(changed);
    }  // by finger
    Sprite* picture() const override { return track_; }
    bool TouchBegan(const Touch& touch) override;
    void TouchMoved(const Touch& touch) override;
    void SetContentSize(Size size) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;

private:
    void FollowFinger(Vec2 world);
    void PlaceKnob();

    std::string track_name_, knob_name_;
    PictureKind track_kind_ = PictureKind::kFile, knob_kind_ = PictureKind::kFile;
    Sprite *track_ = nullptr, *knob_ = nullptr;  // children
    int percent_ = 0;
    std::function<void(Slider&)> changed_;
};

}  // namespace engine
