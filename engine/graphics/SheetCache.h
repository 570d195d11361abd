#pragma once
#include <map>
#include <string>

#include "engine/base/Retained.h"
#include "engine/graphics/Frame.h"

namespace engine {

// How a picture is named: 0 by its image file, 1 by a frame of a loaded sheet.
enum class PictureKind { kFile = 0, kFrame = 1 };

// The frames of the loaded sprite sheets by name.
class SheetCache {
public:
    static SheetCache& Get();

    bool Add(const std::string& sheet_file);  // false when it is missing or broken; again does nothing
    void Remove(const std::string& sheet_file);
    bool IsLoaded(const std::string& sheet_file) const;
    Frame* Find(const std::string& frame_name) const;  // null when missing

    // The picture as everybody asks for it; null, with a log line, when it is missing.
    Frame* Picture(const std::string& name, PictureKind kind) const;
    void Clear();

private:
    using Frames = std::map<std::string, Retained<Frame>>;  // by name

    std::map<std::string, Frames> sheets_;  // by full path
};

}  // namespace engine
