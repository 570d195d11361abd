#pragma once
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/PopUp.h"

// The way to the shop's next grade: a menu that counts the decorations, and the change of signs once all of
// them are there.
class ShopGrade : public RoomSubject {
public:
    ShopGrade(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();

    void EnterMenu();
    void ExitMenu() { menu_.Exit(); }
    void RefreshMenu();

    void Rise();
    void EnterChange(int grade, int next_grade, Callback done);
    void ExitChange() { SetShown(change_panel_, false); }

    engine::Widget* menu_panel() const { return menu_.panel(); }
    engine::Node* change_panel() const { return change_panel_; }
    engine::Node* fireworks() const { return fireworks_.node(); }

private:
    void WaitForTouchOnNewSign(Callback done);
    void Celebrate();
    void MoveIn();

    PopUp menu_;
    engine::Node* change_panel_;
    GameAniEventObject signs_, fireworks_;
};
