#pragma once
#include <vector>

#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

// The parcel in which a happy customer gets her new clothes.
class Parcel : public RoomSubject {
public:
    Parcel(GameTessaray& room, engine::Node* root);

    void Play(const std::vector<int>& cloth_ids, Callback done);  // it shows the first four

    engine::Node* panel() const { return panel_; }

private:
    struct Movement {
        EAniId id;
        EAudioId sound;
    };

    void Move(Movement movement, Callback then);
    void Fill(const std::vector<int>& cloth_ids);

    engine::Node* panel_;
    GameAniEventObject parcel_;
};
