/*
 * Paints on the three kinds of board and compares single pixels of the stage with the colours
 * expected there. Studio supplies the pictures and puts a board's lower left corner at a fixed
 * place; At turns a point of the picture into the world point that the brush calls take, while
 * Shows takes the picture's point directly. The usual stroke lies in the upper right, so a picture
 * that came out mirrored or upside down would be noticed. Strokes and clears that take time need
 * steps of the stage between the checks.
 */
#include "Shared/Custom/FragmentGraphicBoard.h"
#include "Shared/Custom/GraphicsBoardTool.h"
#include "Shared/Custom/OverlayGraphicsBoard.h"
#include "tests/Classes/Custom/Studio.h"

using namespace engine;

namespace {

constexpr Color4 kBlack = Studio::kBlack, kWhite = Studio::kWhite, kRed = Studio::kRed,
                 kGreen = Studio::kGreen, kYellow = Studio::kYellow, kGrey{230, 230, 230};
constexpr auto At = Studio::At;

GraphicsBoard* NewBoard(EGraphicsBoardMode mode, const char* picture = "flag.png") {
    return GraphicsBoard::Create(picture, "brush.png", mode, kYellow);
}

}  // namespace

TEST(GraphicsBoard, EveryModePaintsErasesUndoesCopiesAndClears) {
    const struct {
        EGraphicsBoardMode mode;
        Color4 blank, painted, erased;  // on the stroke
        // Looked at after each step although no stroke goes there, so it has one colour for the
        // whole row.
        Color4 below;
    } cases[] = {
        {kBoardColor, kRed, kYellow, kRed, kGreen},
        {kBoardColorWithPalette, kRed, kYellow, kRed, kGreen},
        {kBoardColorWithStencil, kBlack, kYellow, kBlack, kBlack},
        {kBoardStencil, kBlack, kRed, kBlack, kBlack},
        {kBoardEraserWithPalette, kRed, kBlack, kRed, kGreen},
        {kBoardColorAsBG, kWhite, kYellow, kRed, kGrey},
    };
    Studio studio;
    for (const auto& row : cases) {
        SCOPED_TRACE(row.mode);
        // The stroke runs at height 80 with a brush 8 high and covers 76 to 84, so 82 is still on
        // it. The first point that is wrong is the one reported.
        const auto shows = [&](Color4 color) {  // a little off the background's frame
            const testing::AssertionResult result = studio.Shows(75, 82, color);
            return result ? studio.Shows(75, 22, row.below) : result;
        };
        GraphicsBoard* board = studio.Put(NewBoard(row.mode));
        GraphicsBoardTool* undo = GraphicsBoardTool::Create(board);
        EXPECT_TRUE(shows(row.blank));
        // PushRender keeps the state before a change. The first push holds the blank board and the
        // second the painted one, so the pops bring them back in the reverse order.
        undo->PushRender();
        Studio::Stroke(board);
        EXPECT_TRUE(shows(row.painted));
        undo->PushRender();
        // The board's own brush sprite becomes the eraser, so the same stroke rubs out just what
        // it painted.
        board->SetEraser(board->graphics_sprite(), false);
        EXPECT_FALSE(board->IsBrushOrEraser());
        Studio::Stroke(board);
        EXPECT_TRUE(shows(row.erased));
        undo->PopRender();
        EXPECT_TRUE(shows(row.painted));

        GraphicsBoard* copy = studio.Put(GraphicsBoard::Create());
        // Copied while the paint is showing. The undo that follows on the original must not reach
        // the copy.
        copy->CopyFrom(board);
        undo->PopRender();
        undo->PopRender();  // there is none left
        // With the original hidden, the colours can only come from the copy.
        board->SetVisible(false);
        EXPECT_TRUE(shows(row.painted)) << "the copy";
        copy->ClearRenderTexture();
        // The copy was created without a picture or mode, so its blank state too must have come
        // over from the original.
        EXPECT_TRUE(shows(row.blank)) << "the cleared copy";
        copy->RemoveFromParent();
        board->SetVisible(true);
        EXPECT_TRUE(shows(row.blank)) << "all undone";
        board->RemoveFromParent();
    }
}

TEST(GraphicsBoard, StampsStandUprightAndStopShortOfTheStrokesEnd) {
    Studio studio;
    GraphicsBoard* board = studio.Put(NewBoard(kBoardColorWithStencil));
    // A move of a single unit leaves no stamp, not even at its start.
    board->BrushMove(At(50, 50), At(51, 50));
    EXPECT_TRUE(studio.Shows(50, 50, kBlack));
    board->BrushMove(At(10, 10), At(20, 10));  // the last stamp is on 19 and reaches to 23
    EXPECT_TRUE(studio.Shows(22.5f, 10, kYellow));
    EXPECT_TRUE(studio.Shows(23.5f, 10, kBlack));

    board->SetBrush(Sprite::Create("flag.png"), kWhite);
    // At 0.4 the flag is 40 wide and covers 50 to 90 both ways around (70, 70). Red at 80 and
    // green at 60 mean it stands upright, and 45 is outside it.
    board->graphics_sprite()->SetScale(0.4f);
    board->BrushClick(At(70, 70));
    EXPECT_TRUE(studio.Shows(75, 80, kRed));
    EXPECT_TRUE(studio.Shows(75, 60, kGreen));
    EXPECT_TRUE(studio.Shows(75, 45, kBlack));
}

