#include "Implementary/Data/Static/AudioTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

std::string Audio::GetFullFilePath() const {
    return "sound/android/" + file_ + ".ogg";
}

AudioTbl* AudioTbl::SharedAudioTbl() {
    static AudioTbl table;
    return &table;
}

bool AudioTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", audios_,
                    {
                        Key("Name", &Audio::set_name),
                        Key("File", &Audio::set_file),
                        Key("PlayType", &Audio::set_play_type),
                        Key("Loop", &Audio::set_is_loop),
                    });
}
