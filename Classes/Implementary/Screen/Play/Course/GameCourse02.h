#pragma once
#include "Implementary/Screen/Play/Course/TrainerCourse.h"

// Course 2: who is dressed better? After the answer the two garments show their stars.
class GameCourse02 : public TrainerCourse {
public:
    explicit GameCourse02(EViewId id);
    void RefreshCourse() override;

private:
    int group_size() const override;
    Question question() const override;
    void OnResult() override;
    void ShowGrades(int left_stars, int right_stars);
    engine::Node* board(Side side) const;
};
