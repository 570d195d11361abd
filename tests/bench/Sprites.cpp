/*
 * Compares the time of a frame of moving, turned, half transparent sprites drawn by the engine
 * with that of the same frame drawn by SDL's 2D renderer. Measure draws frame 0 with the engine,
 * keeps its picture and takes the time, then does the same with SDL in a second window. PlaceOf
 * gives both sides the same places, and CountAlike tells how far the two pictures agree, without
 * which the times would say little. Each Draw ends by waiting for the graphics driver, so its work
 * is part of the time.
 */
#include <SDL.h>

#include <cmath>
#include <cstdio>
#include <memory>
#include <vector>

#include "engine/graphics/Display.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "tests/bench/Bench.h"

using namespace engine;

namespace {

constexpr int kWidth = 640, kHeight = 960;
// The gradients of PaintSheet count on this side: 31 * 8 = 248 still fits in a byte.
constexpr int kSide = 32, kPictures = 8;
constexpr int kOpacity = 128;

struct Place {
    Vec2 center;
    float degrees;
};

// Where a sprite is in a frame: they wander in circles and turn.
Place PlaceOf(int sprite, int frame) {
    const float angle = 0.02f * frame + sprite;
    return {{40 + (sprite * 37) % (kWidth - 80) + 30 * std::cos(angle),
             40 + (sprite * 91) % (kHeight - 80) + 30 * std::sin(angle)},
            2.0f * frame + 11 * sprite};
}

// Eight pictures side by side, opaque, with a gradient and a colour of their own.
Image* PaintSheet() {
    Image* image = Image::Create(kSide * kPictures, kSide);
    uint8_t* pixel = image->pixels();
    for (int y = 0; y < kSide; ++y) {
        // The pointer runs on from row to row, as the rows follow each other without a gap.
        for (int x = 0; x < kSide * kPictures; ++x, pixel += 4) {
            const int picture = x / kSide;
            // The three bits of the picture's number each fill one channel. Picture 5 is full in
            // red and blue and has its gradient in green; picture 0 has gradients in red and green
            // over a blue of 64.
            pixel[0] = picture & 1 ? 255 : x % kSide * 8;
            pixel[1] = picture & 2 ? 255 : y * 8;
            pixel[2] = picture & 4 ? 255 : 64;
            pixel[3] = 255;
        }
    }
    return image;
}

// Copies row by row, since a row of the sheet is eight times as long as one of the part. Row 2 of
// picture 3 starts at byte 4 * (2 * 256 + 96) = 2432.
Image* PartOf(const Image& sheet, int picture) {
    Image* part = Image::Create(kSide, kSide);
    for (int y = 0; y < kSide; ++y)
        std::copy_n(sheet.pixels() + 4 * (y * sheet.width() + picture * kSide), 4 * kSide,
                    part->pixels() + 4 * y * kSide);
    return part;
}

class OurSprites {
public:
    OurSprites(const Image& sheet, int sprites, bool one_texture) : scene_(Scene::Create()) {
        Texture* whole = Texture::Create(PartOfAll(sheet));
        std::vector<Frame*> frames;
        for (int i = 0; i < kPictures; ++i)
            frames.push_back(one_texture ? Frame::Create(whole, {1.0f * i * kSide, 0, kSide, kSide})
                                         : Frame::Create(Texture::Create(PartOf(sheet, i))));
        for (int i = 0; i < sprites; ++i) {
            // Neighbours in drawing order show different pictures, so with eight textures the
            // texture changes at each sprite.
            Sprite* sprite = Sprite::Create(frames[i % kPictures]);
            sprite->SetOpacity(kOpacity);
            scene_->AddChild(sprite);
        }
    }

    void Draw(int frame) {
        // Counts on the children coming in the order they were added, so that number i is the same
        // sprite as in TheirSprites.
        for (int i = 0; Node * sprite : scene_->children()) {
            const Place place = PlaceOf(i++, frame);
            sprite->SetPosition(place.center);
            sprite->SetRotation(place.degrees);
        }
        Renderer& renderer = Renderer::Get();
        renderer.BeginFrame();
        scene_->Visit(renderer, {});
        renderer.EndFrame();
        renderer.Finish();
    }

private:
    // The texture gets pixels of its own, and the sheet stays as it is for the measurements that
    // follow.
    static Image* PartOfAll(const Image& sheet) {
        Image* copy = Image::Create(sheet.width(), sheet.height());
        std::copy_n(sheet.pixels(), 4 * sheet.width() * sheet.height(), copy->pixels());
        return copy;
    }

    Retained<Scene> scene_;
};

// The same picture by SDL's own renderer for 2D, in a window of its own.
class TheirSprites {
public:
    TheirSprites(const Image& sheet, int sprites, bool one_texture)
        : sprites_(sprites), one_texture_(one_texture) {
        // SDL reads the first two hints when it makes a renderer and the last when it makes a
        // texture, so they come before both.
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
        // SDL would leave batching off once a driver is asked for by name, and the comparison
        // would be uneven.
        SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
        SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
        window_ = SDL_CreateWindow("SDL", 0, 0, kWidth, kHeight, SDL_WINDOW_OPENGL);
        renderer_ = SDL_CreateRenderer(window_, -1, SDL_RENDERER_ACCELERATED);
        for (int i = 0; i < (one_texture ? 1 : kPictures); ++i) {
            const Image& image = one_texture ? sheet : *PartOf(sheet, i);
            SDL_Texture* texture = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32,
                                                     SDL_TEXTUREACCESS_STATIC, image.width(), image.height());
            // SDL copies the pixels, so the image isn't needed after this call.
            SDL_UpdateTexture(texture, nullptr, image.pixels(), 4 * image.width());
            SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
            SDL_SetTextureAlphaMod(texture, kOpacity);
            textures_.push_back(texture);
        }
    }
    ~TheirSprites() {
        // Frees the textures too, so they need no loop of their own. It goes before the window it
        // draws to.
        SDL_DestroyRenderer(renderer_);
        SDL_DestroyWindow(window_);
    }

