/*
 * Owns the collections and small services of a running game and passes calls on to them.
 * Initialize fills the collections and then hooks game_tick into the game-mode machine, whose
 * updates drive the day change, the save state, guests, missions and economy. Pause, resume and
 * exit reach the save state and the running screen only once that state is loaded. The hub also
 * keeps values that one screen leaves for another, such as the scenario to play and where to go
 * afterwards.
 */
#include "Implementary/GameObject/RuntimeInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Goods/GoodCollection.h"
#include "Implementary/GameObject/Hub/DayChange.h"
#include "Implementary/GameObject/Hub/GameModes.h"
#include "Implementary/GameObject/Hub/MagazineCover.h"
#include "Implementary/GameObject/Hub/News.h"
#include "Implementary/GameObject/Hub/ShakeSensor.h"
#include "Implementary/GameObject/Hub/TutorGate.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/Mission/NeedsCollection.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Singleton.h"

namespace {

constexpr float kScenarioDelay = 2;
constexpr int kAsksBeforeRate = 4;
// Room numbers as GetCurPlayRoom answers them; -1 means that the running screen is no room.
constexpr EGameRoomType kNoRoom = -1, kShopRoom = 1;
constexpr EAudioId kSoundPass = 10;

bool IsOnScreen(EGameScreenID id) {
    return ScreenManager::SharedSceneManager()->current_scene_id() == id;
}

}  // namespace

// Defined here so that the header gets by with forward declarations. Members are built from top to
// bottom and destroyed in reverse, so the services below go before the collections.
struct RuntimeInfo::Members {
    RoleCollection roles;
    PropCollection props;
    MonsterCollection monsters;
    GoodCollection goods;
    MissionCollection missions;
    DressMissionCollection dress_missions;
    DecorationCollection decorations;
    NeedsCollection needs;
    EconomyManager economy;

    GameModes modes;
    TutorGate tutors;
    ShakeSensor shake;
    MagazineCover cover;
    News news;
};

RuntimeInfo::RuntimeInfo() : members_(std::make_unique<Members>()) {}

// Defaulted here, where Members is complete, as its unique_ptr requires.
RuntimeInfo::~RuntimeInfo() = default;

RuntimeInfo* RuntimeInfo::SharedRuntimeInfo() {
    return Singleton<RuntimeInfo>::Shared();
}

// This and the getters below give addresses inside Members: they aren't null even before
// Initialize, and they stay valid through Clear, which empties collections without replacing them.
RoleCollection* RuntimeInfo::role_collection() const {
    return &members_->roles;
}

PropCollection* RuntimeInfo::prop_collection() const {
    return &members_->props;
}

MonsterCollection* RuntimeInfo::monster_collection() const {
    return &members_->monsters;
}

GoodCollection* RuntimeInfo::good_collection() const {
    return &members_->goods;
}

MissionCollection* RuntimeInfo::mission_collection() const {
    return &members_->missions;
}

DressMissionCollection* RuntimeInfo::dress_mission_collection() const {
    return &members_->dress_missions;
}

DecorationCollection* RuntimeInfo::decoration_collection() const {
    return &members_->decorations;
}

NeedsCollection* RuntimeInfo::needs_collection() const {
    return &members_->needs;
}

EconomyManager* RuntimeInfo::economy_manager() const {
    return &members_->economy;
}

bool RuntimeInfo::Initialize() {
    members_->roles.InitGameRoles();
    members_->props.InitGameProps();
    members_->monsters.InitGameMonsters();
    members_->goods.InitGameGoods();
    members_->decorations.InitGameDecorations();
    members_->economy.InitEconomyManager();
    members_->dress_missions.InitDressMissions();
    // Comes last, because game_tick works on collections that are filled above.
    regist_game_fsm();
    return true;
}

void RuntimeInfo::Clear() {
    members_->roles.ClearGameRoles();
    members_->props.ClearGameProps();
    members_->monsters.ClearGameMonsters();
    members_->goods.ClearGameGoods();
    members_->economy.ClearEconomyManager();
    members_->dress_missions.ClearDressMissions();
    members_->news.Clear();
    DestroyMagazine();  // its texture must go before the graphics do
}

void RuntimeInfo::Reset() {
    User().GetEconomyList()->Reset();
}

// Until the save state is loaded there is nothing to look after.
void RuntimeInfo::PauseGame() {
    // Set before the check, so that is_pause is right even while the save state is still loading.
    is_pause_ = true;
    if (!User().is_loaded()) return;
    User().CheckNotificationForOutGame();
    if (RunningScreen()) RunningScreen()->PauseGame();
}

void RuntimeInfo::ResumeGame() {
    is_pause_ = false;
    if (!User().is_loaded()) return;
    TurnDayWhenDue();  // before the first touch is served
    members_->missions.UpdateMissionRecord();
    User().ReadRegularGiftInfo();
    User().ReadOnlineRewardInfo();
    User().GetManagermentList()->ReadManagementTimeInfo();
    User().GetColorfyList()->ReadUnlockColorfyCoolingTime();
    // The guests are set up from records, so this is asked for after the times above have been
    // read.
    RunLater(this, 0, [this] { GuestsReturn(); });
    Common::SharedPlatform()->ResetPopAdLimit();
}

// Guests come back before the screen resumes, so that the screen finds them in place. The running
// screen is looked up only now, as it may have changed since ResumeGame.
void RuntimeInfo::GuestsReturn() {
    members_->roles.management_collection()->InitRecordGuest();
    if (RunningScreen()) RunningScreen()->ResumeGame();
}

void RuntimeInfo::ExitGame() {
    if (!User().is_loaded()) return;
    User().CheckNotificationForOutGame();
    if (RunningScreen()) RunningScreen()->ExitGame();
}

