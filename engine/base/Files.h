#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Every file of the game goes through here.
class Files {
public:
    static Files& Get();

    // The package root is searched first, then the folders below it in the order in which they were added.
    void SetPackageRoot(std::string path);
    void AddSearchPath(std::string folder);
    void ClearSearchPaths() { search_paths_.clear(); }
    const std::vector<std::string>& search_paths() const { return search_paths_; }

    // The first hit, "" when nothing is found; an existing absolute path gives itself.
    std::string FullPath(std::string_view name) const;

    // The whole file, "" when it cannot be found.
    std::string ReadText(std::string_view name) const;

    // Where the game may write; ends in "/".
    const std::string& writable_path() const { return writable_path_; }
    void SetWritablePath(std::string path);

    // To an absolute path; true only when all is on disk. A failure keeps the old file.
    bool Write(const std::string& path, std::string_view bytes) const;
    bool Remove(const std::string& path) const;  // a missing file is no error
    bool Exists(const std::string& path) const;

private:
    std::string package_root_ = "./";
    std::string writable_path_ = "./";
    std::vector<std::string> search_paths_;
};

}  // namespace engine
