#pragma once
#include <map>
#include <string>

#include "engine/anim/SkeletonData.h"
#include "engine/base/Ref.h"

namespace engine {
class SkeletonNode;
}

struct SprineCacheKey {
    std::string skeleton_file, atlas_file;
    auto operator<=>(const SprineCacheKey&) const = default;
};

struct SprineCacheValue {
    engine::Retained<engine::SkeletonData> data;  // keeps its atlas
};

// Skeletons that screens make again and again are parsed once. Their nodes share one copy, pictures included.
class SpineCache : public engine::Ref {
public:
    static SpineCache* SharedSpineCache();
    static void PurgeSpineCache();

    // Null when the data can't be loaded; the next request tries again.
    engine::SkeletonNode* AddSpineAni(const std::string& skeleton_file, const std::string& atlas_file);
    engine::SkeletonData* AddData(const std::string& skeleton_file, const std::string& atlas_file);
    engine::SkeletonData* GetData(const std::string& skeleton_file, const std::string& atlas_file) const;
    void RemoveAllData() { values_.clear(); }  // living nodes keep theirs

private:
    std::map<SprineCacheKey, SprineCacheValue> values_;
};
