#pragma once
#include "Implementary/Screen/Play/Course/Course.h"
#include "Implementary/Screen/Play/GameView.h"

// A course of questions against the clock. They come in sets: one that is answered all right scores, a wrong
// answer costs time and ends its set.
class GameCourseBase : public GameView, public Course {
public:
    using GameView::GameView;
    void InitView(engine::Node* root) override;
    void RefreshData() override;

    void ResetCountTime() override;
    void CheckGroup() override;
    void Replay() override;
    void CheckNextGroup() override;

    int cur_question_index() const { return cur_question_index_; }  // in its set
    bool is_answering() const { return is_answering_; }

protected:
    // From an answer until the next question stands, the clock rests and nothing else can be touched. False
    // when it is too late for an answer.
    bool BeginAnswer();
    void Judge(bool right);  // the sound, and the penalty
    void EndAnswer();
    bool IsTimeOut() const;

    virtual int group_size() const = 0;  // of the present set
    std::string CounterText() const;

private:
    void CheckAddScore();
    void CheckReduceTime();
    void StartRun();

    int cur_question_index_ = 0;
    bool is_all_right_ = true;
    bool is_answering_ = false;
};
