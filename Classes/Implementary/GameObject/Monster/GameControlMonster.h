#pragma once
#include "Implementary/GameObject/Monster/GameMonster.h"

namespace engine {
class ParticleSystem;
}

// A part that the player touches: dragged into a prop, tapped, or joined to another part by a trail that the
// finger draws (the locus). While it is held it is in the trigger state.
class GameControlMonster : public GameMonster {
public:
    static GameControlMonster* Create();

    void OnTouchUpdateZOrder();
    void OnReleaseUpdateZOrder();

    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;
    bool OnCollision(GamePositiveObject* dragged) override;
    bool OnActionMoment() override;
    bool OnHitMoment() override;
    using GameMonster::OnHitEvent;
    void OnHitEvent(const std::string& event) override;
    bool register_fsm() override;

private:
    void ArriveHome();
    // Null without their event.
    GameMonster* LocusTarget(engine::Caller caller = {}) const;
    engine::ParticleSystem* Trail(engine::Caller caller = {}) const;

    void monster_on_hit_throw_into_prop(int event_id);
    void monster_ontouch_cause_onhit_ontrigger_keep_opposite(int event_id);
    void monster_onhit_cause_prop_hit_monster(int event_id);
    void monster_onhit_cause_prop_trigger_monster(int event_id) {
        monster_onhit_cause_prop_hit_monster(event_id);
    }
    void monster_onhit_cause_monster_onhit(int event_id);
    void monster_locusmove_cause_blink(engine::Vec2 finger);
    void monster_locusmove_replaceby_touchmove(engine::Vec2 finger);
    void monster_locusmove_cause_blinkstop();
};
