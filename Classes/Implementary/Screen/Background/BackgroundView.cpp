/*
 * Loads the background picture of the current screen and places it. RefreshData finds the path in
 * the view's table row, RefreshScreenBg stores it in path_ and loads it at once or in the middle
 * of a fade, and RefreshScreenBgComplete does the loading and sets the starting place. InitView
 * has to bind the image first; until then, loading and panning do nothing.
 */
#include "Implementary/Screen/Background/BackgroundView.h"

#include "engine/action/Actions.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/FitResolution.h"

using namespace engine;

namespace {

constexpr float kFadeTime = 0.25f;  // each way

// 0 stands for a screen without a background of its own, which RefreshData turns into an empty
// path.
EViewId ViewWithBackground(EGameScreenID screen) {
    if (screen == kScreenHomePage) return kViewHomePage;
    return screen == kScreenTown ? kViewTown : 0;
}

}  // namespace

void BackgroundView::InitView(Node* root) {
    if (!GAME_CHECK(root, "KXGameBackground: ui::Layout* null !")) return;
    root_ = root;
    ImageBox* image = GetChild<ImageBox>(root, "Image_bg");
    if (!image) return;
    // Fitted before background_ takes the image, so the wrapper is set up on the scaled picture.
    FitResolution::SharedFitResolution()->FitNodeResolutionScale(image);
    background_.InitObj(image, true);
}

void BackgroundView::RefreshData() {
    const EViewId view = ViewWithBackground(ScreenManager::SharedSceneManager()->current_scene_id());
    const StaticView* row = view ? StaticViewTbl::SharedStaticViewTbl()->static_view(view) : nullptr;
    RefreshScreenBg(row ? row->GetViewBgResPath() : "", false);
}

void BackgroundView::RefreshScreenBg(const std::string& path, bool fade) {
    // Kept in a member because a fade loads it later. A second call during the fade replaces the
    // path, and the pending load then uses the newer one.
    path_ = path;
    if (!fade) return RefreshScreenBgComplete();
    if (!root_) return;
    root_->RunAction(Sequence(
        {FadeOut(kFadeTime), Call(this, &BackgroundView::RefreshScreenBgComplete), FadeIn(kFadeTime)}));
}

void BackgroundView::RefreshScreenBgComplete() {
    if (!bg_img()) return;
    bg_img()->Load(path_);
    if (path_.empty()) return;
    const EGameScreenID screen = ScreenManager::SharedSceneManager()->current_scene_id();
    if (screen == kScreenHomePage) OnCentre();
    if (screen == kScreenTown) OnRight();
}

void BackgroundView::OnDefault() {
    background_.GoInitialPos();
    background_.GoInitialScale();
}

void BackgroundView::OnChange(Vec2 scale_factor, Vec2 point) {
    const Vec2 initial = background_.initial_scale();
    // Multiplies the initial scale and not the present one, so repeated calls don't build up: 0.5
    // with a factor of 1.2 gives 0.6 each time.
    background_.GoScale({initial.x * scale_factor.x, initial.y * scale_factor.y});
}

Vec2 BackgroundView::LeftPlace() const {
    // Mirrors RightPlace. With a design width of 1000 and a scaled picture of 1400, x is 1000 -
    // 700 = 300, and the picture spans -400 to 1000.
    return {design_size().width - RightPlace().x, design_size().height / 2};
}

Vec2 BackgroundView::RightPlace() const {
    const ImageBox* image = bg_img();
    const float width = image ? image->content_size().width * image->scale_x() : 0;
    // Half the scaled width puts the picture's left edge at 0: a width of 1400 gives x = 700.
    return {width / 2, design_size().height / 2};
}

Vec2 BackgroundView::CentrePlace() const {
    return {design_size().width / 2, design_size().height / 2};
}

void BackgroundView::Pan(Vec2 place, float seconds) {
    ImageBox* image = bg_img();
    if (!image) return;
    // A pan still running would go on moving the picture away from the new place. The fade runs on
    // root_, so it isn't cut short.
    image->StopAllActions();
    if (seconds > 0)
        image->RunAction(MoveTo(seconds, place));
    else
        image->SetPosition(place);
}
