/*
 * Drives ScrollView, ListView and PageView with scripted touches on a headless stage. The fixture
 * puts a scroller of 100 x 100 points at the lower left, and its helpers press, move and lift a
 * finger while frames run. Listeners write what they hear into one diary string, which the tests
 * compare and empty. The positions follow from one rule: the inner area lies at y = view height -
 * inner height when scrolled to the top, and at 0 when scrolled to the bottom.
 */
#include <gtest/gtest.h>

#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "engine/ui/ScrollView.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct ScrollTest : testing::Test {
    // Of 100 x 100 points at the lower left.
    template <class Scroller>
    Scroller* Show(Scroller* scroller) {
        scroller->SetContentSize({100, 100});
        scroller->SetTouchEnabled(true);
        stage.root()->AddChild(scroller);
        return scroller;
    }
    Panel* Item(float height = 50) {
        Panel* item = Panel::Create();
        item->SetContentSize({100, height});
        return item;
    }
    // A list of ten items, 500 points long.
    ListView* ShowList() {
        // Ten items of 50 make 500, so the list starts at y = 100 - 500 = -400. Item 0 then covers
        // the screen from y 50 to 100 and item 1 from 0 to 50, which is why a touch at (50, 20)
        // lands on item 1.
        ListView* list = Show(ListView::Create());
        for (int i = 0; i < 10; ++i)
            list->AddItem(Item());
        return list;
    }
    // Moves in four equal parts with a frame after each, and leaves the finger down, so that a
    // test can look at the state before it calls Drop.
    void Drag(Vec2 from, Vec2 to) {
        stage.Touch(TouchPhase::kBegan, from);
        for (const float share : {0.25f, 0.5f, 0.75f, 1.0f}) {
            stage.Touch(TouchPhase::kMoved, from + (to - from) * share);
            stage.Step();
        }
    }
    void Drop(Vec2 at) {
        stage.Touch(TouchPhase::kEnded, at);
        stage.Step();
    }
    // Writes each phase as a digit: 0 began, 1 moved, 2 ended, 3 cancelled. A drag and drop heard
    // in full thus reads "011112".
    auto Note() {
        return [this](Widget&, TouchPhase phase) { diary += std::to_string(static_cast<int>(phase)); };
    }

    HeadlessStage stage;
    std::string diary;
};

TEST_F(ScrollTest, AFingerOnAnItemDrivesTheListOnceItHasMoved) {
    ListView* list = ShowList();
    list->item(1)->SetTouchListener(Note());
    stage.Tap({50, 20});
    EXPECT_EQ(std::exchange(diary, ""), "02");
    // About 8.6 points in all, too little for the list to take the touch over.
    Drag({50, 20}, {55, 27});
    Drop({55, 27});
    EXPECT_EQ(std::exchange(diary, ""), "011112") << "a finger that is nearly still keeps the item";
    EXPECT_EQ(list->inner_position().y, -400);
    EXPECT_NE(stage.Pixel({94, 90}), Color3::kBlack) << "the bar stands at the top";

    Drag({50, 20}, {50, 80});
    // The item hears the press and one move, then a cancel, because the list has taken the finger.
    // From there on it hears nothing, not even the drop.
    EXPECT_EQ(diary, "013");
    // -400 + 60: the whole way of the finger counts, including the part before the list took over.
    EXPECT_EQ(list->inner_position().y, -340);
    EXPECT_FALSE(list->item(1)->highlighted());
    Drop({50, 80});
    EXPECT_EQ(diary, "013");
    stage.Run(0.1f);
    EXPECT_GT(list->inner_position().y, -340) << "it glides on";
    stage.Run(10);
    EXPECT_LE(list->inner_position().y, 0) << "and stays inside";

    // Back to -400 without a slide, so the next drag can be compared with the same -340.
    list->ScrollToTop(0);
    list->item(1)->SetEnabled(false);
    Drag({50, 20}, {50, 80});
    EXPECT_EQ(list->inner_position().y, -340) << "a disabled item lets it scroll too";
    Drop({50, 80});
}

