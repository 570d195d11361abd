#pragma once
#include <string>

#include "engine/graphics/Image.h"
#include "engine/scene/Sprite.h"
#include "Shared/Custom/FillMask.h"

// A sprite that keeps its picture in memory, to be read, changed and saved pixel by pixel. Pixels count from
// the lower left corner and have straight alpha; what is changed shows after UpdateTex.
class ImageDataSprite : public engine::Sprite {
public:
    // Null when the file can't be loaded. Pixels and texture are the sprite's own even without force_new, so
    // painting never reaches the texture cache.
    static ImageDataSprite* Create(const std::string& path, bool force_new);
    virtual bool InitWithFile(const std::string& path, bool force_new);

    const engine::Image* image() const { return image_; }
    bool HasSizeOf(const ImageDataSprite& other) const;

    bool GetPixelColor(int x, int y, engine::Color4& out) const;  // false outside
    engine::Color4 GetPixelColor(engine::Vec2 world) const;       // opaque black outside
    // The base is laid over the fill by its alpha; the pixel gets the fill's alpha.
    void SetPixelColor(int x, int y, engine::Color4 base, engine::Color4 fill);
    // Both for a drawing of the same size.
    void PaintRuns(const std::vector<FillMask::Run>& runs, engine::Color4 fill);
    void SpreadFirstPixel(const FillMask::Rim& rim);
    void CopyFromImage(const ImageDataSprite* other, bool update_texture);

    void UpdateTex();
    bool SaveImage(const std::string& path) const;  // a failure keeps the old file

private:
    engine::Texture* addImage(const std::string& path);
    uint8_t* PixelAt(int x, int y) const;  // null outside

    engine::Retained<engine::Image> image_;
};
