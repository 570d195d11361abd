#pragma once
#include <optional>
#include <vector>

#include "engine/base/JsonObject.h"
#include "engine/base/Weak.h"
#include "engine/scene/Node.h"

namespace engine {

// Where a layout entry wants its node, and how large.
class LayoutRule {
public:
    LayoutRule(const JsonObject& entry, Node* node, Node* parent);

    bool sets_size() const { return x_.sets_extent() || y_.sets_extent(); }
    bool follows_parent() const;  // it gives another place or size when the parent's size has changed
    void Apply() const;

private:
    // Points, or a share of the parent's side.
    struct Length {
        float value = 0;
        bool is_share = false;

        float In(float side) const { return is_share ? value * side : value; }
    };
    struct Axis {
        std::optional<Length> place, extent;
        std::optional<float> first_edge, last_edge;  // distance from left or bottom, and from right or top

        bool stretches() const { return first_edge && last_edge; }
        bool sets_extent() const { return extent || stretches(); }
        bool follows_parent() const;
        float Extent(float side, float scale) const;
        float Place(float side, float shown_extent, float anchor) const;
    };

    static Length ReadLength(const JsonObject& entry, const rapidjson::Value& value);
    void ReadLengths(const JsonObject& entry, const char* key, std::optional<Length> Axis::*part);

    Weak<Node> node_, parent_;
    Axis x_, y_;
};

// The root of a layout knows which of its nodes hang on the size of their parents; parents come first.
class LayoutRoot : public Node {
public:
    std::vector<LayoutRule> rules;
};

}  // namespace engine
