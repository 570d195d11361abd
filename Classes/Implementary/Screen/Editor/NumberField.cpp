/*
 * Checks what was typed when the editing ends, and either passes it on as an int at once or shows
 * a message box, whose OK leads to `refused`.
 */
#include "Implementary/Screen/Editor/NumberField.h"

#include <charconv>
#include <optional>

#include "engine/ui/TextField.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

std::optional<int> ReadDigits(const std::string& text) {
    if (text.empty()) return 0;
    // Needed ahead of from_chars, which would accept "-5" and read "12a" as 12.
    if (text.find_first_not_of("0123456789") != text.npos) return std::nullopt;
    int number = 0;
    // Digits can still be too many: 2147483648 doesn't fit a 32-bit int and gives no number.
    if (std::from_chars(text.data(), text.data() + text.size(), number).ec != std::errc{})
        return std::nullopt;
    return number;
}

void Refuse(TextField& field, const std::string& reason, const std::function<void()>& refused) {
    // The box can outlast the field, so the field is held weakly and `refused` is skipped once it
    // is gone.
    const auto on_ok = [field = Weak<TextField>(&field), refused] {
        if (field) refused();
    };
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox)) box->ShowMsgWithOk(reason, on_ok, false, false);
}

}  // namespace

void BindNumberField(TextField* field, LeadingZero zero, std::function<void(int)> entered,
                     std::function<void()> refused) {
    if (!field) return;
    field->SetEventListener([=](TextField& typed, int event) {
        if (event != TextField::kEditingEnded) return;
        // Only the first character counts, so "0" and "05" are both refused.
        if (zero == LeadingZero::kRefused && typed.text().starts_with('0'))
            return Refuse(typed, "MUST INPUT ( >= 1 ) !!!", refused);
        const std::optional<int> number = ReadDigits(typed.text());
        if (!number) return Refuse(typed, "MUST INPUT A NUMBER !!!", refused);
        entered(*number);
        Common::SharedPlatform()->HideDeviceSystemUI();
    });
}

void ShowNumber(TextField* field, int number) {
    if (field) field->SetText(std::to_string(number));
}
