#pragma once
#include <type_traits>

#include "engine/base/Weak.h"

namespace engine {

// A callback to an object's operation. It keeps nobody alive and is skipped once the object is gone.
template <class T, class Owner, class Result, class... Arguments>
auto Bind(T* target, Result (Owner::*operation)(Arguments...)) {
    return [weak = Weak<T>(target), operation](Arguments... arguments) -> Result {
        if (T* object = weak.get()) return (object->*operation)(static_cast<Arguments>(arguments)...);
        if constexpr (!std::is_void_v<Result>) return Result{};
    };
}

}  // namespace engine
