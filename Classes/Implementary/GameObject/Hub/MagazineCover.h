#pragma once
#include "engine/base/Retained.h"
#include "engine/scene/RenderTexture.h"

// The picture of a well-dressed customer, from the stage until the shop room keeps or drops it.
class MagazineCover {
public:
    void Take(engine::Node& role);  // leaves the node as it was
    bool Save();                    // and drops it; a failure leaves the former file whole
    void Drop() { texture_ = nullptr; }

    engine::RenderTexture* texture() const { return texture_; }

private:
    engine::Retained<engine::RenderTexture> texture_;
};
