#pragma once
#include <string>
#include <vector>

#include "tests/support/ScriptedPlayer.h"

// Opens every screen and every dialog that stands, takes a picture of each and leaves it again.
class GameWalk {
public:
    explicit GameWalk(ScriptedPlayer& player) : player_(player) {}

    void Run();  // from the launch or the home page, and back to the home page
    const std::vector<std::string>& problems() const { return problems_; }  // what did not open or close

private:
    struct Dialog;
    static const std::vector<Dialog> kDialogs;

    void WatchStart();
    void VisitDialogs(EGameScreenID screen);
    void VisitStories();
    bool Expect(bool ok, const std::string& what);

    ScriptedPlayer& player_;
    std::vector<std::string> problems_;
};
