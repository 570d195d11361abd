/*
 * Builds the node for one layout entry. MakeLayoutNode looks up the entry's kind in a table and
 * calls the matching Make function, which creates the node and reads the keys that belong to its
 * kind; the Read functions hold what several kinds share. Bad values are reported through Complain
 * and replaced by a default, so a caller gets a node even from a faulty entry. Keys common to all
 * kinds, such as name or position, are not read here.
 */
#include "engine/ui/LayoutKinds.h"

#include <algorithm>
#include <map>

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/Button.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextField.h"

namespace engine {
namespace {

// An empty name means that the entry asks for no picture; a slice of zeros is the value when none
// is given.
struct PictureEntry {
    std::string name;
    PictureKind kind = PictureKind::kFile;
    std::array<float, 4> slice{};
};

PictureEntry ReadPicture(const JsonObject& entry) {
    PictureEntry picture{entry.Text("texture")};
    // A frame wins over a texture. The assignment replaces the whole struct, slice included, so
    // the slice has to be read after it.
    if (entry.Has("frame")) picture = {entry.Text("frame"), PictureKind::kFrame};
    const std::vector<float> slice = entry.Numbers("slice");
    if (slice.size() == 4)
        std::copy(slice.begin(), slice.end(), picture.slice.begin());
    else if (entry.Has("slice"))
        entry.Complain("slice needs left, bottom, right and top");
    return picture;
}

// The picture in an object of its own.
PictureEntry ReadPicture(const JsonObject& entry, const char* key) {
    const JsonObject object = entry.Object(key);
    const PictureEntry picture = ReadPicture(object);
    // The nested object is finished here, so its keys are checked here; the outer entry's check
    // doesn't look after them.
    object.CheckKeys();
    return picture;
}

// One of the words, by its place in the list; the first one when the key is missing.
template <class Value>
Value ReadWord(const JsonObject& entry, const char* key,
               const std::vector<std::pair<const char*, Value>>& words) {
    // The list must not be empty: its first value is also the answer to an unknown word, after the
    // complaint.
    const std::string word = entry.Text(key, words.front().first);
    for (const auto& [name, value] : words)
        if (word == name) return value;
    entry.Complain(std::string(key) + ": unknown word \"" + word + '"');
    return words.front().second;
}

TextStyle ReadTextStyle(const JsonObject& entry) {
    TextStyle style;
    style.font = entry.Text("font", style.font);
    style.size = entry.Number("font_size", style.size);
    return style;
}

void ReadAlign(const JsonObject& entry, TextStyle& style) {
    static const std::map<std::string, AlignX> across = {
        {"left", AlignX::kLeft}, {"center", AlignX::kCenter}, {"right", AlignX::kRight}};
    static const std::map<std::string, AlignY> up = {
        {"top", AlignY::kTop}, {"center", AlignY::kCenter}, {"bottom", AlignY::kBottom}};
    // Both axes start centred, which is what remains when the key is missing or its words are
    // wrong.
    style.align_x = AlignX::kCenter;
    style.align_y = AlignY::kCenter;
    std::vector<std::string> words;
    entry.EachItem("align", [&](const rapidjson::Value& word, size_t) {
        // An item that isn't a string becomes an empty word, so that it still counts and then
        // fails the lookup below.
        words.push_back(word.IsString() ? word.GetString() : "");
    });
    if (words.empty()) return;
    // The order is fixed: ["left", "top"] is accepted, ["top", "left"] is not, since each word is
    // looked up in the map of its own axis.
    if (words.size() != 2 || !across.contains(words[0]) || !up.contains(words[1]))
        return entry.Complain("align needs left, center or right, and top, center or bottom");
    style.align_x = across.at(words[0]);
    style.align_y = up.at(words[1]);
}

Node* MakeSprite(const JsonObject& entry) {
    const PictureEntry picture = ReadPicture(entry);
    Sprite* sprite = picture.name.empty() ? nullptr : Sprite::Create(picture.name, picture.kind);
    // Without a name, or when the picture can't be had, a blank sprite takes its place, so the
    // result is not null.
    if (!sprite) sprite = Sprite::CreateBlank({});
    sprite->SetSlice(picture.slice);
    return sprite;
}

Panel* ReadPanel(const JsonObject& entry, Panel* panel) {
    const PictureEntry picture = ReadPicture(entry);
    if (!picture.name.empty()) {
        panel->LoadBackground(picture.name, picture.kind);
        panel->SetBackgroundSlice(picture.slice);
        // The panel takes its picture's size for now. The loader applies the entry's own size
        // later, which then replaces it.
        if (panel->picture()) panel->SetContentSize(panel->picture()->frame()->size());
    }
    if (const auto fill = ReadColor(entry, "fill")) {
        // The fill's alpha is kept apart from its colour: [255, 0, 0, 128] gives a red fill with
        // opacity 128.
        panel->SetFillColor(fill->rgb());
        panel->SetFillOpacity(fill->a);
    }
    // The default is the panel's present setting, so a scroller or page passed in keeps what it
    // was created with unless the entry says otherwise.
    panel->SetClips(entry.Bool("clip", panel->clips()));
    return panel;
}

Node* MakePanel(const JsonObject& entry) {
    return ReadPanel(entry, Panel::Create());
}

// Serves widgets whose Load takes just a name and a kind. The typed pointer is returned so that
// the caller can go on with setters of that class.
template <class Kind>
Kind* ReadMain(const JsonObject& entry, Kind* widget) {
    const PictureEntry picture = ReadPicture(entry);
    widget->SetSlice(picture.slice);
    if (!picture.name.empty()) widget->Load(picture.name, picture.kind);
    return widget;
}

Node* MakeImage(const JsonObject& entry) {
    ImageBox* image = ReadMain(entry, ImageBox::Create());
    // Left to itself, an image takes its picture's size only when the entry has neither a size nor
    // a slice, since both mean that it is to be stretched. An explicit "own_size" overrides this.
    image->SetOwnSize(entry.Bool("own_size", !entry.Has("size") && !entry.Has("slice")));
    return image;
}

Node* MakeText(const JsonObject& entry) {
    TextStyle style = ReadTextStyle(entry);
    ReadAlign(entry, style);
    return Text::Create(entry.Text("text"), style);
}

// Without a valid cell no glyph set is loaded, but the text is still stored, so text() returns it.
Node* MakeGlyphs(const JsonObject& entry, GlyphText* glyphs, const std::string& characters) {
    const std::vector<float> cell = entry.Numbers("cell");
    if (cell.size() == 2)
        glyphs->SetGlyphs(entry.Text("texture"), {cell[0], cell[1]}, characters);
    else
        entry.Complain("cell needs width and height");
    glyphs->SetText(entry.Text("text"));
    return glyphs;
}

Node* MakeDigits(const JsonObject& entry) {
    const std::string first = entry.Text("first", "/");
    std::string characters;
    // In ASCII "/" comes just before "0", so the default gives eleven characters, "/0123456789".
    // With "first" as "0" there are ten. Only the first character of the word counts, and one
    // beyond "9" gives an empty set.
    for (char c = first.empty() ? '/' : first[0]; c <= '9'; ++c)
        characters += c;
    return MakeGlyphs(entry, DigitLabel::Create(), characters);
}

Node* MakeBitmapText(const JsonObject& entry) {
    return MakeGlyphs(entry, BitmapText::Create(), entry.Text("chars"));
}

Node* MakeButton(const JsonObject& entry) {
    Button* button = Button::Create();
    // The slice is passed on even without a name; Load is left out then, so the button has no
    // picture for that look.
    const auto load = [button](Button::Look look, const PictureEntry& picture) {
        button->SetSlice(look, picture.slice);
        if (!picture.name.empty()) button->Load(look, picture.name, picture.kind);
    };
    // The normal picture stands in the entry itself, the other two in nested objects.
    load(Button::kNormal, ReadPicture(entry));
    load(Button::kPressed, ReadPicture(entry, "pressed"));
    load(Button::kDisabled, ReadPicture(entry, "disabled"));
    return button;
}

Node* MakeCheckBox(const JsonObject& entry) {
    CheckBox* check_box = CheckBox::Create();
    const PictureEntry box = ReadPicture(entry), mark = ReadPicture(entry, "on");
    check_box->SetSlice(box.slice);
    check_box->LoadPictures(box.name, box.kind, mark.name, mark.kind);
    check_box->SetSelected(entry.Bool("selected"));
    return check_box;
}

Node* MakeSlider(const JsonObject& entry) {
    Slider* slider = Slider::Create();
    const PictureEntry track = ReadPicture(entry), knob = ReadPicture(entry, "knob");
    slider->SetSlice(track.slice);
    slider->LoadPictures(track.name, track.kind, knob.name, knob.kind);
    slider->SetPercent(entry.Int("percent"));
    return slider;
}

Node* MakeBar(const JsonObject& entry) {
    LoadingBar* bar = ReadMain(entry, LoadingBar::Create());
    // The value tells whether the bar fills from the right; "left" comes first and so is the
    // default.
    bar->SetFromRight(ReadWord<bool>(entry, "from", {{"left", false}, {"right", true}}));
    // A bar without a percent starts full.
    bar->SetPercent(entry.Number("percent", 100));
    return bar;
}

Node* MakeField(const JsonObject& entry) {
    TextField* field = TextField::Create();
    field->SetStyle(ReadTextStyle(entry));
    field->SetMaxLength(entry.Int("max_length"));
    field->SetPlaceholder(entry.Text("placeholder"));
    field->SetText(entry.Text("text"));
    return field;
}

// Reads what scroll views and lists have in common: the panel's keys first, then direction and
// scroll bar.
template <class Scroller>
Scroller* ReadScroller(const JsonObject& entry, Scroller* scroller) {
    using Direction = ScrollView::Direction;
    ReadPanel(entry, scroller);
    scroller->SetDirection(ReadWord<Direction>(
        entry, "direction",
        {{"y", Direction::kVertical}, {"x", Direction::kHorizontal}, {"xy", Direction::kBoth}}));
    // The key takes two forms: true or false switches the bar, a list of numbers colours it.
    // Without the key the scroller's own setting stays.
    const rapidjson::Value* bar = entry.Member("scroll_bar");
    if (!bar) return scroller;
    if (bar->IsBool())
        scroller->SetScrollBar(bar->GetBool());
    else if (const auto color = ReadColor(entry, "scroll_bar"))
        scroller->SetScrollBarColor(color->rgb());
    return scroller;
}

Node* MakeScrollView(const JsonObject& entry) {
    ScrollView* scroller = ReadScroller(entry, ScrollView::Create());
    const std::vector<float> inner = entry.Numbers("inner");
    // Anything but two numbers leaves the inner size as it was created.
    if (inner.size() == 2) scroller->SetInnerSize({inner[0], inner[1]});
    return scroller;
}

Node* MakeList(const JsonObject& entry) {
    ListView* list = ReadScroller(entry, ListView::Create());
    list->SetItemMargin(entry.Number("margin"));
    return list;
}

Node* MakePageView(const JsonObject& entry) {
    // A page view reads only the panel's keys, not the direction or scroll bar of the other
    // scrollers.
    return ReadPanel(entry, PageView::Create());
}

Node* MakeArmature(const JsonObject& entry) {
    const std::string file = entry.Text("file"), name = entry.Text("armature"), movement = entry.Text("play");
    // The file has to be in the cache before an armature can be created by its name.
    Armature* armature = ArmatureCache::Get().Add(file) ? Armature::Create(name) : nullptr;
    if (!armature) {
        entry.Complain("no armature \"" + name + "\" in " + file);
        return Node::Create();
    }
    // An unknown movement is only reported; the armature is still good to show.
    if (!movement.empty() && !armature->Play(movement)) entry.Complain("no movement \"" + movement + '"');
    return armature;
}

Node* MakeParticles(const JsonObject& entry) {
    const std::string file = entry.Text("file");
    // Read before the file is tried, so that the key counts as known in the later key check even
    // when a plain node is returned.
    const bool playing = entry.Bool("playing", true);
    ParticleSystem* particles = ParticleSystem::Create(file);
    if (!particles) {
        entry.Complain("no particles in " + file);
        return Node::Create();
    }
    if (!playing) particles->StopEmission();
    return particles;
}

Node* MakePlain(const JsonObject&) {
    return Node::Create();
}

}  // namespace

std::optional<Color4> ReadColor(const JsonObject& entry, const char* key) {
    if (!entry.Has(key)) return {};
    const std::vector<float> values = entry.Numbers(key);
    if (values.size() != 3 && values.size() != 4) {
        entry.Complain(std::string(key) + " needs red, green, blue and perhaps alpha");
        return {};
    }
    // Clamping comes before the cast because a float outside the byte's range has no defined
    // conversion: 300 becomes 255 and -5 becomes 0. Fractions are cut off.
    const auto byte = [&](size_t i) { return static_cast<uint8_t>(std::clamp(values[i], 0.0f, 255.0f)); };
    return Color4{byte(0), byte(1), byte(2), values.size() == 4 ? byte(3) : uint8_t{255}};
}

Node* MakeLayoutNode(const JsonObject& entry) {
    // Built once, at the first call. A new kind needs a function of this signature, which must not
    // return null, as the loader uses the node at once.
    static const std::map<std::string, Node* (*)(const JsonObject&)> kinds = {
        {"node", MakePlain},
        {"sprite", MakeSprite},
        {"panel", MakePanel},
        {"image", MakeImage},
        {"text", MakeText},
        {"digits", MakeDigits},
        {"glyphs", MakeBitmapText},
        {"button", MakeButton},
        {"check", MakeCheckBox},
        {"slider", MakeSlider},
        {"bar", MakeBar},
        {"field", MakeField},
        {"scroll", MakeScrollView},
        {"list", MakeList},
        {"page", MakePageView},
        {"armature", MakeArmature},
        {"particle", MakeParticles},
    };
    const std::string kind = entry.Text("kind");
    const auto found = kinds.find(kind);
    if (found != kinds.end()) return found->second(entry);
    entry.Complain("unknown kind \"" + kind + '"');
    return Node::Create();
}

}  // namespace engine
