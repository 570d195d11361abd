/*
 * Turns the engine's drawing requests into OpenGL ES 2 calls. GL itself holds the bound texture,
 * target, masks and stencil mode, so the order of calls matters: what one function sets stays
 * until another changes it. Beside that, only the framebuffers made for textures and the two
 * buffers that Draw fills are remembered, and ForgetAll drops them with the context.
 * CompileProgram and Draw share the attribute numbers 0 to 2, and TestStencil undoes the colour
 * mask that WriteStencil sets.
 */
#include "engine/graphics/gl/Device.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <cstddef>
#include <map>

namespace engine::gl {
namespace {

struct Framebuffer {
    GLuint handle = 0, stencil = 0;
};

// What belongs to the present context.
struct Context {
    // BindTarget adds an entry at the first drawing into a texture, and DeleteTexture takes it
    // out.
    std::map<uint32_t, Framebuffer> targets;  // by texture
    GLuint vertices = 0, indices = 0;
};

Context& Current() {
    static auto& context = *new Context;
    return context;
}

GLenum Factor(BlendFactor factor) {
    switch (factor) {
        case BlendFactor::kZero:
            return GL_ZERO;
        case BlendFactor::kOne:
            return GL_ONE;
        case BlendFactor::kSourceAlpha:
            return GL_SRC_ALPHA;
        case BlendFactor::kDestinationAlpha:
            return GL_DST_ALPHA;
        case BlendFactor::kOneMinusSourceAlpha:
            return GL_ONE_MINUS_SRC_ALPHA;
    }
    return GL_ONE;
}

// Leaves the new framebuffer bound. Width and height must be the texture's own, since ES 2 wants
// attachments of one size.
Framebuffer MakeFramebuffer(uint32_t texture, int width, int height) {
    Framebuffer target;
    glGenFramebuffers(1, &target.handle);
    glBindFramebuffer(GL_FRAMEBUFFER, target.handle);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    glGenRenderbuffers(1, &target.stencil);
    glBindRenderbuffer(GL_RENDERBUFFER, target.stencil);
    // Many phones take a stencil only together with a depth buffer.
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8_OES, width, height);
    // The one buffer goes to both points, as ES 2 has no joint attachment point for depth and
    // stencil.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, target.stencil);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, target.stencil);
    return target;
}

// Gives 0 on failure and adds the compiler's log to the error, cut to 1023 characters.
GLuint CompileShader(GLenum kind, const std::string& text, std::string& error) {
    const GLuint shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint ok = GL_FALSE;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &ok);
    if (ok) return shader;
    char log[1024] = "";
    glGetShaderInfoLog(shader, sizeof log, nullptr, log);
    error += log;
    glDeleteShader(shader);
    return 0;
}

}  // namespace

uint32_t CreateTexture(int width, int height, const uint8_t* pixels) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    // With null pixels, glTexImage2D would leave the contents undefined, so zeros are sent: 256 x
    // 256 takes 262144 bytes. With pixels given the vector stays empty.
    const std::vector<uint8_t> transparent(pixels ? 0 : size_t{4} * width * height);
    // The upload also binds the texture, which the parameter calls below rely on.
    UploadTexture(texture, width, height, pixels ? pixels : transparent.data());
    // The default filter for shrinking reads mipmaps; as none are made, the texture would count as
    // incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    // ES 2 samples textures whose sides are no powers of two only when they are clamped.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

// Replaces the storage as a whole, so the size may change. Unit 0 is left active with this texture
// bound.
void UploadTexture(uint32_t texture, int width, int height, const uint8_t* pixels) {
    BindTexture(0, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

void DeleteTexture(uint32_t texture) {
    // The framebuffer must go too: GL may give the same number to a later texture, and BindTarget
    // would then find the old entry.
    auto& targets = Current().targets;
    if (const auto target = targets.find(texture); target != targets.end()) {
        glDeleteFramebuffers(1, &target->second.handle);
        glDeleteRenderbuffers(1, &target->second.stencil);
        targets.erase(target);
    }
    glDeleteTextures(1, &texture);
}

int LargestTexture() {
    GLint side = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &side);
    return side;
}

void BindTexture(int unit, uint32_t texture) {
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, texture);
}

uint32_t CompileProgram(const std::string& vertex_text, const std::string& fragment_text,
                        std::string& error) {
    // Both shaders are compiled even if the first fails, so the error collects both logs.
    const GLuint vertex = CompileShader(GL_VERTEX_SHADER, vertex_text, error);
    const GLuint fragment = CompileShader(GL_FRAGMENT_SHADER, fragment_text, error);
    GLuint program = 0;
    if (vertex && fragment) {
        program = glCreateProgram();
        glAttachShader(program, vertex);
        glAttachShader(program, fragment);
        const char* const attributes[] = {"a_position", "a_color", "a_texCoord"};
        // Locations take effect at linking, so they are bound before it. The order is that of the
        // attributes in Draw.
        for (int i = 0; i < 3; ++i)
            glBindAttribLocation(program, i, attributes[i]);
        glLinkProgram(program);
        GLint ok = GL_FALSE;
        glGetProgramiv(program, GL_LINK_STATUS, &ok);
        if (!ok) {
            char log[1024] = "";
            glGetProgramInfoLog(program, sizeof log, nullptr, log);
            error += log;
            glDeleteProgram(program);
            program = 0;
        }
    }
    // A shader still attached to a program is only marked here, and goes when the program is
    // deleted.
    if (vertex) glDeleteShader(vertex);
    if (fragment) glDeleteShader(fragment);
    return program;
}

