#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Weak.h"
#include "engine/scene/Node.h"

namespace engine {

// Keys for the nodes of one layout. It is run on a root, whose frames then drive it.
class Timeline : public Ref {
public:
    struct Key {
        int frame;
        std::vector<float> values;
    };
    struct Track {
        std::string node;  // path from the root
        enum Kind { kPosition, kScale, kRotation, kOpacity } kind;
        std::vector<Key> keys;
    };

    static Timeline* Create() { return MakeAutoreleased<Timeline>(); }

    float fps = 60;
    int length = 0;
    std::map<std::string, std::pair<int, int>> clips;  // name: first and last frame
    std::vector<std::pair<int, std::string>> events;
    std::vector<Track> tracks;

    std::function<void(const std::string& event)> on_event;
    std::function<void()> on_last_frame;

    void RunOn(Node* root);
    bool Play(const std::string& clip, bool loops);  // false for an unknown clip
    void Stop() { playing_ = false; }
    bool playing() const { return playing_; }

private:
    void Step(float delta);
    void Apply(float frame);

    Weak<Node> root_;
    bool playing_ = false, loops_ = false, started_ = false;
    int first_ = 0, last_ = 0;
    float frame_ = 0;
};

}  // namespace engine
