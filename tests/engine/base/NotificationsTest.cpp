/*
 * Checks that the list of observers may change while a message is being posted. The first
 * observer's callback removes one observer, destroys another and adds a third, all within one
 * Post.
 */
#include "engine/base/Notifications.h"

#include <gtest/gtest.h>

#include <memory>

using namespace engine;

namespace {

struct Observer : Ref {
    void Hear(Ref* sent) {
        ++heard;
        last = sent;
        if (then) then();
    }

    int heard = 0;
    Ref* last = nullptr;
    std::function<void()> then;
};

TEST(Notifications, ObserversMayRemoveEndAndAddOthersWhileTheyAreCalled) {
    Notifications center;
    Observer first, removed, late;
    auto ended = std::make_unique<Observer>();
    for (Observer* observer : {&first, &removed, ended.get()})
        center.Observe(observer, &Observer::Hear, "gift");
    center.Observe(&first, &Observer::Hear, "other");
    first.then = [&] {
        center.Remove(&removed, "gift");
        // Still registered when it is destroyed, so Post must not call it afterwards.
        ended.reset();
        center.Observe(&late, &Observer::Hear, "gift");
        // Keeps the second post from doing all this again. It comes last because it destroys the
        // running lambda along with its captures.
        first.then = nullptr;
    };

    Ref sent;
    center.Post("gift", &sent);
    EXPECT_EQ(first.heard, 1);
    EXPECT_EQ(first.last, &sent);
    EXPECT_EQ(removed.heard, 0);
    EXPECT_EQ(late.heard, 0);

    center.Post("gift");
    EXPECT_EQ(late.heard, 1);
    EXPECT_EQ(late.last, nullptr);
}

}  // namespace
