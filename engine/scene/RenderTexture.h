#pragma once
#include "engine/base/Color.h"
#include "engine/scene/Node.h"

namespace engine {

class Image;
class Sprite;
class Texture;

// A node that shows what has been drawn into it. Drawing happens at once, in the order of the calls; 1 point
// is 1 pixel, (0, 0) is the lower left corner. The texture's row 0 is y = 0: a plain sprite on it stands
// upside down against pictures from files.
class RenderTexture : public Node {
public:
    // Fractions are dropped; null when a side is below 1.
    static RenderTexture* Create(float width, float height);

    void Begin();
    void Begin(const Color4F& clear_color);
    void Draw(Node* node);  // with its subtree and its full world transform
    using Node::Draw;
    void End();
    void Clear(const Color4F& color);
    // What it shows now comes back after a lost context; otherwise it would be empty. Costs a copy in memory.
    void KeepPicture();

    Sprite* sprite() const { return sprite_; }  // upright, centred on this node's position
    Texture* texture() const;
    Image* ReadImage() const;  // the highest y is the first row; straight alpha

private:
    Retained<Texture> texture_;
    Sprite* sprite_ = nullptr;  // a child
};

}  // namespace engine
