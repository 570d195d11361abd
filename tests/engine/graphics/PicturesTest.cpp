/*
 * Follows pictures from files and painted images through textures, caches and sprites to the
 * screen, and compares pixels on the way. Files are written into the stage's folder and then
 * loaded by their bare names. The failing paths count as much as the good ones: damaged, missing
 * or oversized pictures have to give an empty result or a log line. Later tests take the window
 * away and bring it back, and check how points map to pixels on a screen of another shape.
 */
#include <gtest/gtest.h>
#include <SDL_image.h>

#include <fstream>

#include "engine/base/AutoreleasePool.h"
#include "engine/base/Files.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Png.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/SheetCache.h"
#include "engine/graphics/TextureCache.h"
#include "engine/platform/Window.h"
#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

TEST(Image, PngComesBackPixelForPixelAndJpegNearly) {
    HeadlessStage stage;
    // Alpha x * 8 reaches 248 at x = 31 and wraps from 256 to 0 at x = 32. The comparison thus
    // also demands that pixels of alpha 0 keep their colour in the file.
    const Retained<Image> image =
        Paint(33, 7, [](int x, int y) { return Color4(x * 7, y * 30, 200, static_cast<uint8_t>(x * 8)); });
    ASSERT_TRUE(image->Save(stage.folder() + "a.png"));
    const Retained<Image> again = Image::Create("a.png");
    ASSERT_TRUE(again);
    EXPECT_EQ(again->width(), 33);
    EXPECT_TRUE(std::equal(image->pixels(), image->pixels() + 33 * 7 * 4, again->pixels()));

    ASSERT_TRUE(PaintFlag(64)->Save(stage.folder() + "b.jpg"));
    // A JPEG stream opens with ff d8, so the ending of the name has really chosen the format.
    EXPECT_TRUE(Files::Get().ReadText("b.jpg").starts_with("\xff\xd8"));
    const Retained<Image> photo = Image::Create("b.jpg");
    // JPEG is lossy, hence the tolerance. The point lies well inside the green quarter, away from
    // the edges where compression blurs colours.
    EXPECT_TRUE(Near(PixelOf(*photo, 50, 50), Color3::kGreen, 12));
}

// Between them, the files have rows of all five kinds.
TEST(Image, TheShortWayReadsAPngAsTheLibraryDoesAndLeavesADamagedOne) {
    for (const char* name : {"ui/background/shop.png", "ui/sheet/common.png"}) {
        SCOPED_TRACE(name);
        const std::string path = SAMPLE_PACKAGE + std::string(name);
        std::string file = Files::Get().ReadText(path);
        SDL_Surface* decoded = IMG_Load(path.c_str());
        ASSERT_TRUE(decoded);
        SDL_Surface* rgba = SDL_ConvertSurfaceFormat(decoded, SDL_PIXELFORMAT_RGBA32, 0);
        const auto* pixels = static_cast<const uint8_t*>(rgba->pixels);
        // Takes the surface as one run of 4 * w * h bytes, which needs rows without padding.
        // RGBA32 names the order of the bytes in memory, so the comparison holds on either
        // endianness.
        EXPECT_TRUE(DecodeUsualPng(file) == std::vector(pixels, pixels + 4 * rgba->w * rgba->h));
        SDL_FreeSurface(rgba);
        SDL_FreeSurface(decoded);

        // The cuts fall at different depths: 8 bytes of signature, 8 of chunk head and 4 of width
        // make 20; 26 ends after the colour type; 40 ends within the head of the next chunk. The
        // last lacks a single byte, and even that must give an empty result.
        for (const size_t kept : {size_t{20}, size_t{26}, size_t{40}, file.size() / 2, file.size() - 1})
            EXPECT_TRUE(DecodeUsualPng(file.substr(0, kept)).empty()) << kept;
        // One flipped bit leaves the length and the layout as they were, so the damage has to be
        // noticed from the content, such as a checksum.
        file[file.size() / 2] ^= 1;
        EXPECT_TRUE(DecodeUsualPng(file).empty());
    }
}

TEST(Image, AnswersHonestlyWhenItCannotSaveOrLoad) {
    HeadlessStage stage;
    EXPECT_FALSE(PaintFlag()->Save(stage.folder() + "no/such/folder/a.png"));
    EXPECT_EQ(Image::Create("missing.png"), nullptr);
    // Starts like a PNG but goes wrong within the signature, so a decoder can't be satisfied by
    // the first four bytes.
    Files::Get().Write(stage.folder() + "broken.png", "\x89PNG but no picture");
    EXPECT_EQ(Image::Create("broken.png"), nullptr);
}

