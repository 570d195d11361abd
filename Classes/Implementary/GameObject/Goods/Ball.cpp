/*
 * Simulates a toy's flight about the room in a Box2D world of its own. A touch runs OnTouchMoment,
 * which goes through FallDown: it asks for the hit, puts the body at the node's place and pushes
 * it. From then on Tick steps the world and copies the body's place and turn to the node. Release
 * leads back to the active state, where the body is switched off and the ticking stops. World and
 * bodies are kept from one flight to the next and go in Clear.
 */
#include "Implementary/GameObject/Goods/Ball.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "engine/graphics/Display.h"
#include "engine/scene/Scheduler.h"
#include "Implementary/Data/Static/StaticGoodTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"

namespace {

constexpr char kTick[] = "tick";
constexpr int32_t kDurationTag = 9637385;
constexpr float kDuration = 8;

// Everything below is in metres.
constexpr float kPointsAMetre = 32;
// These set the inner faces of the boxes. The floor box is centred at 0 with a half height of 7.5,
// so its top is level with the floor edge; the left box is centred at -6.25 and ends at 0; the
// ceiling box begins at 42.6875 - 7.5 = 35.1875 metres, which is 1126 points.
constexpr float kFloor = 7.5f, kWall = 6.25f, kCeiling = 42.6875f;
constexpr float kRadius = 1.5625f;
const b2Vec2 kGravity(0, -10), kPush(-30, -100);

b2Vec2 ToMetres(engine::Vec2 world) {
    return {world.x / kPointsAMetre, world.y / kPointsAMetre};
}

}  // namespace

b2Vec2 Ball::NodePlace() const {
    return ToMetres(GetWorldPos());
}

// Edges all round, and thick boxes behind them for what is too fast.
void Ball::MakeRoom() {
    world_ = std::make_unique<b2World>(kGravity);
    world_->SetContactListener(this);
    const engine::Size room = engine::Display::Get().design_resolution();
    const float width = room.width / kPointsAMetre, height = room.height / kPointsAMetre;

    b2BodyDef place;
    // Stays at the origin, so the points of the edges are world points. It is also the fixed end
    // of the joint that drags the ball.
    ground_ = world_->CreateBody(&place);
    const b2Vec2 edges[][2] = {{{0, kFloor}, {width, kFloor}},
                               {{0, height}, {width, height}},
                               {{0, height}, {0, kFloor}},
                               {{width, height}, {width, kFloor}}};
    for (const auto& edge : edges) {
        b2EdgeShape shape;
        shape.SetTwoSided(edge[0], edge[1]);
        ground_->CreateFixture(&shape, 0);
    }

    const struct {
        b2Vec2 center;
        float half_width, half_height;
    } boxes[] = {{{0, 0}, width, kFloor},
                 {{-kWall, 0}, kWall, height},
                 {{width + kWall, 0}, kWall, height},
                 {{0, kCeiling}, width, kFloor}};
    for (const auto& box : boxes) {
        place.position = box.center;
        b2Body* body = world_->CreateBody(&place);
        if (!floor_) floor_ = body;
        b2PolygonShape shape;
        shape.SetAsBox(box.half_width, box.half_height);
        body->CreateFixture(&shape, 0);
    }
}

void Ball::MakeBall() {
    b2BodyDef place;
    place.type = b2_dynamicBody;
    place.position = NodePlace();
    ball_ = world_->CreateBody(&place);
    b2CircleShape circle;
    circle.m_radius = kRadius;
    b2FixtureDef fixture;
    fixture.shape = &circle;
    fixture.density = 1;
    fixture.friction = 0.2f;
    fixture.restitution = 0.5f;
    ball_->CreateFixture(&fixture);
}

void Ball::InitPhysicsBody() {
    if (world_) {
        ball_->SetEnabled(true);
        ball_->SetTransform(NodePlace(), 0);
        ball_->SetAwake(true);  // it may have come to rest in its last flight
    } else {
        MakeRoom();
        MakeBall();
    }
    engine::Scheduler::Get().Schedule(this, kTick, [this](float dt) { Tick(dt); });
}

void Ball::FallDown() {
    OnHit();
    InitPhysicsBody();
    // The circle weighs pi x 1.5625 x 1.5625 x 1, about 7.67, so the push changes its speed by
    // about -3.9 sideways and -13 downwards. With false a sleeping body is not woken and ignores
    // the push, so InitPhysicsBody has to come first.
    ball_->ApplyLinearImpulse(kPush, ball_->GetWorldCenter(), false);
}

void Ball::Tick(float dt) {
    if (!world_) return;
    world_->Step(dt, 8, 1);
    if (!node() || !node()->parent()) return;
    const b2Vec2 place = ball_->GetPosition();
    GoPos(node()->parent()->ToLocal({place.x * kPointsAMetre, place.y * kPointsAMetre}));
    // From radians to degrees with the sign turned: 1.5708 gives about -90.
    node()->SetRotation(-ball_->GetAngle() * 57.29578f);
}

