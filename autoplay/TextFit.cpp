/*
 * Walks the scene tree in drawing order and collects a line for each text whose letters do not fit
 * where they stand. On the way down each node hands its children a copy of what limits them: the
 * spans still visible and the pictures drawn so far. Clipping panels narrow those spans, and
 * scrollers lift them again along the directions they scroll. A text is held against its own area,
 * then the visible spans, then the topmost picture under its middle.
 */
#include "autoplay/TextFit.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/scene/Sprite.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"

using namespace engine;

namespace {

constexpr float kTolerance = 2;  // points
// Stands for no limit along a direction that scrolls; a clipping panel further inside narrows it
// again to its own edges.
constexpr float kEndless = 1e6f;
constexpr float kSmallestScreen = 480;  // pixels across: letters have whole ones, and run wide on smaller

struct Span {
    float low = 0, high = 0;

    // Spans that do not meet come out with low above high: 0..10 within 20..30 gives 20..10.
    Span Within(const Span& outer) const { return {std::max(low, outer.low), std::min(high, outer.high)}; }
};

// All in the world.
struct Surroundings {
    Span across, up;           // what is seen through the clipping panels above
    std::vector<Rect> plates;  // the pictures that were drawn so far
};

// Spans that merely touch do not overlap: 0..10 and 10..20 give false.
bool Overlap(const Span& a, const Span& b) {
    return a.low < b.high && b.low < a.high;
}

// The tolerance counts at both ends: a room of 0..100 holds a text of -2..102, but not one that
// begins at -3.
bool Holds(const Span& room, const Span& text) {
    return text.low >= room.low - kTolerance && text.high <= room.high + kTolerance;
}

Rect BoxInWorld(const Node& node) {
    const auto [width, height] = node.content_size();
    return node.WorldTransform().Apply(Rect{0, 0, width, height});
}

// The style is a copy, so the label keeps its own area. Callers pass 0 for a direction that is to
// be left free.
Size Measure(const std::string& text, TextStyle style, Size area) {
    style.area = area;
    return Font::Measure(text, style);
}

// The widest word is then as wide as the text.
std::string WordsBelowEachOther(std::string text) {
    std::replace(text.begin(), text.end(), ' ', '\n');
    return text;
}

// The place of the letters, in the text's own space.
Rect LettersIn(const Text& label) {
    const TextStyle& style = label.style();
    const Size area = label.content_size(), free = Measure(label.text(), style, {});
    const float width = style.area.width > 0 ? std::min(free.width, area.width) : free.width;
    const float height = Measure(label.text(), style, {style.area.width, 0}).height;
    // With an area of 200 by 50 and letters of 120 by 20, centring gives x = 40 and y = 15.
    // Letters higher than the area get a negative y when centred or at the top, so they stick out
    // in the box as well.
    const float x = style.align_x == AlignX::kLeft     ? 0
                    : style.align_x == AlignX::kCenter ? (area.width - width) / 2
                                                       : area.width - width;
    const float y = style.align_y == AlignY::kBottom   ? 0
                    : style.align_y == AlignY::kCenter ? (area.height - height) / 2
                                                       : area.height - height;
    return {x, y, width, height};
}

// Gives the first reason found, worded to follow "is cut by", or null. The text's own area comes
// first and needs no place in the world, so a text too big for it is reported even while it is
// scrolled out of sight.
const char* WhatCuts(const Text& label, const Surroundings& around) {
    const TextStyle& style = label.style();
    const Rect letters = LettersIn(label);
    if (style.area.height > 0 && letters.height > style.area.height + kTolerance) return "its area's height";
    // The height says nothing about a single long word, as a line can only be broken between
    // words: one of 130 in an area 100 wide is caught here.
    if (style.area.width > 0 &&
        Measure(WordsBelowEachOther(label.text()), style, {}).width > style.area.width + kTolerance)
        return "its area's width";

    const Rect place = label.WorldTransform().Apply(letters);
    const Span across{place.x, place.max_x()}, up{place.y, place.max_y()};
    if (!Overlap(around.across, across) || !Overlap(around.up, up)) return nullptr;  // it waits out of sight
    if (!Holds(around.across, across) || !Holds(around.up, up)) return "what it is seen through";
    // Searched from the last drawn backwards, so the topmost picture under the middle of the
    // letters decides. Without one there is no plate to leave.
    const auto plate = std::find_if(around.plates.rbegin(), around.plates.rend(),
                                    [&](const Rect& box) { return box.Contains(place.center()); });
    if (plate == around.plates.rend()) return nullptr;
    const bool fits = Holds({plate->x, plate->max_x()}, across) && Holds({plate->y, plate->max_y()}, up);
    return fits ? nullptr : "its plate";
}

bool ShowsPicture(Node* node) {
    if (const auto* panel = As<Panel>(node); panel && panel->fill() != Panel::Fill::kNone) return true;
    if (const auto* widget = As<Widget>(node)) return widget->picture() != nullptr;
    const auto* sprite = As<Sprite>(node);
    return sprite && sprite->frame();
}

std::string PathOf(const Node* node) {
    std::string path = node->name();
    // Nameless ancestors are left out: "c" in a nameless node in "a" gives "a/c".
    for (const Node* above = node->parent(); above; above = above->parent())
        if (!above->name().empty()) path = above->name() + '/' + path;
    return path;
}

// What a scroller can bring into sight is free.
void LookThrough(const Panel& panel, Surroundings& around) {
    if (panel.clips()) {
        const Rect box = BoxInWorld(panel);
        around.across = Span{box.x, box.max_x()}.Within(around.across);
        around.up = Span{box.y, box.max_y()}.Within(around.up);
    }
    const auto* scroller = dynamic_cast<const ScrollView*>(&panel);
    if (!scroller) return;
    // Must follow the clipping above, which would otherwise narrow the freed direction again. A
    // vertical scroller at 100..400 across keeps that width for its content but frees its height,
    // even from the limits of outer panels and the screen.
    if (scroller->direction() != ScrollView::Direction::kVertical) around.across = {-kEndless, kEndless};
    if (scroller->direction() != ScrollView::Direction::kHorizontal) around.up = {-kEndless, kEndless};
}

// In drawing order.
void Look(Node* node, const DrawState& above, Surroundings& around, std::vector<std::string>& cut) {
    if (!node->visible()) return;
    const DrawState own = node->OwnState(above);
    // A node with opacity 0 gives neither a text nor a plate, yet its children are still visited
    // with the state derived from it.
    if (own.opacity > 0) {
        const auto* label = As<Text>(node);
        const char* by = label && !label->text().empty() ? WhatCuts(*label, around) : nullptr;
        if (by)
            cut.push_back(
                Format("\"%s\" is cut by %s (%s)", label->text().c_str(), by, PathOf(node).c_str()));
        // Added after the node's own text was judged, so that text is never held against its own
        // picture. As the parent passes one list to all its children, later siblings see this
        // plate too.
        if (ShowsPicture(node)) around.plates.push_back(BoxInWorld(*node));
    }
    // A copy, so that the clipping and the plates found below this node do not reach its siblings.
    Surroundings inside = around;
    if (const auto* panel = As<Panel>(node)) LookThrough(*panel, inside);
    for (const auto& child : node->own_children())
        Look(child, node->ChildState(above, own), inside, cut);
}

}  // namespace

std::vector<std::string> FindCutTexts() {
    std::vector<std::string> cut;
    // On so small a frame nothing is examined, so an empty result there does not mean that all
    // texts fit.
    if (Display::Get().frame_size().width < kSmallestScreen) return cut;
    const auto [width, height] = Display::Get().design_resolution();
    Surroundings around{{0, width}, {0, height}, {}};
    if (Scene* scene = Stage::Get().scene()) Look(scene, {}, around, cut);
    return cut;
}
