/*
 * Checks how widgets receive touches and how they are cloned. Panels made by the fixture write
 * their name and the number of the touch phase into a shared diary, so one string shows who heard
 * what and in which order. The tests tap or drag on a headless stage and compare that string, then
 * let a handler change its own widget, and last compare a clone with its original.
 */
#include "engine/ui/Widget.h"

#include <gtest/gtest.h>

#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Panel.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct WidgetTest : testing::Test {
    // A panel that takes touches and writes down what it hears.
    Panel* Add(const char* name, Node* parent, Rect box = {0, 0, 100, 100}) {
        // The listener is all that is set for touches; no separate call to switch them on is
        // needed here.
        Panel* panel = Panel::Create();
        panel->SetName(name);
        panel->SetPosition({box.x, box.y});
        panel->SetContentSize({box.width, box.height});
        panel->SetTouchListener([this](Widget& widget, TouchPhase phase) {
            diary += widget.name() + std::to_string(static_cast<int>(phase)) + " ";
        });
        parent->AddChild(panel);
        return panel;
    }
    // Hands out what was heard and empties the diary, so one tap never shows up in the result of
    // the next.
    std::string Tap(Vec2 point = {50, 50}) {
        stage.Tap(point);
        return std::exchange(diary, "");
    }

    HeadlessStage stage;
    std::string diary;
};

TEST_F(WidgetTest, WhoGetsATouch) {
    struct Widgets {
        Panel *below, *outer, *inner;
    };
    // The three panels have the same box, with inner a child of outer and outer covering below.
    // Each row makes one change and names who hears the tap at (50, 50). A disabled widget lets
    // the touch through to what lies under it, whereas one that is enabled but has no listener
    // keeps it, so nobody hears anything.
    const struct {
        const char* what;
        std::function<void(Widgets)> change;
        const char* heard;
    } cases[] = {
        {"nothing special", [](Widgets) {}, "inner0 inner2 "},
        {"an invisible parent", [](Widgets w) { w.outer->SetVisible(false); }, "below0 below2 "},
        {"a disabled widget", [](Widgets w) { w.inner->SetEnabled(false); }, "outer0 outer2 "},
        {"a disabled parent", [](Widgets w) { w.outer->SetEnabled(false); }, "below0 below2 "},
        {"opacity 0", [](Widgets w) { w.outer->SetOpacity(0); }, "inner0 inner2 "},
        {"no touch flag", [](Widgets w) { w.inner->SetTouchEnabled(false); }, "outer0 outer2 "},
        {"a cover without listener", [](Widgets w) { w.inner->SetTouchListener(nullptr); }, ""},
        {"shrunk to nothing", [](Widgets w) { w.outer->SetScale(0); }, "below0 below2 "},
        {"mirrored away", [](Widgets w) { w.inner->SetScale(-1, 1); }, "outer0 outer2 "},
        {"cut off by a panel that clips",
         [](Widgets w) {
             // The tap at y = 50 lies above the 20 points that are left of outer, so the part of
             // inner under the finger is cut off.
             w.outer->SetClips(true);
             w.outer->SetContentSize({100, 20});
         },
         "below0 below2 "},
    };
    for (const auto& [what, change, heard] : cases) {
        Panel* below = Add("below", stage.root());
        Panel* outer = Add("outer", stage.root());
        change({below, outer, Add("inner", outer)});
        EXPECT_EQ(Tap(), heard) << what;
        // Otherwise the panels of this row would lie under those of the next and could hear its
        // tap.
        stage.root()->RemoveAllChildren();
    }
}

TEST_F(WidgetTest, ATouchEndsOverTheWidgetOrIsCancelled) {
    Panel* panel = Add("panel", stage.root());
    const auto drag = [&](Vec2 to) {
        stage.Touch(TouchPhase::kBegan, {50, 50});
        stage.Touch(TouchPhase::kBegan, {60, 60}, 1);  // a second finger changes nothing
        stage.Touch(TouchPhase::kMoved, to);
        stage.Touch(TouchPhase::kEnded, {60, 60}, 1);
        stage.Touch(TouchPhase::kEnded, to);
        stage.Step();
        return std::exchange(diary, "");
    };
    EXPECT_EQ(drag({90, 50}), "panel0 panel1 panel2 ");
    EXPECT_EQ(panel->touch_start(), (Vec2{50, 50}));
    EXPECT_EQ(panel->touch_point(), (Vec2{90, 50}));
    // The panel ends at x = 100. It still hears the move to 190, but lifting the finger out there
    // cancels the touch.
    EXPECT_EQ(drag({190, 50}), "panel0 panel1 panel3 ");
}

TEST_F(WidgetTest, AHandlerMayDisableRebindAndRemoveItsWidget) {
    Panel* panel = Add("panel", stage.root());
    panel->SetTouchListener([&](Widget& widget, TouchPhase phase) {
        diary += std::to_string(static_cast<int>(phase));
        widget.SetEnabled(false);
        if (phase != TouchPhase::kEnded) return;
        widget.SetEnabled(true);
        // Replaces the listener that is running at this moment. The new one waits for the next
        // touch and removes the widget on its first call.
        widget.SetTouchListener([&](Widget& again, TouchPhase) {
            diary += "new ";
            again.RemoveFromParent();
        });
    });
    EXPECT_EQ(Tap(), "02") << "disabled in its own began, it still hears the end";
    // Taken before the tap, because the raw pointer is of no use once the panel is gone. "new "
    // comes once, as the removed widget no longer hears the end of the tap.
    const Weak<Panel> gone = panel;
    EXPECT_EQ(Tap(), "new ");
    EXPECT_FALSE(gone);
}

TEST_F(WidgetTest, ACloneIsDeepButHoldsOnlyWidgetsAndNoListeners) {
    Panel* shelf = Add("shelf", stage.root(), {0, 0, 100, 100});
    shelf->SetFillColor(Color3::kRed);
    Panel* item = Add("item", shelf, {10, 20, 30, 40});
    item->SetTag(7);
    item->SetEnabled(false);
    item->SetScale(2, 3);
    item->SetColor(Color3::kBlue);
    // A plain node among the children, there to be left out: the clone has one child, not two.
    shelf->AddChild(Node::Create());
    shelf->SetVisible(false);

    auto* copy = As<Panel>(shelf->Clone());
    ASSERT_TRUE(copy);
    EXPECT_FALSE(copy->visible());
    EXPECT_EQ(copy->fill_color(), Color3::kRed);
    ASSERT_EQ(copy->children().size(), 1u);
    auto* item_copy = As<Panel>(copy->ChildByName("item"));
    ASSERT_TRUE(item_copy);
    EXPECT_EQ(item_copy->position(), item->position());
    EXPECT_EQ(item_copy->content_size(), item->content_size());
    EXPECT_EQ(item_copy->scale_y(), 3);
    EXPECT_EQ(item_copy->tag(), 7);
    EXPECT_EQ(item_copy->color(), Color3::kBlue);
    EXPECT_FALSE(item_copy->enabled());
    // The original has a listener from Add. It stays behind, so whoever clones a widget has to set
    // one on the copy.
    EXPECT_FALSE(copy->has_touch_listener());

    // The hidden state was copied, not shared, so showing the copy leaves the original hidden.
    copy->SetVisible(true);
    EXPECT_FALSE(shelf->visible());
}

}  // namespace
