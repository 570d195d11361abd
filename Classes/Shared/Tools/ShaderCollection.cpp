/*
 * Gives a node the grey or bloom shader, or returns it to the default program. Each setter first
 * has GetRealShaderNode find the node that does the drawing, since a bone or widget may show its
 * picture through another one. The material goes on that node, and graphics errors are logged on
 * the way.
 */
#include "Shared/Tools/ShaderCollection.h"

#include "engine/anim/Bone.h"
#include "engine/anim/SkeletonNode.h"
#include "engine/base/Check.h"
#include "engine/graphics/Material.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Panel.h"
#include "engine/ui/PictureWidget.h"
#include "Shared/Services/Singleton.h"
#include "Shared/Tools/DrawingError.h"

using namespace engine;

namespace {

constexpr char kSource[] = "Classes/Shared/Tools/ShaderCollection";
constexpr char kVertexFile[] = "Shaders/Sprite.vsh";
constexpr char kGreyFile[] = "Shaders/SpriteGrey.fsh";
constexpr char kBloomFile[] = "Shaders/SpriteBloom.fsh";

// A new one each time: the uniforms of one node are no other's.
Material* Effect(const char* fragment_file) {
    return Material::Create(Program::Load(kVertexFile, fragment_file));
}

// Null is the default program.
void SetMaterial(Node* node, Material* material) {
    // A node of another type is left as it is, without a message.
    if (auto* sprite = As<Sprite>(node))
        sprite->SetMaterial(material);
    else if (auto* skeleton = As<SkeletonNode>(node))
        skeleton->SetMaterial(material);
    else if (auto* panel = As<Panel>(node))
        panel->SetFillMaterial(material);
}

}  // namespace

ShaderCollection* ShaderCollection::SharedShaderCollection() {
    return Singleton<ShaderCollection>::Shared();
}

void ShaderCollection::PurgeShaderCollection() {
    Singleton<ShaderCollection>::Purge();
}

Node* ShaderCollection::GetRealShaderNode(Node* node) const {
    if (!GAME_CHECK(node)) return nullptr;
    if (auto* bone = As<Bone>(node)) return bone->display();
    auto* widget = As<Widget>(node);
    if (!widget) return node;
    if (Sprite* picture = widget->picture()) return picture;
    // A panel draws its colour by itself.
    if (auto* panel = As<Panel>(widget)) return panel->fill() == Panel::Fill::kNone ? nullptr : panel;
    // A picture widget without a picture has nothing to shade; other widgets stand for themselves.
    return As<PictureWidget>(widget) ? nullptr : node;
}

void ShaderCollection::SetGreyShader(Node* node) const {
    Node* real = GetRealShaderNode(node);
    if (!real) return;
    SetMaterial(real, Effect(kGreyFile));
    LogDrawingError(kSource, __func__, __LINE__);
}

void ShaderCollection::SetBloomShader(Node* node) const {
    auto* sprite = As<Sprite>(GetRealShaderNode(node));
    // Bloom needs the size of a texture, so whatever isn't a sprite with one keeps its material.
    Material* bloom = sprite && sprite->texture() ? Effect(kBloomFile) : nullptr;
    LogDrawingError(kSource, __func__, __LINE__);
    if (!bloom) return;
    const Size size = sprite->texture()->size();
    // Set once from the present texture; after a change to one of another size, the shader has to
    // be set again.
    bloom->SetVector("resolution", size.width, size.height);
    sprite->SetMaterial(bloom);
}

void ShaderCollection::SetSpriteShader(Node* node) const {
    Node* real = GetRealShaderNode(node);
    if (!real) return;
    SetMaterial(real, nullptr);
    LogDrawingError(kSource, __func__, __LINE__);
}
