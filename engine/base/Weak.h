/*
 * Pairs a raw pointer with a LifeToken; get hands out the pointer only while the token still has
 * its object, and the operators all go through get.
 */
#pragma once
#include <utility>

#include "engine/base/Ref.h"

namespace engine {

// Handle that owns nothing and reads null once its object is destroyed.
template <class T>
class Weak {
public:
    Weak() = default;
    Weak(T* object) : object_(object), life_(WatchLife(object)) {}
    Weak(const Weak& other) : Weak(other.get()) {}
    Weak(Weak&& other) noexcept
        : object_(std::exchange(other.object_, nullptr)), life_(std::exchange(other.life_, nullptr)) {}
    ~Weak() { UnwatchLife(life_); }

    // Taken by value, so one operator serves copies, moves and raw pointers; the old watch ends
    // with the parameter.
    Weak& operator=(Weak other) noexcept {
        std::swap(object_, other.object_);
        std::swap(life_, other.life_);
        return *this;
    }

    T* get() const { return life_ && life_->object ? object_ : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    operator T*() const { return get(); }

private:
    T* object_ = nullptr;
    LifeToken* life_ = nullptr;
};

}  // namespace engine
