/*
 * Composes a colouring picture from several GraphicsBoards and sends the strokes to the current
 * one. AddFragment and AddBackground append to boards_, whose last entry is taken for the
 * background, so the background has to be added last. SelectCurGraphicsBoard chooses the board at
 * the start of a stroke; clicks and moves then go there without another search. The tool, its
 * colour and its scale are kept here and handed to a board when it is refreshed.
 */
#include "Shared/Custom/FragmentGraphicBoard.h"

#include <span>

#include "engine/base/Check.h"
#include "Shared/Custom/ImageDataSprite.h"

using namespace engine;

namespace {

// From the bottom up: white sheet, background, regions, outline.
constexpr int kSheetZ = 5, kBackgroundZ = 8, kRegionZ = 10, kOutlineZ = 100000;
constexpr Vec2 kCenter{0.5f, 0.5f};
constexpr float kSheetMargin = 20;
constexpr Color4F kBackgroundGrey{0.9f, 0.9f, 0.9f, 1};

}  // namespace

FragmentGraphicBoard* FragmentGraphicBoard::Create(const std::string& outline) {
    auto* board = MakeAutoreleased<FragmentGraphicBoard>();
    return board->InitWithFile(outline) ? board : nullptr;
}

bool FragmentGraphicBoard::InitWithFile(const std::string& outline) {
    native_sprite_ = Sprite::Create(outline);
    if (!GAME_CHECK(native_sprite_)) return false;
    SetAnchor(kCenter);  // points are converted by it
    AddChild(native_sprite_, kOutlineZ);
    return true;
}

// When the picture can't be made, no board results and AddBoard adds nothing.
void FragmentGraphicBoard::AddFragment(const std::string& picture, const std::string& brush, Color4 color) {
    AddBoard(GraphicsBoard::Create(ImageDataSprite::Create(picture, false), Sprite::Create(brush),
                                   kBoardColorWithStencil, color),
             kRegionZ);
}

void FragmentGraphicBoard::AddBackground(Rect sheet, const std::string& brush, Color4 color) {
    // The margin goes off both sides: a sheet of 800 by 600 leaves 760 by 560.
    const Size inner{sheet.width - 2 * kSheetMargin, sheet.height - 2 * kSheetMargin};
    if (RenderTexture* grey = CreateLayer(inner, kBackgroundGrey)) {
        const auto cut_out = [grey](const Sprite* shape) {
            DrawCentered(*grey, Sprite::Create(shape->frame()), kEraserBlend);
        };
        // The grey loses the shape of each region and then of the outline. A region added later
        // would not be cut out.
        for (const GraphicsBoard* region : boards_)
            cut_out(region->native_sprite());
        cut_out(native_sprite_);
        AddBoard(GraphicsBoard::Create(Snapshot(*grey), Sprite::Create(brush), kBoardColorWithPalette, color),
                 kBackgroundZ);
    }
    // Plain paper below it all. It is a child but no board, so it can't be selected or painted.
    const RenderTexture* white = CreateLayer({sheet.width, sheet.height}, kWhitePaint);
    if (GAME_CHECK(white)) AddChild(Snapshot(*white), kSheetZ);
}

void FragmentGraphicBoard::SelectCurGraphicsBoard(Vec2 world) {
    GAME_CHECK(boards_.size() >= 2);
    // BoardAt takes size() - 1, which would wrap round for an empty list.
    if (boards_.empty()) return;
    cur_board_ = BoardAt(world);
    RefreshGraphicsInfo();
}

void FragmentGraphicBoard::SetCurGraphicsBoard(int index) {
    // An index out of range leaves the selection as it was.
    if (index >= 0 && index < graphics_boards_count()) cur_board_ = boards_[index];
}

void FragmentGraphicBoard::RefreshGraphicsInfo() {
    if (!cur_board_ || !cur_board_->graphics_sprite()) return;
    cur_board_->graphics_sprite()->SetScale(graphics_scale_);
    // The null sprite keeps the board's own tip; false keeps its painting.
    is_brush_ ? SetBrush(nullptr, graphics_color_) : SetEraser(nullptr, false);
}

// Without a selected board only the mode is noted, and the next refresh passes it on.
void FragmentGraphicBoard::SetBrush(Sprite* sprite, Color4 color) {
    if (cur_board_) cur_board_->SetBrush(sprite, color == Color3::kWhite ? graphics_color_ : color);
    is_brush_ = true;
}

void FragmentGraphicBoard::SetEraser(Sprite* sprite, bool clear) {
    if (cur_board_) cur_board_->SetEraser(sprite, clear);
    is_brush_ = false;
}

void FragmentGraphicBoard::BrushClick(Vec2 point) {
    if (!cur_board_) return;
    // Here the point doesn't matter: the brush fills the whole layer with the stored colour, the
    // eraser empties it.
    if (click_fills_)
        cur_board_->ClearRenderTexture(is_brush_ ? Color4F(graphics_color_) : kClearPaint);
    else
        cur_board_->BrushClick(point - cur_board_->CornerUnder(*this));
}

void FragmentGraphicBoard::BrushMove(Vec2 from, Vec2 to) {
    if (!cur_board_) return;
    // Boards measure from the picture's lower left corner, while the points count from the
    // parent's origin.
    const Vec2 corner = cur_board_->CornerUnder(*this);
    cur_board_->BrushMove(from - corner, to - corner);
}

void FragmentGraphicBoard::ClearGraphicsBoards() {
    for (GraphicsBoard* board : boards_)
        board->ClearRenderTexture();
}

void FragmentGraphicBoard::SaveBoard(const std::string& path, Size size, const SaveCallback& done) {
    // Kept for later saves, so a different size then moves the layer but doesn't resize it.
    if (!save_layer_) save_layer_ = CreateLayer(size);
    bool is_saved = false;
    if (save_layer_) {
        save_layer_->SetPosition({size.width / 2, size.height / 2});
        // Wipes what the last save left in the layer.
        save_layer_->Clear(kBlackPaint);
        DrawInto(*save_layer_, this);
        is_saved = save_layer_->ReadImage()->Save(path);
    }
    if (done) done(save_layer_, is_saved ? path : "");
}

void FragmentGraphicBoard::AddBoard(GraphicsBoard* board, int z) {
    if (!board) return;
    AddChild(board, z);
    // Also anchors the board's picture, so that all of them are centred on this node.
    board->SetAnchor(kCenter);
    boards_.push_back(board);
}

GraphicsBoard* FragmentGraphicBoard::BoardAt(Vec2 world) const {
    // Where regions overlap, the one added first wins. The last board is left out, as it is the
    // answer when none matches.
    for (GraphicsBoard* region : std::span(boards_).first(boards_.size() - 1)) {
        const auto* picture = As<ImageDataSprite>(region->native_sprite());
        if (GAME_CHECK(picture) && picture->GetPixelColor(world).a != 0) return region;
    }
    return boards_.back();
}
