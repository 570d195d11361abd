/*
 * Finds the check mark that belongs to a prop and shows, hides or pulses it; where the layout has
 * none, these calls do nothing.
 */
#include "Implementary/GameObject/Prop/FulfilSign.h"

#include "engine/ui/ImageBox.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

constexpr int kTopZ = 100000;
constexpr float kStartScale = 0.8f, kPeakScale = 1.2f, kPulseTime = 0.4f;
constexpr EAudioId kPulseSound = 8;

}  // namespace

FulfilSign::FulfilSign(const engine::Node* prop) {
    // The mark is sought under the prop's parent, so the prop must be in its layout before the
    // sign is made.
    const engine::Node* holder =
        prop && prop->parent() ? prop->parent()->ChildByName("Image_fufil") : nullptr;
    if (holder) image_ = engine::As<engine::ImageBox>(holder->ChildByName("Image_right"));
}

void FulfilSign::Show() const {
    if (!image_) return;
    image_->SetVisible(true);
    image_->SetZ(kTopZ);
    Pulse();
}

void FulfilSign::Hide() const {
    if (image_) image_->SetVisible(false);
}

void FulfilSign::Pulse() const {
    if (!image_) return;
    // Starts from 0.8 whatever scale an earlier pulse left.
    image_->SetScale(kStartScale);
    Common::SharedActionCollection()->PulseNode(image_, kPeakScale, 1, kPulseTime, false, true, nullptr);
    Common::SharedAudio()->PlayEffect(kPulseSound);
}
