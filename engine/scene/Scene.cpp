/*
 * Creates scenes that take the display's design resolution as their content size once, on
 * construction.
 */
#include "engine/scene/Scene.h"

#include "engine/graphics/Display.h"

namespace engine {

Scene* Scene::Create() {
    return MakeAutoreleased<Scene>();
}

Scene::Scene() {
    SetContentSize(Display::Get().design_resolution());
}

}  // namespace engine
