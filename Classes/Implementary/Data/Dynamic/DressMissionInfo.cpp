/*
 * Binds a dress mission to its table row; an id without one fails the check.
 */
#include "Implementary/Data/Dynamic/DressMissionInfo.h"

#include "engine/base/Check.h"

bool DressMissionInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticDressMissionTbl::SharedStaticDressMissionTbl()->static_dress_mission(id)),
                      "static_dress_mission_ is null !");
}
