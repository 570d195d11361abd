/*
 * Reads a text atlas in two passes. The first walks the lines and gathers entries, since a
 * region's properties follow its name; the second checks sizes and makes a Frame for each entry. A
 * failure in either logs one line and returns null, so there is no half-filled atlas.
 */
#include "engine/anim/Atlas.h"

#include <algorithm>
#include <sstream>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/graphics/TextureCache.h"

namespace engine {
namespace {

std::string Trim(const std::string& text) {
    const size_t first = text.find_first_not_of(" \t\r");
    // The carriage return goes too, so files with Windows line ends parse alike.
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

Vec2 ReadPair(const std::string& text) {
    const size_t comma = text.find(',');
    if (comma == std::string::npos) return {};
    return {static_cast<float>(ReadNumber(text)), static_cast<float>(ReadNumber(text.substr(comma + 1)))};
}

// A region as it stands in the file.
struct Entry {
    std::string name;
    Texture* page = nullptr;
    Vec2 place, size, original, offset;
};

}  // namespace

Atlas* Atlas::Load(const std::string& file) {
    const auto fail = [&](const std::string& why) -> Atlas* {
        Log::Write(LogLevel::kError, "atlas", file + ": " + why);
        return nullptr;
    };
    const std::string text = Files::Get().ReadText(file);
    // An empty file ends here as well.
    if (text.empty()) return fail("not found");

    // Blank lines part the pages. A page begins with its picture's name; then come its properties and its
    // regions, each with properties of its own.
    const std::string folder = file.substr(0, file.rfind('/') + 1);
    std::vector<Entry> entries;
    Texture* page = nullptr;
    size_t before_page = 0;  // entries
    std::istringstream lines(text);
    for (std::string raw; std::getline(lines, raw);) {
        const std::string line = Trim(raw);
        const size_t colon = line.find(':');
        if (line.empty()) {
            page = nullptr;
        } else if (!page) {
            // Without a slash in the file name, npos + 1 is 0 and the folder is empty.
            page = TextureCache::Main().Add(folder + line);
            if (!page) return fail("no picture " + line);
            // While the count stays at this value the page has no region yet, so lines with a
            // colon are page properties and are skipped.
            before_page = entries.size();
        } else if (colon == std::string::npos) {
            entries.push_back({line, page, {}, {}, {}, {}});
        } else if (entries.size() > before_page) {
            Entry& entry = entries.back();
            const std::string key = line.substr(0, colon), value = Trim(line.substr(colon + 1));
            if (key == "xy") entry.place = ReadPair(value);
            if (key == "size") entry.size = ReadPair(value);
            if (key == "orig") entry.original = ReadPair(value);
            if (key == "offset") entry.offset = ReadPair(value);
            // Only an upright rectangle is passed on to the Frame, so a turned region, such as
            // rotate: 90, is refused.
            if (key == "rotate" && value != "false") return fail("the region " + entry.name + " is turned");
        }
    }
    if (entries.empty()) return fail("no regions");

    Atlas* atlas = MakeAutoreleased<Atlas>();
    for (const Entry& entry : entries) {
        // Without orig nothing was cut, so a size of 40, 20 is also the original.
        const Vec2 original = entry.original == Vec2{} ? entry.size : entry.original;
        if (std::min({entry.size.x, entry.size.y, original.x, original.y}) <= 0)
            return fail("the region " + entry.name + " has no size");
        Frame* frame = Frame::Create(entry.page, {entry.place.x, entry.place.y, entry.size.x, entry.size.y});
        // A repeated name replaces the earlier region.
        atlas->regions_[entry.name] = {frame, {original.x, original.y}, entry.offset};
    }
    return atlas;
}

const Atlas::Region* Atlas::Find(const std::string& region) const {
    const auto found = regions_.find(region);
    return found == regions_.end() ? nullptr : &found->second;
}

}  // namespace engine
