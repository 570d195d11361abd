#include <gtest/gtest.h>

#include "engine/scene/DrawNode.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

TEST(Drawing, First) {
    HeadlessStage stage;
    auto* shape = DrawNode::Create();
    const Vec2 points[] = {{0, 0}, {100, 0}, {100, 50}, {0, 50}};
    shape->AddPolygon(points, {1, 0, 0, 1}, 0, {});
    shape->SetPosition({100, 200});
    stage.root()->AddChild(shape);
    EXPECT_EQ(stage.Pixel({110, 240}), Color4(255, 0, 0));
    EXPECT_EQ(stage.Pixel({110, 255}), Color4(0, 0, 0));
}
