#include "Implementary/Data/Dynamic/ChapterInfo.h"

bool ChapterInfo::Init(int id) {
    return {};
}
bool ChapterInfo::IsAllLevelPass() const {
    return {};
}
ChapterInfo* ChapterInfo::GetConditionChapterInfo() const {
    return {};
}
bool ChapterInfo::IsConditionFulfil() const {
    return {};
}
bool ChapterInfo::IsMaxChapter() const {
    return {};
}
int ChapterInfo::GetNextChapterId() const {
    return {};
}
int ChapterInfo::GetLevelSize() const {
    return {};
}
LevelInfo* ChapterInfo::GetLevel(int index) const {
    return {};
}
LevelInfo* ChapterInfo::GetCurLevel() const {
    return {};
}
int ChapterInfo::GetCurLevelIndex() const {
    return {};
}
int ChapterInfo::GetLevelIndex(int level_id) const {
    return {};
}
void ChapterInfo::SetCurLevelIndex(int level_id) {}
void ChapterInfo::EnterLevel(int level_id) {}
void ChapterInfo::PassLevel(int level_id) {}
LevelInfo* ChapterInfo::GetNextLevel(const LevelInfo* level) const {
    return {};
}
int ChapterInfo::GetChapterSRewardProgress() const {
    return {};
}
std::string ChapterInfo::GetChapterSRewardProgressStr() const {
    return {};
}
std::string ChapterInfo::GetChapterSRewardSubProgress(int index) const {
    return {};
}
bool ChapterInfo::CheckSReward(int index) const {
    return {};
}
bool ChapterInfo::GetSReward(int index) {
    return {};
}
bool ChapterInfo::IsGetSReward(int index) const {
    return {};
}
std::string ChapterInfo::GetChapterName() const {
    return {};
}
const StaticRes* ChapterInfo::GetChapterIcon() const {
    return {};
}
const StaticRes* ChapterInfo::GetChapterRoomBg() const {
    return {};
}
