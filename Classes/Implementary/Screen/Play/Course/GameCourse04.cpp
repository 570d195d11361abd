/*
 * Runs the colouring course as a small state machine: the menu opens a page, the page is coloured
 * by taps, and finishing it saves the picture and shows the pass panel. OpenPage sets the current
 * page before EnterDraw, because RefreshDraw and most steps on a page read it through OpenedPage,
 * which needs one to exist. The mode decides which input counts, and check_count_ carries the
 * number of coloured areas from the taps to the counter, the ok button and the score.
 */
#include "Implementary/Screen/Play/Course/GameCourse04.h"

#include <memory>

#include "engine/base/Log.h"
#include "engine/graphics/TextureCache.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Play/Course/CoursePass.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Custom/ImageDataGraphics.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 603;
constexpr EStringId kTextBack = 456, kTextClean = 457, kTextOk = 458, kTextAreas = 459;
constexpr Color4 kCountBehind{166, 166, 166}, kCountAhead{255, 82, 192};  // against the saved colouring

// There is one from the opening of a page until the menu is back.
ColorfyInfo& OpenedPage() {
    return *ColouringPages().cur_colorfy_info();
}

}  // namespace

void GameCourse04::InitView(Node* root) {
    GameView::InitView(root);
    Common::SharedFitResolution()->FitNodeResolutionScale(GetChild<ImageBox>(root, "Image_bg"));
    img_back_ = GetChild<ImageBox>(root, "Image_back");
    img_clean_ = GetChild<ImageBox>(root, "Image_clean");
    img_ok_ = GetChild<ImageBox>(root, "Image_ok");
    text_score_ = GetChild<Text>(root, "Text_score");
    text_score_ui_ = GetChild<Text>(root, "Text_score_ui");
    menu_.Init(this, root, [this](ColorfyInfo* page) { OpenPage(page); });
    colors_.Init(this, root, [this](const StaticPaintingColor* color) { SelectGraphicsColor(color); });
    easel_.Init(root);
}

void GameCourse04::RefreshData() {
    SetText(img_back_, "Text_words", kTextBack);
    SetText(img_clean_, "Text_words", kTextClean);
    SetText(img_ok_, "Text_words", kTextOk);
    SetText(text_score_ui_, kTextAreas);
    hide_template_menu_select();
    hide_img_color_template();
    hide_img_color_random();
    // Leaving by the pass panel keeps the score of the last page, which is booked already.
    if (CourseGradeInfo* grade = CurrentGrade()) grade->ResetScore();
    EnterSelectMenu();
    ExitDraw();
}

void GameCourse04::Open() {
    Common::SharedAudio()->PlayMusic(kMusic);
    BindButton(img_back_, [this] { HandleBackBtn(); });
    BindButton(img_ok_, [this] { Finish(); });
    BindButton(img_clean_, [this] { Clean(); });
    easel_.Listen([this](Vec2 world) { Tap(world); }, [this] { UpdateGraphicsScale(); });
}

// Replay calls this directly, past the filter in BindButton, so it also leads from a finished page
// back to the menu.
void GameCourse04::HandleBackBtn() {
    // The course is being left already; a second call must not leave it twice.
    if (mode_ == Mode::kLeft) return;
    if (CourseGradeInfo* grade = CurrentGrade()) grade->ResetScore();
    if (mode_ == Mode::kMenu) {
        mode_ = Mode::kLeft;
        return LeaveCourse(CourseEnd::kGivenUp);
    }
    easel_.TakeOff();
    TextureCache::Main().Remove(OpenedPage().GetGraphicsSaveFileName());
    ExitDraw();
    EnterSelectMenu();
    // Cleared after the steps above, since the file name is still read from the opened page.
    ColouringPages().set_cur_colorfy_info(nullptr);
}

void GameCourse04::BindButton(Widget* button, Callback step) {
    // Both handlers share this slot: the release stores the mode, and the later answer runs only
    // if the mode is still the same. If back is released while colouring and Finish runs before
    // its answer, the step is dropped.
    const auto meant_for = std::make_shared<Mode>();
    const auto released = [this, meant_for] { *meant_for = mode_; };
    const auto answer = [this, meant_for, step = std::move(step)] {
        if (mode_ == *meant_for && mode_ != Mode::kFinished) step();
    };
    AddTouchListener(button, released, answer, true, kSoundButton);
}

void GameCourse04::EnterSelectMenu() {
    mode_ = Mode::kMenu;
    menu_.Enter();
    RefreshSeletMenu(true);
    RefreshUnlockCoolingTime();
}

