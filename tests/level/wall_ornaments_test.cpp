#include "game/level/scenery/wall_ornaments.h"

#include <gtest/gtest.h>

namespace {

TEST(WallOrnaments, AreOpenOnlyWithAirBehindThem) {
    const struct {
        const char *what, *row;
        int rows;
        const char* found;  // o: open, b: blind
    } cases[] = {
        {"a tower", ".#:::::#.", 3, "o"},      {"a long ruin", ".:::::::::.", 3, "oo"},
        {"a cave", "##:::::##", 3, "b"},       {"a cave's mouth", "..:::::##", 3, "b"},
        {"a hill", ".#####:::#####.", 3, "b"}, {"a pier", "..::..", 3, ""},
        {"a low passage", ".#:::::#.", 2, ""},
    };
    for (const auto& it : cases) {
        std::string found;  // the map's edges are its roof and its floor
        const std::vector<std::string> plan(static_cast<std::size_t>(it.rows), it.row);
        for (const OrnamentPlace& place : place_ornaments(plan)) found += place.open ? 'o' : 'b';
        EXPECT_EQ(found, it.found) << it.what;
    }
}

}  // namespace