TEST(GraphicsBoard, ALongStrokeIsSpreadOverFramesAndLaterOnesWait) {
    Studio studio;
    GraphicsBoard* board = studio.Put(GraphicsBoard::Create({0, 0, 430, 50}, "brush.png", false, kRed));
    board->BrushMoveIntelligent(At(0, 40), At(200, 40));
    EXPECT_TRUE(studio.Shows(190, 40, kRed));
    board->BrushMoveIntelligent(At(0, 10), At(425, 10));
    board->BrushMoveIntelligent(At(300, 40), At(305, 40));
    // The first stroke of 200 units was drawn within its call. The second, 425 long, takes three
    // steps, which reach 190, then 390, then 420. The short third stroke has to wait for a fourth
    // step, even though little was left to draw in the third.
    for (const Vec2 point : {Vec2{190, 10}, Vec2{390, 10}, Vec2{420, 10}, Vec2{302, 40}}) {
        EXPECT_FALSE(board->IsBrushIntelligentDone());
        EXPECT_TRUE(studio.Shows(point.x, point.y, kWhite));
        studio.Step();
        EXPECT_TRUE(studio.Shows(point.x, point.y, kRed));
    }
    EXPECT_TRUE(board->IsBrushIntelligentDone());
}

TEST(GraphicsBoard, TheSlowClearFadesADiscAndThenEnds) {
    Studio studio;
    GraphicsBoard* board = studio.Put(NewBoard(kBoardStencil));
    // A stencil board starts out hidden; this call with true leaves the whole picture showing, so
    // there is something to fade.
    board->SetEraser(nullptr, true);
    board->ClearRenderTextureSlowly(0.5f);
    studio.Step(0.25f);
    // Half of the 0.5 seconds is over, so half of the red is left: 128.
    EXPECT_TRUE(studio.Shows(75, 80, {128, 0, 0}));
    studio.Step(0.3f);
    EXPECT_TRUE(studio.Shows(75, 80, kBlack));
    // This corner is about 66 from the middle and outside the disc, while (75, 80) is 39 away and
    // inside.
    EXPECT_TRUE(studio.Shows(97, 97, kRed));

    board->SetBrush(nullptr, kWhite);
    Studio::Stroke(board);
    // One more step shows that the finished fade doesn't go on eating new paint.
    studio.Step();
    EXPECT_TRUE(studio.Shows(75, 80, kRed));
    // A duration of zero clears at once, without a step.
    board->ClearRenderTextureSlowly(0);
    EXPECT_TRUE(studio.Shows(75, 80, kBlack));
}

TEST(GraphicsBoard, WhatIsMissingIsToldAndSkipped) {
    Studio studio;
    EXPECT_FALSE(NewBoard(kBoardColor, "nothing.png"));
    GraphicsBoard* board = studio.Put(NewBoard(kBoardColor));
    Studio::Stroke(board);
    // A board without a picture accepts an eraser and a slow clear, and copying from it leaves the
    // painted board as it was. So does copying a board onto itself.
    GraphicsBoard* empty = studio.Put(GraphicsBoard::Create());
    empty->SetEraser(nullptr, true);
    empty->ClearRenderTextureSlowly(1);
    board->CopyFrom(empty);
    board->CopyFrom(board);
    EXPECT_TRUE(studio.ShowsStroke(kYellow, kGreen));

    studio.ExpectFailedCheck("BrushMove");
    Studio::Stroke(empty);
    studio.ExpectFailedCheck("BrushClick");
    // Unlike a missing picture, a missing brush still gives a board; it is the click that fails
    // the check.
    GraphicsBoard::Create("flag.png", "nothing.png", kBoardColor, kYellow)->BrushClick({});
}

