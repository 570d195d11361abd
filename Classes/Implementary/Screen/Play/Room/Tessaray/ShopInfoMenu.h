/*
 * Declares the board of the shop's figures, which grows out of its button and closes by a press on
 * its panel.
 */
#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/PopUp.h"

// The shop's figures, and on request those of its next grade.
class ShopInfoMenu : public RoomSubject {
public:
    ShopInfoMenu(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();

    void Enter();
    void Exit() { menu_.Exit(); }
    void Refresh();
    // The callback may be empty; it runs after the pulse, or at once if the icon is hidden.
    void PulseStamps(Callback done);

    GameObject& button() { return button_; }
    engine::Widget* panel() const { return menu_.panel(); }
    engine::ImageBox* sign() const { return sign_; }

private:
    void FollowStamps();
    void ShowNextFigures(bool shown);

    GameObject button_;
    PopUp menu_;
    engine::Node* board_ = nullptr;
    GameObject base_;  // drifts about with the sign
    engine::ImageBox* sign_ = nullptr;
    // Set through ShowNextFigures alone, so it agrees with what the lines show.
    bool shows_next_ = false;
    FrameChain frames_;
};
