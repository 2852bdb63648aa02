#pragma once
#include "game/level/room_files/room_file.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

// Tests with room files of their own. Afterwards those of the game are read again.
struct RoomFolder : testing::Test {
    const std::string folder = testing::TempDir() + "rooms_of_a_test";

    void SetUp() override {
        std::filesystem::create_directories(folder);
        set_room_folder(folder);
    }
    void TearDown() override {
        std::filesystem::remove_all(folder);
        set_room_folder("assets/rooms");
    }
    void write(const std::string& room, const std::string& text) const {
        std::ofstream(folder + '/' + room + ".txt") << text;
    }
};
