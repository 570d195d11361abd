/*
 * Shows a picture through a shader that also reads a layer, and paints into that layer with a
 * brush or an eraser. InitWithFile makes the layer, the picture and the tool, then binds them with
 * a material and clears the layer. Clicks and moves become points, which Stamp draws between one
 * Begin and End. Long strokes can be queued in pieces and a clearing can be spread over time, both
 * by scheduled steps. The mode picks the shader and also what an empty layer looks like.
 */
#include "Shared/Custom/GraphicsBoard.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "engine/scene/DrawNode.h"
#include "Shared/Tools/DrawingError.h"

using namespace engine;

namespace {

constexpr char kStrokeStep[] = "stroke", kFadeStep[] = "fade";
constexpr float kLongestStroke = 200;  // of one frame
constexpr Vec2 kFrameMargin{20, 20};
constexpr Color4F kPanelGrey{0.9f, 0.9f, 0.9f, 1};
// Source times one plus target times zero: the drawn pixels overwrite, alpha included.
constexpr Blend kReplaceBlend{BlendFactor::kOne, BlendFactor::kZero};

constexpr struct {
    EGraphicsBoardMode mode;
    const char* name;
} kPrograms[] = {
    {kBoardColor, "Color"},
    {kBoardColorWithPalette, "ColorWithPalette"},
    {kBoardColorWithStencil, "ColorWithStencil"},
    {kBoardStencil, "Stencil"},
    {kBoardEraserWithPalette, "EraserWithPalette"},
    {kBoardColorAsBG, "ColorAsBG"},
};

// kBoardColorWithStencil loads Shaders/GraphicsBoard_ColorWithStencil.vsh and .fsh. A mode without
// a row gives null.
Program* ProgramOf(EGraphicsBoardMode mode) {
    for (const auto& row : kPrograms) {
        if (row.mode != mode) continue;
        const std::string stem = std::string("Shaders/GraphicsBoard_") + row.name;
        return Program::Load(stem + ".vsh", stem + ".fsh");
    }
    return nullptr;
}

// The argument types choose the InitWithFile overload; a board whose init fails is not handed out.
template <class... Arguments>
GraphicsBoard* NewBoard(const Arguments&... arguments) {
    GraphicsBoard* board = GraphicsBoard::Create();
    return board->InitWithFile(arguments...) ? board : nullptr;
}

}  // namespace

GraphicsBoard* GraphicsBoard::Create(const std::string& picture, const std::string& brush,
                                     EGraphicsBoardMode mode, Color4 color) {
    return NewBoard(picture, brush, mode, color);
}

GraphicsBoard* GraphicsBoard::Create(Sprite* picture, Sprite* brush, EGraphicsBoardMode mode, Color4 color) {
    return NewBoard(picture, brush, mode, color);
}

GraphicsBoard* GraphicsBoard::Create(Rect rect, const std::string& brush, bool as_background, Color4 color) {
    return NewBoard(rect, brush, as_background, color);
}

bool GraphicsBoard::InitWithFile(const std::string& picture, const std::string& brush,
                                 EGraphicsBoardMode mode, Color4 color) {
    return InitWithFile(Sprite::Create(picture), Sprite::Create(brush), mode, color);
}

bool GraphicsBoard::InitWithFile(Sprite* picture, Sprite* brush, EGraphicsBoardMode mode, Color4 color) {
    // Set before ClearRenderTexture at the end, which decides by it.
    mode_ = mode;
    // The layer is as large as the picture, and without a picture there is no board. A missing
    // brush doesn't fail: the board is made, but CanPaint stays false until it gets one.
    render_texture_ = picture ? CreateLayer(picture->content_size()) : nullptr;
    if (!render_texture_) return false;
    SetPicture(picture);
    if (brush) {
        brush->SetAnchor({0.5f, 0.5f});
        brush->SetPosition({});
    }
    SetBrush(brush, color);
    // Comes after SetPicture, as the material is put on native_sprite_.
    SetShader(mode);
    ClearRenderTexture();
    return true;
}

// Needs no picture file: a snapshot of a white sheet serves as one, for a background with the grey
// panel on it.
bool GraphicsBoard::InitWithFile(Rect rect, const std::string& brush, bool as_background, Color4 color) {
    const Size size{rect.width, rect.height};
    RenderTexture* sheet = CreateLayer(size, kWhitePaint);
    if (!sheet) return false;
    if (as_background) DrawInto(*sheet, CreateBGDrawNode(size, kFrameMargin));
    return InitWithFile(Snapshot(*sheet), Sprite::Create(brush),
                        as_background ? kBoardColorAsBG : kBoardColor, color);
}

void GraphicsBoard::SetBrush(Sprite* sprite, Color4 color) {
    // A null sprite keeps the present tool and only dips it anew.
    if (sprite) graphics_sprite_ = sprite;
    if (graphics_sprite_) DipBrush(*graphics_sprite_, color);
}

