/*
 * Runs the map of the levels: the pages of one chapter with their progress bar, colours and
 * scenery, and the menus that pop up over them. Each of these is a part that InitView builds, so
 * InitView has to run first. chapter_ and cur_chapter_level_index_ hold what is shown:
 * RefreshCurChapter sets both and redraws the parts, while turning a page or dragging the knob
 * moves the index through FollowPage. RefreshData draws the first chapter under a lock, and Arrive
 * lifts it after the fade unless a level's result or a tutorial takes over.
 */
#include "Implementary/Screen/Play/Room/GameLevelView.h"

#include <algorithm>

#include "engine/ui/CheckBox.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterBar.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterColor.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterMenu.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterPages.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterSRewards.h"
#include "Implementary/Screen/Play/Room/Levels/LevelJourney.h"
#include "Implementary/Screen/Play/Room/Levels/LevelMenu.h"
#include "Implementary/Screen/Play/Room/Levels/LevelScenery.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Play/Room/Levels/RecommendMenu.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr EAudioId kSoundDrawer = 2;
constexpr int kEndOfRoad = 3;  // the chapter whose last page doesn't lead on yet
constexpr float kAdDelay = 0.5f, kBannerLift = 90;

// Null once every level is passed.
const ChapterInfo* ChapterInProgress() {
    return UserInfo::SharedUserInfo()->GetPlayerInfo()->GetCurChapterInfo();
}

// Gives 0 for a null chapter and for one without a static row. RefreshCurChapter takes 0 as
// nothing to show.
int IdOf(const ChapterInfo* chapter) {
    return chapter && chapter->has_row() ? chapter->static_chapter()->id() : 0;
}

void AskForFullAd() {
    Common::SharedPlatform()->ShowOtherFullAD(false, nullptr);
}

}  // namespace

GameLevelView::GameLevelView(EViewId id) : ViewLogic(id) {}

GameLevelView::~GameLevelView() = default;

void GameLevelView::InitView(Node* root) {
    GAME_CHECK(root, "GameLevelView: ui::Layout* null !");
    Panel* ground = GetChild<Panel>(root, "Panel_fg");
    panel_fg_ = ground;
    node_role_ = GetChild<Node>(root, "Node_role");
    img_chapter_ = GetChild<Widget>(root, "Image_chapter");
    kind_switch_ = GetChild<CheckBox>(ground, "CheckBox_level_type_select");
    above_banner_[0].InitObj(ground, true);
    above_banner_[1].InitObj(node_role_, true);
    above_banner_[2].InitObj(img_chapter_, true);
    title_.InitObj(GetChild<Node>(ground, "Image_title"), true);

    scenery_ = std::make_unique<LevelScenery>(GetChild<Node>(root, "Node_bg"));
    color_ = std::make_unique<ChapterColor>(ground);
    // The pages report a touch by the tag of the page, which PickPage sorts out.
    pages_ = std::make_unique<ChapterPages>(*this, ground, [this](int tag) { PickPage(tag); });
    bar_ = std::make_unique<ChapterBar>(GetChild<Node>(ground, "Image_chapter_progress"));
    s_rewards_ = std::make_unique<ChapterSRewards>(*this, root);
    chapter_menu_ = std::make_unique<ChapterMenu>(*this, root);
    level_menu_ = std::make_unique<LevelMenu>(*this, root);
    recommend_menu_ = std::make_unique<RecommendMenu>(*this, root);
    journey_ = std::make_unique<LevelJourney>(*this);
}

void GameLevelView::RefreshData() {
    SetPlateText(GetChild<Node>(img_chapter_, "Image_tips"), "Text_tips", TextOf(kTextChapters));
    chapter_menu_->Reset();
    level_menu_->Reset();
    recommend_menu_->Reset();
    journey_->Reset();
    ShowForeground(true);
    for (GameObject& part : above_banner_)
        BannerShift(part, kBannerLift);
    // The title is a child of the ground, which has just been shifted with the other parts. The
    // opposite shift cancels that: 90 - 90 = 0, so the title keeps its place.
    BannerShift(title_, -kBannerLift);
    if (GamePlayer* player = HoldPlayer(node_role_, kPlayerOnLevelMap)) player->RoleOnIdleWithExpression();
    ShowArrivalChapter();
    // Locked until Arrive, so that no touch gets in while the screen is still fading.
    LockUI();
    RunLater(this, FadeTime(), [this] { Arrive(); });
}