    // The constructor runs to its end even without a renderer. SDL then gives null for a texture,
    // and that null is still added, so there is a last one to look at.
    bool works() const { return renderer_ && textures_.back(); }

    void Draw(int frame) {
        SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
        SDL_RenderClear(renderer_);
        for (int i = 0; i < sprites_; ++i) {
            const Place place = PlaceOf(i, frame);
            const int picture = i % kPictures;
            const SDL_Rect part{one_texture_ ? picture * kSide : 0, 0, kSide, kSide};
            // SDL counts y downwards and places a box by its upper left corner. A center at y =
            // 100 gives a top of 960 - 100 - 16 = 844.
            const SDL_FRect box{place.center.x - kSide / 2.0f, kHeight - place.center.y - kSide / 2.0f, kSide,
                                kSide};
            SDL_RenderCopyExF(renderer_, textures_[one_texture_ ? 0 : picture], &part, &box, place.degrees,
                              nullptr, SDL_FLIP_NONE);
        }
        // Batched sprites still wait in SDL's queue; without the flush the next line would wait
        // for a frame that isn't sent yet.
        SDL_RenderFlush(renderer_);
        Renderer::Get().Finish();  // waits for the context that is current, which is theirs
    }

    std::vector<uint8_t> Read() {
        std::vector<uint8_t> pixels(size_t{4} * kWidth * kHeight);
        SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.data(), 4 * kWidth);
        return pixels;
    }

private:
    SDL_Window* window_ = nullptr;
    SDL_Renderer* renderer_ = nullptr;
    std::vector<SDL_Texture*> textures_;
    int sprites_;
    bool one_texture_;
};

// Of a thousand points, how many look alike in both pictures.
int CountAlike(const Image& ours, const std::vector<uint8_t>& theirs) {
    int alike = 0;
    for (size_t i = 0; i < 1000; ++i) {
        // The prime 7919 has no factor in common with the 614400 points, so no point is taken
        // twice, and they are spread over the picture: number 100 is point 177500, row 277 and
        // column 220.
        const size_t at = 4 * (i * 7919 % (size_t{1} * kWidth * kHeight));
        bool same = true;
        // Looks at red, green and blue but not at alpha. A difference of up to 12 leaves room for
        // rounding and for the edges of turned sprites.
        for (size_t channel = at; channel < at + 3; ++channel)
            same = same && std::abs(ours.pixels()[channel] - theirs[channel]) <= 12;
        alike += same;
    }
    return alike;
}

// Milliseconds of a frame.
template <class Sprites>
double TimeOf(Sprites& sprites) {
    constexpr int kWarmUp = 60, kFrames = 300;
    int frame = 0;
    const auto draw = [&] { sprites.Draw(++frame); };
    // The first 60 frames aren't counted, as they may still fill buffers and caches. The number of
    // the frame goes on, so frames 61 to 360 are the timed ones and the sprites keep moving.
    for (int i = 0; i < kWarmUp; ++i)
        draw();
    return MedianMicroseconds(kFrames, draw) / 1000;
}

void Measure(const Image& sheet, int sprites, bool one_texture) {
    OurSprites ours(sheet, sprites, one_texture);
    ours.Draw(0);
    // Read before TimeOf draws over it, while the screen still shows frame 0.
    const Retained<Image> our_picture = Renderer::Get().ReadScreen();
    const double our_time = TimeOf(ours);

    double their_time = 0;
    int alike = 0;
    {
        // The block ends the life of SDL's window and renderer before the engine's window is made
        // current again below; the next engine measurement needs that context.
        TheirSprites theirs(sheet, sprites, one_texture);
        if (!theirs.works()) return (void)std::printf("SDL has no renderer here: %s\n", SDL_GetError());
        theirs.Draw(0);
        alike = CountAlike(*our_picture, theirs.Read());
        their_time = TimeOf(theirs);
    }
    Window::Current()->MakeCurrent();
    // A ratio below 1 means that the engine was faster. Of 1000 points, 987 alike are printed as
    // 98.7 %.
    std::printf("%6d sprites, %s  %7.2f ms  SDL %7.2f ms  ratio %.2f  (%.1f %% of the points alike)\n",
                sprites, one_texture ? "one sheet     " : "eight textures", our_time, their_time,
                our_time / their_time, alike / 10.0);
}

}  // namespace

void MeasureSprites() {
    Window::SetHeadless({kWidth, kHeight});
    if (!Window::Create("bench", {0, 0, kWidth, kHeight})) return Fail("NO WINDOW");
    Display::Get().SetDesignResolution({kWidth, kHeight});
    std::puts("Sprites, moving, turned and half transparent; time of a frame:");
    const Retained<Image> sheet = PaintSheet();
    for (const int sprites : {2000, 10000})
        for (const bool one_texture : {true, false})
            Measure(*sheet, sprites, one_texture);
}
