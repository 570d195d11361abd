#pragma once

namespace engine {
class Node;
}

// Places that a view keeps free for an ad of the platform. The panel takes the size that the ad has on the
// screen.
void ShowNativeAdOn(engine::Node* panel);
void ShowIconAdOn(engine::Node* panel);

// For dialogs: the native ad in place of the banner, when one is loaded and may stand beside a pop-up ad.
bool OfferNativeAdOn(engine::Node* panel);
// Right over or under an ad panel, which is the node's sibling. Both are anchored at their middle.
void PlaceAboveAd(engine::Node* node, const engine::Node* panel);
void PlaceBelowAd(engine::Node* node, const engine::Node* panel);
