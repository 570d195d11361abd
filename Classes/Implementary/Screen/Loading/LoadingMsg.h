#pragma once

class LoadRes;

// One thing for the loading screen to do.
struct LoadingMsg {
    const LoadRes* res;
    bool load;  // false: drop it
};