void GameCourse04::RefreshUnlockCoolingTime() {
    const std::string time = ColouringPages().GetCurUnlockColorfyCoolingTime();
    // No time left while the label is still shown means that the wait ended with the menu open, so
    // the list is built anew. ShowTime gets this method as its callback, which keeps the check
    // going.
    if (time.empty() && is_show_text_menu_select_time()) RefreshSeletMenu(true);  // the wait has just ended
    menu_.ShowTime(time, [this] { RefreshUnlockCoolingTime(); });
}

void GameCourse04::OpenPage(ColorfyInfo* page) {
    // A second page chosen before the menu is gone is ignored, so the current page is not swapped
    // under the easel.
    if (mode_ != Mode::kMenu) return;
    ColouringPages().set_cur_colorfy_info(page);
    ColouringPages().GetNewColorfy();
    ExitSelectMenu();
    EnterDraw();
}

void GameCourse04::EnterDraw() {
    mode_ = Mode::kColouring;
    SetShown(easel_.stand(), true);
    show_img_clean();
    show_scroll_draw();
    show_draw();
    show_img_color_bg();
    show_slider_scale();
    show_text_score();
    show_text_score_ui();
    RefreshDraw();
}

void GameCourse04::ExitDraw() {
    SetShown(easel_.stand(), false);
    hide_img_clean();
    hide_img_ok();
    hide_scroll_draw();
    hide_draw();
    hide_img_color_bg();
    hide_slider_scale();
    hide_text_score();
    hide_text_score_ui();
}

void GameCourse04::RefreshDraw() {
    const ColorfyInfo& page = OpenedPage();
    User().GetCourseGradeList()->UpdateCurCourse04(page.static_course04()->id());
    // Counting goes on from the saved number of areas, so a page with 12 starts at 12. It is set
    // before RefreshCheckNum shows it.
    check_count_ = page.cur_check_num();
    easel_.Put(page);
    // Has to follow Put, which sets the slider to zero.
    UpdateGraphicsScale();
    RefreshColorMenu();
    RefreshCheckNum();
}

void GameCourse04::RefreshColorMenu() {
    colors_.Refresh();
    SelectGraphicsColor(nullptr);
}

void GameCourse04::Tap(Vec2 world) {
    if (mode_ != Mode::kColouring) return;
    // The easel reports taps only while it holds a picture, so the pointer is not null here. An
    // area counts only when FillColor says that it was filled.
    if (cur_graphics()->FillColor(world, colors_.NextColor())) {
        AddCheckCount();
        RefreshCheckNum();
    }
    // Also runs when nothing was filled, so a reopened page that already has enough areas shows
    // the button at the first tap.
    CheckOkBtn();
}

void GameCourse04::Clean() {
    if (mode_ != Mode::kColouring) return;
    ClearCheckCount();
    RefreshCheckNum();
    if (cur_graphics()) cur_graphics()->CleanGraphics();
    if (ColouringPages().IsAllColofyUnlock()) ColouringPages().CleanColorfy();
    CheckOkBtn();
}

void GameCourse04::Finish() {
    if (mode_ != Mode::kColouring || !OpenedPage().IsOk(check_count_)) return;
    // Set before the saving and the panel, so that taps, Clean and a second Finish are refused
    // from here on.
    mode_ = Mode::kFinished;
    const bool is_saved = SaveCurGraphics();
    if (CourseGradeInfo* grade = CurrentGrade()) grade->AddScore(OpenedPage().GetScore(check_count_));
    // The score is booked even if saving failed, but the page is completed only when its picture
    // was written.
    if (is_saved) ColouringPages().CompleteColorfy(check_count_);
    auto* pass = RequiredView<CoursePass>(kViewCoursePass);
    if (!pass) return;
    pass->EnterPass();
    pass->ShowNotSaved(!is_saved);
}

// False when there is no picture or it cannot be written; Finish then tells the player through
// ShowNotSaved.
bool GameCourse04::SaveCurGraphics() {
    const std::string path = OpenedPage().GetGraphicsSaveFileName();
    TextureCache::Main().Remove(path);  // the old thumbnail
    if (cur_graphics() && cur_graphics()->SaveGraphics(path)) return true;
    Log::Write(LogLevel::kError, "course", "the colouring could not be saved as " + path);
    return false;
}

void GameCourse04::RefreshCheckNum() {
    if (!text_score_) return;
    const ColorfyInfo& page = OpenedPage();
    text_score_->SetText(page.GetCheckNumStr(check_count_));
    // An equal count already takes the second colour: with 12 saved, 11 is shown as behind and 12
    // as ahead. After Clean the count is 0 and so behind.
    text_score_->SetTextColor(check_count_ < page.cur_check_num() ? kCountBehind : kCountAhead);
}

void GameCourse04::CheckOkBtn() {
    SetShown(img_ok_, OpenedPage().IsOk(check_count_));
}
