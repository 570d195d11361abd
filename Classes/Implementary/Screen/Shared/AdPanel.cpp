/*
 * Lends a panel's place to a platform ad: the panel's world position and size go out as a
 * rectangle, and the size that comes back becomes the panel's.
 */
#include "Implementary/Screen/Shared/AdPanel.h"

#include "engine/scene/Node.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr Size kNativeAdSize{320, 250};

void ShowAdOn(Node* panel, void (PlatformInterface::*show)(Rect&)) {
    const Vec2 origin = panel->ToWorld();
    // Passed by reference, so the platform can change the size; only width and height are read
    // back.
    Rect ad{origin.x, origin.y, panel->content_size().width, panel->content_size().height};
    (Common::SharedPlatform()->*show)(ad);
    panel->SetContentSize({ad.width, ad.height});
}

void PlaceBesideAd(Node* node, const Node* panel, float side) {
    if (!node || !panel) return;
    // Half of both heights makes the edges meet: a panel of 250 and a node of 50 give 150 between
    // their middles.
    const float distance = (panel->content_size().height + node->content_size().height) / 2;
    node->SetPositionY(panel->position().y + side * distance);
}

}  // namespace

void ShowNativeAdOn(Node* panel) {
    if (!panel) return;
    panel->SetContentSize(kNativeAdSize);
    ShowAdOn(panel, &PlatformInterface::ShowNativeAd);
}

void ShowIconAdOn(Node* panel) {
    if (panel) ShowAdOn(panel, &PlatformInterface::ShowIconAD);
}

bool OfferNativeAdOn(Node* panel) {
    PlatformInterface* platform = Common::SharedPlatform();
    if (!platform->HaveNativeAd()) return false;
    // False leaves both panel and banner as they were.
    if (platform->can_pop_ad_show() && !platform->IsNativeWithPop()) return false;
    ShowNativeAdOn(panel);
    platform->HideBannerAD();
    return true;
}

void PlaceAboveAd(Node* node, const Node* panel) {
    PlaceBesideAd(node, panel, 1);
}

void PlaceBelowAd(Node* node, const Node* panel) {
    PlaceBesideAd(node, panel, -1);
}
