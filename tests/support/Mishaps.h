#pragma once
#include <linux/capability.h>
#include <sys/resource.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <string>

#include "engine/graphics/Renderer.h"
#include "engine/platform/Window.h"

// What a phone may do to a game that runs.

// While it lives no file of this process grows beyond a few bytes.
class FullDisk {
public:
    FullDisk() {
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &before_);
        const rlimit limit{16, before_.rlim_max};
        setrlimit(RLIMIT_FSIZE, &limit);
    }
    FullDisk(const FullDisk&) = delete;
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before_); }

private:
    rlimit before_{};
};

// While it lives no file can be made in the folder, not even by the administrator.
class ReadOnlyFolder {
public:
    explicit ReadOnlyFolder(std::string path) : path_(std::move(path)) { SetWritable(false); }
    ReadOnlyFolder(const ReadOnlyFolder&) = delete;
    ~ReadOnlyFolder() { SetWritable(true); }

private:
    void SetWritable(bool writable) const {
        using std::filesystem::perms;
        std::filesystem::permissions(path_,
                                     writable ? perms::owner_all : perms::owner_read | perms::owner_exec);
        __user_cap_header_struct thread{_LINUX_CAPABILITY_VERSION_3, 0};
        __user_cap_data_struct rights[_LINUX_CAPABILITY_U32S_3]{};
        syscall(SYS_capget, &thread, rights);
        rights[0].effective = rights[0].permitted & ~(writable ? 0u : 1u << CAP_DAC_OVERRIDE);
        syscall(SYS_capset, &thread, rights);
    }

    std::string path_;
};

// Nearly all the time of a long game goes into decoding pictures, which waits while there is no context. The
// next stage gets a new one.
inline void PlayBlind() {
    engine::Renderer::Get().LoseContext();
}

// The context goes with its window, and the driver forgets every texture and program.
inline bool RenewGraphicsContext() {
    const engine::Size size = engine::Window::Current()->frame_size();
    engine::Window::Close();
    return engine::Window::Create("test", {0, 0, size.width, size.height}) != nullptr;
}
