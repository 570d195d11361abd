#pragma once
#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/action/Action.h"
#include "engine/action/Ease.h"
#include "engine/base/Geometry.h"
#include "engine/base/Weak.h"

namespace engine {

class Node;

// A short maker for each kind of action. Durations in seconds.

Action* Delay(float duration);
Action* MoveTo(float duration, Vec2 position);
Action* MoveBy(float duration, Vec2 way);  // adds to other relative moves of the node
Action* ScaleTo(float duration, float scale);
Action* ScaleTo(float duration, float x, float y);
Action* RotateTo(float duration, float degrees);
Action* RotateBy(float duration, float degrees);
Action* FadeIn(float duration);   // to 255
Action* FadeOut(float duration);  // to 0
Action* FadeTo(float duration, int opacity);

Action* Call(std::function<void()> function);
Action* CallWithNode(std::function<void(Node*)> function);
Action* Place(Vec2 position);
Action* SetScaleNow(float x, float y);
Action* Show();
Action* Hide();

// Null members are skipped; members may be shared with nobody.
Action* Sequence(const std::vector<Action*>& members);
Action* Spawn(const std::vector<Action*>& members);  // as long as its longest member
Action* Repeat(Action* action, int times);           // 0 runs nothing
Action* RepeatForever(Action* action);
Action* Eased(Action* action, Ease ease, float rate = 1);

// One later call of an object's operation. The object is kept alive until the call has run or been dropped;
// one that is destroyed all the same, as a member by value, is neither called nor released.
Action* CallKeeping(Ref* target, std::function<void()> function);
template <class T, class Owner>
Action* Call(T* target, void (Owner::*operation)()) {
    if (!target || !operation) return nullptr;
    return CallKeeping(target, [target, operation] { (target->*operation)(); });
}
}  // namespace engine
