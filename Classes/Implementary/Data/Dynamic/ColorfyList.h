#pragma once
#include <string>

#include "Implementary/Data/Dynamic/ColorfyInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

// The colouring pages. They unlock one after the other, each after a wait.
class ColorfyList {
public:
    bool Initialize();
    void Clear();
    void Reset();
    void Tick(float dt);

    ColorfyInfo* colorfy_info(ECourse04Type type) const { return colorfies_.Find(type); }
    ColorfyInfo* cur_colorfy_info() const { return cur_colorfy_info_; }  // the selected page
    void set_cur_colorfy_info(ColorfyInfo* info) { cur_colorfy_info_ = info; }

    void UpdateCurUnlockColorfy();
    bool HasNewColorfy() const;
    bool IsCurUnlockColorfyNew(const ColorfyInfo* info) const;
    void GetNewColorfy();  // unlocks the selected page when its wait is over
    void CleanColorfy();
    void CompleteColorfy(int fills);
    bool IsAllColofyUnlock() const;
    std::string GetCurUnlockColorfyCoolingTime() const;

    void ReadUnlockColorfyCoolingTime();
    void SaveUnlockColorfyCoolingTime();
    void ReadColorfyInfo();
    void SaveColorfyInfo();

private:
    ColorfyInfo* cur_colorfy_info_ = nullptr;    // in the list
    ColorfyInfo* cur_unlock_colorfy_ = nullptr;  // likewise; the page that waits
    float unlock_cooling_time_ = 0;              // seconds
    std::string unlock_start_time_;
    FixedList<ColorfyInfo, 12> colorfies_;
};
