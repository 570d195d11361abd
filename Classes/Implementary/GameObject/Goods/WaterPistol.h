/*
 * Declares a toy that heeds only the beginning of a touch: move, end and cancel stop here and
 * don't reach GameGood, so lifting the finger doesn't release it.
 */
#pragma once
#include "Implementary/GameObject/Goods/GameGood.h"

// Squirts at a touch, until the next one.
class WaterPistol : public GameGood {
public:
    static WaterPistol* Create() { return engine::MakeAutoreleased<WaterPistol>(); }

    bool OnTouchMoment() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int, engine::Vec2) override { return false; }
    bool UserTouchEnd(int, engine::Vec2) override { return false; }
    bool UserTouchCancelled(int, engine::Vec2) override { return false; }
};
