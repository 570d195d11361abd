#pragma once
#include <stdlib.h>

#include <filesystem>
#include <string>

// A folder of its own, gone with the test.
class TemporaryFolder {
public:
    TemporaryFolder() {
        std::string name = std::filesystem::temp_directory_path() / "corvanel-XXXXXX";
        path_ = std::string(mkdtemp(name.data())) + "/";
    }
    TemporaryFolder(const TemporaryFolder&) = delete;
    ~TemporaryFolder() {
        std::error_code error;
        std::filesystem::remove_all(path_, error);
    }

    const std::string& path() const { return path_; }  // ends in "/"

private:
    std::string path_;
};
