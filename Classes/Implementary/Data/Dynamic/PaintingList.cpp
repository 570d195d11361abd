#include "Implementary/Data/Dynamic/PaintingList.h"

PaintingList* PaintingList::GetPaintingList() {
    static PaintingList list;
    return &list;
}
bool PaintingList::Initialize() {
    return true;
}
PaintingInfo* PaintingList::painting_info(EPaintingId id) const {
    return {};
}
void PaintingList::PaintingEconomyForceUnlock() {}
void PaintingList::AddPhotoFrame() {}
void PaintingList::AddPhotoFrameForPurchase() {}
void PaintingList::ReadPaintingPhotoFrameNum() {}
void PaintingList::SavePaintingPhotoFrameNum() {}
std::string PaintingList::GetPaintingRecordPath() const {
    return {};
}
std::string PaintingList::GetPaintingRecord(int index) const {
    return {};
}
void PaintingList::AddPaintingRecord(const std::string& name) {}
void PaintingList::DeletePaintingRecord(int index) {}
void PaintingList::ReadPaintingRecord() {}
void PaintingList::SavePaintingRecord() {}
