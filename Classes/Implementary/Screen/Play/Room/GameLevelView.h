#pragma once
#include <array>
#include <memory>

#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class CheckBox;
class PageView;
}  // namespace engine

class ChapterBar;
class ChapterColor;
class ChapterInfo;
class ChapterMenu;
class ChapterPages;
class ChapterSRewards;
class ClothInfo;
class LevelInfo;
class LevelJourney;
class LevelMenu;
class LevelScenery;
class PopUp;
class RecommendMenu;

// The level map: one chapter at a time, with a page for each level. Levels start here, and here their results
// are taken.
class GameLevelView : public ViewLogic {
public:
    explicit GameLevelView(EViewId id);
    ~GameLevelView() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void LockUI();  // the map and the heads-up display; not the menus
    void UnlockUI();
    bool IsLockUI() const;  // then the back key rests too
    bool QuitUI();          // closes the menus; true when one was open

    // Chapters
    void RefreshChapterSelect(EChapterSubType kind);  // fills and opens the chapter menu
    void RefreshCurChapter(int chapter_id);
    void TurnToLevel(int level_id);  // in its chapter
    void RefreshLevelMode(ELevelSubType kind);
    void EnterMenuChapter();
    void ExitMenuChapter();

    // The scenery. Pages, knob and ground colour follow each other.
    void UpdateBg();                // the landscape drifts, and goes on by itself
    void RefreshChapterProgress();  // the knob to the page
    void SetChapterProgressPos();   // the knob to the finger
    void RefreshChapterView();      // the page to the knob
    void RefreshChapterProgressTips();
    void RefreshChapterColor(const engine::Node* page);  // in a normal chapter
    void RefreshChapterColorSelf();                      // in a super chapter, and goes on by itself
    void ResetChapterColorSelf(engine::Color3 color);

    // The way into a level
    void RefreshLevel(int level_id);  // fills and opens the level menu
    void RefreshAttempts();           // in that menu
    void EnterMenuLevel();
    void ExitMenuLevel(Callback done, bool sound);  // done runs at once when the menu is closed
    void GoLevel(int level_id);
    void CheckDayNumLogic(LevelInfo* level, Callback enter);  // offers a replay when no attempt is left
    void StartStory();
    void EndStory();
    void ShowForeground(bool shown);  // a story is told before the bare landscape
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
    const ChapterInfo* chapter() const { return chapter_; }  // the one shown, null before the first
    int shown_level_id() const;
    engine::PageView* page_levels() const;
    int cur_chapter_level_index() const { return cur_chapter_level_index_; }  // the page shown
    engine::Widget* img_menu_level_go() const;

private:
    void ShowArrivalChapter();
    void Arrive();
    void SetLocked(bool locked);
    void PickPage(int tag);
    void SwitchKind();
    void EnterMenu(PopUp& menu);
    void PageTurned();
    void FollowPage(int page);

    // Owned by the layout.
    engine::Node *node_role_ = nullptr, *panel_fg_ = nullptr;
    engine::Widget* img_chapter_ = nullptr;
    engine::CheckBox* kind_switch_ = nullptr;
    std::array<GameObject, 3> above_banner_;  // the ground and what stands on it
    GameObject title_;                        // a child of the ground that stays where it is

    // Made with the layout.
    std::unique_ptr<LevelScenery> scenery_;
    std::unique_ptr<ChapterColor> color_;
    std::unique_ptr<ChapterPages> pages_;
    std::unique_ptr<ChapterBar> bar_;
    std::unique_ptr<ChapterSRewards> s_rewards_;
    std::unique_ptr<ChapterMenu> chapter_menu_;
    std::unique_ptr<LevelMenu> level_menu_;
    std::unique_ptr<RecommendMenu> recommend_menu_;
    std::unique_ptr<LevelJourney> journey_;

    ChapterInfo* chapter_ = nullptr;  // of the save state
    int cur_chapter_level_index_ = 0;
    bool is_locked_ = false;
};
