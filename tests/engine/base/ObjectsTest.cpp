/*
 * Checks the rules of reference counting: handles, weak references, bound calls, objects owned by
 * value and the autorelease pool. Each test counts destructor runs through Watched, which can also
 * run a callback while it is being destroyed.
 */
#include <gtest/gtest.h>

#include <memory>

#include "engine/base/AutoreleasePool.h"
#include "engine/base/Bind.h"
#include "engine/base/KeepAlive.h"
#include "engine/base/Retained.h"
#include "engine/base/Weak.h"

using namespace engine;

namespace {

struct Watched : Ref {
    explicit Watched(int* ends) : ends(ends) {}
    ~Watched() override {
        ++*ends;
        if (on_end) on_end();
    }
    int Answer() { return 42; }

    int* ends;
    std::function<void()> on_end;
};

TEST(Objects, AHandleAssignedToItselfKeepsItsObject) {
    int ends = 0;
    Retained<Watched> handle = Make<Watched>(&ends);
    // With a count of 1, releasing the old object before retaining the new one would destroy it
    // here.
    handle = handle.get();
    EXPECT_EQ(ends, 0);
    EXPECT_EQ(handle->reference_count(), 1);
    handle = nullptr;
    EXPECT_EQ(ends, 1);
}

TEST(Objects, WeakAndBindAreSilentFromTheStartOfTheEnd) {
    int ends = 0;
    bool gone_in_destructor = false;
    Retained<Watched> object = Make<Watched>(&ends);
    const Weak<Watched> weak = object.get();
    const auto answer = Bind(object.get(), &Watched::Answer);
    // This runs in the derived destructor, before that of Ref, so weak references must already be
    // cut when destruction begins. A bound call then gives 0 instead of reaching the object.
    object->on_end = [&] { gone_in_destructor = !weak && answer() == 0; };
    EXPECT_EQ(answer(), 42);

    object = nullptr;
    EXPECT_TRUE(gone_in_destructor);
    EXPECT_EQ(answer(), 0);
}

TEST(Objects, BalancedHoldsNeverFreeAnObjectThatLivesByValue) {
    int ends = 0;
    // Owned by the unique_ptr, so a handle that comes and goes must not delete it.
    auto by_value = std::make_unique<Watched>(&ends);
    { const Retained<Watched> handle = by_value.get(); }
    EXPECT_EQ(ends, 0);

    const KeepAlive hold(by_value.get());
    // Destroys the object despite the hold, which has to notice and become null.
    by_value.reset();
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(hold.get(), nullptr);  // and its end releases nobody
}

TEST(Objects, ThePoolReleasesOnceAndLeavesWhatComesMeanwhile) {
    int ends = 0;
    Watched* first = MakeAutoreleased<Watched>(&ends);
    // Adds an object to the pool while the pool is being drained. It has to wait for the next
    // Drain, and having no callback it adds no further one.
    first->on_end = [&] { MakeAutoreleased<Watched>(&ends); };
    EXPECT_EQ(ends, 0);
    AutoreleasePool::Drain();
    EXPECT_EQ(ends, 1);
    AutoreleasePool::Drain();
    EXPECT_EQ(ends, 2);
}

}  // namespace
