#pragma once
#include <cstdint>
#include <map>
#include <vector>

#include "engine/base/Retained.h"

namespace engine {

class Action;
class Node;

// Steps the actions of all nodes. An action takes its first step, with elapsed time 0, in the first pass
// after the frame that ran it that finds its node on the stage.
class ActionRunner {
public:
    static ActionRunner& Get();

    void Run(Node* node, Action* action);
    void Stop(Node* node, Action* action);
    void StopAll(Node* node);
    void StopByTag(Node* node, int32_t tag);
    Action* FindByTag(const Node* node, int32_t tag) const;
    size_t Count(const Node* node) const;
    void Forget(const Node* node);  // the node is being destroyed

    void Step(float delta);  // one pass over the nodes on the stage

private:
    struct Entry {
        Retained<Action> action;
        uint64_t frame;  // that ran it
        bool started = false, dead = false;
    };

    std::map<const Node*, std::vector<Entry>> entries_;
};

}  // namespace engine