TEST_F(ScrollTest, AScrollersOwnListenerHearsTheWholeDrag) {
    ListView* list = ShowList();
    list->SetTouchListener(Note());
    Drag({50, 20}, {50, 80});
    Drop({50, 80});
    // The scroller itself gets no cancel when the drag turns into scrolling; it hears press, four
    // moves and end.
    EXPECT_EQ(diary, "011112");
    EXPECT_EQ(list->touch_start(), (Vec2{50, 20}));
}

TEST_F(ScrollTest, ADisabledScrollerObeysCodeAlone) {
    ListView* list = ShowList();
    list->SetEnabled(false);
    Drag({50, 20}, {50, 80});
    Drop({50, 80});
    EXPECT_EQ(list->inner_position().y, -400);
    list->ScrollToBottom(0.2f);
    // Longer than the 0.2 seconds of the scroll, so the list has arrived at the bottom.
    stage.Run(0.3f);
    EXPECT_EQ(list->inner_position().y, 0);
}

TEST_F(ScrollTest, ScrollsToAShareOfTheWayAndTellsEachStep) {
    ScrollView* view = ScrollView::Create();
    // Keeps the view alive while frames run and it isn't on the stage yet; nothing else owns it
    // until Show.
    const Retained<ScrollView> keep = view;
    view->SetContentSize({100, 100});
    view->SetInnerSize({300, 500});
    EXPECT_EQ(view->inner_position(), (Vec2{0, -400}));
    view->SetScrollListener([&](ScrollView& v, ScrollView::Event event) {
        // The mark "!" stands for the target: the way is 200 across and 400 down, so 25% each is x
        // = -50 and y = -400 + 100 = -300.
        diary += std::to_string(event) + (v.inner_position() == Vec2{-50, -300} ? "! " : " ");
    });
    view->ScrollToPercent({25, 25}, 0.5f, false);
    stage.Run(1);
    EXPECT_EQ(view->inner_position(), (Vec2{0, -400})) << "it waits for the stage";
    Show(view);
    stage.Step(0.25f);
    // Half the time gives exactly half the way, from (0, -400) to (-50, -300).
    EXPECT_EQ(view->inner_position(), (Vec2{-25, -350}));
    // Overshoots the 0.25 seconds that are left, and still the view stops exactly at its target.
    // Each of the two steps tells a 9 and then a 4.
    stage.Step(0.3f);
    EXPECT_EQ(diary, "9 4 9! 4! ");

    view->ScrollToVertical(200, 0);
    EXPECT_EQ(view->inner_position(), (Vec2{-50, 0})) << "cut to the bottom, and across it stays";
    view->SetContentSize({400, 600});
    EXPECT_EQ(view->inner_size(), (Size{400, 600})) << "never smaller than the view";
    EXPECT_EQ(view->inner_position(), (Vec2{0, 0}));
}

TEST_F(ScrollTest, ChildrenAndLookUpsAreThoseOfTheContainer) {
    ScrollView* view = Show(ScrollView::Create());
    view->SetInnerSize({100, 300});
    Panel* child = Item();
    child->SetName("child");
    child->SetPosition({10, 250});
    view->AddChild(child);
    EXPECT_EQ(view->ChildByName("child"), child);
    EXPECT_EQ(view->children().size(), 1u);
    // The inner area is 300 high and starts at y = 100 - 300 = -200, so the child at 250 inside it
    // appears at 50.
    EXPECT_EQ(child->ToWorld(), (Vec2{10, 50}));
    view->RemoveAllChildren();
    EXPECT_TRUE(view->children().empty());
    // The container must survive the removal, or this child would have nowhere to go.
    view->AddChild(Item());
    EXPECT_EQ(view->children().size(), 1u);
}

