/*
 * Puts one screen on the stage of a saved game directly. Show first loads the sheets and layouts
 * of the views that the screen's row opens, then changes the screen and plays 0.9 s of frames for
 * it to settle. Nodes are looked up by view and names just as the scripted player does it.
 */
#pragma once
#include "autoplay/ScriptedPlayer.h"
#include "engine/graphics/SheetCache.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ScreenTable.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/SavedGame.h"

// One screen of a loaded game, shown without the way through the loading screen, with its views open.
class ShownScreen : public SavedGame {
public:
    explicit ShownScreen(EGameScreenID id, Records records = {}) : SavedGame(records) { Show(id); }
    // Runs before the base class clears the save state, so the views and screens are gone before
    // the user data is.
    ~ShownScreen() {
        ViewManager::SharedLayoutManager()->Clear();
        ScreenManager::SharedSceneManager()->Clear();
    }

    void Show(EGameScreenID id) {
        for (const EViewId view : FindScreenRow(id)->open)
            Load(view);
        ScreenManager::SharedSceneManager()->GoToScreen(id);
        Wait(0.9f);
    }
    // In coarse frames, which are much quicker to draw.
    void Wait(float seconds) {
        // The small rest allows for rounding in the repeated subtraction: 0.9 s gives 18 frames
        // and not a 19th.
        for (; seconds > 0.001f; seconds -= 0.05f)
            Step(0.05f);
    }

    static engine::Node* node(EViewId view, const std::string& names) {
        return ScriptedPlayer::Find(view, names);
    }
    static bool IsShown(EViewId view, const std::string& names) {
        const engine::Node* found = node(view, names);
        // A node that is not there counts as not shown.
        return found && found->visible_in_tree();
    }
    static engine::Vec2 Middle(const engine::Node* node) { return ScriptedPlayer::Middle(node); }
    using HeadlessStage::Touch;
    // Without the using line this overload would hide the stage's own Touch.
    void Touch(EViewId view, const std::string& names) { Tap(Middle(node(view, names))); }
    static EGameScreenID screen() { return ScreenManager::SharedSceneManager()->current_scene_id(); }
    static bool IsUiLocked() { return ScreenManager::SharedSceneManager()->current_scene()->IsUiLock(); }

private:
    static void Load(EViewId view) {
        std::vector<LoadingMsg> files;
        ScreenManager::SharedSceneManager()->GetViewLoadRes(view, files, true);
        // Only sheets are loaded here; entries of other kinds are passed over. They come before
        // the layout, so that its pictures are at hand when it is built.
        for (const LoadingMsg& file : files)
            if (file.res->type() == kLoadSheet) engine::SheetCache::Get().Add(file.res->file());
        ViewManager::SharedLayoutManager()->AddLayout(view);
    }
};
