/*
 * Runs the switch from one screen to the next. A request enters at LoadingAndGoToScreen, which
 * hands the target to the loading view and switches to the loading screen; the loading view then
 * makes the second switch. Each switch is GoToScreen: Begin creates next_scene_, the old views are
 * told to close, the new ones are opened in table order, and End shows the scene and moves it to
 * current_scene_. The resource functions turn the drop and load lists of the screen table into one
 * list of messages for the loading screen.
 */
#include "Implementary/Screen/ScreenManager.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "engine/platform/Application.h"
#include "engine/scene/Layer.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Loading/LoadingView.h"
#include "Implementary/Screen/ScreenTable.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

namespace {

// Gives null when the layout can't be added, so both callers check the result.
LoadingView* AddLoadingView() {
    const View* view = ViewManager::SharedLayoutManager()->AddLayout(kViewLoading);
    return view ? view->logic_cast<LoadingView>() : nullptr;
}

}  // namespace

ScreenManager* ScreenManager::SharedSceneManager() {
    return Singleton<ScreenManager>::Shared();
}

void ScreenManager::GoToScreen(const EGameScreenID& id) {
    const ScreenRow* row = FindScreenRow(id);
    // An unknown id leaves the running screen and its id untouched.
    if (!row) return;
    // Set before Begin, which creates the scene from this id. From here until End it is ahead of
    // current_scene_.
    current_scene_id_ = id;
    Begin();
    CloseRunningLayouts();
    for (const EViewId view : row->open)
        OpenLayout(view);
    End();
}

void ScreenManager::Begin() {
    next_scene_ = GameScreen::Create(current_scene_id_);
    // BorrowLoadingView finds this layer by its tag and hangs the loading view into it, so each
    // scene needs one.
    next_scene_->AddChild(Layer::Create(), 0, next_scene_->game_layer_tag());
}

void ScreenManager::CloseRunningLayouts() {
    if (current_scene_) current_scene_->TranslateCloseAll();
}

// Works only between Begin and End, while next_scene_ is set. The view is added before the open
// message that names it.
void ScreenManager::OpenLayout(EViewId id) {
    if (!GAME_CHECK(next_scene_, "next_scene_ is NULL !")) return;
    next_scene_->AddLayout(id);
    next_scene_->AddTranslate({id, kHandleOpen});
}

// Unlike OpenLayout, this acts on the running scene and not on the one being built.
void ScreenManager::CloseLayout(EViewId id) {
    if (GAME_CHECK(current_scene_, "current_scene_ is NULL !"))
        current_scene_->AddTranslate({id, kHandleClose});
}

void ScreenManager::End() {
    if (!GAME_CHECK(next_scene_, "next_scene_ is NULL !")) return;
    // The first screen has nothing to fade from and appears at once; later ones take 1.4 seconds.
    const float fade = current_scene_ ? scene_translate_duration() : 0;
    Stage::Get().Show(next_scene_, fade);
    if (current_scene_) {
        // The stage keeps the old scene until the fade is over.
        const auto empty = [](Node* scene) { scene->RemoveAllChildren(); };
        // The callback empties the node it is given and not current_scene_, which names the new
        // scene by the time the delay is over.
        current_scene_->RunAction(Sequence({Delay(fade), CallWithNode(empty)}));
    }
    // Leaves next_scene_ null, so OpenLayout and End refuse to work until the next Begin.
    current_scene_ = std::exchange(next_scene_, nullptr);
}

void ScreenManager::LoadingAndGoToScreen(const EGameScreenID& target, bool reset_appointment,
                                         bool native_ad) {
    // Tested before anything changes: a refused target stops no sound and keeps the appointment.
    if (!GAME_CHECK(FindScreenRow(target))) return;
    GameAudioManager::SharedGameAudioManager()->StopAll();
    if (reset_appointment) ResetScreenAppointState();
    RuntimeInfo::SharedRuntimeInfo()->set_is_real_loading(true);
    LoadingView* loading = AddLoadingView();
    if (!GAME_CHECK(loading, "the loading screen can't be built")) {
        if (Application* game = Application::Current()) game->Quit(1);  // no other screen can come
        return;
    }
    // The target must be handed over before the switch, since GoToLoadingScreen carries none.
    loading->SetLoadScreen(target, native_ad);
    GoToLoadingScreen();
}

