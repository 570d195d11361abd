/*
 * Plays one animation, or one mix, at a time on a role's skeleton and decides what follows it.
 * Idle, the expressions, reactions and mixes go through Begin, which records the type, raises
 * plays_ and stops what was playing, and only then start the skeleton. Steps that come later, from
 * After or from an animation's end, hold the animator weakly, and those that captured plays_ leave
 * the pose alone when a newer animation has begun. The rest timer is apart from this: it runs on
 * the screen, not on the role.
 */
#include "Implementary/GameObject/Role/RoleAnimator.h"

#include <algorithm>

#include "engine/action/Actions.h"
#include "engine/base/Bind.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/RoleInfo.h"
#include "Implementary/GameObject/Role/GameRole.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

constexpr int kMostIdlesBetweenExpressions = 4;
constexpr float kRestTime = 20;
// One tag for the rest timers of all animators, so starting one on a screen replaces the one
// already running there, even another role's.
constexpr int32_t kRestTag = 384756389;

// The lowest first.
constexpr ERoleAniType kByPriority[] = {kRoleIdle,     kRoleExpression1, kRoleExpression2, kRoleExpression3,
                                        kRoleSpecial1, kRoleSpecial2,    kRoleHappy,       kRoleUnhappy,
                                        kRolePose,     kRoleTalk};

// The place in kByPriority: idle is 0, kRoleSpecial1 is 4, kRoleTalk is 9. A type that isn't
// listed gets -1 and so ranks below idle.
int Priority(ERoleAniType type) {
    const auto found = std::ranges::find(kByPriority, type);
    return found == std::end(kByPriority) ? -1 : static_cast<int>(found - kByPriority);
}

const StaticRole* RowOf(const GameRole& role) {
    return role.role_info() ? role.role_info()->static_role() : nullptr;
}

}  // namespace

RoleAnimator::~RoleAnimator() {
    // The timer belongs to the screen and can outlive the role, so it has to be stopped here. The
    // weak pointer is null once the action is gone.
    if (rest_timer_ && RunningScreen()) RunningScreen()->StopAction(rest_timer_);
}

EAniId RoleAnimator::ani_id(ERoleAniType type) const {
    return RowOf(role_) ? RowOf(role_)->ani_id(type) : 0;
}

float RoleAnimator::Duration(ERoleAniType type) const {
    return Common::SharedSpineTools()->GetAnimationDuration(role_.spine_ani(), ani_id(type));
}

// False without a skeleton.
bool RoleAnimator::Begin(ERoleAniType type) {
    if (!role_.spine_ani()) return false;
    // From here on, steps that captured the earlier count know that they were overtaken.
    ++plays_;
    current_ = type;
    role_.StopSpine();
    return true;
}

// What can't be played is complete at the next frame, or whoever waits for it would wait for good.
void RoleAnimator::Start(ERoleAniType type, bool loop, Callback complete) {
    GameAniObject::CompleteListener listener;
    // The listener stays empty when nobody waits. Callers may capture a plain this in their
    // callback, because the weak check here comes before it.
    if (complete)
        listener = [self = engine::Weak(this), complete](int, int) {
            if (self) complete();
        };
    if (!role_.PlaySpine(ani_id(type), nullptr, nullptr, listener, nullptr, loop) && complete)
        After(0, complete);
}

void RoleAnimator::After(float seconds, Callback step) {
    const auto run = [self = engine::Weak(this), step = std::move(step)] {
        if (self) step();
    };
    role_.RunAction(engine::Sequence({engine::Delay(seconds), engine::Call(run)}));
}

void RoleAnimator::Idle() {
    // Set before Begin, which leaves current_ alone when there is no skeleton; the role then still
    // counts as idle.
    current_ = kRoleIdle;
    if (Begin(kRoleIdle)) Start(kRoleIdle, true, {});
}

void RoleAnimator::IdleWithExpression() {
    if (role_.spine_ani()) role_.spine_ani()->StopAllActions();
    WaitForExpression();
}

// The cycle goes round without stopping the node's actions: others have started them since.
void RoleAnimator::WaitForExpression() {
    Idle();
    if (!role_.spine_ani()) return;
    const int idles = engine::Random::Between(1, kMostIdlesBetweenExpressions);
    // The wait is a whole number of loops, so that the idle isn't cut in its middle: 3 loops of a
    // 2-second idle bring the expression after 6 seconds.
    After(static_cast<float>(idles) * Duration(kRoleIdle), [this] { PlayExpression(); });
}

void RoleAnimator::PlayExpression() {
    // An expression is begun as kRoleIdle, so current_ stays idle while it plays and whatever
    // outranks idle outranks the expression too. If something else is current when the wait ends,
    // the cycle stops here.
    if (current_ != kRoleIdle || !Begin(kRoleIdle)) return;
    Start(engine::Random::Between(kRoleExpression1, kRoleExpression3), false, [this, play = plays_] {
        if (play == plays_) WaitForExpression();
    });
}

