#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

// Something that a prop is meant for: a model part or a toy, by its row id.
class PropTargetInfo {
public:
    PropTargetInfo(EGameObjectType type, int id) : type_(type), id_(id) {}

    void Reset() { is_collision_ = is_clear_ = false; }

    EGameObjectType type() const { return type_; }
    int id() const { return id_; }
    bool is_collision() const { return is_collision_; }
    void set_is_collision(bool collision) { is_collision_ = collision; }
    bool is_clear() const { return is_clear_; }  // the prop's work on it is done
    void set_is_clear(bool clear) { is_clear_ = clear; }

private:
    EGameObjectType type_;
    int id_;
    bool is_collision_ = false, is_clear_ = false;
};

struct PropTargetCountInfo {
    int cleared = 0;
    int total = 0;
    bool waits_for_other_prop = false;  // a part that other props trigger, not this one
};
