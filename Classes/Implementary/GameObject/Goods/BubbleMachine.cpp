/*
 * Keeps a fixed set of bubble armatures as children of a widget and sends them up again and again.
 * Start gives each one a delayed BubbleEffect, whose last action calls BubbleEffect once more, so
 * a bubble circles until End stops its actions. TouchBubble only switches a bubble to its popping
 * animation; the movement listener then plays the sound and, after a rest, puts the bubble back
 * into the circle.
 */
#include "Implementary/GameObject/Goods/BubbleMachine.h"

#include "engine/action/Actions.h"
#include "engine/base/Bind.h"
#include "engine/base/Check.h"
#include "engine/base/Random.h"
#include "engine/graphics/Display.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using engine::Armature;
using engine::Vec2;

namespace {

constexpr EAniId kBubble = 220, kBubblePops = 221, kSpecialBubble = 222, kSpecialBubblePops = 223;
constexpr EAudioId kPopSound = 25;
constexpr char kBubbleBone[] = "paopao";
constexpr float kBetweenStarts = 0.7f;
constexpr float kSoundDelay = 0.3f, kPopDelay = 1, kRestDelay = 1.6f;
constexpr Vec2 kStartOffset{0, -250}, kOutOfSight{0, 2000};

int RandomBelow(int limit) {
    // A limit of 5 asks for 0 to 4. A limit of 0 gives 0 instead of the range 0 to -1; Sway gets
    // there when the room is narrower than 8 and its first width is cut to 0.
    return limit > 0 ? engine::Random::Between(0, limit - 1) : 0;
}

AnimationTools& Tools() {
    return *Common::SharedAnimationTools();
}

// Four turns to the side, each longer and possibly wider than the one before.
engine::Action* Sway(float duration, float room) {
    std::vector<engine::Action*> turns;
    for (int turn = 1; turn <= 4; ++turn) {
        // In a room 640 wide the first width is 80 and the way lies between -40 and 39; the fourth
        // is 320, for -160 to 159. The turns take 0.1, 0.2, 0.3 and 0.4 of the duration, together
        // the whole of it, so the sway ends with the rise.
        const int width = static_cast<int>(room * 0.5f * 0.25f * static_cast<float>(turn));
        const auto way = static_cast<float>(RandomBelow(width) - width / 2);
        turns.push_back(engine::Eased(engine::MoveBy(duration * 0.1f * static_cast<float>(turn), {way, 0}),
                                      engine::Ease::kSineInOut));
    }
    return engine::Sequence(turns);
}

}  // namespace

Armature* BubbleMachine::Bubble(int index) const {
    return node() ? engine::As<Armature>(node()->ChildByTag(index)) : nullptr;
}

void BubbleMachine::InitBubbleMachine(engine::Widget* widget, bool remember) {
    InitObj(widget, remember);
    for (int i = 0; i < bubble_count_ && widget; ++i) {
        Armature* bubble = Tools().AddAnimationAndPlay(kBubble, widget);
        if (!GAME_CHECK(bubble)) continue;
        bubble->SetPosition({});
        // The index is the tag by which Bubble finds this child again.
        bubble->SetTag(i);
        bubble->SetVisible(false);
        bubble->SetMovementReceiver(engine::Bind(this, &BubbleMachine::AnimationMovementEventListener));
    }
    SetVisible(false);
}

void BubbleMachine::Start() {
    SetVisible(true);
    // The five bubbles set out after 0, 0.7, 1.4, 2.1 and 2.8 seconds.
    for (int i = 0; i < bubble_count_; ++i)
        BubbleEffect(Bubble(i), kBetweenStarts * static_cast<float>(i));
}

void BubbleMachine::End() {
    SetVisible(false);
    for (int i = 0; i < bubble_count_; ++i) {
        Armature* bubble = Bubble(i);
        if (!bubble) continue;
        // This breaks the circle in which BubbleEffect starts itself again. The bubbles remain
        // children of the widget, ready for the next Start.
        bubble->StopAllActions();
        bubble->SetVisible(false);
        bubble->SetPosition({});
    }
}

