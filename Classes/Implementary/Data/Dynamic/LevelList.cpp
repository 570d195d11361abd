/*
 * Finds a level by type, lets it change its own state, tells the chapter list where needed, and
 * then writes all levels back as one record. Initialize creates the entries before it reads, since
 * the stored values go into them. A refused change returns before the save. Levels without a table
 * row are left out of play and of the searches.
 */
#include "Implementary/Data/Dynamic/LevelList.h"

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

namespace {

ChapterList& Chapters() {
    return *UserInfo::SharedUserInfo()->GetChapterList();
}

}  // namespace

bool LevelList::Initialize() {
    levels_.Create();
    ReadLevelInfo();
    return true;
}

void LevelList::Reset() {
    for (const auto& level : levels_.with_rows())
        level->Reset();
}

LevelInfo* LevelList::EnterLevel(ELevelType type, int times) {
    LevelInfo* info = level(type);
    // EnterLevel stands last because it already takes the attempts: a missing level or row must be
    // found before anything is paid.
    if (!info || !info->has_row() || !info->EnterLevel(times)) return nullptr;
    // The chapter goes in as a position from 0, the level as its table id.
    Chapters().EnterLevel(info->static_level()->chapter_id() - 1, info->static_level()->id());
    SaveLevelInfo();
    return info;
}

void LevelList::PassLevel(ELevelType type, ELevelScoreType score_type, int times) {
    LevelInfo* info = level(type);
    if (!info || !info->has_row()) return;
    info->PassLevel(score_type, times);
    Chapters().PassLevel(info->static_level()->chapter_id() - 1, info->static_level()->id());
    SaveLevelInfo();
}

bool LevelList::CheckReward(ELevelType type) const {
    const LevelInfo* info = level(type);
    return info && info->CheckReward();
}

bool LevelList::CheckSReward(ELevelType type) const {
    const LevelInfo* info = level(type);
    return info && info->CheckSReward();
}

bool LevelList::GetReward(ELevelType type) {
    LevelInfo* info = level(type);
    // The level tests and takes the reward in one step, so only a real change reaches the save.
    if (!info || !info->GetReward()) return false;
    SaveLevelInfo();
    return true;
}

bool LevelList::GetSReward(ELevelType type) {
    LevelInfo* info = level(type);
    if (!info || !info->GetSReward()) return false;
    SaveLevelInfo();
    return true;
}

LevelInfo* LevelList::GetClothRewardLevel(const ClothInfo* cloth) const {
    if (!cloth || !cloth->has_row()) return nullptr;
    const int id = cloth->static_cloth()->id();
    // When several levels give the same garment, the order of the list decides. The normal and the
    // S reward count alike.
    for (const auto& info : levels_.with_rows()) {
        const StaticLevel& row = *info->static_level();
        if (row.reward_cloth_id() == id || row.s_reward_cloth_id() == id) return info;
    }
    return nullptr;
}

LevelInfo* LevelList::GetClothRecommendLevel(const ClothInfo* cloth) const {
    if (!cloth || !cloth->has_row()) return nullptr;
    for (const auto& info : levels_.with_rows())
        if (info->IsRecommend(cloth->static_cloth()->id())) return info;
    return nullptr;
}

void LevelList::ReadLevelInfo() {
    ReadInfos(Common::SharedRecord()->GetRecord(kRecordLevels, "[]"), levels_);
}

void LevelList::SaveLevelInfo() {
    Common::SharedRecord()->SetRecord(kRecordLevels, WriteInfos(levels_));
}

std::string LevelList::GetShopLevelToPass(EClothStarType stars) const {
    const LevelInfo* next = UserInfo::SharedUserInfo()->GetPlayerInfo()->GetCurLevelInfo();
    if (!next || !next->static_level()) return "";  // all are passed
    const int reached = next->static_level()->id();
    // The limit level itself still has to be passed, hence the <=. For 4 stars, a player at level
    // 14 is shown "2-9", and one at level 15 gets an empty text.
    if (stars == 3 && reached <= GetShop3StarLimitLevelId()) return GetShop3StarLimitLevelIdStr();
    if (stars == 4 && reached <= GetShop4StarLimitLevelId()) return GetShop4StarLimitLevelIdStr();
    return "";
}
