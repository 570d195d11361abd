/*
 * Shows the first percent_ of a picture, counted from the left or the right. PlacePictures gives
 * the sprite a cut frame, so the full one is kept in whole_ and each cut starts from there;
 * otherwise cuts would add up.
 */
#include "engine/ui/LoadingBar.h"

#include <algorithm>

namespace engine {

void LoadingBar::Load(const std::string& name, PictureKind kind) {
    const Retained<Frame> before = whole_;
    // Emptied before loading, because LoadMain calls PlacePictures, which takes the new picture's
    // frame only while whole_ is null. A failed load puts the old frame back.
    whole_ = nullptr;
    if (!LoadMain(name, kind)) whole_ = before;
}

void LoadingBar::SetPercent(float percent) {
    percent_ = percent > 0 ? std::min(percent, 100.0f) : 0;
    PlacePictures();
}

void LoadingBar::SetFromRight(bool from_right) {
    from_right_ = from_right;
    PlacePictures();
}

Size LoadingBar::picture_size() const {
    return whole_ ? whole_->size() : main_.size();
}

void LoadingBar::CopyFrom(const Widget& other) {
    const auto& from = static_cast<const LoadingBar&>(other);
    whole_ = from.whole_;
    percent_ = from.percent_;
    from_right_ = from.from_right_;
    // Last, since it ends in PlacePictures, which needs the three fields above.
    PictureWidget::CopyFrom(other);
}

void LoadingBar::PlacePictures() {
    if (!main_.shown()) return;
    if (!whole_) whole_ = main_.sprite->frame();
    const float share = percent_ / 100;
    const Size size = content_size();
    if (!main_.sprite->sliced()) {
        Rect rect = whole_->rect();
        // Moved before the width shrinks, as it needs the full width: 200 wide at 25 percent gives
        // x + 150 and a width of 50.
        if (from_right_) rect.x += rect.width * (1 - share);
        rect.width *= share;
        main_.sprite->SetFrame(Frame::Create(whole_->texture(), rect));
    }
    main_.sprite->SetContentSize({size.width * share, size.height});
    main_.sprite->SetPosition({size.width * (from_right_ ? 1 - share / 2 : share / 2), size.height / 2});
    main_.sprite->SetVisible(percent_ > 0);
}

}  // namespace engine
