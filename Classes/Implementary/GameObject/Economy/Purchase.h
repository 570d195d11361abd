#pragma once
#include <functional>
#include <string>

#include "Shared/Services/PlatformInterface.h"

class StaticEconomy;

// One currency pack on its way through the platform's store. The store may report more than once: a success
// counts also after a failure, and nothing counts after a success.
class Purchase {
public:
    using Callback = std::function<void()>;

    // cancel runs when the player has read why it failed.
    static void Start(const StaticEconomy& pack, Callback paid, Callback cancel);

private:
    Purchase(const StaticEconomy& pack, Callback paid, Callback cancel);
    void Hear(EPurchaseResultCode result, const std::string& product);

    const StaticEconomy* pack_;
    Callback paid_, cancel_;
    bool is_paid_ = false;
};
