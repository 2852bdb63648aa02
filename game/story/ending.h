#pragma once
#include "game/level/rooms/rooms.h"

// "The End" over the room, with a story's last words. The hero is out of play; after a moment a
// tap or a key saves the game and leads to the title.
struct EndCard : Instance {
    EndCard();
    void created() override { appear(); }
    void tapped_anywhere() override;
    void key_pressed(Key) override { tapped_anywhere(); }
    void draw() const override;

protected:
    void appear();

private:
    double shown(int from) const;  // 0 to 1: it fades in from that frame of the card on
    void clear_the_sky() const;

    std::optional<int> appeared_;  // the frame in which the card appeared
};

// At the bottom of Veziviv's fall. The first time it gives way to the last scene and its card.
struct obj_theend : EndCard {
    void created() override;
};
struct obj_theend2 : EndCard {};
// The card of the Bear Zone and of the expansion.
struct obj_theend3 : EndCard {};
