#pragma once
#include <initializer_list>
#include <vector>

#include "Implementary/GameObject/HitFrames.h"
#include "Implementary/GameObject/Prop/GameHandlerProp.h"

// A tool that is picked up and dragged onto a model part. At fixed points of its life it raises the events of
// ToolEvents.h; its rows choose which of them it answers. Bound to a widget it hears touches once its screen
// has called RegisterTouchListener.
class GameLivelyProp : public GameHandlerProp {
public:
    static GameLivelyProp* Create();
    ~GameLivelyProp() override { StopShake(); }

    bool is_used() const { return is_used_; }  // its work has counted as done
    bool IsSelectSkinProp() const;
    void GetSkinSelectIds(std::vector<int>& ids) const;  // appends
    bool IsUesedByAssignedRole(EGameRoleType role) const;
    void NeedItemEnd(bool used) {}

    void PropOnHitComplete(EGamePropOnHitTimeType time);  // ends the hit when it is the row's time
    void CheckMoveRange();
    // Glides onto the middle of a target; without one the callback runs at once.
    void MoveTarget(std::function<void()> arrived) { MoveTarget(current_target(), std::move(arrived)); }
    void MoveTarget(GameNegativeObject* target, std::function<void()> arrived);
    void MoveTarget(EGameMonsterType type, std::function<void()> arrived);

    bool IsAwakeItemComplete() const override;
    void GoPos(engine::Vec2 position) override;
    void TurnPos(engine::Vec2 position, engine::Action* callback = nullptr) override;
    void Ready() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;

    bool OnTouchMoment() override;
    bool OnHitMoment() override;
    void OnHitEvent(const std::string& event) override;
    void OnHitEvent() override;
    bool OnTriggerMoment() override;
    void OnTriggerEvent(const std::string& event) override;
    void OnTriggerEvent() override;
    bool OnReleaseMoment() override;
    using GameHandlerProp::OnDoneEvent;
    void OnDoneEvent(MovementEvent type) override;
    bool CollisionTarget() override;
    void CollisionTargetComplete(GameNegativeObject* target) override;

    bool register_fsm() override;
    void state_active_enter(BaseState* state) override;
    void state_on_trigger_enter(BaseState* state) override;
    void state_on_trigger_exit(BaseState* state) override;

    // Behaviours that no event is bound to.
    void prop_ontrigger_touchend_cause_reset_monster(int event_id);
    void prop_ontrigger_delay_cause_onhit(int event_id);

protected:
    void event_prop_complete_logic(int event_id) override;

private:
    void Raise(std::initializer_list<int> events);
    bool HasAny(std::initializer_list<int> events) const;
    int HandlerParm(int event_id, int index = 1) const;
    bool DropInTrigger();
    bool DropInHit();
    void FollowHit(StepFrame frame);
    void JumpHome();
    void StopShake();

    // The behaviours, in ToolBehaviours.cpp.
    void BindBehaviours();
    void HitTarget();  // the current one, which must be there
    void prop_onidle_touchbegin_direct_hit(int event_id);
    void prop_onidle_touchbegin_direct_trigger(int event_id);
    void prop_onidle_touchbegin_cause_prop_sleep(int event_id);
    void prop_onidle_touchbegin_cause_prop_awake(int event_id);
    void prop_touchbegin_cause_nodein(int event_id);
    void prop_touch_begin_cause_onhit_or_ondone(int event_id);
    void prop_touchmove_update_monster_clipping_pos(int event_id);
    void prop_touchend_cause_nodeout(int event_id);
    void prop_clone_one_keep_in_situ(int event_id);

    void prop_ontrigger_disappear_self(int event_id) { JumpHome(); }
    void prop_ontrigger_shake_device_cause_hit(int event_id);
    void prop_ontrigger_refresh_ani_bone(int event_id);
    void prop_ontrigger_cause_monster_trigger(int event_id);
    void prop_ontrigger_cause_prop_ontrigger(int event_id);
    void prop_ontrigger_cause_prop_show(int event_id);
    void prop_ontrigger_cause_prop_onhit(int event_id);
    void prop_ontrigger_touchbegin_cause_hit(int event_id) { HitTarget(); }
    void prop_ontrigger_touchend_cause_hit(int event_id);
    void prop_ontrigger_touchend_cause_hit_complete() { HitTarget(); }
    void prop_ontrigger_touchend_cause_onrelease(int event_id);
    void prop_ontriggercomplete_cause_onhit(int event_id);
    void prop_ontriggercomplete_cause_prop_onhit(int event_id) {
        prop_ontriggercomplete_cause_onhit(event_id);
    }

    void prop_onhit_disappear_self(int event_id);
    void prop_onhitmoment_add_target(int event_id);
    void prop_onhit_cause_prop_onhit(int event_id);
    void prop_onhit_moveover_target_range(int event_id);
    void prop_onhitani_refreshfrom_prop_onhitmonsterani(int event_id);
    void prop_onhitcomplete_cause_prop_in(int event_id);
    void prop_onhitcomplete_cause_prop_out(int event_id);
    void prop_onhitcomplete_cause_prop_onrelease(int event_id);

    void prop_oncollision_complete_checkall_cause_prop_hide(int event_id);
    void prop_oncollision_complete_checkall_cause_prop_onrelease(int event_id);
    void prop_oncollision_complete_cause_monster_ondone(int event_id);
    void prop_oncollision_complete_cause_prop_onrelease(int event_id);
    void prop_oncollision_complete_cause_nodeout(int event_id) { prop_touchend_cause_nodeout(event_id); }
    void prop_onrelease_cause_prop_onrelease(int event_id);
    void prop_ondone_cause_prop_ondone(int event_id);

    // Rows may list these, but nothing follows from them.
    void prop_onactive_refresh_role_ani(int event_id) {}
    void prop_ontrigger_refresh_role_ani(int event_id) {}
    void prop_onhit_refresh_role_ani(int event_id) {}
    void prop_ontrigger_touchmove_cause_hit(int event_id) {}

    bool is_used_ = false;
    engine::Retained<engine::AccelerationListener> shake_listener_;  // while it waits for a shake
};
