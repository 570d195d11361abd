#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/PopUp.h"

// Calls customers in at once, for a video or for stamps. It is there while the room is empty.
class SummonMenu : public RoomSubject {
public:
    SummonMenu(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();

    bool Check();  // true when the room is empty
    void Enter();
    void Exit() { menu_.Exit(); }
    void Refresh();

    engine::Node* button() const { return button_; }
    engine::Node* board() const { return board_; }

private:
    enum Way { kFree, kBought };

    void Summoned(Way way);

    engine::Widget *button_, *board_, *free_, *buy_;
    PopUp menu_;
};
