/*
 * Looks up names against the package root and the search folders, reads whole files and replaces
 * files in one step. Lookup, reading and the existence test share one idea of a file: something
 * that exists and is a regular file, so folders never match. Roots and folders are stored with a
 * closing slash, which lets paths be built by plain joining.
 */
#include "engine/base/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "engine/base/Log.h"

namespace engine {
namespace {

// The result is never empty, which FullPath relies on when it looks at a folder's first character.
// An empty path turns into "/".
std::string AsFolder(std::string path) {
    if (path.empty() || path.back() != '/') path += '/';
    return path;
}

bool IsFile(const std::string& path) {
    // With an error code the call does not throw; a path that cannot be examined counts as no
    // file.
    std::error_code error;
    return std::filesystem::is_regular_file(path, error);
}

bool WriteAll(int file, std::string_view bytes) {
    // One write may take only part of the bytes, so the rest is offered again.
    while (!bytes.empty()) {
        const ssize_t written = ::write(file, bytes.data(), bytes.size());
        if (written <= 0) return false;
        bytes.remove_prefix(written);
    }
    // The bytes must reach the disk before Write renames the file over the old one.
    return ::fsync(file) == 0;
}

}  // namespace

Files& Files::Get() {
    // Never deleted, so it still works for code that runs while statics are destroyed.
    static auto& files = *new Files;
    return files;
}

void Files::SetPackageRoot(std::string path) {
    package_root_ = AsFolder(std::move(path));
}

void Files::AddSearchPath(std::string folder) {
    search_paths_.push_back(AsFolder(std::move(folder)));
}

void Files::SetWritablePath(std::string path) {
    writable_path_ = AsFolder(std::move(path));
}

std::string Files::FullPath(std::string_view name) const {
    if (name.empty()) return "";
    const std::string file(name);
    if (file.front() == '/') return IsFile(file) ? file : "";
    if (IsFile(package_root_ + file)) return package_root_ + file;
    for (const std::string& folder : search_paths_) {
        // With the root "assets/", the folder "ui/" and the name "a.png" this tries
        // "assets/ui/a.png"; an absolute folder "/data/" gives "/data/a.png".
        std::string path = (folder.front() == '/' ? folder : package_root_ + folder) + file;
        if (IsFile(path)) return path;
    }
    return "";
}

std::string Files::ReadText(std::string_view name) const {
    const std::string path = FullPath(name);
    if (path.empty()) return "";
    const int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return "";
    struct stat info = {};
    ::fstat(file, &info);
    std::string text(static_cast<size_t>(info.st_size), '\0');
    size_t size = 0;
    for (ssize_t got = 1; got > 0 && size < text.size(); size += got)
        got = std::max<ssize_t>(::read(file, text.data() + size, text.size() - size), 0);
    ::close(file);
    // A file that shrank after its size was taken ends the loop early; the unused zeros are cut
    // off.
    text.resize(size);
    return text;
}

bool Files::Write(const std::string& path, std::string_view bytes) const {
    // The bytes go to a neighbour in the same folder, so that rename can swap it in at once and
    // the old file stays whole until then.
    const std::string fresh = path + ".new";
    const int file = ::open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    bool ok = file >= 0 && WriteAll(file, bytes);
    // close stands first so that it runs after a failed write too; its own failure also counts.
    if (file >= 0) ok = ::close(file) == 0 && ok;
    ok = ok && ::rename(fresh.c_str(), path.c_str()) == 0;
    if (ok) return true;
    Log::Write(LogLevel::kError, "files", "cannot write " + path);
    if (file >= 0) ::unlink(fresh.c_str());
    return false;
}

bool Files::Remove(const std::string& path) const {
    std::error_code error;
    std::filesystem::remove(path, error);
    return !error;
}

bool Files::Exists(const std::string& path) const {
    return IsFile(path);
}

}  // namespace engine
