#pragma once
#include <functional>

#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/ThemePanel.h"

class ViewLogic;

// The menu from which a character is dressed: a column of clothing or accessory cells, and beside it the list
// of the chosen cell's items or the themes that filter it. The layout has the list open; to close it the
// whole menu slides to the right.
class DressPanel {
public:
    using Callback = std::function<void()>;
    enum class Column { kClothes, kAccessories };

    struct Setup {
        float closed_offset = 0;   // points to the right
        bool all_clothes = false;  // the list also has those that the player doesn't own
        Callback close_list;       // the view's own way to close the list, with sound
    };

    // Binds the twelve cells too. The view owns the panel.
    void Init(ViewLogic& view, engine::Node* menu, Setup setup);
    // Texts, all themes, the clothing column. The list stays open or closed.
    void Refresh();
    // The themes and their toggle, and the buttons that ask for the other column.
    void Bind(Callback to_accessories, Callback to_clothes);

    // Each answers whether a slide has begun; only then the callback runs, unless a later slide replaces it.
    bool OpenList(Callback opened = {});
    bool CloseList(bool with_sound, Callback closed = {});
    bool is_list_open() const { return node_menu_.IsInitialPos(); }
    engine::Vec2 closed_pos() const {
        return node_menu_.initial_pos() + engine::Vec2{setup_.closed_offset, 0};
    }

    // With n = 0 the list closes, else cell n - 1 is tapped in the next frame.
    void SelectColumn(Column column, int n);
    void SelectTheme(EClothThemeType theme);
    void ShowThemes(bool shown);           // in place of the list
    void SetButtonsEnabled(bool enabled);  // neither the cells nor the list

    GameObject& menu() { return node_menu_; }
    ThemePanel& themes() { return node_theme_; }
    const ThemePanel& themes() const { return node_theme_; }
    engine::ListView* list() const { return list_; }
    engine::Panel* item_template() const { return item_template_; }
    engine::Widget* theme_toggle() const { return theme_toggle_; }
    engine::Widget* to_accessories() const { return img_menu_acc_; }
    engine::Widget* to_clothes() const { return img_menu_back_; }

private:
    void ShowColumn(Column column);

    ViewLogic* view_ = nullptr;
    Setup setup_;
    GameObject node_menu_;
    ThemePanel node_theme_;
    // Owned by the layout.
    engine::ListView* list_ = nullptr;
    engine::Panel* item_template_ = nullptr;
    engine::Widget *theme_toggle_ = nullptr, *img_menu_acc_ = nullptr, *img_menu_back_ = nullptr;
};
