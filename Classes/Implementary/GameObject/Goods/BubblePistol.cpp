/*
 * Ties the bubbles to the toy's hit state: the end of the touch animation asks for the hit,
 * entering that state starts the machine and leaving it stops the machine.
 */
#include "Implementary/GameObject/Goods/BubblePistol.h"

void BubblePistol::InitGood(EGameGoodType type, engine::Armature* armature, engine::Widget* widget,
                            engine::Node* lock_node, bool remember) {
    InitGood(type, armature, lock_node, remember);
    bubble_machine_.InitBubbleMachine(widget, true);
}

void BubblePistol::OnTouchEvent(MovementEvent type) {
    GameGood::OnTouchEvent(type);
    if (type == MovementEvent::kComplete) OnHit();
}

bool BubblePistol::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (IsOnHit()) {
        // The base starts a step only from the active or done state, so a blowing toy has to be
        // released here.
        OnRelease();
    } else {
        GameGood::UserTouchBegin(touch_id, location);
    }
    return false;
}

void BubblePistol::state_on_hit_enter(BaseState* state) {
    GameGood::state_on_hit_enter(state);
    bubble_machine_.Start();
}

void BubblePistol::state_on_hit_exit(BaseState* state) {
    GameGood::state_on_hit_exit(state);
    bubble_machine_.End();
}
