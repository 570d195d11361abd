/*
 * Covers a shop item with a lock and takes it away at once, by a fade or after a purchase. Bind
 * comes first: without a node there is nothing to hide, though OfferToBuy still starts the
 * purchase.
 */
#include "Implementary/GameObject/LockPicture.h"

#include "engine/scene/Node.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr int kLockZ = 200;
constexpr float kFadeTime = 0.2f;

}  // namespace

void LockPicture::Bind(engine::Node* node) {
    node_ = node;
    if (node) node->SetZ(kLockZ);
}

bool LockPicture::shown() const {
    return node_ && node_->visible();
}

void LockPicture::HideIfOwned(EShopItemId item) {
    if (node_ && !User().GetShopItemList()->IsLock(item)) node_->SetVisible(false);
}

void LockPicture::FadeIfOwned(EShopItemId item) {
    if (!shown() || User().GetShopItemList()->IsLock(item)) return;
    engine::Action* hide = engine::CallWithNode([](engine::Node* node) {
        node->SetVisible(false);
        // Full opacity comes back once the node is hidden, or the faded lock would stay
        // transparent when shown again.
        node->SetOpacity(255);
    });
    Common::SharedActionCollection()->FadeOutNode(node_, kFadeTime, hide, true);
}

void LockPicture::OfferToBuy(EShopItemId item, engine::Vec2 world) {
    // Captures the node and not this object, which the callback may outlive.
    const auto hide = [node = node_] {
        if (node) node->SetVisible(false);
    };
    RuntimeInfo::SharedEconomyManager()->ConsumeEconomyForShop(item, hide, nullptr, world);
}
