#pragma once
#include <functional>

#include "Implementary/GameObject/GameObject.h"
#include "Shared/Services/ActionCollection.h"

// How the parts of the dress menu come and go. The wing, where a part waits outside the screen, and its rest
// are measured from its place in the layout. A slide that is replaced by another one never calls back.

inline void SlideOnScreen(GameObject& part, engine::Vec2 wing, engine::Vec2 rest = {},
                          std::function<void()> arrived = {}) {
    part.SetVisible(true);
    ActionCollection::SharedActionCollection()->NodeIn(part.node(), part.initial_pos() + wing,
                                                       part.initial_pos() + rest, 0, std::move(arrived));
}

inline void SlideOffScreen(GameObject& part, engine::Vec2 wing, std::function<void()> gone = {}) {
    part.GoInitialScale();  // a finger may be on it
    ActionCollection::SharedActionCollection()->NodeOut(part.node(), part.initial_pos() + wing,
                                                        std::move(gone));
}
