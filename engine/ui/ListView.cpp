/*
 * Lays the visible children out in one line, downwards or across, and makes the scrolled container
 * as long as they need. A change of children, margin, direction or view size ends in LayOutItems,
 * which first measures the items, then sets the inner size, and places them last, because their
 * places depend on the size that came out.
 */
#include "engine/ui/ListView.h"

#include <algorithm>

#include "engine/base/Check.h"

namespace engine {

Widget* ListView::AddItem() {
    if (!GAME_CHECK(model_)) return nullptr;
    Widget* item = model_->Clone();
    if (item) AddItem(item);
    return item;
}

Widget* ListView::item(int index) const {
    return index >= 0 && index < item_count() ? As<Widget>(children()[index]) : nullptr;
}

int ListView::IndexOf(const Widget* item) const {
    const auto& items = children();
    const auto found =
        std::find_if(items.begin(), items.end(), [&](const auto& i) { return i.get() == item; });
    return found == items.end() ? -1 : static_cast<int>(found - items.begin());
}

void ListView::SetItemMargin(float margin) {
    margin_ = margin;
    LayOutItems();
}

void ListView::LayOutItems() {
    const Retained<ListView> alive(this);  // the listener hears that the container moves
    const bool down = direction() != Direction::kHorizontal;
    const auto& items = children();
    float length = 0;
    for (const auto& item : items) {
        const Size size = item->content_size();
        // The margin counts only between items: two of 40 with a margin of 10 give 40, then 40 +
        // 10 + 40 = 90.
        if (item->visible()) length += (length > 0 ? margin_ : 0) + (down ? size.height : size.width);
    }
    const Size view = content_size();
    SetInnerSize(down ? Size{view.width, length} : Size{length, view.height});

    // Read back because SetInnerSize never goes below the view: 90 points of items in a view 200
    // high start at y = 200, so a short list hangs at the top.
    const Size inner = inner_size();
    float x = 0, y = inner.height;
    for (const auto& item : items) {
        if (!item->visible()) continue;
        const Size size = item->content_size();
        const Vec2 corner = down ? Vec2{(inner.width - size.width) / 2, y - size.height}
                                 : Vec2{x, (inner.height - size.height) / 2};
        // A position is that of the anchor point, so the anchor's share of the size is added to
        // the lower-left corner.
        item->SetPosition(
            {corner.x + size.width * item->anchor().x, corner.y + size.height * item->anchor().y});
        x += size.width + margin_;
        y -= size.height + margin_;
    }
}

void ListView::SetDirection(Direction direction) {
    ScrollView::SetDirection(direction);
    LayOutItems();
}

void ListView::SetContentSize(Size size) {
    const Retained<ListView> alive(this);
    // The base never makes the container smaller; LayOutItems afterwards brings it back to the
    // length of the items.
    ScrollView::SetContentSize(size);
    LayOutItems();
}

void ListView::CopyFrom(const Widget& other) {
    ScrollView::CopyFrom(other);
    const auto& from = static_cast<const ListView&>(other);
    // Both lists then share one model; only AddItem clones it.
    model_ = from.model_;
    margin_ = from.margin_;
}

void ListView::OnChildrenChanged() {
    ScrollView::OnChildrenChanged();
    LayOutItems();
}

}  // namespace engine
