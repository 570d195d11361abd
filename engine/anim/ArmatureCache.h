#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/anim/ArmatureData.h"
#include "engine/base/Retained.h"

namespace engine {

class ArmatureCache {
public:
    static ArmatureCache& Get();

    bool Add(const std::string& file);          // loads once; false when it is missing or broken
    void Remove(const std::string& full_path);  // living armatures keep their data
    bool IsLoaded(const std::string& file) const;
    ArmatureData* Find(const std::string& armature) const;  // null when unknown
    void Clear();

private:
    std::map<std::string, std::vector<std::string>> files_;  // full path: armatures
    std::map<std::string, Retained<ArmatureData>> data_;
};

}  // namespace engine
