#pragma once
#include "Implementary/GameObject/Monster/GameMonster.h"

// A part that is an image of what it wears: its current item is a picture.
class GameSkinMonster : public GameMonster {
public:
    static GameSkinMonster* Create();

    using GameMonster::InitMonster;
    void InitMonster(EGameMonsterType type, engine::ImageBox* image, bool remember) override;

    bool UserTouchBegin(int, engine::Vec2) override { return true; }
    bool UserTouchMove(int, engine::Vec2) override { return false; }
    bool UserTouchEnd(int, engine::Vec2) override { return false; }
    bool register_fsm() override;

private:
    void monster_dressup(int event_id);
    void monster_dressdown(int event_id);
};
