/*
 * Fits the design resolution into the frame and converts points between the two; both setters call
 * Fit, so scale and viewport stay in step.
 */
#include "engine/graphics/Display.h"

#include <cmath>

namespace engine {

Display& Display::Get() {
    static auto& display = *new Display;
    return display;
}

void Display::SetFrameSize(Size pixels) {
    frame_size_ = pixels;
    Fit();
}

void Display::SetDesignResolution(Size points) {
    design_ = points;
    Fit();
}

void Display::Fit() {
    if (design_.width <= 0 || design_.height <= 0) return;
    scale_ = std::min(frame_size_.width / design_.width, frame_size_.height / design_.height);
    // Whole pixels: 1079.9999 would leave a dark line at the side of a 1080 frame.
    const float width = std::round(design_.width * scale_), height = std::round(design_.height * scale_);
    // A 640 x 960 design in a 1080 x 1920 frame gets scale 1.6875 and height 1620, which leaves
    // 150 pixels below and above.
    viewport_ = {std::floor((frame_size_.width - width) / 2), std::floor((frame_size_.height - height) / 2),
                 width, height};
}

Vec2 Display::ToWorld(Vec2 pixel) const {
    // Window y runs down and world y up, hence the subtraction.
    return {(pixel.x - viewport_.x) / scale_, (frame_size_.height - pixel.y - viewport_.y) / scale_};
}

Vec2 Display::ToWindow(Vec2 world) const {
    return {world.x * scale_ + viewport_.x, frame_size_.height - world.y * scale_ - viewport_.y};
}

}  // namespace engine
