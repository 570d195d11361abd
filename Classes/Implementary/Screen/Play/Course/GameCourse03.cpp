/*
 * Asks which of two trainers fits a description and lets both react to the answer. The question
 * comes from the current set; OnResult shows the verdict, starts the two reactions and goes on to
 * CheckGroup when the right trainer has finished hers.
 */
#include "Implementary/Screen/Play/Course/GameCourse03.h"

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticCourse03Tbl.h"
#include "Implementary/GameObject/Role/GameTrainer.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 602;

const StaticCourse03* Questions() {
    const StaticCourse03* set = UserInfo::SharedUserInfo()->GetCourseGradeList()->cur_static_course03();
    return GAME_CHECK(set) ? set : nullptr;
}

}  // namespace

GameCourse03::GameCourse03(EViewId id) : TrainerCourse(id, kMusic) {}

int GameCourse03::group_size() const {
    const StaticCourse03* set = Questions();
    return set ? set->group_size() : 0;
}

TrainerCourse::Question GameCourse03::question() const {
    const StaticCourse03* set = Questions();
    if (!set) return {};
    const int index = cur_question_index();
    return {set->GetDescribe(index), {set->GetLeftCharacter(index), set->GetRightCharacter(index)}};
}

void GameCourse03::OnResult() {
    const StaticCourse03* set = Questions();
    if (!set) return CheckGroup();
    const int fitting = set->right_index(cur_question_index());
    // The result mark moves to the x of the picked stand before ShowVerdict, so it appears at the
    // player's choice.
    if (const Node* picked = stand(select_index()); picked && node_result())
        node_result()->SetPositionX(picked->position().x);
    ShowVerdict(select_index() == fitting);
    trainer(kLeft)->OnResult(fitting == kLeft, {});
    // Only this trainer gets CheckGroup as her callback; given to both, it would advance the
    // course twice.
    trainer(kRight)->OnResult(fitting == kRight, Bind(this, &GameCourse03::CheckGroup));
}
