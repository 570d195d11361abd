/*
 * Ends counted objects and tells their weak handles through a shared token, which outlives the
 * object while somebody still watches it.
 */
#include "engine/base/Ref.h"

#include "engine/base/AutoreleasePool.h"

namespace engine {

Ref::~Ref() {
    EndLife();
}

void Ref::Release() {
    if (--count_ > 0) return;
    // Weak handles must read null before any destructor runs.
    EndLife();
    count_ = 1;  // retains and releases during destruction stay balanced
    delete this;
}

void Ref::Autorelease() {
    AutoreleasePool::Add(this);
}

void Ref::EndLife() {
    if (!life_) return;
    life_->object = nullptr;
    UnwatchLife(life_);
    life_ = nullptr;
}

LifeToken* WatchLife(Ref* object) {
    if (!object) return nullptr;
    // The 1 is the object's own share, given back in EndLife; the first watcher makes it 2.
    if (!object->life_) object->life_ = new LifeToken{object, 1};
    ++object->life_->watchers;
    return object->life_;
}

void UnwatchLife(LifeToken* life) {
    if (life && --life->watchers == 0) delete life;
}

}  // namespace engine
