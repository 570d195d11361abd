/*
 * Gathers triangles in one vertex and index list and hands them to GL when texture or blend
 * changes, a material comes in or the list is full. Triangles fills the batch and DrawBatch
 * empties it; whatever changes clip, stencil or target flushes first, so that earlier triangles
 * are drawn under the state they were meant for. Each entry of the target stack has its own clips
 * and stencil depth, which UseTarget sets again after a push or pop. Without a context the stacks
 * are still kept, but GL is not called.
 */
#include "engine/graphics/Renderer.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Display.h"
#include "engine/graphics/gl/Device.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Material.h"

namespace engine {
namespace {

constexpr size_t kMaxVertices = 65536;  // that 16-bit indices reach
constexpr int kMaxStencils = 8;         // one bit each

bool IsClear(const Vertex& vertex) {
    return vertex.color == Color4(0, 0, 0, 0);
}

Size PointsOf(const Texture* target) {
    return target ? target->size() : Display::Get().design_resolution();
}

// All of them beyond one and the same edge.
bool AreOutside(std::span<const Vertex> vertices, Size size) {
    // Each edge is tested by itself, because corners beyond different edges prove nothing: a
    // triangle from x = -5 to x = width + 5 crosses the whole target.
    const auto all = [vertices](auto beyond) {
        return std::ranges::all_of(vertices, beyond, &Vertex::position);
    };
    return all([](Vec2 p) { return p.x < 0; }) || all([size](Vec2 p) { return p.x > size.width; }) ||
           all([](Vec2 p) { return p.y < 0; }) || all([size](Vec2 p) { return p.y > size.height; });
}

Color4F Premultiplied(const Color4F& c) {
    return {c.r * c.a, c.g * c.a, c.b * c.a, c.a};
}

// From the lowest row first, premultiplied, as the graphics card has it.
Image* ToImage(const std::vector<uint8_t>& pixels, int width, int height) {
    Image* image = Image::Create(width, height);
    const size_t row = size_t{4} * width;
    // Turns the picture over: of 3 rows, row 0 goes to 2, row 1 stays and row 2 goes to 0.
    for (int y = 0; y < height; ++y)
        std::copy_n(pixels.data() + row * y, row, image->pixels() + row * (height - 1 - y));
    uint8_t* pixel = image->pixels();
    for (size_t i = 0; i < row * height; i += 4) {
        const int alpha = pixel[i + 3];
        // Alpha 0 would divide by zero, and 255 changes nothing.
        if (alpha == 0 || alpha == 255) continue;
        // Divides by alpha, rounded: 64 at alpha 128 gives (16320 + 64) / 128 = 128. A channel may
        // exceed its alpha, say 200 at 100, which makes 510; hence the limit of 255.
        for (size_t channel = i; channel < i + 3; ++channel)
            pixel[channel] = static_cast<uint8_t>(std::min((pixel[channel] * 255 + alpha / 2) / alpha, 255));
    }
    return image;
}

}  // namespace

Renderer& Renderer::Get() {
    static auto& renderer = *new Renderer;
    return renderer;
}

void Renderer::BeginFrame() {
    if (!has_context_) return;
    // Targets, clips and stencils that were not popped in the last frame end here.
    targets_.resize(1);
    targets_.front() = {};
    UseTarget();
    gl::Clear({0, 0, 0, 1});
}

void Renderer::EndFrame() {
    waits_for_frames_ ? Finish() : Flush();
}

void Renderer::Triangles(Texture* texture, const Material* material, Blend blend,
                         std::span<const Vertex> vertices, std::span<const uint16_t> indices) {
    if (!has_context_ || indices.empty()) return;
    // What nobody can see costs time all the same; a stencil cuts whatever its opacity.
    if (!writing_stencil_ && !material && blend == Blend{} &&
        std::all_of(vertices.begin(), vertices.end(), IsClear))
        return;
    if (!material && AreOutside(vertices, PointsOf(targets_.back().texture)))
        return;  // a shader may move them
    if (!texture) texture = white_;
    // A flush leaves texture_ null, so the first triangles after one always come through here and
    // set texture and blend for the new batch. A material forces a flush before its triangles, and
    // DrawBatch below sends them off alone.
    if (material || texture != texture_ || blend != blend_ ||
        vertices_.size() + vertices.size() > kMaxVertices) {
        Flush();
        texture_ = texture;
        blend_ = blend;
    }
    // Indices come counted from 0 within their own vertices. With 4 vertices already waiting, a
    // quad's 0, 1, 2, 0, 2, 3 become 4, 5, 6, 4, 6, 7.
    const auto first = static_cast<uint16_t>(vertices_.size());
    vertices_.insert(vertices_.end(), vertices.begin(), vertices.end());
    const auto added = indices_.insert(indices_.end(), indices.begin(), indices.end());
    std::for_each(added, indices_.end(), [first](uint16_t& index) { index += first; });
    if (material) DrawBatch(material);  // its values may change before the next flush
}

void Renderer::Quad(Texture* texture, const Material* material, Blend blend,
                    std::span<const Vertex, 4> corners) {
    // Two triangles that share the diagonal from lower left to upper right.
    static constexpr uint16_t kIndices[] = {0, 1, 2, 0, 2, 3};
    Triangles(texture, material, blend, corners, kIndices);
}

void Renderer::Flush() {
    DrawBatch(nullptr);
}

void Renderer::DrawBatch(const Material* material) {
    if (indices_.empty()) return;
    const Size size = PointsOf(targets_.back().texture);
    // Column by column, it takes 0 to width and 0 to height to -1 to 1: at width 960, x = 480
    // gives 2 / 960 * 480 - 1 = 0.
    const float projection[] = {2 / size.width, 0, 0, 0, 0, 2 / size.height, 0, 0, 0, 0, 1, 0, -1, -1, 0, 1};

    const Program* program = writing_stencil_ ? Program::Stencil() : Program::Default();
    // A stencil is judged by the picture's alpha alone, so a node's material is passed over while
    // one is written.
    if (writing_stencil_) material = nullptr;
    if (material) program = material->program();
    gl::UseProgram(program->handle());
    gl::SetUniform(program->Location("u_mvp"), projection);
    gl::SetUniform(program->Location("u_texture"), 0);
    if (writing_stencil_) gl::SetUniform(program->Location("u_threshold"), std::span(&threshold_, 1));
    if (material) {
        // Unit 0 is left to the batch's own texture; the material's begin at 1, in the order of
        // their uniform names.
        int unit = 0;
        for (const auto& [uniform, texture] : material->textures()) {
            gl::BindTexture(++unit, texture ? texture->handle() : white_->handle());
            gl::SetUniform(program->Location(uniform), unit);
        }
        for (const auto& [uniform, vector] : material->vectors())
            gl::SetUniform(program->Location(uniform), std::span(vector.values.data(), vector.count));
    }
    gl::BindTexture(0, texture_->handle());
    gl::SetBlend(blend_);
    gl::Draw(vertices_, indices_);
    vertices_.clear();
    indices_.clear();
    texture_ = nullptr;  // others count the references
}

// Rounds the edges, not the size, so that boxes with a common edge meet without gap or overlap: at
// scale 1.5 and origin 0, boxes from 0 to 1 and 1 to 2 become 0 to 2 and 2 to 3. In a texture a
// point is a pixel, so scale and origin stay 1 and 0.
Rect Renderer::ToPixels(const Rect& world) const {
    float scale = 1;
    Vec2 origin;
    if (!targets_.back().texture) {
        const Display& display = Display::Get();
        scale = display.scale_x();
        origin = {display.viewport().x, display.viewport().y};
    }
    const float left = std::round(origin.x + world.x * scale),
                right = std::round(origin.x + world.max_x() * scale);
    const float low = std::round(origin.y + world.y * scale),
                high = std::round(origin.y + world.max_y() * scale);
    return {left, low, right - left, high - low};
}

void Renderer::PushClip(const Rect& world) {
    Flush();
    auto& clips = targets_.back().clips;
    Rect box = ToPixels(world);
    // Keeps what both boxes share: 80 to 150 inside 0 to 100 becomes 80 to 100. Boxes that don't
    // meet give a size of 0, never a negative one.
    if (!clips.empty()) {
        const Rect& outer = clips.back();
        const float left = std::max(box.x, outer.x), low = std::max(box.y, outer.y);
        box = {left, low, std::max(std::min(box.max_x(), outer.max_x()) - left, 0.0f),
               std::max(std::min(box.max_y(), outer.max_y()) - low, 0.0f)};
    }
    clips.push_back(box);
    if (has_context_) gl::SetScissor(&box);
}

// Compares in pixels, as the clips are stored. Boxes that only touch at an edge still count as in
// sight.
bool Renderer::IsOutOfSight(const Rect& world) const {
    if (targets_.empty()) return false;
    const Target& target = targets_.back();
    const auto [width, height] = PointsOf(target.texture);
    const Rect box = ToPixels(world);
    const Rect clip = target.clips.empty() ? ToPixels({0, 0, width, height}) : target.clips.back();
    return box.max_x() < clip.x || box.x > clip.max_x() || box.max_y() < clip.y || box.y > clip.max_y();
}

void Renderer::PopClip() {
    Flush();
    auto& clips = targets_.back().clips;
    if (!clips.empty()) clips.pop_back();
    if (has_context_) gl::SetScissor(clips.empty() ? nullptr : &clips.back());
}

void Renderer::PushStencil(const std::function<void()>& draw_stencil, float threshold, bool inverted) {
    int& depth = targets_.back().stencils;
    // A stencil is not cut by others inside it, and bits are few: the excess lets everything through.
    if (!has_context_ || writing_stencil_ || depth >= kMaxStencils) {
        // The excess is counted all the same, so that each PopStencil finds its push. Inside
        // draw_stencil nothing is counted, and PopStencil does nothing there either.
        if (!writing_stencil_) ++depth;
        return;
    }
    Flush();
    // Each depth has a bit of its own. At depth 2 the bit written is 4, and the test afterwards
    // takes the mask 7, the bits of all three stencils.
    gl::WriteStencil(1 << depth, !inverted);
    writing_stencil_ = true;
    threshold_ = threshold;
    draw_stencil();
    // Has to come before writing_stencil_ is reset, since DrawBatch chooses the stencil program
    // and its threshold by that flag.
    Flush();
    writing_stencil_ = false;
    ++depth;
    gl::TestStencil((1 << depth) - 1);
}

void Renderer::PopStencil() {
    int& depth = targets_.back().stencils;
    if (writing_stencil_ || depth == 0) return;
    Flush();
    --depth;
    // Depth can be above the 8 bits there are: going from 10 to 9 leaves the mask at 255, and only
    // from 8 to 7 does it shrink, to 127.
    if (has_context_) gl::TestStencil((1 << std::min(depth, kMaxStencils)) - 1);
}

void Renderer::UseTarget() {
    const Target& target = targets_.back();
    if (const Texture* texture = target.texture) {
        gl::BindTarget(texture->handle(), texture->width(), texture->height());
        gl::SetViewport({0, 0, texture->size().width, texture->size().height});
    } else {
        gl::BindTarget(0, 0, 0);
        gl::SetViewport(Display::Get().viewport());
    }
    gl::SetScissor(target.clips.empty() ? nullptr : &target.clips.back());
    gl::TestStencil((1 << std::min(target.stencils, kMaxStencils)) - 1);
}

void Renderer::PushTarget(Texture* texture) {
    // The waiting batch belongs to the old target, and DrawBatch takes its projection from the
    // last entry, so it must go out before the push.
    Flush();
    targets_.push_back({texture, {}, 0});
    if (has_context_) UseTarget();
}

void Renderer::PopTarget() {
    Flush();
    // The screen's entry at the bottom stays, so there is always a last target to ask.
    if (targets_.size() > 1) targets_.pop_back();
    if (has_context_) UseTarget();
}

void Renderer::Clear(const Color4F& straight_color) {
    Flush();
    if (has_context_) gl::Clear(Premultiplied(straight_color));
}

Image* Renderer::ReadTarget(Texture* texture) {
    if (!texture) return nullptr;
    const int width = texture->width(), height = texture->height();
    if (!has_context_) return Image::Create(width, height);
    // The push flushes, so the pixels include everything drawn so far.
    PushTarget(texture);
    const std::vector<uint8_t> pixels = gl::ReadPixels(width, height);
    PopTarget();
    return ToImage(pixels, width, height);
}

Image* Renderer::ReadScreen() {
    const Size size = Display::Get().frame_size();
    const int width = static_cast<int>(size.width), height = static_cast<int>(size.height);
    if (!has_context_) return Image::Create(width, height);
    // A null target is the screen, so this reads the screen even while drawing goes into a
    // texture.
    PushTarget(nullptr);
    std::vector<uint8_t> pixels = gl::ReadPixels(width, height);
    PopTarget();
    for (size_t alpha = 3; alpha < pixels.size(); alpha += 4)
        pixels[alpha] = 255;  // what is on the screen is opaque
    return ToImage(pixels, width, height);
}

int Renderer::TakeError() {
    return has_context_ ? gl::TakeError() : 0;
}

void Renderer::Finish() {
    Flush();
    if (has_context_) gl::Finish();
}

void Renderer::RestoreContext() {
    // Drops the batch, whose texture handle belongs to the old context. The flag must be true
    // before the two RestoreAll calls, for textures and programs make no handles without it.
    LoseContext();
    has_context_ = true;
    gl::ForgetAll();
    Texture::RestoreAll();
    Program::RestoreAll();
    // Made with the first context only; it keeps its Image, so Texture::RestoreAll brings it back
    // in later ones.
    if (!white_) {
        Image* pixel = Image::Create(1, 1);
        std::fill_n(pixel->pixels(), 4, 255);
        white_ = Texture::Create(pixel);
    }
    UseTarget();
}

void Renderer::LoseContext() {
    has_context_ = false;
    vertices_.clear();
    indices_.clear();
    texture_ = nullptr;
}

}  // namespace engine
