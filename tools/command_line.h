#pragma once
#include <algorithm>
#include <cstdlib>
#include <iostream>
#include <string>
#include <vector>

[[noreturn]] inline void stop(const std::string& fault) {
    std::cerr << fault << '\n';
    std::exit(2);
}

[[noreturn]] inline void refuse(const std::string& argument, const std::string& tool) {
    stop("invalid argument: " + argument + " (see " + tool + " --help)");
}

// Prints the help and ends the program if the arguments ask for it.
inline std::vector<std::string> read_arguments(int count, char** arguments, const char* help) {
    std::vector<std::string> all(arguments + 1, arguments + count);
    if (std::ranges::none_of(all, [](const auto& it) { return it == "--help" || it == "-h"; }))
        return all;
    std::cout << help;
    std::exit(0);
}
