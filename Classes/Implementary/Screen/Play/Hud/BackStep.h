#pragma once

// The ways back from the screens that show the heads-up display. BackKey.cpp says which screen has which.
namespace hud {

void GoHome();
void GoToTown();
void LeaveShopRoom();
void LeaveClothShop();
void LeaveMakeover();

}  // namespace hud
