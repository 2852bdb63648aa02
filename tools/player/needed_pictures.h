#pragma once
#include "engine/show/painter.h"

#include <filesystem>
#include <fstream>
#include <unordered_set>

// Writes two lines for each room: its name and the pictures that it shows at once, in order; then
// its name with a +, the later pictures, and the name of the next room.
class NeededPictures {
public:
    explicit NeededPictures(const std::filesystem::path& file) : out_(file, std::ios::app) {}
    void add_frame(const World&);

private:
    std::ofstream out_;
    std::string room_;
    int frames_ = 0;  // in this room
    std::unordered_set<Painter::PictureKey, Painter::Hash> seen_;
};
