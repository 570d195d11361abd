/*
 * Turns a JSON file into a node tree or a timeline. Load makes the root and walks down the
 * "children" lists; each child is created by MakeLayoutNode, given the common values, then sized
 * and placed by a LayoutRule before its own children are read. Rules that depend on the parent's
 * size are kept in the root, where LayOut applies them again later. LoadTimeline reads the same
 * file separately and touches no nodes, its tracks naming them by string.
 */
#include "engine/ui/LayoutLoader.h"

#include "engine/anim/Timeline.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/ui/LayoutKinds.h"
#include "engine/ui/LayoutRules.h"
#include "engine/ui/Panel.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Text.h"

namespace engine {
namespace {

// A list of one number serves both axes: [2] gives {2, 2}.
Vec2 ReadPair(const JsonObject& entry, const char* key, Vec2 fallback) {
    const std::vector<float> values = entry.Numbers(key);
    if (values.empty()) return fallback;
    return {values.front(), values.back()};
}

// Panels, and scrollers built on them, have their anchor in the bottom left corner like plain
// nodes; other widgets and sprites in the middle.
bool IsCentred(Node* node) {
    return As<Widget>(node) ? !As<Panel>(node) : As<Sprite>(node) != nullptr;
}

void ReadWidget(const JsonObject& entry, Widget& widget) {
    widget.SetEnabled(entry.Bool("enabled", true));
    widget.SetTouchEnabled(entry.Bool("touch"));
}

void ReadFlip(const JsonObject& entry, Node* node) {
    const std::string flip = entry.Text("flip");
    // The letters count in whatever order, so "xy" and "yx" both flip both ways.
    const bool x = flip.find('x') != flip.npos, y = flip.find('y') != flip.npos;
    if (auto* widget = As<Widget>(node)) widget->SetFlip(x, y);
    if (auto* sprite = As<Sprite>(node)) sprite->SetFlip(x, y);
}

void ReadColors(const JsonObject& entry, Node* node) {
    node->SetOpacity(entry.Int("opacity", 255));
    if (const auto color = ReadColor(entry, "color")) {
        // A text has a colour of its own that includes alpha; other nodes take only red, green and
        // blue, and get their opacity from its own key.
        if (auto* text = As<Text>(node))
            text->SetTextColor(*color);
        else
            node->SetColor(color->rgb());
    }
    if (!entry.Has("cascade")) return;
    const JsonObject cascade = entry.Object("cascade");
    // A key left out of "cascade" keeps what the node has, which may differ from kind to kind.
    node->SetCascadeOpacity(cascade.Bool("opacity", node->cascade_opacity()));
    node->SetCascadeColor(cascade.Bool("color", node->cascade_color()));
    cascade.CheckKeys();
}

// Has to run before the node's LayoutRule is applied, because placing uses the anchor and the
// scale set here.
void ReadCommon(const JsonObject& entry, Node* node) {
    node->SetName(entry.Text("name"));
    node->SetTag(entry.Int("tag", -1));
    node->SetAnchor(ReadPair(entry, "anchor", IsCentred(node) ? Vec2{0.5f, 0.5f} : Vec2{}));
    const Vec2 scale = ReadPair(entry, "scale", {1, 1});
    node->SetScale(scale.x, scale.y);
    node->SetRotation(entry.Number("rotation"));
    node->SetZ(entry.Int("z"));
    node->SetVisible(entry.Bool("visible", true));
    ReadColors(entry, node);
    if (As<Widget>(node) || As<Sprite>(node)) ReadFlip(entry, node);
    if (auto* widget = As<Widget>(node)) ReadWidget(entry, *widget);
}

// The prefix is that of the children's places in log lines.
void ReadChildren(const JsonObject& entry, const std::string& prefix, Node* node, LayoutRoot* root);

void ReadChild(const JsonObject& entry, Node* parent, LayoutRoot* root) {
    Node* node = MakeLayoutNode(entry);
    ReadCommon(entry, node);
    const LayoutRule rule(entry, node, parent);
    // A picture that is given a size no longer takes its own.
    auto* picture = As<PictureWidget>(node);
    // An explicit "own_size" stays in force, even next to a size.
    if (picture && rule.sets_size() && !entry.Has("own_size")) picture->SetOwnSize(false);
    // The node must have its final size before ReadChildren, as its children are placed within it.
    rule.Apply();
    // Stored before the children are read, so a parent's rule stands ahead of theirs.
    if (rule.follows_parent()) root->rules.push_back(rule);
    parent->AddChild(node);
    ReadChildren(entry, entry.place() + '/', node, root);
    // Last, when the steps above have read the keys they know; what is left over is unknown.
    entry.CheckKeys();
}

void ReadChildren(const JsonObject& entry, const std::string& prefix, Node* node, LayoutRoot* root) {
    entry.EachItem("children", [&](const rapidjson::Value& value, size_t index) {
        // Log lines name a child by its name or, without one, by its index, as in "file:
        // menu/2/title".
        const bool has_name = value.IsObject() && value.HasMember("name") && value["name"].IsString();
        ReadChild({value, prefix + (has_name ? value["name"].GetString() : std::to_string(index))}, node,
                  root);
    });
}

void ReadTrack(const JsonObject& entry, const std::string& node, Timeline& timeline) {
    const std::pair<const char*, Timeline::Track::Kind> kinds[] = {
        {"pos", Timeline::Track::kPosition},
        {"scale", Timeline::Track::kScale},
        {"rotation", Timeline::Track::kRotation},
        {"opacity", Timeline::Track::kOpacity},
    };
    for (const auto& [key, kind] : kinds) {
        Timeline::Track track{node, kind, {}};
        entry.EachItem(key, [&](const rapidjson::Value& value, size_t) {
            std::vector<float> numbers;
            // IsArray is tested first because Size may only be called on an array. Items that
            // aren't numbers are skipped.
            for (rapidjson::SizeType i = 0; value.IsArray() && i < value.Size(); ++i)
                if (value[i].IsNumber()) numbers.push_back(value[i].GetFloat());
            if (numbers.size() < 2) return entry.Complain("a key is a frame and its values");
            // [12, 100, 40] becomes frame 12 with the values 100 and 40.
            track.keys.push_back({ClampToInt(numbers[0]), {numbers.begin() + 1, numbers.end()}});
        });
        // A property without keys gets no track.
        if (!track.keys.empty()) timeline.tracks.push_back(std::move(track));
    }
    entry.CheckKeys();
}

}  // namespace

Node* LayoutLoader::Load(const std::string& file) {
    rapidjson::Document document;
    if (!ReadJson(file, document)) return nullptr;
    const JsonObject layout(document, file);
    if (!layout.Has("root")) {
        Log::Write(LogLevel::kError, "layout", file + ": no root");
        return nullptr;
    }
    // Asking for the key marks it as known, or CheckKeys would report it.
    layout.Member("timeline");  // read on its own
    layout.CheckKeys();

    const JsonObject entry = layout.Object("root");
    // Another kind is only reported; the root is made as a LayoutRoot all the same, since LayOut
    // needs its list of rules.
    if (entry.Text("kind") != "node") entry.Complain("the root is a plain node");
    auto* root = MakeAutoreleased<LayoutRoot>();
    ReadCommon(entry, root);
    const std::vector<float> size = entry.Numbers("size");
    if (size.size() == 2) root->SetContentSize({size[0], size[1]});
    ReadChildren(entry, file + ": ", root, root);
    entry.CheckKeys();
    return root;
}

void LayoutLoader::LayOut(Node* root) {
    auto* layout = As<LayoutRoot>(root);
    if (!layout) return;
    // Parents come before their children in the list, so each rule finds its parent already
    // resized. Nodes with fixed places aren't in it and stay put.
    for (const LayoutRule& rule : layout->rules)
        rule.Apply();
}

Timeline* LayoutLoader::LoadTimeline(const std::string& file) {
    rapidjson::Document document;
    if (!ReadJson(file, document)) return nullptr;
    const JsonObject entry = JsonObject(document, file).Object("timeline");
    Timeline* timeline = Timeline::Create();
    timeline->fps = entry.Number("fps", timeline->fps);
    timeline->length = entry.Int("length");
    entry.EachMember("clips", [&](const std::string& name, const rapidjson::Value&) {
        // Numbers takes a key, not a value, so the object is opened again for each clip.
        const std::vector<float> frames = entry.Object("clips").Numbers(name.c_str());
        if (frames.size() == 2)
            timeline->clips[name] = {ClampToInt(frames[0]), ClampToInt(frames[1])};
        else
            entry.Complain("clip " + name + " needs its first and last frame");
    });
    entry.EachItem("events", [&](const rapidjson::Value& event, size_t) {
        // The frame must be a whole number here, while those of clips and keys are read as floats
        // and converted.
        if (event.IsArray() && event.Size() == 2 && event[0].IsInt() && event[1].IsString())
            timeline->events.emplace_back(event[0].GetInt(), event[1].GetString());
        else
            entry.Complain("an event is a frame and a name");
    });
    entry.EachMember("tracks", [&](const std::string& node, const rapidjson::Value& value) {
        ReadTrack({value, entry.place() + ": " + node}, node, *timeline);
    });
    entry.CheckKeys();
    return timeline;
}

}  // namespace engine
