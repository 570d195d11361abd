#pragma once
#include <cstddef>
#include <utility>

namespace engine {

// Owning handle of a counted object: nobody writes retain and release by hand.
template <class T>
class Retained {
public:
    Retained() = default;
    Retained(std::nullptr_t) {}
    Retained(T* object) : object_(object) {
        if (object_) object_->Retain();
    }
    Retained(const Retained& other) : Retained(other.object_) {}
    template <class U>
    Retained(const Retained<U>& other) : Retained(other.get()) {}
    Retained(Retained&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
    ~Retained() {
        if (object_) object_->Release();
    }

    Retained& operator=(
        Retained other) noexcept {  // by value: the new object is held before the old one goes
        std::swap(object_, other.object_);
        return *this;
    }

    // Takes over the reference of a new object.
    static Retained Adopt(T* object) {
        Retained handle;
        handle.object_ = object;
        return handle;
    }

    T* get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    operator T*() const { return object_; }

private:
    T* object_ = nullptr;
};

// A new object that belongs to its handle from the start.
template <class T, class... Arguments>
Retained<T> Make(Arguments&&... arguments) {
    return Retained<T>::Adopt(new T(std::forward<Arguments>(arguments)...));
}

// A new object that goes at the end of the frame unless somebody keeps it: what static Create operations
// return.
template <class T, class... Arguments>
T* MakeAutoreleased(Arguments&&... arguments) {
    T* object = new T(std::forward<Arguments>(arguments)...);
    object->Autorelease();
    return object;
}

}  // namespace engine
