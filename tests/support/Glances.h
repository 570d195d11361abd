#pragma once
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/ViewManager.h"

// What the tests of many screens look at.

inline WealthPackage Wallet() {
    return User().GetEconomyList()->user_economy();
}

inline PlayerInfoView& Hud() {
    return *FindView<PlayerInfoView>(kViewPlayerInfo);
}
