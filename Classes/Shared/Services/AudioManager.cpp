/*
 * Plays music and effects by file through the engine's audio, subject to one switch for each kind.
 * The music file is noted even while music is off, which lets a later request tell the same piece
 * from a new one. Effects played with remember are kept by play id, so that they can be stopped by
 * file name.
 */
#include "Shared/Services/AudioManager.h"

#include "engine/audio/Audio.h"
#include "Shared/Services/Singleton.h"

AudioManager* AudioManager::SharedAudioManager() {
    return Singleton<AudioManager>::Shared();
}

void AudioManager::PurgeAudioManager() {
    Singleton<AudioManager>::Purge();
}

void AudioManager::SetMusicOn(bool on) {
    music_on_ = on;
    // With no file noted there is nothing worth resuming, so switching off stops the music for
    // good instead of pausing it.
    if (music_file_.empty()) {
        if (!on) StopMusic();
    } else if (on) {
        engine::Audio::Get().ResumeMusic();
    } else {
        engine::Audio::Get().PauseMusic();
    }
}

void AudioManager::SetEffectOn(bool on) {
    effect_on_ = on;
    // StopEffect does nothing while effects are off, so running loops have to be ended here.
    if (!on) StopAllEffect();
}

bool AudioManager::IsMusicPlaying() const {
    return engine::Audio::Get().music_playing();
}

// With music off and "a" paused, asking for "a" leaves it ready to resume, while asking for "b"
// stops it. With music on, the same file starts over.
void AudioManager::PlayMusic(const std::string& file, bool loop) {
    if (file.empty()) return;
    // While music is off, the paused one must not come back in place of a new one.
    if (music_on_ || file != music_file_) engine::Audio::Get().StopMusic();
    if (music_on_) engine::Audio::Get().PlayMusic(file, loop);
    music_file_ = file;
}

void AudioManager::StopMusic() {
    engine::Audio::Get().StopMusic();
    music_file_.clear();
}

void AudioManager::PreloadEffect(const std::string& file) {
    if (effect_on_) engine::Audio::Get().PreloadEffect(file);
}

void AudioManager::PlayEffect(const std::string& file, bool loop, bool remember) {
    if (!effect_on_) return;
    const uint32_t play_id = engine::Audio::Get().PlayEffect(file, loop);
    // Keyed by play id, so overlapping plays of one file each get an entry. An entry outlives its
    // sound until a stop removes it.
    if (remember) remembered_[play_id] = {play_id, file};
}

void AudioManager::StopEffect(const std::string& file) {
    if (!effect_on_ || file.empty()) return;
    std::erase_if(remembered_, [&file](const auto& entry) {
        if (entry.second.file != file) return false;
        engine::Audio::Get().StopEffect(entry.second.play_id);
        return true;
    });
}

void AudioManager::StopAllEffect() {
    engine::Audio::Get().StopAllEffects();
    remembered_.clear();
}

void AudioManager::PauseAll() {
    engine::Audio::Get().PauseMusic();
}

void AudioManager::ResumeAll() {
    engine::Audio::Get().ResumeMusic();
}
