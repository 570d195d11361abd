#pragma once
#include <string>

#include "engine/base/Retained.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameNegativeObject.h"
#include "Implementary/GameObject/LockPicture.h"

class GameProp;
class GoodInfo;
class StaticGood;

// A toy of the shop room: reacts to touches and tools as its table row says, and may have to be bought first.
class GameGood : public GameNegativeObject {
public:
    GameGood() { set_obj_type(kObjectGood); }
    static GameGood* Create();

    GoodInfo* good_info() const { return good_info_; }
    void set_good_info(GoodInfo* info) { good_info_ = info; }  // for a toy that the save state doesn't list
    EGameGoodType good_type() const { return good_type_; }
    void set_lock_node(engine::Node* node) { lock_.Bind(node); }  // lies over the toy while it is locked

    engine::Sprite* GetBone() const;  // the one that takes the touches
    bool ExistFsmEvent(int event_id) const;

    void OnTouch();
    void OnRelease();

    void SetLockInfo();
    void RefreshUnlockInfo();
    bool CheckGoodLock();  // true when it is locked; the player is then asked to buy it
    void GoodDebug();

    void CopyFrom(engine::Ref* other) override;
    engine::Rect GetObjAreaInWorld() const override;
    void Active() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;

    EAniId on_idle_ani_id() const override { return ani_id(kGoodAniIdle); }
    EAniId on_touch_ani_id() const { return ani_id(kGoodAniTouch); }
    EAniId on_release_ani_id() const { return ani_id(kGoodAniRelease); }
    EAniId on_trigger_ani_id() const override { return ani_id(kGoodAniTrigger); }
    EAniId on_hit_ani_id() const override { return ani_id(kGoodAniHit); }
    EAniId on_done_ani_id() const override { return ani_id(kGoodAniDone); }

    bool OnCollision(GamePositiveObject* dragged) override;
    using GameNegativeObject::OnHitEvent;
    bool OnHitMoment() override;
    void OnHitEvent(const std::string& event) override;
    bool OnTriggerMoment() override;

    bool register_fsm() override;
    void state_on_trigger_enter(BaseState* state) override;
    void state_on_hit_enter(BaseState* state) override;

    virtual void InitGood(EGameGoodType type, engine::Armature* armature, engine::Node* lock_node,
                          bool remember);
    virtual bool IsGoodClear(GameProp* prop);  // no longer a target
    using GameControlObject::OnTouchEvent;
    virtual bool OnTouchMoment();
    virtual void OnTouchEvent(MovementEvent type);
    virtual void OnTouchEvent();
    virtual bool OnReleaseMoment();
    virtual void OnReleaseEvent(MovementEvent type);
    virtual void OnReleaseEvent();

protected:
    const StaticGood* static_good() const;  // null without a record
    void PlaySound(EGoodSoundType type, bool remember = false) const;
    void StopSound(EGoodSoundType type) const;

private:
    // What the events of the row do.
    void event_execute_good_done_logic(int event_id);
    void event_ani_ontouch(int event_id);
    void event_throw_into_prop_cause_onhit(int event_id) {}
    void event_click_cause_ontrigger(int event_id) {}
    void event_ontrigger_moveto_pos(int event_id);
    void event_ontrigger_check_from_prop(int event_id);
    void event_ontouch_cause_play_role_ani(int event_id) {}
    void event_ontrigger_complete_cause_onhit(int event_id);
    void event_ontrigger_complete_touchup_cause_onhit(int event_id) {}
    void event_ontrigger_complete_ontouch_cause_onhit(int event_id) {}
    void event_ontrigger_complete_touchrotate_cause_onhit(int event_id) {}

    void OnTouchUpdateZOrder();
    void OnReleaseUpdateZOrder();
    EAniId ani_id(EGoodAniType type) const;

    LockPicture lock_;
    EGameGoodType good_type_ = -1;
    GoodInfo* good_info_ = nullptr;  // of the save state
    engine::Weak<engine::Node> detached_parent_;
    engine::Retained<engine::Node> detached_node_;  // out of the scene
};
