/*
 * Places the two trainers and moves them as the player chooses. One set of numbers serves both,
 * with x negated for the left one, and each glide aims at an offset from the first position and
 * scale, so repeated choices don't add up.
 */
#include "Implementary/GameObject/Role/GameTrainer.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"

namespace {

constexpr float kScale = 0.35f, kGrowth = 0.14f;
constexpr float kGlideTime = 0.5f;
// The ways of the right one; the left one mirrors them.
constexpr engine::Vec2 kForward{-40, -120}, kAside{50, 0};

engine::Vec2 Mirrored(engine::Vec2 way, bool mirrored) {
    return {mirrored ? -way.x : way.x, way.y};
}

}  // namespace

void GameTrainer::InitLeftTrainer(engine::Node* parent) {
    Build(parent, true);
}

void GameTrainer::InitRightTrainer(engine::Node* parent) {
    Build(parent, false);
}

void GameTrainer::Build(engine::Node* parent, bool mirrored) {
    engine::SkeletonNode* skeleton = CreateSpineAniForRole(kRoleTypeTrainer, parent, false);
    if (!GAME_CHECK(skeleton)) return;
    // The scale is set before InitTrainer() binds the skeleton again, so that the mirrored scale
    // is the one Glide() starts from.
    GoScale(Mirrored({kScale, kScale}, mirrored));
    InitTrainer(skeleton);
}

void GameTrainer::OnInitiation() {
    Active();
    RoleOnIdleWithExpression();
}

void GameTrainer::OnSelect(bool left) {
    RoleOnPose();
    // The growth is mirrored too: the left one goes from -0.35 to -0.49, where an unmirrored 0.14
    // would shrink her to -0.21.
    Glide(Mirrored(kForward, left), Mirrored({kGrowth, kGrowth}, left), {});
}

void GameTrainer::OnUnselect(bool left) {
    RoleOnIdleWithExpression();
    Glide(Mirrored(kAside, left), {}, {});
}

void GameTrainer::OnCheck(bool first, Callback done) {
    first ? RoleOnSpacial1() : RoleOnSpacial2();
    Glide({}, {}, std::move(done));
}

void GameTrainer::OnResult(bool good, Callback done) {
    good ? RoleOnHappy(std::move(done)) : RoleOnUnhappy(std::move(done));
}

// Both are counted from where and how she stood at first.
void GameTrainer::Glide(engine::Vec2 way, engine::Vec2 growth, Callback done) {
    if (!node()) return;
    const engine::Vec2 scale = initial_scale() + growth;
    // Stopping a glide under way also drops its callback, which then never comes.
    node()->StopAllActions();
    node()->RunAction(engine::Sequence({
        engine::Spawn(
            {engine::MoveTo(kGlideTime, initial_pos() + way), engine::ScaleTo(kGlideTime, scale.x, scale.y)}),
        engine::Call(std::move(done)),
    }));
}
