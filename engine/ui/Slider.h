/*
 * Declares a slider that holds a percent and moves its knob with the finger. Code sets the value
 * silently through SetPercent, while a finger that changes it also reaches the change listener.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/ui/PictureWidget.h"

namespace engine {

class Slider : public PictureWidget {
public:
    static Slider* Create() { return MakeAutoreleased<Slider>(); }
    // With this off, TouchBegan leaves no scroller set, so later moves can't be taken over by a
    // scroll view above.
    Slider() { SetPropagatesTouches(false); }

    void LoadPictures(const std::string& track, PictureKind track_kind, const std::string& knob,
                      PictureKind knob_kind);
    void SetPercent(int percent);  // 0..100; no event
    int percent() const { return percent_; }
    void SetChangeListener(std::function<void(Slider&)> changed) {
        changed_ = std::move(changed);
    }  // by finger

    bool TouchBegan(const Touch& touch) override;
    void TouchMoved(const Touch& touch) override;

protected:
    Widget* NewOfKind() const override { return new Slider; }
    void CopyFrom(const Widget& other) override;
    void PlacePictures() override;

private:
    void FollowFinger(const Touch& touch);

    Picture knob_;  // in its own size
    int percent_ = 0;
    std::function<void(Slider&)> changed_;
};

}  // namespace engine