// White that is opaque, then clear, then half there, with the changes in the middle of a row.
TEST(Texture, ShowsEachDegreeOfAlphaAndLeavesTheImageThatItKeepsAsItWas) {
    HeadlessStage stage;
    const Retained<Image> image = Paint(150, 9, [](int x, int) {
        return Color4(255, 255, 255, x < 40 ? 255 : x < 130 ? 0 : 128);
    });
    ASSERT_TRUE(image->Save(stage.folder() + "veil.png"));
    for (Texture* texture : {Texture::Create("veil.png"), Texture::Create(image.get())}) {
        stage.root()->RemoveAllChildren();
        Sprite* sprite = Sprite::Create(texture);
        // Centred at 75, the picture of 150 starts at x = 0, so an x on the stage is also a column
        // of the picture.
        sprite->SetPosition({75, 100});
        stage.root()->AddChild(sprite);
        // 35 and 45 lie on either side of the change at 40. White at alpha 128 over black gives
        // 255 * 128 / 255 = 128, and the clear part must come out black although its colour is
        // white.
        for (const auto& [x, grey] : {std::pair{35.0f, 255}, {45, 0}, {85, 0}, {135, 128}, {147, 128}})
            EXPECT_TRUE(Near(stage.Pixel({x, 100}), Color4(grey, grey, grey), 2)) << x;
    }
    // Preparing the pixels for blending must not write into the caller's image: its colour is
    // still 255 and not 128.
    EXPECT_EQ(PixelOf(*image, 140, 4), Color4(255, 255, 255, 128));
}

TEST(TextureCache, OnlyTheCacheHoldsACountOfOne) {
    HeadlessStage stage;
    PaintFlag()->Save(stage.folder() + "flag.png");
    TextureCache& cache = TextureCache::Main();
    Texture* texture = cache.Add("flag.png");
    ASSERT_TRUE(texture);
    // A count of 1 is the cache's own hold. RemoveUnused drops a texture in that state, as the end
    // of the test shows, and spares one that a sprite holds too.
    EXPECT_EQ(texture->reference_count(), 1);
    EXPECT_EQ(cache.Add(stage.folder() + "flag.png"), texture);

    // The handle carries the sprite through the drain, and the sprite holds the texture, so
    // RemoveUnused has to leave the entry alone.
    const Retained<Sprite> sprite = Sprite::Create("flag.png");
    AutoreleasePool::Drain();
    cache.RemoveUnused();
    EXPECT_EQ(cache.Find("flag.png"), texture);
    // Remove, unlike RemoveUnused, takes out a texture that is in use. The sprite's hold then
    // keeps the old one alive, while the next Add reads the file again and finds it 10 wide.
    cache.Remove("flag.png");
    EXPECT_EQ(cache.Find("flag.png"), nullptr);
    EXPECT_EQ(sprite->texture(), texture);  // still drawn

    PaintFlag(10)->Save(stage.folder() + "flag.png");
    EXPECT_EQ(cache.Add("flag.png")->width(), 10);  // read anew
    cache.RemoveUnused();
    EXPECT_EQ(cache.size(), 0u);
    EXPECT_EQ(cache.Add("missing.png"), nullptr);
}

TEST(SheetCache, FramesComeAndGoWithTheirSheet) {
    HeadlessStage stage;
    PaintFlag()->Save(stage.folder() + "sheet.png");
    // The four integers are x, y, width and height from the top left: 20, 0, 20, 10 lies in the
    // red upper right quarter of the flag, which is 40 wide.
    Files::Get().Write(
        stage.folder() + "sheet.plist",
        "<plist><dict><key>texture</key><string>sheet.png</string><key>frames</key><dict><key>red</key>"
        "<array><integer>20</integer><integer>0</integer><integer>20</integer><integer>10</integer>"
        "</array></dict></dict></plist>");
    SheetCache& sheets = SheetCache::Get();
    ASSERT_TRUE(sheets.Add("sheet.plist"));
    Sprite* sprite = Sprite::Create("red", PictureKind::kFrame);
    ASSERT_TRUE(sprite);
    EXPECT_EQ(sprite->content_size(), (Size{20, 10}));
    sprite->SetPosition({100, 100});
    stage.root()->AddChild(sprite);
    // The sheet goes while a sprite still shows its frame. New sprites can't find the name any
    // more, but the existing one must go on drawing red.
    sheets.Remove("sheet.plist");
    EXPECT_EQ(Sprite::Create("red", PictureKind::kFrame), nullptr);
    EXPECT_TRUE(stage.Logged("red"));
    EXPECT_EQ(stage.Pixel({100, 100}), Color4(255, 0, 0));
    EXPECT_FALSE(sheets.Add("missing.plist"));
}

TEST(Renderer, APictureTooLargeForTheCardIsToldAndLeavesNoError) {
    HeadlessStage stage;
    // 1 << 17 is 131072. One row of that is only 512 KiB of pixels, so it is the width and not the
    // memory that is too much.
    stage.root()->AddChild(Sprite::Create(Texture::Create(Image::Create(1 << 17, 1))));
    stage.Step();
    EXPECT_TRUE(stage.Logged("131072 x 1 pixels are too many"));
    EXPECT_EQ(Renderer::Get().TakeError(), 0);
}

