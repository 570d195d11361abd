#pragma once
#include "Implementary/GameObject/Goods/GameGood.h"

// Comes forward at a touch, is wound up by a finger that circles clockwise, and runs.
class WindUpMouse : public GameGood {
public:
    // Of the circle round the wind-up widget, clockwise.
    enum EInputQuad { kNoQuad, kUpperRight, kLowerRight, kLowerLeft, kUpperLeft };

    static WindUpMouse* Create() { return engine::MakeAutoreleased<WindUpMouse>(); }

    void AddMouseTouchListener(engine::Widget* widget);
    void GetQuad(EInputQuad& quad, engine::Vec2 world) const;  // stays as it was outside the widget
    bool CheckQuad(engine::Vec2 world);                        // true for a step to the next quarter
    bool CheckOnHit() const;                                   // wound up

    bool OnTouchMoment() override;
    bool OnHitMoment() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int, engine::Vec2) override { return false; }
    bool UserTouchEnd(int, engine::Vec2) override { return false; }
    bool UserTouchCancelled(int, engine::Vec2) override { return false; }

private:
    void OnWindUp(engine::TouchPhase phase);
    void ReturnHome();

    EInputQuad cur_quad_ = kNoQuad;
    engine::Vec2 last_point_;  // the last one that counted
    int wind_steps_ = 0;
    engine::Weak<engine::Widget> wind_up_widget_;
};
