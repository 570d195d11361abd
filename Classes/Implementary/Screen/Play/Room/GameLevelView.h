#pragma once
#include <memory>

#include "engine/base/Color.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class PageView;
class Panel;
}  // namespace engine

class ClothInfo;
class LevelInfo;

// The level map: one chapter at a time, with a page for each level. Levels start here, and here their results
// are taken.
class GameLevelView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void LockUI();  // the map and the heads-up display; not the menus
    void UnlockUI();
    bool QuitUI();  // closes the menus; true when one was open

    // Chapters
    void RefreshChapterSelect(EChapterSubType kind);  // fills and opens the chapter menu
    void RefreshCurChapter(int chapter_id);
    void RefreshLevelMode(ELevelSubType kind);
    void EnterMenuChapter();
    void ExitMenuChapter();

    // The way into a level
    void RefreshLevel(int level_id);  // fills and opens the level menu
    void EnterMenuLevel();
    void ExitMenuLevel(Callback done, bool sound);  // done runs at once when the menu is closed
    void GoLevel(int level_id);
    void CheckDayNumLogic(LevelInfo* level, Callback enter);  // offers a replay when no attempt is left
    void StartStory();
    void EndStory();
    bool CheckSystemTutor();

    // The way back. The player calls the last two while she takes her result.
    bool CheckCurLevelResult();  // false when no level is in play
    void RefreshCurLevelScore();
    void ProgressNextLevel();

    // Rewards for a chapter's S results, and the clothes that a level recommends
    void RefreshCurChapterSReward(int chapter_id);
    void EnterSRewards();
    void ExitSRewards();
    void RefreshRecommend(int level_id);  // fills and opens the menu
    void EnterMenuRecommend();
    void ExitMenuRecommend(Callback done, bool sound);
    void RefreshGetWay(int level_id, ClothInfo* cloth);

    bool is_show_menu_chapter() const;
    bool is_show_menu_level() const;
    bool is_show_menu_recommend() const;
    engine::PageView* page_levels() const;
    int cur_chapter_level_index() const { return cur_chapter_level_index_; }  // the page shown
    engine::Widget* img_menu_level_go() const;

private:
    int cur_chapter_level_index_ = 0;
};