Fsm* RuntimeInfo::game_fsm() const {
    return members_->modes.fsm();
}

void RuntimeInfo::GoGameState(EGameState state) {
    members_->modes.Go(state);
}

void RuntimeInfo::regist_game_fsm() {
    // When the machine isn't registered by this call, no hooks are added, so they can't be bound a
    // second time.
    if (!members_->modes.Register()) return;
    game_fsm()->state_info().AddUpdateInfo(this, &RuntimeInfo::game_tick);
    game_fsm()->state_info().AddEventInfo(kGameEventReplay, this, &RuntimeInfo::game_replay_event);
}

// The day turns first, so that the save state, guests, missions and economy all tick within the
// new day. The state argument isn't needed.
void RuntimeInfo::game_tick(float dt, BaseState*) {
    TurnDayWhenDue();
    User().Tick(dt);
    members_->roles.management_collection()->ManagementTick(dt);
    members_->missions.MissionsTick(dt);
    members_->economy.EconomyTick(dt);
}

bool RuntimeInfo::IsGamePlayScreen() const {
    return IsOnScreen(kScreenPlay);
}

bool RuntimeInfo::IsGameSelectScreen() const {
    return IsOnScreen(kScreenTown);
}

int RuntimeInfo::GetCurPlayRoom() const {
    return IsOnScreen(kScreenTessaray) ? kShopRoom : kNoRoom;
}

bool RuntimeInfo::IsCurPlayRoomLock() const {
    // The room is tested first, so the room list isn't asked about -1; outside a room the answer
    // is false.
    return GetCurPlayRoom() != kNoRoom && User().GetRoomList()->IsRoomLock(GetCurPlayRoom());
}

void RuntimeInfo::HandleUnlockEffect(EShopItemId id) {
    // Only the town and the play screen show an unlocking; elsewhere the call has no effect. The
    // play screen shows it through its menu, the town through its own view.
    if (!IsGameSelectScreen() && !IsGamePlayScreen()) return;
    if (auto* view = RequiredView<ViewLogic>(IsGamePlayScreen() ? kViewMenu : kViewTown))
        view->HandleUnlock(id);
}

void RuntimeInfo::EnterGamePass(EGameRoomType room) {
    Common::SharedAudio()->StopMusic();
    Common::SharedAudio()->PlayEffect(kSoundPass);
    User().GetRoomList()->RoomPass(room);
}

bool RuntimeInfo::CheckTutor(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback) {
    return members_->tutors.Check(tutor, step, std::move(callback));
}

void RuntimeInfo::FulfilTutor(ETutorId tutor) {
    members_->tutors.Fulfil(tutor);
}

bool RuntimeInfo::IsTutorLimit(ETutorId tutor) {
    return members_->tutors.IsLimit(tutor);
}

bool RuntimeInfo::IsDayWorkLimit(EDayWorkType type) const {
    return TutorGate::IsDayWorkLimit(type);
}

bool RuntimeInfo::IsAchievementLimit(EAchievementType type) const {
    return TutorGate::IsAchievementLimit(type);
}

bool RuntimeInfo::is_need_tutor_scenario() const {
    return members_->tutors.needs_scenario();
}

void RuntimeInfo::set_is_need_tutor_scenario(bool need) {
    members_->tutors.set_needs_scenario(need);
}

// Both values are left here for the scenario screen, which is loaded 2 seconds later. Another call
// within that time replaces them, and the screen then finds the newer pair.
void RuntimeInfo::EnterScenario(EAniId animation, EGameScreenID return_screen) {
    cur_scenario_ani_id_ = animation;
    cur_scenario_goto_screen_id_ = return_screen;
    RunLater(this, kScenarioDelay,
             [] { ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenScenario, true, true); });
}

void RuntimeInfo::HanldeDayWork(EDayWorkType type) {
    // Counting comes before telling, as TellNews can only report what has already been counted.
    CountDayWork(type);
    TellNews();
}

void RuntimeInfo::HandleAchievement(EAchievementType type, int amount) {
    CountAchievement(type, amount);
    TellNews();
}

void RuntimeInfo::CountDayWork(EDayWorkType type) {
    members_->news.CountDayWork(type);
}

void RuntimeInfo::CountAchievement(EAchievementType type, int amount) {
    members_->news.CountAchievement(type, amount);
}

void RuntimeInfo::TellNews() {
    members_->news.Tell();
}

void RuntimeInfo::UpdateMagazine() {
    auto* stage = FindView<GameContent>(kViewContent);
    // Without the stage or its character's node the check fails and no picture is taken; an
    // earlier one stays as it was.
    if (GAME_CHECK(stage && stage->node_role().node())) members_->cover.Take(*stage->node_role().node());
}

bool RuntimeInfo::SaveMagazine() {
    return members_->cover.Save();
}

void RuntimeInfo::DestroyMagazine() {
    members_->cover.Drop();
}

engine::RenderTexture* RuntimeInfo::rt_cover() const {
    return members_->cover.texture();
}

void RuntimeInfo::use_acc(const engine::Acceleration& sample) {
    members_->shake.Use(sample);
}

bool RuntimeInfo::is_shake(const engine::Acceleration& sample) const {
    return members_->shake.IsShake(sample);
}

void RuntimeInfo::stop_acc() {
    members_->shake.Stop();
}

bool RuntimeInfo::IsNeedRate() {
    if (User().is_rate()) return false;
    // The counter is compared before it is raised: calls one to four see 0 to 3 and are refused,
    // the fifth sees 4 and is granted, and the count starts again from 0. Once the game is rated,
    // the counter no longer moves.
    if (rate_counter_++ < kAsksBeforeRate) return false;
    rate_counter_ = 0;
    return true;
}
