#pragma once
#include "engine/base/Weak.h"

namespace engine {

// Keeps an object alive whose kind is not known. One that is destroyed all the same, as a member by value or
// a purged service, is let be.
class KeepAlive {
public:
    explicit KeepAlive(Ref* object) : object_(object) {
        if (object) object->Retain();
    }
    KeepAlive(const KeepAlive&) = delete;
    KeepAlive& operator=(const KeepAlive&) = delete;
    ~KeepAlive() {
        if (object_) object_->Release();
    }

    Ref* get() const { return object_; }  // null once it is destroyed

private:
    Weak<Ref> object_;
};

}  // namespace engine