void GameLevelView::ShowArrivalChapter() {
    const ScreenAppointState& appointment = ScreenManager::SharedSceneManager()->screen_appoint_state();
    // A level in play comes before any appointment.
    if (const LevelInfo* level = LevelInPlay()) {
        RequiredPlayer()->DrawWithoutResult([&] { RefreshCurChapter(level->static_level()->chapter_id()); });
    } else if (appointment.state_type == kAppointNone) {
        // With no chapter in progress every level is passed, and the map opens on the last
        // chapter.
        RefreshCurChapter(ChapterInProgress() ? IdOf(ChapterInProgress()) : kLastChapter);
    } else if (appointment.state_type == kAppointBackToLevels) {
        // The chapter is drawn at once, but the menu of the level waits for the fade to end. The
        // id is copied into the callback, since appointment only refers to state that the screen
        // manager owns and may have changed by then.
        TurnToLevel(appointment.obj_id);
        RunLater(this, FadeTime(), [this, id = appointment.obj_id] { RefreshLevel(id); });
    }
}

void GameLevelView::Arrive() {
    // The tutorial is asked only when there was no result to take. If either takes over, the lock
    // stays on and no ad is asked for here.
    if (CheckCurLevelResult() || CheckSystemTutor()) return;
    UnlockUI();
    AskForFullAd();
}

void GameLevelView::Open() {
    if (GamePlayer* player = RequiredPlayer()) player->EnterTravel();
    // One touch area serves both ways; the drawer's present state decides which.
    const auto slide_drawer = [this] { s_rewards_->is_out() ? ExitSRewards() : EnterSRewards(); };
    AddTouchListenerNormal(
        img_chapter_, [this] { RefreshChapterSelect(kChapterNormal); }, true, kNoSound, 0);
    AddTouchListenerNormal(s_rewards_->drawer(), slide_drawer, false, kSoundDrawer, 0);
    AddTouchListenerNormal(
        kind_switch_, [this] { SwitchKind(); }, false, kSoundButton, 0);
    chapter_menu_->Bind();
    level_menu_->Bind();
    recommend_menu_->Bind();
    if (page_levels()) page_levels()->SetTurnListener([this](PageView&) { PageTurned(); });
    // The knob is moved first, because RefreshChapterView works out the page from where the knob
    // stands.
    const auto drag_knob = [this] {
        SetChapterProgressPos();
        RefreshChapterView();
    };
    // The second callback puts the knob exactly on the place of the current page, as a drag may
    // leave it between two.
    bar_->BindKnob(drag_knob, [this] { RefreshChapterProgress(); });
}

void GameLevelView::Close() {
    // The player goes before the cache is cleared: textures it still used would otherwise be kept.
    ReleasePlayer();
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
    scenery_->Stop();
}

void GameLevelView::LockUI() {
    SetLocked(true);
    pages_->Lock();
    LockHud();
}

void GameLevelView::UnlockUI() {
    SetLocked(false);
    pages_->Unlock();
    UnlockHud();
}

void GameLevelView::SetLocked(bool locked) {
    is_locked_ = locked;
    // The type of the list is written out so that pointers to different widget classes convert to
    // Widget*. A bare list would need them all of one type.
    for (Widget* control : std::initializer_list<Widget*>{s_rewards_->drawer(), img_chapter_, kind_switch_})
        SetEnabled(control, !locked);
    bar_->SetEnabled(!locked);
}

bool GameLevelView::IsLockUI() const {
    // Once a journey to a level has begun the map counts as locked, even if UnlockUI has run.
    return is_locked_ || journey_->is_setting_out();
}

void GameLevelView::ShowForeground(bool shown) {
    for (Node* part : std::initializer_list<Node*>{img_chapter_, s_rewards_->drawer(), panel_fg_, node_role_})
        SetShown(part, shown);
}

// --- Chapters and their pages

void GameLevelView::RefreshCurChapter(int chapter_id) {
    // An id of 0 or one with no chapter leaves the map as it was.
    ChapterInfo* chapter = chapter_id ? ChapterOf(chapter_id) : nullptr;
    if (!chapter) return;
    chapter_ = chapter;
    const StaticChapter& row = *chapter->static_chapter();
    Common::SharedAudio()->PlayMusic(row.bgm_id());
    SetText(GetChild<Text>(title_.node(), "Text_name"), chapter->GetChapterName());
    // The pages have to be in place before the index below is limited by their count.
    pages_->Show(*chapter);
    bar_->ShowEnds(*chapter);
    RefreshLevelMode(row.sub_type());
    color_->Show(*chapter);
    RefreshChapterColorSelf();

    // After the last level of the last chapter there is no page.
    cur_chapter_level_index_ = std::max(std::min(chapter->cur_level_index(), pages_->count() - 1), 0);
    // With 10 pages an index of 10 has become 9, and a negative one 0. The index is set before the
    // turn, so that PageTurned finds it equal to the new page and has nothing to follow.
    pages_->TurnTo(cur_chapter_level_index_);
    RefreshChapterProgress();
    RefreshChapterProgressTips();
    RefreshCurChapterSReward(chapter_id);
    scenery_->Show(row);
    UpdateBg();
}

