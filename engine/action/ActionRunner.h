#pragma once
#include <cstdint>
#include <memory>
#include <unordered_map>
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
    void Clear();            // nothing runs any more

private:
    struct Entry {
        Retained<Action> action;  // null once it has ended or was stopped
        uint64_t frame;           // that ran it
        bool started = false;
    };

    struct Track {
        Node* node;  // null once it is destroyed
        std::vector<Entry> entries;
    };

    Track* Find(const Node* node) const;
    template <class Condition>
    void StopWhere(const Node* node, Condition condition);
    void StepTrack(Track& track, float delta);
    void Sweep();

    std::vector<std::unique_ptr<Track>> tracks_;  // in the order in which the nodes began to act
    std::unordered_map<const Node*, Track*> by_node_;
    bool has_ended_ = false;  // there is something to sweep
};

}  // namespace engine
