/*
 * Loads the collected flags of the decorations from one record, answers how far the collection has
 * come, and writes the flags back. DecorateInfo's Collect calls the save here.
 */
#include "Implementary/Data/Dynamic/DecorateList.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

bool DecorateList::Initialize() {
    decorations_.Create();
    ReadDecorationInfo();
    return true;
}

void DecorateList::Reset() {
    for (const auto& decoration : decorations_)
        decoration->Reset();
    // Saved once after the loop, since the infos don't save their own reset.
    SaveDecorationInfo();
}

int DecorateList::GetCollectNum() const {
    return static_cast<int>(
        std::ranges::count_if(decorations_, [](const auto& decoration) { return decoration->is_collect(); }));
}

// Decorations without a table row are passed over, as they could otherwise block completion for
// good. Before Create the list is empty and this gives true.
bool DecorateList::IsAllCollectComplete() const {
    return std::ranges::all_of(decorations_.with_rows(),
                               [](const auto& decoration) { return decoration->is_collect(); });
}

bool DecorateList::IsNoneLeft() const {
    return UserInfo::SharedUserInfo()->GetPlayerInfo()->IsTessarayLevelMax() && IsAllCollectComplete();
}

std::string DecorateList::GetCoverFilePath() const {
    return engine::Files::Get().writable_path() + "cover.png";
}

void DecorateList::ReadDecorationInfo() {
    const std::string record = Common::SharedRecord()->GetRecord(kRecordDecorations, "");
    // With no record the flags stay as Create left them.
    if (record.empty()) return;
    // A differing number of fields is reported, but the record is read all the same.
    GAME_CHECK(Utils::SplitString(record, ",").size() == static_cast<size_t>(decorations_.size()));
    ReadFlatInfos(record, decorations_);
}

void DecorateList::SaveDecorationInfo() {
    Common::SharedRecord()->SetRecord(kRecordDecorations, WriteFlatInfos(decorations_));
}
