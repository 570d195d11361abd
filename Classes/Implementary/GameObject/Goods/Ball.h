#pragma once
#include <box2d/box2d.h>

#include <memory>

#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/Goods/GameGood.h"

// Falls and bounces about the room when it is touched, and can be dragged on the way.
class Ball : public GameGood, public b2ContactListener {
public:
    static Ball* Create() { return engine::MakeAutoreleased<Ball>(); }

    void InitPhysicsBody();  // at the toy's place
    void FallDown();
    void Tick(float dt);

    // A flight may be ended after some seconds.
    void RunDurationAction();
    void CancelDurationAction();
    void CompleteDuration();

    // Shown where the toy stood; a touch on it calls the ball back.
    engine::ImageBox* img_ball() const { return img_ball_; }
    void show_img_ball();
    void hide_img_ball();

    void Clear() override;
    bool OnTouchMoment() override;
    bool OnReleaseMoment() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override {
        return UserTouchEnd(touch_id, location);
    }
    void state_active_enter(BaseState* state) override;
    void BeginContact(b2Contact* contact) override;  // inside a step: nothing may be made or destroyed

private:
    void MakeRoom();
    void MakeBall();
    void MakePicture();
    b2Vec2 NodePlace() const;  // metres
    void DropJoint();
    void StopTick();

    bool duration_done_ = false;
    engine::Weak<engine::ImageBox> img_ball_;  // kept by the toy's parent
    std::unique_ptr<b2World> world_;           // from the first flight on; owns what follows
    b2Body *ball_ = nullptr, *ground_ = nullptr, *floor_ = nullptr;
    b2MouseJoint* drag_ = nullptr;  // while a finger drags the ball
};
