#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/FrameChain.h"

// The time until the next customer comes, shown while the shop has room for her.
class ArrivalClock : public RoomSubject {
public:
    ArrivalClock(GameTessaray& room, engine::Node* root);
    void Refresh();  // and again in every frame, until the shop is full

    engine::Node* plate() const { return plate_; }

private:
    engine::Node* plate_;
    engine::Text* text_;
    FrameChain frames_;
};
