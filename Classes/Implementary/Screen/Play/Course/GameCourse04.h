/*
 * Joins three helpers into one view: a menu of pages, a bar of colours and an easel with the
 * opened picture. The helpers report choices and taps through callbacks set in InitView and Open,
 * while the view alone keeps the mode and the count of coloured areas. The show and hide methods
 * forward to nodes of the helpers or of the layout and change visibility only, so switching
 * screens also takes EnterSelectMenu, EnterDraw or their counterparts, which combine them.
 */
#pragma once
#include "Implementary/Screen/Play/Course/ColorBar.h"
#include "Implementary/Screen/Play/Course/Course.h"
#include "Implementary/Screen/Play/Course/Easel.h"
#include "Implementary/Screen/Play/Course/PageMenu.h"
#include "Implementary/Screen/Play/GameView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

// Course 4: colouring pages. No clock runs; a page scores by the areas that are coloured beyond its demand.
class GameCourse04 : public GameView, public Course {
public:
    using GameView::GameView;
    // Must run before RefreshData and Open, which use the nodes and helpers found here.
    void InitView(engine::Node* root) override;
    // Puts the course back at its start: the score is reset, the menu is entered and the drawing
    // nodes are hidden.
    void RefreshData() override;
    void Open() override;

    // A replay does not restart the same page. It resets the score and returns to the menu, where
    // another page can be chosen; called in the menu, it leaves the course.
    void Replay() override { HandleBackBtn(); }
    void HandleBackBtn();  // from a page to the menu, from the menu out of the course

    int check_count() const { return check_count_; }
    // Null while no page is on the easel, so Clean and SaveCurGraphics check it first.
    ImageDataGraphics* cur_graphics() const { return easel_.cur_graphics(); }

    void show_list_menu_select() { SetShown(menu_.list(), true); }
    void hide_list_menu_select() { SetShown(menu_.list(), false); }
    void hide_template_menu_select() { SetShown(menu_.item_template(), false); }
    void show_text_menu_select_time() { SetShown(menu_.text_time(), true); }
    void hide_text_menu_select_time() { SetShown(menu_.text_time(), false); }
    // RefreshUnlockCoolingTime reads this to tell a wait that has just ended from one that never
    // ran.
    bool is_show_text_menu_select_time() const { return IsShown(menu_.text_time()); }
    void show_text_menu_select_time_ui() { SetShown(menu_.text_time_ui(), true); }
    void hide_text_menu_select_time_ui() { SetShown(menu_.text_time_ui(), false); }
    void show_text_menu_select_num() { SetShown(menu_.text_num(), true); }
    void hide_text_menu_select_num() { SetShown(menu_.text_num(), false); }
    void show_img_color_bg() { SetShown(colors_.bar(), true); }
    void hide_img_color_bg() { SetShown(colors_.bar(), false); }
    void show_img_color_template() { SetShown(colors_.color_template(), true); }
    void hide_img_color_template() { SetShown(colors_.color_template(), false); }
    void show_img_color_random() { SetShown(colors_.random_template(), true); }
    void hide_img_color_random() { SetShown(colors_.random_template(), false); }
    void show_img_clean() { SetShown(img_clean_, true); }
    void hide_img_clean() { SetShown(img_clean_, false); }
    void show_img_ok() { SetShown(img_ok_, true); }
    void hide_img_ok() { SetShown(img_ok_, false); }
    void show_text_score() { SetShown(text_score_, true); }
    void hide_text_score() { SetShown(text_score_, false); }
    void show_text_score_ui() { SetShown(text_score_ui_, true); }
    void hide_text_score_ui() { SetShown(text_score_ui_, false); }
    void show_slider_scale() { SetShown(easel_.slider(), true); }
    void hide_slider_scale() { SetShown(easel_.slider(), false); }
    void show_scroll_draw() { SetShown(easel_.scroll(), true); }
    void hide_scroll_draw() { SetShown(easel_.scroll(), false); }
    void show_draw() { SetShown(easel_.panel(), true); }
    void hide_draw() { SetShown(easel_.panel(), false); }
    bool is_show_draw() const { return IsShown(easel_.panel()); }

private:
    // A button answers half a second after its release, and by then another one may have changed the mode.
    enum class Mode { kMenu, kColouring, kFinished, kLeft };
    // The step runs only if the mode at the answer equals the mode at the release and is not
    // kFinished.
    void BindButton(engine::Widget* button, Callback step);

    void EnterSelectMenu();
    void ExitSelectMenu() { menu_.Exit(); }
    void RefreshSeletMenu(bool to_top) { menu_.Refresh(to_top); }
    // Passes itself on as the callback of the time label, so one call from EnterSelectMenu keeps
    // the label up to date.
    void RefreshUnlockCoolingTime();
    void OpenPage(ColorfyInfo* page);

    void EnterDraw();
    void ExitDraw();
    // Needs a current page and loads its count, picture, colours and counter, in that order.
    void RefreshDraw();
    void RefreshColorMenu();
    void SelectGraphicsColor(const StaticPaintingColor* color) { colors_.Select(color); }
    void UpdateGraphicsScale() { easel_.UpdateScale(); }

    void Tap(engine::Vec2 world);
    void Clean();
    // Does nothing until the page has enough areas, even if the button is touched.
    void Finish();
    bool SaveCurGraphics();
    void ClearCheckCount() { check_count_ = 0; }
    void AddCheckCount() { ++check_count_; }
    void RefreshCheckNum();
    void CheckOkBtn();

    // The callbacks of the helpers capture this view; held by value, the helpers do not outlive
    // it.
    PageMenu menu_;
    ColorBar colors_;
    Easel easel_;
    engine::Widget* img_back_ = nullptr;  // owned by the layout, as the next four are
    engine::Widget* img_clean_ = nullptr;
    engine::Widget* img_ok_ = nullptr;
    engine::Text* text_score_ = nullptr;
    engine::Text* text_score_ui_ = nullptr;
    // Goes from kMenu to kColouring and on to kFinished, and from either back to kMenu. kLeft is
    // reached from the menu only and lasts until RefreshData enters the menu again.
    Mode mode_ = Mode::kMenu;
    // Starts at the saved count, gains one for each filled area and falls to 0 on Clean: 12 saved
    // and three fills make 15.
    int check_count_ = 0;  // coloured areas of the open page
};
