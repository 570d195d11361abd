#pragma once
#include <array>
#include <map>
#include <string>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "engine/graphics/Program.h"
#include "engine/graphics/Texture.h"

namespace engine {

// One node's program with its uniform values; never shared between nodes.
class Material : public Ref {
public:
    static Material* Create(Program* program);  // null for a null program

    Program* program() const { return program_; }
    void SetTexture(const std::string& uniform, Texture* texture);  // units 1 and up; shows later strokes too
    void SetVector(const std::string& uniform, float x, float y);
    void SetVector(const std::string& uniform, float x, float y, float z, float w);

    struct Vector {
        int count;
        std::array<float, 4> values;
    };
    const std::map<std::string, Retained<Texture>>& textures() const { return textures_; }
    const std::map<std::string, Vector>& vectors() const { return vectors_; }

private:
    Retained<Program> program_;
    std::map<std::string, Retained<Texture>> textures_;
    std::map<std::string, Vector> vectors_;
};

}  // namespace engine
