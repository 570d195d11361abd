#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

namespace engine {

// Pixels in memory: 4 bytes RGBA, top row first, straight alpha.
class Image : public Ref {
public:
    // From a PNG or JPEG found through the search list; null when it is missing or broken.
    static Image* Create(const std::string& file);
    static Retained<Image> Load(const std::string& file);  // the same past the pool
    static Image* Create(int width, int height);           // fully transparent
    // Width and height, of a PNG without decoding it; 0 and 0 when it is missing.
    static std::pair<int, int> Measure(const std::string& file);

    int width() const { return width_; }
    int height() const { return height_; }
    uint8_t* pixels() { return pixels_.data(); }
    const uint8_t* pixels() const { return pixels_.data(); }

    // The path's ending decides: ".jpg", else PNG. True only when the whole file is on disk.
    bool Save(const std::string& path) const;

private:
    void Resize(int width, int height);

    int width_ = 0, height_ = 0;
    std::vector<uint8_t> pixels_;
};

}  // namespace engine
