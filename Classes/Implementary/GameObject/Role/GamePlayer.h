#pragma once
#include <functional>
#include <memory>

#include "Implementary/GameObject/Role/GameRole.h"

class BaseState;
class Fsm;
class LevelInfo;
class MakeoverInfo;
class PlayerTips;
class PlayerTravel;

// The screen that the player is built for.
using EPlayerModeType = int;
enum : EPlayerModeType {
    kPlayerInRoom = 0,
    kPlayerOnStage = 2,
    kPlayerInClothShop = 5,
    kPlayerOnLevelMap = 6,
    kPlayerInMakeover = 7
};

// The player's own character: there is one, and every screen that shows her borrows it.
class GamePlayer : public GameRole {
public:
    using Done = std::function<void()>;

    // Her machine only records where she is. States 5 to 10 are the steps of a level, inside kTravel.
    enum State {
        kActive,
        kTessaray,
        kDressSelf,
        kServeGuest,
        kTravel,
        kTravelActive,
        kTravelStart,
        kTravelCancel,
        kTravelCheck,
        kTravelSuccess,
        kTravelFaild,
        kShopping,
        kMakeover,
        kCompetition
    };

    static GamePlayer* Create();
    GamePlayer();
    ~GamePlayer() override;

    void InitPlayer(engine::Node* parent, EPlayerModeType mode);  // a new skeleton, in her first outfit
    void ScaleFor(EPlayerModeType mode);
    bool OnTouch(engine::Vec2 point);

    // Clothes. What is saved is what she wears in the shop room; the rest is tried on.
    void UpdatePlayerMakeoverClothAni();  // puts on all that is saved
    void ResetPlayerCloth();
    // A preview: her hair and this one garment (0: none), and what she has saved for that slot.
    void UpdatePlayerCloth(int cloth_id, EClothSubType keep_slot);
    bool IsPlayerClothChange();
    bool IsPlayerClothAllowed();  // a dress, or a top and a bottom
    void SavePlayerCloth();

    // Make-up. The body's make-up is her skin tone.
    void ResetPlayerMakeover();
    void UpdatePlayerMakeover(int makeover_id);
    bool IsPlayerMakeoverChange();
    void SavePlayerMakeover();
    MakeoverInfo* GetPlayerComplexionMakeover();
    bool IsPlayerComplexionChange();
    void UpdatePlayerComplexionFromMakeover();  // the worn tone becomes hers; saved with the make-up
    void UpdatePlayerComplexion();              // she wears her tone, and the make-up is saved

    // The hint bubble of the shop room.
    void set_node_tips(engine::Node* bubble);
    void StartTips();
    void EndTips();
    void ResetTips();
    void ShowPlayerTips(EStringId id);
    void HidePlayerTips();
    // The steps of StartTips that fill it; false when that hint has nothing to show.
    bool SetDressTips();
    bool SetCourseTips();
    bool SetDecorateTips();
    bool SetManagementTips();

    // A level, from the map's Go to its result. Without a level in play these do nothing.
    LevelInfo* cur_level_info() const;
    void DrawWithoutResult(const Done& draw);  // the map, as it was before a result that it has yet to show
    void EnterTravel(int level_id);            // spends an attempt
    void TravelStart();
    bool IsTravelClothChange();
    void ResetTravelCloth();
    void TravelComplete();
    bool IsTravelSuccess() const;
    bool IsTravelComplete() const;
    void TravelSuccess();
    void TravelFaild();
    void TravelCancel();
    void TravelReward(Done done);
    void TravelEnd();
    // Passes a passed level again so many times, without playing it. False when that is refused.
    bool TravelClearNum(int level_id, int times, Done done);

    void regist_player_fsm();
    void reset_player_fsm() { GoState(kActive); }
    void EnterTessaray() { GoState(kTessaray); }
    void EnterDressSelf() { GoState(kDressSelf); }
    void EnterServeGuest() { GoState(kServeGuest); }
    void EnterTravel();  // on the level map; a finished level goes on waiting for its result
    void EnterShopping() { GoState(kShopping); }
    void EnterMakeover() { GoState(kMakeover); }
    void EnterCompetition() { GoState(kCompetition); }
    void GoState(State state);

    bool is_state_tessaray() const { return IsState(kTessaray); }
    bool is_state_dress_self() const { return IsState(kDressSelf); }
    bool is_state_serve_guest() const { return IsState(kServeGuest); }
    bool is_state_travel() const { return IsState(kTravel); }
    bool is_state_shopping() const { return IsState(kShopping); }
    bool is_state_makeover() const { return IsState(kMakeover); }
    bool is_state_competition() const { return IsState(kCompetition); }
    bool is_state_travel_active() const { return IsState(kTravelActive); }
    bool is_state_travel_start() const { return IsState(kTravelStart); }
    bool is_state_travel_check() const { return IsState(kTravelCheck); }
    bool is_state_travel_success() const { return IsState(kTravelSuccess); }
    bool is_state_travel_faild() const { return IsState(kTravelFaild); }

private:
    bool IsState(State state) const;

    void player_state_active_enter(BaseState*) {}
    void player_state_active_exit(BaseState*) {}
    void player_state_tessaray_enter(BaseState*) {}
    void player_state_tessaray_exit(BaseState*) {}
    void player_state_dressself_enter(BaseState*) {}
    void player_state_dressself_exit(BaseState*) {}
    void player_state_serveguest_enter(BaseState*) {}
    void player_state_serveguest_exit(BaseState*) {}
    void player_state_travel_enter(BaseState*) {}
    void player_state_travel_exit(BaseState*) {}
    void player_state_travelactive_enter(BaseState*) {}
    void player_state_travelactive_exit(BaseState*) {}
    void player_state_travelstart_enter(BaseState*) {}
    void player_state_travelstart_exit(BaseState*) {}
    void player_state_travelcancel_enter(BaseState*) {}
    void player_state_travelcancel_exit(BaseState*) {}
    void player_state_travelcheck_enter(BaseState*) {}
    void player_state_travelcheck_exit(BaseState*) {}
    void player_state_travelsuccess_enter(BaseState*) {}
    void player_state_travelsuccess_exit(BaseState*) {}
    void player_state_travelfaild_enter(BaseState*) {}
    void player_state_travelfaild_exit(BaseState*) {}
    void player_state_shopping_enter(BaseState*) {}
    void player_state_shopping_exit(BaseState*) {}
    void player_state_makeover_enter(BaseState*) {}
    void player_state_makeover_exit(BaseState*) {}
    void player_state_competition_enter(BaseState*) {}
    void player_state_competition_exit(BaseState*) {}

    std::unique_ptr<PlayerTips> tips_;
    std::unique_ptr<PlayerTravel> travel_;
    engine::Weak<Fsm> player_fsm_;  // the scheduler keeps it
};
