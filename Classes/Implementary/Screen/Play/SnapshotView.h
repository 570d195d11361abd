#pragma once
#include "Implementary/Screen/ViewLogic.h"

// The photo of a dressed figure. Its view is still to come.
class SnapshotView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    bool IsShowSnapShot() const { return false; }
    void HideSnapshotWithAction() {}
};
