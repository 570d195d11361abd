/*
 * Checks how a 640 by 960 layout is fitted to other screens: first the design resolution chosen
 * for a frame, then the places and scales of nodes. Both tests change the one shared Display, and
 * the first sets it back to the editor's size when done.
 */
#include "Shared/Services/FitResolution.h"

#include <gtest/gtest.h>

#include "engine/graphics/Display.h"
#include "engine/scene/Node.h"

using engine::Display;

TEST(FitResolution, KeepsOneSideOfTheEditorAndFollowsTheFrameOnTheOther) {
    // A frame narrower than 2:3 keeps the width: 1080 by 1920 gives a height of 640 * 1920 / 1080
    // = 1137.78. A wider one keeps the height: 1536 by 2048 gives a width of 960 * 1536 / 2048 =
    // 720.
    const struct {
        engine::Size frame, design;
    } cases[] = {
        {{1080, 1920}, {640, 1137.7778f}},
        {{1536, 2048}, {720, 960}},
        {{1280, 1920}, {640, 960}},
        {{2048, 1536}, {1280, 960}},
    };
    FitResolution& fit = *FitResolution::SharedFitResolution();
    for (const auto& [frame, design] : cases) {
        Display::Get().SetFrameSize(frame);
        fit.InitResolutionInfo();
        EXPECT_FLOAT_EQ(Display::Get().design_resolution().width, design.width) << frame.width;
        EXPECT_FLOAT_EQ(Display::Get().design_resolution().height, design.height) << frame.width;
        EXPECT_FLOAT_EQ(fit.GetResolutionScale().y, design.height / 960) << frame.width;
        EXPECT_EQ(Display::Get().viewport(), (engine::Rect{0, 0, frame.width, frame.height})) << frame.width;
    }
    Display::Get().SetFrameSize({640, 960});
    fit.InitResolutionInfo();
}

TEST(FitResolution, NodesKeepTheirDistanceFromCentreOrEdge) {
    Display::Get().SetDesignResolution({720, 1200});
    // The design is 80 wider and 240 higher than the editor. From (600, 900), proportional gives
    // 600 * 1.125 = 675, centre adds half the difference, 40 and 120, and right and top add all of
    // it.
    const struct {
        int horizontal, vertical;
        engine::Vec2 place;
    } cases[] = {
        {FitResolution::kProportional, FitResolution::kProportional, {675, 1125}},
        {FitResolution::kCenter, FitResolution::kCenter, {640, 1020}},
        {FitResolution::kRight, FitResolution::kTop, {680, 1140}},
        {FitResolution::kLeft, FitResolution::kBottom, {600, 900}},
        {0, 7, {600, 900}},
    };
    FitResolution& fit = *FitResolution::SharedFitResolution();
    const auto node = engine::Make<engine::Node>();
    for (const auto& row : cases) {
        node->SetPosition({600, 900});
        fit.FitNodeRelativeEditor(node, row.horizontal, row.vertical);
        EXPECT_EQ(node->position(), row.place) << row.horizontal << ", " << row.vertical;
    }
    node->SetScale(0.5f);
    fit.FitNodeResolutionScale(node);
    EXPECT_FLOAT_EQ(node->scale_x(), 0.5625f);
    EXPECT_FLOAT_EQ(node->scale_y(), 0.625f);
}
