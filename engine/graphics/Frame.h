#pragma once
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "engine/graphics/Texture.h"

namespace engine {

// A part of a texture.
class Frame : public Ref {
public:
    static Frame* Create(Texture* texture);               // the whole of it
    static Frame* Create(Texture* texture, Rect pixels);  // counted from row 0 of the texture

    Texture* texture() const { return texture_; }
    const Rect& rect() const { return rect_; }
    Size size() const { return {rect_.width, rect_.height}; }

private:
    Retained<Texture> texture_;
    Rect rect_;
};

}  // namespace engine
