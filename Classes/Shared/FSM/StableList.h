#pragma once
#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

// A list that may change while it is walked, and is walked far more often than changed: a change makes a new
// one, and a walk keeps the one that it began with. Items that go are destroyed only when the list is in
// order again, so their end may change it too.
template <class T>
class StableList {
public:
    void Add(T item) {
        Items items = items_ ? *items_ : Items{};
        items.push_back(std::move(item));
        Replace(std::make_shared<const Items>(std::move(items)));
    }
    template <class Matches>
    bool RemoveFirst(Matches matches) {
        if (!items_) return false;
        const auto found = std::find_if(items_->begin(), items_->end(), matches);
        if (found == items_->end()) return false;
        Items items(items_->begin(), found);
        items.insert(items.end(), found + 1, items_->end());
        Replace(std::make_shared<const Items>(std::move(items)));
        return true;
    }
    void Clear() { Replace(nullptr); }

    template <class Visit>
    void ForEach(Visit visit) const {
        if (const auto items = items_) std::for_each(items->begin(), items->end(), visit);
    }

private:
    using Items = std::vector<T>;

    void Replace(std::shared_ptr<const Items> items) { items_.swap(items); }

    std::shared_ptr<const Items> items_;
};
