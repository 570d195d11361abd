/*
 * Lays a paintable sheet over a part's image and draws on it along the finger's path. The row
 * decides between a single board and a stack of them; both are held in one weak pointer, and the
 * casts in board() and overlay() tell which it is. The sheet is built from the image's current
 * picture, so a new picture or a copied part means a new sheet. To paint, the caller sets the
 * start point and the drawing flag, then calls DrawBoard as the finger moves.
 */
#include "Implementary/GameObject/Monster/GameGraphicsMonster.h"

#include "engine/base/Check.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/Custom/GraphicsBoard.h"
#include "Shared/Custom/OverlayGraphicsBoard.h"

namespace {

constexpr int kEventBoard = 300;
// Positions of the parameters in the row's board event.
enum BoardParm { kMode = 1, kBrush = 2, kEraser = 3 };

constexpr engine::Color4 kWhite{255, 255, 255, 255};
constexpr float kEraserScale = 2.4f, kShortestStroke = 40, kFadeTime = 0.5f;

std::string FileOf(ETextureId id) {
    const StaticRes* picture = StaticResTbl::SharedStaticResTbl()->static_res(id);
    return GAME_CHECK(picture) ? picture->res_file() : "";
}

// Boards and stacks take the same calls.
template <class Step>
void OnSheet(const GameGraphicsMonster& part, Step step) {
    // The sheet is of one kind at most, so one of these steps runs, or neither when there is no
    // sheet.
    if (GraphicsBoard* board = part.board()) step(*board);
    if (OverlayGraphicsBoard* overlay = part.overlay()) step(*overlay);
}

}  // namespace

GameGraphicsMonster* GameGraphicsMonster::Create() {
    return engine::MakeAutoreleased<GameGraphicsMonster>();
}

bool GameGraphicsMonster::IsBoard() const {
    return ExistFsmEvent(kEventBoard);
}

GraphicsBoard* GameGraphicsMonster::board() const {
    return engine::As<GraphicsBoard>(sheet_);
}

OverlayGraphicsBoard* GameGraphicsMonster::overlay() const {
    return engine::As<OverlayGraphicsBoard>(sheet_);
}

void GameGraphicsMonster::InitGraphics() {
    if (IsBoard() && GAME_CHECK(image_node()))
        InitGraphics(image_node(), Parm(kEventBoard, kBrush), Parm(kEventBoard, kMode));
}

void GameGraphicsMonster::InitGraphics(engine::ImageBox* image, ETextureId brush, int mode) {
    if (!image || !image->parent()) return;
    // The old sheet goes before the brush is looked up, so a brush without a file leaves the part
    // with no sheet at all.
    RemoveBoard();
    const std::string brush_file = FileOf(brush);
    if (brush_file.empty()) return;
    const bool stack = mode == kBoardOverlay;
    if (stack) {
        sheet_ = OverlayGraphicsBoard::Create(image->picture_name(), brush_file, kWhite);
    } else {
        sheet_ = GraphicsBoard::Create(image->picture_name(), brush_file, mode, kWhite);
    }
    if (!sheet_) return;
    // The sheet gets the image's z and is added after it, so it is drawn on top.
    image->parent()->AddChild(sheet_, image->z());
    sheet_->SetAnchor(stack ? engine::Vec2{0.5f, 0.5f} : engine::Vec2{});
    // The two kinds are anchored differently: the stack by its centre at the image's position, the
    // board by its corner, whose place is carried through world space into the parent's.
    sheet_->SetPosition(stack ? image->position() : image->parent()->ToLocal(image->ToWorld()));
    sheet_->SetScale(image->scale_x(), image->scale_y());
}

void GameGraphicsMonster::RemoveBoard() {
    // The parent keeps the sheet alive, so clearing the weak pointer alone would leave it lying
    // over the image.
    if (sheet_) sheet_->RemoveFromParent();
    sheet_ = nullptr;
    is_brush_ = true;  // what a new board starts with
}

std::string GameGraphicsMonster::ToolFile(bool brush) const {
    const ETextureId id = IsBoard() ? Parm(kEventBoard, brush ? kBrush : kEraser) : 0;
    return id != 0 ? FileOf(id) : "";
}

