#pragma once
#include <vector>

#include "engine/base/Retained.h"
#include "engine/scene/Events.h"
#include "engine/scene/Scene.h"
#include "Implementary/Screen/ViewRecord.h"

// The scene of one screen. It takes its views over when it comes on the stage and closes them when it goes.
class GameScreen : public engine::Scene {
public:
    static GameScreen* Create(const EGameScreenID& id);
    explicit GameScreen(EGameScreenID id) : screen_id_(id) {}

    EGameScreenID screen_id() const { return screen_id_; }
    int game_layer_tag() const { return game_layer_tag_; }
    void set_game_layer_tag(int tag) { game_layer_tag_ = tag; }

    void AddLayout(EViewId id) { layouts_.push_back(id); }
    void AddTranslate(ViewRecord record) { records_.push_back(record); }
    void TranslateCloseAll();
    void ClearLayouts() { layouts_.clear(); }
    void ClearTranslate() { records_.clear(); }

    // While locked no touch reaches the views. Not counted: one unlock ends every lock.
    void LockUi();
    void UnlockUi();
    bool IsUiLock() const;

    // What is open in the heads-up display and the shop room, and their controls.
    bool QuitUI();  // true when something was open
    void ShowUI();
    void HideUI();
    void RefreshLayout();  // after a purchase

    void PauseGame() {}
    void ResumeGame();
    void ExitGame() {}

    void onKeyPressed(int key) {}
    void onKeyReleased(int key);

private:
    void OnEnter() override;
    void OnExit() override;
    void onEnter();
    void onExit();
    void ListenToBackKey();

    std::vector<ViewRecord> records_;
    std::vector<EViewId> layouts_;
    int game_layer_tag_ = 1;
    engine::Retained<engine::KeyListener> key_listener_;
    EGameScreenID screen_id_;
};