void GraphicsBoard::SetEraser(Sprite* sprite, bool clear) {
    if (sprite) graphics_sprite_ = sprite;
    if (graphics_sprite_) graphics_sprite_->SetBlend(kEraserBlend);
    // Covers the whole layer with black, so that the eraser has something to take away.
    if (clear) ClearRenderTexture(kBlackPaint);
}

// Read from the tool's blend, as no flag is kept. It is false without a tool as well.
bool GraphicsBoard::IsBrushOrEraser() const {
    return graphics_sprite_ && graphics_sprite_->blend().source == BlendFactor::kOne;
}

void GraphicsBoard::BrushClick(Vec2 point) {
    if (GAME_CHECK(CanPaint())) Stamp({point});
}

void GraphicsBoard::BrushMove(Vec2 from, Vec2 to) {
    if (GAME_CHECK(CanPaint())) Stamp(StampPoints(from, to, StampSpacing::kEven));
}

// Spreads a long stroke over several frames, so that none has to stamp it whole. A length of 500
// becomes pieces of 200, 200 and 100. Strokes shorter than one unit are dropped.
void GraphicsBoard::BrushMoveIntelligent(Vec2 from, Vec2 to) {
    float left = from.distance(to);
    if (!GAME_CHECK(CanPaint()) || left < 1) return;
    // Painted at once only when nothing waits, or it would overtake the earlier pieces.
    if (pending_.empty() && left <= kLongestStroke) return BrushMove(from, to);
    for (; left > kLongestStroke; left -= kLongestStroke) {
        // The share is taken of what is left, since from moves along: first 200 / 500, then 200 /
        // 300.
        pending_.push_back({from, from + (to - from) * (kLongestStroke / left)});
        from = pending_.back().to;
    }
    pending_.push_back({from, to});
    // The step isn't removed when the queue runs empty; it idles and serves the next long stroke.
    if (!IsScheduled(kStrokeStep))
        Schedule(kStrokeStep, [this](float dt) { BrushMoveIntelligentUpdate(dt); });
}

// One piece a call, the oldest first.
void GraphicsBoard::BrushMoveIntelligentUpdate(float) {
    if (pending_.empty()) return;
    BrushMove(pending_.front().from, pending_.front().to);
    pending_.pop_front();
}

void GraphicsBoard::renderBrush(Sprite* stamp, Vec2 point) {
    if (!stamp || !render_texture_) return;
    // The layer's rows run from the top, so y is turned over, 40 becoming 260 in a height of 300,
    // and the stamp is flipped to match.
    stamp->SetPosition({point.x, SizeOf(*render_texture_).height - point.y});
    stamp->SetFlip(false, true);
    render_texture_->Draw(stamp);
}

void GraphicsBoard::ClearRenderTexture() {
    if (!render_texture_) return;
    // An empty background isn't clear but shows its panel.
    if (mode_ == kBoardColorAsBG)
        ClearRenderTextureWithNode(CreateBGDrawNode(SizeOf(*render_texture_), kFrameMargin));
    else
        ClearRenderTexture(kClearPaint);
}

void GraphicsBoard::ClearRenderTexture(Color4F color) {
    if (render_texture_) render_texture_->Clear(color);
}

void GraphicsBoard::ClearRenderTextureWithNode(Node* node) {
    // White goes under the node, so whatever it leaves uncovered ends up white.
    ClearRenderTexture(kWhitePaint);
    if (render_texture_) DrawInto(*render_texture_, node);
}

void GraphicsBoard::ClearRenderTextureSlowly(float seconds) {
    if (!render_texture_) return;
    if (seconds <= 0) {
        // Otherwise a fade still under way would go on over the cleared layer.
        Unschedule(kFadeStep);
        return ClearRenderTexture();
    }
    fade_.Start(seconds);
    Schedule(kFadeStep, [this](float dt) { ClearRenderScheduleCallback(dt); });
}

void GraphicsBoard::ClearRenderScheduleCallback(float dt) {
    if (!render_texture_) return;
    const Size size = SizeOf(*render_texture_);
    // Half the longer side: 200 for a layer of 400 by 300. When Step reports the end, the schedule
    // is dropped.
    if (!fade_.Step(*render_texture_, std::max(size.width, size.height) / 2, dt)) Unschedule(kFadeStep);
}

// Nothing of the layer shines through: a background's grey would add to the snapshot and turn it white.
void GraphicsBoard::ReplaceDisplay(Sprite* snapshot) {
    ClearRenderTexture();
    if (render_texture_) DrawCentered(*render_texture_, snapshot, kReplaceBlend);
}

