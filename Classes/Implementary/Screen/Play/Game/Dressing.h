#pragma once
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenTypes.h"

class GameDressMission;
class GameGuest;
class GamePlayer;
class LevelInfo;
class StaticDressMission;

// The dressing that is under way, as the views of the play screen ask for it. Where one of them answers null,
// a check has failed.
namespace Dressing {

EGamePlayMode mode();
bool has_order();  // by the mode: a customer or a level is being dressed
EScreenAppointStateType appointment();

GameDressMission* order();
GameGuest* guest();
GamePlayer* player();
LevelInfo* level();
const StaticDressMission& row_of(const GameDressMission& order);

}  // namespace Dressing
