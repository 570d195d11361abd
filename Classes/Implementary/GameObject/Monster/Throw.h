#pragma once
#include <functional>

class GameMonster;
class GameProp;

// A part throws itself to above a prop; it takes no touches from then on. Arrived is skipped when the prop is
// gone.
void ThrowAt(GameMonster& part, GameProp& prop, std::function<void(GameProp&)> arrived);

// The prop hits it. One that carries its targets takes the part in; with any other it stays where it is.
void LandOn(GameMonster& part, GameProp& prop);
