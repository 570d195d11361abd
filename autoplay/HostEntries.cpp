/*
 * Lets a host program choose the save and run the walk through C calls, with the findings on
 * stderr.
 */
#include <cstdio>

#include "autoplay/GameWalk.h"
#include "autoplay/ReadyMadeSave.h"

// For the program, which has launched the game.

extern "C" bool UseSave(const char* name) {
    // An empty name picks the walk's own save. The name must not be null, as its first character
    // is read.
    return UseReadyMadeSave(*name ? name : GameWalk::kSave);
}

// Gives the process's exit code.
extern "C" int WalkGame(const char* picture_folder) {
    ScriptedPlayer player(picture_folder, 1.0f / 30);
    GameWalk walk(player);
    walk.Run();
    for (const std::string& problem : walk.problems())
        std::fprintf(stderr, "walk: %s\n", problem.c_str());
    for (const auto& [text, picture] : walk.cut_texts())
        std::fprintf(stderr, "walk: in %s %s\n", picture.c_str(), text.c_str());
    // One cut text is enough for a 1.
    return walk.problems().empty() && walk.cut_texts().empty() ? 0 : 1;
}
