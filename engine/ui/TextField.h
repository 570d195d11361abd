#pragma once
#include <functional>
#include <string>

#include "engine/ui/Text.h"

namespace engine {

// One line that the player types. A tap opens the keyboard.
class TextField : public Widget {
public:
    static constexpr int kEditingEnded = 1;

    static TextField* Create() { return MakeAutoreleased<TextField>(); }
    TextField();

    void SetText(const std::string& text);
    const std::string& text() const { return text_; }
    int length() const;  // of the text, in characters
    void SetPlaceholder(const std::string& placeholder);
    const std::string& placeholder() const { return placeholder_; }
    void SetMaxLength(int characters) { max_length_ = characters; }  // 0 is free
    int max_length() const { return max_length_; }
    void SetStyle(const TextStyle& style);
    void SetTextColor(Color4 color);
    void SetEventListener(std::function<void(TextField&, int event)> listener) {
        listener_ = std::move(listener);
    }

    void SetContentSize(Size size) override;
    void OnExit() override;
    void Visit(Renderer& renderer, const DrawState& parent) override;

protected:
    Widget* NewOfKind() const override { return new TextField; }
    void CopyFrom(const Widget& other) override;
    void OnTapped() override;

private:
    void Type(const std::string& typed, bool ended);  // "\b" takes the last character away
    void Refresh();

    std::string text_, placeholder_;
    int max_length_ = 0;
    Retained<Text> label_;  // a part
    Color4 text_color_;
    std::function<void(TextField&, int)> listener_;
};

}  // namespace engine
