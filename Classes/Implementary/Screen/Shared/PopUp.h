#pragma once
#include <functional>
#include <vector>

#include "engine/base/Geometry.h"
#include "Implementary/GameObject/GameObject.h"

namespace engine {
class Widget;
}

// A dialog that grows out of a point, usually its button, and shrinks back into it. Behind it lies a panel
// that covers the screen; neither the panel nor the controls take touches while the dialog moves.
class PopUp {
public:
    using Callback = std::function<void()>;

    void Init(engine::Widget* panel, engine::Widget* dialog, std::vector<engine::Widget*> controls);

    // Points are in the space of the dialog's parent.
    void Enter(engine::Vec2 from, Callback done = {});
    void Exit(engine::Vec2 to, Callback done = {});
    engine::Vec2 PointOf(const engine::Node* button) const;  // its anchor point
    engine::Vec2 home() const { return dialog_.initial_pos(); }

    void SetVisible(bool visible);
    bool visible() const;
    engine::Widget* panel() const { return panel_; }
    GameObject& dialog() { return dialog_; }

private:
    void SetControlsEnabled(bool enabled);

    engine::Widget* panel_ = nullptr;  // owned by the layout, as the controls are
    GameObject dialog_;
    std::vector<engine::Widget*> controls_;
};
