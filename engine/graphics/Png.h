#pragma once
#include <cstdint>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// Width and height by the file's head; 0 and 0 for what is no PNG.
std::pair<uint32_t, uint32_t> PngSides(std::string_view file);

// The short way for the usual PNG: RGB or RGBA, 8 bits a channel, not interlaced. A screen waits for its
// pictures, and the image library, which unpacks row by row, takes several times as long. Gives the pixels as
// an Image has them; none for any other file and for a damaged one, which are the library's to read or
// refuse. The caller has seen to it that the sides are not huge.
std::vector<uint8_t> DecodeUsualPng(std::string_view file);

}  // namespace engine
