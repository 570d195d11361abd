#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/base/Ref.h"

namespace engine {

// A compiled shader pair. Attributes a_position, a_color (premultiplied), a_texCoord at 0, 1, 2; uniforms
// u_mvp (the projection alone: vertices arrive in world space) and u_texture.
class Program : public Ref {
public:
    // Cached by file pair; null, with a log line, when a file is missing or does not compile.
    static Program* Load(const std::string& vertex_file, const std::string& fragment_file);
    static Program* Create(const std::string& vertex_text, const std::string& fragment_text);
    static Program* Default();  // the plain sprite program
    static Program* Grey();
    static Program* Stencil();  // drops what has an alpha up to u_threshold
    Program();
    ~Program() override;

    uint32_t handle() const { return handle_; }
    int Location(const std::string& uniform) const;  // -1 when the program has none
    void Restore();                                  // after a lost context
    static void RestoreAll();

private:
    bool Compile();

    uint32_t handle_ = 0;
    std::string vertex_text_, fragment_text_;
    mutable std::map<std::string, int> locations_;  // found so far
};

}  // namespace engine
