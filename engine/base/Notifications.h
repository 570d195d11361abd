#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Bind.h"
#include "engine/base/Ref.h"

namespace engine {

// Named messages inside the process. Observers are not kept alive and end with their object or on request.
class Notifications {
public:
    static Notifications& Get();

    // The operation takes the object that was sent with the message, which may be null.
    template <class T, class Owner>
    void Observe(T* observer, void (Owner::*operation)(Ref*), std::string name) {
        Add(observer, std::move(name), Bind(observer, operation));
    }
    void Remove(Ref* observer, const std::string& name);
    void RemoveAll(Ref* observer);
    void Post(const std::string& name, Ref* object = nullptr);  // calls the observers at once

private:
    struct Entry {
        Weak<Ref> observer;
        std::string name;
        std::function<void(Ref*)> call;
    };

    void Add(Ref* observer, std::string name, std::function<void(Ref*)> call);

    std::vector<Entry> entries_;
};

}  // namespace engine
