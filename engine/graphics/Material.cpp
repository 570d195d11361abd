/*
 * Keeps a program together with the textures and vectors to set for it; nothing reaches the
 * graphics card here, for Renderer::DrawBatch reads both maps when it draws with the material.
 */
#include "engine/graphics/Material.h"

namespace engine {

Material* Material::Create(Program* program) {
    if (!program) return nullptr;
    auto* material = MakeAutoreleased<Material>();
    material->program_ = program;
    return material;
}

void Material::SetTexture(const std::string& uniform, Texture* texture) {
    textures_[uniform] = texture;
}

void Material::SetVector(const std::string& uniform, float x, float y) {
    vectors_[uniform] = {2, {x, y}};
}

void Material::SetVector(const std::string& uniform, float x, float y, float z, float w) {
    vectors_[uniform] = {4, {x, y, z, w}};
}

}  // namespace engine