void GameGraphicsMonster::SetBrushOrEraser(bool brush) {
    // Asking for the tool already in hand gives an empty name and ends here, as does a row without
    // that tool.
    const std::string file = brush != is_brush_ ? ToolFile(brush) : "";
    engine::Sprite* tool = file.empty() ? nullptr : engine::Sprite::Create(file);
    if (!tool) return;
    // The flag changes once the sprite exists, so a failed load can be tried again.
    is_brush_ = brush;
    if (!brush) tool->SetScale(kEraserScale);
    OnSheet(*this, [&](auto& sheet) { brush ? sheet.SetBrush(tool, kWhite) : sheet.SetEraser(tool, false); });
}

void GameGraphicsMonster::DrawBoard(engine::Vec2 world) {
    if (!is_draw_ || !IsBoard() || !node() || !node()->parent()) return;
    // The last point is kept when the move is too short, so slow movement adds up. With steps of
    // 15 along a line, the distances are 15, 30 and 45, and the third step draws one stroke of 45.
    if (world.distance(draw_touch_last_pos_) < kShortestStroke) return;
    const engine::Vec2 from = node()->parent()->ToLocal(draw_touch_last_pos_),
                       to = node()->parent()->ToLocal(world);
    const engine::Size size = node()->content_size();
    // The lower left corner of the node in its parent's space. A node of 200 by 80 at (100, 100)
    // with a centred anchor has it at (0, 60).
    const engine::Vec2 corner =
        node()->position() - engine::Vec2{size.width * node()->anchor().x, size.height * node()->anchor().y};
    // The end of the stroke alone is tested; one that enters from outside is drawn from its
    // outside start.
    if (engine::Rect{corner.x, corner.y, size.width, size.height}.Contains(to))
        OnSheet(*this, [&](auto& sheet) { sheet.BrushMove(from, to); });
    // Also moved on when nothing was drawn, so a finger that comes back starts from its last point
    // outside, not from where it left.
    draw_touch_last_pos_ = world;
}

void GameGraphicsMonster::ChangeGraphicsBoard(ETextureId picture, bool brush) {
    if (const std::string file = overlay() ? FileOf(picture) : ""; !file.empty())
        ChangeGraphicsBoard(file, brush);
}

void GameGraphicsMonster::ChangeGraphicsBoard(const std::string& picture, bool brush) {
    // A picture that is already the current one is not put on again.
    if (!overlay() || overlay()->IsCurrentNative(picture)) return;
    if (const std::string tool = ToolFile(brush); !tool.empty())
        overlay()->ChangeGraphicsBoard(picture, tool, kWhite);
}

void GameGraphicsMonster::ClearBoard() {
    if (board()) board()->ClearRenderTexture();
    if (overlay()) overlay()->ClearGraphicsBoards();
}

void GameGraphicsMonster::ClearBoardSlowly() {
    if (board()) board()->ClearRenderTextureSlowly(kFadeTime);
    if (overlay()) overlay()->ClearGraphicsBoardsSlowly();
}

void GameGraphicsMonster::RefreshImgRes(ETextureId id) {
    // The base class must load the picture first, because the new sheet is made from the image's
    // picture name. What was painted on the old sheet is gone.
    GameMonster::RefreshImgRes(id);
    InitGraphics();
}

// Both then drive the other's image, with its row.
void GameGraphicsMonster::CopyFrom(engine::Ref* other) {
    GameMonster::CopyFrom(other);
    const auto* source = dynamic_cast<GameGraphicsMonster*>(other);
    if (!source || source == this) return;
    // The own sheet is rebuilt after the base copy, and the paint is taken over if both parts then
    // have the same kind of sheet.
    InitGraphics();
    if (board() && source->board()) board()->CopyFrom(source->board());
    if (overlay() && source->overlay()) overlay()->CopyFrom(source->overlay());
}

void GameGraphicsMonster::Ready() {
    GameMonster::Ready();
    ClearBoard();
}

void GameGraphicsMonster::Clear() {
    RemoveBoard();
    GameMonster::Clear();
    draw_touch_last_pos_ = {};
    is_draw_ = false;
}
