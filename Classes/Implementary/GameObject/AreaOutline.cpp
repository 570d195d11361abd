/*
 * Draws an object's world-space collision area as a filled polygon under the object's own node,
 * when debug drawing is on.
 */
#include "Implementary/GameObject/AreaOutline.h"

#include "engine/scene/DrawNode.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/GameObject/RuntimeInfo.h"

engine::Node* AddAreaOutline(const GameObject& object, const engine::Color4F& fill) {
    engine::Node* node = object.node();
    if (!node || !RuntimeInfo::SharedRuntimeInfo()->is_draw_debug()) return nullptr;
    const engine::Rect area = object.GetObjAreaInWorld();
    // Children live in the node's local space, so two opposite corners are converted and the other
    // two combined from them; this fits while the node is not rotated.
    const engine::Vec2 from = node->ToLocal({area.x, area.y}),
                       to = node->ToLocal({area.max_x(), area.max_y()});
    const engine::Vec2 corners[] = {from, {from.x, to.y}, to, {to.x, from.y}};
    engine::DrawNode* outline = engine::DrawNode::Create();
    outline->AddPolygon(corners, fill, 0, {0, 0, 0, 1});
    node->AddChild(outline);
    return outline;
}
