/*
 * Keeps one texture cache for the whole run and gives references back to it by texture instead of
 * by name.
 */
#include "Shared/Tools/SpineTextureCache.h"

#include <algorithm>

using engine::Texture;

SpineTextureCache* SpineTextureCache::SharedSpineTextureCache() {
    // Never deleted, so it outlives all other statics at exit.
    static auto& cache = *new SpineTextureCache;
    return &cache;
}

bool SpineTextureCache::Holds(const Texture* texture) const {
    return texture && std::any_of(textures_.begin(), textures_.end(),
                                  [texture](const auto& entry) { return entry.second.get() == texture; });
}

bool SpineTextureCache::RemoveTexture(Texture* texture) {
    if (!Holds(texture)) return false;
    // Calling Release here would leave the entry pointing at a dead texture.
    if (texture->reference_count() == 1)  // the cache's own, which goes with the entry
        std::erase_if(textures_, [texture](const auto& entry) { return entry.second.get() == texture; });
    else
        texture->Release();
    return true;
}