// Takes over the picture, the brush's shape, the painting and the mode. The tool's colour and
// blend are not copied: a present tool keeps its own, a new one is dipped in white. Without a
// layer in the other board nothing changes.
void GraphicsBoard::CopyFrom(const GraphicsBoard* other) {
    if (!other || other == this || !other->render_texture_) return;
    // A board that was never initialised gets an empty sprite to receive the frame.
    if (!native_sprite_) SetPicture(MakeAutoreleased<Sprite>());
    native_sprite_->SetFrame(other->native_sprite_->frame());
    native_sprite_->SetAnchor(other->native_sprite_->anchor());
    if (const Sprite* brush = other->graphics_sprite_) {
        if (!graphics_sprite_) SetBrush(MakeAutoreleased<Sprite>(), Color3::kWhite);
        graphics_sprite_->SetFrame(brush->frame());
    }
    const Size size = SizeOf(*other->render_texture_);
    // A layer of the right size is used again; ReplaceDisplay overwrites its contents.
    if (!render_texture_ || SizeOf(*render_texture_) != size) render_texture_ = CreateLayer(size);

    // Must come before ReplaceDisplay, which clears according to the mode.
    mode_ = other->mode_;
    Sprite* painting = Sprite::Create(other->render_texture_->texture());
    painting->SetFlip(false, true);  // so that row 0 becomes row 0
    ReplaceDisplay(painting);
    // Last, because the layer may be new and the material has to read its texture.
    SetShader(mode_);
}

void GraphicsBoard::SetShader(EGraphicsBoardMode mode) {
    Material* material = render_texture_ ? Material::Create(ProgramOf(mode)) : nullptr;
    if (!material) return;
    // The layer's texture is bound, not its contents, so later strokes show without another call.
    // A new layer needs a new binding.
    material->SetTexture("u_texture1", render_texture_->texture());
    if (mode == kBoardColorAsBG) material->SetVector("filter_color", 1, 1, 1, 1);
    native_sprite_->SetMaterial(material);
    LogDrawingError("Classes/Shared/Custom/GraphicsBoard", __func__, __LINE__);
}

// The corners are relative to the middle: 400 by 300 with a margin of 20 gives x = 180 and y =
// 130, a panel of 360 by 260 placed at (200, 150).
DrawNode* GraphicsBoard::CreateBGDrawNode(Size size, Vec2 margin) {
    const Vec2 middle{size.width / 2, size.height / 2};
    const auto [x, y] = middle - margin;
    const Vec2 corners[] = {{-x, -y}, {x, -y}, {x, y}, {-x, y}};
    DrawNode* panel = DrawNode::Create();
    panel->AddPolygon(corners, kPanelGrey, 0, kPanelGrey);
    panel->SetPosition(middle);
    return panel;
}

// The file name is fixed, so each save goes to the same path.
bool GraphicsBoard::SaveBlendTex() const {
    return render_texture_ && render_texture_->ReadImage()->Save(Files::Get().writable_path() + "cc.png");
}

void GraphicsBoard::SetPosition(Vec2 position) {
    // Moves the node first, because ToWorld is asked for its new place.
    Node::SetPosition(position);
    if (render_texture_)
        render_texture_->SetPosition(ToWorld() + Vec2{content_size().width, content_size().height} / 2);
}

void GraphicsBoard::SetAnchor(Vec2 anchor) {
    Node::SetAnchor(anchor);
    // The picture has its own anchor, which must follow or it would lie beside the node's points.
    if (native_sprite_) native_sprite_->SetAnchor(anchor);
}

Size GraphicsBoard::graphics_board_size() const {
    return GAME_CHECK(render_texture_) ? SizeOf(*render_texture_) : Size{};
}

// The picture's lower left corner when it is centred by the holder's anchor. A holder at (500,
// 400) with anchor 0.5 and a picture of 300 by 200 give (350, 300). The size is the picture's, not
// the holder's.
Vec2 GraphicsBoard::CornerUnder(const Node& holder) const {
    const Size size = native_sprite_ ? native_sprite_->content_size() : Size{};
    return holder.position() - Vec2{size.width * holder.anchor().x, size.height * holder.anchor().y};
}

void GraphicsBoard::SetPicture(Sprite* picture) {
    // The old picture leaves the tree first, else both would be drawn.
    if (native_sprite_) native_sprite_->RemoveFromParent();
    native_sprite_ = picture;
    picture->SetBlend(kBrushBlend);
    AddChild(picture, 0);
}

// Stamp uses the layer, the tool and its frame without a test of its own, so its callers ask here
// first.
bool GraphicsBoard::CanPaint() const {
    return render_texture_ && graphics_sprite_ && graphics_sprite_->frame();
}

// Drawing is done at once, so one sprite serves for all stamps.
void GraphicsBoard::Stamp(const std::vector<Vec2>& points) {
    // A copy of the tool's look, so that placing and flipping the stamp leaves the tool itself as
    // it was.
    const auto stamp = Make<Sprite>();
    stamp->SetFrame(graphics_sprite_->frame());
    stamp->SetColor(graphics_sprite_->color());
    stamp->SetOpacity(graphics_sprite_->opacity());
    stamp->SetBlend(graphics_sprite_->blend());
    stamp->SetScale(graphics_sprite_->scale());
    render_texture_->Begin();
    renderBrushBefore();
    // Unlike BrushCanvas, this passes on points beside the layer too, so a stamp centred outside
    // can still reach over the edge.
    for (const Vec2 point : points)
        renderBrush(stamp, point - position());
    renderBrushAfter();
    render_texture_->End();
}
