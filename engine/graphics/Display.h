#pragma once
#include "engine/base/Geometry.h"

namespace engine {

// The frame on the device, the design resolution that the game draws in, and the way between them.
class Display {
public:
    static Display& Get();

    void SetFrameSize(Size pixels);
    Size frame_size() const { return frame_size_; }

    // Shown whole and centred, at one scale for both axes.
    void SetDesignResolution(Size points);
    Size design_resolution() const { return design_; }
    Size visible_size() const { return design_; }
    Vec2 visible_origin() const { return {}; }
    float scale_x() const { return scale_; }  // pixels per point
    float scale_y() const { return scale_; }
    float content_scale_factor() const { return 1; }

    Rect viewport() const { return viewport_; }  // pixels of the frame, from its lower left corner
    Vec2 ToWorld(Vec2 pixel) const;              // from window coordinates, origin top left
    Vec2 ToWindow(Vec2 world) const;

private:
    void Fit();

    Size frame_size_{640, 960};
    Size design_{640, 960};
    float scale_ = 1;
    Rect viewport_{0, 0, 640, 960};
};

}  // namespace engine
