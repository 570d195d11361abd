#pragma once
#include <map>
#include <span>
#include <string>
#include <vector>

#include "autoplay/ScriptedPlayer.h"

// Opens every screen and every panel, takes a picture of each and leaves it again.
class GameWalk {
public:
    static constexpr char kSave[] = "walk";  // the ready-made save that has something to show everywhere

    // It finds the player on its screen, and ends on one that the back key leaves.
    struct Visit {
        const char* name;
        EGameScreenID screen;
        void (*run)(GameWalk& walk);
    };
    static std::span<const Visit> visits();

    explicit GameWalk(ScriptedPlayer& player) : player_(player) {}

    void Run();  // all visits, and back to the home page
    void Run(const Visit& visit);
    const std::vector<std::string>& problems() const { return problems_; }  // what did not open or close
    // What the screen or its place cuts, and the first picture that shows it.
    const std::map<std::string, std::string>& cut_texts() const { return cut_texts_; }

    // For the visits. Both give ok back, and note a problem when it is false.
    ScriptedPlayer& player() const { return player_; }
    bool Expect(bool ok, const std::string& what);
    bool Look(bool ok, const std::string& picture, float settle_seconds = 1.5f);

private:
    ScriptedPlayer& player_;
    std::vector<std::string> problems_;
    std::map<std::string, std::string> cut_texts_;
};
