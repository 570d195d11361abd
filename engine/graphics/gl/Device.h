#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/graphics/Blend.h"
#include "engine/graphics/Renderer.h"

// Every GL call of the engine. The Renderer, textures and programs decide, these functions obey. All need a
// context.
namespace engine::gl {

uint32_t CreateTexture(int width, int height, const uint8_t* pixels);  // null pixels: transparent
void UploadTexture(uint32_t texture, int width, int height, const uint8_t* pixels);
void DeleteTexture(uint32_t texture);
int LargestTexture();  // pixels a side
void BindTexture(int unit, uint32_t texture);

uint32_t CompileProgram(const std::string& vertex_text, const std::string& fragment_text, std::string& error);
void DeleteProgram(uint32_t program);
int UniformLocation(uint32_t program, const char* name);
void UseProgram(uint32_t program);
void SetUniform(int location, int unit);
void SetUniform(int location, std::span<const float> values);  // 1, 2 or 4 floats, or a matrix of 16

// Drawing goes into the texture, 0 is the screen. The framebuffer is made at the texture's first time.
void BindTarget(uint32_t texture, int width, int height);
void SetViewport(const Rect& pixels);
void SetScissor(const Rect* pixels);  // null: none
void SetBlend(Blend blend);
void Clear(const Color4F& premultiplied);  // stencil included

// Where the given bits of the stencil are set, drawing shows; no bits: everywhere.
void TestStencil(int bits);
// Sets the bit everywhere to the opposite, then drawing writes it and leaves the colours alone.
void WriteStencil(int bit, bool value);

void Draw(std::span<const Vertex> vertices, std::span<const uint16_t> indices);
void Finish();
std::vector<uint8_t> ReadPixels(int width, int height);  // of the bound target, lowest row first
int TakeError();
void ForgetAll();  // the context and all that it held are gone

}  // namespace engine::gl
