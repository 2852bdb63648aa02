#pragma once
#include <cstdlib>
#include <filesystem>
#include <iostream>

// A new, empty folder that is deleted with this object. It is in memory where possible: writing
// 1,000 saves to a disk takes ten seconds.
struct TemporaryFolder {
    std::filesystem::path path;
    TemporaryFolder() {
        namespace fs = std::filesystem;
        for (const fs::path& parent : {fs::path("/dev/shm"), fs::temp_directory_path()}) {
            std::string name = parent / "wren-XXXXXX";
            if (mkdtemp(name.data())) {
                path = name;
                return;
            }
        }
        std::cerr << "cannot make a temporary folder\n";
        std::exit(2);
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
};
