#pragma once
#include <algorithm>
#include <utility>
#include <vector>

#include "engine/base/Retained.h"

// The rows of one table by id.
template <class Row>
class RowMap {
public:
    using ById = std::vector<std::pair<int, const Row*>>;  // in the order of the ids

    const ById& by_id() const { return by_id_; }

    const Row* Find(int id) const {
        const size_t place = PlaceOf(id);
        return Holds(place, id) ? by_id_[place].second : nullptr;
    }

    // For the table editors, which change rows in place.
    Row* Edit(int id) { return const_cast<Row*>(Find(id)); }

    void Add(int id, engine::Retained<Row> row) {
        const size_t place = PlaceOf(id);
        if (Holds(place, id))
            by_id_[place].second = row.get();
        else
            by_id_.insert(by_id_.begin() + place, {id, row.get()});
        kept_.push_back(std::move(row));
    }

    void Clear() {
        by_id_.clear();
        kept_.clear();
    }

private:
    // Where the id stands or would stand.
    size_t PlaceOf(int id) const {
        const auto place = std::ranges::lower_bound(by_id_, id, {}, &ById::value_type::first);
        return place - by_id_.begin();
    }
    bool Holds(size_t place, int id) const { return place < by_id_.size() && by_id_[place].first == id; }

    ById by_id_;
    // Also the replaced ones: records and views still point at them.
    std::vector<engine::Retained<Row>> kept_;
};
