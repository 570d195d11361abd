#pragma once
#include <functional>

#include "Implementary/GameObject/Prop/GameHandlerProp.h"

class GameGraphicsMonster;

// A brush or an eraser: while it hits, it draws on the boards that its handler row names.
class GameGraphicsProp : public GameHandlerProp {
public:
    static GameGraphicsProp* Create();

    void CheckMoveRange() { KeepInMoveRange(GetObjAreaInWorld()); }
    // With the finger's place in the world.
    void TouchDrawBegin(engine::Vec2 finger);
    void TouchDrawMove(engine::Vec2 finger);
    void TouchDrawEnd();
    void ChangeGraphicsBoard();
    void ClearOverlayGraphics();  // and it is locked

    void GoPos(engine::Vec2 position) override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool OnTouchMoment() override;
    using GameHandlerProp::OnTouchEvent;
    void OnTouchEvent(MovementEvent type) override;
    void CollisionTargetComplete(GameNegativeObject* target) override;

private:
    void ForEachBoard(const std::function<void(GameGraphicsMonster& board, bool brush)>& step) const;
    engine::Vec2 Tip(engine::Vec2 finger) const;
    void ReopenTargets();
};
