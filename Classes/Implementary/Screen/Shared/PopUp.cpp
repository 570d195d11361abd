/*
 * Runs a dialog's flights in and out and keeps track of the one under way. Enter and FlyOut lock
 * the controls, note the direction and the callback, and start the menu action; its last step
 * calls Land, which settles the state and runs the callback. SetVisible skips all this and drops a
 * running flight. Growing and sliding differ only in the far point and the scales.
 */
#include "Implementary/Screen/Shared/PopUp.h"

#include <utility>

#include "engine/action/Actions.h"
#include "engine/ui/Widget.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr Vec2 kNothing{0, 0}, kWhole{1, 1};
constexpr float kExitTime = 0.4f;

}  // namespace

// The flight's last step calls Land on this object, so it must not outlive the pop-up.
PopUp::~PopUp() {
    if (Node* dialog = dialog_.node(); dialog && flight_ != Flight::kNone) dialog->StopAllActions();
}

void PopUp::Init(Widget* panel, Node* dialog, std::vector<Widget*> controls) {
    panel_ = panel;
    dialog_.InitObj(dialog, true);
    controls_ = std::move(controls);
}

void PopUp::Enter(Callback done) {
    Enter(FarPoint(), std::move(done));
}

void PopUp::Enter(Vec2 from, Callback done) {
    SetShown(panel_, true);
    SetControlsEnabled(false);
    flight_ = Flight::kIn;
    done_ = std::move(done);
    Common::SharedActionCollection()->MenuIn(dialog_.node(), FarScale(), from, HomeScale(), home(),
                                             Call([this] { Land(); }), 0);
    if (!muted_) PlaySound(kSoundPanelOpen);
}

bool PopUp::Exit(Callback done, bool sound) {
    if (!visible()) return false;
    FlyOut(FarPoint(), std::move(done), sound);
    return true;
}

void PopUp::Exit(Vec2 to, Callback done) {
    if (visible())
        FlyOut(to, std::move(done), true);
    else if (done)
        done();
}

// A second closing only fills an empty callback: after Exit(), Exit(a) and Exit(b), a runs and b
// is dropped. Closing during the opening replaces that flight along with its callback.
void PopUp::FlyOut(Vec2 to, Callback done, bool sound) {
    if (is_closing()) {
        if (!done_) done_ = std::move(done);
        return;
    }
    SetControlsEnabled(false);
    flight_ = Flight::kOut;
    done_ = std::move(done);
    Common::SharedActionCollection()->MenuOut(dialog_.node(), HomeScale(), home(), FarScale(), to,
                                              Call([this] { Land(); }), 0, true, kExitTime);
    if (sound && !muted_) PlaySound(kSoundPanelClose);
}

// The flight and the callback are cleared before the callback runs, so it finds the pop-up at rest
// and may call Enter or Exit again.
void PopUp::Land() {
    if (std::exchange(flight_, Flight::kNone) == Flight::kOut) SetShown(Top(), false);
    if (slide_) dialog_.GoInitialPos();  // where it stands when it is simply shown again
    SetControlsEnabled(true);
    if (const Callback done = std::exchange(done_, nullptr)) done();
}

void PopUp::SetVisible(bool visible) {
    // A dropped flight never reaches Land, so its place, scale and controls are restored here.
    if (std::exchange(flight_, Flight::kNone) != Flight::kNone) {
        if (Node* dialog = dialog_.node()) dialog->StopAllActions();
        dialog_.GoInitialPos();
        dialog_.GoScale(HomeScale());
        SetControlsEnabled(true);
        done_ = nullptr;
    }
    SetShown(Top(), visible);
}

bool PopUp::visible() const {
    return IsShown(Top());
}

bool PopUp::is_opening() const {
    return IsFlying(Flight::kIn);
}

bool PopUp::is_closing() const {
    return IsFlying(Flight::kOut);
}

// A view that is carried to another screen loses its actions on the way.
bool PopUp::IsFlying(Flight flight) const {
    // The noted flight alone isn't enough: if the actions were stopped from outside, Land never
    // came, and without the second test a later Exit would wait for it forever.
    return flight_ == flight && dialog_.node() && dialog_.node()->running_actions() > 0;
}

// The button may hang elsewhere in the tree, so its point goes through world space into that of
// the dialog's parent.
Vec2 PopUp::PointOf(const Node* button) const {
    const Node* dialog = dialog_.node();
    if (!button || !dialog || !dialog->parent()) return home();
    return dialog->parent()->ToLocal(button->AnchorToWorld());
}

Vec2 PopUp::FarPoint() const {
    // A home of (400, 300) with a slide of (0, -600) gives (400, -300).
    return slide_ ? home() + *slide_ : PointOf(origin_);
}

Vec2 PopUp::FarScale() const {
    return slide_ ? HomeScale() : kNothing;
}

Vec2 PopUp::HomeScale() const {
    return slide_ ? dialog_.initial_scale() : kWhole;
}

Node* PopUp::Top() const {
    return panel_ ? panel_ : dialog_.node();
}

void PopUp::SetControlsEnabled(bool enabled) {
    SetEnabled(panel_, enabled);
    for (Widget* control : controls_)
        SetEnabled(control, enabled);
}
