#pragma once
#include "Implementary/GameObject/RuntimeInfo.h"

class GameGuest;
class GamePlayer;
class ManagementCollection;

// Short ways to what the hub holds.

EGamePlayMode PlayMode();
ManagementCollection& Guests();
GameGuest* CurrentGuest();  // null while nobody is served
DressMissionCollection& Orders();
GamePlayer* RequiredPlayer();  // null is a failed check
