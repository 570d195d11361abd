/*
 * Shows a whole-number percent as a knob over a track picture. SetPercent is the one place that
 * writes the value, clamping it and then placing both pictures again. Touches go first through the
 * base class, then to FollowFinger, which alone calls the change listener.
 */
#include "engine/ui/Slider.h"

#include <algorithm>
#include <cmath>

namespace engine {

void Slider::LoadPictures(const std::string& track, PictureKind track_kind, const std::string& knob,
                          PictureKind knob_kind) {
    LoadMain(track, track_kind);
    LoadPicture(knob_, knob, knob_kind);
    PlacePictures();
}

void Slider::SetPercent(int percent) {
    percent_ = std::clamp(percent, 0, 100);
    PlacePictures();
}

bool Slider::TouchBegan(const Touch& touch) {
    // The base also returns true for a second finger; FollowFinger drops that one by its id.
    if (!PictureWidget::TouchBegan(touch)) return false;
    FollowFinger(touch);
    return true;
}

void Slider::TouchMoved(const Touch& touch) {
    PictureWidget::TouchMoved(touch);
    FollowFinger(touch);
}

void Slider::CopyFrom(const Widget& other) {
    PictureWidget::CopyFrom(other);
    const auto& from = static_cast<const Slider&>(other);
    CopyPicture(knob_, from.knob_);
    SetPercent(from.percent_);
}

void Slider::PlacePictures() {
    const Size size = content_size();
    main_.Fill(size);
    if (!knob_.sprite) return;
    knob_.sprite->SetContentSize(knob_.size());
    // The knob's centre stands at the percent of the width: 25 on a width of 200 gives x = 50.
    knob_.sprite->SetPosition({size.width * static_cast<float>(percent_) / 100, size.height / 2});
}

void Slider::FollowFinger(const Touch& touch) {
    if (!follows(touch) || content_size().width <= 0) return;
    const int before = percent_;
    // x = 50 on a width of 150 is 33.3 and becomes 33; a finger left of the box gives a negative
    // number, which SetPercent turns into 0.
    SetPercent(static_cast<int>(std::lround(ToLocal(touch.location).x / content_size().width * 100)));
    if (percent_ == before) return;
    // The copy keeps the function alive if the listener replaces itself during the call.
    if (const auto changed = changed_) changed(*this);
}

}  // namespace engine
