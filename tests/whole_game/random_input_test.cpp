#include "tests/scene.h"
#include "tools/monkey_player/round.h"

// A taste of what tools/monkey does for hours.
TEST(RandomInput, NeverLeavesThePlayerStuck) {
    for (std::size_t room = 0; room < all_rooms().size(); room += 8) {
        const MonkeyRound round{all_rooms()[room], static_cast<unsigned>(room), 1000};
        const TemporaryFolder saves;
        Scene scene;
        set_save_folder(saves.path);
        load_game();
        EXPECT_EQ(round.play(scene), "") << room_name(round.room);
    }
}