TEST(Renderer, EverythingIsMadeAgainInANewContext) {
    HeadlessStage stage;
    PaintFlag()->Save(stage.folder() + "flag.png");
    Sprite* from_file = Sprite::Create("flag.png");
    Sprite* from_image = Sprite::Create(Texture::Create(PaintFlag()));
    RenderTexture* paper = RenderTexture::Create(40, 40);
    paper->Clear({1, 0, 0, 1});
    float x = 100;
    for (Node* node :
         {static_cast<Node*>(from_file), static_cast<Node*>(from_image), static_cast<Node*>(paper)}) {
        node->SetPosition({x, 100});
        stage.root()->AddChild(node);
        x += 100;
    }
    // Closing the window takes the graphics context with it, and whatever the nodes had there.
    // They stay on the stage and must find their way into the next context by themselves.
    Window::Close();
    stage.Step();  // nothing to draw with, and no harm
    ASSERT_TRUE(Window::Create("again", {0, 0, 640, 960}));
    EXPECT_EQ(stage.Pixel({110, 110}), Color4(255, 0, 0));
    EXPECT_EQ(stage.Pixel({210, 110}), Color4(255, 0, 0));
    // The red painted before the loss isn't looked for. What counts is that the paper can be
    // painted again and shows it.
    paper->Clear({0, 1, 0, 1});
    EXPECT_EQ(stage.Pixel({310, 110}), Color4(0, 255, 0));
    EXPECT_EQ(Renderer::Get().TakeError(), 0);
}

// 640 x 960 points on a wide screen: one scale, centred, black bars beside.
TEST(Renderer, ShowsTheWholeDesignCentredAndClipsInFramePixels) {
    // The scale is the smaller of 1000 / 640 and 480 / 960, so 0.5. The design then takes 320 x
    // 480 pixels, and (1000 - 320) / 2 = 340 are left on either side.
    HeadlessStage stage({1000, 480}, {640, 960});
    Renderer& renderer = Renderer::Get();
    const auto board = [&](Rect box) {
        const Color4 white;
        const Vertex corners[] = {{{box.x, box.y}, {}, white},
                                  {{box.max_x(), box.y}, {}, white},
                                  {{box.max_x(), box.max_y()}, {}, white},
                                  {{box.x, box.max_y()}, {}, white}};
        renderer.Quad(nullptr, nullptr, {}, corners);
    };
    renderer.BeginFrame();
    renderer.PushClip({100, 100, 200, 200});
    // Clips intersect: 100 to 300 and 200 to 1200 leave x from 200 to 300. The board covers far
    // more, so what is lit shows the clip alone. Each push needs its pop, or the next board would
    // be cut as well.
    renderer.PushClip({200, 0, 1000, 1000});
    board({-500, -500, 2000, 2000});
    renderer.PopClip();
    renderer.PopClip();
    // Reaches past the design's corner at 640, 960. Its part beyond must not paint over the black
    // bar.
    board({600, 900, 500, 500});
    renderer.EndFrame();
    const Retained<Image> screen = renderer.ReadScreen();
    const auto at = [&](float x, float y) {  // 340 pixels of black on either side, two points a pixel
        return PixelOf(*screen, static_cast<int>(340 + x / 2), static_cast<int>(479 - y / 2)).r;
    };
    EXPECT_EQ(at(190, 200), 0);
    EXPECT_EQ(at(210, 200), 255);
    EXPECT_EQ(at(290, 290), 255);
    EXPECT_EQ(at(310, 290), 0);
    EXPECT_EQ(at(630, 950), 255);
    EXPECT_EQ(at(650, 950), 0);
    // Pixel 340, 480 is the lower left corner of the design, counted from the top of the window.
    EXPECT_EQ(Display::Get().ToWorld({340, 480}), (Vec2{0, 0}));
}

TEST(Image, AHugeOneIsRefusedByItsHead) {
    HeadlessStage stage;
    const std::string path = stage.folder() + "huge.png";
    ASSERT_TRUE(PaintFlag()->Save(path));
    std::string bytes = Files::Get().ReadText(path);
    // The PNG head keeps the width in bytes 16 to 19 and the height in 20 to 23, highest byte
    // first. 40 is 0x28, so the width becomes 0x7528 = 29992. At 4 bytes a pixel such a picture
    // would need about 3.6 GB.
    bytes[18] = bytes[22] = 0x75;  // about 30,000 a side
    ASSERT_TRUE(Files::Get().Write(path, bytes));
    EXPECT_FALSE(Image::Load(path));
    // The edit also breaks the checksum of the head, so a mere failure to load would prove little.
    // The message shows that the size was the reason.
    EXPECT_TRUE(stage.Logged("too large"));
}
