#pragma once
#include <string>

#include "engine/base/Weak.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/GameObject/ObjectStates.h"

class GamePositiveObject;

// What reacts when something is dragged onto it, and vanishes when it is done. The steps work as those of the
// dragged object.
class GameNegativeObject : public GameAniEventObject {
public:
    enum State { kReady, kActive, kAction, kOnTrigger, kOnHit, kDone };

    void InitNegativeObj(engine::Node* node, bool remember);
    void InitNegativeObj(engine::Armature* armature, const std::string& bone, bool remember);  // bone: unused
    void InitNegativeObj(engine::Armature* armature, const std::string& bone, EAniId id, bool remember);

    Fsm* fsm() const { return states_.fsm(); }
    void dispose_fsm() { states_.Remove(); }
    void HandleFsmEvent(int event_id);
    bool IsOnReady() const { return states_.IsOn(kReady); }
    bool IsOnActive() const { return states_.IsOn(kActive); }
    bool IsOnAction() const { return states_.IsOn(kAction); }
    bool IsOnTrigger() const { return states_.IsOn(kOnTrigger); }
    bool IsOnHit() const { return states_.IsOn(kOnHit); }
    bool IsOnDone() const { return states_.IsOn(kDone); }

    GamePositiveObject* current_target() const { return current_target_; }  // what was dragged here
    void set_current_target(GamePositiveObject* target);

    void OnIdle();
    void OnAction();
    // A movement that was paused goes on. They answer what the moment said.
    bool OnHit(GamePositiveObject* dragged = nullptr);
    bool OnTrigger(GamePositiveObject* dragged = nullptr);
    void OnDone();

    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchMove(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override { return !is_lock(); }
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override { return !is_lock(); }

    virtual void Gone();
    virtual void GoReady();
    virtual void GoActive();
    virtual void GoGone();

    virtual EAniId on_idle_ani_id() const { return 0; }
    virtual EAniId on_action_ani_id() const { return 0; }
    virtual EAniId on_trigger_ani_id() const { return 0; }
    virtual EAniId on_hit_ani_id() const { return 0; }
    virtual EAniId on_done_ani_id() const { return 0; }

    // Called by the dragged object.
    virtual bool OnCollision(GamePositiveObject* dragged) { return true; }  // accepted
    virtual void OnCollisionStop();
    virtual void OnCollisionComplete();

    virtual bool OnIdleMoment();
    virtual void OnIdleEvent(MovementEvent type) {}
    virtual void OnIdleEvent() {}
    virtual bool OnActionMoment();
    virtual void OnActionEvent(MovementEvent type) {}
    virtual void OnActionEvent() {}
    virtual bool OnHitMoment();
    virtual void OnHitEvent(const std::string& event) {}
    virtual void OnHitEvent() {}
    virtual bool OnTriggerMoment();
    virtual void OnTriggerEvent(const std::string& event) {}
    virtual void OnTriggerEvent() {}
    virtual bool OnDoneMoment() { return true; }
    virtual void OnDoneEvent(MovementEvent type);
    virtual void OnDoneEvent();

    virtual bool register_fsm();
    virtual void state_ready_enter(BaseState* state);
    virtual void state_ready_exit(BaseState* state) {}
    virtual void state_active_enter(BaseState* state);
    virtual void state_active_exit(BaseState* state) {}
    virtual void state_action_enter(BaseState* state) {}
    virtual void state_action_exit(BaseState* state) {}
    virtual void state_on_trigger_enter(BaseState* state) {}
    virtual void state_on_trigger_exit(BaseState* state) {}
    virtual void state_on_hit_enter(BaseState* state) {}
    virtual void state_on_hit_exit(BaseState* state) {}
    virtual void state_done_enter(BaseState* state);
    virtual void state_done_exit(BaseState* state) {}

private:
    void StartFsm();

    ObjectStates states_;
    engine::Weak<GamePositiveObject> current_target_;
};
