/*
 * Keeps loaded textures in one map, so that a second request for a file costs a lookup instead of
 * a load; entries stay until they are removed.
 */
#include "engine/graphics/TextureCache.h"

#include "engine/base/Files.h"

namespace engine {

TextureCache& TextureCache::Main() {
    static auto& cache = *new TextureCache;
    return cache;
}

Texture* TextureCache::Add(const std::string& name) {
    if (Texture* known = Find(name)) return known;
    const std::string path = Files::Get().FullPath(name);
    Retained<Texture> texture = path.empty() ? nullptr : Texture::Load(path);
    if (!texture) return nullptr;
    return textures_[path] = std::move(texture);
}

// Null is dropped here because RemoveUnused looks into each entry without a check.
void TextureCache::Insert(const std::string& key, Texture* texture) {
    if (texture) textures_[key] = texture;
}

Texture* TextureCache::Find(const std::string& name) const {
    // The name as given goes first, so that keys from Insert match without asking Files.
    auto found = textures_.find(name);
    if (found == textures_.end()) found = textures_.find(Files::Get().FullPath(name));
    return found == textures_.end() ? nullptr : found->second.get();
}

void TextureCache::Remove(const std::string& name) {
    if (!textures_.erase(name)) textures_.erase(Files::Get().FullPath(name));
}

void TextureCache::RemoveUnused() {
    std::erase_if(textures_, [](const auto& entry) { return entry.second->reference_count() == 1; });
}

}  // namespace engine
