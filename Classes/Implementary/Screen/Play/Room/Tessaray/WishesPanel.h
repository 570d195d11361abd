#pragma once
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

// The card that grows out of a touched customer: who she is and what she can spend, with a yes and a no.
class WishesPanel : public RoomSubject {
public:
    WishesPanel(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();

    void Enter(GameGuest& guest, Callback accept, Callback refuse);  // an open one only changes its content
    void Exit();
    void Refresh(GameGuest& guest, Callback accept, Callback refuse);

    GameObject& card() { return card_; }

private:
    void LeadToAccept();

    GameObject card_;
    Callback accept_;       // of the customer on the card
    bool is_open_ = false;  // not while it fades
};
