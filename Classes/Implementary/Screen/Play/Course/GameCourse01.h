#pragma once
#include <array>

#include "engine/ui/Text.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/Course/GameCourseBase.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

// Course 1: which of four garments fits the description?
class GameCourse01 : public GameCourseBase {
public:
    using GameCourseBase::GameCourseBase;
    void InitView(engine::Node* root) override;
    void Open() override;

    void RefreshCourse() override;
    void CheckGroup() override;  // the board slides out, and comes back with the next question
    void Pause() override;
    void Resume() override;

    void show_img_board_bg() { board_.SetVisible(true); }
    void hide_img_board_bg() { board_.SetVisible(false); }
    void show_text_tips() { SetShown(text_tips_, true); }
    void hide_text_tips() { SetShown(text_tips_, false); }
    void show_text_describe() { SetShown(text_describe_, true); }
    void hide_text_describe() { SetShown(text_describe_, false); }

private:
    int group_size() const override;
    void Answer(int choice);

    engine::Text* text_tips_ = nullptr;  // owned by the layout, as the description and the cards are
    GameObject board_;
    engine::Text* text_describe_ = nullptr;
    std::array<engine::Widget*, 4> cards_{};
};
