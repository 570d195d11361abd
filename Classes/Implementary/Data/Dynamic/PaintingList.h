#pragma once
#include <string>
#include <vector>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/PaintingInfo.h"

// Files of saved paintings, and the frames to hang them in. No paintings are on sale.
class PaintingList {
public:
    static PaintingList* GetPaintingList();  // a second, empty list

    bool Initialize();
    void Clear() {}

    int painting_info_size() const { return paintings_.size(); }
    PaintingInfo* painting_info(EPaintingId id) const;
    void PaintingEconomyForceUnlock();

    int photo_frame_num() const { return photo_frame_num_; }
    void set_photo_frame_num(int number) { photo_frame_num_ = number; }
    void AddPhotoFrame();
    void AddPhotoFrameForPurchase();
    void ReadPaintingPhotoFrameNum();
    void SavePaintingPhotoFrameNum();

    int painting_record_num() const { return static_cast<int>(painting_records_.size()); }
    bool CanSavePainting() const { return painting_record_num() < photo_frame_num_; }
    std::string GetPaintingRecordPath() const;  // a new file name
    void GetPaintingRecords(std::vector<std::string>& names) const { names = painting_records_; }
    std::string GetPaintingRecord(int index) const;  // "" when there is none
    void AddPaintingRecord(const std::string& name);
    void DeletePaintingRecord(int index);  // with its file
    void ReadPaintingRecord();
    void SavePaintingRecord();

private:
    std::vector<std::string> painting_records_;
    int photo_frame_num_ = 4;
    FixedList<PaintingInfo, 0> paintings_;
};
