#pragma once
#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/base/Files.h"
#include "tests/support/TemporaryFolder.h"

// A package root of its own for files that a test makes; gone, with the search list, at its end.
class TestFiles {
public:
    TestFiles() { engine::Files::Get().SetPackageRoot(path()); }
    TestFiles(const TestFiles&) = delete;
    ~TestFiles() {
        engine::Files::Get().SetPackageRoot("./");
        engine::Files::Get().ClearSearchPaths();
    }

    void Write(const std::string& name, std::string_view text) const {
        std::ofstream(path() + name, std::ios::binary) << text;
    }
    void CopySample(const std::string& folder) const {
        std::filesystem::copy(std::string(SAMPLE_PACKAGE) + "/" + folder, path() + folder,
                              std::filesystem::copy_options::recursive);
    }
    const std::string& path() const { return folder_.path(); }  // ends in "/"

private:
    TemporaryFolder folder_;
};
