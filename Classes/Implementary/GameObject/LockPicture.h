#pragma once
#include "engine/base/Geometry.h"
#include "engine/base/Weak.h"
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Node;
}

// Lies over a prop or a toy that is still to be bought. Without a node nothing is locked.
class LockPicture {
public:
    void Bind(engine::Node* node);
    engine::Node* node() const { return node_; }
    bool shown() const;

    void HideIfOwned(EShopItemId item);
    void FadeIfOwned(EShopItemId item);
    void OfferToBuy(EShopItemId item, engine::Vec2 world);  // hidden once it is paid

private:
    engine::Weak<engine::Node> node_;
};
