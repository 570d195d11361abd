#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace engine {

// What an armature file says of one armature.
class ArmatureData : public Ref {
public:
    struct Display {
        enum Kind { kTexture, kFrame, kParticle, kArmature } kind;
        std::string name;
    };
    struct Pose {
        Vec2 position, scale{1, 1};
        float rotation = 0, opacity = 255;
        int show = 0;  // display index, -1 none
    };
    struct Bone {
        std::string name;
        Pose pose;  // of its own, where no movement says otherwise
        std::vector<Display> displays;
    };
    template <class Value>
    using Keys = std::vector<std::pair<int, Value>>;  // frame and value, in order
    struct BoneKeys {
        Keys<Vec2> position, scale;
        Keys<float> rotation, opacity;
        Keys<int> show;
    };
    struct Event {
        int frame;
        std::string name, bone;
    };
    struct Movement {
        int length = 1, blend = 0;  // frames
        bool loop = false;
        std::map<std::string, BoneKeys> bones;
        std::vector<Event> events;  // by frame
    };

    std::string name, start;  // the armature's; the movement of the rest pose
    float fps = 30;
    Size size;
    std::vector<Bone> bones;  // in drawing order
    std::map<std::string, Movement> movements;

    const Movement* Find(const std::string& movement) const;  // null when unknown
};

}  // namespace engine
