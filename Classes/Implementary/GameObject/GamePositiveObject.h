#pragma once
#include <string>

#include "engine/base/Weak.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/GameObject/ObjectStates.h"

class GameNegativeObject;

// What the player picks up and drags onto something that reacts. Each step has a moment, which decides
// whether it happens, an animation, and events; the event without an argument runs when there is no
// animation.
class GamePositiveObject : public GameAniEventObject {
public:
    enum State { kReady, kActive, kControl, kOnTrigger, kOnHit, kDone };

    void InitPositiveObj(engine::Node* node, bool remember);
    void InitPositiveObj(engine::Armature* armature, bool remember);
    void InitPositiveObj(engine::Armature* armature, const std::string& bone, bool remember);
    void InitPositiveObj(engine::Armature* armature, const std::string& bone, EAniId id, bool remember);

    Fsm* fsm() const { return states_.fsm(); }
    void dispose_fsm() { states_.Remove(); }
    bool IsOnReady() const { return states_.IsOn(kReady); }
    bool IsOnActive() const { return states_.IsOn(kActive); }
    bool IsOnControl() const { return states_.IsOn(kControl); }
    bool IsOnTrigger() const { return states_.IsOn(kOnTrigger); }
    bool IsOnHit() const { return states_.IsOn(kOnHit); }
    bool IsOnDone() const { return states_.IsOn(kDone); }

    GameNegativeObject* current_target() const { return current_target_; }
    void set_current_target(GameNegativeObject* target);
    bool is_collision() const { return is_collision_; }  // a hit is in progress
    void set_is_collision(bool collision) { is_collision_ = collision; }

    void OnIdle();
    void OnTouch();
    void OnHit() { OnHit(current_target()); }
    void OnHit(GameNegativeObject* target);
    void OnTrigger() { OnTrigger(current_target()); }
    void OnTrigger(GameNegativeObject* target);
    void OnRelease();
    void OnDone();
    void OnHitStop();      // ends the hit at once, on both sides
    void OnHitComplete();  // back to where the hit came from

    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;

    virtual void GoReady();
    virtual void GoActive();

    virtual EAniId on_idle_ani_id() const { return 0; }
    virtual EAniId on_touch_ani_id() const { return 0; }
    virtual EAniId on_trigger_ani_id() const { return 0; }
    virtual EAniId on_hit_ani_id() const { return 0; }
    virtual EAniId on_release_ani_id() const { return 0; }
    virtual EAniId on_done_ani_id() const { return 0; }

    using GameControlObject::OnTouchEvent;
    virtual bool OnIdleMoment();
    virtual void OnIdleEvent(MovementEvent type) {}
    virtual void OnIdleEvent() {}
    virtual bool OnTouchMoment();
    virtual void OnTouchEvent(MovementEvent type) {}
    virtual void OnTouchEvent() {}
    virtual bool OnHitMoment();
    virtual void OnHitEvent(const std::string& event) {}
    virtual void OnHitEvent() {}
    virtual bool OnTriggerMoment();
    virtual void OnTriggerEvent(const std::string& event) {}
    virtual void OnTriggerEvent() {}
    virtual bool OnReleaseMoment();
    virtual void OnReleaseEvent(MovementEvent type);
    virtual void OnReleaseEvent();
    virtual bool OnDoneMoment() { return true; }
    virtual void OnDoneEvent(MovementEvent type);
    virtual void OnDoneEvent();

    // Towards the target, and back from it when its reaction is over.
    virtual bool CollisionTarget();
    virtual void CollisionTargetStop();
    virtual void CollisionTargetComplete(GameNegativeObject* target) {}

    virtual bool register_fsm();
    virtual void state_ready_enter(BaseState* state);
    virtual void state_ready_exit(BaseState* state) {}
    virtual void state_active_enter(BaseState* state);
    virtual void state_active_exit(BaseState* state) {}
    virtual void state_control_enter(BaseState* state) {}
    virtual void state_control_exit(BaseState* state) {}
    virtual void state_on_trigger_enter(BaseState* state) {}
    virtual void state_on_trigger_exit(BaseState* state) {}
    virtual void state_on_hit_enter(BaseState* state) {}
    virtual void state_on_hit_exit(BaseState* state) {}
    virtual void state_done_enter(BaseState* state);
    virtual void state_done_exit(BaseState* state) {}

private:
    void StartFsm();

    ObjectStates states_;
    engine::Weak<GameNegativeObject> current_target_;
    bool is_collision_ = false;
};
