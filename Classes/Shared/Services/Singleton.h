#pragma once
#include <utility>

// The one instance of a process-wide service: made at its first use, destroyed by Purge.
template <class T>
class Singleton {
public:
    static T* Shared() {
        if (!instance_) instance_ = new T;
        return instance_;
    }
    static T* Existing() { return instance_; }
    // Whatever its count says. Its own end may still look for it, but finds none.
    static void Purge() { delete std::exchange(instance_, nullptr); }

private:
    static inline T* instance_ = nullptr;
};
