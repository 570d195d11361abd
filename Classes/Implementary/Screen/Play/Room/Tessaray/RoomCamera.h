#pragma once
#include <array>
#include <optional>

#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

// The part of the room that is on the screen: the scroller, its moves, and the signs that lead to the player
// and to the customers' places.
class RoomCamera : public RoomSubject {
public:
    RoomCamera(GameTessaray& room, engine::Node* root);
    void Bind();

    void MoveToPlayer(Callback done);
    void MoveToPlace(ETessarayGuestPosType place, Callback done);
    void MoveTo(const engine::Node* thing, Callback done);  // null is a failed check, and no move

    void SetSign(ETessarayGuestPosType place, bool on);
    void ShowSigns(bool shown);
    void SetLocked(bool locked);  // for the finger; the moves go on
    bool is_locked() const;

    engine::ScrollView* scroller() const { return scroller_; }
    GameObject& sign_group() { return sign_group_; }
    const std::array<engine::Widget*, 4>& signs() const { return signs_; }

private:
    void FitToScreen();
    void Move(std::optional<float> percent, Callback done);

    engine::ScrollView* scroller_;
    GameObject sign_group_;
    std::array<engine::Widget*, 4> signs_{};  // the player's, then those of the places
};
