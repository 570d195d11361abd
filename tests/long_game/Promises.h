#pragma once
#include <set>
#include <string>

class Career;

// What the game has told the player, held against what came of it.
class Promises {
public:
    void Check(const Career& career);  // prints each broken promise once
    bool are_kept() const { return broken_.empty(); }

private:
    std::set<std::string> broken_;
};
