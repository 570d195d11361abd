#pragma once
#include <string>

#include "Implementary/Data/Dynamic/AchievementList.h"
#include "Implementary/Data/Dynamic/ChapterList.h"
#include "Implementary/Data/Dynamic/ClothList.h"
#include "Implementary/Data/Dynamic/ColorfyList.h"
#include "Implementary/Data/Dynamic/CourseGradeList.h"
#include "Implementary/Data/Dynamic/DayWorkList.h"
#include "Implementary/Data/Dynamic/DecorateList.h"
#include "Implementary/Data/Dynamic/DressMissionList.h"
#include "Implementary/Data/Dynamic/EconomyList.h"
#include "Implementary/Data/Dynamic/GoodList.h"
#include "Implementary/Data/Dynamic/LevelList.h"
#include "Implementary/Data/Dynamic/MakeoverList.h"
#include "Implementary/Data/Dynamic/ManagementList.h"
#include "Implementary/Data/Dynamic/MissionList.h"
#include "Implementary/Data/Dynamic/MonsterList.h"
#include "Implementary/Data/Dynamic/PaintingList.h"
#include "Implementary/Data/Dynamic/PlayerInfo.h"
#include "Implementary/Data/Dynamic/PropList.h"
#include "Implementary/Data/Dynamic/RandomList.h"
#include "Implementary/Data/Dynamic/RewardTimer.h"
#include "Implementary/Data/Dynamic/RoleList.h"
#include "Implementary/Data/Dynamic/RoomList.h"
#include "Implementary/Data/Dynamic/ShopItemList.h"

// The root of the save state. Loaded once; from then on every change is stored at once by what owns it.
class UserInfo {
public:
    static UserInfo* SharedUserInfo();

    bool Initialize();  // also loads the game's tables; false when they fail
    void Clear();
    void Tick(float dt);

    PlayerInfo* GetPlayerInfo() { return &player_info_; }
    RoleList* GetRoleList() { return &role_list_; }
    PropList* GetItemList() { return &item_list_; }
    MonsterList* GetMonsterList() { return &monster_list_; }
    GoodList* GetGoodList() { return &good_list_; }
    EconomyList* GetEconomyList() { return &economy_list_; }
    ShopItemList* GetShopItemList() { return &shop_item_list_; }
    RoomList* GetRoomList() { return &room_list_; }
    PaintingList* GetPaintingList() { return &painting_list_; }
    MissionList* GetMissionList() { return &mission_list_; }
    RandomList* GetRandomList() { return &random_list_; }
    ClothList* GetClothList() { return &cloth_list_; }
    MakeoverList* GetMakeoverList() { return &makeover_list_; }
    DressMissionList* GetDressMissionList() { return &dress_mission_list_; }
    ManagementList* GetManagermentList() { return &management_list_; }
    LevelList* GetLevelList() { return &level_list_; }
    ChapterList* GetChapterList() { return &chapter_list_; }
    DecorateList* GetDecorateList() { return &decorate_list_; }
    DayWorkList* GetDayWorkList() { return &day_work_list_; }
    AchievementList* GetAchievementList() { return &achievement_list_; }
    CourseGradeList* GetCourseGradeList() { return &course_grade_list_; }
    ColorfyList* GetColorfyList() { return &colorfy_list_; }

    int game_version() const { return game_version_; }  // of the stored data
    void ReadVersionCode();
    void CheckVersionUpdate() {}
    void SaveVersionCode();
    bool is_debug() const { return is_debug_; }
    void set_is_debug(bool debug) { is_debug_ = debug; }
    bool is_loaded() const { return is_loaded_; }

    // Tutorials run in the order of their ids.
    ETutorId user_tutor_step_id() const { return user_tutor_step_id_; }
    bool IsCurTutor(ETutorId id) const { return user_tutor_step_id_ == id; }
    bool IsPassTutor(ETutorId id) const { return id < user_tutor_step_id_; }
    bool IsTutorProcess() const { return false; }
    void TutorStep();
    void ReadTutorStep();
    void SaveTutorStep();

    bool is_rate() const { return is_rate_; }
    void set_is_rate(bool rated) { is_rate_ = rated; }  // not saved
    void RateGame();
    void ReadRateInfo();
    void SaveRateInfo();

    bool is_remove_ads() const { return is_remove_ads_; }
    void set_is_remove_ads(bool removed) { is_remove_ads_ = removed; }  // not saved
    void RemoveAds();
    void ReadRemoveAdsInfo();
    void SaveRemoveAdsInfo();

    // Store packs
    bool IsPurchaseShopItemComplete(EShopItemId id) const;
    void UnpdatePurchaseShopItem(EShopItemId id);
    void InitialPurchaseAllShopItems();
    int GetNeedPurchaseCoin(int need, EShopItemId& pack) const;  // the smallest pack that covers it

    // The regular gift
    void ResetGiftComingSecond();
    void ReadRegularGiftInfo();
    void SaveRegularGiftInfo();
    bool IsGiftComing() const { return gift_.IsDue(); }
    bool IsGiftComingSoon() const;
    std::string GetGiftComingTime() const;
    void GiftComing();
    bool GetGift();  // false when it isn't due

    // The reward for staying
    void ResetOnlineRewardComingSecond();
    void ReadOnlineRewardInfo();
    void SaveOnlineRewardInfo();
    bool IsOnlineRewardComing() const { return online_reward_.IsDue(); }
    std::string GetOnlineRewardComingTime() const;
    bool GetOnlineReward();  // false when it isn't due

    // Device notifications
    void AddNotification(int id, int seconds);
    void RemoveNotification(int id);
    void ResetNotification();
    void CheckNotificationForOutGame();
    void CheckNotificationListener();

    // Analytics: of a level by its kind, of a course's level, or by event id.
    void CensusLevelStart(int kind, int level);
    void CensusLevelStart(int kind, ECourseGradeType type, int level);
    void CensusLevelStart(int event_id);
    void CensusLevelFinish(int kind, int level);
    void CensusLevelFinish(int kind, ECourseGradeType type, int level);
    void CensusLevelFinish(int event_id);
    void CensusLevelFaild(int kind, int level);
    void CensusLevelFaild(int kind, ECourseGradeType type, int level);
    void CensusLevelFaild(int event_id);
    void CensusEventTimes(int event_id);
    void CensusEventTimesParms(int event_id, int value_index);
    void CensusEventTimesDu(int event_id, int value_index, int number);

private:
    int game_version_ = 0;
    bool is_debug_ = false;
    bool is_loaded_ = false;
    bool is_rate_ = false;
    bool is_remove_ads_ = false;
    ETutorId user_tutor_step_id_ = 0;
    RewardTimer gift_{kRecordGiftTime, 108000};
    RewardTimer online_reward_{kRecordOnlineRewardTime, 180};

    PlayerInfo player_info_;
    RoleList role_list_;
    PropList item_list_;
    MonsterList monster_list_;
    GoodList good_list_;
    EconomyList economy_list_;
    ShopItemList shop_item_list_;
    RoomList room_list_;
    PaintingList painting_list_;
    MissionList mission_list_;
    RandomList random_list_;
    ClothList cloth_list_;
    MakeoverList makeover_list_;
    DressMissionList dress_mission_list_;
    ManagementList management_list_;
    LevelList level_list_;
    ChapterList chapter_list_;
    DecorateList decorate_list_;
    DayWorkList day_work_list_;
    AchievementList achievement_list_;
    CourseGradeList course_grade_list_;
    ColorfyList colorfy_list_;
};
