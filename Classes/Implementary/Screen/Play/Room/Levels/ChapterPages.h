#pragma once
#include <functional>

namespace engine {
class Node;
class PageView;
class Widget;
}  // namespace engine

class ChapterInfo;
class LevelInfo;
class ViewLogic;

// The road through a chapter: a page for each level, whose tag is the level's id, and one that leads on to
// the next chapter.
class ChapterPages {
public:
    static constexpr int kNextChapterTag = -1;
    using Pick = std::function<void(int page_tag)>;

    ChapterPages(ViewLogic& map, engine::Node* ground, Pick picked);

    void Show(const ChapterInfo& chapter);
    void Lock();
    void Unlock();  // as far as the player has come by now

    void TurnTo(int page);
    void CelebrateScore(const LevelInfo& level);  // on the page shown
    void RefreshIcon(int page);                   // in colour and enabled once the player has reached it

    engine::PageView* view() const { return view_; }
    int count() const;
    int current() const;
    int TagOf(int page) const;

private:
    engine::Widget* AddPage(int tag);
    void AddLevel(const LevelInfo& level);
    void AddNextChapter();
    void LayRoad();
    engine::Widget* IconOf(int page) const;

    ViewLogic& map_;
    Pick picked_;
    engine::PageView* view_;  // owned by the layout, as the template is
    engine::Widget* template_;
    const ChapterInfo* chapter_ = nullptr;  // of the save state
};
