/*
 * Plays music and effects by their id in the audio table. An id first goes through Playable, which
 * gives a row only if it suits the kind of sound asked for; the row's path and loop flag then go
 * to AudioManager, which does the playing. The switches take effect in AudioManager and are stored
 * in the records, from which they are read back when the service is created. Switching music on in
 * silence picks the piece by the current screen.
 */
#include "Shared/Services/GameAudioManager.h"

#include <set>

#include "engine/scene/Scheduler.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/AudioManager.h"
#include "Shared/Services/Singleton.h"

namespace {

constexpr EAudioId kNoMusic = -1, kFreeDressingMusic = 402;
constexpr char kPreloading[] = "preloading";

struct ScreenMusic {
    EGameScreenID screen;
    EAudioId music;
};
constexpr ScreenMusic kScreenMusic[] = {
    {kScreenHomePage, 100}, {kScreenTown, 400},     {kScreenTessaray, 300}, {kScreenPlay, 500},
    {kScreenCourse01, 600}, {kScreenCourse02, 601}, {kScreenCourse03, 602}, {kScreenCourse04, 603},
};

EAudioId MusicOf(EGameScreenID screen) {
    // This has to come before the table, whose row for the play screen would otherwise answer 500
    // in free mode too.
    if (screen == kScreenPlay && RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() == kPlayFreedom)
        return kFreeDressingMusic;
    for (const ScreenMusic& row : kScreenMusic)
        if (row.screen == screen) return row.music;
    // Playable turns this into no row, so PlayMusic returns without effect and does not stop what
    // is already playing.
    return kNoMusic;
}

// The row, when it can be played that way.
const Audio* Playable(EAudioId id, EAudioPlayType type) {
    const Audio* row = id == -1 ? nullptr : AudioTbl::SharedAudioTbl()->audio(id);
    return row && row->file() != "null" && row->play_type() == type ? row : nullptr;
}

AudioManager* Sounds() {
    return AudioManager::SharedAudioManager();
}

GameRecordManager* Records() {
    return GameRecordManager::SharedGameRecordManager();
}

}  // namespace

// Reading the switches may play music, which asks for this very service: it has to be there by then.
GameAudioManager* GameAudioManager::SharedGameAudioManager() {
    // Asked before Shared, which creates the service. A nested call made during ReadSwitches then
    // finds the service in place and does not read the switches a second time.
    const bool is_new = !Singleton<GameAudioManager>::Existing();
    GameAudioManager* audio = Singleton<GameAudioManager>::Shared();
    if (is_new) audio->ReadSwitches();
    return audio;
}

void GameAudioManager::PrugeGameAudioManager() {
    Singleton<GameAudioManager>::Purge();
    AudioManager::PurgeAudioManager();
}

void GameAudioManager::ReadSwitches() {
    // Both setters also save, so the values just read are written straight back.
    SetMusicOn(Records()->GetRecord(kRecordMusicOn, true), true);
    SetEffectOn(Records()->GetRecord(kRecordEffectOn, true));
}

bool GameAudioManager::IsMusicOn() const {
    return Sounds()->IsMusicOn();
}

void GameAudioManager::SetMusicOn(bool on, bool save) {
    // The switch is set first for two reasons: paused music gets its chance to resume before the
    // silence test below, and PlayMusic would only note the file while music is off.
    Sounds()->SetMusicOn(on);
    if (save) Records()->SetRecord(kRecordMusicOn, on);
    if (on && !Sounds()->IsMusicPlaying()) PlayMusicOfScreen();
}

void GameAudioManager::PlayMusicOfScreen() {
    PlayMusic(MusicOf(ScreenManager::SharedSceneManager()->current_scene_id()));
}

bool GameAudioManager::IsEffectOn() const {
    return Sounds()->IsEffectOn();
}

void GameAudioManager::SetEffectOn(bool on) {
    Sounds()->SetEffectOn(on);
    Records()->SetRecord(kRecordEffectOn, on);
}

void GameAudioManager::PlayMusic(EAudioId id) {
    if (const Audio* row = Playable(id, kAudioMusic))
        Sounds()->PlayMusic(row->GetFullFilePath(), row->is_loop());
}

void GameAudioManager::StopMusic() {
    Sounds()->StopMusic();
}

void GameAudioManager::PreloadEffects() {
    // A set, because several rows may share a file and each needs loading only once.
    std::set<std::string> files;
    for (const auto& entry : AudioTbl::SharedAudioTbl()->audios())
        if (const Audio* row = Playable(entry.first, kAudioEffect)) files.insert(row->GetFullFilePath());
    // The callback owns the set and takes one file out on each run. With three files, three runs
    // load and the fourth finds the set empty and unschedules itself.
    engine::Scheduler::Get().Schedule(this, kPreloading, [this, files = std::move(files)](float) mutable {
        if (files.empty()) return engine::Scheduler::Get().Unschedule(this, kPreloading);
        // The file leaves the set even if AudioManager skips it because effects are off, so this
        // pass does not come back to it.
        Sounds()->PreloadEffect(files.extract(files.begin()).value());
    });
}

void GameAudioManager::PlayEffect(EAudioId id, bool remember) {
    if (const Audio* row = Playable(id, kAudioEffect))
        Sounds()->PlayEffect(row->GetFullFilePath(), row->is_loop(), remember);
}

void GameAudioManager::PlayEffectAutoSaveLoop(EAudioId id) {
    // A loop does not end by itself, so its play is remembered for StopEffect to find; a sound
    // that plays once runs out without help.
    PlayEffect(id, IsEffectLoop(id));
}

void GameAudioManager::StopEffect(EAudioId id) {
    if (const Audio* row = Playable(id, kAudioEffect)) Sounds()->StopEffect(row->GetFullFilePath());
}

void GameAudioManager::StopLoopEffect(EAudioId id) {
    if (IsEffectLoop(id)) StopEffect(id);
}

bool GameAudioManager::IsEffectLoop(EAudioId id) const {
    const Audio* row = Playable(id, kAudioEffect);
    return row && row->is_loop();
}

void GameAudioManager::StopAllEffect() {
    Sounds()->StopAllEffect();
}

void GameAudioManager::StopAll() {
    StopMusic();
    StopAllEffect();
}
