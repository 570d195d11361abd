#pragma once
#include <cstdint>
#include <functional>
#include <span>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/Retained.h"
#include "engine/graphics/Blend.h"
#include "engine/graphics/Texture.h"

namespace engine {

class Image;
class Material;

struct Vertex {
    Vec2 position;                     // world space
    Vec2 uv;                           // shares of the texture, row 0 at v = 0
    Color4 color{255, 255, 255, 255};  // premultiplied
};

// Draws triangles in batches. A batch grows while texture, material, blend and clipping stay the same.
class Renderer {
public:
    static Renderer& Get();

    void BeginFrame();  // clears the screen
    void EndFrame();    // everything due is drawn
    // Without a display nobody takes the frames, and a driver in software holds dozens of them.
    void SetWaitsForFrames(bool waits) { waits_for_frames_ = waits; }

    // A null texture is plain white; a null material is the default program.
    void Triangles(Texture* texture, const Material* material, Blend blend, std::span<const Vertex> vertices,
                   std::span<const uint16_t> indices);
    // Corners in the order lower left, lower right, upper right, upper left.
    void Quad(Texture* texture, const Material* material, Blend blend, std::span<const Vertex, 4> corners);

    // Nested boxes in world space; each narrows the ones before.
    void PushClip(const Rect& world);
    void PopClip();
    bool IsOutOfSight(const Rect& world) const;  // wholly clipped away, or beyond the target

    // What draw_stencil draws with an alpha above the threshold lets the following through, inverted: the
    // rest.
    void PushStencil(const std::function<void()>& draw_stencil, float threshold, bool inverted);
    void PopStencil();

    // Drawing goes into the texture, 1 point = 1 pixel, (0, 0) lower left, until the target is popped.
    void PushTarget(Texture* texture);
    void PopTarget();
    void Clear(const Color4F& straight_color);

    Image* ReadTarget(Texture* texture);  // highest y first; straight alpha
    Image* ReadScreen();                  // the frame as it was last drawn

    int TakeError();  // the GL error since the last call, 0 when none

    // Draws what the batch holds; needed before something it refers to changes.
    void Flush();
    void Finish();  // waits until the graphics card is done

    // For the window: there is a fresh context, and all textures and programs are made for it, again where an
    // earlier one was lost.
    void RestoreContext();
    void LoseContext();
    bool has_context() const { return has_context_; }  // false: leave GL alone

private:
    struct Target {
        Retained<Texture> texture;  // null: the screen
        std::vector<Rect> clips;    // pixels; each lies in the one before
        int stencils = 0;
    };

    Renderer() = default;
    void UseTarget();  // the last one, with its clipping
    Rect ToPixels(const Rect& world) const;
    void DrawBatch(const Material* material);

    bool has_context_ = false, writing_stencil_ = false, waits_for_frames_ = false;
    float threshold_ = 0;
    std::vector<Target> targets_{Target{}};
    std::vector<Vertex> vertices_;
    std::vector<uint16_t> indices_;
    Retained<Texture> texture_, white_;
    Blend blend_;
};

}  // namespace engine