void GameLevelView::TurnToLevel(int level_id) {
    const LevelInfo* level = LevelOf(level_id);
    ChapterInfo* chapter = level ? level->GetChapterInfo() : nullptr;
    if (!chapter) return;
    // Has to come first, since RefreshCurChapter takes the page to open from the chapter's index.
    chapter->SetCurLevelIndex(level_id);
    RefreshCurChapter(IdOf(chapter));
}

void GameLevelView::RefreshLevelMode(ELevelSubType kind) {
    ShowKind(kind_switch_, kind == kLevelSuper);
}

void GameLevelView::SwitchKind() {
    const ChapterList* chapters = UserInfo::SharedUserInfo()->GetChapterList();
    // The box has already changed when this runs, so its state tells which kind the player wants.
    // If there is no such chapter, the box is turned back to match the map, which hasn't changed.
    const ChapterInfo* wanted = kind_switch_->selected() ? chapters->GetCurProgressSuperChapter()
                                                         : chapters->GetCurProgressNormalChapter();
    if (wanted)
        RefreshCurChapter(IdOf(wanted));
    else
        kind_switch_->SetSelected(!kind_switch_->selected());
}

void GameLevelView::PickPage(int tag) {
    // The tag of an ordinary page is the id of its level, and opens that level's menu. The page
    // that leads on has a tag of its own.
    if (tag != ChapterPages::kNextChapterTag) return RefreshLevel(tag);
    if (IdOf(chapter_) == kEndOfRoad) return TellOpensSoon();
    RefreshCurChapter(chapter_->GetNextChapterId());
}

void GameLevelView::PageTurned() {
    // During a drag the knob belongs to the finger, and moving it here would pull it away.
    if (!bar_->is_dragged()) RefreshChapterProgress();
    // The listener can also report a page that is already followed; then colours and hint stay as
    // they are.
    if (pages_->current() != cur_chapter_level_index_) FollowPage(pages_->current());
}

void GameLevelView::RefreshChapterView() {
    const int page = bar_->PageAtKnob(pages_->count());
    if (page == pages_->current()) return;
    // Followed before the turn, so that the listener doesn't do the same work a second time when
    // the page arrives.
    FollowPage(page);
    pages_->TurnTo(page);
}

void GameLevelView::FollowPage(int page) {
    cur_chapter_level_index_ = page;
    // The colour is found through the tag of the page, not through its index.
    RefreshChapterColor(page_levels()->page(page));
    RefreshChapterProgressTips();
}

void GameLevelView::RefreshChapterColor(const Node* page) {
    if (GAME_CHECK(page)) color_->RefreshChapterColor(page->tag());
}

void GameLevelView::RefreshChapterProgress() {
    bar_->PutKnobOn(pages_->current(), pages_->count());
}

void GameLevelView::RefreshChapterProgressTips() {
    const ChapterInfo* reached = ChapterInProgress();
    // With progress at index 5, page 4 shows the hint and page 5 doesn't. When every level is
    // passed there is no chapter in progress and no hint.
    bar_->ShowHint(reached && cur_chapter_level_index_ < reached->GetCurLevelIndex());
}

void GameLevelView::RefreshCurLevelScore() {
    if (const LevelInfo* level = LevelInPlay(); GAME_CHECK(level)) pages_->CelebrateScore(*level);
}

void GameLevelView::ProgressNextLevel() {
    LevelInfo* level = LevelInPlay();
    const ChapterInfo* chapter = level ? level->GetChapterInfo() : nullptr;
    if (!GAME_CHECK(chapter)) return;
    // The pass has moved the chapter's index on, also in a chapter that the map doesn't open on.
    int page = chapter->cur_level_index();
    // The next level's own place in its chapter is preferred to the chapter's index. Without a
    // next level, a chapter passed in full goes to its last page, and otherwise the chapter's
    // index stands.
    if (const LevelInfo* next = level->GetNextLevelInfo())
        page = next->static_level()->GetLevelIndexForChapter();
    else if (chapter->IsAllLevelPass())
        page = pages_->count() - 1;
    // A negative page ends this quietly, while one past the last page also fails the check.
    if (page < 0 || !GAME_CHECK(page < pages_->count())) return;
    pages_->TurnTo(page);
    // The page now in view has its icon drawn anew, since the level on it may have changed state
    // with the pass.
    pages_->RefreshIcon(page);
    RunLater(this, kAdDelay, AskForFullAd);
}

