/*
 * Runs a question in which the player chooses between two dressed trainers. RefreshCourse dresses
 * both and clears the last choice; a touch goes through OnRoleTouch to Select, and the button
 * through Confirm to OnCheck. When the right trainer's check reports back, OnResult lets the
 * derived course give its verdict. The chosen side and the visibility of the touch panel decide
 * which input counts.
 */
#include "Implementary/Screen/Play/Course/TrainerCourse.h"

#include "engine/base/Random.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "Implementary/GameObject/Role/GameTrainer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundPick = 604;
constexpr EStringId kTextSure = 279;

}  // namespace

void TrainerCourse::InitView(Node* root) {
    GameCourseBase::InitView(root);
    text_tips_ = GetChild<Text>(root, "Text_tips");
    text_describe_ = GetChild<Text>(root, "Text_describe");
    // The stands must be found before the trainers are set up at the end, as each trainer is given
    // its own.
    stands_ = {GetChild<Node>(root, "Node_role1"), GetChild<Node>(root, "Node_role2")};
    btn_sure_ = GetChild<Button>(root, "Button_sure");
    node_result_ = GetChild<Node>(root, "Node_result");
    img_right_ = GetChild<Node>(node_result_, "Image_right");
    img_wrong_ = GetChild<Node>(node_result_, "Image_wrong");
    layout_touch_ = GetChild<Panel>(root, "Panel_touch");
    trainer(kLeft)->InitLeftTrainer(stands_[kLeft]);
    trainer(kRight)->InitRightTrainer(stands_[kRight]);
}

void TrainerCourse::RefreshData() {
    GameCourseBase::RefreshData();
    SetText(btn_sure_, "Text_words", kTextSure);
}

void TrainerCourse::Open() {
    Common::SharedAudio()->PlayMusic(music_);
    if (layout_touch_)
        layout_touch_->SetTouchListener([this](Widget& panel, TouchPhase phase) {
            // The choice is made as the finger goes down, at the point where the touch began.
            if (phase == TouchPhase::kBegan) OnRoleTouch(panel.touch_start());
        });
    AddTouchListenerNormal(
        btn_sure_, [this] { Confirm(); }, false, kSoundButton, 0);
}

void TrainerCourse::Dispose() {
    for (const Side side : kSides)
        if (GameTrainer* role = trainer(side)) role->Clear();  // at the game's end the cast is gone first
    // Comes after the trainers are cleared, since textures they still held would count as used and
    // stay.
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
}

void TrainerCourse::RefreshCourse() {
    // Asked once, so that the text and both characters come from the same question.
    const Question asked = question();
    SetText(text_describe_, asked.text);
    SetText(text_tips_, CounterText());
    for (const Side side : kSides) {
        trainer(side)->UpdateRoleCharacter(asked.characters[side]);
        trainer(side)->OnInitiation();
    }
    // Select ignores the side that is already chosen: with kLeft left over from the last question,
    // the first tap on the left trainer would do nothing.
    select_index_ = kNobody;
    hide_btn_sure();
    hide_node_result();
    SetShown(img_right_, false);
    SetShown(img_wrong_, false);
    show_layout_touch();
}

// EndAnswer is the counterpart of BeginAnswer in Confirm.
void TrainerCourse::CheckGroup() {
    GameCourseBase::CheckGroup();
    EndAnswer();
}

void TrainerCourse::Pause() {
    hide_node_role1();
    hide_node_role2();
    hide_text_tips();
    hide_text_describe();
    hide_btn_sure();
    hide_node_result();
}

void TrainerCourse::Resume() {
    show_node_role1();
    show_node_role2();
    show_text_tips();
    show_text_describe();
    if (select_index_ != kNobody) show_btn_sure();
    // Pause hides only the parent node, so the two images still tell whether a verdict was on
    // show.
    if (IsShown(img_right_) || IsShown(img_wrong_)) show_node_result();
}

// Looked up on every call and not stored, as the cast can be gone before this view is.
GameTrainer* TrainerCourse::trainer(Side side) {
    RoleCollection* cast = RuntimeInfo::SharedRoleCollection();
    return side == kLeft ? cast->game_trainer_left() : cast->game_trainer_right();
}

void TrainerCourse::ShowVerdict(bool right) {
    hide_btn_sure();
    show_node_result();
    SetShown(img_right_, right);
    SetShown(img_wrong_, !right);
    Judge(right);
}

void TrainerCourse::OnRoleTouch(Vec2 world) {
    // Between the pass panel and the replay the panel lies bare, but nobody stands there.
    if (!is_show_layout_touch() || IsTimeOut()) return;
    // The left trainer is asked first and wins where the two overlap.
    for (const Side side : kSides)
        if (trainer(side)->OnTouch(world)) return Select(side);
}

void TrainerCourse::Select(Side side) {
    // A second tap on the chosen trainer neither repeats the reaction nor the sound.
    if (select_index_ == side) return;
    select_index_ = side;
    show_btn_sure();
    const Side other = side == kLeft ? kRight : kLeft;
    // The flag tells the trainer whether it is the left one: Select(kRight) calls OnSelect(false)
    // on the right one and OnUnselect(true) on the left one.
    trainer(side)->OnSelect(side == kLeft);
    trainer(other)->OnUnselect(other == kLeft);
    PlaySound(kSoundPick);
}

void TrainerCourse::Confirm() {
    // The order matters: without a choice BeginAnswer isn't reached, so no answer is opened that
    // nothing would end.
    if (select_index_ != kNobody && BeginAnswer()) OnCheck();
}

void TrainerCourse::OnCheck() {
    hide_btn_sure();
    hide_node_result();
    // From here the choice is fixed: OnRoleTouch ignores touches until RefreshCourse shows the
    // panel again.
    hide_layout_touch();
    // The two trainers get opposite values: a draw of 1 gives the left one true and the right one
    // false.
    const bool first_pose = Random::Between(0, 1) == 1;
    trainer(kLeft)->OnCheck(first_pose, {});
    // Only the right trainer carries the callback, so one check leads to OnResult once and not
    // twice.
    trainer(kRight)->OnCheck(!first_pose, Bind(this, &TrainerCourse::OnResult));
    PlaySound(kSoundPick);
}
