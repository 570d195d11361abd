/*
 * Keeps the number of photo frames and the file names of the player's paintings. Initialize loads
 * both, and each change writes the record concerned at once. Adding a painting records just its
 * name, while deleting one removes the picture file as well.
 */
#include "Implementary/Data/Dynamic/PaintingList.h"

#include "engine/base/Files.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr int kBoughtFrames = 5;

// Names come from a record: none may lead out of the folder.
bool IsPlainName(const std::string& name) {
    return !name.empty() && name != "." && name != ".." && name.find('/') == name.npos;
}

}  // namespace

PaintingList* PaintingList::GetPaintingList() {
    static PaintingList list;
    return &list;
}

bool PaintingList::Initialize() {
    ReadPaintingPhotoFrameNum();
    ReadPaintingRecord();
    return true;
}

PaintingInfo* PaintingList::painting_info(EPaintingId id) const {
    GAME_CHECK(id == 0);
    return paintings_.Find(id);
}

void PaintingList::PaintingEconomyForceUnlock() {
    // Entries without a row are left out, because static_painting() would be null for them.
    for (const auto& painting : paintings_.with_rows())
        UserInfo::SharedUserInfo()->GetShopItemList()->ForceUnlock(
            painting->static_painting()->shop_item_id(), true);
}

void PaintingList::AddPhotoFrame() {
    ++photo_frame_num_;
    SavePaintingPhotoFrameNum();
}

void PaintingList::AddPhotoFrameForPurchase() {
    photo_frame_num_ += kBoughtFrames;
    SavePaintingPhotoFrameNum();
}

void PaintingList::ReadPaintingPhotoFrameNum() {
    // The present number serves as the default, so it stays when there is no record.
    photo_frame_num_ = Common::SharedRecord()->GetRecord(kRecordPhotoFrames, photo_frame_num_);
}

void PaintingList::SavePaintingPhotoFrameNum() {
    Common::SharedRecord()->SetRecord(kRecordPhotoFrames, photo_frame_num_);
}

std::string PaintingList::GetPaintingRecordPath() const {
    // Gives a bare file name without a folder, as DeletePaintingRecord expects: it puts the
    // writable path in front.
    return "painting_" + Utils::getSystemTimeFormat() + ".jpg";
}

std::string PaintingList::GetPaintingRecord(int index) const {
    return HasIndex(painting_records_, index) ? painting_records_[index] : "";
}

void PaintingList::AddPaintingRecord(const std::string& name) {
    painting_records_.push_back(name);
    SavePaintingRecord();
}

void PaintingList::DeletePaintingRecord(int index) {
    // An index out of range changes nothing and saves nothing.
    if (!HasIndex(painting_records_, index)) return;
    const engine::Files& files = engine::Files::Get();
    const std::string& name = painting_records_[index];
    // Must come before the erase, since name refers to the entry itself. If the name isn't plain,
    // only the entry goes and no file is touched.
    if (IsPlainName(name)) files.Remove(files.writable_path() + name);
    painting_records_.erase(painting_records_.begin() + index);
    SavePaintingRecord();
}

void PaintingList::ReadPaintingRecord() {
    // The names are split at commas, so a name must not contain one.
    painting_records_ = Utils::SplitString(Common::SharedRecord()->GetRecord(kRecordPaintings, "{}"), ",");
}

void PaintingList::SavePaintingRecord() {
    Common::SharedRecord()->SetRecord(kRecordPaintings, Utils::ToSplitString(painting_records_, ","));
}
