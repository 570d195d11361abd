#include <algorithm>
#include <cmath>
#include <iterator>
#include <optional>

#include "engine/graphics/Display.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/TutorTarget.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

// The steps of the forced tutorials: what each says, and how large its hole is.
namespace {

// How a target becomes a rectangle in world space.
enum Rule {
    kArea,    // of a role or a prop
    kBox,     // the node's box
    kCenter,  // its size times the value, round its anchor point
    kMiddle,  // its size times the value, round the middle of its box
    kSquare,  // a square with sides of the value, round that middle
    kOrigin,  // the same round its lower left corner
};

struct Step {
    ETutorStepIndex index;
    ETutorId tutor;
    EStringId tip;  // 0 for none
    ETipsDirection direction;
    Rule rule;
    float value = 0;  // a factor or a length, by the rule
    Vec2 offset = {};
};

constexpr Step kSteps[] = {
    // Dressing the player
    {kStepPlayer, kTutorOwnDress, 5000, 2, kArea},
    {kStepDressCell, kTutorOwnDress, 5001, 2, kArea},
    {kStepDress, kTutorOwnDress, 5002, 2, kBox},
    {kStepOwnDressOk, kTutorOwnDress, 5003, 4, kCenter, 1.4f},
    // The first customer
    {kStepGuest, kTutorCustomer, 5004, 2, kArea},
    {kStepAccept, kTutorCustomer, 5005, 2, kCenter, 1.4f},
    {kStepGuestTips, kTutorCustomer, 5006, 2, kBox},
    {kStepGuestWish, kTutorCustomer, 5007, 2, kMiddle, 0.5f},
    {kStepGuestCell, kTutorCustomer, 5008, 2, kArea},
    {kStepGuestThemes, kTutorCustomer, 5009, 2, kBox},
    {kStepGuestTheme, kTutorCustomer, 5010, 2, kBox},
    {kStepGuestCloth, kTutorCustomer, 5011, 2, kBox},
    {kStepGuestOk, kTutorCustomer, 5012, 4, kCenter, 1.4f},
    // The player's panel and the first course
    {kStepPlayerIcon, kTutorTraining, 5013, 1, kBox},
    {kStepSchool, kTutorTraining, 5014, 2, kSquare, 150, {0, -20}},
    {kStepCourseBoard, kTutorTraining, 5015, 2, kOrigin, 380, {0, -80}},
    {kStepCourseStart, kTutorTraining, 5016, 2, kCenter, 1.4f},
    // A decoration and the shop's grade
    {kStepDecorations, kTutorDecoration, 5017, 5, kBox},
    {kStepDecoration, kTutorDecoration, 5018, 2, kBox},
    {kStepDecorationYes, kTutorDecoration, 0, 2, kBox},
    {kStepShopInfo, kTutorDecoration, 5019, 4, kBox},
    {kStepShopSign, kTutorDecoration, 5020, 1, kBox, 0, {0, -40}},
    // Daily tasks
    {kStepDayWork, kTutorDayWork, 5021, 2, kCenter, 1.4f},
    // Achievements
    {kStepAchievements, kTutorAchievement, 5022, 2, kCenter, 1.4f},
    // The day's turnover
    {kStepTurnover, kTutorTurnover, 5023, 1, kCenter, 1.5f},
    {kStepTurnoverBar, kTutorTurnover, 5024, 1, kCenter, 4},
    {kStepTurnoverChest, kTutorTurnover, 5025, 1, kSquare, 120},
    {kStepTurnoverMenu, kTutorTurnover, 5026, 1, kSquare, 300, {0, 180}},
    // The clothes shop
    {kStepLeaveRoom, kTutorShopping, 5027, 1, kCenter, 1.4f},
    {kStepShopHouse, kTutorShopping, 5028, 2, kBox},
    {kStepShelf, kTutorShopping, 5029, 2, kCenter, 1.4f},
    {kStepHairCell, kTutorShopping, 5030, 1, kCenter, 1.4f},
    {kStepHair, kTutorShopping, 5031, 1, kBox},
    {kStepBuy, kTutorShopping, 5032, 2, kBox},
    {kStepBuyYes, kTutorShopping, 0, 1, kBox},
    {kStepLeaveShelf, kTutorShopping, 5033, 1, kCenter, 1.4f},
    {kStepLeaveShop, kTutorShopping, 5034, 1, kCenter, 1.4f},
    // The level map and the first level
    {kStepLevelHouse, kTutorLevel, 5036, 1, kBox, 0, {15, 35}},
    {kStepName, kTutorLevel, 5037, 1, kCenter, 1},
    {kStepLevel, kTutorLevel, 5038, 1, kBox},
    {kStepGo, kTutorLevel, 5039, 1, kCenter, 1},
    {kStepLevelTips, kTutorLevel, 5040, 2, kBox},
    {kStepLevelWish, kTutorLevel, 5041, 2, kMiddle, 0.5f},
    {kStepLevelCell, kTutorLevel, 5042, 2, kArea},
    {kStepLevelThemes, kTutorLevel, 5043, 2, kBox},
    {kStepLevelTheme, kTutorLevel, 5044, 2, kBox},
    {kStepLevelCloth, kTutorLevel, 5045, 2, kBox},
    {kStepLevelOk, kTutorLevel, 5046, 4, kCenter, 1.4f},
};

constexpr float kSmallestHole = 1;

Rect Around(Vec2 center, Size size) {
    return {center.x - size.width / 2, center.y - size.height / 2, size.width, size.height};
}

// The node's own scale counts only while it rests, since many a target is still popping up.
Size SizeInWorld(const Node* node) {
    const Node* scaled = node->running_actions() > 0 ? node->parent() : node;
    const Affine world = scaled ? scaled->WorldTransform() : Affine();
    const Size size = node->content_size();
    return {size.width * std::hypot(world.a, world.b), size.height * std::hypot(world.c, world.d)};
}

Rect WorldRect(const Step& step, const TutorTarget& target) {
    const Node* node = target.node;
    const Size size = SizeInWorld(node), scaled = size * step.value;
    const Vec2 middle = node->ToWorld({node->content_size().width / 2, node->content_size().height / 2});
    switch (step.rule) {
        case kArea:
            return target.object->GetObjAreaInWorld();
        case kBox:
            return Around(middle, size);
        case kCenter:
            return Around(node->AnchorToWorld(), scaled);
        case kMiddle:
            return Around(middle, scaled);
        case kSquare:
            return Around(middle, {step.value, step.value});
        case kOrigin:
            return Around(node->ToWorld(), {step.value, step.value});
    }
    return {};
}

Rect HoleOf(const Step& step, const TutorTarget& target) {
    const Rect rect = WorldRect(step, target);
    const float side = std::max(rect.width, rect.height);
    return Around(rect.center() + step.offset, {side, side});
}

// The hand points at the hole's middle, and nothing but a touch in the hole ends the step.
bool CanBeTouched(const Rect& hole) {
    const Vec2 origin = Display::Get().visible_origin();
    const Size size = Display::Get().visible_size();
    return hole.width >= kSmallestHole &&
           Rect{origin.x, origin.y, size.width, size.height}.Contains(hole.center());
}

std::optional<Rect> FindHole(const Step& step) {
    const TutorTarget target = FindTutorTarget(step.index);
    if (!GAME_CHECK(target.node) || !target.node->on_stage()) return {};
    const Rect hole = HoleOf(step, target);
    if (!GAME_CHECK(CanBeTouched(hole), "the target of a tutorial step is out of reach")) return {};
    return hole;
}

}  // namespace

bool ScreenManager::HandleTutor(ETutorId tutor, ETutorStepIndex index, Callback callback) {
    auto* overlay = RequiredView<TutorView>(kViewTutor);
    if (!overlay) return false;
    const Step* step = std::ranges::find(kSteps, index, &Step::index);
    const auto hole = step != std::end(kSteps) && step->tutor == tutor ? FindHole(*step) : std::nullopt;
    if (!hole) {
        overlay->EndForceTips();
        return false;
    }
    overlay->StartForceTips(*hole, 0, step->direction, step->tip,
                            [overlay = Weak<TutorView>(overlay), callback = std::move(callback)] {
                                if (overlay) overlay->EndForceTips();
                                if (callback) callback();
                            });
    return true;
}
