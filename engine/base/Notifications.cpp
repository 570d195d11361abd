/*
 * Keeps one flat list of observers, names and calls, and posts a message by walking a copy of it
 * in the order of registration.
 */
#include "engine/base/Notifications.h"

#include <algorithm>

namespace engine {

Notifications& Notifications::Get() {
    static auto& notifications = *new Notifications;
    return notifications;
}

void Notifications::Add(Ref* observer, std::string name, std::function<void(Ref*)> call) {
    // Entries of destroyed observers are swept out here, so the list does not grow with them.
    std::erase_if(entries_, [](const Entry& entry) { return !entry.observer; });
    entries_.push_back({observer, std::move(name), std::move(call)});
}

void Notifications::Remove(Ref* observer, const std::string& name) {
    std::erase_if(entries_,
                  [&](const Entry& entry) { return entry.observer == observer && entry.name == name; });
}

void Notifications::RemoveAll(Ref* observer) {
    std::erase_if(entries_, [&](const Entry& entry) { return entry.observer == observer; });
}

void Notifications::Post(const std::string& name, Ref* object) {
    const std::vector<Entry> present = entries_;  // an observer may add and remove others
    for (const Entry& entry : present) {
        // The copy may be out of date: an observer removed by an earlier call in this round is
        // skipped, and one added during the round waits for the next message.
        const bool still_there = std::any_of(entries_.begin(), entries_.end(), [&](const Entry& other) {
            return other.observer == entry.observer && other.name == entry.name;
        });
        if (entry.name == name && entry.observer && still_there) entry.call(object);
    }
}

}  // namespace engine
