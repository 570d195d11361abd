#pragma once
#include <array>

#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/FrameChain.h"

class StaticChapter;

// The landscape behind the level map: three layers that drift to the left for ever, each at its own speed.
class LevelScenery {
public:
    explicit LevelScenery(engine::Node* holder);

    void Show(const StaticChapter& chapter);  // the layers go on from where they are
    void UpdateBg();                          // frame after frame, until Stop
    void Stop() { drift_.Stop(); }

private:
    struct Layer {
        GameObject node;
        std::array<engine::ImageBox*, 3> images{};  // the same picture side by side; owned by the layout

        void LineUp() const;
    };

    engine::Node* holder_;         // owned by the layout
    std::array<Layer, 3> layers_;  // far to near
    FrameChain drift_;
};
