/*
 * Holds the ten chapters by position from 0, one less than their ids, and saves after each change
 * made through its own methods.
 */
#pragma once
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class ChapterList {
public:
    bool Initialize();
    void Clear() { chapters_.Clear(); }

    ChapterInfo* chapter(EChapterType type) const { return chapters_.Get(type); }

    // Where the player is; null when everything is passed.
    ChapterInfo* GetCurProgressChapter() const;
    // These two also ask for the condition, so null can mean that the remaining chapters are still
    // locked.
    ChapterInfo* GetCurProgressNormalChapter() const;
    ChapterInfo* GetCurProgressSuperChapter() const;

    void EnterLevel(EChapterType type, int level_id);
    void PassLevel(EChapterType type, int level_id);
    bool CheckSReward(EChapterType type, int index) const;
    bool GetSReward(EChapterType type, int index);

    void ReadChapterInfo();
    void SaveChapterInfo();

private:
    FixedList<ChapterInfo, 10> chapters_;
};
