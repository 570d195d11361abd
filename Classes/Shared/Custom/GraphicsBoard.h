#pragma once
#include <deque>
#include <string>

#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"
#include "Shared/Custom/LayerPainting.h"

namespace engine {
class DrawNode;
}

// How a board shows its picture and its paint. Plain ints, since tables hold them too.
using EGraphicsBoardMode = int;
enum : EGraphicsBoardMode {
    kBoardNone = -1,
    kBoardColor,              // paint over the picture
    kBoardColorWithPalette,   // the same, within the picture's shape
    kBoardColorWithStencil,   // paint alone, within the picture's shape
    kBoardStencil,            // the picture, where it was painted
    kBoardEraserWithPalette,  // the picture, where it was not
    kBoardOverlay,            // no mode of a board: a table asks for an OverlayGraphicsBoard with it
    kBoardColorAsBG           // paint over all of the picture that isn't white
};

// A picture to paint on. Strokes go into a layer off the screen, which the picture's program reads; the layer
// holds its rows as the picture does, the top one first.
// Points are in the parent's space and count from the board's position, whatever its scale and anchor: that
// is where the caller has the picture's lower left corner.
class GraphicsBoard : public engine::Node {
public:
    // Null without the picture; without the brush it can't paint until it gets one.
    static GraphicsBoard* Create(const std::string& picture, const std::string& brush,
                                 EGraphicsBoardMode mode, engine::Color4 color);
    static GraphicsBoard* Create(engine::Sprite* picture, engine::Sprite* brush, EGraphicsBoardMode mode,
                                 engine::Color4 color);
    // A white sheet; as a background, a grey one in a white frame.
    static GraphicsBoard* Create(engine::Rect rect, const std::string& brush, bool as_background,
                                 engine::Color4 color);
    static GraphicsBoard* Create() { return engine::MakeAutoreleased<GraphicsBoard>(); }  // for CopyFrom
    bool InitWithFile(const std::string& picture, const std::string& brush, EGraphicsBoardMode mode,
                      engine::Color4 color);
    bool InitWithFile(engine::Sprite* picture, engine::Sprite* brush, EGraphicsBoardMode mode,
                      engine::Color4 color);
    bool InitWithFile(engine::Rect rect, const std::string& brush, bool as_background, engine::Color4 color);

    // A null sprite keeps the present one. With clear the layer turns black, to be rubbed away.
    void SetBrush(engine::Sprite* sprite, engine::Color4 color);
    void SetEraser(engine::Sprite* sprite, bool clear);
    bool IsBrushOrEraser() const;  // true for the brush

    void BrushClick(engine::Vec2 point);
    void BrushMove(engine::Vec2 from, engine::Vec2 to);
    // A long stroke is drawn piece by piece in the next frames, and later ones wait behind it.
    void BrushMoveIntelligent(engine::Vec2 from, engine::Vec2 to);
    void BrushMoveIntelligentUpdate(float dt);
    bool IsBrushIntelligentDone() const { return pending_.empty(); }
    void renderBrushBefore() {}
    void renderBrush(engine::Sprite* stamp, engine::Vec2 point);  // from the corner; the layer is begun
    void renderBrushAfter() {}

    void ClearRenderTexture();  // as the mode starts
    void ClearRenderTexture(engine::Color4F color);
    void ClearRenderTextureWithNode(engine::Node* node);
    void ClearRenderTextureSlowly(float seconds);  // leaves the corners
    void ClearRenderScheduleCallback(float dt);
    void ReplaceDisplay(engine::Sprite* snapshot);
    void CopyFrom(const GraphicsBoard* other);  // picture, brush texture, mode and painting
    void SetShader(EGraphicsBoardMode mode);
    static engine::DrawNode* CreateBGDrawNode(engine::Size size, engine::Vec2 margin);
    bool SaveBlendTex() const;

    void SetPosition(engine::Vec2 position) override;
    void SetAnchor(engine::Vec2 anchor) override;  // the picture's too

    void listenBackToForeground(engine::Ref* sender) { SetShader(mode_); }
    void listenEnterToBackground(engine::Ref* sender) {}

    EGraphicsBoardMode mode() const { return mode_; }
    engine::RenderTexture* render_texture() const { return render_texture_; }
    engine::Sprite* native_sprite() const { return native_sprite_; }
    engine::Sprite* graphics_sprite() const { return graphics_sprite_; }
    engine::Size graphics_board_size() const;
    // For a holder that has the picture on its own anchor point: the lower left corner, as its parent sees
    // it.
    engine::Vec2 CornerUnder(const engine::Node& holder) const;

private:
    struct Segment {
        engine::Vec2 from, to;
    };

    void SetPicture(engine::Sprite* picture);
    bool CanPaint() const;
    void Stamp(const std::vector<engine::Vec2>& points);

    engine::Retained<engine::Sprite> native_sprite_;    // the picture, a child
    engine::Retained<engine::Sprite> graphics_sprite_;  // brush or eraser: what stamps look like
    engine::Retained<engine::RenderTexture> render_texture_;
    LayerFade fade_;
    std::deque<Segment> pending_;
    EGraphicsBoardMode mode_ = kBoardNone;
};
