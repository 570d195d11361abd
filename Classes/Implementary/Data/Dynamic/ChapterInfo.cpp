/*
 * Works out how far the player is in a chapter, mostly from the grades of its levels and not from
 * saved fields. The levels and the chapter required before this one are looked up through
 * UserInfo, so both lists have to be there. Saved are only the level index last entered or passed
 * and the flags of the rewards taken.
 */
#include "Implementary/Data/Dynamic/ChapterInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr int kLastChapter = 10;

}  // namespace

bool ChapterInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticChapterTbl::SharedStaticChapterTbl()->static_chapter(id)),
                      "static_chapter_ is null !");
}

// A chapter without levels counts as passed, as 0 equals 0.
bool ChapterInfo::IsAllLevelPass() const {
    return FirstOpenLevel() == GetLevelSize();
}

ChapterInfo* ChapterInfo::GetConditionChapterInfo() const {
    const int id = row().condition_chapter_id();
    // Ids begin at 1 and list positions at 0, so chapter id 4 is at position 3; id 0 means no
    // condition.
    return id ? UserInfo::SharedUserInfo()->GetChapterList()->chapter(id - 1) : nullptr;
}

bool ChapterInfo::IsConditionFulfil() const {
    const ChapterInfo* condition = GetConditionChapterInfo();
    return !condition || condition->IsAllLevelPass();
}

bool ChapterInfo::IsMaxChapter() const {
    return row().id() >= kLastChapter;
}

int ChapterInfo::GetNextChapterId() const {
    return IsMaxChapter() ? 0 : row().id() + 1;
}

int ChapterInfo::GetLevelSize() const {
    return static_cast<int>(row().level_ids().size());
}

LevelInfo* ChapterInfo::GetLevel(int index) const {
    if (!HasIndex(row().level_ids(), index)) return nullptr;
    // The same shift as for chapters: level id 5 is at position 4.
    return UserInfo::SharedUserInfo()->GetLevelList()->level(row().level_ids()[index] - 1);
}

int ChapterInfo::FirstOpenLevel() const {
    int index = 0;
    for (; index < GetLevelSize(); ++index) {
        const LevelInfo* level = GetLevel(index);
        // A level missing from the list is passed over, so it can't block the chapter.
        if (level && !level->IsHasScore()) break;
    }
    return index;
}

LevelInfo* ChapterInfo::GetCurLevel() const {
    return GetLevel(GetCurLevelIndex());
}

// Derived from the grades, unlike cur_level_index_. With five levels all passed, 5 is cut to 4;
// with no levels the -1 is raised to 0, for which GetLevel gives null.
int ChapterInfo::GetCurLevelIndex() const {
    return std::max(std::min(FirstOpenLevel(), GetLevelSize() - 1), 0);
}

int ChapterInfo::GetLevelIndex(int level_id) const {
    return row().level_index(level_id);
}

void ChapterInfo::SetCurLevelIndex(int level_id) {
    const int index = GetLevelIndex(level_id);
    if (index >= 0) cur_level_index_ = index;
}

void ChapterInfo::EnterLevel(int level_id) {
    SetCurLevelIndex(level_id);
}

void ChapterInfo::PassLevel(int level_id) {
    const int index = GetLevelIndex(level_id);
    // After the last of five levels this is 5, one past the end, so it must be checked before use
    // as an index.
    if (index >= 0) cur_level_index_ = index + 1;
}

LevelInfo* ChapterInfo::GetNextLevel(const LevelInfo* level) const {
    if (!level || !level->has_row()) return nullptr;
    const int index = GetLevelIndex(level->static_level()->id());
    // Without the test, an unknown level with index -1 would lead to the first level.
    LevelInfo* next = index < 0 ? nullptr : GetLevel(index + 1);
    return next && next->IsHasScore() ? next : nullptr;
}

int ChapterInfo::GetChapterSRewardProgress() const {
    int count = 0;
    for (int i = 0; i < GetLevelSize(); ++i) {
        const LevelInfo* level = GetLevel(i);
        if (level && level->IsSScore()) ++count;
    }
    return count;
}

std::string ChapterInfo::GetChapterSRewardProgressStr() const {
    return ProgressText(GetChapterSRewardProgress(), GetLevelSize(), "/");
}

std::string ChapterInfo::GetChapterSRewardSubProgress(int index) const {
    if (index < 0 || index >= row().s_reward_size()) return "";
    const int needed = row().s_reward_num(index);
    // The spaces keep the text six characters long: 5 gets four of them, 12 gets three.
    return Utils::toStringFromInt(needed) + (needed <= 9 ? "    S" : "   S");
}

bool ChapterInfo::CheckSReward(int index) const {
    const int needed = row().s_reward_num(index);
    return needed > 0 && GetChapterSRewardProgress() >= needed;
}

// Callers ask CheckSReward first; here the level that the player has reached counts, not the S grades.
bool ChapterInfo::GetSReward(int index) {
    const int needed = row().s_reward_num(index);
    // A needed number of 5 asks for a current index of at least 4, the fifth level.
    if (needed <= 0 || needed - 1 > GetCurLevelIndex()) return false;
    bool* const taken[] = {&is_get_s_reward1_, &is_get_s_reward2_, &is_get_s_reward3_};
    // A flag that is set already gives false, so each reward is granted once.
    if (index >= static_cast<int>(std::size(taken)) || *taken[index]) return false;
    return *taken[index] = true;
}

bool ChapterInfo::IsGetSReward(int index) const {
    const bool taken[] = {is_get_s_reward1_, is_get_s_reward2_, is_get_s_reward3_};
    return index >= 0 && index < static_cast<int>(std::size(taken)) && taken[index];
}

std::string ChapterInfo::GetChapterName() const {
    return GameStringTbl::SharedGameStringTbl()->str(row().chapter_name_id());
}

const StaticRes* ChapterInfo::GetChapterIcon() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(row().icon_id());
}

const StaticRes* ChapterInfo::GetChapterRoomBg() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(row().bg_id());
}
