#pragma once
#include <iostream>
#include <string_view>

inline void log(std::string_view line) { std::cerr << line << '\n'; }
