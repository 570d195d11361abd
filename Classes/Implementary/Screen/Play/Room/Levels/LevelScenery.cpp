/*
 * Lays three copies of a picture side by side in each layer and moves the layers left, frame by
 * frame. The holder is scaled and the pictures sized once, at construction; a new chapter only
 * swaps the pictures and lines them up again. Layers are matched with kLayers by index, so both
 * must keep the same order.
 */
#include "Implementary/Screen/Play/Room/Levels/LevelScenery.h"

#include <algorithm>

#include "engine/graphics/TextureCache.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/StaticChapterTbl.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"

using namespace engine;

namespace {

const struct {
    const char* name;
    float speed;  // points a second
    const StaticRes* (StaticChapter::*picture)() const;
} kLayers[] = {
    {"Node_far", 2, &StaticChapter::scene_far_bg_res},
    {"Node_middle", 6, &StaticChapter::scene_middle_bg_res},
    {"Node_near", 20, &StaticChapter::scene_near_bg_res},
};

constexpr const char* kImages[] = {"Image_bg", "Image_bg2", "Image_bg3"};

}  // namespace

LevelScenery::LevelScenery(Node* holder) : holder_(holder) {
    const Vec2 ratio = Common::SharedFitResolution()->GetResolutionScale();
    const float scale = std::max(ratio.x, ratio.y);
    if (holder_) holder_->SetScale(scale);

    for (size_t i = 0; i < layers_.size(); ++i) {
        Layer& layer = layers_[i];
        layer.node.InitObj(ViewLogic::GetChild<Node>(holder_, kLayers[i].name), true);
        for (size_t k = 0; k < layer.images.size(); ++k)
            layer.images[k] = ViewLogic::GetChild<ImageBox>(layer.node.node(), kImages[k]);
        // The first picture sets the size of the others and the length of the loop, so a layer
        // without it is neither sized here nor moved in UpdateBg.
        if (!layer.images[0]) continue;

        // Pictures that are stretched to their widget grow only the way the screen does.
        Size size = layer.images[0]->content_size();
        (ratio.x > ratio.y ? size.height : size.width) /= scale;
        // With ratios of 1.5 and 1.2 the holder grows by 1.5; the height was divided by 1.5 and
        // keeps its laid-out size on the screen, while the width grows by half.
        for (ImageBox* image : layer.images)
            if (image) image->SetContentSize(size);
        layer.LineUp();
    }
}

void LevelScenery::Show(const StaticChapter& chapter) {
    for (size_t i = 0; i < layers_.size(); ++i) {
        for (ImageBox* image : layers_[i].images)
            SetPicture(image, (chapter.*kLayers[i].picture)());
        layers_[i].LineUp();
    }
    TextureCache::Main().RemoveUnused();
}

void LevelScenery::Layer::LineUp() const {
    // From left to right, because each place builds on the neighbour's new one: with a width of
    // 1000 and the first at 0, the others go to 1000 and 2000.
    for (size_t i = 1; i < images.size(); ++i)
        if (const ImageBox* left = images[i - 1]; left && images[i])
            images[i]->SetPositionX(left->position().x + left->content_size().width);
}

void LevelScenery::UpdateBg() {
    for (size_t i = 0; i < layers_.size(); ++i) {
        const Layer& layer = layers_[i];
        if (!layer.images[0]) continue;
        const float width = layer.images[0]->content_size().width;
        float x = layer.node.node()->position().x;
        // A layer that started at 0 with pictures 1000 wide jumps from -1003 to -3. The second
        // picture stood just there, so the jump doesn't show, and the extra 3 points aren't lost.
        if (x <= layer.node.initial_pos().x - width) x += width;
        layer.node.node()->SetPositionX(x - Stage::Get().delta() * kLayers[i].speed);
    }
    drift_.Next(holder_, [this] { UpdateBg(); });
}
