#pragma once
#include "game/level/room_files/room_file.h"
#include "game/level/room_files/trait_lines.h"
#include "tools/temporary_folder.h"

#include <gtest/gtest.h>

#include <fstream>

// For tests that change room files: copies of the game's. Afterwards the game reads its own again.
struct RoomFolder : testing::Test {
    const TemporaryFolder own;
    const std::string folder = own.path;

    void SetUp() override {
        std::filesystem::copy("assets/rooms", folder);
        set_room_folder(folder);
    }
    void TearDown() override { set_room_folder("assets/rooms"); }
    void restore(const std::string& room) const {
        std::filesystem::copy_file("assets/rooms/" + room + ".txt", folder + '/' + room + ".txt",
                                   std::filesystem::copy_options::overwrite_existing);
    }
    // The lines of the game's own file that say what the room is, but not its map.
    static std::string trait_lines(RoomNumber room) {
        std::ifstream in(std::string("assets/rooms/") + room_name(room) + ".txt");
        std::string all;
        for (std::string text; std::getline(in, text) && text != "map";) {
            const room_words::Line line(0, text);
            RoomTraits any;
            if (!line.words.empty() && (line.has(0, "zone") || set_trait(any, line)))
                all += text + '\n';
        }
        return all;
    }
    void write(const std::string& room, const std::string& text) const {
        std::ofstream(folder + '/' + room + ".txt") << text;
    }
};
