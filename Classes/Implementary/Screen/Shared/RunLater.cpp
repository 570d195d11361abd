/*
 * Wraps the step in a check of its owner and hands it to the shared action collection, which runs
 * it on the current scene after the delay.
 */
#include "Implementary/Screen/Shared/RunLater.h"

#include "engine/action/Actions.h"
#include "engine/base/Weak.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

void RunLater(engine::Ref* owner, float seconds, std::function<void()> step) {
    // Holds the owner weakly, so a waiting step doesn't keep it alive.
    const auto run = [owner = engine::Weak<engine::Ref>(owner), step = std::move(step)] {
        if (owner.get()) step();
    };
    Common::SharedActionCollection()->DelayTimeFunc(ScreenManager::SharedSceneManager()->current_scene(),
                                                    seconds, engine::Call(run));
}
