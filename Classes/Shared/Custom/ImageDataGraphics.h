#pragma once
#include <string>

#include "engine/scene/Node.h"
#include "Shared/Custom/FillMask.h"
#include "Shared/Custom/ImageDataSprite.h"

// A colouring page, centred on its position: a line drawing whose closed areas are filled one by one. Without
// its picture it shows nothing and does nothing.
class ImageDataGraphics : public engine::Node {
public:
    struct Point {  // a pixel, from the lower left corner
        int x = 0, y = 0;
    };

    // The saved colouring is shown when it can be loaded and has the picture's size.
    static ImageDataGraphics* Create(const std::string& picture, const std::string& saved = "");
    bool Init(const std::string& picture, const std::string& saved);

    // Colours the area under the point, also when it has a colour already. True when it had none. A colour
    // too transparent to count as one is refused.
    bool FillColor(engine::Vec2 world, engine::Color4 color);
    void CleanGraphics();
    bool SaveGraphics(const std::string& path) const;

    // The steps of a fill, without the upload. A filled area stays out of the mask until ResetFlag.
    void FillAreaColor(int x, int y, engine::Color4 color);
    void RefreshDst(int x, int y, engine::Color4 base, engine::Color4 fill);
    void ResetFlag() { mask_.Reset(); }

    bool IsInArea(int x, int y) const;  // between the lines of the blank picture
    bool IsInArea(int x, int y, engine::Color4& out) const;
    bool IsInDstArea(int x, int y) const;  // and not coloured yet
    bool IsInDstArea(int x, int y, engine::Color4& out) const;

    ImageDataSprite* dst_sprite() const { return dst_sprite_; }
    const std::vector<FillMask::Area>& areas() const { return mask_.areas(); }

private:
    Point PixelUnder(engine::Vec2 world) const;

    engine::Retained<ImageDataSprite> dst_sprite_;  // the page as it is shown
    engine::Retained<ImageDataSprite> src_sprite_;  // the blank picture
    FillMask mask_;
};
