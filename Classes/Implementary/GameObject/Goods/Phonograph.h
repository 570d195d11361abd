#pragma once
#include "Implementary/GameObject/Goods/GameGood.h"

// Plays its own tune for a while, in place of the room's music.
class Phonograph : public GameGood {
public:
    static Phonograph* Create() { return engine::MakeAutoreleased<Phonograph>(); }

    void RunDurationAction();
    void CancelDurationAction();

    using GameGood::OnTouchEvent;
    void OnTouchEvent(MovementEvent type) override;
    bool OnReleaseMoment() override;
    bool OnHitMoment() override;
    bool OnTriggerMoment() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
};