TEST_F(ScrollTest, AListPlacesItsItemsAtOnce) {
    ListView* list = Show(ListView::Create());
    list->SetItemMargin(10);
    list->SetItemModel(Item(30));
    EXPECT_EQ(list->item(0), nullptr);
    for (int i = 0; i < 4; ++i)
        list->AddItem()->SetTag(i);
    // Four items of 30 and three margins of 10 make 150. No frame runs in this test, so the places
    // must be right as soon as each call returns.
    EXPECT_EQ(list->inner_size(), (Size{100, 150}));
    EXPECT_EQ(list->item(0)->ToWorld(), (Vec2{0, 70}));
    EXPECT_EQ(list->ChildByTag(1)->ToWorld(), (Vec2{0, 30}));
    list->item(0)->SetContentSize({100, 50});
    EXPECT_EQ(list->inner_size(), (Size{100, 170}));
    // Item 0 now takes 50, so item 1 stands at 100 - 50 - 10 - 30 = 10.
    EXPECT_EQ(list->item(1)->ToWorld(), (Vec2{0, 10}));
    list->item(0)->SetVisible(false);
    EXPECT_EQ(list->item(1)->ToWorld(), (Vec2{0, 70})) << "an invisible one takes no room";
    list->SetDirection(ScrollView::Direction::kHorizontal);
    // Item 0 is still hidden: three items of 100 and two margins make 320. Item 2 is then the
    // second visible one, at x = 110, centred across at (100 - 30) / 2 = 35.
    EXPECT_EQ(list->inner_size(), (Size{320, 100}));
    EXPECT_EQ(list->item(2)->ToWorld(), (Vec2{110, 35}));
}

TEST_F(ScrollTest, AnItemsHandlerMayRefillItsList) {
    ListView* list = ShowList();
    list->ScrollToBottom(5);
    list->item(0)->SetTouchListener([&](Widget&, TouchPhase phase) {
        if (phase != TouchPhase::kEnded) return;
        // Removes the very item whose listener is running, while the slow scroll from above is
        // still under way.
        list->RemoveAllItems();
        list->AddItem(Item(200));
        list->ScrollToTop(0.2f);
    });
    stage.Tap({50, 70});
    EXPECT_EQ(list->item_count(), 1);
    stage.Run(0.5f);
    // 100 - 200 = -100 is the top of the new content. Had the old scroll to the bottom gone on, it
    // would end at 0.
    EXPECT_EQ(list->inner_position().y, -100);
}

TEST_F(ScrollTest, AListWhoseItemsGoUnderADraggingFingerScrollsOn) {
    ListView* list = ShowList();
    list->item(1)->SetTouchListener(Note());
    Drag({50, 20}, {50, 80});
    // The finger is still down and the list has taken it from item 1, which now goes away. Neither
    // the scroll by code nor the next drag may depend on that item.
    list->RemoveAllItems();
    for (int i = 0; i < 10; ++i)
        list->AddItem(Item());
    list->ScrollToBottom(0.1f);
    stage.Run(0.2f);
    EXPECT_EQ(list->inner_position().y, 0);
    list->ScrollToTop(0);
    Drop({50, 80});
    Drag({50, 20}, {50, 80});
    EXPECT_EQ(list->inner_position().y, -340);
}

TEST_F(ScrollTest, APageViewHasItsNewIndexAtOnceAndSlidesAfterIt) {
    PageView* book = Show(PageView::Create());
    const auto fill = [&](int pages) {
        for (int i = 0; i < pages; ++i)
            book->AddPage(Panel::Create());
    };
    fill(3);
    std::string turns;
    book->SetTurnListener([&](PageView& b) { turns += std::to_string(b.current_page()); });
    book->TurnTo(2);
    // There is no page 7, and the index stays at 2. The two calls are told as one turn, at the
    // next frame.
    book->TurnTo(7);
    EXPECT_EQ(book->current_page(), 2);
    EXPECT_EQ(turns, "");
    stage.Step();
    EXPECT_EQ(turns, "2");
    stage.Run(0.5f);
    EXPECT_EQ(book->page(2)->ToWorld(), (Vec2{0, 0}));

    // 70 points to the right bring back the page before.
    Drag({20, 50}, {90, 50});
    Drop({90, 50});
    EXPECT_EQ(book->current_page(), 1);
    EXPECT_EQ(turns, "21");
    stage.Run(0.5f);
    EXPECT_EQ(book->page(1)->ToWorld(), (Vec2{0, 0}));
    // 40 of 100 points is less than half a page.
    Drag({80, 50}, {40, 50});
    Drop({40, 50});
    EXPECT_EQ(book->current_page(), 2) << "a flick is enough";

    book->RemoveAllPages();
    EXPECT_EQ(book->page(0), nullptr);
    EXPECT_EQ(book->current_page(), 0);
    fill(1);
    // With the pages gone the book has to return to its start, or the new page would lie off to
    // the side.
    EXPECT_EQ(book->page(0)->ToWorld(), (Vec2{0, 0}));
}

}  // namespace
