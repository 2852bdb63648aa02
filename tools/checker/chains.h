#pragma once
#include <string>
#include <vector>

// Follows the doors from each of the title's five buttons to that mode's end.
struct Chains {
    std::vector<std::string> modes;  // each with its number of rooms
    std::vector<std::string> faults;
};
Chains check_chains();
