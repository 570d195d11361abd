#pragma once
#include <array>
#include <map>
#include <string>
#include <vector>

#include "engine/anim/Atlas.h"
#include "engine/base/Color.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

namespace engine {

// What a skeleton file says, with the present picture of every attachment. Nodes and caches share it by
// count.
class SkeletonData : public Ref {
public:
    struct BoneData {
        std::string name;
        int parent = -1;
        float x = 0, y = 0, rotation = 0, scale_x = 1, scale_y = 1;
    };
    struct SlotData {
        std::string name, attachment;
        int bone = 0;
        std::array<float, 4> color{1, 1, 1, 1};
        bool additive = false;
    };
    struct Weight {
        int bone;
        Vec2 place;  // in that bone's space
        float share;
    };
    struct Attachment : Ref {
        enum Kind { kRegion, kMesh, kWeightedMesh, kBox } kind = kRegion;
        std::string name;
        Retained<Frame> frame;                     // null draws nothing
        Retained<Texture> swapped;                 // a picture put in later
        std::vector<Vec2> vertices;                // region: its four corners; bone space
        std::vector<std::vector<Weight>> weights;  // weighted meshes, one list a vertex
        std::vector<Vec2> region_uv;               // shares of the region
        std::vector<Vec2> uv;                      // shares of the texture
        std::vector<uint16_t> triangles;
        std::array<float, 4> color{1, 1, 1, 1};
    };
    using Skin = std::map<std::pair<int, std::string>, Retained<Attachment>>;  // by slot and name

    struct Curve {
        enum Kind { kLinear, kStepped, kBezier } kind = kLinear;
        std::array<float, 4> handles{};
    };
    struct ValueKey {
        float time;
        std::array<float, 4> values;
        Curve curve;
    };
    struct Track {
        enum Kind { kRotate, kTranslate, kScale, kColor } kind;
        int target;  // bone or slot
        std::vector<ValueKey> keys;
    };
    struct Event {
        float time;
        std::string name;
        int int_value = 0;
        float float_value = 0;
        std::string text;
    };
    struct Animation {
        std::string name;
        float duration = 0;
        std::vector<Track> tracks;
        std::map<int, std::vector<std::pair<float, std::string>>> attachments;  // slot: time and name
        std::vector<std::pair<float, std::vector<int>>> draw_orders;
        std::vector<Event> events;  // by time
    };

    // Null with an error text for a missing file, unknown regions or features that we do not draw.
    static SkeletonData* Load(const std::string& json_file, Atlas* atlas, std::string* error = nullptr);

    int FindBone(const std::string& name) const;  // -1 when missing
    int FindSlot(const std::string& name) const;
    const Animation* FindAnimation(const std::string& name) const;

    std::vector<BoneData> bones;  // parents first
    std::vector<SlotData> slots;  // in drawing order
    std::map<std::string, Skin> skins;
    std::map<std::string, Animation> animations;
    std::map<std::string, Event> events;

private:
    Retained<Atlas> atlas_;
};

}  // namespace engine
