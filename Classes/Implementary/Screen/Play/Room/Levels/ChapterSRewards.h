#pragma once
#include <array>

#include "Implementary/Screen/Shared/ChestArmature.h"

class ChapterInfo;
class GameLevelView;

using EChapterSRewardType = int;  // 0 to 2

// The drawer at the edge of the level map: a chapter's count of S results, and the chests that they earn.
class ChapterSRewards {
public:
    ChapterSRewards(GameLevelView& map, engine::Node* root);

    void Show(const ChapterInfo& chapter);
    void SlideOut();
    void SlideBack();
    bool is_out() const { return is_out_; }
    engine::Widget* drawer() const { return drawer_.widget_node(); }

private:
    struct Reward {
        ChestArmature chest;
        engine::Node* label = nullptr;  // owned by the layout
    };

    bool ShowReward(const ChapterInfo& chapter, EChapterSRewardType index);  // true when it waits to be taken
    void OpenChest(int chapter_id, EChapterSRewardType index);
    void Pay(int chapter_id, EChapterSRewardType index);

    GameLevelView& map_;
    GameObject drawer_;
    engine::Node* glow_ = nullptr;  // owned by the layout
    std::array<Reward, 3> rewards_;
    bool is_out_ = false;  // or on its way there
};
