#pragma once
#include <string>
#include <vector>

// Follows the doors from each of the title's five buttons to that mode's end. A room that is still
// to be drawn is taken to have the doors that it will need.
struct JourneyReport {
    std::vector<std::string> modes;  // how much of each is there
    std::vector<std::string> faults;
};
JourneyReport check_journey();
