#pragma once

// Coins and stamps together: a price, a reward, or what a change really did.
struct WealthPackage {
    int coin = 0;
    int gem = 0;  // stamps

    bool operator==(const WealthPackage&) const = default;
};
