/*
 * The common base of states: an id fixed at construction and an active flag, in a
 * reference-counted object.
 */
#pragma once
#include "engine/base/Ref.h"

class BaseState : public engine::Ref {
public:
    explicit BaseState(int state_id) : state_id_(state_id) {}

    int state_id() const { return state_id_; }
    bool is_active() const { return is_active_; }
    void set_active(bool active) { is_active_ = active; }

private:
    const int state_id_;
    bool is_active_ = false;
};
