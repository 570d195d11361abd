#pragma once
#include <vector>

#include "engine/action/Action.h"
#include "engine/base/Retained.h"

namespace engine {

// One member after the other; a long frame runs through as many as its time covers.
class SequenceAction : public Action {
public:
    explicit SequenceAction(std::vector<Retained<Action>> members) : members_(std::move(members)) {}
    float duration() const override;
    void Start(Node* node) override;
    double Advance(double delta) override;
    void Cancel() override;

private:
    std::vector<Retained<Action>> members_;
    size_t current_ = 0;
    bool begun_ = false;  // the current one
};

// All members at once, as long as the longest.
class SpawnAction : public Action {
public:
    explicit SpawnAction(std::vector<Retained<Action>> members) : members_(std::move(members)) {}
    float duration() const override;
    void Start(Node* node) override;
    double Advance(double delta) override;
    void Cancel() override;

private:
    std::vector<Retained<Action>> members_;
    std::vector<bool> ended_;
};

class RepeatAction : public Action {
public:
    static constexpr int kForever = -1;

    RepeatAction(Action* action, int times) : action_(action), times_(times) {}
    float duration() const override;
    void Start(Node* node) override;
    double Advance(double delta) override;
    void Cancel() override;

private:
    Retained<Action> action_;
    int times_;
    int done_ = 0;
    bool begun_ = false;  // the present cycle
};

}  // namespace engine
