/*
 * Unlocks colouring pages in list order, with a wait before each. cur_unlock_colorfy_ is the first
 * page still locked, and Tick() counts its wait down. When that is over and the player has
 * selected this page, GetNewColorfy() unlocks it, saves and starts the wait of the next one. The
 * moment of the unlock is kept as a stamp, so the wait goes on while the game is closed.
 */
#include "Implementary/Data/Dynamic/ColorfyList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Shared/Services/Common.h"

// The order counts: the unlock flags must be read before the waiting page can be found, and the
// wait is read from that page's row.
bool ColorfyList::Initialize() {
    Clear();
    colorfies_.Create();
    ReadColorfyInfo();
    UpdateCurUnlockColorfy();
    ReadUnlockColorfyCoolingTime();
    return true;
}

void ColorfyList::Clear() {
    *this = {};
}

void ColorfyList::Reset() {
    for (const auto& page : colorfies_)
        page->Reset();
}

// The last step may end slightly below 0 and the next tick sets it to 0, so readers compare with
// <= 0 or > 0.
void ColorfyList::Tick(float dt) {
    unlock_cooling_time_ = unlock_cooling_time_ > 0 ? unlock_cooling_time_ - dt : 0;
}

// Keeps a page that is already waiting, so GetNewColorfy() clears the pointer first. When no
// locked page is left the pointer stays null.
void ColorfyList::UpdateCurUnlockColorfy() {
    if (cur_unlock_colorfy_) return;
    for (const auto& page : colorfies_.with_rows()) {
        if (page->is_unlock()) continue;
        cur_unlock_colorfy_ = page;
        return;
    }
}

bool ColorfyList::HasNewColorfy() const {
    return cur_unlock_colorfy_ && unlock_cooling_time_ <= 0;
}

bool ColorfyList::IsCurUnlockColorfyNew(const ColorfyInfo* info) const {
    return HasNewColorfy() && info == cur_unlock_colorfy_;
}

void ColorfyList::GetNewColorfy() {
    if (!GAME_CHECK(cur_colorfy_info_) || !IsCurUnlockColorfyNew(cur_colorfy_info_)) return;
    cur_colorfy_info_->set_is_unlock(true);
    cur_colorfy_info_->set_is_new(false);
    SaveColorfyInfo();
    cur_unlock_colorfy_ = nullptr;
    UpdateCurUnlockColorfy();
    if (cur_unlock_colorfy_)
        unlock_cooling_time_ = static_cast<float>(cur_unlock_colorfy_->static_course04()->comming_time());
    SaveUnlockColorfyCoolingTime();
}

void ColorfyList::CleanColorfy() {
    CompleteColorfy(0);
}

void ColorfyList::CompleteColorfy(int fills) {
    if (!GAME_CHECK(cur_colorfy_info_)) return;
    cur_colorfy_info_->set_cur_check_num(fills);
    SaveColorfyInfo();
}

bool ColorfyList::IsAllColofyUnlock() const {
    return std::ranges::all_of(colorfies_.with_rows(), [](const auto& page) { return page->is_unlock(); });
}

std::string ColorfyList::GetCurUnlockColorfyCoolingTime() const {
    return unlock_cooling_time_ > 0 ? HourCountdown(unlock_cooling_time_) : "";
}

// Takes the time passed since the stamp off the full wait: with a wait of 3600 seconds and a stamp
// 600 seconds old, 3000 remain. Without a stamp the full wait applies.
void ColorfyList::ReadUnlockColorfyCoolingTime() {
    if (!cur_unlock_colorfy_) return;
    int seconds = cur_unlock_colorfy_->static_course04()->comming_time();
    unlock_start_time_ = ReadStamp(kRecordColorfyTime);
    if (!unlock_start_time_.empty())
        seconds = SecondsLeft(unlock_start_time_, seconds, ClockSetBack::kWaitIsOver);
    unlock_cooling_time_ = static_cast<float>(seconds);
}

void ColorfyList::SaveUnlockColorfyCoolingTime() {
    SaveStampOfNow(kRecordColorfyTime);
}

void ColorfyList::ReadColorfyInfo() {
    ReadInfos(Common::SharedRecord()->GetRecord(kRecordColorfy, ""), colorfies_);
    // A stored count outside 0 to kMostStored becomes 0, so the page reads as not coloured.
    for (const auto& page : colorfies_)
        page->set_cur_check_num(WithinOr(page->cur_check_num(), 0, kMostStored, 0));
}

void ColorfyList::SaveColorfyInfo() {
    Common::SharedRecord()->SetRecord(kRecordColorfy, WriteInfos(colorfies_));
}
