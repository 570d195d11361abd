#include "Implementary/GameObject/Role/GamePlayer.h"

#include "Implementary/GameObject/Role/Player/PlayerTips.h"
#include "Implementary/GameObject/Role/Player/PlayerTravel.h"

GamePlayer* GamePlayer::Create() {
    return engine::MakeAutoreleased<GamePlayer>();
}

GamePlayer::GamePlayer()
    : tips_(std::make_unique<PlayerTips>()), travel_(std::make_unique<PlayerTravel>(*this)) {}

GamePlayer::~GamePlayer() = default;
