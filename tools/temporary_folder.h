#pragma once
#include <cstdlib>
#include <filesystem>
#include <iostream>

// An empty folder of its own, gone with this object. It is in memory where possible: 1,000 saves
// take a disk ten seconds.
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
