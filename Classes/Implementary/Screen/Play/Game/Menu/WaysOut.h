#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Ref;
}

// Where a dressing goes when its menu is done with it.
namespace WaysOut {

// Curtain and pose; then the outfit is the player's own, and she goes back to her shop.
void KeepOwnOutfit(engine::Ref* owner);
void HandInOrder();  // to the customer, or to the level's jury

EStringId GiveUpQuestion();
void GiveUp();

// To the clothes shop, which shows a garment that the order names and sends the player back here.
void GoShopping();

}  // namespace WaysOut
