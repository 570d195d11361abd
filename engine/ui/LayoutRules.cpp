/*
 * Works out a node's size and place from "pos", "size" and "edge". The constructor reads them once
 * into one Axis for x and one for y; Apply then computes from the parent's present size and can be
 * repeated whenever that changes. Size is settled before place, because the place depends on it.
 */
#include "engine/ui/LayoutRules.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Numbers.h"
#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Text.h"

namespace engine {
namespace {

// The room that the children of a node share.
Size RoomIn(Node* parent) {
    // A scroll view's children share its inner area, but a list's items are measured against the
    // list itself.
    const auto* scroller = As<ListView>(parent) ? nullptr : As<ScrollView>(parent);
    return scroller ? scroller->inner_size() : parent->content_size();
}

float ShownScale(float scale) {
    // Mirroring doesn't change the room a node takes, and 1 for zero keeps Extent from dividing by
    // it.
    return scale == 0 ? 1 : std::abs(scale);
}

}  // namespace

LayoutRule::LayoutRule(const JsonObject& entry, Node* node, Node* parent) : node_(node), parent_(parent) {
    ReadLengths(entry, "pos", &Axis::place);
    ReadLengths(entry, "size", &Axis::extent);
    const JsonObject edge = entry.Object("edge");
    const auto read = [&](const char* key, std::optional<float>& distance) {
        // An edge of 0 differs from no edge, hence the optional.
        if (edge.Has(key)) distance = edge.Number(key);
    };
    read("left", x_.first_edge);
    read("right", x_.last_edge);
    read("bottom", y_.first_edge);
    read("top", y_.last_edge);
    edge.CheckKeys();
}

bool LayoutRule::follows_parent() const {
    return x_.follows_parent() || y_.follows_parent();
}

void LayoutRule::Apply() const {
    if (!node_ || !parent_ || As<PageView>(parent_.get())) return;  // pages are placed by their view
    const Size room = RoomIn(parent_);
    const float scale_x = ShownScale(node_->scale_x()), scale_y = ShownScale(node_->scale_y());
    if (sets_size()) {
        const auto* text = As<Text>(node_.get());
        // For a text, an axis without a length keeps the area in its style.
        Size size = text ? text->style().area : node_->content_size();
        if (x_.sets_extent()) size.width = x_.Extent(room.width, scale_x);
        if (y_.sets_extent()) size.height = y_.Extent(room.height, scale_y);
        node_->SetContentSize(size);
    }
    if (As<ListView>(parent_.get())) return;  // and items by theirs
    // Read back, since the node has the last word on its size.
    const Size size = node_->content_size();
    node_->SetPosition({x_.Place(room.width, size.width * scale_x, node_->anchor().x),
                        y_.Place(room.height, size.height * scale_y, node_->anchor().y)});
}

bool LayoutRule::Axis::follows_parent() const {
    return first_edge || last_edge || (place && place->is_share) || (extent && extent->is_share);
}

float LayoutRule::Axis::Extent(float side, float scale) const {
    // Stretching divides by the scale: side 200, edges 10 and 30 and scale 2 give 80, shown as
    // 160. Edges that overlap give 0.
    return stretches() ? std::max(0.0f, side - *first_edge - *last_edge) / scale : extent->In(side);
}

float LayoutRule::Axis::Place(float side, float shown_extent, float anchor) const {
    // The first edge wins over the last, and both over "pos". In that example anchor 0.5 gives 10
    // + 80 = 90, so the node spans 10 to 170.
    if (first_edge) return *first_edge + anchor * shown_extent;
    if (last_edge) return side - *last_edge - (1 - anchor) * shown_extent;
    return place ? place->In(side) : 0;
}

LayoutRule::Length LayoutRule::ReadLength(const JsonObject& entry, const rapidjson::Value& value) {
    if (value.IsNumber()) return {value.GetFloat()};
    const std::string text = value.IsString() ? value.GetString() : "";
    // "50%" is stored as 0.5 and marked as a share.
    if (text.ends_with('%')) return {static_cast<float>(ReadNumber(text) / 100), true};
    entry.Complain("a length is a number or a share like \"50%\"");
    return {};
}

void LayoutRule::ReadLengths(const JsonObject& entry, const char* key, std::optional<Length> Axis::*part) {
    std::vector<Length> lengths;
    entry.EachItem(
        key, [&](const rapidjson::Value& value, size_t) { lengths.push_back(ReadLength(entry, value)); });
    if (!entry.Has(key)) return;
    if (lengths.size() != 2) return entry.Complain(std::string(key) + " needs two lengths");
    x_.*part = lengths[0];
    y_.*part = lengths[1];
}

}  // namespace engine
