/*
 * Treats the theme buttons as one range for texts, touches and enabling. Each pass finds its
 * buttons by name below the panel, so Init has to come first.
 */
#include "Implementary/Screen/Shared/ThemePanel.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"

namespace {

constexpr EClothThemeType kFirstTheme = 1;

}  // namespace

void ThemePanel::RefreshTexts() {
    // The text's id is the base plus the theme: theme 3 takes kStringTheme + 3.
    for (EClothThemeType theme = kFirstTheme; theme <= kThemeAny; ++theme)
        SetText(button(theme), "Text_tips", kStringTheme + theme);
}

void ThemePanel::Bind(ViewLogic& view, const std::function<void(EClothThemeType)>& select) {
    // Both captures are copies, so each listener keeps its own theme after the loop has moved on.
    for (EClothThemeType theme = kFirstTheme; theme <= kThemeAny; ++theme)
        view.AddTouchListener(
            button(theme), [select, theme] { select(theme); }, true, kSoundButton);
}

engine::Widget* ThemePanel::button(EClothThemeType theme) const {
    // Theme 3 is looked up as "Image_theme3".
    const std::string name = theme == kThemeAny ? "Image_all" : "Image_theme" + std::to_string(theme);
    return ViewLogic::GetChild<engine::ImageBox>(panel_, name);
}

void ThemePanel::SetButtonsEnabled(bool enabled) {
    for (EClothThemeType theme = kFirstTheme; theme <= kThemeAny; ++theme)
        SetEnabled(button(theme), enabled);
}