void Ball::StopTick() {
    engine::Scheduler::Get().Unschedule(this, kTick);
}

void Ball::BeginContact(b2Contact* contact) {
    if (contact->GetFixtureA()->GetBody() == ball_ || contact->GetFixtureB()->GetBody() == ball_)
        PlaySound(kGoodSoundHit);
}

bool Ball::OnTouchMoment() {
    if (!GameGood::OnTouchMoment()) return false;
    FallDown();
    duration_done_ = false;
    if (!img_ball_) MakePicture();
    show_img_ball();
    return true;
}

void Ball::MakePicture() {
    const StaticShopItem* item =
        static_good() ? StaticShopTbl::SharedStaticShopTbl()->static_shop_item(static_good()->shop_item_id())
                      : nullptr;
    const StaticRes* icon = item ? item->icon_static_res() : nullptr;
    if (!GAME_CHECK(icon) || !node() || !node()->parent()) return;
    auto* picture =
        engine::ImageBox::Create(icon->res_file(), static_cast<engine::PictureKind>(icon->res_type()));
    if (!GAME_CHECK(picture)) return;
    node()->parent()->AddChild(picture, node()->z());
    picture->SetPosition(initial_pos());
    picture->SetScale(0.8f);
    // The parent keeps the picture, so it can outlast the ball; the weak pointer turns such a late
    // touch into nothing.
    picture->SetTouchListener([self = engine::Weak<Ball>(this)](engine::Widget&, engine::TouchPhase phase) {
        if (!self || phase != engine::TouchPhase::kBegan) return;
        self->GoInitialPos();
        self->OnRelease();
    });
    img_ball_ = picture;
}

void Ball::show_img_ball() {
    if (img_ball_) img_ball_->SetVisible(true);
}

void Ball::hide_img_ball() {
    if (img_ball_) img_ball_->SetVisible(false);
}

bool Ball::OnReleaseMoment() {
    hide_img_ball();
    return GameGood::OnReleaseMoment();
}

bool Ball::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (CheckGoodLock()) return false;
    if (!IsOnHit()) {
        StopAll();
        GameGood::UserTouchBegin(touch_id, location);
        return true;
    }
    // In flight a touch takes hold of the ball with a joint; while that exists, a second finger is
    // refused.
    if (!ball_ || drag_) return false;
    b2MouseJointDef drag;
    drag.bodyA = ground_;
    drag.bodyB = ball_;
    drag.target = ToMetres(location);
    // 1000 times the mass is 100 times the ball's weight under a gravity of 10. The next call
    // turns 5 Hz and a damping ratio of 0.7 into spring values for this mass.
    drag.maxForce = 1000 * ball_->GetMass();
    b2LinearStiffness(drag.stiffness, drag.damping, 5, 0.7f, ground_, ball_);
    drag_ = static_cast<b2MouseJoint*>(world_->CreateJoint(&drag));
    ball_->SetAwake(true);
    return false;
}

bool Ball::UserTouchMove(int, engine::Vec2 location) {
    if (drag_) drag_->SetTarget(ToMetres(location));
    return !IsOnHit();
}

bool Ball::UserTouchEnd(int, engine::Vec2) {
    DropJoint();
    return !IsOnHit();
}

void Ball::DropJoint() {
    if (drag_) world_->DestroyJoint(std::exchange(drag_, nullptr));
}

void Ball::state_active_enter(BaseState* state) {
    GameGood::state_active_enter(state);
    if (ball_) {
        ball_->SetEnabled(false);
        ball_->SetTransform(NodePlace(), 0);
    }
    StopTick();
}

void Ball::RunDurationAction() {
    // A wait that is still running is dropped first, so a second call starts the 8 seconds afresh
    // instead of leaving two waits.
    CancelDurationAction();
    engine::Action* wait =
        engine::Sequence({engine::Delay(kDuration), engine::Call(this, &Ball::CompleteDuration)});
    wait->SetTag(kDurationTag);
    RunAction(wait);
}

void Ball::CancelDurationAction() {
    if (node()) node()->StopActionByTag(kDurationTag);
}

void Ball::CompleteDuration() {
    // Set at the end of this method and cleared by the next touch, so a second call in between
    // does not release the toy again.
    if (duration_done_) return;
    GoInitialPos();
    OnRelease();
    duration_done_ = true;
}

void Ball::Clear() {
    GameGood::Clear();
    // The joint has to go while its world still exists. The bodies belong to the world, so their
    // pointers are cleared along with it.
    DropJoint();
    ball_ = ground_ = floor_ = nullptr;
    world_ = nullptr;
    StopTick();
    if (img_ball_) img_ball_->RemoveFromParent();
    img_ball_ = nullptr;
}
