/*
 * Settles where the package and the saved games lie, then hands both paths to Files and opens the
 * store through Settings. OpenFolders checks the package and the wanted save first, so a wrong
 * name there changes nothing on disk. Only then does it make the data folder, lock it, and clear
 * its files for a walk or a ready-made save.
 */
#include "engine/platform/linux/Folders.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <set>

#include "engine/base/Files.h"
#include "engine/base/Settings.h"

namespace fs = std::filesystem;

namespace engine {
namespace {

// The result is false every time, so that callers can explain and give up in one return.
bool Refuse(const std::string& why) {
    std::fprintf(stderr, "corvanel: %s\n", why.c_str());
    return false;
}

bool HasSave(const Options& options) {
    std::set<std::string> names;
    std::error_code error;
    // An unreadable folder gives no names instead of an exception. The stem drops the ending, so a
    // file first.db counts as the save "first".
    for (const auto& file : fs::directory_iterator(fs::path(options.package) / "saves", error))
        names.insert(file.path().stem());
    if (names.contains(options.save)) return true;
    std::string known;
    for (const std::string& name : names)
        known += " " + name;
    return Refuse("there is no save \"" + options.save + "\"; the package has:" + known);
}

fs::path UserDataFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return fs::path(data) / "corvanel";
    const char* home = std::getenv("HOME");
    return fs::path(home && *home ? home : ".") / ".local/share/corvanel";
}

fs::path DataFolder(const Options& options) {
    const fs::path own = options.data.empty() ? UserDataFolder() : fs::path(options.data);
    // A walk wins over both other choices. A save called "first" gets ready-made/first inside the
    // data folder, apart from the player's own files.
    if (!options.walk.empty()) return fs::path(options.walk) / "walk-data";
    return options.save.empty() ? own : own / "ready-made" / options.save;
}

// Until the process ends.
bool Lock(const fs::path& folder) {
    // Never closed, since closing would drop the lock. Only a lock held elsewhere counts as
    // failure; a folder that can't be opened or locked for another reason lets the game go on.
    const int handle = open(folder.c_str(), O_RDONLY | O_CLOEXEC);
    return handle < 0 || flock(handle, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

// The folders in it stay: they hold what was exported.
void RemoveFiles(const fs::path& folder) {
    std::error_code error;
    for (const auto& file : fs::directory_iterator(folder, error))
        if (file.is_regular_file(error)) fs::remove(file, error);
}

}  // namespace

bool OpenFolders(const Options& options) {
    std::error_code error;
    if (!fs::is_directory(options.package, error) || fs::is_empty(options.package, error))
        return Refuse("there is no package in " + options.package + ": name its folder with --package");
    if (!options.save.empty() && !HasSave(options)) return false;

    const fs::path data = fs::absolute(DataFolder(options));
    fs::create_directories(data, error);
    if (error || access(data.c_str(), W_OK) != 0)
        return Refuse("games can't be saved in " + data.string() + ": choose another folder with --data");
    if (!Lock(data)) return Refuse("the game is already running on " + data.string());
    // Comes after the lock, or the files of a game still running there would be deleted.
    if (!options.save.empty() || !options.walk.empty()) RemoveFiles(data);

    Files& files = Files::Get();
    files.SetPackageRoot(fs::absolute(options.package));
    files.SetWritablePath(data);
    return Settings::Get().Open(files.writable_path() + "settings.db");
}

}  // namespace engine
