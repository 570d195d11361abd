/*
 * Parses each pair of skeleton and atlas files on first request, keeps the data in a map under
 * both names, and makes a new node from it for each caller. AddSpineAni looks in the map before it
 * loads.
 */
#include "Shared/Tools/SpineCache.h"

#include "engine/anim/SkeletonNode.h"
#include "engine/base/Check.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

SpineCache* SpineCache::SharedSpineCache() {
    return Singleton<SpineCache>::Shared();
}

void SpineCache::PurgeSpineCache() {
    Singleton<SpineCache>::Purge();
}

SkeletonNode* SpineCache::AddSpineAni(const std::string& skeleton_file, const std::string& atlas_file) {
    SkeletonData* data = GetData(skeleton_file, atlas_file);
    if (!data) data = AddData(skeleton_file, atlas_file);
    return GAME_CHECK(data) ? SkeletonNode::Create(data) : nullptr;
}

SkeletonData* SpineCache::AddData(const std::string& skeleton_file, const std::string& atlas_file) {
    Atlas* atlas = Atlas::Load(atlas_file);
    if (!GAME_CHECK(atlas, "Error reading atlas file.")) return nullptr;
    std::string error;
    SkeletonData* data = SkeletonData::Load(skeleton_file, atlas, &error);
    // Read only when data is null, so a successful load isn't hurt by the text set here.
    if (error.empty()) error = "Error reading skeleton data file.";
    if (!GAME_CHECK(data, error.c_str())) return nullptr;
    // Stored only after both loads succeed, so a failure leaves no entry behind.
    values_[{skeleton_file, atlas_file}] = {data};
    return data;
}

SkeletonData* SpineCache::GetData(const std::string& skeleton_file, const std::string& atlas_file) const {
    const auto found = values_.find({skeleton_file, atlas_file});
    return found == values_.end() ? nullptr : found->second.data.get();
}