void RoleAnimator::React(ERoleAniType type, Callback done) {
    if (!Begin(type)) return;
    if (type == kRoleHappy || type == kRoleUnhappy) role_.spine_ani()->StopAllActions();
    // An overtaken reaction must not force idle over its successor, but its done is called all the
    // same. Idle comes before done, so that an animation started by done isn't replaced by it.
    const auto end = [this, play = plays_, done = std::move(done)] {
        if (play == plays_) Idle();
        if (done) done();
    };
    // The extra After lets the skeleton's own listener return before Idle stops and restarts that
    // skeleton.
    Start(type, false, [this, end] { After(0, end); });
    if (type != kRoleTalk) PlayAudio(type);
}

void RoleAnimator::Play(ERoleAniType type, bool loop, Callback done, bool back_to_idle) {
    if (!Begin(type)) return;
    // Unlike in React, done runs first here. If it begins another animation, plays_ has moved on
    // and the return to idle is skipped. A looped animation doesn't go back to idle by itself.
    Start(type, loop, [this, play = plays_, done = std::move(done), ends = back_to_idle && !loop] {
        if (done) done();
        if (ends && play == plays_) Idle();
    });
    PlayAudio(type);
}

void RoleAnimator::PlayAudio(ERoleAniType type) const {
    // Only the current type is heard, and idle has no sound, so a mix that gives way to idle falls
    // silent without a special case.
    if (type != current_ || type <= kRoleIdle || type >= kRoleAniCount || !RowOf(role_)) return;
    const EAudioId sound = RowOf(role_)->audio_id(type);
    if (type == kRoleHappy) return Common::SharedAudio()->PlayEffectAutoSaveLoop(sound);
    Common::SharedAudio()->PlayEffect(sound);
}

// Notes when one animation of a mix gives way to the next, and answers with that time.
float RoleAnimator::SwitchAfter(float start, float seconds, ERoleAniType from, ERoleAniType to) {
    // Times count from the start of the mix, hence the sum. In Mix3 with first_seconds 3,
    // second_seconds 0 and a second animation of 2 seconds, the switches come at 3 and at 3 + 2 =
    // 5. Call it after Begin, since it captures plays_.
    const float time = start + (seconds > 0 ? seconds : Duration(from));
    After(time, [this, play = plays_, to] {
        if (play != plays_) return;
        current_ = to;
        PlayAudio(to);
    });
    return time;
}

// With stay there is no listener, and the last animation of the mix keeps its place.
std::function<void(int, int)> RoleAnimator::MixEnd(bool stay) {
    if (stay) return nullptr;
    return [self = engine::Weak(this)](int, int) {
        if (self) self->Idle();
    };
}

void RoleAnimator::Mix(ERoleAniType first, ERoleAniType second, bool loop, float seconds, bool stay) {
    if (!Begin(first)) return;
    // A refused mix falls back to idle before any sound or switch is set up.
    if (!role_.PlayMixSpine(ani_id(first), ani_id(second), true, seconds, loop, nullptr, nullptr,
                            MixEnd(stay), nullptr))
        return Idle();
    PlayAudio(first);
    SwitchAfter(0, seconds, first, second);
}

void RoleAnimator::Mix3(ERoleAniType first, ERoleAniType second, ERoleAniType third, float first_seconds,
                        float second_seconds, bool stay) {
    if (!Begin(first)) return;
    if (!role_.PlayMix3Spine(ani_id(first), ani_id(second), ani_id(third), true, true, first_seconds,
                             second_seconds, nullptr, nullptr, MixEnd(stay), nullptr))
        return Idle();
    PlayAudio(first);
    SwitchAfter(SwitchAfter(0, first_seconds, first, second), second_seconds, second, third);
}

void RoleAnimator::MixBack(ERoleAniType first, ERoleAniType second, float seconds, bool stay) {
    if (!Begin(first)) return;
    if (!role_.PlayMixBackSpine(ani_id(first), ani_id(second), true, true, seconds, nullptr, nullptr,
                                MixEnd(stay), nullptr))
        return Idle();
    PlayAudio(first);
    // The second animation gets 0 seconds, so it runs to its end before the first returns: with
    // seconds 1.5 and a second animation of 2, the switches are at 1.5 and 3.5.
    SwitchAfter(SwitchAfter(0, seconds, first, second), 0, second, first);
}

bool RoleAnimator::Outranks(ERoleAniType type) const {
    return Priority(type) > Priority(current_);
}

void RoleAnimator::StartRestTimer() {
    engine::Node* screen = RunningScreen();
    if (!screen || !role_.spine_ani()) return;
    screen->StopActionByTag(kRestTag);
    rest_timer_ =
        engine::Sequence({engine::Delay(kRestTime), engine::Call(engine::Bind(this, &RoleAnimator::Rest))});
    rest_timer_->SetTag(kRestTag);
    screen->RunAction(rest_timer_);
}

void RoleAnimator::Rest() {
    // Away from the play screen, or during another animation, the timer isn't renewed; resting
    // begins again with the next StartRestTimer.
    if (!RuntimeInfo::SharedRuntimeInfo()->IsGamePlayScreen() || current_ != kRoleIdle) return;
    // Current is idle here, so kRoleSpecial1 outranks it, 4 against 0. It plays once to its end
    // and passes into idle, which then stays.
    if (Outranks(kRoleSpecial1)) Mix(kRoleSpecial1, kRoleIdle, true, 0, true);
    StartRestTimer();
}
