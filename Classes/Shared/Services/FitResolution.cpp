/*
 * Chooses a design resolution that matches the shape of the device's frame, then moves and scales
 * nodes from editor coordinates into it. InitResolutionInfo has to run after the editor resolution
 * is set and before nodes are fitted, since the fitting methods read the design size back from the
 * Display each time.
 */
#include "Shared/Services/FitResolution.h"

#include "engine/graphics/Display.h"
#include "engine/scene/Node.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

namespace {

Size DesignSize() {
    return Display::Get().design_resolution();
}

}  // namespace

FitResolution* FitResolution::SharedFitResolution() {
    return Singleton<FitResolution>::Shared();
}

void FitResolution::PurgeFitResolution() {
    Singleton<FitResolution>::Purge();
}

void FitResolution::InitResolutionInfo() {
    const Size frame = Display::Get().frame_size(), editor = editor_resolution_;
    Size design = editor;
    // Guards the divisions below; without a usable frame size the design stays equal to the
    // editor's.
    if (frame.width > 0 && frame.height > 0) {
        const float aspect = frame.width / frame.height;
        // The design never gets smaller than the editor's on either side. From 640 x 960, a 1536 x
        // 2048 frame (0.75) widens it to 720 x 960, and a 1080 x 1920 frame (0.5625) heightens it
        // to 640 x about 1138.
        if (aspect > editor.width / editor.height)
            design.width = aspect * editor.height;
        else
            design.height = frame.height / frame.width * editor.width;
    }
    Display::Get().SetDesignResolution(design);
}

Vec2 FitResolution::GetResolutionScale() const {
    const Size design = DesignSize();
    return {design.width / editor_resolution_.width, design.height / editor_resolution_.height};
}

void FitResolution::FitNodeResolutionScale(Node* node) const {
    if (!node) return;
    const Vec2 scale = GetResolutionScale();
    // Multiplies the node's present scale, so a second call would scale it again.
    node->SetScale(node->scale_x() * scale.x, node->scale_y() * scale.y);
}

void FitResolution::FitNodeRelativeEditor(Node* node, int horizontal, int vertical) const {
    if (node) FitNodeRelativeEditor(node, horizontal, vertical, node->position());
}

void FitResolution::FitNodeRelativeEditor(Node* node, int horizontal, int vertical, Vec2 position) const {
    FitNodeHorizontalRelativeEditor(node, horizontal, position.x);
    FitNodeVerticalRelativeEditor(node, vertical, position.y);
}

void FitResolution::FitNodeHorizontalRelativeEditor(Node* node, int fit, float x) const {
    if (!node) return;
    const float design = DesignSize().width, editor = editor_resolution_.width;
    // With a design width of 720 against 640, x = 600 becomes 675 when proportional, 640 when
    // centred and 680 at the right, which keeps its distance of 40 from that edge. Other values,
    // kLeft among them, leave x as it is.
    if (fit == kProportional) x *= design / editor;
    if (fit == kCenter) x += (design - editor) / 2;
    if (fit == kRight) x += design - editor;
    node->SetPositionX(x);
}

void FitResolution::FitNodeVerticalRelativeEditor(Node* node, int fit, float y) const {
    if (!node) return;
    const float design = DesignSize().height, editor = editor_resolution_.height;
    if (fit == kProportional) y *= design / editor;
    if (fit == kCenter) y += (design - editor) / 2;
    if (fit == kTop) y += design - editor;
    node->SetPositionY(y);
}
