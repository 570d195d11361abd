#pragma once
#include <functional>
#include <vector>

#include "Implementary/Screen/ScreenTypes.h"

namespace engine {
class Ref;
}

// A view's share of a forced tutorial, as a list of links that run one after the other:
//
//     Run(this, kTutorTraining, {Step(kStepSchool), Await([this](auto next) { ExitPlayerDetail(next); }),
//                                Wait(0.5f), Step(kStepCourseStart), Do(StartCourse), Fulfil()});
//
// A step locks the screen, and it stays locked between the links and after the last one, unless that is
// Fulfil or Unlock. No link runs once the owner is gone, so links may hold it bare.
namespace TutorChain {

using Callback = std::function<void()>;

struct Link {
    // This link, passed over unless the condition holds when its turn has come.
    Link If(std::function<bool()> condition) const;

    // False when the chain can't go on; else it calls next, at once or later.
    std::function<bool(engine::Ref* owner, ETutorId tutor, const Callback& next)> run;
};

Link Step(ETutorStepIndex step);                        // until the player has touched its target
Link Wait(float seconds);                               // on the running screen
Link Do(Callback action);                               // and on at once
Link Try(std::function<bool()> action);                 // the same; false: the chain can't go on
Link Await(std::function<void(Callback next)> action);  // until it calls back
Link Unlock();                                          // the screen, for the player's own turn
Link Fulfil();                                          // ends the tutorial, which unlocks the screen

// Does nothing unless the tutorial is the player's present one and may run. When a link can't go on, the
// screen is unlocked and give_up takes back what else the chain has locked. A story that is due takes the
// place of the first step and ends the chain. True when the chain, or that story, is under way or through.
bool Run(engine::Ref* owner, ETutorId tutor, std::vector<Link> links, Callback give_up = {});

}  // namespace TutorChain
