/*
 * Holds the make-up items, answers questions about a slot and saves the whole list after a change
 * to clips or exp. The slot queries build on GetTypeMakeover, so a position within a slot means
 * the same in each of them. Results are appended to the caller's vector, which isn't cleared
 * first. Initialize must create the items before reading, because the stored numbers are put into
 * existing ones.
 */
#include "Implementary/Data/Dynamic/MakeoverList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

bool MakeoverList::Initialize() {
    makeovers_.Create();
    ReadMakeovers();
    return true;
}

void MakeoverList::GetTypeMakeover(EMakeoverSubType slot, Makeovers& makeovers) const {
    for (const auto& makeover : makeovers_.with_rows())
        if (makeover->static_makeover()->makeover_type() == slot) makeovers.push_back(makeover);
}

void MakeoverList::GetTypeUnlockMakeover(EMakeoverSubType slot, Makeovers& makeovers) const {
    // Collected apart, so that the filter doesn't touch what the caller's vector already holds.
    Makeovers all;
    GetTypeMakeover(slot, all);
    std::ranges::copy_if(all, std::back_inserter(makeovers),
                         [](const MakeoverInfo* makeover) { return IsOwned(makeover->GetShopItemInfo()); });
}

void MakeoverList::GetTypeMakeoverForIndex(EMakeoverSubType slot, const std::vector<int>& positions,
                                           Makeovers& makeovers) const {
    Makeovers all;
    GetTypeMakeover(slot, all);
    // The result follows the order of the positions given, repeats included; those outside the
    // slot are skipped.
    for (const int position : positions)
        if (HasIndex(all, position)) makeovers.push_back(all[position]);
}

void MakeoverList::GetExistClipsMakeover(Makeovers& makeovers) const {
    for (const auto& makeover : makeovers_.with_rows())
        if (makeover->cur_clip_num() > 0) makeovers.push_back(makeover);
}

int MakeoverList::GetMakeoverTypeNum(EMakeoverSubType slot) const {
    Makeovers all;
    GetTypeMakeover(slot, all);
    return static_cast<int>(all.size());
}

int MakeoverList::GetMakeoverIndex(EMakeoverSubType slot, int id) const {
    Makeovers all;
    GetTypeMakeover(slot, all);
    // Compares cls_id, not the item's place in the whole list; -1 tells that the slot has no such
    // item.
    const auto found = std::ranges::find_if(
        all, [id](const MakeoverInfo* makeover) { return makeover->static_makeover()->cls_id() == id; });
    return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

int MakeoverList::GetBeautyValue() const {
    int beauty = 0;
    // Only owned items count, each with its stars and level: 3 stars at level 2 add (3 + 2) * 10 =
    // 50.
    for (const auto& makeover : makeovers_.with_rows())
        if (IsOwned(makeover->GetShopItemInfo()))
            beauty += (makeover->static_makeover()->star_type() + makeover->cur_level()) * 10;
    return beauty;
}

bool MakeoverList::AddMakeoverClip(EMakeoverType type, int number) {
    MakeoverInfo* makeover = makeover_info(type);
    if (!makeover || !makeover->AddClip(number)) return false;
    SaveMakeovers();
    return true;
}

bool MakeoverList::AddMakeoverExp(EMakeoverType type, int exp) {
    MakeoverInfo* makeover = makeover_info(type);
    if (!makeover) return false;
    const bool risen = makeover->AddExp(exp);
    // Saved even without a rise, since the exp may have grown; the result tells only whether the
    // level rose.
    SaveMakeovers();
    return risen;
}

bool MakeoverList::ConsumeMakeoverClip(EMakeoverType type, int number) {
    MakeoverInfo* makeover = makeover_info(type);
    if (!makeover || !makeover->ConsumeClip(number)) return false;
    SaveMakeovers();
    return true;
}

// Each entry names its item: they may stand in any order.
void MakeoverList::ReadMakeovers() {
    for (FieldReader& entry : ReadLists(Common::SharedRecord()->GetRecord(kRecordMakeovers, ""))) {
        int id = 0, clips = 0, level = 0, exp = 0;
        // An entry counts only if all four numbers can be read and the id is positive; id 3 then
        // stands for position 2. Otherwise it is skipped and the others are still read.
        MakeoverInfo* makeover = entry(id, clips, level, exp) && id > 0 ? makeovers_.Find(id - 1) : nullptr;
        if (!makeover) continue;
        makeover->set_cur_clip_num(clips);
        // A level outside its range becomes 1, and below, exp outside its range becomes 0.
        makeover->set_cur_level(WithinOr(level, 1, kMostStored, 1));
        makeover->set_cur_exp(WithinOr(exp, 0, kMostStored, 0));
    }
}

void MakeoverList::SaveMakeovers() {
    std::vector<std::vector<int>> entries;
    // Runs over all items, also those without a row, because the id is simply counted along.
    // Skipping one would shift the ids behind it, and ReadMakeovers would put the numbers into the
    // wrong items.
    for (int id = 1; const auto& makeover : makeovers_)
        entries.push_back({id++, makeover->cur_clip_num(), makeover->cur_level(), makeover->cur_exp()});
    Common::SharedRecord()->SetRecord(kRecordMakeovers, Utils::IntArrayToSplitString(entries, "."));
}
