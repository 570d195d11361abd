#pragma once
#include <functional>

#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/ScreenTypes.h"

class GameObject;

// Steps that many views take, without the headers behind them.

void PlaySound(EAudioId sound);
bool IsTutorPassed(ETutorId tutor);

// The next screen is asked for. Buttons of the old one may still answer, but the play mode is no longer
// theirs.
bool IsScreenLeft();

// The lock of the running screen, which takes every touch and the back key.
void LockScreen();
void UnlockScreen();

// The heads-up display's buttons; its absence is a failed check, as is the store's.
void LockHud();
void UnlockHud();
void OpenStore();

// The message box says that the disk has refused a picture. The courses' screens have no box.
constexpr EStringId kTextNotSaved = 9;
void TellNotSaved(std::function<void()> closed = nullptr);

// Ends the game's mode and loads the screen, with no appointment.
void LeaveTo(EGameScreenID screen);

// Puts a control so much above its first place while a banner ad can show, and back when none can.
void BannerShift(GameObject& control, float lift);
