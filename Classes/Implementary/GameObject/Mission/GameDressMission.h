#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "Implementary/GameObject/GameAniEventObject.h"

class DressMissionInfo;
class StaticDressMission;

using EGameDressMissionModeType = int;
enum : EGameDressMissionModeType { kDressModeGuest, kDressModeLevel };

// The dress order of a customer or a level, and the judge of the outfit. Its objective is the customer's
// budget or the level's S score; the running value (cur_mission_objective) is what the outfit costs or
// scores.
class GameDressMission : public GameAniEventObject {
public:
    static GameDressMission* Create(EDressMissionType type);
    GameDressMission() { set_obj_type(kObjectMission); }
    bool InitDressMission(EDressMissionType type);
    void InitRoleAni(EAniId id, engine::Node* parent, bool use_cache);
    void ResetMission();  // nothing is worn
    void ActiveMission(EGameDressMissionModeType mode, int objective);

    EGameDressMissionModeType mission_mode_type() const { return mission_mode_type_; }
    void set_mission_mode_type(EGameDressMissionModeType mode) { mission_mode_type_ = mode; }
    int mission_objective() const { return mission_objective_; }
    void set_mission_objective(int objective) { mission_objective_ = objective; }
    int cur_mission_objective() const { return cur_mission_objective_; }
    void set_cur_mission_objective(int value) { cur_mission_objective_ = value; }
    DressMissionInfo* mission_info() const { return mission_info_; }

    // The outfit. Cloth ids are rows of the table, 0 is an empty slot.
    void DressUpCloth(EClothSubType slot, EClothType cloth);
    void DressDownCloth(EClothSubType slot, EClothType cloth);
    int GetDressupClothId(EClothSubType slot) const;
    bool ExistClothSubtype(EClothSubType slot) const { return GetDressupClothId(slot) != 0; }
    void GetClothIds(std::vector<int>& ids, int limit = 0) const;  // appends, by slot; 0: all
    void UpdateMissionClothForCurRole();                           // chooses it again in the menu's cells

    // Its value. The two sums become the running value, and give it.
    int GetMissionObjective();
    int GetSpacialMissionObjective();
    int GetPartObjective(EClothSubType slot) const;

    // The verdict
    bool IsNormalMission() const;
    bool IsSpecialMission() const;
    bool IsMissionComplete() const;  // it may be handed in
    bool IsMissionSuccess() const;
    bool IsSpecialFulfil() const;
    bool IsThemeFulfil() const;
    bool IsCurMissionObjectiveOver() const { return cur_mission_objective_ > mission_objective_; }
    bool IsCurBudgetOver() const;  // a fifth more is forgiven
    float GetCurMissionObjectPrecent() const;
    int GetStarsNum() const;
    ELevelScoreType GetScoreType(int value) const;  // in the level being played
    ELevelScoreType GetScoreType() const { return GetScoreType(cur_mission_objective_); }

    // For the dress menu and the tutorials. kClothNone where there is no such slot.
    std::string GetCurMissionObjectiveStr() const;
    std::string GetCurMissionObjectiveAddStr() const;  // what the first course adds to a budget
    std::string GetCompleteTips() const;
    bool IsClothTypeLimit(EClothSubType slot) const;  // true: it may not be dressed
    EClothSubType GetTutor1stClothSubType() const { return Pick(0); }
    EClothSubType GetTutor2ndClothSubType() const { return Pick(1); }
    EClothSubType GetClothDefaultSubType() const;
    EClothSubType GetAccDefaultSubType() const;

private:
    const StaticDressMission& row() const;
    std::vector<EClothSubType> AskedSlots() const;
    std::optional<EClothSubType> MissingSlot() const;
    EClothSubType Pick(size_t index) const;
    EClothSubType PickWithin(EClothSubType first, EClothSubType last) const;

    EGameDressMissionModeType mission_mode_type_ = kDressModeGuest;
    int mission_objective_ = 0;
    int cur_mission_objective_ = 0;
    DressMissionInfo* mission_info_ = nullptr;  // of the save state
    std::map<EClothSubType, int> worn_;         // cloth ids; an empty slot has no entry
};
