/*
 * Asks which of four garment cards fits a text and moves on by sliding the board. RefreshCourse
 * fills the board, and a touched card leads to Answer, which takes the answering lock of the base
 * class, marks the card and judges it. After a pause CheckGroup slides the board out, lets the
 * base class step to the next question, which calls RefreshCourse again, and slides it in.
 * EndAnswer then gives the lock back.
 */
#include "Implementary/Screen/Play/Course/GameCourse01.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 600, kSoundPick = 604;
constexpr EStringId kTextTitle = 122;
constexpr const char* kCards[] = {"Image_a", "Image_b", "Image_c", "Image_d"};
constexpr float kVerdictTime = 0.8f;
constexpr Vec2 kSlide{800, 0};

const StaticCourse01* Questions() {
    // Null when no question set is current; callers then show nothing, and group_size() reports 0.
    const StaticCourse01* set = UserInfo::SharedUserInfo()->GetCourseGradeList()->cur_static_course01();
    return GAME_CHECK(set) ? set : nullptr;
}

void ShowGarment(const Node* card, int cloth_id) {
    const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(cloth_id);
    if (!GAME_CHECK(cloth)) return;
    const StaticShopItem* item =
        StaticShopTbl::SharedStaticShopTbl()->static_shop_item(cloth->shop_item_id());
    if (GAME_CHECK(item)) SetPicture(ViewLogic::GetChild<ImageBox>(card, "Image_icon"), item->icon_tex_id());
}

void ShowMarks(const Node* card, bool picked, bool right) {
    SetShown(ViewLogic::GetChild<Node>(card, "Image_select"), picked);
    // A card that was not picked loses all its marks, whatever is passed for right; RefreshCourse
    // clears the cards this way.
    SetShown(ViewLogic::GetChild<Node>(card, "Image_right"), picked && right);
    SetShown(ViewLogic::GetChild<Node>(card, "Image_wrong"), picked && !right);
}

}  // namespace

void GameCourse01::InitView(Node* root) {
    GameCourseBase::InitView(root);
    text_tips_ = GetChild<Text>(root, "Text_tips");
    Node* board = GetChild<ImageBox>(root, "Image_board_bg");
    board_.InitObj(board, true);
    text_describe_ = GetChild<Text>(board, "Text_describe");
    for (size_t i = 0; i < cards_.size(); ++i)
        cards_[i] = GetChild<ImageBox>(board, kCards[i]);
    SetText(board, "Text_title", kTextTitle);
}

void GameCourse01::Open() {
    Common::SharedAudio()->PlayMusic(kMusic);
    // The index is captured by value and is the same one that picks the cloth in RefreshCourse, so
    // Answer can compare it with right_index directly.
    for (int i = 0; i < std::ssize(cards_); ++i)
        AddTouchListenerNormal(
            cards_[i], [this, i] { Answer(i); }, true, kNoSound, 0);
}

void GameCourse01::RefreshCourse() {
    const StaticCourse01* set = Questions();
    if (!set) return;
    SetText(text_tips_, CounterText());
    SetText(text_describe_, set->GetDescribeText(cur_question_index()));
    for (int i = 0; i < std::ssize(cards_); ++i) {
        ShowGarment(cards_[i], set->cloth_id(cur_question_index(), i));
        ShowMarks(cards_[i], false, false);
        SetEnabled(cards_[i], true);
    }
}

void GameCourse01::CheckGroup() {
    // The slides start from the initial position and not from the present one, so no offset builds
    // up from question to question. With home at x 400 the board leaves to -400 and comes back
    // from 1200.
    const Vec2 home = board_.initial_pos();
    PlaySound(kSoundPanelClose);
    Common::SharedActionCollection()->MoveTo(board_.node(), home, home - kSlide, 0, [this, home] {
        // Runs between the two slides, so the texts and cards change while the board is away. The
        // call names the base class because an unqualified one would start this slide again.
        GameCourseBase::CheckGroup();
        PlaySound(kSoundPanelOpen);
        Common::SharedActionCollection()->MoveTo3(board_.node(), home + kSlide, home, 0, true,
                                                  [this] { EndAnswer(); });
    });
}

void GameCourse01::Pause() {
    hide_img_board_bg();
    hide_text_tips();
    hide_text_describe();
}

void GameCourse01::Resume() {
    show_img_board_bg();
    show_text_tips();
    show_text_describe();
}

int GameCourse01::group_size() const {
    const StaticCourse01* set = Questions();
    return set ? set->group_size() : 0;
}

void GameCourse01::Answer(int choice) {
    const StaticCourse01* set = Questions();
    // The set is checked before BeginAnswer takes the lock, since an early return after it would
    // leave the course locked.
    if (!set || !BeginAnswer()) return;
    const bool right = choice == set->right_index(cur_question_index());
    PlaySound(kSoundPick);
    ShowMarks(cards_[choice], true, right);
    Judge(right);
    // The cards stay disabled until RefreshCourse enables them for the next question.
    for (Widget* card : cards_)
        SetEnabled(card, false);
    RunLater(this, kVerdictTime, [this] {
        // The penalty in Judge can use up the clock. The board then stays as it is, and a replay
        // clears the lock and enables the cards.
        if (!IsTimeOut()) CheckGroup();
    });
}
