#pragma once
#include <functional>
#include <string>

#include "engine/base/Color.h"
#include "engine/graphics/Image.h"

// Pictures that tests make for themselves.
engine::Image* Paint(int width, int height, const std::function<engine::Color4(int x, int y)>& color);
engine::Color4 PixelOf(const engine::Image& image, int x, int y);  // from the top left

// Red above, green below, and a blue left edge: every mirroring shows.
//   B R R R
//   B R R R
//   B G G G
//   B G G G
engine::Image* PaintFlag(int side = 40);
