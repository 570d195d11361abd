/*
 * Tries three screen helpers on bare nodes, without a real view: the opening and closing of a
 * pop-up, a chain that runs one step a frame, and the filling of a scroll view with cells. The
 * tests build their nodes under the stage's root and advance its time by hand to see the effect.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <memory>

#include "engine/ui/ScrollView.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/PopUp.h"
#include "tests/support/SavedGame.h"

using namespace engine;

namespace {

template <class T>
T* Add(Node* parent, Vec2 position = {}, Size size = {}) {
    T* node = T::Create();
    node->SetPosition(position);
    node->SetContentSize(size);
    parent->AddChild(node);
    return node;
}

}  // namespace

TEST(PopUp, ClosingGoesOnHoweverOftenItIsAskedForAndTellsOnce) {
    SavedGame stage;
    Panel* panel = Add<Panel>(stage.root());
    PopUp pop_up;
    pop_up.Init(panel, Add<Node>(panel, {300, 400}));
    pop_up.Enter();
    EXPECT_FALSE(panel->enabled());
    stage.Run(0.5f);
    EXPECT_TRUE(pop_up.is_open() && panel->enabled());

    std::string told;
    // This call starts the closing and gives no callback. The first one handed over while it runs
    // is kept and later ones are dropped, though each call still returns true.
    pop_up.Exit();
    for (const char* who : {"first", "second", "third"}) {
        stage.Run(0.1f);
        EXPECT_TRUE(pop_up.Exit([&told, who] { told += who; }));
    }
    stage.Run(0.2f);
    EXPECT_FALSE(pop_up.visible());
    EXPECT_FALSE(pop_up.Exit([&] { told += "hidden"; }));
    stage.Run(0.5f);
    EXPECT_EQ(told, "first");
}

TEST(PopUp, OneThatLostItsFlightWithTheScreenCanStillBeClosed) {
    SavedGame stage;
    Panel* panel = Add<Panel>(stage.root());
    PopUp pop_up;
    pop_up.Init(panel, Add<Node>(panel));
    pop_up.Exit();
    stage.Run(0.1f);
    // Ends the closing midway, so the next Exit has to start a new one instead of waiting for an
    // end that won't come.
    panel->CleanUp();
    pop_up.Exit();
    stage.Run(0.5f);
    EXPECT_FALSE(pop_up.visible());
}

TEST(FrameChain, RunsOneStepAFrameAndEndsWithItsNodesActionsOrItsOwner) {
    HeadlessStage stage;
    auto chain = std::make_unique<FrameChain>();
    int steps = 0;
    const std::function<void()> step = [&] {
        ++steps;
        chain->Next(stage.root(), step);
    };
    const auto steps_in_ten_frames = [&] {
        steps = 0;
        for (int frame = 0; frame < 10; ++frame)
            stage.Step();
        return steps;
    };
    step();
    // A second start in the same frame replaces the pending step, so ten frames give 10 steps and
    // not 20.
    step();
    EXPECT_EQ(steps_in_ten_frames(), 10);
    stage.root()->StopAllActions();
    EXPECT_EQ(steps_in_ten_frames(), 0);
    step();
    EXPECT_EQ(steps_in_ten_frames(), 10);
    chain = nullptr;
    EXPECT_EQ(steps_in_ten_frames(), 0);
}

TEST(FillGrid, CellsRunInRowsFromTheTopAndAreFilledUpWithHiddenOnes) {
    HeadlessStage stage;
    ScrollView* view = Add<ScrollView>(stage.root(), {}, {240, 200});
    Panel* model = Add<Panel>(stage.root(), {}, {100, 50});
    model->SetAnchor({0.5f, 0.5f});
    // Columns are 120 apart, 100 plus a gap of 20, and start at 10 + 50 = 60; rows are 70 apart.
    // Nine items make five rows, and the ninth lies at 420 - 45 - 4 * 70 = 95. Four items still
    // get eight cells, with the fourth at 350 - 45 - 70 = 235.
    const struct {
        int items, cells;
        float height;
        Vec2 last_item;
    } cases[] = {{9, 9, 420, {60, 95}}, {4, 8, 350, {180, 235}}};
    for (const auto& [items, cells, height, last_item] : cases) {
        SCOPED_TRACE(items);
        FillGrid(view, model, {2, 20, 10, 8}, items, [](int index, Widget* cell) { cell->SetTag(index); });
        ASSERT_EQ(static_cast<int>(view->children().size()), cells);
        EXPECT_EQ(std::ranges::count_if(view->children(), [](const auto& cell) { return cell->visible(); }),
                  items);
        EXPECT_EQ(view->inner_size().height, height);
        EXPECT_EQ(view->ChildByTag(items - 1)->position(), last_item);
        EXPECT_FALSE(model->visible());
    }
}
