#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/PopUp.h"

// The list of the twenty decorations, and what follows when one is picked: it is paid, the room scrolls to
// it, and with the last one the shop rises.
class DecorationMenu : public RoomSubject {
public:
    DecorationMenu(GameTessaray& room, engine::Node* root);
    void Reset() { menu_.SetVisible(false); }
    void Bind();

    void Enter(Callback done);
    void Exit(Callback done);  // only from rest
    void ExitForHud();         // the display's right-hand buttons come back in its place
    void Refresh();
    void Pick(engine::Widget& entry);

    GameObject& button() { return button_; }
    GameObject& panel() { return menu_.dialog(); }
    engine::Widget* first_entry() const;

private:
    void FillEntry(EDecorateType type, engine::Widget* entry);
    void GoTo(EDecorateType type);
    void Unveil(EDecorateType type);
    void EndPick();
    void LeadToFirstEntry();
    void LeadToShopGrade();

    GameObject button_;
    PopUp menu_;
    engine::ListView* list_ = nullptr;
};
