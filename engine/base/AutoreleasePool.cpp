#include "engine/base/AutoreleasePool.h"

#include <utility>
#include <vector>

#include "engine/base/Ref.h"

namespace engine {
namespace {

// Never destroyed: static tables release their rows after everything else has gone.
std::vector<Ref*>& Pending() {
    static auto& pending = *new std::vector<Ref*>;
    return pending;
}

}  // namespace

void AutoreleasePool::Add(Ref* object) {
    Pending().push_back(object);
}

void AutoreleasePool::Drain() {
    for (Ref* object : std::exchange(Pending(), {}))
        object->Release();
}

}  // namespace engine
