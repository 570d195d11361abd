#pragma once
#include <vector>

#include "autoplay/ScriptedPlayer.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GameWalk;

// The practice courses. Each step is false when it gets stuck.

bool StartCourse(ScriptedPlayer& player, ECourseGradeType course);  // from a screen with the heads-up display

// Of the timed course on the screen.
bool GiveAnswer(ScriptedPlayer& player, bool right);
bool AnswerQuestion(ScriptedPlayer& player, bool right);  // and waits for the next one, or the end of the run
bool PauseCourse(ScriptedPlayer& player);                 // by the back key
bool ResumeCourse(ScriptedPlayer& player);
bool IsRunOver();
bool RunOutOfTime(ScriptedPlayer& player);  // until the pass panel takes touches

// From the pass panel.
bool ReplayCourse(ScriptedPlayer& player);
// From wherever she is in a course, until the screen before it is back.
bool QuitCourse(ScriptedPlayer& player);

bool OpenPage(ScriptedPlayer& player, int index);  // in the menu
bool PickColour(ScriptedPlayer& player, int index);
std::vector<engine::Vec2> AreasOfPage();              // a point well inside each, in the world
bool ColourAreas(ScriptedPlayer& player, int count);  // that are still blank
bool FinishPage(ScriptedPlayer& player);

void VisitCourses(GameWalk& walk);
void VisitColouring(GameWalk& walk);
