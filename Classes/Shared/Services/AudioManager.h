#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "engine/base/Ref.h"

// Sounds by file, as far as the switches allow.
class AudioManager : public engine::Ref {
public:
    struct AudioSaveInfo {
        uint32_t play_id;
        std::string file;
    };

    static AudioManager* SharedAudioManager();
    static void PurgeAudioManager();

    bool IsMusicOn() const { return music_on_; }
    void SetMusicOn(bool on);  // the music waits meanwhile
    bool IsEffectOn() const { return effect_on_; }
    void SetEffectOn(bool on);

    bool IsMusicPlaying() const;
    void PlayMusic(const std::string& file, bool loop);
    void StopMusic();

    void PreloadEffect(const std::string& file);
    void PlayEffect(const std::string& file, bool loop, bool remember);
    void StopEffect(const std::string& file);  // every remembered play of it
    void StopAllEffect();
    bool has_remembered_effect() const { return !remembered_.empty(); }  // that nobody has stopped

    void PauseAll();  // the music alone
    void ResumeAll();

private:
    bool music_on_ = true, effect_on_ = true;
    std::map<uint32_t, AudioSaveInfo> remembered_;
    std::string music_file_;  // last asked for, also while music is off
};