void GameLevelView::RefreshCurChapterSReward(int chapter_id) {
    if (const ChapterInfo* chapter = ChapterOf(chapter_id)) s_rewards_->Show(*chapter);
}

// --- Menus

void GameLevelView::RefreshChapterSelect(EChapterSubType kind) {
    // The menu is filled before it enters, so that it doesn't appear with the contents of its last
    // use. The level and recommend menus keep the same order.
    chapter_menu_->Fill(kind);
    EnterMenuChapter();
}

void GameLevelView::RefreshLevel(int level_id) {
    const LevelInfo* level = LevelOf(level_id);
    if (!level) return;
    level_menu_->Fill(*level);
    EnterMenuLevel();
}

void GameLevelView::RefreshRecommend(int level_id) {
    const LevelInfo* level = LevelOf(level_id);
    if (!level) return;
    recommend_menu_->Fill(*level);
    EnterMenuRecommend();
}

void GameLevelView::EnterMenu(PopUp& menu) {
    // An open menu isn't entered twice, but one on its way out may come back. Nothing opens once
    // the player is setting out for a level.
    if (!journey_->is_setting_out() && (!menu.visible() || menu.is_closing())) menu.Enter();
}

void GameLevelView::ExitMenuLevel(Callback done, bool sound) {
    // When Exit returns false, done runs at once, so a caller can go on even if there was nothing
    // to close.
    if (!level_menu_->pop_up().Exit(done, sound) && done) done();
}

bool GameLevelView::QuitUI() {
    // Asked before the exits, as the answer is about the state the caller found.
    const bool any_open = is_show_menu_chapter() || is_show_menu_level() || is_show_menu_recommend();
    ExitMenuChapter();
    ExitMenuLevel(nullptr, true);
    ExitMenuRecommend(nullptr, true);
    return any_open;
}

// --- What the parts do under the map's names

// clang-format off
void GameLevelView::EnterMenuChapter() { EnterMenu(chapter_menu_->pop_up()); }
void GameLevelView::ExitMenuChapter() { chapter_menu_->pop_up().Exit(); }
void GameLevelView::RefreshAttempts() { level_menu_->RefreshFacts(); }
void GameLevelView::EnterMenuLevel() { EnterMenu(level_menu_->pop_up()); }
void GameLevelView::EnterMenuRecommend() { EnterMenu(recommend_menu_->pop_up()); }
// Unlike ExitMenuLevel, this ignores the answer of Exit and doesn't run done itself.
void GameLevelView::ExitMenuRecommend(Callback done, bool sound) { recommend_menu_->pop_up().Exit(done, sound); }
// A menu that is closing may still count as visible here, which is why EnterMenu asks is_closing()
// as well.
bool GameLevelView::is_show_menu_chapter() const { return chapter_menu_->pop_up().visible(); }
bool GameLevelView::is_show_menu_level() const { return level_menu_->pop_up().visible(); }
bool GameLevelView::is_show_menu_recommend() const { return recommend_menu_->pop_up().visible(); }
Widget* GameLevelView::img_menu_level_go() const { return level_menu_->go(); }
PageView* GameLevelView::page_levels() const { return pages_->view(); }
// This is the tag of the page, so on the page that leads to the next chapter it is kNextChapterTag
// and not the id of a level.
int GameLevelView::shown_level_id() const { return pages_->TagOf(pages_->current()); }
void GameLevelView::UpdateBg() { scenery_->UpdateBg(); }
// Moves the knob alone; the page follows only with RefreshChapterView.
void GameLevelView::SetChapterProgressPos() { bar_->PutKnobUnderFinger(); }
void GameLevelView::RefreshChapterColorSelf() { color_->RefreshChapterColorSelf(); }
void GameLevelView::ResetChapterColorSelf(Color3 color) { color_->ResetChapterColorSelf(color); }
void GameLevelView::EnterSRewards() { s_rewards_->SlideOut(); }
void GameLevelView::ExitSRewards() { s_rewards_->SlideBack(); }
void GameLevelView::GoLevel(int level_id) { journey_->Go(level_id); }
void GameLevelView::CheckDayNumLogic(LevelInfo* level, Callback enter) { journey_->CheckAttempts(level, enter); }
void GameLevelView::StartStory() { journey_->StartStory(); }
void GameLevelView::EndStory() { journey_->EndStory(); }
// True means that the journey has taken over the arrival, and Arrive then stops. CheckSystemTutor
// below answers in the same way.
bool GameLevelView::CheckCurLevelResult() { return journey_->TakeResult(); }
bool GameLevelView::CheckSystemTutor() { return journey_->StartTutor(); }
void GameLevelView::RefreshGetWay(int level_id, ClothInfo* cloth) { journey_->ShowWays(level_id, cloth); }
// clang-format on
