#pragma once
#include "Implementary/Screen/Play/Course/TrainerCourse.h"

// Course 3: who fits the description? After the answer she cheers and the other sulks.
class GameCourse03 : public TrainerCourse {
public:
    explicit GameCourse03(EViewId id);

private:
    int group_size() const override;
    Question question() const override;
    void OnResult() override;
};
