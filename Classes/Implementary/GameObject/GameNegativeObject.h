/*
 * Adds a kAction state, a remembered dragged object and a set of overridable steps to the state
 * object. Callers bind it with InitNegativeObj, then start a step with OnAction, OnHit or
 * OnTrigger; each asks its moment method first and plays nothing when that answers false. The
 * OnCollision methods carry the exchange with the dragged object.
 */
#pragma once
#include <string>

#include "engine/base/Weak.h"
#include "Implementary/GameObject/GameStateObject.h"

class GamePositiveObject;

// What reacts when something is dragged onto it, and vanishes when it is done.
class GameNegativeObject : public GameStateObject {
public:
    // The same number as GamePositiveObject::kControl, so an id means something only together with
    // the kind of object.
    static constexpr int kAction = kOwnState;

    void InitNegativeObj(engine::Node* node, bool remember);
    void InitNegativeObj(engine::Armature* armature, const std::string& bone, bool remember);  // bone: unused
    void InitNegativeObj(engine::Armature* armature, const std::string& bone, EAniId id, bool remember);

    bool IsOnAction() const { return IsOn(kAction); }

    GamePositiveObject* current_target() const { return current_target_; }  // what was dragged here
    void set_current_target(GamePositiveObject* target);

    void OnAction();
    // A movement that was paused goes on. They answer what the moment said.
    bool OnHit(GamePositiveObject* dragged = nullptr);
    bool OnTrigger(GamePositiveObject* dragged = nullptr);

    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Clear() override;
    // A locked object refuses all four steps of a touch; Ready locks it and Active unlocks it.
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchMove(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override { return !is_lock(); }

    virtual void Gone();
    virtual void GoGone();

    virtual EAniId on_action_ani_id() const { return 0; }

    // Called by the dragged object.
    virtual bool OnCollision(GamePositiveObject* dragged) { return true; }  // accepted
    virtual void OnCollisionStop();
    virtual void OnCollisionComplete();

    // An override that does not call this one leaves the state unchanged.
    virtual bool OnActionMoment();
    virtual void OnActionEvent(MovementEvent type) {}
    virtual void OnActionEvent() {}
    void OnDoneEvent(MovementEvent type) override;
    void OnDoneEvent() override;

    bool register_fsm() override;
    virtual void state_action_enter(BaseState* state) {}
    virtual void state_action_exit(BaseState* state) {}
    void state_done_enter(BaseState* state) override;

private:
    // Weak, as the dragged object points back at this one: two owning references would keep both
    // alive.
    engine::Weak<GamePositiveObject> current_target_;
};
