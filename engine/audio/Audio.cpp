/*
 * Plays one piece of music and many effects through SDL_mixer. The first sound opens the device
 * with OpenDevice; if that fails, is_silent_ keeps later sounds from trying again until Close
 * resets it. Device owns what the mixer uses: the music with its bytes, and the decoded effects by
 * path and pitch. Opening and closing run on a thread of their own with a time limit, so what they
 * use must belong to that thread or be shared with it.
 */
#include "engine/audio/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <chrono>
#include <future>
#include <map>
#include <thread>
#include <utility>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr char kTag[] = "audio";
constexpr int kRate = 44100, kBufferFrames = 1024;
constexpr int kChannels = 32;
constexpr std::chrono::seconds kPatience{2};    // with the sound server
constexpr float kLowest = 0.25f, kHighest = 4;  // pitch

// The stream reads from the string without copying it, so the bytes must outlive the stream.
SDL_RWops* Open(const std::string& bytes) {
    return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
}

// A sound server that hangs would take the game along. False: the work is left to its thread.
bool EndsInTime(std::function<void()> work) {
    std::packaged_task<void()> task([work = std::move(work)] {
        work();
        SDL_TLSCleanup();  // it frees what it keeps for a thread only at the end of its own ones
    });
    // The future of a packaged_task doesn't wait in its destructor, as one from std::async would,
    // so the function can return while the work still hangs.
    const std::future<void> end = task.get_future();
    std::thread(std::move(task)).detach();
    return end.wait_for(kPatience) == std::future_status::ready;
}

// Empty, or why there is no sound.
std::string OpenMixer() {
    // Shared, because the thread may still write to it after this function has given up and
    // returned.
    const auto problem = std::make_shared<std::string>();
    const bool answers = EndsInTime([problem] {
        // SDL keeps its error text per thread, so it has to be fetched in here.
        const bool opened = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
                            Mix_OpenAudio(kRate, MIX_DEFAULT_FORMAT, 2, kBufferFrames) == 0;
        *problem = opened ? "" : SDL_GetError();
    });
    return answers ? *problem : "it doesn't answer";
}

// The mixer knows no pitch, so the sound is made anew as if it had been recorded at another rate.
Mix_Chunk* WithPitch(const Mix_Chunk& sound, float pitch) {
    int rate = 0, channels = 0;
    uint16_t format = 0;
    Mix_QuerySpec(&rate, &format, &channels);
    const auto sides = static_cast<uint8_t>(channels);
    SDL_AudioCVT change;
    // At a rate of 44100 and a pitch of 2 the source counts as 88200, so half the samples remain:
    // half as long and an octave higher.
    if (SDL_BuildAudioCVT(&change, format, sides, static_cast<int>(rate * pitch), format, sides, rate) < 0)
        return nullptr;
    change.len = static_cast<int>(sound.alen);
    // The conversion works in place, so the buffer needs room for its largest stage, len_mult
    // times the input.
    change.buf = static_cast<uint8_t*>(SDL_malloc(size_t{sound.alen} * change.len_mult));
    std::copy_n(sound.abuf, sound.alen, change.buf);
    SDL_ConvertAudio(&change);
    Mix_Chunk* changed = Mix_QuickLoad_RAW(change.buf, change.len_cvt);
    changed->allocated = 1;  // the buffer goes with it
    return changed;
}

}  // namespace

struct Audio::Device {
    std::string music_bytes;  // read while it plays
    Mix_Music* music = nullptr;
    std::map<std::pair<std::string, float>, Mix_Chunk*> effects;  // by path and pitch; null for a broken file
    std::vector<uint32_t> plays;                                  // the latest play id of each channel

