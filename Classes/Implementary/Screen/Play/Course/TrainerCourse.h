/*
 * Carries a choice between two trainers from the question to the verdict. A derived class supplies
 * the text and two character ids through question(), and gets its turn again in OnResult() when
 * the check is over. What is kept by side is indexed with Side, so stands, characters and kSides
 * have to agree on the order left, right.
 */
#pragma once
#include <array>
#include <string>

#include "engine/ui/Text.h"
#include "Implementary/Screen/Play/Course/GameCourseBase.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

class GameTrainer;

// A course whose questions are two dressed trainers: the player picks one and confirms. What is asked and how
// the result is shown is each course's own.
class TrainerCourse : public GameCourseBase {
public:
    // kNobody is -1 so that kLeft is 0 and kRight is 1 and both can serve as indices. Never index
    // with kNobody; trainer() takes whatever isn't kLeft for the right side.
    enum Side { kNobody = -1, kLeft, kRight };

    // The music is only stored here and starts in Open.
    TrainerCourse(EViewId id, EAudioId music) : GameCourseBase(id), music_(music) {}
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Dispose() override;

    void RefreshCourse() override;
    void CheckGroup() override;
    void Pause() override;
    void Resume() override;

    Side select_index() const { return select_index_; }
    static GameTrainer* trainer(Side side);

    void show_text_tips() { SetShown(text_tips_, true); }
    void hide_text_tips() { SetShown(text_tips_, false); }
    void show_text_describe() { SetShown(text_describe_, true); }
    void hide_text_describe() { SetShown(text_describe_, false); }
    void show_node_role1() { SetShown(stands_[kLeft], true); }
    void hide_node_role1() { SetShown(stands_[kLeft], false); }
    void show_node_role2() { SetShown(stands_[kRight], true); }
    void hide_node_role2() { SetShown(stands_[kRight], false); }
    void show_btn_sure() { SetShown(btn_sure_, true); }
    void hide_btn_sure() { SetShown(btn_sure_, false); }
    void show_node_result() { SetShown(node_result_, true); }
    void hide_node_result() { SetShown(node_result_, false); }
    void show_layout_touch() { SetShown(layout_touch_, true); }
    void hide_layout_touch() { SetShown(layout_touch_, false); }
    // Doubles as the sign that a choice can still be made: OnRoleTouch reads it, OnCheck clears it
    // and RefreshCourse sets it.
    bool is_show_layout_touch() const { return IsShown(layout_touch_); }

protected:
    // The order also settles which trainer is asked first about a touch.
    static constexpr Side kSides[] = {kLeft, kRight};

    struct Question {
        std::string text;
        std::array<int, 2> characters{};  // by side
    };
    // RefreshCourse asks for it once per question, so both ids must be known by then.
    virtual Question question() const = 0;
    virtual void OnResult() = 0;  // shows it, with ShowVerdict, and ends in CheckGroup

    void ShowVerdict(bool right);
    engine::Node* stand(Side side) const { return stands_[side]; }
    engine::Node* node_result() const { return node_result_; }

private:
    void OnRoleTouch(engine::Vec2 world);
    void Select(Side side);
    void Confirm();
    void OnCheck();

    EAudioId music_;
    engine::Text* text_tips_ = nullptr;  // owned by the layout, as all nodes here are
    engine::Text* text_describe_ = nullptr;
    std::array<engine::Node*, 2> stands_{};
    engine::Widget* btn_sure_ = nullptr;
    engine::Node* node_result_ = nullptr;
    engine::Node* img_right_ = nullptr;
    engine::Node* img_wrong_ = nullptr;
    engine::Widget* layout_touch_ = nullptr;
    // Stays set after Confirm until the next RefreshCourse, so OnResult can still read what was
    // chosen.
    Side select_index_ = kNobody;
};
