#pragma once
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

// Runs the work in a process that is then killed on the spot: nothing is tidied up. Gives what the work gave;
// false when it died before.
template <class Work>
bool RunInDeadProcess(Work work) {
    int answer[2];
    if (pipe(answer) != 0) return false;
    const pid_t child = fork();
    if (child == 0) {
        const char ok = work() ? 1 : 0;
        if (write(answer[1], &ok, 1) == 1) kill(getpid(), SIGKILL);
        _exit(1);
    }
    close(answer[1]);
    char ok = 0;
    const bool answered = read(answer[0], &ok, 1) == 1;
    close(answer[0]);
    waitpid(child, nullptr, 0);
    return answered && ok;
}

// From here on no file of this process grows beyond the size: as if the disk were full.
inline void FillDisk(rlim_t bytes) {
    std::signal(SIGXFSZ, SIG_IGN);
    const rlimit limit{bytes, bytes};
    setrlimit(RLIMIT_FSIZE, &limit);
}
