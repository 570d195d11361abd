#pragma once
#include "engine/graphics/TextureCache.h"

// The pictures that dress the characters, apart from all others: views empty it when they close.
class SpineTextureCache : public engine::TextureCache {
public:
    static SpineTextureCache* SharedSpineTextureCache();

    bool Holds(const engine::Texture* texture) const;
    // Gives back one reference to a texture of this cache, and forgets the texture with the last one. False
    // for any other.
    bool RemoveTexture(engine::Texture* texture);
};
