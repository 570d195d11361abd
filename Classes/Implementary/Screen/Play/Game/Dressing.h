#pragma once
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/Screen/ScreenTypes.h"

class GameDressMission;
class LevelInfo;
class StaticDressMission;

// The dressing that is under way, as the views of the play screen ask for it. Where one of them answers null,
// a check has failed.
namespace Dressing {

bool has_order();  // by the mode: a customer or a level is being dressed
EScreenAppointStateType appointment();

GameDressMission* order();
GameGuest* guest();
LevelInfo* level();
const StaticDressMission& row_of(const GameDressMission& order);

}  // namespace Dressing
