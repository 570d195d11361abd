#pragma once
#include <vector>

#include "Shared/Custom/GraphicsBoard.h"

// Undo for one board: a stack of snapshots of its painting.
class GraphicsBoardTool : public engine::Ref {
public:
    static GraphicsBoardTool* Create(GraphicsBoard* board);  // null without one
    bool Init(GraphicsBoard* board);

    void PushRender();
    void PopRender();               // the board is as it was at the last push
    void ClearRenders(bool reset);  // with reset the board is cleared too
    const std::vector<engine::Retained<engine::Sprite>>& render_sprites() const { return render_sprites_; }

    // The painted share is not counted.
    int CountDrawRate() const { return last_draw_rate(); }
    int last_draw_rate() const { return 0; }

private:
    engine::Retained<GraphicsBoard> board_;
    std::vector<engine::Retained<engine::Sprite>> render_sprites_;
};
