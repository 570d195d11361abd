#pragma once
#include <cstdint>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

namespace engine {

class Image;

// A picture on the graphics card, premultiplied. Row 0 is the top row of the file it came from.
class Texture : public Ref {
public:
    static Texture* Create(const std::string& file);  // without the cache; null when it can't be loaded
    static Retained<Texture> Load(const std::string& file);  // the same past the pool
    static Texture* Create(Image* image);  // keeps the image, to be made again after a lost context
    static Texture* CreateTarget(int width, int height);  // to be drawn into; row 0 is y = 0
    Texture();
    ~Texture() override;

    void Upload(Image* image);  // anew as a whole

    int width() const { return width_; }  // pixels
    int height() const { return height_; }
    Size size() const { return {static_cast<float>(width_), static_cast<float>(height_)}; }  // points
    uint32_t handle() const { return handle_; }  // of the GL backend
    const std::string& file() const { return file_; }

    void Restore();  // after a lost context
    static void RestoreAll();

private:
    void SetPixels(Image& image);  // spoils any image but the one that is kept

    int width_ = 0, height_ = 0;
    bool is_target_ = false;
    uint32_t handle_ = 0;
    std::string file_;
    Retained<Image> image_;
};

}  // namespace engine
