#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

namespace engine {
class ImageBox;
}

// The pictures of the room itself, which change with the shop's grade, and the magazine among them.
class RoomScenery : public RoomSubject {
public:
    RoomScenery(GameTessaray& room, engine::Node* content);

    void Refresh();
    static void Preload(int grade);
    void RefreshMagazine();
    void SparkleMagazine();

    engine::Node* magazine() const;
    engine::Node* door() const;

private:
    engine::ImageBox* Piece(int number) const;

    engine::Node* content_;
};
