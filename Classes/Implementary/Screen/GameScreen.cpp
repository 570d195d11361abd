/*
 * Puts the views of a screen on its layer at entry and sends them off at exit, driven by open and
 * close records that must be in place before the scene changes. A view that the next screen also
 * uses is moved, not closed, and its parent node tells the two cases apart. The other methods pass
 * calls on to views looked up by id at that moment, and skip a view that isn't found.
 */
#include "Implementary/Screen/GameScreen.h"

#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "engine/graphics/TextureCache.h"
#include "Implementary/Screen/GameLock/GameLockView.h"
#include "Implementary/Screen/Menu/FrameMenuView.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

GameScreen* GameScreen::Create(const EGameScreenID& id) {
    return MakeAutoreleased<GameScreen>(id);
}

// Queues the close records behind those already there. layouts_ stays as it is, so a second call
// without ClearTranslate would queue the same views twice.
void GameScreen::TranslateCloseAll() {
    for (const EViewId id : layouts_)
        records_.emplace_back(id, kHandleClose);
}

void GameScreen::OnEnter() {
    Scene::OnEnter();
    onEnter();
}

void GameScreen::onEnter() {
    Node* layer = ChildByTag(game_layer_tag_);
    // A copy, so that a view's Enter may change records_ without upsetting the loop.
    const auto records = records_;
    for (const ViewRecord& record : records) {
        if (record.type() != kHandleOpen) continue;
        const Retained<View> view = ViewManager::SharedLayoutManager()->AddLayout(record.id());
        if (!GAME_CHECK(view, "layout is null !")) continue;
        view->logic()->Enter(nullptr, nullptr);
        // The view may still hang in the layer of the screen being left, and a node has one parent
        // at a time.
        view->ui()->RemoveFromParent();
        layer->AddChild(view->ui(), view->zorder());
    }
    ListenToBackKey();
}

void GameScreen::OnExit() {
    Scene::OnExit();
    onExit();
}

void GameScreen::onExit() {
    const auto records = records_;
    for (const ViewRecord& record : records) {
        if (record.type() != kHandleClose) continue;
        const Retained<View> view = ViewManager::SharedLayoutManager()->GetLayout(record.id());
        if (!GAME_CHECK(view, "layout is null !")) continue;
        const Node* layer = view->ui()->parent();
        // Another layer as parent means that the next screen's onEnter has already taken the view;
        // Exit would then close what that screen has just opened. A view without a parent does get
        // its Exit.
        const bool next_screen_has_it = layer && layer != ChildByTag(game_layer_tag_);
        if (!next_screen_has_it) view->logic()->Exit(nullptr, nullptr);
    }
    TextureCache::Main().RemoveUnused();
}

void GameScreen::ListenToBackKey() {
    // Entering again would otherwise leave two listeners, and one key press would be reported
    // twice.
    if (key_listener_) Events::Get().Remove(key_listener_);
    key_listener_ = KeyListener::Create();
    key_listener_->on_pressed = [this](int key) { onKeyPressed(key); };
    key_listener_->on_released = [this](int key) { onKeyReleased(key); };
    Events::Get().Add(key_listener_, this);
}

void GameScreen::LockUi() {
    if (auto* lock = FindView<GameLockView>(kViewLock)) lock->show_game_lock();
}

void GameScreen::UnlockUi() {
    if (auto* lock = FindView<GameLockView>(kViewLock)) lock->hide_game_lock();
}

bool GameScreen::IsUiLock() const {
    const auto* lock = FindView<GameLockView>(kViewLock);
    return lock && lock->is_show_game_lock();
}

bool GameScreen::QuitUI() {
    auto* display = FindView<PlayerInfoView>(kViewPlayerInfo);
    auto* room = FindView<GameTessaray>(kViewTessaray);
    // Both calls are made before the results are joined: with || between the calls, closing the
    // display would leave the room open.
    const bool display_closed = display && display->QuitUI();
    const bool room_closed = room && room->QuitUI();
    return display_closed || room_closed;
}

void GameScreen::ShowUI() {
    if (auto* display = FindView<PlayerInfoView>(kViewPlayerInfo)) display->ShowUI();
    if (auto* room = FindView<GameTessaray>(kViewTessaray)) room->ShowUI();
}

void GameScreen::HideUI() {
    if (auto* display = FindView<PlayerInfoView>(kViewPlayerInfo)) display->HideUI();
    if (auto* room = FindView<GameTessaray>(kViewTessaray)) room->HideUI();
}

void GameScreen::RefreshLayout() {
    if (auto* menu = FindView<FrameMenuView>(kViewFrameMenu)) {
        menu->RefreshGift();
        menu->RefreshOffer();
        menu->RefreshWardrobe();
    }
    if (auto* room = FindView<GameTessaray>(kViewTessaray)) room->RefreshLayout();
}

void GameScreen::ResumeGame() {
    if (auto* town = FindView<GameSelectView>(kViewTown)) town->RefreshTessarayTips();
}
