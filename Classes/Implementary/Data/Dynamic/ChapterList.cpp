/*
 * Finds the chapter where the player stands and saves what is entered, passed or taken. The
 * searches go by list order and ask each chapter for its state, so they follow the grades without
 * a stored position.
 */
#include "Implementary/Data/Dynamic/ChapterList.h"

#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Shared/Services/Common.h"

namespace {

// The fourth chapter is a side road: who stands there is shown the third.
constexpr EChapterType kSideChapter = 3;

// Takes the first chapter of the type that is unlocked and unfinished; one whose condition isn't
// met is skipped, not returned as a stop.
ChapterInfo* FirstOpenChapter(const auto& chapters, EChapterSubType type) {
    for (const auto& chapter : chapters.with_rows()) {
        if (chapter->static_chapter()->sub_type() == type && chapter->IsConditionFulfil() &&
            !chapter->IsAllLevelPass())
            return chapter;
    }
    return nullptr;
}

}  // namespace

bool ChapterList::Initialize() {
    chapters_.Create();
    ReadChapterInfo();
    return true;
}

ChapterInfo* ChapterList::GetCurProgressChapter() const {
    // Neither the type nor the condition is asked here, only whether levels are open. If position
    // 3 is the first unfinished one, position 2 is returned although its levels are passed.
    for (EChapterType type = 0; type < chapters_.size(); ++type) {
        ChapterInfo* chapter = chapters_.Find(type);
        if (chapter && !chapter->IsAllLevelPass())
            return type == kSideChapter ? chapters_.Find(type - 1) : chapter;
    }
    return nullptr;
}

ChapterInfo* ChapterList::GetCurProgressNormalChapter() const {
    return FirstOpenChapter(chapters_, kChapterNormal);
}

ChapterInfo* ChapterList::GetCurProgressSuperChapter() const {
    return FirstOpenChapter(chapters_, kChapterSuper);
}

void ChapterList::EnterLevel(EChapterType type, int level_id) {
    ChapterInfo* info = chapter(type);
    if (!info) return;
    info->EnterLevel(level_id);
    SaveChapterInfo();
}

void ChapterList::PassLevel(EChapterType type, int level_id) {
    ChapterInfo* info = chapter(type);
    if (!info) return;
    info->PassLevel(level_id);
    SaveChapterInfo();
}

bool ChapterList::CheckSReward(EChapterType type, int index) const {
    const ChapterInfo* info = chapter(type);
    return info && info->CheckSReward(index);
}

bool ChapterList::GetSReward(EChapterType type, int index) {
    ChapterInfo* info = chapter(type);
    if (!info) return false;
    const bool taken = info->GetSReward(index);
    // Saves even when nothing was taken.
    SaveChapterInfo();
    return taken;
}

void ChapterList::ReadChapterInfo() {
    ReadInfos(Common::SharedRecord()->GetRecord(kRecordChapters, "[]"), chapters_);
}

void ChapterList::SaveChapterInfo() {
    // ReadInfos is the counterpart of this format; the flat one of the achievements is different.
    Common::SharedRecord()->SetRecord(kRecordChapters, WriteInfos(chapters_));
}
