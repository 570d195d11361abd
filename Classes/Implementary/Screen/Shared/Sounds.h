#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

// The sounds that all screens share.
constexpr EAudioId kNoSound = -1;
constexpr EAudioId kSoundButton = 1;
constexpr EAudioId kSoundSwitch = 2;  // a choice among several
constexpr EAudioId kSoundPanelOpen = 3, kSoundPanelClose = 4;
