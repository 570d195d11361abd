#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/ChestArmature.h"
#include "Implementary/Screen/Shared/FrameChain.h"

// The regular gift: out of sight while it is far off, grey with a countdown in its last hour, and in colours
// when it is due. A touch before that offers a video.
class GiftBox : public RoomSubject {
public:
    GiftBox(GameTessaray& room, engine::Node* content);

    void Refresh();
    void RefreshTime();  // and again in every frame, until it is due

    engine::Node* box() const { return box_.node(); }
    engine::Text* countdown() const { return countdown_; }

private:
    void Touched();
    void Open();
    void AskForGift();
    void PutBack();

    ChestArmature box_;
    engine::Node* bubble_ = nullptr;
    engine::Text* countdown_ = nullptr;
    FrameChain frames_;
};