void BubbleMachine::ReStart() {
    End();
    Start();
}

void BubbleMachine::BubbleEffect(Armature* bubble, float delay) {
    if (!bubble || !node()) return;
    const engine::Size room = engine::Display::Get().design_resolution(), size = node()->content_size();
    bubble->StopAllActions();
    bubble->SetVisible(true);
    // Transparent rather than hidden during the delay; the first call after it brings the bubble
    // into view.
    bubble->SetOpacity(0);
    bubble->SetPosition(Vec2{size.width / 2, size.height / 2} + kStartOffset);
    const float rise = room.height - node()->ToWorld().y - size.height * node()->anchor().y + 80;
    // A whole number from 5 to 9, drawn anew for each rise, so the bubbles drift apart in time.
    const auto duration = static_cast<float>(RandomBelow(5) + 5);
    const auto self = engine::Weak<BubbleMachine>(this);
    bubble->RunAction(engine::Sequence({
        engine::Delay(delay),
        engine::CallWithNode([](engine::Node* node) {
            node->SetOpacity(255);
            // One value in five makes a special bubble. Playing either animation also replaces a
            // popping one, so TouchBubble accepts the bubble again.
            Tools().PlayAnimation(engine::As<Armature>(node), RandomBelow(5) == 1 ? kSpecialBubble : kBubble);
        }),
        engine::Spawn({engine::Eased(engine::MoveBy(duration, {0, rise}), engine::Ease::kSineIn),
                       Sway(duration, room.width)}),
        engine::CallWithNode([self](engine::Node* node) {
            if (self) self->BubbleEffect(engine::As<Armature>(node), 0);
        }),
    }));
}

bool BubbleMachine::TouchBubble(Vec2 world) {
    for (int i = bubble_count_ - 1; i >= 0; --i) {
        Armature* bubble = Bubble(i);
        if (!bubble) continue;
        const engine::Bone* bone = bubble->bone(kBubbleBone);
        if (!GAME_CHECK(bone) || !bone->display()) continue;
        // A bubble that is popping already is passed over, so it can't count twice and one behind
        // it can still be hit.
        if (Tools().IsCurrentAnimation(bubble, kBubblePops) ||
            Tools().IsCurrentAnimation(bubble, kSpecialBubblePops))
            continue;
        const Vec2 origin = bone->display()->ToWorld();
        const engine::Size size = bone->display()->content_size();
        if (!engine::Rect{origin.x, origin.y, size.width, size.height}.Contains(world)) continue;
        // Has to be read before the popping animation takes the place of the current one.
        const bool special = Tools().IsCurrentAnimation(bubble, kSpecialBubble);
        Tools().PlayAnimation(bubble, special ? kSpecialBubblePops : kBubblePops);
        return special;
    }
    return false;
}

void BubbleMachine::AnimationMovementEventListener(Armature* bubble, Armature::MovementEvent type,
                                                   const std::string& movement) {
    const auto is = [&](EAniId id) {
        const Ani* ani = AniTbl::SharedAniTbl()->ani(id);
        return ani && ani->ani_name() == movement;
    };
    if (!is(kBubblePops) && !is(kSpecialBubblePops)) return;
    ActionCollection* actions = Common::SharedActionCollection();
    if (type == Armature::MovementEvent::kStart) {
        actions->DelayTimeFunc(ScreenManager::SharedSceneManager()->current_scene(), kSoundDelay,
                               engine::Call([] { Common::SharedAudio()->PlayEffect(kPopSound); }));
    } else if (type == Armature::MovementEvent::kComplete) {
        // The bubble is sent off again 1 second after the popping animation ends and shows itself
        // 1.6 seconds later, so 2.6 in all. Either object may be gone by then, hence the weak
        // pointers.
        actions->DelayTimeFunc(
            node(), kPopDelay,
            engine::Call([self = engine::Weak<BubbleMachine>(this), popped = engine::Weak<Armature>(bubble)] {
                if (!self || !popped) return;
                popped->SetPosition(kOutOfSight);
                self->BubbleEffect(popped, kRestDelay);
            }));
    }
}
