/*
 * Counts a mission's events up to a target and writes the count as text. Only the count is saved;
 * the process and the target have to come from Reset.
 */
#include "Implementary/Data/Dynamic/MissionProcessInfo.h"

#include "Implementary/Data/Dynamic/Progress.h"
#include "Shared/Services/Utils.h"

void MissionProcessInfo::Reset(EMissionProcessId process_id, int target) {
    process_id_ = process_id;
    need_count_ = target;
    done_count_ = 0;
}

bool MissionProcessInfo::Process() {
    ++done_count_;
    return IsFulfil();
}

std::string MissionProcessInfo::GetProcessInfo() const {
    return ProgressText(done_count_, need_count_, "/");
}

void MissionProcessInfo::Save(std::string& text) const {
    text += Utils::toStringFromInt(done_count_);
}
