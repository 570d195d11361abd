#pragma once
#include "Implementary/GameObject/Monster/GameMonster.h"

class GraphicsBoard;
class OverlayGraphicsBoard;

// A part whose image can be painted on: a board, or a stack of them, lies over it as its sibling.
class GameGraphicsMonster : public GameMonster {
public:
    static GameGraphicsMonster* Create();

    bool IsBoard() const;  // its row asks for one
    void InitGraphics();
    void InitGraphics(engine::ImageBox* image, ETextureId brush, int mode);
    // At most one of them is there.
    GraphicsBoard* board() const;
    OverlayGraphicsBoard* overlay() const;

    bool is_draw() const { return is_draw_; }  // a stroke is in progress
    void set_is_draw(bool draws) { is_draw_ = draws; }
    void set_draw_touch_last_pos(engine::Vec2 world) { draw_touch_last_pos_ = world; }
    void SetBrushOrEraser(bool brush);
    void DrawBoard(engine::Vec2 world);

    // Puts another picture on the stack, to be uncovered with the brush's shape or the eraser's.
    void ChangeGraphicsBoard(ETextureId picture, bool brush);
    void ChangeGraphicsBoard(const std::string& picture, bool brush);
    void ClearBoard();
    void ClearBoardSlowly();

    void RefreshImgRes(ETextureId id) override;
    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Clear() override;

private:
    std::string ToolFile(bool brush) const;  // "" when the row has none
    void RemoveBoard();

    bool is_draw_ = false;
    bool is_brush_ = true;
    engine::Vec2 draw_touch_last_pos_;
    engine::Weak<engine::Node> sheet_;  // the board or the stack; the layout keeps it
};
