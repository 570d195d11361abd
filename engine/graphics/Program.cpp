/*
 * Compiles shader pairs and keeps their source text, so that every living program can be compiled
 * again in a new graphics context. The constructor enters a program in a registry and the
 * destructor takes it out; RestoreAll walks that registry. Without a context Create still
 * succeeds, with handle 0, and Renderer::RestoreContext brings the real handle later. Uniform
 * locations are looked up on first use and forgotten together with the handle they belong to.
 */
#include "engine/graphics/Program.h"

#include <set>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Retained.h"
#include "engine/graphics/gl/Device.h"
#include "engine/graphics/Renderer.h"

namespace engine {
namespace {

constexpr char kVertexText[] = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_mvp;
varying lowp vec4 v_color;
varying highp vec2 v_texCoord;

void main() {
    gl_Position = u_mvp * a_position;
    v_color = a_color;
    v_texCoord = a_texCoord;
}
)";

constexpr char kFragmentText[] = R"(
precision mediump float;
uniform sampler2D u_texture;
varying lowp vec4 v_color;
varying highp vec2 v_texCoord;

void main() {
    gl_FragColor = texture2D(u_texture, v_texCoord) * v_color;
}
)";

constexpr char kGreyText[] = R"(
precision mediump float;
uniform sampler2D u_texture;
varying lowp vec4 v_color;
varying highp vec2 v_texCoord;

void main() {
    vec4 color = texture2D(u_texture, v_texCoord) * v_color;
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a);
}
)";

// Opacity and tint don't matter to a stencil, only the picture's own alpha.
constexpr char kStencilText[] = R"(
precision mediump float;
uniform sampler2D u_texture;
uniform float u_threshold;
varying highp vec2 v_texCoord;

void main() {
    if (texture2D(u_texture, v_texCoord).a <= u_threshold) discard;
    gl_FragColor = vec4(1.0);
}
)";

// Holds plain pointers and keeps nothing alive. It is never freed, so a program destroyed while
// the process exits still finds it.
std::set<Program*>& AllPrograms() {
    static auto& programs = *new std::set<Program*>;
    return programs;
}

}  // namespace

Program::Program() {
    AllPrograms().insert(this);
}

Program::~Program() {
    AllPrograms().erase(this);
    // Without a context the handle is stale, and there is nothing left to delete.
    if (handle_ && Renderer::Get().has_context()) gl::DeleteProgram(handle_);
}

Program* Program::Load(const std::string& vertex_file, const std::string& fragment_file) {
    static auto& loaded = *new std::map<std::pair<std::string, std::string>, Retained<Program>>;
    Files& files = Files::Get();
    // Full paths make the key, so two spellings that lead to the same files share one program. An
    // empty path counts as a missing file.
    const std::pair key(files.FullPath(vertex_file), files.FullPath(fragment_file));
    if (const auto found = loaded.find(key); found != loaded.end()) return found->second;
    if (key.first.empty() || key.second.empty()) {
        Log::Write(LogLevel::kError, "program",
                   "missing: " + (key.first.empty() ? vertex_file : fragment_file));
        return nullptr;
    }
    Program* program = Create(files.ReadText(key.first), files.ReadText(key.second));
    // The map's reference keeps the program beyond the autorelease pool. A failure is not stored,
    // so the next call tries again.
    if (program) loaded[key] = program;
    return program;
}

Program* Program::Create(const std::string& vertex_text, const std::string& fragment_text) {
    auto* program = MakeAutoreleased<Program>();
    program->vertex_text_ = vertex_text;
    program->fragment_text_ = fragment_text;
    return program->Compile() ? program : nullptr;
}

Program* Program::Default() {
    // Made on the first call and held for good; being in the registry, it is compiled anew with
    // all the others.
    static auto& program = *new Retained<Program>(Create(kVertexText, kFragmentText));
    return program;
}

Program* Program::Grey() {
    static auto& program = *new Retained<Program>(Create(kVertexText, kGreyText));
    return program;
}

Program* Program::Stencil() {
    static auto& program = *new Retained<Program>(Create(kVertexText, kStencilText));
    return program;
}

bool Program::Compile() {
    if (!Renderer::Get().has_context()) return true;  // RestoreAll makes up for it
    std::string error;
    handle_ = gl::CompileProgram(vertex_text_, fragment_text_, error);
    if (!handle_) Log::Write(LogLevel::kError, "program", error);
    return handle_ != 0;
}

int Program::Location(const std::string& uniform) const {
    if (!handle_) return -1;
    // The -1 only holds the place until GL has answered. A uniform the program lacks is remembered
    // as well, so GL is asked once for each name.
    const auto [found, is_new] = locations_.try_emplace(uniform, -1);
    if (is_new) found->second = gl::UniformLocation(handle_, uniform.c_str());
    return found->second;
}

void Program::Restore() {
    // The old handle went with its context, so it is dropped, not deleted. The locations go too,
    // for a newly linked program may number its uniforms differently.
    handle_ = 0;
    locations_.clear();
    Compile();
}

void Program::RestoreAll() {
    for (Program* program : AllPrograms())
        program->Restore();
}

}  // namespace engine
