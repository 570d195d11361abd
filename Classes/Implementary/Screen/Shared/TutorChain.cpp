/*
 * Runs a list of links in order, giving each a callback that starts the one after it. Run checks
 * the tutorial, moves the list into a shared Chain and starts link 0; from there RunLink leads
 * from link to link until the list ends, the owner is gone or a link returns false. A waiting link
 * keeps the chain alive through the callback it holds.
 */
#include "Implementary/Screen/Shared/TutorChain.h"

#include <memory>

#include "engine/base/Weak.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace engine;

namespace TutorChain {

namespace {

// Lives in the callback that its present link holds.
struct Chain {
    Weak<Ref> owner;
    ETutorId tutor;
    std::vector<Link> links;
    Callback give_up;
    // The one index that RunLink accepts.
    size_t next_link = 0;
    bool is_given_up = false;
};

// A link that calls back twice moves the chain on once.
void RunLink(const std::shared_ptr<Chain>& chain, size_t index) {
    // With next_link at 2, a second call for link 1 is dropped here, since 1 is not 2.
    if (!chain->owner.get() || index != chain->next_link || index == chain->links.size()) return;
    // Raised before the link runs: links such as Do call next from inside run, and the nested call
    // for index + 1 would be turned away otherwise.
    ++chain->next_link;
    const Callback next = [chain, index] { RunLink(chain, index + 1); };
    if (chain->links[index].run(chain->owner, chain->tutor, next)) return;
    chain->is_given_up = true;
    UnlockScreen();
    if (chain->give_up) chain->give_up();
}

}  // namespace

Link Link::If(std::function<bool()> condition) const {
    // run is copied, so the new link doesn't depend on the one it was made from, which may be a
    // temporary.
    return {[run = run, condition = std::move(condition)](Ref* owner, ETutorId tutor, const Callback& next) {
        if (condition()) return run(owner, tutor, next);
        next();
        return true;
    }};
}

Link Step(ETutorStepIndex step) {
    return {[step](Ref*, ETutorId tutor, const Callback& next) {
        return RuntimeInfo::SharedRuntimeInfo()->CheckTutor(tutor, step, next);
    }};
}

Link Wait(float seconds) {
    return {[seconds](Ref* owner, ETutorId, const Callback& next) {
        RunLater(owner, seconds, next);
        return true;
    }};
}

Link Do(Callback action) {
    return Try([action = std::move(action)] {
        action();
        return true;
    });
}

Link Try(std::function<bool()> action) {
    return {[action = std::move(action)](Ref*, ETutorId, const Callback& next) {
        if (!action()) return false;
        next();
        return true;
    }};
}

Link Await(std::function<void(Callback)> action) {
    // Returns true even if the action hasn't called back yet; the chain rests until it does.
    return {[action = std::move(action)](Ref*, ETutorId, const Callback& next) {
        action(next);
        return true;
    }};
}

Link Unlock() {
    return Do(UnlockScreen);
}

Link Fulfil() {
    return {[](Ref*, ETutorId tutor, const Callback& next) {
        RuntimeInfo::SharedRuntimeInfo()->FulfilTutor(tutor);
        next();
        return true;
    }};
}

bool Run(Ref* owner, ETutorId tutor, std::vector<Link> links, Callback give_up) {
    // give_up isn't called on this way out; the caller learns of it from the result alone.
    if (!UserInfo::SharedUserInfo()->IsCurTutor(tutor) ||
        RuntimeInfo::SharedRuntimeInfo()->IsTutorLimit(tutor))
        return false;
    const auto chain = std::make_shared<Chain>(Chain{owner, tutor, std::move(links), std::move(give_up)});
    RunLink(chain, 0);
    // Covers links that failed within the call above. One that fails later, say after a Wait, is
    // told through give_up alone.
    return !chain->is_given_up;
}

}  // namespace TutorChain
