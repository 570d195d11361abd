#include "Implementary/Screen/Shared/PopUp.h"

#include "engine/action/Actions.h"
#include "engine/ui/Widget.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundOpen = 3, kSoundClose = 4;
constexpr Vec2 kNothing{0, 0}, kWhole{1, 1};
constexpr float kExitTime = 0.4f;

}  // namespace

void PopUp::Init(Widget* panel, Widget* dialog, std::vector<Widget*> controls) {
    panel_ = panel;
    dialog_.InitObj(dialog, true);
    controls_ = std::move(controls);
}

void PopUp::Enter(Vec2 from, Callback done) {
    SetControlsEnabled(false);
    SetVisible(true);
    const auto arrived = [this, done = std::move(done)] {
        SetControlsEnabled(true);
        if (done) done();
    };
    Common::SharedActionCollection()->MenuIn(dialog_.node(), kNothing, from, kWhole, home(), Call(arrived),
                                             0);
    Common::SharedAudio()->PlayEffect(kSoundOpen);
}

void PopUp::Exit(Vec2 to, Callback done) {
    SetControlsEnabled(false);
    const auto gone = [this, done = std::move(done)] {
        SetVisible(false);
        SetControlsEnabled(true);
        if (done) done();
    };
    Common::SharedActionCollection()->MenuOut(dialog_.node(), kWhole, home(), kNothing, to, Call(gone), 0,
                                              true, kExitTime);
    Common::SharedAudio()->PlayEffect(kSoundClose);
}

Vec2 PopUp::PointOf(const Node* button) const {
    const Node* dialog = dialog_.node();
    if (!button || !dialog || !dialog->parent()) return home();
    return dialog->parent()->ToLocal(button->AnchorToWorld());
}

void PopUp::SetVisible(bool visible) {
    if (panel_) panel_->SetVisible(visible);
}

bool PopUp::visible() const {
    return panel_ && panel_->visible();
}

void PopUp::SetControlsEnabled(bool enabled) {
    if (panel_) panel_->SetEnabled(enabled);
    for (Widget* control : controls_)
        if (control) control->SetEnabled(enabled);
}
