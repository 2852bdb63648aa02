#pragma once
#include "engine/show/painter.h"

#include <filesystem>
#include <fstream>
#include <unordered_set>

// Writes a line for each room with the pictures that it shows at once, in order, and one with a +
// after the room's name for the later ones. The next room's name ends the list.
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
