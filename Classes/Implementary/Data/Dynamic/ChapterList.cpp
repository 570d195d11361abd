#include "Implementary/Data/Dynamic/ChapterList.h"

bool ChapterList::Initialize() {
    return true;
}
ChapterInfo* ChapterList::GetCurProgressChapter() const {
    return {};
}
ChapterInfo* ChapterList::GetCurProgressNormalChapter() const {
    return {};
}
ChapterInfo* ChapterList::GetCurProgressSuperChapter() const {
    return {};
}
void ChapterList::EnterLevel(EChapterType type, int level_id) {}
void ChapterList::PassLevel(EChapterType type, int level_id) {}
bool ChapterList::CheckSReward(EChapterType type, int index) const {
    return {};
}
bool ChapterList::GetSReward(EChapterType type, int index) {
    return {};
}
void ChapterList::ReadChapterInfo() {}
void ChapterList::SaveChapterInfo() {}
