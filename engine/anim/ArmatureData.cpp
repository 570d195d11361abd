/*
 * Reads one armature from JSON and works out its keys at a given frame. The constructor reads
 * bones before movements, because each movement holds one BoneKeys for each bone, at the same
 * index. Armature later walks those two lists side by side and calls Apply on a pose that already
 * holds the bone's own values. Bad keys and events are reported and left out, and reading goes on.
 */
#include "engine/anim/ArmatureData.h"

#include <algorithm>

#include "engine/base/JsonObject.h"

namespace engine {
namespace {

// One number stands for both.
Vec2 ReadPair(const JsonObject& source, const char* key, Vec2 fallback) {
    const std::vector<float> numbers = source.Numbers(key);
    if (numbers.empty()) return fallback;
    return {numbers.front(), numbers.back()};
}

void ReadKey(ArmatureData::BoneKeys& keys, int frame, const JsonObject& values) {
    // Each property has a track of its own. With pos at frames 0 and 10 and only scale at 5, the
    // position runs straight through 5.
    if (values.Has("pos")) keys.position.emplace_back(frame, ReadPair(values, "pos", {}));
    if (values.Has("scale")) keys.scale.emplace_back(frame, ReadPair(values, "scale", {}));
    if (values.Has("rotation")) keys.rotation.emplace_back(frame, values.Number("rotation"));
    if (values.Has("opacity")) keys.opacity.emplace_back(frame, values.Number("opacity"));
    if (values.Has("show")) keys.show.emplace_back(frame, values.Int("show"));
    values.CheckKeys();
}

template <class Value>
void ApplyKeys(const ArmatureData::Keys<Value>& keys, float frame, Value& value) {
    if (keys.empty()) return;
    // The first key after the frame; the search needs rising frames.
    const auto next = std::upper_bound(keys.begin(), keys.end(), frame, [](float at, const auto& key) {
        return at < static_cast<float>(key.first);
    });
    // Before the first key its value holds, and after the last one that last value stays.
    value = next == keys.begin() ? next->second : std::prev(next)->second;
    // Display indices hold until the next key, as there is nothing between two displays.
    if constexpr (!std::is_same_v<Value, int>) {
        if (next == keys.begin() || next == keys.end()) return;
        const auto& [first, from] = *std::prev(next);
        const auto& [last, to] = *next;
        // A key of 0 at frame 10 and one of 50 at frame 20 give 20 at frame 14. The divisor is
        // above 0, because next lies after the frame and the key before it does not.
        value = from + (to - from) * ((frame - static_cast<float>(first)) /
                                      (static_cast<float>(last) - static_cast<float>(first)));
    }
}

}  // namespace

void ArmatureData::BoneKeys::Apply(float frame, Pose& pose) const {
    ApplyKeys(position, frame, pose.position);
    ApplyKeys(scale, frame, pose.scale);
    ApplyKeys(rotation, frame, pose.rotation);
    ApplyKeys(opacity, frame, pose.opacity);
    ApplyKeys(show, frame, pose.show);
}

ArmatureData::ArmatureData(std::string armature, float frames_a_second, const JsonObject& source)
    : name(std::move(armature)), fps(frames_a_second) {
    const Vec2 corner = ReadPair(source, "size", {});
    size = {corner.x, corner.y};
    source.EachItem("bones", [&](const rapidjson::Value& bone, size_t index) {
        ReadBone({bone, source.place() + ": bone " + std::to_string(index)});
    });
    source.EachMember("movements", [&](const std::string& movement, const rapidjson::Value& value) {
        // The first movement read is the start unless the file names one.
        if (start.empty()) start = movement;
        ReadMovement(movements[movement], {value, source.place() + ": " + movement});
    });
    start = source.Text("start", start);
    if (!movements.empty() && !Find(start)) source.Complain("unknown start movement " + start);
    source.CheckKeys();
}

void ArmatureData::ReadBone(const JsonObject& source) {
    Bone bone;
    bone.name = source.Text("name");
    bone.pose = {ReadPair(source, "pos", {}), ReadPair(source, "scale", {1, 1}), source.Number("rotation"),
                 source.Number("opacity", 255), source.Int("show")};
    source.EachItem("displays", [&](const rapidjson::Value& value, size_t) {
        constexpr std::pair<const char*, Display::Kind> kKinds[] = {{"texture", Display::kTexture},
                                                                    {"frame", Display::kFrame},
                                                                    {"particle", Display::kParticle},
                                                                    {"armature", Display::kArmature}};
        const JsonObject display(value, source.place() + ": " + bone.name);
        // Position in this list is the index that show refers to.
        for (const auto& [key, kind] : kKinds)
            if (display.Has(key)) bone.displays.push_back({kind, display.Text(key)});
        display.CheckKeys();
    });
    source.CheckKeys();
    bones.push_back(std::move(bone));
}

void ArmatureData::ReadMovement(Movement& movement, const JsonObject& source) const {
    // Armature clamps to length - 1 and takes off a length for each pass, so 0 would break both.
    movement.length = std::max(source.Int("length", 1), 1);
    movement.blend = source.Int("blend");
    movement.loop = source.Bool("loop");
    // Bones without keys get an empty entry, since Armature indexes this by bone.
    movement.bones.resize(bones.size());

    const JsonObject keys = source.Object("keys");
    for (size_t i = 0; i < bones.size(); ++i) {
        keys.EachItem(bones[i].name.c_str(), [&](const rapidjson::Value& key, size_t) {
            if (!key.IsArray() || key.Size() != 2 || !key[0].IsInt())
                return keys.Complain("a key is [frame, {values}]");
            ReadKey(movement.bones[i], key[0].GetInt(), {key[1], keys.place() + ": " + bones[i].name});
        });
    }
    keys.CheckKeys();

    source.EachItem("events", [&](const rapidjson::Value& event, size_t) {
        if (!event.IsArray() || event.Size() < 2 || !event[0].IsInt() || !event[1].IsString() ||
            (event.Size() > 2 && !event[2].IsString()))
            return source.Complain("an event is [frame, name, bone]");
        movement.events.push_back(
            {event[0].GetInt(), event[1].GetString(), event.Size() > 2 ? event[2].GetString() : ""});
    });
    // GoTo and SendFrameEvents stop at the first later event, so the list must be in order; events
    // on one frame keep the file's order.
    std::stable_sort(movement.events.begin(), movement.events.end(),
                     [](const Event& a, const Event& b) { return a.frame < b.frame; });
    source.CheckKeys();
}

const ArmatureData::Movement* ArmatureData::Find(const std::string& movement) const {
    const auto found = movements.find(movement);
    // A map does not move its elements, so the pointer holds as long as the data and its entry do.
    return found == movements.end() ? nullptr : &found->second;
}

}  // namespace engine
