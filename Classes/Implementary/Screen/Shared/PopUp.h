#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "engine/base/Geometry.h"
#include "Implementary/GameObject/GameObject.h"

namespace engine {
class Widget;
}

// A dialog that grows out of a point, usually its button, and shrinks back into it, or that slides in and
// out. Behind it lies a panel that covers the screen; neither the panel nor the controls take touches while
// the dialog moves. A flight lasts 0.4 seconds.
class PopUp {
public:
    using Callback = std::function<void()>;

    PopUp() = default;
    PopUp(const PopUp&) = delete;  // a flight knows its pop-up
    ~PopUp();

    // Without a panel the dialog itself is what shows and hides. Its present place is its home.
    void Init(engine::Widget* panel, engine::Node* dialog, std::vector<engine::Widget*> controls = {});
    // The way of the dialog. Without either it grows at its home.
    void GrowOutOf(engine::Node* origin) { origin_ = origin; }  // wherever that stands at the time
    void SlideFrom(engine::Vec2 offset) { slide_ = offset; }    // from its home, in its own size
    void Mute() { muted_ = true; }

    // Always from the start; the ending of a flight that it cuts short never comes.
    void Enter(Callback done = nullptr);
    // The panel is hidden before done runs. Hidden already, it answers false and does nothing. While it
    // closes, the closing goes on, and of the callbacks given for it the first that isn't empty runs.
    bool Exit(Callback done = nullptr, bool sound = true);

    // The same for a point in the space of the dialog's parent. Here done runs at once when the panel is
    // hidden.
    void Enter(engine::Vec2 from, Callback done = nullptr);
    void Exit(engine::Vec2 to, Callback done = nullptr);
    engine::Vec2 PointOf(const engine::Node* button) const;  // its anchor point
    engine::Vec2 home() const { return dialog_.initial_pos(); }

    void SetVisible(bool visible);  // at once; a flight is dropped with its ending
    bool visible() const;
    bool is_open() const { return visible() && !is_opening() && !is_closing(); }
    bool is_opening() const;
    bool is_closing() const;
    engine::Widget* panel() const { return panel_; }
    GameObject& dialog() { return dialog_; }

private:
    enum class Flight { kNone, kIn, kOut };

    void FlyOut(engine::Vec2 to, Callback done, bool sound);
    void Land();
    bool IsFlying(Flight flight) const;
    engine::Vec2 FarPoint() const;
    engine::Vec2 FarScale() const;
    engine::Vec2 HomeScale() const;
    engine::Node* Top() const;
    void SetControlsEnabled(bool enabled);

    engine::Widget* panel_ = nullptr;  // owned by the layout, as the controls are
    GameObject dialog_;
    std::vector<engine::Widget*> controls_;
    engine::Weak<engine::Node> origin_;
    std::optional<engine::Vec2> slide_;
    bool muted_ = false;
    Flight flight_ = Flight::kNone;
    Callback done_;  // the ending of that flight
};
