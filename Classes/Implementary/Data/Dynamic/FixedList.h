#pragma once
#include <ranges>
#include <vector>

#include "engine/base/Check.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Dynamic/RowInfo.h"

// The infos of the table rows 1 to kCount; none before Create and after Clear.
template <class Info, int kCount>
class FixedList {
public:
    void Create() {
        Clear();
        for (int id = 1; id <= kCount; ++id)
            infos_.push_back(CreateInfo<Info>(id));
    }
    void Clear() { infos_.clear(); }

    static constexpr int size() { return kCount; }
    bool is_created() const { return !infos_.empty(); }

    // By row id - 1; null outside.
    Info* Find(int index) const {
        return index >= 0 && index < static_cast<int>(infos_.size()) ? infos_[index].get() : nullptr;
    }
    // The same for callers that must not ask outside.
    Info* Get(int index, engine::Caller caller = {}) const {
        Info* info = Find(index);
        caller.Check(info);
        return info;
    }

    auto begin() const { return infos_.begin(); }
    auto end() const { return infos_.end(); }
    // Without those whose row is missing: for queries that look at the rows.
    auto with_rows() const {
        return std::views::filter(infos_, [](const auto& info) { return info->has_row(); });
    }

private:
    std::vector<engine::Retained<Info>> infos_;
};
