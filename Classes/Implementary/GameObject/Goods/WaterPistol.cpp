/*
 * Triggers an active pistol at a touch; in any other state the touch releases it, unless the lock
 * check stops it first.
 */
#include "Implementary/GameObject/Goods/WaterPistol.h"

bool WaterPistol::OnTouchMoment() {
    if (!GameGood::OnTouchMoment()) return false;
    if (!IsOnTrigger()) OnTrigger();
    return true;
}

bool WaterPistol::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (CheckGoodLock()) return false;
    if (IsOnActive()) {
        GameGood::UserTouchBegin(touch_id, location);
    } else {
        OnRelease();
    }
    return false;
}
