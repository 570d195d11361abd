/*
 * Carries a view's logic through its life: screen sizes and timeline hooks at the start, then
 * timed entering and leaving. Enter refreshes the data, waits for half of the scene change and
 * goes on to EnterTranslate, where the length of ActionEnter decides when Open and the callback
 * run. Exit does the same for Close without the first wait. The editor methods find the built view
 * through ViewManager by id.
 */
#include "Implementary/Screen/ViewLogic.h"

#include <algorithm>

#include "engine/anim/Armature.h"
#include "engine/anim/Timeline.h"
#include "engine/graphics/Display.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

// A label of 100 by 20 at scale 1, with factor {1.2, 1.5} and anchor {0.5, 0.5}, gives a picture
// of 120 by 30 and puts the label at {60, 15}.
template <class Label>
void FitPictureBehind(Label* label, const std::string& text, Vec2 factor, Vec2 anchor, Caller caller = {}) {
    if (!label) return;
    // The text has to be set before the size is read below, since the label's size follows from
    // it.
    if (!text.empty()) label->SetText(text);
    ImageBox* picture = As<ImageBox>(label->parent());
    if (!caller.Check(picture)) return;
    const Size size{label->content_size().width * label->scale_x() * factor.x,
                    label->content_size().height * label->scale_y() * factor.y};
    picture->SetOwnSize(false);
    picture->SetContentSize(size);
    label->SetPosition({size.width * anchor.x, size.height * anchor.y});
}

}  // namespace

// The sizes are copied once, so a later change of the display does not reach them.
void ViewLogic::Initialize() {
    const Display& display = Display::Get();
    design_size_ = display.design_resolution();
    visible_size_ = display.visible_size();
    origin_position_ = display.visible_origin();
    frame_size_ = display.frame_size();
}

void ViewLogic::InitAction(Timeline* timeline) {
    timeline->on_event = Bind(this, &ViewLogic::OnEditorActionFrameEvent);
    timeline->on_last_frame = Bind(this, &ViewLogic::OnEditorActionLastFrameEvent);
}

void ViewLogic::Enter(Ref* target, Callback callback) {
    enter_target_ = target;
    enter_callback_ = std::move(callback);
    RefreshData();
    // A scene change of 0.6 seconds gives a wait of 0.3.
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration() * 0.5f,
             [this] { EnterTranslate(); });
}

void ViewLogic::EnterTranslate() {
    const float duration = ActionEnter();
    // With a duration of 0.5, Open and the callback are both due after half a second. With -1 Open
    // is left out and the callback is due at 0.
    if (duration >= 0) RunLater(this, duration, [this] { Open(); });
    // The target is held weakly and may have gone during the wait; the callback is then dropped.
    if (enter_target_.get() && enter_callback_)
        RunLater(enter_target_, std::max(duration, 0.0f), enter_callback_);
}

void ViewLogic::Exit(Ref* target, Callback callback) {
    const float duration = ActionExit();
    if (duration >= 0) RunLater(this, duration, [this] { Close(); });
    if (target && callback) RunLater(target, std::max(duration, 0.0f), std::move(callback));
}

GameScreen* ViewLogic::current_scene_world() const {
    return ScreenManager::SharedSceneManager()->current_scene();
}

// Null while InitView runs, because ViewManager stores the view only after it is fully built. Use
// the root that InitView is given there.
Node* ViewLogic::editor_root() const {
    const View* view = ViewManager::SharedLayoutManager()->GetLayout(id_);
    return view ? view->ui() : nullptr;
}

Timeline* ViewLogic::editor_action() const {
    const View* view = ViewManager::SharedLayoutManager()->GetLayout(id_);
    return view ? view->action() : nullptr;
}

void ViewLogic::PlayEditorAction(const std::string& animation, bool loop) {
    Timeline* timeline = editor_action();
    if (!timeline) return;
    timeline->RunOn(editor_root());
    timeline->Play(animation, loop);
}

void ViewLogic::StopEditorAction() {
    if (Timeline* timeline = editor_action()) timeline->Stop();
}

ParticleSystem* ViewLogic::GetAniPartical(Node* parent, const std::string& armature,
                                          const std::string& bone) const {
    const Armature* figure = GetChild<Armature>(parent, armature);
    // A missing armature is a failed check, while a missing bone gives a quiet null.
    if (!GAME_CHECK(figure)) return nullptr;
    const Bone* holder = figure->bone(bone);
    return holder ? As<ParticleSystem>(holder->display()) : nullptr;
}

void ViewLogic::SetTextWith9SpirteParent(Text* label, const std::string& text, Vec2 factor, Vec2 anchor) {
    FitPictureBehind(label, text, factor, anchor);
}

void ViewLogic::SetTextAtlasWith9SpirteParent(DigitLabel* label, const std::string& text, Vec2 factor,
                                              Vec2 anchor) {
    FitPictureBehind(label, text, factor, anchor);
}
