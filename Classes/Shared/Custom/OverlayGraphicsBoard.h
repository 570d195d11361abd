#pragma once
#include <string>
#include <vector>

#include "Shared/Custom/GraphicsBoard.h"

// Pictures that are uncovered one over the other, centred on the node. Only the top one is painted; those
// below stay as they were left. Points are in the parent's space, and exact at scale 1.
class OverlayGraphicsBoard : public engine::Node {
public:
    // Empty when the picture is missing.
    static OverlayGraphicsBoard* Create(const std::string& picture, const std::string& brush,
                                        engine::Color4 color);
    bool Init(const std::string& picture, const std::string& brush, engine::Color4 color);

    // A new top board, with a brush of its own; null when it can't be made.
    GraphicsBoard* ChangeGraphicsBoard(const std::string& picture, const std::string& brush,
                                       engine::Color4 color);
    GraphicsBoard* ChangeGraphicsBoardNull();
    bool IsCurrentNative(const std::string& picture) const { return picture == cur_native_; }
    const std::vector<GraphicsBoard*>& graphics_boards() const { return boards_; }

    void ClearGraphicsBoards();
    void ClearGraphicsBoardsSlowly();  // boards that come meanwhile go too

    void BrushClick(engine::Vec2 point);
    void BrushMove(engine::Vec2 from, engine::Vec2 to);
    void SetBrush(engine::Sprite* sprite, engine::Color4 color);
    void SetEraser(engine::Sprite* sprite, bool clear);

    void CopyFrom(const OverlayGraphicsBoard* other);

private:
    GraphicsBoard* Push(GraphicsBoard* board);

    std::vector<GraphicsBoard*> boards_;  // children, the bottom one first
    std::string cur_native_;
};
