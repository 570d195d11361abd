/*
 * Swaps the room's music for the toy's tune and back. A touch stops the music, the end of the
 * touch animation triggers the toy and moves it to its playing place, and the trigger starts a
 * wait that ends in a hit. That hit, or a second touch while it plays, sends the toy home and
 * releases it.
 */
#include "Implementary/GameObject/Goods/Phonograph.h"

#include "engine/action/Actions.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

constexpr int32_t kDurationTag = 2947385;
constexpr float kDuration = 11;
constexpr engine::Vec2 kPlayingPlace{140, 800};
constexpr EAudioId kRoomMusic = 500;

}  // namespace

bool Phonograph::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (CheckGoodLock()) return false;
    if (IsOnTrigger()) {
        // Otherwise the wait would still end in a hit after the toy has gone home.
        CancelDurationAction();
        GoInitialPos();
        OnRelease();
    } else if (GameGood::UserTouchBegin(touch_id, location)) {
        Common::SharedAudio()->StopMusic();
    }
    return false;
}

void Phonograph::OnTouchEvent(MovementEvent type) {
    GameGood::OnTouchEvent(type);
    if (type != MovementEvent::kComplete) return;
    OnTrigger();
    GoPosForWorld(kPlayingPlace);
}

bool Phonograph::OnTriggerMoment() {
    if (!GameGood::OnTriggerMoment()) return false;
    RunDurationAction();
    return true;
}

bool Phonograph::OnHitMoment() {
    if (!GameGood::OnHitMoment()) return false;
    GoInitialPos();
    OnRelease();
    return false;  // a hit animation would end that of the release
}

bool Phonograph::OnReleaseMoment() {
    // Both ways to end call OnRelease, so the change back to the room's music has its place here.
    StopSound(kGoodSoundTrigger);
    Common::SharedAudio()->PlayMusic(kRoomMusic);
    return GameGood::OnReleaseMoment();
}

void Phonograph::RunDurationAction() {
    // Keeps at most one wait under the tag when this is called again.
    CancelDurationAction();
    engine::Action* wait =
        engine::Sequence({engine::Delay(kDuration), engine::CallKeeping(this, [this] { OnHit(); })});
    wait->SetTag(kDurationTag);
    RunAction(wait);
}

void Phonograph::CancelDurationAction() {
    if (node()) node()->StopActionByTag(kDurationTag);
}
