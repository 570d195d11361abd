/*
 * Makes images pixel by pixel from a function of the place, and reads single pixels back.
 */
#include "tests/support/Pictures.h"

using namespace engine;

Image* Paint(int width, int height, const std::function<Color4(int x, int y)>& color) {
    Image* image = Image::Create(width, height);
    uint8_t* pixel = image->pixels();
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x, pixel += 4) {
            const Color4 c = color(x, y);
            pixel[0] = c.r, pixel[1] = c.g, pixel[2] = c.b, pixel[3] = c.a;
        }
    }
    return image;
}

Color4 PixelOf(const Image& image, int x, int y) {
    // The product is widened to size_t before it can overflow an int. At width 4, x 1 and y 2 this
    // is byte 36.
    const uint8_t* pixel = image.pixels() + 4 * (size_t{1} * y * image.width() + x);
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

Image* PaintFlag(int side) {
    return Paint(side, side, [side](int x, int y) -> Color4 {
        if (x < side / 4) return Color3::kBlue;
        return y < side / 2 ? Color3::kRed : Color3::kGreen;
    });
}
