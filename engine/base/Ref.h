#pragma once

namespace engine {

struct LifeToken;

// A counted object. The count starts at 1; counted objects may also be members by value or statics, which
// balanced retains and releases never destroy.
class Ref {
public:
    Ref() = default;
    Ref(const Ref&) {}  // a copy is an object of its own
    Ref& operator=(const Ref&) { return *this; }
    virtual ~Ref();

    void Retain() { ++count_; }
    void Release();
    void Autorelease();  // releases one reference when the frame ends
    int reference_count() const { return count_; }

protected:
    // From here on every Weak reads null. Release calls it before destruction; a class that lives by value
    // calls it first in its own destructor when callbacks may reach it from there.
    void EndLife();

private:
    friend LifeToken* WatchLife(Ref* object);

    int count_ = 1;
    LifeToken* life_ = nullptr;  // made by the first Weak
};

// What all weak handles of one object share.
struct LifeToken {
    Ref* object;
    int watchers;
};

LifeToken* WatchLife(Ref* object);
void UnwatchLife(LifeToken* life);

}  // namespace engine
