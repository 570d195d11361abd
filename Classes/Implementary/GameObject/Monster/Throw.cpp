/*
 * Moves a model part through the air to a prop and then settles where it belongs. ThrowAt runs the
 * flight and calls back on arrival; LandOn lifts the node out of its parent while the prop handles
 * the hit, then puts it back unless the prop has taken it.
 */
#include "Implementary/GameObject/Monster/Throw.h"

#include "engine/action/Actions.h"
#include "Implementary/GameObject/DetachedNode.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Prop/GameProp.h"

namespace {

constexpr engine::Vec2 kAboveProp{0, 200};
constexpr float kThrowTime = 0.25f, kSinkTime = 0.3f;

}  // namespace

void ThrowAt(GameMonster& part, GameProp& prop, std::function<void(GameProp&)> arrived) {
    part.set_touchable(false);
    // A part at (100, 100) and a prop at (300, 50) give a way of (200, 150).
    const engine::Vec2 way = prop.GetWorldPosAR() + kAboveProp - part.GetWorldPos();
    const auto arrive = [prop = engine::Weak<GameProp>(&prop), arrived = std::move(arrived)] {
        if (prop) arrived(*prop);
    };
    part.RunAction(engine::Sequence({
        engine::Spawn({engine::Eased(engine::MoveBy(kThrowTime, {way.x, 0}), engine::Ease::kExponentialIn),
                       engine::MoveBy(kThrowTime, {0, way.y})}),
        engine::CallKeeping(&part, arrive),
    }));
}

void LandOn(GameMonster& part, GameProp& prop) {
    engine::Node* node = part.node();
    const engine::Weak<engine::Node> parent = node ? node->parent() : nullptr;
    const engine::Vec2 world = part.GetWorldPosAR();
    DetachedNode in_the_air;
    if (!in_the_air.Take(node)) return;
    node->SetPosition(world);
    // The prop may give the node a new parent here, which is what the branches below test.
    prop.OnHit(&part);
    if (!node->parent()) {
        in_the_air.PutInto(parent);
        part.GoPosForWorld(world);
    } else if (node->parent() == prop.node()) {
        node->RunAction(engine::MoveTo(kSinkTime, {}));
    }
}
