#pragma once
#include <vector>

#include "Implementary/Screen/Play/Mission/MissionCarousel.h"
#include "Implementary/Screen/Play/Mission/MissionComePanel.h"
#include "Implementary/Screen/Play/Mission/MissionCompletePanel.h"
#include "Implementary/Screen/Play/Mission/MissionToast.h"
#include "Implementary/Screen/ViewLogic.h"

class GameMission;

// The board of the room tasks. It shows one of three panels at a time: the list, the announcement of a new
// task, or a reward; the toast of a task's progress comes beside them. No screen of the game lists it.
class MissionView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void RefreshData() override;

    void CheckMission(bool refresh);                // goes through the rewards and announcements that are due
    void RefreshMissionCheck();                     // the list
    void RefreshMissionComplete();                  // the reward of the collection's current task
    void RefreshMissionCome(GameMission* mission);  // announces it, then accepts it
    void RefreshMissionTips(GameMission* mission) { toast_.Add(mission); }
    void MissionCooldownComplete(GameMission* mission) {}

    void RefreshMissionDisplayInfo() { list_.RefreshCards(); }
    void RefreshMissionCheckDots() { list_.RefreshDots(); }
    void MissionCheckArrowLeft() { list_.Turn(MissionCarousel::kLeft); }
    void MissionCheckArrowRight() { list_.Turn(MissionCarousel::kRight); }

    void EnterMissionCheck(Callback done) { list_.Enter(std::move(done)); }
    void ExitMissionCheck(Callback done) { list_.Exit(std::move(done)); }
    void EnterMissionComplete() { complete_.Enter(); }
    void ExitMissionComplete(Callback done) { complete_.Exit(std::move(done)); }
    void EnterMissionCome() { come_.Enter(); }
    void ExitMissionCome(Callback done) { come_.Exit(std::move(done)); }
    void EnterMissionTips() { toast_.Enter(); }
    void ExitMissionTips() { toast_.Exit(); }

    void ShowMissionCheck() { list_.Show(true); }
    void HideMissionCheck() { list_.Show(false); }
    void ShowMissionComplete() { complete_.Show(true); }
    void HideMissionComplete() { complete_.Show(false); }
    void ShowMissionCome() { come_.Show(true); }
    void HideMissionCome() { come_.Show(false); }
    void ShowMissionTips() { toast_.Show(true); }
    void HideMissionTips() { toast_.Show(false); }
    bool IsShowMissionList() const { return list_.is_shown(); }
    bool IsShowMissionComplete() const { return complete_.is_shown(); }
    bool IsShowMissionCome() const { return come_.is_shown(); }
    bool IsShowMissionMenu() const;

private:
    void onMissionSelect(EGameMissionType type);
    void onMissionComplete();
    void InPlaceOfList(Callback open);

    engine::Node* menu_ = nullptr;  // the backdrop of the three panels; owned by the layout
    MissionCarousel list_;
    MissionCompletePanel complete_;
    MissionComePanel come_;
    MissionToast toast_;
    std::vector<engine::Weak<GameMission>> display_missions_;
    bool is_panel_due_ = false;  // one waits for the list to go
};
