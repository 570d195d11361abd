#pragma once
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace engine {

class JsonObject;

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

        void Apply(float frame, Pose& pose) const;  // writes what has keys, leaves the rest
    };
    struct Event {
        int frame;
        std::string name, bone;
    };
    struct Movement {
        int length = 1, blend = 0;  // frames
        bool loop = false;
        std::vector<BoneKeys> bones;  // one for each bone of the armature
        std::vector<Event> events;    // by frame
    };

    // Complains of what it cannot read, and keeps the rest.
    ArmatureData(std::string armature, float frames_a_second, const JsonObject& source);

    std::string name, start;  // the armature's; the movement of the rest pose
    float fps;
    Size size;
    std::vector<Bone> bones;  // in drawing order
    std::map<std::string, Movement> movements;

    const Movement* Find(const std::string& movement) const;  // null when unknown

private:
    void ReadBone(const JsonObject& source);
    void ReadMovement(Movement& movement, const JsonObject& source) const;
};

}  // namespace engine
