#pragma once
#include "game/level/rooms/rooms.h"
#include "game/level/rooms/sleeping.h"

struct obj_player;

// Where the player controls Vodo instead of Wren.

// Three times the story leaves Wren at a door and follows Vodo for a few rooms. Room files hold the
// plain door from one level to the next; it leads to Vodo until Wren has been in that next level.
struct Interlude {
    RoomNumber after, first, before;
};
constexpr Interlude interludes[] = {{rm_level21, rm_vodo1, rm_level22},
                                    {rm_level41, rm_vodo3, rm_level42},
                                    {rm_level75, rm_vodo5, rm_level76}};
const Interlude* interlude_due(RoomNumber from, RoomNumber to);  // null at any other door

// Vodo's own chapter: the find in this room strikes Wren down, and Vodo sets out from its cellar.
constexpr RoomNumber bear_chapter_room = rm_level93;
constexpr RoomNumber bear_chapter[] = {rm_level90,     rm_level91,     rm_level92,
                                       rm_level91vodo, rm_level92vodo, bear_chapter_room};
constexpr Point bear_spawn{80, 1120};
constexpr Point fallen_wren_spawn{770, 320};
constexpr Point waiting_wren_spawn{778, 320};  // when Vodo comes back

// Opens the chapter: the view stays on Wren for a moment, then pans down to Vodo.
struct obj_beratransition : KeepsRoomAwake {
    void created() override;
    void alarm(int which) override;
    void step() override;

private:
    bool moving = false;
};

// Wren lies there until Vodo touches her.
struct obj_stunnedwren : Instance {
    obj_stunnedwren();
    void wake_up(obj_player&);
    void draw() const override;
};
