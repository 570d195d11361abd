/*
 * Fills the closed areas of a line drawing, one point at a time. The blank picture decides which
 * pixels may be filled and gives the mask its areas; a second sprite takes the colour and is
 * shown. A fill goes from the world point to a pixel, takes that pixel's area from the mask,
 * paints its runs and rims, then uploads the texture and resets the mask.
 */
#include "Shared/Custom/ImageDataGraphics.h"

#include "engine/base/Check.h"

using namespace engine;

namespace {

bool IsOpenPixel(const ImageDataSprite* sprite, int x, int y, Color4& out) {
    return sprite && sprite->GetPixelColor(x, y, out) && out.a < FillMask::kLineAlpha;
}

}  // namespace

ImageDataGraphics* ImageDataGraphics::Create(const std::string& picture, const std::string& saved) {
    auto* page = MakeAutoreleased<ImageDataGraphics>();
    return page->Init(picture, saved) ? page : nullptr;
}

bool ImageDataGraphics::Init(const std::string& picture, const std::string& saved) {
    src_sprite_ = ImageDataSprite::Create(picture, true);
    if (GAME_CHECK(src_sprite_)) mask_ = FillMask(*src_sprite_->image());
    dst_sprite_ = saved.empty() ? nullptr : ImageDataSprite::Create(saved, true);
    // A saved page of another size would not fit the runs and pixel indexes of the mask, so the
    // blank picture is loaded again in its place.
    if (!dst_sprite_ || (src_sprite_ && !dst_sprite_->HasSizeOf(*src_sprite_)))
        dst_sprite_ = ImageDataSprite::Create(picture, true);
    if (GAME_CHECK(dst_sprite_)) AddChild(dst_sprite_, 0);
    return true;
}

bool ImageDataGraphics::FillColor(Vec2 world, Color4 color) {
    if (!dst_sprite_ || color.a < FillMask::kLineAlpha) return false;
    const auto [x, y] = PixelUnder(world);
    if (!IsInArea(x, y)) return false;
    // Asked before the fill: afterwards the pixel has an alpha of at least kLineAlpha and no
    // longer counts as open.
    const bool was_blank = IsInDstArea(x, y);
    FillAreaColor(x, y, color);
    dst_sprite_->UpdateTex();
    // The fill took the area out of the mask; without the reset a second fill there would find
    // nothing to colour.
    ResetFlag();
    return was_blank;
}

void ImageDataGraphics::CleanGraphics() {
    ResetFlag();
    if (dst_sprite_) dst_sprite_->CopyFromImage(src_sprite_, true);
}

bool ImageDataGraphics::SaveGraphics(const std::string& path) const {
    return dst_sprite_ && dst_sprite_->SaveImage(path);
}

void ImageDataGraphics::FillAreaColor(int x, int y, Color4 color) {
    const FillMask::Area* area = mask_.TakeArea(x, y);
    if (!area || !dst_sprite_) return;
    dst_sprite_->PaintRuns(area->runs, color);
    // The first pixel of a rim is mixed from the rim's colour and the fill, then copied to the
    // others, so each rim is mixed just once.
    for (const FillMask::Rim& rim : area->rims) {
        RefreshDst(rim.x, rim.y, rim.color, color);
        dst_sprite_->SpreadFirstPixel(rim);
    }
}

void ImageDataGraphics::RefreshDst(int x, int y, Color4 base, Color4 fill) {
    if (dst_sprite_) dst_sprite_->SetPixelColor(x, y, base, fill);
}

bool ImageDataGraphics::IsInArea(int x, int y) const {
    Color4 ignored;
    return IsInArea(x, y, ignored);
}

bool ImageDataGraphics::IsInArea(int x, int y, Color4& out) const {
    return IsOpenPixel(src_sprite_, x, y, out);
}

bool ImageDataGraphics::IsInDstArea(int x, int y) const {
    Color4 ignored;
    return IsInDstArea(x, y, ignored);
}

bool ImageDataGraphics::IsInDstArea(int x, int y, Color4& out) const {
    return IsOpenPixel(dst_sprite_, x, y, out);
}

ImageDataGraphics::Point ImageDataGraphics::PixelUnder(Vec2 world) const {
    const Vec2 point = dst_sprite_->ToLocal(world);
    return {static_cast<int>(point.x), static_cast<int>(point.y)};
}
