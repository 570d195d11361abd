/*
 * Joins a toy to a bubble machine that it owns as a member, so both live equally long and the
 * toy's hit state can switch the machine on and off.
 */
#pragma once
#include "Implementary/GameObject/Goods/BubbleMachine.h"
#include "Implementary/GameObject/Goods/GameGood.h"

// Blows bubbles from one touch to the next.
class BubblePistol : public GameGood {
public:
    static BubblePistol* Create() { return engine::MakeAutoreleased<BubblePistol>(); }

    using GameGood::InitGood;
    void InitGood(EGameGoodType type, engine::Armature* armature, engine::Widget* widget,
                  engine::Node* lock_node, bool remember);
    bool TouchBubble(engine::Vec2 world) { return bubble_machine_.TouchBubble(world); }

    using GameGood::OnTouchEvent;
    void OnTouchEvent(MovementEvent type) override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    // Moves and lifts end here and don't reach GameGood, which would raise the throw event or send
    // an active toy back to its first place.
    bool UserTouchMove(int, engine::Vec2) override { return false; }
    bool UserTouchEnd(int, engine::Vec2) override { return false; }
    bool UserTouchCancelled(int, engine::Vec2) override { return false; }
    void state_on_hit_enter(BaseState* state) override;
    void state_on_hit_exit(BaseState* state) override;

private:
    BubbleMachine bubble_machine_;
};
