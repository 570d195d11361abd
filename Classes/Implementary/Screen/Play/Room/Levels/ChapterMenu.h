#pragma once
#include "Implementary/Screen/Shared/PopUp.h"

class ChapterInfo;
class GameLevelView;

// The level map's list of the normal or the super chapters.
class ChapterMenu {
public:
    ChapterMenu(GameLevelView& map, engine::Node* root);

    void Reset();  // closed, with its fixed texts
    void Bind();
    void Fill(EChapterSubType kind);
    PopUp& pop_up() { return pop_up_; }

private:
    void AddChapter(const ChapterInfo& chapter);
    void Pick(int chapter_id);

    GameLevelView& map_;
    PopUp pop_up_;
    // Owned by the layout.
    engine::Node* body_;
    engine::ListView* list_;
    engine::Widget* template_;
    engine::CheckBox* kind_;
};
