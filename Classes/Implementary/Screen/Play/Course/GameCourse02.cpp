/*
 * Asks which of two trainers is dressed better and answers with the star levels of their garments.
 * OnResult swaps each trainer for her option board, and when the boards have grown, ShowGrades
 * lights the stars and starts two timers, one for the verdict and one for CheckGroup.
 * RefreshCourse undoes the swap for the next question.
 */
#include "Implementary/Screen/Play/Course/GameCourse02.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/GameObject/Role/GameTrainer.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 601;
constexpr int kBoardZ = 100, kStars = 5;
constexpr float kVerdictDelay = 0.5f, kNextDelay = 2;  // both from the stars on

const StaticCourse02* Questions() {
    const StaticCourse02* set = UserInfo::SharedUserInfo()->GetCourseGradeList()->cur_static_course02();
    return GAME_CHECK(set) ? set : nullptr;
}

}  // namespace

GameCourse02::GameCourse02(EViewId id) : TrainerCourse(id, kMusic) {}

void GameCourse02::RefreshCourse() {
    TrainerCourse::RefreshCourse();
    for (const Side side : kSides) {
        // OnResult left the trainers hidden and the boards shown, so each question has to turn
        // both round.
        trainer(side)->SetVisible(true);
        Node* option = board(side);
        if (!option) continue;
        option->SetVisible(false);
        option->SetZ(kBoardZ);
        ShowStars(GetChild<Node>(option, "Node_star"), 0);
    }
}

int GameCourse02::group_size() const {
    const StaticCourse02* set = Questions();
    return set ? set->group_size() : 0;
}

TrainerCourse::Question GameCourse02::question() const {
    const StaticCourse02* set = Questions();
    // Without a set the question is empty: no text and no characters.
    if (!set) return {};
    const int index = cur_question_index();
    return {set->GetDescribe(index), {set->GetLeftCharacter(index), set->GetRightCharacter(index)}};
}

void GameCourse02::OnResult() {
    const StaticCourse02* set = Questions();
    // With no grades to show, the course moves on without a verdict.
    if (!set) return CheckGroup();
    const int index = cur_question_index();
    // The levels are captured by value, because the callback runs after the boards have grown,
    // when the locals of OnResult are gone.
    const auto show_grades = [this, left = set->GetLeftStarLevel(index),
                              right = set->GetRightStarLevel(index)] { ShowGrades(left, right); };
    for (const Side side : kSides) {
        trainer(side)->RoleIdleAniLoop();  // the end of her reaction would show her again
        trainer(side)->SetVisible(false);
        Node* option = board(side);
        SetPicture(GetChild<ImageBox>(option, "Image_icon"),
                   side == kLeft ? set->GetLeftClothIcon(index) : set->GetRightClothIcon(index));
        SetShown(GetChild<Node>(option, "Image_select"), side == select_index());
        SetShown(option, true);
        // Only the right board carries the callback. With one on both sides ShowGrades would run
        // twice, and its timers would call CheckGroup twice and skip a question.
        Common::SharedActionCollection()->BulgeNode(option, {0, 0}, {1, 1},
                                                    side == kRight ? Call(show_grades) : nullptr);
    }
}

void GameCourse02::ShowGrades(int left_stars, int right_stars) {
    for (const Side side : kSides) {
        Node* stars = GetChild<Node>(board(side), "Node_star");
        SetShown(stars, true);
        ShowStars(stars, kStars);
        LightStars(stars, side == kLeft ? left_stars : right_stars);
    }
    // Left wins only with more stars: 4 against 2 is left, while 3 against 3 counts as right.
    const Side better = left_stars > right_stars ? kLeft : kRight;
    RunLater(this, kVerdictDelay, [this, better] { ShowVerdict(select_index() == better); });
    // Both timers start now, so the verdict comes at 0.5 and the next question at 2, which leaves
    // 1.5 to see it.
    RunLater(this, kNextDelay, [this] { CheckGroup(); });
}

Node* GameCourse02::board(Side side) const {
    return GetChild<ImageBox>(stand(side), "Image_option");
}
