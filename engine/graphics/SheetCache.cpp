/*
 * Reads sprite sheets from property lists and cuts each sheet's picture into named frames, kept
 * under the sheet's full path. Add fills the map, Find searches it by frame name, and Picture also
 * accepts an image file in place of a frame.
 */
#include "engine/graphics/SheetCache.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/PropertyList.h"
#include "engine/graphics/TextureCache.h"

namespace engine {

SheetCache& SheetCache::Get() {
    static auto& cache = *new SheetCache;
    return cache;
}

bool SheetCache::Add(const std::string& sheet_file) {
    const std::string path = Files::Get().FullPath(sheet_file);
    if (sheets_.contains(path)) return true;
    const PropertyList sheet = PropertyList::Read(path.empty() ? sheet_file : path);
    if (!sheet.Has("texture")) return false;
    // The picture lies beside its sheet: "ui/a.plist" naming "a.png" gives "ui/a.png". Without a
    // slash, rfind's npos + 1 wraps to 0 and the folder is empty.
    const std::string picture = path.substr(0, path.rfind('/') + 1) + sheet["texture"].text;
    Texture* texture = TextureCache::Main().Add(picture);
    if (!texture) {
        Log::Write(LogLevel::kError, "sheet", sheet_file + ": no picture " + picture);
        return false;
    }
    // The entry is made only once the picture is there, so a failed Add can be repeated.
    Frames& frames = sheets_[path];
    for (const auto& [name, box] : sheet["frames"].members)
        frames[name] = Frame::Create(texture, {box.item(0), box.item(1), box.item(2), box.item(3)});
    return true;
}

void SheetCache::Remove(const std::string& sheet_file) {
    sheets_.erase(Files::Get().FullPath(sheet_file));
}

bool SheetCache::IsLoaded(const std::string& sheet_file) const {
    return sheets_.contains(Files::Get().FullPath(sheet_file));
}

Frame* SheetCache::Find(const std::string& frame_name) const {
    // Where two sheets have a frame of the same name, the one whose path sorts first wins.
    for (const auto& [path, frames] : sheets_)
        if (const auto found = frames.find(frame_name); found != frames.end()) return found->second;
    return nullptr;
}

Frame* SheetCache::Picture(const std::string& name, PictureKind kind) const {
    Frame* frame = kind == PictureKind::kFrame ? Find(name) : Frame::Create(TextureCache::Main().Add(name));
    if (!frame) Log::Write(LogLevel::kError, "picture", "missing: " + name);
    return frame;
}

void SheetCache::Clear() {
    sheets_.clear();
}

}  // namespace engine
