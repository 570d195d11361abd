/*
 * Tests the stroke recognizer alone and then the touch layer that names strokes and clicks. Sample
 * shapes are redrawn in other sizes and places and must still be given their own kind. For the
 * layer, touches sent through the stage turn into clicks or gestures, which an Owner object
 * records in order.
 */
#include <gmock/gmock.h>

#include <random>

#include "engine/scene/ParticleSystem.h"
#include "Shared/Services/Gesture/CTouchManager.h"
#include "Shared/Services/Gesture/SampleGestures.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;
using namespace FingerRecognizer;
using testing::ElementsAre;

namespace {

// The shape in another size and place, from fewer points, each up to so many percent of its size astray.
Path2D Redraw(const Path2D& shape, std::mt19937& random, double shake) {
    // Picks one of 1001 even steps from low to high, both included. The caller's seed is fixed, so
    // a failing stroke comes back on the next run.
    const auto between = [&](double low, double high) {
        return low + (high - low) * (random() % 1001) / 1000;
    };
    const Rectangle box = GeometricRecognizer::boundingBox(shape);
    // A shape 200 by 100 drawn at size 400 is zoomed by 2, and a shake of 2 percent moves its
    // points by up to 8 on each axis.
    const double size = between(80, 600), zoom = size / std::max(box.width, box.height),
                 astray = size * shake / 100;
    const Point2D place{between(0, 300), between(0, 300)};
    const Path2D even = GeometricRecognizer::resample(shape);
    Path2D stroke;
    // Moves on by 2 to 5 points at a time, so the stroke has uneven gaps, as if the finger's speed
    // changed.
    for (size_t i = 0; i < even.size(); i += 2 + random() % 4)
        stroke.push_back({place.x + even[i].x * zoom + between(-astray, astray),
                          place.y + even[i].y * zoom + between(-astray, astray)});
    return stroke;
}

class Owner : public Ref {
public:
    void OnClick(int kind, Vec2 point) {
        heard.push_back(kind);
        last_point = point;
    }
    void OnGesture(int kind) { heard.push_back(kind); }

    std::vector<int> heard;
    Vec2 last_point;
};

class GestureLayer : public testing::Test {
protected:
    GestureLayer() { stage.root()->AddChild(layer); }
    void Press(float seconds) {
        stage.Touch(TouchPhase::kBegan, {100, 900});
        stage.Run(seconds);
        stage.Touch(TouchPhase::kEnded, {100, 900});
        stage.Step();
    }

    HeadlessStage stage;
    Retained<Owner> owner = Make<Owner>();
    Retained<CTouchManager> layer = CTouchManager::create(owner.get(), &Owner::OnClick, &Owner::OnGesture);
};

}  // namespace

// Each axis is stretched on its own: a level or upright line that shakes becomes a zigzag, and is left out.
TEST(GeometricRecognizer, KnowsEveryShapeInAnySizePlaceAndSpeedAndFromAShakyHand) {
    GeometricRecognizer recognizer;
    recognizer.loadTemplates();
    std::mt19937 random(1);
    for (const auto& [kind, points] : SampleGestures::all()) {
        SCOPED_TRACE(kind);
        EXPECT_EQ(recognizer.recognize(points()).kind, kind);
        EXPECT_NEAR(recognizer.recognize(points()).score, 1, 1e-9);
        // Relies on the straight lines having the lowest kinds, up to this one.
        const bool is_straight = kind <= INPUT_LINE_RIGHT_TO_LEFT;
        for (int round = 0; round < 20; ++round)
            EXPECT_EQ(recognizer.recognize(Redraw(points(), random, is_straight ? 0 : 2)).kind, kind);
    }
}

TEST(GeometricRecognizer, StandsStrokesWithoutLengthAndFindsATurnedShapeWhenAsked) {
    GeometricRecognizer recognizer;
    EXPECT_EQ(recognizer.recognize({{1, 1}}).kind, INPUT_NONE);
    recognizer.setRotationInvariance(true);
    recognizer.addTemplate(INPUT_STAR, SampleGestures::getGestureStar());
    recognizer.addTemplate(INPUT_W, SampleGestures::getGestureW());
    EXPECT_EQ(recognizer.recognize({}).kind, INPUT_NONE);
    // Three equal points have no length to scale by, yet some kind must come out of them, unlike
    // the empty stroke above.
    EXPECT_NE(recognizer.recognize({{5, 5}, {5, 5}, {5, 5}}).kind, INPUT_NONE);
    const RecognitionResult turned =
        recognizer.recognize(GeometricRecognizer::rotateBy(SampleGestures::getGestureW(), 2));
    EXPECT_EQ(turned.kind, INPUT_W);
    EXPECT_GT(turned.score, 0.98);
}

TEST_F(GestureLayer, TellsClickDoubleClickAndLongPressApart) {
    Press(0.1f);
    EXPECT_THAT(owner->heard, ElementsAre());
    stage.Run(0.3f);
    Press(0.05f);
    Press(0.05f);
    stage.Run(0.3f);
    // Held for 0.25 seconds, this press is told as a click straight after release. The press of
    // 0.1 seconds at the start was still silent at that point, as a second one could have
    // followed.
    Press(0.25f);
    EXPECT_THAT(owner->heard, ElementsAre(INPUT_CLICK, INPUT_DOUBLE_CLICK, INPUT_CLICK));
    // The touch at y = 900 arrives as 960 - 900 = 60, since the owner gets points measured from
    // the opposite edge.
    EXPECT_EQ(owner->last_point, (Vec2{100, 60}));

    Press(0.1f);
    owner = nullptr;
    stage.Run(0.3f);  // the click finds nobody
}

TEST_F(GestureLayer, AStrokeLeavesItsTrailAndIsNamed) {
    const Node* effect = layer->children().front();
    stage.Touch(TouchPhase::kBegan, {100, 800});
    Vec2 finger;
    for (const Point2D& point : SampleGestures::getGestureTriangle()) {
        // Sample points count y from the opposite edge too, so it is turned over here or the
        // triangle would be drawn upside down. The variable lives outside the loop because the
        // touch has to end where it last moved.
        finger = {static_cast<float>(point.x), static_cast<float>(960 - point.y)};
        stage.Touch(TouchPhase::kMoved, finger);
        stage.Step();
    }
    ASSERT_EQ(effect->children().size(), 1u);
    EXPECT_GT(As<ParticleSystem>(effect->children().front())->alive(), 0u);
    EXPECT_EQ(effect->position(), finger);
    stage.Touch(TouchPhase::kEnded, finger);
    stage.Step();
    EXPECT_THAT(owner->heard, ElementsAre(INPUT_TRIANGLE));
    EXPECT_TRUE(effect->children().empty());
}
