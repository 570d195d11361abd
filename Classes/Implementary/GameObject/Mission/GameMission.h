#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/GameObject/ObjectStates.h"

class MissionInfo;

// A task of the shop room. Its record holds the stage that it has reached; its machine follows.
class GameMission : public GameAniEventObject {
public:
    static GameMission* Create() { return engine::MakeAutoreleased<GameMission>(); }
    GameMission() { set_obj_type(kObjectMission); }

    virtual void InitMission(EGameMissionType type, engine::Widget* widget, bool remember);
    virtual void InitMission(EGameMissionType type, engine::Armature* armature, bool remember);
    virtual void InitMission(EGameMissionType type);
    void Clear() override;

    EGameMissionType mission_type() const { return mission_type_; }
    MissionInfo* mission_info() const { return mission_info_; }  // without one everything does nothing

    void Tick(float dt);
    void UpdateFromReadInfo();

    // Its stages, in their order.
    void Reset();
    void Active() override;
    bool Accept();
    bool Handle(EMissionProcessId process_id, int a, int b, int c);  // whether the event counted
    void Fulfil();
    void Commit();
    void CoolingDown();

    bool IsReady() const;
    bool CanAccept() const;
    bool IsAccept() const;
    bool IsHandleFulfil() const;
    bool IsFulfil() const;
    bool IsCommit() const;
    bool IsCoolingDown() const;
    bool IsDisplay() const { return IsAccept() || IsFulfil() || IsCommit() || IsCoolingDown(); }

private:
    void regist_fsm();
    void state_ready_enter(BaseState* state);
    void state_active_enter(BaseState* state) { SetVisible(true); }
    void state_commit_enter(BaseState* state);
    void Go(int state, void (MissionInfo::*record)());

    EGameMissionType mission_type_ = -1;
    MissionInfo* mission_info_ = nullptr;  // of the save state
    ObjectStates states_;
};
