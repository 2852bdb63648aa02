#pragma once
#include "tools/checker/examination.h"

// All the ways that a careful player finds from one place, including those that open once she has
// taken the room's find, and a means of playing them in the game.
class FoundWays {
public:
    FoundWays(const Examination&, Abilities, Point from, Terrain::Change = Terrain::none);

    bool touches(const Box&) const;
    bool stood_at(Point) const;
    std::optional<Moves> way_to(const Box&) const;  // without the waiting for rafts
    std::optional<Moves> way_to_stand_at(Point) const;
    std::map<int, Places> standing() const;  // by the height of the floor

    // Plays a way, and says what went wrong if it doesn't end at the goal.
    struct Played {
        Moves moves;
        std::string mishap;
    };
    Played play(const Moves& way, const Box& goal) const;
    Moves timed(const Moves& way) const;
    std::unique_ptr<VisitedRoom> room_at_start() const;  // as it is when such a way begins

private:
    struct Leg {
        Leg(const Examination&, Abilities, Point from, Terrain::Change, Moves way_here);
        const Terrain terrain;
        Reach reach;
        const Moves way_here;
    };

    template <class Ask> std::optional<Moves> first_way(Ask) const;

    const RoomNumber number_;
    const Abilities abilities_;
    const Point from_;
    const Terrain::Change change_;
    std::vector<std::unique_ptr<Leg>> legs_;  // before the find, and after it
};

// The checks that build on these ways, each in the file named after it.
void check_meetings(Examination&, const FoundWays& from_start);
void check_arena(Examination&, const FoundWays& from_start);
