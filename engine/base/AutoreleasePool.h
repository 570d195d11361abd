#pragma once

namespace engine {

class Ref;

// Holds references that end with the frame. The stage drains it after drawing.
class AutoreleasePool {
public:
    static void Add(Ref* object);
    static void Drain();  // what is added meanwhile waits for the next time
};

}  // namespace engine
