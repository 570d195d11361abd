#pragma once

namespace engine {
class ImageBox;
class Node;
}  // namespace engine

// The check mark beside a prop whose work is done. Made where it is needed; a layout may have none.
class FulfilSign {
public:
    explicit FulfilSign(const engine::Node* prop);

    engine::ImageBox* image() const { return image_; }
    void Show() const;  // above everything, with a pulse
    void Hide() const;
    void Pulse() const;

private:
    engine::ImageBox* image_ = nullptr;  // owned by the layout
};
