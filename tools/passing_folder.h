#pragma once
#include <cstdlib>
#include <filesystem>
#include <iostream>

// A folder for a new game's saves, gone with the program.
struct PassingFolder {
    std::filesystem::path path = std::filesystem::temp_directory_path() / "wren-XXXXXX";
    PassingFolder() {
        std::string name = path;
        if (!mkdtemp(name.data())) {
            std::cerr << "cannot make a folder for the saves\n";
            std::exit(2);
        }
        path = name;
    }
    ~PassingFolder() { std::filesystem::remove_all(path); }
};
