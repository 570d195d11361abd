#pragma once
#include <map>
#include <string>

#include "engine/base/Retained.h"
#include "engine/graphics/Texture.h"

namespace engine {

// Textures by full path. The cache holds one reference each and uses no pool: a texture that only the cache
// holds has count 1 at any moment.
class TextureCache {
public:
    static TextureCache& Main();

    TextureCache() = default;
    TextureCache(const TextureCache&) = delete;
    virtual ~TextureCache() = default;

    // Loads at the first call; names resolve as in Files. Null when the file can't be loaded.
    Texture* Add(const std::string& name);
    void Insert(const std::string& key, Texture* texture);
    Texture* Find(const std::string& name) const;  // null when not in the cache
    void Remove(const std::string& name);          // only forgets the cache's reference
    virtual void RemoveUnused();                   // every texture that nobody else holds
    void Clear() { textures_.clear(); }
    size_t size() const { return textures_.size(); }

protected:
    std::map<std::string, Retained<Texture>> textures_;  // by full path or by the key given
};

}  // namespace engine
