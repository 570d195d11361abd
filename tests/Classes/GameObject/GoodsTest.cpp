/*
 * Puts toys on a headless stage, touches them and checks where they go, which one is current and
 * how a circling finger is read. The fixture's helper hands each test a toy that is already
 * active. Tests then send touches by hand, let time pass with Run, and clear their toys at the
 * end.
 */
#include "engine/graphics/Display.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/Goods/Ball.h"
#include "Implementary/GameObject/Goods/GoodCollection.h"
#include "Implementary/GameObject/Goods/WindUpMouse.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/Classes/GameObject/Doll.h"

using namespace engine;

namespace {

// Toys have no rows: they play no animations, and each step goes on at once.
class GoodsTest : public DollTest {
protected:
    GoodsTest() { stage.ExpectFailedCheck("function:good"); }

    template <class T>
    Retained<T> AddToy(Vec2 place) {
        Retained<T> toy = Make<T>();
        toy->InitGood(0, AddDoll(place), nullptr, true);
        Run(0.02f);
        toy->GoActive();
        Run(0.02f);
        return toy;
    }
};

TEST_F(GoodsTest, TheBallStaysInTheRoomFollowsTheFingerAndFliesAgain) {
    stage.ExpectFailedCheck("function:MakePicture");
    const Retained<Ball> ball = AddToy<Ball>({300, 700});
    // The second flight starts from GoInitialPos and OnRelease, so it shows that the ball can be
    // used again.
    for (int flight = 1; flight <= 2; ++flight) {
        ball->UserTouchBegin(0, {300, 700});
        EXPECT_TRUE(ball->IsOnHit());
        Run(0.5f);
        EXPECT_LT(ball->node()->position().y, 680) << "flight " << flight;
        Run(15);  // long enough to come to rest
        const Vec2 rest = ball->node()->position();
        // The room reaches from 0 to 640 across and from 240 to 960 in height.
        EXPECT_TRUE((Rect{0, 240, 640, 720}.Contains(rest))) << rest.x << ", " << rest.y;

        ball->UserTouchBegin(0, rest);
        ball->UserTouchMove(0, {320, 600});
        Run(3);
        EXPECT_LT(ball->node()->position().distance({320, 600}), 60);
        ball->UserTouchEnd(0, {320, 600});
        Run(3);
        EXPECT_LT(ball->node()->position().y, 400);

        ball->GoInitialPos();
        ball->OnRelease();
        Run(0.1f);
        EXPECT_TRUE(ball->IsOnActive());
        EXPECT_EQ(ball->node()->position(), (Vec2{300, 700}));
    }
    ball->Clear();
    Run(0.1f);
}

TEST_F(GoodsTest, ATouchReleasesTheToyBefore) {
    const Retained<GameGood> first = AddToy<GameGood>({100, 100}), second = AddToy<GameGood>({400, 400});
    first->UserTouchBegin(0, {});
    EXPECT_EQ(RuntimeInfo::SharedGoodCollection()->current_game_good(), first);
    // Takes the first toy out of its active state, so that being active again below must come from
    // the touch on the second.
    first->OnHit();
    second->UserTouchBegin(0, {});
    EXPECT_TRUE(first->IsOnActive());
    EXPECT_EQ(RuntimeInfo::SharedGoodCollection()->current_game_good(), second);
    for (GameGood* toy : {first.get(), second.get()})
        toy->Clear();
}

TEST_F(GoodsTest, TheMouseIsWoundClockwise) {
    const Retained<WindUpMouse> mouse = AddToy<WindUpMouse>({300, 300});
    const Retained<ImageBox> key = ImageBox::Create();
    key->SetContentSize({100, 100});
    key->SetPosition({200, 200});
    stage.root()->AddChild(key);
    mouse->AddMouseTouchListener(key);

    // Each point is 30 off the key's position both ways. With y pointing up they run upper right,
    // lower right, lower left, upper left, numbered 1 to 4.
    const Vec2 quarters[] = {{230, 230}, {230, 170}, {170, 170}, {170, 230}};
    WindUpMouse::EInputQuad quad = WindUpMouse::kNoQuad;
    for (int i = 0; i < 4; ++i) {
        mouse->GetQuad(quad, quarters[i]);
        EXPECT_EQ(quad, i + 1);
    }
    // A point off the key leaves quad as it was, so 4 from the loop remains.
    mouse->GetQuad(quad, {400, 400});
    EXPECT_EQ(quad, WindUpMouse::kUpperLeft);
    EXPECT_FALSE(mouse->CheckQuad(quarters[0]));  // no finger is down
    mouse->Clear();
}

}  // namespace