void DeleteProgram(uint32_t program) {
    glDeleteProgram(program);
}

int UniformLocation(uint32_t program, const char* name) {
    return glGetUniformLocation(program, name);
}

void UseProgram(uint32_t program) {
    glUseProgram(program);
}

void SetUniform(int location, int unit) {
    // A sampler takes the plain unit number, 0 or 1, not GL_TEXTURE0 plus the unit.
    glUniform1i(location, unit);
}

// The number of floats picks the call. A matrix is read column by column, as ES 2 can't transpose
// it.
void SetUniform(int location, std::span<const float> values) {
    switch (values.size()) {
        case 1:
            return glUniform1fv(location, 1, values.data());
        case 2:
            return glUniform2fv(location, 1, values.data());
        case 4:
            return glUniform4fv(location, 1, values.data());
        case 16:
            return glUniformMatrix4fv(location, 1, GL_FALSE, values.data());
    }
}

// The size counts only when the framebuffer is made; later calls take the one in the map.
void BindTarget(uint32_t texture, int width, int height) {
    if (!texture) return glBindFramebuffer(GL_FRAMEBUFFER, 0);
    auto& targets = Current().targets;
    auto target = targets.find(texture);
    if (target == targets.end())
        target = targets.emplace(texture, MakeFramebuffer(texture, width, height)).first;
    glBindFramebuffer(GL_FRAMEBUFFER, target->second.handle);
}

void SetViewport(const Rect& pixels) {
    glViewport(pixels.x, pixels.y, pixels.width, pixels.height);
}

void SetScissor(const Rect* pixels) {
    if (!pixels) return glDisable(GL_SCISSOR_TEST);
    glEnable(GL_SCISSOR_TEST);
    glScissor(pixels->x, pixels->y, pixels->width, pixels->height);
}

void SetBlend(Blend blend) {
    glEnable(GL_BLEND);
    glBlendFunc(Factor(blend.source), Factor(blend.destination));
}

void Clear(const Color4F& premultiplied) {
    glClearColor(premultiplied.r, premultiplied.g, premultiplied.b, premultiplied.a);
    // glClear obeys the stencil mask, and TestStencil leaves that at 0: without this line the old
    // bits would stay.
    glStencilMask(0xff);
    glClearStencil(0);
    glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void TestStencil(int bits) {
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    if (!bits) return glDisable(GL_STENCIL_TEST);
    glEnable(GL_STENCIL_TEST);
    glStencilMask(0);
    // Passes where all the bits are set: with bits 3, a stencil of 7 passes and 1 does not.
    glStencilFunc(GL_EQUAL, bits, bits);
    glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
}

void WriteStencil(int bit, bool value) {
    glColorMask(GL_FALSE, GL_FALSE, GL_FALSE, GL_FALSE);
    glEnable(GL_STENCIL_TEST);
    // The mask comes before the clear, so that other bits survive. For bit 4 and true, the clear
    // makes that bit 0 and drawing sets it to 4; for false it is the other way round.
    glStencilMask(bit);
    glClearStencil(value ? 0 : bit);
    glClear(GL_STENCIL_BUFFER_BIT);
    glStencilFunc(GL_ALWAYS, value ? bit : 0, bit);
    glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
}

void Draw(std::span<const Vertex> vertices, std::span<const uint16_t> indices) {
    Context& context = Current();
    // Zero means no draw yet in this context; ForgetAll brings that state back.
    if (!context.vertices) {
        glGenBuffers(1, &context.vertices);
        glGenBuffers(1, &context.indices);
    }
    glBindBuffer(GL_ARRAY_BUFFER, context.vertices);
    glBufferData(GL_ARRAY_BUFFER, vertices.size_bytes(), vertices.data(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, context.indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size_bytes(), indices.data(), GL_STREAM_DRAW);
    // Bytes of colour are normalized, so 255 reaches the shader as 1.0.
    const struct {
        int size;
        GLenum type;
        GLboolean normalized;
        size_t offset;
    } attributes[] = {{2, GL_FLOAT, GL_FALSE, offsetof(Vertex, position)},
                      {4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, color)},
                      {2, GL_FLOAT, GL_FALSE, offsetof(Vertex, uv)}};
    for (GLuint i = 0; i < 3; ++i) {
        glEnableVertexAttribArray(i);
        glVertexAttribPointer(i, attributes[i].size, attributes[i].type, attributes[i].normalized,
                              sizeof(Vertex), reinterpret_cast<const void*>(attributes[i].offset));
    }
    // The null pointer is an offset of 0 into the bound index buffer.
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(indices.size()), GL_UNSIGNED_SHORT, nullptr);
}

void Finish() {
    glFinish();
}

std::vector<uint8_t> ReadPixels(int width, int height) {
    // Rows of four-byte pixels fit GL's default alignment, so no padding comes between them.
    std::vector<uint8_t> pixels(size_t{4} * width * height);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
}

int TakeError() {
    return static_cast<int>(glGetError());
}

// Deletes nothing: the numbers belonged to the lost context and may name other objects in a new
// one.
void ForgetAll() {
    Current() = {};
}

}  // namespace engine::gl
