#pragma once
#include <functional>

#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"

class ColorfyInfo;
class ImageDataGraphics;

// Holds the page that is being coloured: zooms it, pans it, and tells a tap from a pan.
class Easel {
public:
    using TapCallback = std::function<void(engine::Vec2 world)>;

    void Init(const engine::Node* root);
    void Listen(TapCallback tap, std::function<void()> zoom);

    void Put(const ColorfyInfo& page);  // whole in sight
    void TakeOff();
    void UpdateScale();

    ImageDataGraphics* cur_graphics() const { return cur_graphics_; }  // null without a page
    engine::Node* stand() const { return stand_; }
    engine::Node* scroll() const { return scroll_; }
    engine::Node* panel() const { return panel_; }
    engine::Node* slider() const { return slider_; }

private:
    void OnTouch(engine::TouchPhase phase);

    engine::Node* stand_ = nullptr;  // owned by the layout, as the next three are
    engine::ScrollView* scroll_ = nullptr;
    engine::Node* panel_ = nullptr;
    engine::Slider* slider_ = nullptr;
    ImageDataGraphics* cur_graphics_ = nullptr;  // a child of the panel
    TapCallback tap_;
    bool is_moved_ = false;
};
