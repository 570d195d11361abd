#pragma once
#include "Implementary/Screen/ScreenTypes.h"

using EHandleType = int;
enum : EHandleType { kHandleOpen, kHandleClose };

// A view that a screen opens when it comes, or closes when it goes.
class ViewRecord {
public:
    ViewRecord(EViewId id, EHandleType type) : id_(id), type_(type) {}

    EViewId id() const { return id_; }
    void set_id(EViewId id) { id_ = id; }
    EHandleType type() const { return type_; }
    void set_type(EHandleType type) { type_ = type; }

private:
    EViewId id_;
    EHandleType type_;
};
