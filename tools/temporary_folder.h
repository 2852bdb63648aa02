#pragma once
#include <cstdlib>
#include <filesystem>
#include <iostream>

// A folder for a new game's saves, gone with the program.
struct TemporaryFolder {
    std::filesystem::path path = std::filesystem::temp_directory_path() / "wren-XXXXXX";
    TemporaryFolder() {
        std::string name = path;
        if (!mkdtemp(name.data())) {
            std::cerr << "cannot make a folder for the saves\n";
            std::exit(2);
        }
        path = name;
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
};
