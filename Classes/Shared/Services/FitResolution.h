#pragma once
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace engine {
class Node;
}

// Layouts are drawn at the editor resolution; this fits them to the device. One side of the design resolution
// is the editor's, the other follows the frame's aspect ratio.
class FitResolution : public engine::Ref {
public:
    // What a node keeps on one axis.
    enum FitType { kProportional = 1, kCenter, kTop, kBottom, kLeft, kRight };

    static FitResolution* SharedFitResolution();
    static void PurgeFitResolution();

    void SetEditorResolution(engine::Size size) { editor_resolution_ = size; }
    engine::Size editor_resolution() const { return editor_resolution_; }
    void InitResolutionInfo();

    engine::Vec2 GetResolutionScale() const;  // design by editor resolution
    void FitNodeResolutionScale(engine::Node* node) const;

    // Positions are the editor's, by default the node's present one.
    void FitNodeRelativeEditor(engine::Node* node, int horizontal, int vertical) const;
    void FitNodeRelativeEditor(engine::Node* node, int horizontal, int vertical, engine::Vec2 position) const;
    void FitNodeHorizontalRelativeEditor(engine::Node* node, int fit, float x) const;
    void FitNodeVerticalRelativeEditor(engine::Node* node, int fit, float y) const;

private:
    engine::Size editor_resolution_{640, 960};
};
