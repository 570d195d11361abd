/*
 * Forwards each call on the room to a single subject, without checks or state. Callbacks are moved
 * on, so from then on it is up to the subject to call them. subjects_ is used without a test,
 * which means that InitView must have run. Where a method's name and the subject's differ, the
 * subject's tells more about what happens.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubjects.h"

using namespace engine;

// The operations of the shop room that one subject does alone.

void GameTessaray::RefreshGuest() {
    subjects_->cast.RefreshGuests();
}

// The clock also owns the plate that show_img_guest_time and hide_img_guest_time switch.
void GameTessaray::RefreshGuestTime() {
    subjects_->clock.Refresh();
}

void GameTessaray::RefreshPlayer() {
    subjects_->cast.RefreshPlayer();
}

// Switches the sign of one place. ShowUI and HideUI go to the same subject to show or hide the
// signs together.
void GameTessaray::SetGuestUISign(ETessarayGuestPosType place, bool on) {
    subjects_->camera.SetSign(place, on);
}

void GameTessaray::ShowNodeRoles() {
    subjects_->cast.ShowPlaces(true);
}

void GameTessaray::HideNodeRoles() {
    subjects_->cast.ShowPlaces(false);
}

void GameTessaray::ExitGuestTips() {
    subjects_->wishes.Exit();
}

// More than a question: TakeBack acts on the returning customer. Settle calls it first, and its
// answer decides whether the room goes on to anything else.
bool GameTessaray::CheckCurGuestResult() {
    return subjects_->service.TakeBack();
}

void GameTessaray::GuestServedSuccess() {
    subjects_->service.Succeed();
}

void GameTessaray::GusstServedFaild() {
    subjects_->service.Fail();
}

// A cancelled visit ends exactly as a failed one does; both go to Fail.
void GameTessaray::GuestServedCancel() {
    subjects_->service.Fail();
}

void GameTessaray::GuestGetReward(Callback done) {
    subjects_->service.Pay(std::move(done));
}

void GameTessaray::GuestLeave() {
    subjects_->service.Leave();
}

// The panel that belongs to this parcel is hidden by RefreshData at the start.
void GameTessaray::RefreshPackage(const std::vector<int>& cloth_ids, Callback done) {
    subjects_->parcel.Play(cloth_ids, std::move(done));
}

void GameTessaray::EnterSave(std::function<void(bool kept)> answered) {
    subjects_->photo.Enter(std::move(answered));
}

void GameTessaray::ExitSave() {
    subjects_->photo.Exit();
}

void GameTessaray::RefreshSavePhoto() {
    subjects_->photo.Refresh();
}

// The magazine is part of the scenery, not of the photo subject, so a newly kept photo needs this
// call as well to be seen on it.
void GameTessaray::RefreshMagazine() {
    subjects_->scenery.RefreshMagazine();
}

// Settle calls this at its end and ignores the answer.
bool GameTessaray::CheckSummonInfo() {
    return subjects_->summons.Check();
}

void GameTessaray::EnterSummonMenu() {
    subjects_->summons.Enter();
}

void GameTessaray::ExitSummonMenu() {
    subjects_->summons.Exit();
}

void GameTessaray::RefreshSummonMenu() {
    subjects_->summons.Refresh();
}

void GameTessaray::EnterTurnoverTips(Callback done) {
    subjects_->turnover.EnterTips(std::move(done));
}

void GameTessaray::ExitTurnoverTips() {
    subjects_->turnover.ExitTips();
}

void GameTessaray::RefreshTurnoverTips() {
    subjects_->turnover.RefreshTips();
}

void GameTessaray::EnterTurnoverMenu(Callback done) {
    subjects_->turnover.EnterMenu(std::move(done));
}

void GameTessaray::ExitTurnoverMenu() {
    subjects_->turnover.ExitMenu();
}

void GameTessaray::RefreshTurnoverMenu() {
    subjects_->turnover.RefreshMenu();
}

// Both callbacks are handed over together: opened for the chest, paid for the reward.
// IsTurnoverChestOpening asks the same subject whether that is still under way.
void GameTessaray::HandleGetTurnoverReward(EDayTurnoverType tier, Callback opened, Callback paid) {
    subjects_->turnover.OpenChest(tier, std::move(opened), std::move(paid));
}

bool GameTessaray::IsTurnoverChestOpening() const {
    return subjects_->turnover.IsChestOpening();
}

void GameTessaray::EnterDecoration(Callback done) {
    subjects_->decorations.Enter(std::move(done));
}

// QuitUI passes an empty callback, so done has to be tested before it is called.
void GameTessaray::ExitDecoration(Callback done) {
    subjects_->decorations.Exit(std::move(done));
}

void GameTessaray::RefreshDecorationMenu() {
    subjects_->decorations.Refresh();
}

void GameTessaray::RefreshSurrounding() {
    subjects_->scenery.Refresh();
}

void GameTessaray::EnterTessarayInfoMenu() {
    subjects_->info.Enter();
}

void GameTessaray::ExitTessarayInfoMenu() {
    subjects_->info.Exit();
}

void GameTessaray::RefreshTessarayInfoMenu() {
    subjects_->info.Refresh();
}

void GameTessaray::RefreshStamps(Callback done) {
    subjects_->info.PulseStamps(std::move(done));
}

void GameTessaray::EnterTessarayLevelMenu() {
    subjects_->grade.EnterMenu();
}

void GameTessaray::ExitTessarayLevelMenu() {
    subjects_->grade.ExitMenu();
}

void GameTessaray::RefreshTessarayLevelMenu() {
    subjects_->grade.RefreshMenu();
}

// Starts the change of grade rather than redrawing anything. Settle gets here with the interface
// hidden and the room locked.
void GameTessaray::RefreshTessarayLevelUp() {
    subjects_->grade.Rise();
}

void GameTessaray::EnterGradeTranslate(int grade, int next_grade, Callback done) {
    subjects_->grade.EnterChange(grade, next_grade, std::move(done));
}

void GameTessaray::ExitGradeTranslate() {
    subjects_->grade.ExitChange();
}

void GameTessaray::RefreshRegularGift() {
    subjects_->gift.Refresh();
}

void GameTessaray::RefreshRegularGiftTime() {
    subjects_->gift.RefreshTime();
}

void GameTessaray::MoveToPlayer(Callback done) {
    subjects_->camera.MoveToPlayer(std::move(done));
}

void GameTessaray::MoveToRolePos(ETessarayGuestPosType place, Callback done) {
    subjects_->camera.MoveToPlace(place, std::move(done));
}

// Reads the flag that SetLocked gave to the camera. onTouchBegan relies on it to keep touches from
// the characters.
bool GameTessaray::IsLockUI() const {
    return subjects_->camera.is_locked();
}

// Starts a tutorial if one is due, so it must not be used as a mere test.
bool GameTessaray::CheckSystemTutor() {
    return subjects_->tutor.Start();
}

Node* GameTessaray::GetFirstDecoration() const {
    return subjects_->decorations.first_entry();
}

Node* GameTessaray::GetFirstTurnoverReward() const {
    return subjects_->turnover.first_chest();
}

// Also the target of the camera in MoveToMagazinePos.
Node* GameTessaray::GetMagazine() const {
    return subjects_->scenery.magazine();
}

Node* GameTessaray::GetDoor() const {
    return subjects_->scenery.door();
}

// The card is reached through the subjects, which go with the room, so the reference must not be
// kept longer than the room.
GameObject& GameTessaray::img_guest_tips() {
    return subjects_->wishes.card();
}

// Gives the dialog inside the menu. menu_turnover() gives the panel, which is what the show and
// hide accessors switch.
GameObject& GameTessaray::img_menu_turnover() {
    return subjects_->turnover.menu().dialog();
}

// The same panel whose node CollectNodes stores for is_show_node_decoration.
GameObject& GameTessaray::node_decoration() {
    return subjects_->decorations.panel();
}
