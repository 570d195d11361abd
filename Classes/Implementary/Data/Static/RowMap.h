#pragma once
#include <map>
#include <vector>

#include "engine/base/Retained.h"

// The rows of one table by id.
template <class Row>
class RowMap {
public:
    using ById = std::map<int, const Row*>;

    const ById& by_id() const { return by_id_; }

    const Row* Find(int id) const {
        const auto found = by_id_.find(id);
        return found == by_id_.end() ? nullptr : found->second;
    }

    // For the table editors, which change rows in place.
    Row* Edit(int id) { return const_cast<Row*>(Find(id)); }

    void Add(int id, engine::Retained<Row> row) {
        by_id_.insert_or_assign(by_id_.end(), id, row.get());  // files are mostly in the order of their ids
        kept_.push_back(std::move(row));
    }

    void Clear() {
        by_id_.clear();
        kept_.clear();
    }

private:
    ById by_id_;
    std::vector<engine::Retained<Row>>
        kept_;  // also the replaced ones: records and views still point at them
};
