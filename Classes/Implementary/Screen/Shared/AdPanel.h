#pragma once

namespace engine {
class Node;
}

// Places that a view keeps free for an ad of the platform. The panel takes the size that the ad has on the
// screen.
void ShowNativeAdOn(engine::Node* panel);
void ShowIconAdOn(engine::Node* panel);