    Device() : plays(kChannels) { Mix_AllocateChannels(kChannels); }
    // Playback is halted before the music and the chunks it reads are freed, and the mixer closes
    // after that.
    ~Device() {
        DropMusic();
        Mix_HaltChannel(-1);
        for (const auto& [key, effect] : effects)
            Mix_FreeChunk(effect);
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    void DropMusic() {
        Mix_HaltMusic();
        Mix_FreeMusic(music);
        music = nullptr;
    }

    // A broken file keeps its null entry and isn't decoded again; a missing one gets no entry and
    // warns each time. Another pitch is made from the plain sound, so 1.5 leaves entries for 1 and
    // 1.5. The nested call may insert into the map, which leaves std::map iterators valid.
    Mix_Chunk* Effect(const std::string& file, float pitch) {
        const std::string path = Files::Get().FullPath(file);
        if (path.empty()) {
            Log::Write(LogLevel::kWarning, kTag, "missing: " + file);
            return nullptr;
        }
        const auto [effect, is_new] = effects.try_emplace({path, pitch}, nullptr);
        if (is_new && pitch != 1) {
            const Mix_Chunk* plain = Effect(file, 1);
            if (plain) effect->second = WithPitch(*plain, pitch);
        } else if (is_new) {
            const std::string bytes = Files::Get().ReadText(path);
            effect->second = Mix_LoadWAV_RW(Open(bytes), 1);
            if (!effect->second) Log::Write(LogLevel::kWarning, kTag, file + ": " + Mix_GetError());
        }
        return effect->second;
    }
};

Audio& Audio::Get() {
    static auto& audio = *new Audio;
    return audio;
}

Audio::Audio() = default;
Audio::~Audio() = default;

Audio::Device* Audio::OpenDevice() {
    if (device_ || is_silent_) return device_.get();
    const std::string problem = OpenMixer();
    if (problem.empty()) {
        device_ = std::make_unique<Device>();
    } else {
        is_silent_ = true;
        Log::Write(LogLevel::kWarning, kTag, "no device: " + problem);
    }
    return device_.get();
}

void Audio::PlayMusic(const std::string& file, bool loops) {
    if (observer_) observer_(file, loops, 0);
    Device* device = OpenDevice();
    if (!device) return;
    // The old music still reads from music_bytes, so it has to go before they are replaced.
    device->DropMusic();
    device->music_bytes = Files::Get().ReadText(file);
    device->music = Mix_LoadMUS_RW(Open(device->music_bytes), 1);
    if (!device->music || Mix_PlayMusic(device->music, loops ? -1 : 1) != 0)
        Log::Write(LogLevel::kWarning, kTag, file + ": " + Mix_GetError());
}

void Audio::StopMusic() {
    if (device_) device_->DropMusic();
}

void Audio::PauseMusic() {
    if (device_) Mix_PauseMusic();
}

void Audio::ResumeMusic() {
    if (device_) Mix_ResumeMusic();
}

bool Audio::music_playing() const {
    return device_ && device_->music && Mix_PlayingMusic() && !Mix_PausedMusic();
}

uint32_t Audio::PlayEffect(const std::string& file, bool loops, float pitch, float pan, float gain) {
    uint32_t play_id = 0;
    Device* device = OpenDevice();
    Mix_Chunk* effect = device ? device->Effect(file, std::clamp(pitch, kLowest, kHighest)) : nullptr;
    // Effects count the repeats, so 0 plays once, where music takes 1. With no free channel the
    // result is -1 and the play id stays 0.
    const int channel = effect ? Mix_PlayChannel(-1, effect, loops ? -1 : 0) : -1;
    if (channel >= 0) {
        play_id = device->plays[channel] = ++last_play_id_;
        Mix_Volume(channel, static_cast<int>(std::clamp(gain, 0.0f, 1.0f) * MIX_MAX_VOLUME));
        // A pan of 0.5 keeps the right side at 255 and lowers the left to 127.
        const auto side = [&](float sign) {
            return static_cast<uint8_t>(255 * std::clamp(1 + sign * pan, 0.0f, 1.0f));
        };
        Mix_SetPanning(channel, side(-1), side(1));
    }
    if (observer_) observer_(file, loops, play_id);
    return play_id;
}

void Audio::PreloadEffect(const std::string& file) {
    if (Device* device = OpenDevice()) device->Effect(file, 1);
}

void Audio::StopEffect(uint32_t play_id) {
    if (!device_ || play_id == 0) return;
    const auto& plays = device_->plays;
    // A channel that was used again holds a newer id, so an old id finds nothing and can't stop
    // the wrong sound.
    const auto play = std::find(plays.begin(), plays.end(), play_id);
    if (play != plays.end()) Mix_HaltChannel(static_cast<int>(play - plays.begin()));
}

void Audio::StopAllEffects() {
    if (device_) Mix_HaltChannel(-1);
}

void Audio::StopAll() {
    StopMusic();
    StopAllEffects();
}

void Audio::SetObserver(Observer observer) {
    observer_ = std::move(observer);
}

void Audio::Close() {
    // The thread owns the device from here on; if closing hangs, the caller goes on after the time
    // limit.
    if (Device* device = device_.release()) EndsInTime([device] { delete device; });
    is_silent_ = false;
}

}  // namespace engine
