#pragma once
#include <map>
#include <string>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "engine/graphics/Frame.h"

namespace engine {

// The pictures of a skeleton: pages beside the atlas file, loaded through the main texture cache.
class Atlas : public Ref {
public:
    struct Region {
        Retained<Frame> frame;
        Size original;  // before empty borders were cut
        Vec2 offset;    // of the cut picture, from the lower left
    };

    static Atlas* Load(const std::string& file);  // null, with a log line, when missing or broken
    const Region* Find(const std::string& region) const;

private:
    std::map<std::string, Region> regions_;
};

}  // namespace engine
