#pragma once
#include <functional>
#include <string>
#include <vector>

#include "Shared/Custom/GraphicsBoard.h"

// A colouring picture of regions under an outline, centred on the node. Each region is a board of its own, so
// that a stroke stays in the region in which it began. Points are in the parent's space.
class FragmentGraphicBoard : public engine::Node {
public:
    using SaveCallback = std::function<void(engine::RenderTexture* layer, const std::string& path)>;

    static FragmentGraphicBoard* Create(const std::string& outline);  // null when it is missing
    bool InitWithFile(const std::string& outline);

    // First the regions, then the background, which is what they leave of a sheet.
    void AddFragment(const std::string& picture, const std::string& brush, engine::Color4 color);
    void AddBackground(engine::Rect sheet, const std::string& brush, engine::Color4 color);
    GraphicsBoard* bg_graphics_board() const { return boards_.size() >= 2 ? boards_.back() : nullptr; }
    int graphics_boards_count() const { return static_cast<int>(boards_.size()); }
    engine::Sprite* native_sprite() const { return native_sprite_; }

    // The first region that isn't clear there, or whose picture ends before it; else the background.
    void SelectCurGraphicsBoard(engine::Vec2 world);
    void SetCurGraphicsBoard(GraphicsBoard* board) { cur_board_ = board; }
    void SetCurGraphicsBoard(int index);
    GraphicsBoard* cur_graphics_board() const { return cur_board_; }

    // Scale and colour reach a board with RefreshGraphicsInfo, or when it is selected.
    void SetGraphicsScale(float scale) { graphics_scale_ = scale; }
    void SetGraphicsColor(engine::Color4 color) { graphics_color_ = color; }
    void RefreshGraphicsInfo();
    void SetBrush(engine::Sprite* sprite, engine::Color4 color);  // white stands for the stored colour
    void SetEraser(engine::Sprite* sprite, bool clear);
    bool IsBrushOrEraser() const { return is_brush_; }
    void SetFragBrushMode(bool fills) { click_fills_ = fills; }  // a click fills or empties its whole region
    bool IsFragBrushMode() const { return click_fills_; }

    void BrushClick(engine::Vec2 point);
    void BrushMove(engine::Vec2 from, engine::Vec2 to);
    void ClearGraphicsBoards();
    void CopyFrom(const FragmentGraphicBoard* other) {}

    // Writes what the screen shows of it from its lower left corner on, in the size of the first save. The
    // callback gets an empty path when nothing was written.
    void SaveBoard(const std::string& path, engine::Size size, const SaveCallback& done);

private:
    void AddBoard(GraphicsBoard* board, int z);
    GraphicsBoard* BoardAt(engine::Vec2 world) const;

    engine::Sprite* native_sprite_ = nullptr;  // the outline; a child, as the boards are
    std::vector<GraphicsBoard*> boards_;
    GraphicsBoard* cur_board_ = nullptr;
    engine::Retained<engine::RenderTexture> save_layer_;
    float graphics_scale_ = 1;
    engine::Color4 graphics_color_;
    bool is_brush_ = true, click_fills_ = false;
};
