/*
 * Shows an amount in a label and switches the sign beside it between a resting and a gain
 * animation, both picked by its Kind. PlayGain leaves the number alone, so a new amount also needs
 * a call of Show.
 */
#include "Implementary/Screen/Play/Hud/WealthCounter.h"

#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundGain = 12;
constexpr float kGainTime = 0.5f;
constexpr int kDigitGroup = 3;

}  // namespace

// plate_ has to stay declared before label_, since the label is looked up below the plate.
WealthCounter::WealthCounter(const Node* parent, const Kind& kind)
    : kind_(kind),
      plate_(ViewLogic::GetChild<Widget>(parent, kind.plate)),
      label_(ViewLogic::GetChild<Text>(plate_, kind.label)) {
    sign_.InitAniObj(ViewLogic::GetChild<Armature>(plate_, kind.armature), true);
}

void WealthCounter::Show(int amount) {
    SetText(label_, Utils::toStringFromIntForDigits(amount, kDigitGroup));
    sign_.PlayAni(kind_.rest);
}

void WealthCounter::PlayGain(std::function<void()> done) {
    sign_.PlayAni(kind_.gain);
    RunLater(&sign_, kGainTime, [this, done = std::move(done)] {
        // The sign rests again before done runs, so done may start the next gain.
        sign_.PlayAni(kind_.rest);
        if (done) done();
    });
    PlaySound(kSoundGain);
}
