#pragma once
#include "engine/show/painter.h"

#include <filesystem>
#include <fstream>
#include <unordered_set>

// Writes which pictures each room calls for, in their order: at once, and later on a line of their
// own, with a + behind the room's name. The room that follows it stands at the end.
class Calls {
public:
    explicit Calls(const std::filesystem::path& file) : out_(file, std::ios::app) {}
    void add_frame(const World&);

private:
    std::ofstream out_;
    std::string room_;
    int frames_ = 0;  // there
    std::unordered_set<Painter::Wanted, Painter::Hash> seen_;
};
