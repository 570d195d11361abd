#pragma once
#include <string>

#include "engine/base/Weak.h"
#include "Implementary/GameObject/GameStateObject.h"

class GameNegativeObject;

// What the player picks up and drags onto something that reacts.
class GamePositiveObject : public GameStateObject {
public:
    static constexpr int kControl = kOwnState;  // in the player's hand

    void InitPositiveObj(engine::Node* node, bool remember);
    void InitPositiveObj(engine::Armature* armature, bool remember);
    void InitPositiveObj(engine::Armature* armature, const std::string& bone, bool remember);
    void InitPositiveObj(engine::Armature* armature, const std::string& bone, EAniId id, bool remember);

    bool IsOnControl() const { return IsOn(kControl); }

    GameNegativeObject* current_target() const { return current_target_; }
    void set_current_target(GameNegativeObject* target);
    bool is_collision() const { return is_collision_; }  // a hit is in progress
    void set_is_collision(bool collision) { is_collision_ = collision; }

    void OnTouch();
    void OnHit() { OnHit(current_target()); }
    void OnHit(GameNegativeObject* target);
    void OnTrigger() { OnTrigger(current_target()); }
    void OnTrigger(GameNegativeObject* target);
    void OnRelease();
    void FlyHome();        // and is released there
    void OnHitStop();      // ends the hit at once, on both sides
    void OnHitComplete();  // back to where the hit came from

    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;

    virtual EAniId on_touch_ani_id() const { return 0; }
    virtual EAniId on_release_ani_id() const { return 0; }

    using GameControlObject::OnTouchEvent;
    virtual bool OnTouchMoment();
    virtual void OnTouchEvent(MovementEvent type) {}
    virtual void OnTouchEvent() {}
    bool OnHitMoment() override;
    virtual bool OnReleaseMoment();
    virtual void OnReleaseEvent(MovementEvent type);
    virtual void OnReleaseEvent();

    // Towards the target, and back from it when its reaction is over.
    virtual bool CollisionTarget();
    virtual void CollisionTargetStop();
    virtual void CollisionTargetComplete(GameNegativeObject* target) {}

    bool register_fsm() override;
    virtual void state_control_enter(BaseState* state) {}
    virtual void state_control_exit(BaseState* state) {}
    void state_done_enter(BaseState* state) override;

private:
    engine::Weak<GameNegativeObject> current_target_;
    bool is_collision_ = false;
};
