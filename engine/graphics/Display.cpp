#include "engine/graphics/Display.h"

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
    const Size shown = design_ * scale_;
    viewport_ = {(frame_size_.width - shown.width) / 2, (frame_size_.height - shown.height) / 2, shown.width,
                 shown.height};
}

Vec2 Display::ToWorld(Vec2 pixel) const {
    return {(pixel.x - viewport_.x) / scale_, (frame_size_.height - pixel.y - viewport_.y) / scale_};
}

Vec2 Display::ToWindow(Vec2 world) const {
    return {world.x * scale_ + viewport_.x, frame_size_.height - world.y * scale_ - viewport_.y};
}

}  // namespace engine
