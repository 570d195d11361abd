#pragma once

class GameMenu;

// The forced tutorials of the dress menu. Each does nothing unless it is the player's present one.
namespace MenuTutor {

void StartOwnDress(GameMenu& menu);
void StartFirstCustomer(GameMenu& menu);
void StartFirstLevel(GameMenu& menu);

}  // namespace MenuTutor
