#pragma once
#include "engine/base/Ref.h"
#include "Implementary/Data/Static/StaticTypes.h"

class Audio;

// Sounds by their row of the audio table; the switches are kept in the stored records. -1, a missing row, the
// file "null" and a row of the other kind play nothing.
class GameAudioManager : public engine::Ref {
public:
    static GameAudioManager* SharedGameAudioManager();
    static void PrugeGameAudioManager();

    bool IsMusicOn() const;
    // Switched on with nothing playing, the present screen's music starts. Without save the switch is as it
    // was after the next launch.
    void SetMusicOn(bool on, bool save);
    bool IsEffectOn() const;
    void SetEffectOn(bool on);

    void PlayMusic(EAudioId id);
    void StopMusic();

    void PreloadEffects();  // one a frame from now on: decoding one takes longer than a touch may
    void PlayEffect(EAudioId id, bool remember = false);  // only a remembered play can be stopped
    void PlayEffectAutoSaveLoop(EAudioId id);             // remembered when the row loops
    void StopEffect(EAudioId id);
    void StopLoopEffect(EAudioId id);
    bool IsEffectLoop(EAudioId id) const;
    void StopAllEffect();
    void StopAll();

private:
    void ReadSwitches();
    void PlayMusicOfScreen();
};
