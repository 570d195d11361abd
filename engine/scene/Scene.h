#pragma once
#include "engine/scene/Node.h"

namespace engine {

// The root of everything that shows at one time; of the design size.
class Scene : public Node {
public:
    static Scene* Create();
    Scene();
};

}  // namespace engine
