/*
 * Turns clicks and moves into stamps of a brush on a layer. Both go through Stamp, which opens the
 * layer, calls the subclass's hooks around the points and closes it again. A subclass has to fill
 * layer_ and brush_ first.
 */
#include "Shared/Custom/BrushCanvas.h"

#include "engine/base/Check.h"

using namespace engine;

namespace {

constexpr char kFadeStep[] = "fade";
constexpr float kFadeTime = 2;

}  // namespace

void BrushCanvas::BrushClick(Vec2 point) {
    Stamp({point});
}

void BrushCanvas::BrushMove(Vec2 from, Vec2 to) {
    Stamp(StampPoints(from, to, StampSpacing::kOneUnit));
}

void BrushCanvas::ClearRenderTexture() {
    if (layer_) layer_->Clear(kClearPaint);
}

void BrushCanvas::ClearRenderTextureSlowly() {
    if (!layer_) return;
    fade_.Start(kFadeTime);
    // Step returns false when the fade is over, and the schedule then ends itself.
    node_.Schedule(kFadeStep, [this](float dt) {
        if (!fade_.Step(*layer_, SizeOf(*layer_).width / 2, dt)) node_.Unschedule(kFadeStep);
    });
}

void BrushCanvas::DrawAt(Sprite& tool, Vec2 point) {
    tool.SetPosition(point);
    layer_->Draw(&tool);
}

void BrushCanvas::Stamp(const std::vector<Vec2>& points) {
    if (!GAME_CHECK(brush_, "pBrush can not be null") || !GAME_CHECK(layer_, "m_pRenderTex can not be null"))
        return;
    const Size size = SizeOf(*layer_);
    const Rect area{node_.position().x, node_.position().y, size.width, size.height};
    layer_->Begin();
    renderBrushBefore();
    // With the node at (100, 50), a point at (130, 70) reaches renderBrush as (30, 20).
    for (const Vec2 point : points)
        if (area.Contains(point)) renderBrush(point - node_.position());
    renderBrushAfter();
    layer_->End();
}