void ScreenManager::LoadingAndGoToPreviousScreen(bool reset_appointment, bool native_ad) {
    LoadingAndGoToScreen(GetPreviousSceneId(), reset_appointment, native_ad);
}

EGameScreenID ScreenManager::GetPreviousSceneId() {
    const LoadingView* loading = AddLoadingView();
    // With no loading view the answer is kScreenNone. It has no row in the screen table, so
    // LoadingAndGoToPreviousScreen then does nothing.
    return GAME_CHECK(loading) ? loading->previous_loading_screen() : kScreenNone;
}

// Call this for the old screen before GetScreenLoadRes for the new one, on the same list, because
// the later message wins.
void ScreenManager::GetScreenUnLoadRes(const EGameScreenID& id, std::vector<LoadingMsg>& list) const {
    const ScreenRow* row = FindScreenRow(id);
    if (!row) return;
    for (const EViewId view : row->drop)
        GetViewLoadRes(view, list, false);
}

void ScreenManager::GetScreenLoadRes(const EGameScreenID& id, std::vector<LoadingMsg>& list) const {
    const ScreenRow* row = FindScreenRow(id);
    if (!row) return;
    for (const EViewId view : row->load)
        GetViewLoadRes(view, list, true);
}

void ScreenManager::GetViewLoadRes(const EViewId& id, std::vector<LoadingMsg>& list, bool load) const {
    const StaticView* view = StaticViewTbl::SharedStaticViewTbl()->static_view(id);
    if (!GAME_CHECK(view)) return;
    const auto add = [&](int res_id) {
        const LoadRes* res = LoadResTbl::SharedLoadResTbl()->load_res(res_id);
        if (GAME_CHECK(res)) AddLoadingMsg(list, {res, load});
    };
    // A background id of 0 means that the view has none; the edit id below has no such exception.
    if (view->view_bg_id() != 0) add(view->view_bg_id());
    for (const int res_id : view->load_res_ids())
        add(res_id);
    add(view->view_edit_id());  // last: the pictures first, then the view that shows them
}

void ScreenManager::AddLoadingMsg(std::vector<LoadingMsg>& list, const LoadingMsg& message) const {
    for (LoadingMsg& known : list) {
        if (known.res != message.res) continue;
        // The entry keeps its place and takes the newer direction. From town to the level map, the
        // resources of kViewPlayerInfo are first listed to be dropped, then turned to load.
        known.load = message.load;
        return;
    }
    list.push_back(message);
}

void ScreenManager::BorrowLoadingView() {
    const View* view = ViewManager::SharedLayoutManager()->GetLayout(kViewLoading);
    if (!view || !current_scene_) return;
    const Retained<Node> root = view->ui();
    // Has to be read before the root is removed, which loses the parent. Pair each borrow with one
    // ReverLoadingView, or a second borrow would record the game layer as the place to return to.
    borrowed_parent_ = root->parent();
    root->RemoveFromParent();
    current_scene_->ChildByTag(current_scene_->game_layer_tag())->AddChild(root);
}

void ScreenManager::ReverLoadingView() {
    const View* view = ViewManager::SharedLayoutManager()->GetLayout(kViewLoading);
    if (!view) return;
    // Retained, so that the root outlives the moment between two parents.
    const Retained<Node> root = view->ui();
    root->RemoveFromParent();
    // The weak pointer is null when the old parent has died meanwhile; the root is then only taken
    // off the running screen.
    if (borrowed_parent_) borrowed_parent_->AddChild(root);
    borrowed_parent_ = nullptr;
}

void ScreenManager::Clear() {
    current_scene_id_ = kScreenNone;
    if (!current_scene_) return;
    // Also stops a delayed emptying that End has started on this scene.
    current_scene_->StopAllActions();
    current_scene_->RemoveAllChildren();
    current_scene_ = nullptr;
}
