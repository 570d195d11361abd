/*
 * Edits one line of UTF-8 text and shows it in a Text label that is a part of the field. A tap
 * makes the field the stage's text receiver, and the typed bytes then arrive in Type. Changes of
 * text, placeholder, colour, style or size end in Refresh, which derives the label from the stored
 * values. The label is therefore never the source of the text.
 */
#include "engine/ui/TextField.h"

#include <algorithm>

#include "engine/base/Bind.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Stage.h"

namespace engine {
namespace {

bool StartsCharacter(char byte) {
    // UTF-8 bytes of the form 10xxxxxx continue a character; all others count as a start.
    return (byte & 0xc0) != 0x80;
}

std::string FirstCharacters(const std::string& text, int count) {
    size_t end = 0;
    // Stops at the start of the first character too many: "aéb" with a count of 2 ends at byte 3,
    // before the "b", and never inside the two bytes of "é".
    for (; end < text.size(); ++end)
        if (StartsCharacter(text[end]) && count-- == 0) break;
    return text.substr(0, end);
}

void DropLastCharacter(std::string& text) {
    // Removes the continuation bytes first, then the byte that starts the character; empty text
    // stays empty.
    while (!text.empty() && !StartsCharacter(text.back()))
        text.pop_back();
    if (!text.empty()) text.pop_back();
}

}  // namespace

TextField::TextField() : label_(Make<Text>()) {
    Node::SetAnchor({0.5f, 0.5f});
    AddPart(label_);
}

void TextField::SetText(const std::string& text) {
    text_ = max_length_ > 0 ? FirstCharacters(text, max_length_) : text;
    Refresh();
}

int TextField::length() const {
    return static_cast<int>(std::ranges::count_if(text_, StartsCharacter));
}

void TextField::SetPlaceholder(const std::string& placeholder) {
    placeholder_ = placeholder;
    Refresh();
}

void TextField::SetStyle(const TextStyle& style) {
    label_->SetStyle(style);
    Refresh();
}

void TextField::SetTextColor(Color4 color) {
    text_color_ = color;
    Refresh();
}

void TextField::SetContentSize(Size size) {
    Widget::SetContentSize(size);
    Refresh();
}

void TextField::Visit(Renderer& renderer, const DrawState& parent) {
    if (!visible()) return;
    const auto [width, height] = content_size();
    // A label that is too long reaches past the left edge, so the clip must enclose the whole
    // visit.
    renderer.PushClip(OwnState(parent).world.Apply(Rect{0, 0, width, height}));
    Widget::Visit(renderer, parent);
    renderer.PopClip();
}

void TextField::CopyFrom(const Widget& other) {
    Widget::CopyFrom(other);
    const auto& from = static_cast<const TextField&>(other);
    text_ = from.text_;
    placeholder_ = from.placeholder_;
    max_length_ = from.max_length_;
    text_color_ = from.text_color_;
    // Comes last because its Refresh reads the fields copied above. The style itself lives only in
    // the label.
    SetStyle(from.label_->style());
}

void TextField::OnTapped() {
    Stage::Get().SetTextReceiver(this, Bind(this, &TextField::Type));
}

void TextField::OnExit() {
    // Another field may have become the receiver since, and its typing must go on.
    if (Stage::Get().text_receiver() == this) Stage::Get().EndText();
    Widget::OnExit();
}

void TextField::Type(const std::string& typed, bool ended) {
    // The listener may remove the field from the scene while this still runs.
    const Retained<TextField> alive(this);
    // Works byte by byte: "ab\bc" on an empty field leaves "ac". The length limit is applied
    // afterwards, by SetText.
    for (size_t at = 0; at < typed.size(); ++at) {
        if (typed[at] == '\b')
            DropLastCharacter(text_);
        else
            text_ += typed[at];
    }
    SetText(text_);
    if (!ended) return;
    if (const auto listener = listener_) listener(*this, kEditingEnded);
}

void TextField::Refresh() {
    const bool shows_placeholder = text_.empty();
    label_->SetText(shows_placeholder ? placeholder_ : text_);
    label_->SetTextColor(text_color_);
    label_->SetOpacity(shows_placeholder ? 130 : 255);
    // A text that is too long shows its end.
    const auto [width, height] = content_size();
    // A text of 300 in a box of 200 gets its right edge at x = 200, so its first 100 are clipped.
    const bool too_long = label_->content_size().width > width;
    label_->SetAnchor({too_long ? 1.0f : 0.0f, 0.5f});
    label_->SetPosition({too_long ? width : 0, height / 2});
}

}  // namespace engine
