#pragma once
#include "Implementary/Data/Static/StaticData.h"

class Audio : public engine::Ref {
public:
    static Audio* Create(int id = 0) { return CreateRow<Audio>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    const std::string& file() const { return file_; }  // "null" plays nothing
    EAudioPlayType play_type() const { return play_type_; }
    bool is_loop() const { return is_loop_; }

    std::string GetFullFilePath() const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_file(std::string file) { file_ = std::move(file); }
    void set_play_type(EAudioPlayType type) { play_type_ = type; }
    void set_is_loop(bool loop) { is_loop_ = loop; }

private:
    int id_ = 0;
    std::string name_;
    std::string file_;
    EAudioPlayType play_type_ = 0;
    bool is_loop_ = false;
};

class AudioTbl : public StaticData {
public:
    static AudioTbl* SharedAudioTbl();

    bool Load(const std::string& path);
    void Clear() { audios_.Clear(); }

    const Audio* audio(int id) const { return audios_.Find(id); }
    const RowMap<Audio>::ById& audios() const { return audios_.by_id(); }

private:
    RowMap<Audio> audios_;
};
