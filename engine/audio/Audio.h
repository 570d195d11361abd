#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace engine {

// Music and effects. A missing file or device is silent and breaks nothing.
class Audio {
public:
    static Audio& Get();

    void PlayMusic(const std::string& file, bool loops);  // replaces what plays
    void StopMusic();
    void PauseMusic();
    void ResumeMusic();          // nothing loaded: nothing changes
    bool music_playing() const;  // paused music is not playing

    // Gives a play id that is never used again, 0 for none. A pitch of 2 is twice as fast, an octave up.
    uint32_t PlayEffect(const std::string& file, bool loops = false, float pitch = 1, float pan = 0,
                        float gain = 1);
    void PreloadEffect(const std::string& file);  // else its first play waits for the decoder
    void StopEffect(uint32_t play_id);            // unknown or ended: nothing
    void StopAllEffects();
    void StopAll();

    // Hears every play: path, loop and id, which is 0 for music.
    using Observer = std::function<void(const std::string& file, bool loops, uint32_t play_id)>;
    void SetObserver(Observer observer);

    void Close();  // the device; before the process ends

private:
    struct Device;

    Audio();
    ~Audio();
    Device* OpenDevice();  // at the first sound; null without one

    std::unique_ptr<Device> device_;
    bool is_silent_ = false;  // there is no device: don't ask again
    uint32_t last_play_id_ = 0;
    Observer observer_;
};

}  // namespace engine
