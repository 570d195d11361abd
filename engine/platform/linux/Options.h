#pragma once
#include <string>

#include "engine/base/Geometry.h"

namespace engine {

// What the command line asks for.
struct Options {
    std::string package = "package";  // folder of the game's content
    std::string data;                 // folder for saved games; empty: the user's own
    std::string language;             // two letters; empty: the system's
    std::string walk;                 // the game plays itself and puts pictures here; empty: it doesn't
    std::string save;                 // a ready-made save of the package to start from; empty: none
    bool headless = false, debug = false, help = false;
    Size frame{540, 810};  // pixels

    // False, with an explanation on the screen, when the game can't start with them.
    bool Read(int count, char** arguments);
    static void PrintHelp();
};

}  // namespace engine