TEST(OverlayGraphicsBoard, OnlyTheTopBoardIsPaintedAndACopyHasThemAll) {
    Studio studio;
    studio.Add("yellow.png", 100, [](int, int) { return kYellow; });
    // The overlay is not put on the stage, so Retained is what keeps it alive until it has been
    // copied.
    const Retained overlay = OverlayGraphicsBoard::Create("flag.png", "brush.png", kWhite);
    overlay->SetPosition(Studio::kMiddle);
    Studio::Stroke(overlay.get());
    overlay->ChangeGraphicsBoard("yellow.png", "brush.png", kWhite);
    // The stamp covers 84 to 92, so it hides the end of the red stroke below and leaves (75, 80)
    // alone.
    overlay->BrushClick(At(88, 80));
    studio.ExpectFailedCheck("ChangeGraphicsBoard");
    // A change that fails leaves the boards as they were: the yellow one is still the current one
    // in the copy.
    EXPECT_FALSE(overlay->ChangeGraphicsBoard("nothing.png", "brush.png", kWhite));

    OverlayGraphicsBoard* copy = OverlayGraphicsBoard::Create("left.png", "brush.png", kWhite);
    copy->SetPosition(Studio::kMiddle);
    studio.root()->AddChild(copy);
    copy->CopyFrom(overlay);
    EXPECT_TRUE(copy->IsCurrentNative("yellow.png"));
    EXPECT_TRUE(studio.ShowsStroke(kRed, kBlack));
    EXPECT_TRUE(studio.Shows(88, 80, kYellow));
    // The eraser takes the yellow off the top board only, and the red of the board below comes
    // into view.
    copy->SetEraser(nullptr, false);
    Studio::Stroke(copy);
    EXPECT_TRUE(studio.Shows(88, 80, kRed));

    copy->ClearGraphicsBoardsSlowly();
    // After 1.25 seconds the paint is gone but both boards are still there; they are removed by
    // 1.4 seconds.
    studio.Run(1.25f);
    EXPECT_EQ(copy->graphics_boards().size(), 2u);
    EXPECT_TRUE(studio.Shows(75, 80, kBlack));
    studio.Run(0.15f);
    EXPECT_TRUE(copy->children().empty());
    EXPECT_TRUE(copy->IsCurrentNative(""));
    // A stroke with no board left does nothing and fails no check.
    Studio::Stroke(copy);
}

TEST(FragmentGraphicBoard, PaintStaysInTheChosenRegionAndIsSavedUpright) {
    Studio studio;
    // The rows of a picture count from the top, so y < 50 is the upper half.
    studio.Add("top.png", 100, [](int, int y) { return y < 50 ? kRed : Studio::kClear; });
    studio.Add("outline.png", 100, [](int x, int) { return x == 30 ? kGreen : Studio::kClear; });
    FragmentGraphicBoard* board = FragmentGraphicBoard::Create("outline.png");
    board->SetPosition(Studio::kMiddle);
    studio.root()->AddChild(board);
    board->AddFragment("left.png", "brush.png", kWhite);
    board->AddFragment("top.png", "brush.png", kWhite);
    board->AddBackground({0, 0, 140, 140}, "brush.png", kWhite);
    EXPECT_TRUE(studio.ShowsStroke(kWhite, kGrey));

    board->SetGraphicsColor(kYellow);
    // The region added first gets the paint: it stops at 50, the edge of left.png, although
    // top.png goes on to 100.
    board->SelectCurGraphicsBoard(At(10, 80));  // in both regions
    board->BrushMove(At(10, 80), At(90, 80));
    EXPECT_TRUE(studio.Shows(45, 80, kYellow));
    EXPECT_TRUE(studio.Shows(30.5f, 80, kGreen));
    EXPECT_TRUE(studio.Shows(45, 20, kWhite));
    EXPECT_TRUE(studio.Shows(55, 80, kWhite));

    board->SetFragBrushMode(true);
    board->SetGraphicsColor(kRed);
    // This point is in neither region, so the background is chosen.
    board->SelectCurGraphicsBoard(At(75, 20));
    EXPECT_EQ(board->cur_graphics_board(), board->bg_graphics_board());
    board->SetCurGraphicsBoard(3);
    // In this mode a click fills the whole region wherever it is; the world's origin is far
    // outside the picture. The paint still lands on the background, so the index 3 has not changed
    // the choice.
    board->BrushClick({});
    EXPECT_TRUE(studio.ShowsStroke(kWhite, kRed));

    std::string written;
    const auto note = [&](RenderTexture*, const std::string& path) { written = path; };
    board->SaveBoard(studio.folder() + "saved.png", {400, 500}, note);
    const Image* saved = Image::Create(written);
    ASSERT_TRUE(saved);
    // (245, 380) is the world point of (45, 80) on the board. The image counts rows from the top,
    // which makes it row 120 of 500.
    EXPECT_TRUE(Near(PixelOf(*saved, 245, 500 - 380), kYellow));
    EXPECT_TRUE(Near(PixelOf(*saved, 275, 500 - 320), kRed));
    // A file can't serve as a folder, so this save fails, and the callback is told so by an empty
    // path.
    board->SaveBoard(studio.folder() + "flag.png/saved.png", {400, 500}, note);
    EXPECT_EQ(written, "");

    board->SetEraser(nullptr, false);
    board->BrushClick({});
    EXPECT_TRUE(studio.Shows(75, 20, kGrey));
    board->ClearGraphicsBoards();
    EXPECT_TRUE(studio.Shows(45, 80, kWhite));
}
