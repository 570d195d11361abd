#pragma once
#include "Implementary/Screen/Play/Game/DressingView.h"
#include "Implementary/Screen/Play/Game/Stage/Closeup.h"
#include "Implementary/Screen/Play/Game/Stage/Curtain.h"

class GameRole;

// The stage of the play screen: the room, the character who is being dressed, and the effects round her.
class GameContent : public DressingView {
public:
    using DressingView::DressingView;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;
    void Dispose() override;

    void RefreshMission();  // brings whom the current order is for on the stage, ready to be dressed
    void RefreshMonster();  // binds the model parts to her
    void SelectSubMenu(EClothSubType slot) {}
    void DressUp(EClothSubType slot);  // a sparkle at its height
    void DressCompleteForGuest();
    void DressCompleteForTravel(bool is_s);

    // She makes room for the list of items.
    void RoleOnLeft();
    void RoleOnCentre();
    // The room comes nearer for the story.
    void ScaleBg();
    void ResetBg();

    void TriggerCurtain(Callback opening) { ani_curtain_.Trigger(std::move(opening)); }
    void OpenCloseupShot(Callback done) { closeup_.Open(std::move(done)); }
    void StartCloseupShot() { closeup_.Start(); }
    void EndCloseupShot() { closeup_.End(); }

    GameObject& node_role() { return node_role_; }
    void show_node_role() { node_role_.SetVisible(true); }
    void hide_node_role() { node_role_.SetVisible(false); }
    void show_ani_curtain() { ani_curtain_.SetVisible(true); }
    void hide_ani_curtain() { ani_curtain_.SetVisible(false); }
    void hide_ani_complete() { ani_complete_.SetVisible(false); }
    void hide_ani_complete2() { ani_complete2_.SetVisible(false); }
    void hide_ani_complete3() { closeup_.armature().SetVisible(false); }

private:
    void game_replay_event(int event) override;
    void RefreshFreeDressing();
    void RefreshGuest();
    void RefreshLevel();
    bool BringOnStage(GameRole& role);
    void ZoomBg(engine::Vec2 scale, Callback done);

    GameObject img_bg_, node_role_;
    GameAniObject ani_complete_, ani_complete2_, ani_complete_add_;
    Curtain ani_curtain_;
    Closeup closeup_;
};
