#pragma once

class CourseGradeInfo;

// A practice course as the pause panel and the pass panel drive it. Every course view is one.
class Course {
public:
    virtual ~Course() = default;

    virtual void RefreshCourse() {}   // shows the present question
    virtual void ResetCountTime() {}  // the countdown starts from the full time
    virtual void CheckGroup() {}      // after an answer: on to the next question
    virtual void Pause() {}           // hides the question, so that nobody ponders for free
    virtual void Resume() {}
    virtual void Replay() {}          // a new run on the same screen
    virtual void CheckNextGroup() {}  // draws a new set of questions
};

// Of the hub's current course. Null, and a failed check, while none runs.
Course* CurrentCourse();
CourseGradeInfo* CurrentGrade();

// Back to the screen from which the course was begun. No course is current afterwards.
enum class CourseEnd { kFinished, kGivenUp };
void LeaveCourse(CourseEnd end);
