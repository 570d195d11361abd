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
        Texture* texture = nullptr;  // drawn now, null draws nothing; the atlas's or the last swapped
        std::vector<Retained<Texture>> swapped;  // pictures put in later: one reference for each time
        std::vector<Vec2> vertices;              // in the bone's space; a region's are its four corners
        std::vector<Weight> weights;             // of weighted meshes, vertex after vertex
        std::vector<uint32_t> weight_ends;       // where the weights of each vertex end
        std::vector<Vec2> uv;                    // shares of the texture
        std::vector<Vec2> picture_uv;            // shares of the attachment's own picture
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
        std::array<float, 4> values{};
        Curve curve;  // to the next key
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
    template <class Value>
    using Switches = std::vector<std::pair<float, Value>>;  // each value holds from its time on
    struct Animation {
        std::string name;
        float duration = 0;
        std::vector<Track> tracks;
        std::map<int, Switches<std::string>> attachments;  // by slot
        Switches<std::vector<int>> draw_orders;            // slots from back to front
        std::vector<Event> events;                         // by time
    };

    // Scale 1. Null, with an error text, for a missing or broken file, an unknown region and for features
    // that we do not draw.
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
