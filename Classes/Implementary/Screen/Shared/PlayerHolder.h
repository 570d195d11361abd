#pragma once
#include "Implementary/GameObject/Role/GamePlayer.h"

// For the screens that show the player on a node of their layout.

// Carries her skeleton over from the last screen, or builds one, in the size of that screen, in her saved
// outfit and without her hint bubble. The caller starts her idle loop. Null, after a failed check, without a
// player.
GamePlayer* HoldPlayer(engine::Node* holder, EPlayerModeType mode);
// Takes her off her holder and keeps her for the next screen.
void ReleasePlayer();
