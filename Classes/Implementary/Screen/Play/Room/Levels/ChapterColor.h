#pragma once
#include "engine/base/Color.h"
#include "Implementary/Screen/Shared/FrameChain.h"

namespace engine {
class Panel;
}

class ChapterInfo;

// The colour of the level map's ground. In a normal chapter it follows the page shown; in a super chapter it
// goes round the colours of all levels.
class ChapterColor {
public:
    explicit ChapterColor(engine::Panel* ground) : ground_(ground) {}

    void Show(const ChapterInfo& chapter);
    void RefreshChapterColor(int page_tag);            // fades over to that page's
    void RefreshChapterColorSelf();                    // the round, frame after frame
    void ResetChapterColorSelf(engine::Color3 color);  // its next fade begins there

private:
    void FadeOn();
    bool StepTowards(engine::Color3 target);  // false when the fade's time is over

    engine::Panel* ground_;                 // owned by the layout
    const ChapterInfo* chapter_ = nullptr;  // of the save state
    engine::Color3 start_, target_;
    float elapsed_ = 0;    // seconds of the present fade
    int cycle_index_ = 0;  // the level that a super chapter fades to
    FrameChain fade_;
};
