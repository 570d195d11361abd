/*
 * Holds armature data by armature name, and beside it the names that came from each file, so that
 * Remove can drop one file's armatures. Add reads a file into both maps, and Armature::Create
 * takes the data from Find. The two maps must change together.
 */
#include "engine/anim/ArmatureCache.h"

#include "engine/base/Files.h"
#include "engine/base/JsonObject.h"

namespace engine {
namespace {

constexpr int kUsualFps = 30, kHighestFps = 1000;

}  // namespace

ArmatureCache& ArmatureCache::Get() {
    static auto& cache = *new ArmatureCache;
    return cache;
}

bool ArmatureCache::Add(const std::string& file) {
    if (IsLoaded(file)) return true;
    rapidjson::Document document;
    if (!ReadJson(file, document)) return false;

    // The entry exists from here on, so a file without armatures also counts as loaded.
    std::vector<std::string>& names = files_[Files::Get().FullPath(file)];
    const JsonObject root(document, file);
    float fps = root.Number("fps", kUsualFps);
    // Negated so that NaN fails too.
    if (!(fps > 0 && fps <= kHighestFps)) {
        root.Complain("fps must lie above 0 and up to " + std::to_string(kHighestFps));
        fps = kUsualFps;
    }
    root.EachMember("armatures", [&](const std::string& name, const rapidjson::Value& value) {
        const JsonObject armature(value, file + ": " + name);
        // The earlier one stays. The name is not added for this file, so Remove cannot take the
        // other file's data.
        if (data_.contains(name))
            return armature.Complain("another loaded file has an armature of this name");
        data_[name] = Make<ArmatureData>(name, fps, armature);
        names.push_back(name);
    });
    root.CheckKeys();
    return true;
}

void ArmatureCache::Remove(const std::string& full_path) {
    const auto file = files_.find(full_path);
    if (file == files_.end()) return;
    for (const std::string& name : file->second)
        data_.erase(name);
    files_.erase(file);
}

bool ArmatureCache::IsLoaded(const std::string& file) const {
    return files_.contains(Files::Get().FullPath(file));
}

ArmatureData* ArmatureCache::Find(const std::string& armature) const {
    const auto found = data_.find(armature);
    return found == data_.end() ? nullptr : found->second.get();
}

void ArmatureCache::Clear() {
    files_.clear();
    data_.clear();
}

}  // namespace engine
