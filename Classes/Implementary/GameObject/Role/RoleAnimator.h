#pragma once
#include <functional>

#include "engine/base/Ref.h"
#include "engine/base/Weak.h"
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Action;
}

class GameRole;

// What a character's skeleton plays: the idle loop, its expressions and the reactions. Without a skeleton
// nothing plays and nobody is called back.
class RoleAnimator : public engine::Ref {
public:
    using Callback = std::function<void()>;

    explicit RoleAnimator(GameRole& role) : role_(role) {}
    ~RoleAnimator() override;

    ERoleAniType current() const { return current_; }
    void set_current(ERoleAniType type) { current_ = type; }

    void Idle();
    void IdleWithExpression();
    void React(ERoleAniType type, Callback done);  // once, then plain idle, then done
    void Play(ERoleAniType type, bool loop, Callback done, bool back_to_idle);
    void PlayAudio(ERoleAniType type) const;

    // Each goes over into the next after so many seconds, or at its end when that is 0 or less.
    void Mix(ERoleAniType first, ERoleAniType second, bool loop, float seconds, bool stay);
    void Mix3(ERoleAniType first, ERoleAniType second, ERoleAniType third, float first_seconds,
              float second_seconds, bool stay);
    void MixBack(ERoleAniType first, ERoleAniType second, float seconds, bool stay);

    bool Outranks(ERoleAniType type) const;  // the current one
    void StartRestTimer();

private:
    EAniId ani_id(ERoleAniType type) const;
    float Duration(ERoleAniType type) const;
    bool Begin(ERoleAniType type);
    void Start(ERoleAniType type, bool loop, Callback complete);
    void After(float seconds, Callback step);
    void WaitForExpression();
    void PlayExpression();
    float SwitchAfter(float start, float seconds, ERoleAniType from, ERoleAniType to);
    std::function<void(int, int)> MixEnd(bool stay);
    void Rest();

    GameRole& role_;
    ERoleAniType current_ = -1;
    unsigned plays_ = 0;  // counts what was begun, so that a late step can tell that it was overtaken
    engine::Weak<engine::Action> rest_timer_;
};
